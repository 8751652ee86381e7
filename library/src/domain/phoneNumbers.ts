/** A number as shown: the dialling code, a blank, the rest. */
export function formatMobNumber(code: string, number?: string) {
  const digits = number?.trim();
  if (!digits) return '';
  return `${code} ${(digits.startsWith(code) ? digits.slice(code.length) : digits).trimStart()}`;
}

/** A number as the back end stores it: one that holds the dialling code already gets no second one. */
export function formatPayloadNumber(code: string, number?: string) {
  if (!number) return undefined;
  const digits = number.replace(' ', '');
  return number.includes(code) ? digits : `${code} ${digits}`;
}
