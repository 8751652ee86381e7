import { Keyboard } from 'react-native';
import { IS_IOS } from './device';

/** Called when the on-screen keyboard of an Android phone is shown or hidden. */
export function onKeyboard(listener: (isShown: boolean) => void) {
  if (IS_IOS) return () => {};
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', () => listener(true)),
    Keyboard.addListener('keyboardDidHide', () => listener(false)),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}

/** Hides the on-screen keyboard. */
export const hideKeyboard = () => Keyboard.dismiss();
