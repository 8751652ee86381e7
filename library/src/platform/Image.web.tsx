import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { ImageProps } from './Image';

/** A single element: react-native-web's `Image` renders up to nine, three times, and measures their layout. */
export function Image({ source, tintColor, style, ...rest }: ImageProps) {
  // In a browser the import is this record.
  const { uri, width, height } = source as unknown as { uri: string; width: number; height: number };
  const url = `url("${uri}")`;
  const picture = tintColor ? { backgroundColor: tintColor, maskImage: url } : { backgroundImage: url };
  return <View {...rest} style={[styles.picture, { width, height }, style as ViewStyle, picture]} />;
}

const styles = StyleSheet.create({
  picture: {
    backgroundPosition: 'center',
    backgroundRepeat: 'no-repeat',
    backgroundSize: 'contain',
    maskPosition: 'center',
    maskRepeat: 'no-repeat',
    maskSize: 'contain',
  } as ViewStyle,
});
