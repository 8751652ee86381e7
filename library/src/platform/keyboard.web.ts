import type { ScrollViewProps, TextInputChangeEvent } from 'react-native';

export const onKeyboard = (_listener: (isShown: boolean) => void) => () => {};

export const isKeyboardShown = () => false;

export const isTyping = () => !!document.activeElement?.matches('input, textarea');

export const cursorAfter = ({ nativeEvent }: TextInputChangeEvent) =>
  (nativeEvent as unknown as { target: HTMLInputElement }).target.selectionStart ?? 0;

/**
 * Browsers cancel the pointer when a finger begins to scroll. With `keyboardDismissMode`, react-native-web would also end the
 * typing when the list moves by itself.
 */
export const hidesKeyboardWhenDragged: ScrollViewProps = {
  onPointerCancel: () => (document.activeElement as HTMLElement | null)?.blur(),
};

/**
 * Does nothing: no keyboard covers the page, and removing the focus would make keyboard users lose their
 * position.
 */
export function hideKeyboard() {}

export const hasKeyboardOnScreen: boolean = false;
