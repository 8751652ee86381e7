import AsyncStorage from '@react-native-async-storage/async-storage';

/** The device's key-value storage. When an entry can't be read, `get` returns `unreadable`, which is null by default. */
export const storage = {
  get: (key: string, unreadable: string | null = null) => AsyncStorage.getItem(key).catch(() => unreadable),
  set: (key: string, value: string) => AsyncStorage.setItem(key, value),
  /** Writes all entries. If that fails, some of them may have been written. */
  setAll: (entries: Record<string, string>) => AsyncStorage.multiSet(Object.entries(entries)),
  remove: (key: string) => AsyncStorage.removeItem(key),
};

/** Calls the listener with the key of each entry that another browser tab has changed. Does nothing on phones. */
export const onOtherTab = (_listener: (key: string) => void) => {};
