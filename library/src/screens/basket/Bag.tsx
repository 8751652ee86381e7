import { useEffect, useState, type RefObject } from 'react';
import { View } from 'react-native';
import chevronDownIcon from '../../../assets/images/chevronDown/chevronDown.png';
import { KorDiscountInput } from './KorDiscountInput';
import { Icon } from '../../components/Icon';
import { loyaltyPart } from '../../components/loyalty/loyaltyPart';
import { KorBagMessageBanner } from './KorBagMessageBanner';
import { KorNormalMessage } from '../../components/notices/KorNormalMessage';
import { Notice } from '../../components/notices/Notice';
import { BagLineItemList } from './BagLineItemList';
import type { CartLineItem } from '../../domain/basket/cart';
import { isTooMuch } from '../../domain/basket/lines';
import { messagesOf, offeredCode } from '../../domain/basket/offers';
import { basketTotal } from '../../domain/basket/totals';
import { dependsOnArea } from '../../domain/product/delivery';
import { exceedsTabby } from '../../domain/payments/tabby';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { changeQuantity } from '../../services/basket/quantity';
import { moveToFavourites, removeLine } from '../../services/basket/removal';
import { priceText } from '../../services/money';
import { getCartPromotions, getCartTotal } from '../../state/basket/cart';
import { getDelivery } from '../../state/basket/page';
import { useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { BodyText_13, BodyText_13B } from '../../theme/text';
import { DeliveryArea } from './DeliveryArea';
import { Legal } from '../../components/notices/Legal';
import { Recommendations } from './Recommendations';
import { styles } from './styles';
import type { Code } from './useDiscountCode';
import { useBasketNavigation } from './useBasketNavigation';

const KorOrviMyBag = loyaltyPart(() => import('./KorOrviMyBag'));

/** Shown when the total exceeds the instalment provider's limit. */
function TabbyLimit() {
  const { features, tabbyThreshold } = useAppSelector(getMarketConfig) ?? {};
  const totals = useAppSelector(getCartTotal);
  if (!features?.tabby || !tabbyThreshold || !exceedsTabby(basketTotal(totals), tabbyThreshold)) return null;
  return (
    <BodyText_13 style={styles.tabbyLimit}>
      {t('tabby_limit', { most: priceText(tabbyThreshold.max) })}
    </BodyText_13>
  );
}

/** Offers for the whole basket, and the discount code of one of them. */
function Offers({ onUse }: { onUse: (code: string) => void }) {
  const promotions = useAppSelector(getCartPromotions);
  if (!promotions) return null;
  const code = offeredCode(promotions);
  return (
    <>
      {messagesOf(promotions).map((offer) => (
        <KorBagMessageBanner key={offer.message} {...offer} />
      ))}
      {code && (
        <Pressable role="button" onPress={() => onUse(code)} style={styles.offeredCode}>
          <BodyText_13 testID="brsd_text_use_the_code" style={styles.offeredText}>
            {t('use_the_code')}: <BodyText_13B style={styles.offeredText}>{code}</BodyText_13B>
          </BodyText_13>
          <Icon testID="brsd_image_promoArrowDown" source={chevronDownIcon} style={styles.arrow} />
        </Pressable>
      )}
    </>
  );
}

/** As many lines as fit into the window. */
const FIRST_LINES = 3;

const MORE_LINES = 5;

/**
 * The number of lines to render: first those that fit into the window, then a few more at a time. In the end it is
 * `Infinity`, and loyalty points and recommendations are rendered, too. Between these steps the screen is painted and
 * reacts to presses.
 */
function useRenderedLines(count: number) {
  const [rendered, setRendered] = useState(FIRST_LINES);
  useEffect(() => {
    if (rendered === Infinity) return;
    const timer = setTimeout(setRendered, 0, rendered < count ? rendered + MORE_LINES : Infinity);
    return () => clearTimeout(timer);
  }, [rendered, count]);
  return rendered;
}

interface Props {
  lines: CartLineItem[];
  code: Code;
  codeField: RefObject<View | null>;
}

/** A filled basket. */
export function Bag({ lines, code, codeField }: Props) {
  const moves = useBasketNavigation();
  const rendered = useRenderedLines(lines.length);
  const promotions = useAppSelector(getCartPromotions);
  const onlyIn = lines.findLast(({ itemData }) => itemData.flags?.delivery_in_only_city)?.itemData.flags;
  return (
    <>
      {onlyIn?.delivery_in_only_city?.text && (
        <KorNormalMessage message={onlyIn.delivery_in_only_city.text} containerStyle={styles.onlyIn} />
      )}
      <View style={styles.notes}>
        {lines.some(isTooMuch) && <Notice message={t('sorry_one_or_more_basket')} />}
        {code.refusedCard && <Notice message={code.refusedCard} />}
        {lines.some(({ itemData }) => dependsOnArea(itemData.attributes)) && <DeliveryArea />}
        <TabbyLimit />
        <Offers onUse={code.apply} />
      </View>
      <BagLineItemList
        data={rendered < lines.length ? lines.slice(0, rendered) : lines}
        cartTotal={useAppSelector(getCartTotal)}
        promotionsData={promotions}
        deliveryMethod={useAppSelector(getDelivery)}
        onPressProduct={moves.openLine}
        onPressRemove={removeLine}
        onPressMoveToFavorites={moveToFavourites}
        onChangeQtyValue={changeQuantity}
        onPressPromo={moves.openOffer}
        onPressDynamicMessage={moves.openOfferPage}
      />
      <View ref={codeField} style={styles.code}>
        <KorDiscountInput
          {...code.field}
          isGuestUser={useAppSelector(isGuestUser)}
          onChangeText={code.type}
          onPressAddCoupon={() => code.apply()}
          onPressRemoveCoupon={code.remove}
        />
      </View>
      {rendered === Infinity && (
        <>
          <KorOrviMyBag />
          <Recommendations />
        </>
      )}
      <Legal />
    </>
  );
}
