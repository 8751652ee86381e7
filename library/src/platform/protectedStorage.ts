import * as SecureStore from 'expo-secure-store';

/** Stores small secrets in the phone's keychain or keystore. */
export const protectedStorage = {
  get: (key: string) => SecureStore.getItemAsync(key),
  set: (key: string, value: string) => SecureStore.setItemAsync(key, value),
  remove: (key: string) => SecureStore.deleteItemAsync(key),
};
