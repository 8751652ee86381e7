import { Keyboard } from 'react-native';
import { IS_IOS } from './device';

/** Tells when the on-screen keyboard of an Android phone comes and goes. */
export function onKeyboard(listener: (isShown: boolean) => void) {
  if (IS_IOS) return () => {};
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', () => listener(true)),
    Keyboard.addListener('keyboardDidHide', () => listener(false)),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}

/** Uncovers the page. */
export const hideKeyboard = () => Keyboard.dismiss();
