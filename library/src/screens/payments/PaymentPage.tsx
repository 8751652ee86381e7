import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorLoader } from '../../components/notices/KorLoader';
import { t } from '../../i18n';
import { useNavigation, useRouteName } from '../../navigation';
import { IS_ANDROID } from '../../platform/device';
import { analytics } from '../../platform/sdk/analytics';
import { PaymentFrame } from '../../platform/webView';
import { pageToVisit } from '../../services/payments/pages';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { ScreenNames, useMonitoringView } from '../../services/analytics/screenNames';
import { Wrapper } from '../../theme/text';

const NAME = ScreenNames.KNetPaymentPage;

/** Milliseconds that Android needs until a provider's page can be used. */
const SETTLES = 5500;

/** What the outside services hear of a provider's page. */
function Reports() {
  useMonitoringView(NAME);
  useEffect(() => {
    callDYPageViewEvent(NAME, 'OTHER');
    analytics.logEvent('screen_view_dup', { screen_name: '3D Payment' });
  }, []);
  return null;
}

/** Where the shopper pays, or proves to the bank who they are, on a page of somebody else. */
export default function PaymentPage() {
  const navigation = useNavigation();
  const settlesLate = useRouteName() === 'KNet' && IS_ANDROID;
  const [visit] = useState(pageToVisit);
  const [isLoaded, setLoaded] = useState(false);
  const [isSettled, setSettled] = useState(!settlesLate || !visit);
  const [hasEnded, setEnded] = useState(!visit);

  useEffect(() => {
    if (!isLoaded) return;
    const timer = setTimeout(setSettled, settlesLate ? SETTLES : 0, true);
    return () => clearTimeout(timer);
  }, [isLoaded, settlesLate]);

  // However the shopper leaves, the payment hears of it.
  useEffect(() => () => visit?.leave(), [visit]);
  const isOver = hasEnded && isSettled;
  useEffect(() => {
    if (isOver) navigation.goBack();
  }, [isOver, navigation]);

  const bank = t(visit?.kind === 'mada' ? 'mada_title' : 'secure_checkout');
  return (
    <Wrapper>
      {visit?.provider && <Reports />}
      <KorPrimaryHeader back label={visit?.provider?.title ?? bank} />
      <View style={styles.page}>
        {visit && (
          <PaymentFrame
            url={visit.url}
            onAddress={(address) => setEnded(visit.hear(address))}
            onLoad={() => setLoaded(true)}
            onError={() => navigation.goBack()}
          />
        )}
        {!(isLoaded && isSettled) && (
          <View style={styles.cover}>
            <KorLoader loading />
          </View>
        )}
      </View>
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: { position: 'absolute', inset: 0 },
});
