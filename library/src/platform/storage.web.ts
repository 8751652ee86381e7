/** What the page's own storage holds now. A browser that is told to keep nothing refuses each question. */
export function storedNow(key: string) {
  try {
    return globalThis.localStorage?.getItem(key) ?? null;
  } catch {
    return null;
  }
}

/** Plain key-value storage of the device: in a browser the page's own. */
export const storage = {
  get: async (key: string) => storedNow(key),
  set: async (key: string, value: string) => localStorage.setItem(key, value),
  async setAll(entries: Record<string, string>) {
    for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value);
  },
  remove: async (key: string) => localStorage.removeItem(key),
};

export const onOtherTab = (listener: (key: string) => void) =>
  globalThis.addEventListener?.('storage', ({ key }) => key && listener(key));
