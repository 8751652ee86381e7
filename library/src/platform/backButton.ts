import { BackHandler } from 'react-native';

/** Adds a handler for the back button. A press calls the newest handler first, then the others until one returns true. */
export function onBackButton(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/** Only Android apps can close themselves. */
export const closeApp = () => BackHandler.exitApp();
