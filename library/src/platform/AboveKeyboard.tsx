import { KeyboardAvoidingView, type ViewProps } from 'react-native';

/** A view whose content ends above the on-screen keyboard. Phones don't resize an edge-to-edge app for the keyboard. */
export const AboveKeyboard = (props: ViewProps) => <KeyboardAvoidingView {...props} behavior="padding" />;
