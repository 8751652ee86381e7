import { Text, type TextProps } from 'react-native';

/** A text that stays on one line and shrinks to fit. */
export const FittedText = (props: TextProps) => <Text numberOfLines={1} adjustsFontSizeToFit {...props} />;
