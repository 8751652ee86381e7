import { useContext, useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import placeholder from '../../assets/images/placeholder/placeholder.png';
import { DeepContext } from '../navigation';
import { onAppState } from '../platform/appState';
import { Image } from '../platform/Image';
import { RemoteImage, type RemoteImageProps } from '../platform/RemoteImage';
import { onRetry } from '../platform/retry';
import { lightTheme as theme } from '../theme/palettes';

interface Props {
  url?: string;
  /** The size is reserved from the start, so that the layout doesn't shift when the image arrives. */
  width: number;
  height: number;
  fit?: RemoteImageProps['fit'];
  onLoad?: RemoteImageProps['onLoad'];
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** Rendered over the image. */
  children?: ReactNode;
}

/**
 * An image from the web. A placeholder is shown if there is no `url`. It is also shown after a failure, until the image is
 * requested again.
 */
export function Picture({ url, width, height, fit = 'cover', onLoad, style, testID, children }: Props) {
  const [failed, setFailed] = useState<string>();
  // Below many other screens, the images are left out to save memory.
  const isDeep = useContext(DeepContext);
  useEffect(() => {
    if (!failed) return;
    const again = () => setFailed(undefined);
    const stops = [onRetry(again), onAppState((state) => state === 'active' && again())];
    return () => {
      for (const stop of stops) stop();
    };
  }, [failed]);
  return (
    <View style={[styles.place, fit === 'cover' && styles.ground, { width, height }, style]}>
      {!isDeep &&
        (url && url !== failed ? (
          <RemoteImage
            url={url}
            fit={fit}
            // With `cover`, the view behind the image already has this colour. Without `loadingColour`, the image
            // isn't rendered again when it has loaded.
            loadingColour={fit === 'cover' ? undefined : theme.light_blue}
            onLoad={onLoad}
            onError={() => setFailed(url)}
            testID={testID}
          />
        ) : (
          <Image source={placeholder} testID={testID} style={styles.placeholder} />
        ))}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  ground: { backgroundColor: theme.light_blue },
  placeholder: { width: '60%', height: '60%' },
});
