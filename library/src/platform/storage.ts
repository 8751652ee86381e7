import AsyncStorage from '@react-native-async-storage/async-storage';

/** Plain key-value storage of the device. An entry that cannot be read is as good as none. */
export const storage = {
  get: (key: string) => AsyncStorage.getItem(key).catch(() => null),
  set: (key: string, value: string) => AsyncStorage.setItem(key, value),
  /** Together, so that leaving the app cannot part them. */
  setAll: (entries: Record<string, string>) => AsyncStorage.multiSet(Object.entries(entries)),
  remove: (key: string) => AsyncStorage.removeItem(key),
};

/** Tells which entries another tab of the browser has changed. A phone has none. */
export const onOtherTab = (_listener: (key: string) => void) => {};
