/** Reads an entry synchronously. Returns `unreadable` in browsers that block storage, where `localStorage` throws. */
export function storedNow(key: string, unreadable: string | null = null) {
  try {
    return globalThis.localStorage?.getItem(key) ?? null;
  } catch {
    return unreadable;
  }
}

/** The key-value storage, in a browser `localStorage`. */
export const storage = {
  get: async (key: string, unreadable: string | null = null) => storedNow(key, unreadable),
  set: async (key: string, value: string) => localStorage.setItem(key, value),
  async setAll(entries: Record<string, string>) {
    for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value);
  },
  remove: async (key: string) => localStorage.removeItem(key),
};

export const onOtherTab = (listener: (key: string) => void) =>
  globalThis.addEventListener?.('storage', ({ key }) => key && listener(key));
