import { Image as NativeImage, type ImageStyle, type StyleProp } from 'react-native';

export interface ImageProps {
  /** The import of the file. */
  source: number;
  /** Draws the shape of the image in this colour. */
  tintColor?: string;
  style?: StyleProp<ImageStyle>;
  'aria-hidden'?: boolean;
  testID?: string;
}

/** An image that is bundled with the app, never cropped. For images from the web use `RemoteImage`. */
export const Image = (props: ImageProps) => <NativeImage resizeMode="contain" {...props} />;
