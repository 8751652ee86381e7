import {
  Keyboard,
  TextInput,
  type ScrollViewProps,
  type TextInputChangeEvent,
  type TextInputSelectionChangeEvent,
} from 'react-native';
import { IS_IOS } from './device';

/** Calls the listener when the on-screen keyboard is shown or hidden, on iPhones as soon as it begins to move. */
export function onKeyboard(listener: (isShown: boolean) => void) {
  const subscriptions = [
    Keyboard.addListener(IS_IOS ? 'keyboardWillShow' : 'keyboardDidShow', () => listener(true)),
    Keyboard.addListener(IS_IOS ? 'keyboardWillHide' : 'keyboardDidHide', () => listener(false)),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}

/** Whether the on-screen keyboard is open, for whichever page. */
export const isKeyboardShown = () => Keyboard.isVisible();

/** Whether a text field has the focus. */
export const isTyping = () => !!TextInput.State.currentlyFocusedInput();

/** The position of the cursor after a text has changed. React Native reports it, but its types don't declare it. */
export const cursorAfter = (event: TextInputChangeEvent) =>
  (event as unknown as TextInputSelectionChangeEvent).nativeEvent.selection.start;

/** The props of a list whose movement under a finger hides the keyboard. */
export const hidesKeyboardWhenDragged: ScrollViewProps = { keyboardDismissMode: 'on-drag' };

/** Hides the on-screen keyboard. */
export const hideKeyboard = () => Keyboard.dismiss();

export const hasKeyboardOnScreen: boolean = true;
