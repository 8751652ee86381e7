import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { getBazaarVoiceConfigs } from '../../state/app';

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
