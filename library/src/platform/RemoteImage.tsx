import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

export interface RemoteImageProps {
  url: string;
  /** Fills its place, or shows whole: in the middle, or standing on the ground as products do. */
  fit: 'cover' | 'contain' | 'standing';
  /** For one that can be enlarged: decoded as large as it comes. */
  isLarge?: boolean;
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
  testID?: string;
}

/** A picture of the web that fills the place where it stands. Phones keep it and decode it at the size shown. */
export function RemoteImage({ url, fit, isLarge, onLoad, onError, testID }: RemoteImageProps) {
  return (
    <Image
      source={url}
      contentFit={fit === 'cover' ? 'cover' : 'contain'}
      contentPosition={fit === 'standing' ? 'bottom' : 'center'}
      allowDownscaling={!isLarge}
      onLoad={({ source }) => onLoad?.(source)}
      onError={onError}
      transition={150}
      testID={testID}
      style={StyleSheet.absoluteFill}
    />
  );
}
