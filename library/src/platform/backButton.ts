import { BackHandler } from 'react-native';

/** The newest handler is asked first; one that answers true has dealt with the press. */
export function onBackButton(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/** Only Android lets an app close itself. */
export const closeApp = () => BackHandler.exitApp();
