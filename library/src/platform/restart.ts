import { reloadAppAsync } from 'expo';

/** Starts the app anew: fonts, sizes and direction are fixed while the code loads. */
export function restartApp() {
  void reloadAppAsync();
}
