/** A stored number without its dialling code. */
export function nationalNumber(code: string, number = '') {
  const digits = number.trim();
  return (digits.startsWith(code) ? digits.slice(code.length) : digits).trimStart();
}

/**
 * A number as shown: the dialling code, a blank, the rest. Among Arabic words, too, it reads from left to right. One
 * from another country has its own code.
 */
export function formatMobNumber(code: string, number = '') {
  const digits = nationalNumber(code, number);
  return digits && `\u200e${digits.startsWith('+') ? '' : `${code} `}${digits}`;
}

/** A number as the back end stores it: one that holds the dialling code already gets no second one. */
export function formatPayloadNumber(code: string, number?: string) {
  if (!number) return undefined;
  const digits = number.replace(' ', '');
  return number.includes(code) ? digits : `${code} ${digits}`;
}
