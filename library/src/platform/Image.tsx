import { Image as NativeImage, type ImageStyle, type StyleProp } from 'react-native';

export interface ImageProps {
  /** What `require` returns for the file. */
  source: number;
  /** Draws the shape of the picture in this one color. */
  tintColor?: string;
  style?: StyleProp<ImageStyle>;
  'aria-hidden'?: boolean;
  testID?: string;
}

/** A picture that is bundled with the app, shown whole. Downloaded ones are `RemoteImage`s. */
export const Image = (props: ImageProps) => <NativeImage resizeMode="contain" {...props} />;
