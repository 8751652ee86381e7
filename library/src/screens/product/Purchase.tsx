import { useEffect } from 'react';
import bagIcon from '../../../assets/images/bagIcon/bagIconDark.png';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorCounter } from './KorCounter';
import { KorLoader } from '../../components/notices/KorLoader';
import { Notice } from '../../components/notices/Notice';
import { KorImageWithLable } from './KorImageWithLable';
import { KorStickyLabel } from './KorStickyLabel';
import { KorDynamicProductPromo } from '../../components/products/KorDynamicProductPromo';
import { labelOf } from '../../domain/basket/cart';
import type { ProductDetail, ProductVariant } from '../../domain/product/detail';
import { t } from '../../i18n';
import { getCartPromotions, isBeingAdded } from '../../state/basket/cart';
import { getCheckout } from '../../state/checkout';
import { useAppSelector } from '../../state/hooks';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { useAdding } from './useAdding';
import { usePurchaseReport } from './useReports';

interface Props {
  product: ProductDetail;
  /** The chosen shade, or the product itself. */
  variant: ProductVariant;
  openOfferPage: (address: string) => void;
  /** Called with the selected quantity, or with 0 when the product is sold out. */
  onQuantity: (qty: number) => void;
  onAdded: (qty: number) => void;
}

/** The bar at the bottom of the page: quantity and "Add", or the reason why the product can't be bought. */
export function Purchase({ product, variant, openOfferPage, onQuantity, onAdded }: Props) {
  const { state, canAdd, isLimitReached, qty, most, setQty, add, isAdding } = useAdding(variant, onAdded);
  /** The product can still be on its way into the bag from a list. A press would do nothing then. */
  const isPending = useAppSelector(isBeingAdded(variant.sku));
  const isOrdering = useAppSelector((root) => getCheckout(root).isOrdering);
  /** While an addition waits for an order, the shopper can go on. */
  const isCovered = isAdding && !isOrdering;
  usePurchaseReport(product, variant, state);
  const bought = state === 'soldOut' ? 0 : qty;
  useEffect(() => onQuantity(bought), [onQuantity, bought]);
  const promotions = useAppSelector(getCartPromotions);
  const offer = promotions && labelOf(promotions, product.promotions);
  const { text, sub_text = '' } = product.flags.same_day_delivery ?? {};
  if (state === 'notOrderable')
    return (
      <View testID="qxn_DeliveryType" style={styles.foot}>
        <KorStickyLabel isActive text={t('product_temp_notvaliable')} />
      </View>
    );
  return (
    <View testID="qxn_Deliverymessage" style={styles.foot}>
      <KorLoader loading={isCovered} isTransparent />
      {isLimitReached && <Notice message={t('purchase_limit')} />}
      {state === 'soldOut' && <KorStickyLabel disable text={t('out_of_stock')} />}
      {state !== 'soldOut' && variant.flags.same_day_delivery?.status && text && (
        <KorImageWithLable testID="brsd_pdp_korimagewithlabel" label={`${text} ${sub_text}`} />
      )}
      {/* The offer can appear after an addition to the bag. Below the buttons it would push them up. */}
      {offer && <KorDynamicProductPromo productDPromoObj={offer} goToProductListPage={openOfferPage} />}
      <View testID="qxn_Addtocart" style={styles.row}>
        <View testID="brsd_pdp_korcounter_component">
          <KorCounter
            min={1}
            max={most}
            value={qty}
            disabled={!canAdd}
            buttonLeftDisabled={qty === 1}
            buttonRightDisabled={qty === most}
            onChange={setQty}
          />
        </View>
        <PrimaryButton
          testID="brsd_pdp_korimagebutton_text"
          icon={bagIcon}
          text={t('add')}
          isPossible={canAdd}
          isBusy={isPending && !isCovered}
          onPress={add}
          style={styles.add}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  foot: {
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: GUTTER,
    borderTopWidth: 1,
    borderColor: theme.stickyBorder,
    backgroundColor: theme.stickyBg,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: GUTTER },
  add: { flex: 1 },
});
