import { seal, unseal } from './aes.web';
import { fromBase64 } from './base64';
import { storage } from './storage';

const resultOf = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

async function readOrStoreKey(fresh: CryptoKey): Promise<CryptoKey> {
  const opening = indexedDB.open('protected');
  opening.onupgradeneeded = () => void opening.result.createObjectStore('keys');
  const keys = (await resultOf(opening)).transaction('keys', 'readwrite').objectStore('keys');
  const kept = await resultOf<unknown>(keys.get('key'));
  if (kept instanceof CryptoKey) return kept;
  await resultOf(keys.put(fresh, 'key'));
  return fresh;
}

/**
 * The key can't be exported by scripts. In a browser that can't store it, key and entries are lost when the
 * page is closed.
 */
async function loadKey() {
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  return readOrStoreKey(fresh).catch(() => fresh);
}

let key: Promise<CryptoKey> | undefined;
const getKey = () => (key ??= loadKey());

const entryOf = (name: string) => `protected.${name}`;

async function read(name: string) {
  const stored = await storage.get(entryOf(name));
  return stored ? unseal(fromBase64(stored), await getKey()) : null;
}

export const protectedStorage = {
  get: (name: string) => read(name).catch(() => null),
  set: async (name: string, value: string) => storage.set(entryOf(name), await seal(value, await getKey())),
  remove: (name: string) => storage.remove(entryOf(name)),
};
