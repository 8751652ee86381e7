import { KeyboardAvoidingView, type ViewProps } from 'react-native';
import { IS_ANDROID } from './device';

/**
 * A view whose content ends above the on-screen keyboard. Android doesn't resize an app that reaches to the edges of the
 * screen. On iPhones a `ScrollView` with `automaticallyAdjustKeyboardInsets` moves its content itself.
 */
export const AboveKeyboard = (props: ViewProps) => (
  <KeyboardAvoidingView {...props} behavior="padding" enabled={IS_ANDROID} />
);
