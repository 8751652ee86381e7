import { createHmac } from 'node:crypto';

export const SHARED_KEY = 'sandbox-reviews-shared';
/** Days for which a signature is valid. */
export const MAX_AGE = 30;

/** The customer that a signed text names; undefined if it wasn't signed with the shared key, or is too old. */
export function authorOf(signed = '') {
  const text = Buffer.from(signed.slice(64), 'hex').toString();
  if (createHmac('sha256', SHARED_KEY).update(text).digest('hex') !== signed.slice(0, 64)) return undefined;
  const {
    date = '',
    userid,
    EmailAddress: email,
    verifiedpurchaser,
  } = Object.fromEntries(new URLSearchParams(text.replaceAll('+', '%2B')));
  const signedAt = Date.parse(date.replace(/(\d{4})(\d\d)(\d\d)/, '$1-$2-$3'));
  const isValid = Date.now() - signedAt < (MAX_AGE + 1) * 86_400_000;
  return isValid && userid && email
    ? { id: userid, email, hasBought: verifiedpurchaser === 'True' }
    : undefined;
}
