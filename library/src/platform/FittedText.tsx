import { Text, type TextProps } from 'react-native';

/** Lines that never break: where there is no room for them, their letters are smaller. */
export const FittedText = (props: TextProps) => <Text numberOfLines={1} adjustsFontSizeToFit {...props} />;
