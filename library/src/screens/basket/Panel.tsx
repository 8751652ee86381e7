import { View } from 'react-native';
import { KorBagTotalsPanel } from './KorBagTotalsPanel';
import type { Load } from '../../components/Loaded';
import { FailureNotice } from '../../components/notices/FailureNotice';
import { Notice } from '../../components/notices/Notice';
import { PostpayPromotion } from '../../components/payments/PostpayPromotion';
import { TabbyPromotion } from '../../components/payments/TabbyPromotion';
import { appliedOffers, hasStaffDiscount } from '../../domain/basket/offers';
import { basketTotal } from '../../domain/basket/totals';
import { hasVat } from '../../domain/orders/bill';
import { t } from '../../i18n';
import { undoRemoval } from '../../services/basket/removal';
import {
  getAllOffers,
  getAppliedOffers,
  getCartPromotions,
  getCartTotal,
  hasUnloadedChanges,
  isCartLoading,
  isGuestCartMerging,
} from '../../state/basket/cart';
import { areTotalsOutdated, getUndoable } from '../../state/basket/page';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { styles } from './styles';
import { useCheckOut } from './useCheckOut';

function Undo() {
  const undoable = useAppSelector(getUndoable);
  if (!undoable) return null;
  return (
    <Notice
      isvalid
      message={t(undoable.isMoved ? 'undo_favourite' : 'removed_from_bag')}
      clickText={t('undo')}
      onPressRightText={undoRemoval}
    />
  );
}

/** The offers that the discount consists of, one per line. */
function useDiscountText() {
  const rules = useAppSelector(getAppliedOffers)?.extension_attributes?.applied_rule_ids;
  const offers = appliedOffers(useAppSelector(getAllOffers), rules);
  const isStaffDiscount = hasStaffDiscount(useAppSelector(getCartTotal));
  return [t('discount_applied'), ...offers, ...(isStaffDiscount ? [t('plr_card_discount')] : [])].join('\n');
}

interface Props {
  /** Shows subtotal and discount, too. */
  areSumsOpen: boolean;
  /** A change of the discount code is running. The shopper has to see its result before the checkout. */
  isBusy: boolean;
  load: Load<unknown>;
  mayCheckOut: boolean;
}

/** The totals, the notices above them and the button to the checkout. */
export function Panel({ areSumsOpen, isBusy, load, mayCheckOut }: Props) {
  const { isLeaving, checkOut } = useCheckOut();
  const totals = useAppSelector(getCartTotal);
  const market = useAppSelector(getMarketConfig);
  const discountText = useDiscountText();
  const isReloading = useAppSelector(isCartLoading);
  const isIncomplete = useAppSelector(hasUnloadedChanges);
  // The shopper has to see the merged cart before the checkout.
  const isMerging = useAppSelector(isGuestCartMerging);
  const deliveryFree = useAppSelector(getCartPromotions)?.cart_labels?.shipping_free;
  const total = basketTotal(totals);
  return (
    <KorBagTotalsPanel
      testID="brsd_korfloatingbuttonbag_component"
      renderToast={
        <>
          {load.hasFailed && !isReloading && <FailureNotice load={load.load} />}
          <Undo />
        </>
      }
      isShowNonStickyView={areSumsOpen}
      areTotalsOutdated={useAppSelector(areTotalsOutdated) || isIncomplete || isMerging || isBusy}
      subTotalPrice={totals?.subtotal_incl_tax ?? 0}
      discountPrice={totals?.discount_amount}
      discountText={discountText}
      deliveryFree={deliveryFree}
      total={total}
      isInclVat={hasVat(market?.code.alpha2)}
      text={t('continue_to_checkout')}
      disable={!mayCheckOut}
      isBusy={isLeaving || isMerging || isBusy}
      onPress={checkOut}
    >
      <View style={styles.payLater}>
        <TabbyPromotion isBag price={total} />
        <PostpayPromotion price={total} />
      </View>
    </KorBagTotalsPanel>
  );
}
