import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { BodyText_14 } from '../../theme/text';
import { Icon } from '../Icon';
import { fieldStyles as styles } from './fieldStyles';

interface Props {
  text: string;
  /** A picture in place of the text. */
  image?: number;
  onPress: () => void;
  testID?: string;
  /** The `testID` of the text or the picture. */
  innerID?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A button in the search field or beside it. */
export const FieldButton = ({ text, image, innerID, textStyle, ...button }: Props) => (
  <Pressable role="button" aria-label={text} hitSlop={12} {...button}>
    {image ? (
      <Icon testID={innerID} source={image} style={styles.icon} />
    ) : (
      <BodyText_14 testID={innerID} style={[styles.text, textStyle]}>
        {text}
      </BodyText_14>
    )}
  </Pressable>
);
