import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { KorGenericError } from '../../components/notices/KorGenericError';
import { useBackButton, useNavigation } from '../../navigation';
import { onAppState } from '../../platform/appState';
import { requestShopStatus } from '../../services/app/shopStatus';
import { Wrapper } from '../../theme/text';

/** Milliseconds between two checks. */
const INTERVAL = 30_000;

/**
 * Shown until the shop is open again, which is checked regularly and whenever the app comes to the front. A link can open
 * another page above this one: it is also checked when the shopper returns from there.
 */
export default function MaintenancePage() {
  const navigation = useNavigation();
  useBackButton(() => {});
  useEffect(() => {
    let isShown = true;
    const check = async () => {
      if ((await requestShopStatus()) === 'open' && isShown) navigation.reset('BottomNavigation');
    };
    const timer = setInterval(() => void check(), INTERVAL);
    const stops = [
      navigation.on('focus', () => void check()),
      onAppState((state) => {
        if (state === 'active') void check();
      }),
    ];
    return () => {
      isShown = false;
      clearInterval(timer);
      for (const stop of stops) stop();
    };
  }, [navigation]);
  return (
    <Wrapper style={styles.page}>
      <KorGenericError ErrorType="undermaintenance" />
    </Wrapper>
  );
}

const styles = StyleSheet.create({ page: { justifyContent: 'center' } });
