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
import { fromBase64 } from './base64';

export { randomUUID } from 'expo-crypto';

const SALT_DIGITS = 32;

const keys = new Map<string, Promise<AESEncryptionKey>>();

/** Each key is derived only once: unlike the encryption, this runs in JavaScript, which is slower than native code. */
function keyFrom(passphrase: string, salt: string) {
  const name = salt + passphrase;
  const derive = () => hkdf(sha256, new TextEncoder().encode(passphrase), hexToBytes(salt), undefined, 32);
  const key = keys.get(name) ?? AESEncryptionKey.import(derive());
  keys.set(name, key);
  return key;
}

/** The salt of everything that is encrypted until the app is closed, so that one key is enough. */
let ownSalt: string | undefined;

/**
 * AES with a key derived from the passphrase and a salt. The passphrase is random, so it needs no slow
 * key derivation, which would delay the first screen.
 */
export async function encrypt(text: string, passphrase: string) {
  const salt = (ownSalt ??= bytesToHex(getRandomBytes(SALT_DIGITS / 2)));
  const sealed = await aesEncryptAsync(new TextEncoder().encode(text), await keyFrom(passphrase, salt));
  return salt + (await sealed.combined('base64'));
}

export async function decrypt(stored: string, passphrase: string) {
  const salt = stored.slice(0, SALT_DIGITS);
  const sealed = AESSealedData.fromCombined(fromBase64(stored.slice(SALT_DIGITS)));
  return new TextDecoder().decode(await aesDecryptAsync(sealed, await keyFrom(passphrase, salt)));
}
