import { StyleSheet, View, type ViewStyle } from 'react-native';
import { pixelDensity } from './device.web';
import type { ImageProps } from './Image';

/** In a browser the import of a file is this record. */
interface File {
  uri: string;
  width: number;
  height: number;
}

const DENSITY = Math.min(Math.ceil(pixelDensity), 3);
/**
 * Images up to this width have a file for each density: `close.png`, `close@2x.png`, `close@3x.png`. Wider ones have one
 * file.
 */
const WIDEST = 390;

const fileFor = ({ uri, width }: File) =>
  DENSITY > 1 && width <= WIDEST ? uri.replace(/\.\w+$/, `@${DENSITY}x$&`) : uri;

/** A single element. The `Image` of react-native-web has up to nine, renders them three times and measures their layout. */
export function Image({ source, tintColor, style, ...rest }: ImageProps) {
  const file = source as unknown as File;
  const { width, height } = file;
  const url = `url("${fileFor(file)}")`;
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
