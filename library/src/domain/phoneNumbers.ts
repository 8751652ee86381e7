import { leftToRight } from './leftToRight';

/** A stored number without its dialling code. */
export function nationalNumber(code: string, number = '') {
  const digits = number.trim();
  return (digits.startsWith(code) ? digits.slice(code.length) : digits).trimStart();
}

/**
 * A stored number for the forms of a market, without its dialling code. It is empty for a number of another country,
 * because the forms only accept numbers of their market.
 */
export function numberForForm(code: string, number?: string) {
  const digits = nationalNumber(code, number);
  return digits.startsWith('+') ? '' : digits;
}

/** A number as shown: dialling code, space, the rest. A foreign number keeps its own code. */
export function formatMobNumber(code: string, number = '') {
  const digits = nationalNumber(code, number);
  return digits && leftToRight(digits.startsWith('+') ? digits : `${code} ${digits}`);
}

/** A number as the back end stores it, with the dialling code once. A foreign number keeps its own. */
export function formatPayloadNumber(code: string, number?: string) {
  if (!number) return undefined;
  const digits = number.replace(' ', '');
  return digits.startsWith('+') ? digits : `${code} ${digits}`;
}
