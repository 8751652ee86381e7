import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorLoader } from '../../components/notices/KorLoader';
import { t } from '../../i18n';
import { useNavigation, useRouteName } from '../../navigation';
import { IS_ANDROID } from '../../platform/device';
import { PaymentFrame } from '../../platform/webView';
import { pageToVisit } from '../../services/payments/pages';
import { ScreenNames, useScreenReport } from '../../services/screenNames';
import { Wrapper } from '../../theme/text';

/** Milliseconds that Android needs until a provider's page can be used. */
const SETTLES = 5500;

/** Where the shopper pays, or proves to the bank who they are, on a page of somebody else. */
export default function PaymentPage() {
  useScreenReport(ScreenNames.KNetPaymentPage);
  const navigation = useNavigation();
  const settlesLate = useRouteName() === 'KNet' && IS_ANDROID;
  const [visit] = useState(pageToVisit);
  const [isLoaded, setLoaded] = useState(false);
  const [isSettled, setSettled] = useState(!settlesLate);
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

  return (
    <Wrapper>
      <KorPrimaryHeader back label={t(visit?.kind === 'mada' ? 'mada_title' : 'secure_checkout')} />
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
