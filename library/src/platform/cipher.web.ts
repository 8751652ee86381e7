import { seal, unseal } from './aes.web';
import { fromBase64 } from './base64';

const SALT = 16;

async function keyFrom(passphrase: string, salt: Uint8Array<ArrayBuffer>) {
  const material = new TextEncoder().encode(passphrase);
  const secret = await crypto.subtle.importKey('raw', material, 'HKDF', false, ['deriveKey']);
  const derivation = { name: 'HKDF', hash: 'SHA-256', salt, info: new Uint8Array() };
  return crypto.subtle.deriveKey(derivation, secret, { name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
}

/** The same encryption as on phones, with Web Crypto. */
export async function encrypt(text: string, passphrase: string) {
  const salt = crypto.getRandomValues(new Uint8Array(SALT));
  return seal(text, await keyFrom(passphrase, salt), salt);
}

export async function decrypt(stored: string, passphrase: string) {
  const all = fromBase64(stored);
  return unseal(all.slice(SALT), await keyFrom(passphrase, all.slice(0, SALT)));
}

export const randomUUID = () => crypto.randomUUID();
