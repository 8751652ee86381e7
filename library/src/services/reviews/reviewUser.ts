import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { getBazaarVoiceConfigs } from '../../state/app';
import { getCustomerId, getSignInUserEmail } from '../../state/login';

/** Each character code in hexadecimal without leading zeros, as the review service expects it. */
export const stringToHex = (text: string) =>
  text
    .split('')
    .map((unit) => unit.charCodeAt(0).toString(16))
    .join('');

/** Signs the shopper's identity for the review service. Throws while the shared key is missing. */
export async function cryptVal(userString: string) {
  const { shared_key } = getBazaarVoiceConfigs();
  if (!shared_key) throw new Error('The review service has no shared key.');
  const signature = hmac(sha256, utf8ToBytes(shared_key), utf8ToBytes(userString));
  return bytesToHex(signature) + stringToHex(userString);
}

const today = () => {
  const now = new Date();
  return `${now.getFullYear() * 10_000 + (now.getMonth() + 1) * 100 + now.getDate()}`;
};

/** `encodeURI` doesn't encode the characters that separate the fields, so they are encoded in a second step. */
const fieldValue = (text: string) => encodeURI(text).replace(/[&=#]/g, encodeURIComponent);

/**
 * The signed-in shopper's identity for the review service; empty for a guest. It expires, so each request gets its own.
 * With a product it also says that the shopper has bought it.
 */
export async function signedReviewUser(boughtSku?: string) {
  const id = getCustomerId();
  const email = getSignInUserEmail();
  if (!id || !email) return '';
  const { max_age = '' } = getBazaarVoiceConfigs();
  const purchase = boughtSku ? `&verifiedpurchaser=True&subjectids=${boughtSku}` : '';
  return cryptVal(
    `date=${today()}&userid=${id}&EmailAddress=${fieldValue(email)}&maxage=${max_age}${purchase}`,
  );
}
