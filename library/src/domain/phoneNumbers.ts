/** A stored number without its dialling code. */
export function nationalNumber(code: string, number = '') {
  const digits = number.trim();
  return (digits.startsWith(code) ? digits.slice(code.length) : digits).trimStart();
}

/** A number as shown: the dialling code, a blank, the rest. Among Arabic words, too, it reads from left to right. */
export const formatMobNumber = (code: string, number?: string) =>
  number?.trim() ? `\u200e${code} ${nationalNumber(code, number)}` : '';

/** A number as the back end stores it: one that holds the dialling code already gets no second one. */
export function formatPayloadNumber(code: string, number?: string) {
  if (!number) return undefined;
  const digits = number.replace(' ', '');
  return number.includes(code) ? digits : `${code} ${digits}`;
}
