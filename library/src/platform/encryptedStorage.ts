import { decrypt, encrypt } from './cipher';
import { storage } from './storage';

let passphrase = '';
/** For the start, before anything is read. */
export const setPassphrase = (text: string) => void (passphrase = text);

/** Earlier versions stored some entries as plain JSON. */
const isPlain = (stored: string) => /^[[{]/.test(stored);

/** The device's storage for what nobody else is to read. */
export const encryptedStorage = {
  async get(key: string, unreadable: string | null = null) {
    const stored = await storage.get(key, unreadable);
    if (!stored || isPlain(stored)) return stored;
    return decrypt(stored, passphrase).catch(() => unreadable);
  },
  set: async (key: string, value: string) => storage.set(key, await encrypt(value, passphrase)),
  remove: storage.remove,
};
