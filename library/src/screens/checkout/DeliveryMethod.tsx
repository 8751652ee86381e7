import { View } from 'react-native';
import shopIcon from '../../../assets/images/clickandCollect/click-and-collect.png';
import vanIcon from '../../../assets/images/home-delivery/home-delivery.png';
import { GET_CHECKOUT_SETTINGS_TITLES } from '../../api/checkout';
import { request } from '../../api/request';
import { KorDeliverySelection } from './KorDeliverySelection';
import { useLoad } from '../../components/useLoad';
import { canDeliverAll } from '../../domain/checkout/shipping';
import { record, text } from '../../domain/read';
import { i18n, t } from '../../i18n';
import { chooseDelivery } from '../../services/checkout/points';
import { getCartItems } from '../../state/basket/cart';
import { getCheckout } from '../../state/checkout';
import { useAppSelector } from '../../state/hooks';
import { styles } from './styles';

const settings = record({
  checkout_hd_subtitle: text,
  cnc_subtitle_available: text,
  cnc_subtitle_unavailable: text,
});

/** Loads the shop's notes on home delivery and collection. */
export const useDeliveryNotes = () =>
  useLoad(() => request(GET_CHECKOUT_SETTINGS_TITLES(i18n.locale), settings, { quiet: true })).content;

interface Props {
  notes: ReturnType<typeof useDeliveryNotes>;
}

/** The choice between home delivery and collection. A kind that a product doesn't allow is disabled. */
export function DeliveryMethod({ notes }: Props) {
  const isCollected = useAppSelector((root) => getCheckout(root).isCollected);
  const lines = useAppSelector(getCartItems);
  const mayBeCollected = canDeliverAll(lines, 'click_and_collect');
  return (
    <View role="radiogroup" aria-label={t('delivery_method')} style={styles.methods}>
      <KorDeliverySelection
        selected={!isCollected}
        HeaderLabel={t('home_delivery')}
        Sublabel={notes?.checkout_hd_subtitle}
        ImageChekout={vanIcon}
        onPress={canDeliverAll(lines, 'home_delivery') ? () => chooseDelivery(false) : undefined}
      />
      <KorDeliverySelection
        selected={isCollected}
        HeaderLabel={t('click_and_collect')}
        Sublabel={mayBeCollected ? notes?.cnc_subtitle_available : notes?.cnc_subtitle_unavailable}
        ImageChekout={shopIcon}
        onPress={mayBeCollected ? () => chooseDelivery(true) : undefined}
      />
    </View>
  );
}
