import { hkdf } from '@noble/hashes/hkdf.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import {
  aesDecryptAsync,
  AESEncryptionKey,
  aesEncryptAsync,
  AESSealedData,
  getRandomBytes,
} from 'expo-crypto';

export { randomUUID } from 'expo-crypto';

const SALT_DIGITS = 32;

const keyFrom = (passphrase: string, salt: Uint8Array) =>
  AESEncryptionKey.import(hkdf(sha256, new TextEncoder().encode(passphrase), salt, undefined, 32));

/**
 * AES under a key drawn from the passphrase and a fresh salt.
 * The passphrase is random, so it needs no slow derivation that the first screen would wait for.
 */
export async function encrypt(text: string, passphrase: string) {
  const salt = getRandomBytes(SALT_DIGITS / 2);
  const sealed = await aesEncryptAsync(new TextEncoder().encode(text), await keyFrom(passphrase, salt));
  return bytesToHex(salt) + (await sealed.combined('base64'));
}

export async function decrypt(stored: string, passphrase: string) {
  const salt = hexToBytes(stored.slice(0, SALT_DIGITS));
  const sealed = AESSealedData.fromCombined(stored.slice(SALT_DIGITS));
  return new TextDecoder().decode(await aesDecryptAsync(sealed, await keyFrom(passphrase, salt)));
}
