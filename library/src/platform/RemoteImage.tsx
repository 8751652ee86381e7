import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

export interface RemoteImageProps {
  url: string;
  /** Cropped to fill the view, or shown whole: centred, or at the bottom as for products. */
  fit: 'cover' | 'contain' | 'standing';
  /** The background colour until the image has loaded. */
  loadingColour?: string;
  /** For images with zoom: decoded at full size. */
  isLarge?: boolean;
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
  testID?: string;
}

/** An image from the web that fills its parent. Phones cache it and decode it at the size shown. */
export function RemoteImage({ url, fit, loadingColour, isLarge, onLoad, onError, testID }: RemoteImageProps) {
  const [loaded, setLoaded] = useState<string>();
  return (
    <Image
      source={url}
      recyclingKey={url} // Lists reuse their rows: without it, the picture of another product stays until this one has loaded.
      contentFit={fit === 'cover' ? 'cover' : 'contain'}
      contentPosition={fit === 'standing' ? 'bottom' : 'center'}
      allowDownscaling={!isLarge}
      onLoad={({ source }) => {
        if (loadingColour) setLoaded(url);
        onLoad?.(source);
      }}
      onError={onError}
      transition={150}
      testID={testID}
      style={[StyleSheet.absoluteFill, loaded !== url && { backgroundColor: loadingColour }]}
    />
  );
}
