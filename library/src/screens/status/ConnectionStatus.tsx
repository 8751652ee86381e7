import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import plugIcon from '../../../assets/images/plug/plug.png';
import { Icon } from '../../components/Icon';
import { KorGenericError } from '../../components/notices/KorGenericError';
import { t } from '../../i18n';
import { CoveredContext, useBackButton } from '../../navigation';
import { onNetwork } from '../../platform/network';
import { coveredPageStyle } from '../../platform/outOfSight';
import { lightTheme as theme } from '../../theme/palettes';

interface Props {
  /** Where the shopper is told that the phone is offline: on a page that covers the app, or in a bar above it. */
  ErrorType?: 'offline' | 'toast';
  children?: ReactNode;
}

/** Reports that the phone is offline. The app stays mounted behind it. */
export default function ConnectionStatus({ ErrorType = 'offline', children }: Props) {
  const [isConnected, setConnected] = useState(true);
  useEffect(() => onNetwork(setConnected), []);
  const isCovered = !isConnected && ErrorType === 'offline';
  // Otherwise the back button would close the hidden page, with all that was typed there.
  useBackButton(() => {}, isCovered);
  return (
    <View style={styles.page}>
      {!isConnected && !isCovered && (
        <KorGenericError
          testID="brsd_korconnectionctatus_toast"
          ErrorType="toast"
          message={t('offline_message_toast')}
        />
      )}
      <View collapsable={false} aria-hidden={isCovered} style={[styles.page, isCovered && coveredPageStyle]}>
        <CoveredContext value={isCovered}>{children}</CoveredContext>
      </View>
      {isCovered ? (
        <View style={styles.offline}>
          <KorGenericError ErrorType="offline" />
        </View>
      ) : (
        // Rendered while the phone is online, because a browser can't download the image later. With `display: none` it
        // wouldn't download it at all.
        <Icon source={plugIcon} style={styles.preloaded} />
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
