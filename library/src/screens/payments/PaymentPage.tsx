import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorLoader } from '../../components/notices/KorLoader';
import { t } from '../../i18n';
import { useBackButton, useFocusEffect, useNavigation, useRouteName } from '../../navigation';
import { IS_ANDROID, IS_BROWSER, IS_IOS } from '../../platform/device';
import { rootLayer } from '../../platform/rootLayer';
import { analytics } from '../../platform/sdk/analytics';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { ScreenNames, useMonitoringView } from '../../services/analytics/screenNames';
import { leavePage, openPages, visitedPage } from '../../services/payments/pages';
import { Wrapper } from '../../theme/text';
import { PaymentFrames, shownFrame } from './PaymentFrames';

const NAME = ScreenNames.KNetPaymentPage;

/** Milliseconds that Android needs until a provider's page can be used. */
const SETTLING_TIME = 5500;

/** An iPhone's web view moves its fields above the keyboard itself. `Wrapper` would move them once more. */
const Outer = IS_IOS ? SafeAreaView : Wrapper;

/** Reports the visit of a provider's page to the analytics services. */
function Reports() {
  useMonitoringView(NAME);
  useEffect(() => {
    callDYPageViewEvent(NAME, 'OTHER');
    analytics.logEvent('screen_view_dup', { screen_name: '3D Payment' });
  }, []);
  return null;
}

/**
 * The page of a payment provider or a bank. Its frame lies in a layer above all screens, since it has to stay loaded when
 * this screen is closed.
 */
export default function PaymentPage() {
  const navigation = useNavigation();
  const isProviderOnAndroid = useRouteName() === 'KNet' && IS_ANDROID;
  const [{ url: pageId, kind, provider } = {}] = useState(visitedPage);
  const { isLoaded, hasFailed, isOver, result } =
    openPages.useValue().find((page) => page.url === pageId) ?? {};
  const [isSettled, setSettled] = useState(!isProviderOnAndroid || !pageId);
  const area = useRef<View>(null);
  // The back gesture is easily made by accident. Only the arrow in the header leaves the page.
  useBackButton(() => {}, isProviderOnAndroid && !IS_BROWSER);

  useEffect(() => rootLayer.set(<PaymentFrames />), []);
  useEffect(() => {
    if (!isLoaded) return;
    const timer = setTimeout(setSettled, isProviderOnAndroid ? SETTLING_TIME : 0, true);
    return () => clearTimeout(timer);
  }, [isLoaded, isProviderOnAndroid]);

  const show = () => {
    if (!pageId || !isLoaded || !navigation.isFocused()) return;
    area.current?.measureInWindow((_x, top, _width, height) => {
      // The shopper may have left the page during the measurement.
      if (visitedPage()?.url === pageId) shownFrame.set({ pageId, top, height, isSettling: !isSettled });
    });
  };
  useEffect(show);
  // Opening another tab of the app leaves the payment page, too. When the shopper returns, this screen closes.
  const [isLeft, setLeft] = useState(false);
  useFocusEffect(() => {
    setLeft(visitedPage()?.url !== pageId);
    return () => {
      shownFrame.set(undefined);
      leavePage();
    };
  });

  const hasEnded = !!result && !result.staysOpen;
  const shouldClose = !pageId || isLeft || hasFailed || isOver || (hasEnded && isSettled);
  useEffect(() => {
    if (shouldClose) navigation.goBack();
  }, [shouldClose, navigation]);

  const bank = t(kind === 'mada' ? 'mada_title' : 'secure_checkout');
  return (
    <Outer style={styles.page}>
      {provider && <Reports />}
      <KorPrimaryHeader back label={provider?.title ?? bank} />
      <View ref={area} onLayout={show} style={styles.page}>
        {!isLoaded && <KorLoader loading />}
      </View>
    </Outer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
