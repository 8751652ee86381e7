import { BackHandler } from 'react-native';

/** The newest handler is called first. One that returns true has handled the press. */
export function onBackButton(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/** Only Android apps can close themselves. */
export const closeApp = () => BackHandler.exitApp();
