import { reloadAppAsync } from 'expo';

/** Restarts the app, because fonts, sizes and direction are fixed while the code loads. */
export function restartApp() {
  void reloadAppAsync();
}
