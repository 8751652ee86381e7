import { View, type ViewProps } from 'react-native';

/** Browsers scroll to the focused field themselves. */
export const AboveKeyboard = (props: ViewProps) => <View {...props} />;
