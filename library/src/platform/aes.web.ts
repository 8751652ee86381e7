// AES with Web Crypto. `seal` returns one Base64 text with the bytes `before`, the nonce and the ciphertext. `unseal` takes
// the nonce and the ciphertext as bytes.

const NONCE = 12;

export async function seal(text: string, key: CryptoKey, ...before: Uint8Array[]) {
  const iv = crypto.getRandomValues(new Uint8Array(NONCE));
  const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(text));
  return toBase64([...before, iv, new Uint8Array(sealed)]);
}

export async function unseal(bytes: Uint8Array<ArrayBuffer>, key: CryptoKey) {
  const algorithm = { name: 'AES-GCM', iv: bytes.slice(0, NONCE) };
  return new TextDecoder().decode(await crypto.subtle.decrypt(algorithm, key, bytes.slice(NONCE)));
}

function toBase64(parts: Uint8Array[]) {
  let letters = '';
  for (const part of parts) {
    // The number of arguments of a call is limited.
    for (let at = 0; at < part.length; at += 0x8000) {
      letters += String.fromCharCode(...part.subarray(at, at + 0x8000));
    }
  }
  return btoa(letters);
}
