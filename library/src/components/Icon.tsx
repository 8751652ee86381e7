import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { Image } from '../platform/Image';
import { lightTheme as theme } from '../theme/palettes';

interface Props {
  source: number;
  color?: string;
  isMirrored?: boolean;
  style?: StyleProp<ImageStyle>;
  testID?: string;
}

/** An image whose shape is drawn in one colour. */
export function Icon({ source, color = theme.primary, isMirrored, style, testID }: Props) {
  return (
    <Image source={source} tintColor={color} style={[isMirrored && styles.mirrored, style]} testID={testID} />
  );
}

const styles = StyleSheet.create({ mirrored: { transform: [{ scaleX: -1 }] } });
