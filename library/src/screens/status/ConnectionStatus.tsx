import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import plugIcon from '../../../assets/images/plug/plug.png';
import { KorGenericError } from '../../components/notices/KorGenericError';
import { Image } from '../../platform/Image';
import { onNetwork } from '../../platform/network';
import { outOfSight } from '../../platform/outOfSight';
import { lightTheme as theme } from '../../theme/palettes';

/** Covers the app while the phone is offline. The app stays mounted behind it. */
export default function ConnectionStatus({ children }: { children?: ReactNode }) {
  const [isConnected, setConnected] = useState(true);
  useEffect(() => onNetwork(setConnected), []);
  return (
    <View style={styles.page}>
      <View aria-hidden={!isConnected} style={[styles.page, !isConnected && outOfSight]}>
        {children}
      </View>
      {isConnected ? (
        // Rendered while online too, because a browser must download the image first, which it doesn't do
        // with `display: none`.
        <Image source={plugIcon} style={styles.preloaded} />
      ) : (
        <View style={styles.offline}>
          <KorGenericError ErrorType="offline" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  preloaded: { position: 'absolute', width: 0, height: 0 },
  offline: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    backgroundColor: theme.app_background,
  },
});
