import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import plugIcon from '../../../assets/images/plug/plug.png';
import { KorGenericError } from '../../components/notices/KorGenericError';
import { Image } from '../../platform/Image';
import { onNetwork } from '../../platform/network';
import { outOfSight } from '../../platform/outOfSight';
import { lightTheme as theme } from '../../theme/palettes';

/** While the phone has no network, says so in place of the app, which stays behind it as it was. */
export default function ConnectionStatus({ children }: { children?: ReactNode }) {
  const [isConnected, setConnected] = useState(true);
  useEffect(() => onNetwork(setConnected), []);
  return (
    <View style={styles.page}>
      <View aria-hidden={!isConnected} style={[styles.page, !isConnected && outOfSight]}>
        {children}
      </View>
      {isConnected ? (
        // A browser must download the picture before the network is gone, which it does not for one with `display: none`.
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
