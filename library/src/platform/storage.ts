import AsyncStorage from '@react-native-async-storage/async-storage';

/** The device's key-value storage. An entry that can't be read counts as missing. */
export const storage = {
  get: (key: string) => AsyncStorage.getItem(key).catch(() => null),
  set: (key: string, value: string) => AsyncStorage.setItem(key, value),
  /** Writes all entries or none. */
  setAll: (entries: Record<string, string>) => AsyncStorage.multiSet(Object.entries(entries)),
  remove: (key: string) => AsyncStorage.removeItem(key),
};

/** Called with the key of each entry that another browser tab has changed. Does nothing on phones. */
export const onOtherTab = (_listener: (key: string) => void) => {};
