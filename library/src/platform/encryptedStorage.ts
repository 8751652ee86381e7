import { decrypt, encrypt } from './cipher';
import { storage } from './storage';

let passphrase = '';
/** Called when the app starts, before anything is read. */
export const setPassphrase = (text: string) => void (passphrase = text);

/** Earlier versions stored some entries as plain JSON. */
const isPlain = (stored: string) => /^[[{]/.test(stored);

/** The device's storage for entries that nobody else may read. `get` returns `unreadable` when it can't read an entry. */
export const encryptedStorage = {
  async get(key: string, unreadable: string | null = null) {
    const stored = await storage.get(key, unreadable);
    if (!stored || isPlain(stored)) return stored;
    return decrypt(stored, passphrase).catch(() => unreadable);
  },
  set: async (key: string, value: string) => storage.set(key, await encrypt(value, passphrase)),
  remove: storage.remove,
};
