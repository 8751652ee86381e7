import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { KorOrviAppStoreBanner } from '../../components/loyalty/KorOrviAppStoreBanner';
import { t } from '../../i18n';
import { inertWhen } from '../../platform/accessibility';
import { setGuestCard } from '../../services/loyalty/cartCard';
import { getCheckout } from '../../state/checkout';
import { useAppSelector } from '../../state/hooks';
import { getMember } from '../../state/loyalty/member';
import { getLoyaltyView } from '../../state/loyalty/status';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { styles as checkoutStyles } from './styles';
import { KorOrviCartReward } from './KorOrviCartReward';
import { KorOrviCheckoutLinkByEmail } from './KorOrviCheckoutLinkByEmail';
import { KorOrviCheckoutLinkForm } from './KorOrviCheckoutLinkForm';
import { KorOrviCheckoutPointCalc } from './KorOrviCheckoutPointCalc';

const App = () => (
  <View style={styles.app}>
    <KorOrviAppStoreBanner />
  </View>
);

/** Imported with the page, not on demand: a part that loads later would move the payment methods below it. */
const VIEWS = {
  cardForm: KorOrviCheckoutLinkForm,
  linkCard: KorOrviCheckoutLinkByEmail,
  redemption: KorOrviCheckoutPointCalc,
  app: App,
};

/** The loyalty programme at checkout: what the order earns, and what the shopper can do with a card. */
export function KorOrviCheckoutPage() {
  const view = useAppSelector(getLoyaltyView('checkout'));
  const { paymentMethods, done } = useAppSelector(getCheckout);
  const { tkr_identifier_number: card } = useAppSelector(getMember);
  // Sets a guest's card on the cart, because an order without a card earns no points. After a failure it is sent again
  // when the next step of the checkout is done.
  useEffect(() => setGuestCard(), [card, done]);
  const Below = VIEWS[view];
  const isOpen = paymentMethods.length > 0 || view === 'app';
  return (
    <>
      <KorTitleText label={t('eperience_orvi')} testID="orvi_rewards" style={checkoutStyles.title} />
      <View style={!isOpen && styles.closed}>
        <KorOrviCartReward />
        <View {...inertWhen(!isOpen)}>
          <Below />
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  closed: { opacity: 0.5, pointerEvents: 'none' },
  app: { paddingVertical: GUTTER, backgroundColor: theme.white },
});
