import { reloadAppAsync } from 'expo';
import { markOwnRestart } from './ownRestart';

/** Restarts the app, because fonts, sizes and direction are fixed while the code loads. */
export function restartApp() {
  const reload = () => reloadAppAsync();
  void markOwnRestart().then(reload, reload);
}
