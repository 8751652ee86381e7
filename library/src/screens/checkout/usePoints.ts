import { useState } from 'react';
import { useLoad } from '../../components/useLoad';
import { productsTotal, segmentOf, splitTotal } from '../../domain/basket/totals';
import { isPaidAtDoor } from '../../domain/checkout/steps';
import { appliedPoints, mostPoints, pointsFault } from '../../domain/loyalty/points';
import { toWesternDigits } from '../../domain/validation';
import { t } from '../../i18n';
import { spendPoints } from '../../services/checkout/points';
import { loadDictionary } from '../../services/loyalty/dictionaries';
import { addZeroes } from '../../services/money';
import { getCartTotal } from '../../state/basket/cart';
import { getCheckout } from '../../state/checkout';
import { useAppSelector } from '../../state/hooks';
import { getMember } from '../../state/loyalty/member';
import { getRedemptionRatio } from '../../state/loyalty/ratios';

/** The member's points as payment: those on the cart, or those that can be spent on it. */
export function usePoints() {
  const ratios = useLoad(() => loadDictionary('TKR_CASHBACK_REDEMPTION_RATIO').then(() => true));
  const ratio = useAppSelector(getRedemptionRatio);
  const totals = useAppSelector(getCartTotal);
  const { tkr_points: balance = 0 } = useAppSelector(getMember);
  const isBusy = useAppSelector((root) => !!getCheckout(root).isChangingPoints);
  const failure = useAppSelector((root) => getCheckout(root).pointsFailure);
  const paymentMethod = useAppSelector((root) => getCheckout(root).paymentMethod);
  const isCollected = useAppSelector((root) => getCheckout(root).isCollected);
  const [typed, setTyped] = useState<string>();
  const [isChecked, setChecked] = useState(false);

  function type(input?: string) {
    setTyped(input);
    setChecked(false);
  }
  // What can be spent depends on the kind of delivery, so another kind resets the field.
  const [typedFor, setTypedFor] = useState(isCollected);
  if (typedFor !== isCollected) {
    setTypedFor(isCollected);
    type();
  }

  // For collection only the products count: the totals may still include the home delivery that was chosen before. They may
  // also include the fee for cash on delivery, which never applies to an order with points.
  const cashFee = segmentOf(totals, 'surcharge') ?? 0;
  const price = totals && (isCollected ? productsTotal(totals) : totals.base_grand_total - cashFee);
  const most = price && ratio ? mostPoints(price, balance, ratio) : 0;
  const text = typed ?? `${most}`;
  const fault = pointsFault(text, most);
  const points = Number(text) > 0 ? Number(text) : 0;
  return {
    ratios,
    /** Points can be spent in this market. */
    canSpendPoints: !!ratio,
    /** The points on the cart, which pay a part of the order or all of it. */
    applied: totals && ratio ? appliedPoints(splitTotal(totals).byPoints, ratio) : 0,
    text,
    worth: points && ratio ? addZeroes(points / ratio) : '',
    /** What is wrong with the number. A missing number counts as an error only after the button was pressed. */
    error:
      fault === 'you_can_use_maximum'
        ? `${t(fault)} ${most} ${t('points')}`
        : fault && isChecked
          ? t(fault)
          : undefined,
    failure,
    isBusy,
    isByCash: isPaidAtDoor({ paymentMethod }),
    type: (input: string) => type(toWesternDigits(input)),
    use: () => (fault ? setChecked(true) : void spendPoints(points)),
    remove() {
      type();
      void spendPoints(0);
    },
  };
}
