import AsyncStorage from '@react-native-async-storage/async-storage';

/** Plain key-value storage of the device. */
export const storage = {
  get: (key: string) => AsyncStorage.getItem(key),
  set: (key: string, value: string) => AsyncStorage.setItem(key, value),
  remove: (key: string) => AsyncStorage.removeItem(key),
};
