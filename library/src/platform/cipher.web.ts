const SALT = 16;
const NONCE = 12;

async function keyFrom(passphrase: string, salt: Uint8Array<ArrayBuffer>) {
  const material = new TextEncoder().encode(passphrase);
  const secret = await crypto.subtle.importKey('raw', material, 'HKDF', false, ['deriveKey']);
  const derivation = { name: 'HKDF', hash: 'SHA-256', salt, info: new Uint8Array() };
  return crypto.subtle.deriveKey(derivation, secret, { name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
}

function toText(bytes: Uint8Array) {
  let text = '';
  for (let at = 0; at < bytes.length; at += 0x8000) {
    text += String.fromCharCode(...bytes.subarray(at, at + 0x8000));
  }
  return btoa(text);
}

/** The browser's own AES does the same as the phone's. */
export async function encrypt(text: string, passphrase: string) {
  const head = crypto.getRandomValues(new Uint8Array(SALT + NONCE));
  const key = await keyFrom(passphrase, head.slice(0, SALT));
  const algorithm = { name: 'AES-GCM', iv: head.slice(SALT) };
  const sealed = await crypto.subtle.encrypt(algorithm, key, new TextEncoder().encode(text));
  return toText(new Uint8Array([...head, ...new Uint8Array(sealed)]));
}

export async function decrypt(stored: string, passphrase: string) {
  const all = Uint8Array.from(atob(stored), (letter) => letter.charCodeAt(0));
  const key = await keyFrom(passphrase, all.slice(0, SALT));
  const algorithm = { name: 'AES-GCM', iv: all.slice(SALT, SALT + NONCE) };
  return new TextDecoder().decode(await crypto.subtle.decrypt(algorithm, key, all.slice(SALT + NONCE)));
}
