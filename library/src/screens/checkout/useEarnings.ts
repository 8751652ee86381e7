import { useEffect, useState } from 'react';
import { useDictionary } from '../../components/loyalty/useDictionary';
import { productsTotal, splitTotal } from '../../domain/basket/totals';
import { pointsEarned, productsToEstimate } from '../../domain/loyalty/earning';
import { estimateEarnedPoints } from '../../services/loyalty/earning';
import { getCartItems, getCartTotal } from '../../state/basket/cart';
import { useAppSelector } from '../../state/hooks';
import { getCartCard, getMember } from '../../state/loyalty/member';
import { getAccrualRatio, getTierRatio } from '../../state/loyalty/ratios';
import { getMarketConfig } from '../../state/market';

/** What the loyalty service estimates for a card. The last estimate stays until the next one arrives. */
function useEstimate(card: string | undefined, sale: string) {
  const [points, setPoints] = useState<number>();
  useEffect(() => {
    if (!card) return;
    let isCurrent = true;
    const { products, byPoints } = JSON.parse(sale);
    estimateEarnedPoints(card, products, byPoints).then(
      (answer) => isCurrent && setPoints(answer),
      () => undefined,
    );
    return () => {
      isCurrent = false;
    };
  }, [card, sale]);
  return points;
}

/**
 * The points that the order will earn. Until the loyalty service has answered, they are calculated with the programme's
 * ratios. Undefined while neither is known.
 */
export function useEarnings() {
  const lines = useAppSelector(getCartItems);
  const totals = useAppSelector(getCartTotal);
  const ownCard = useAppSelector(getMember).tkr_identifier_number;
  const card = useAppSelector(getCartCard)?.tkr_identifier_number ?? ownCard;
  const decimals = useAppSelector(getMarketConfig)?.currencyDecimal ?? 2;
  useDictionary('TKR_CASHBACK_ACCRUAL_RATIO');
  const accrual = useAppSelector(getAccrualRatio);
  const tier = useAppSelector(getTierRatio);
  const perUnit = accrual === undefined || tier === undefined ? undefined : accrual * tier;

  const { byPoints } = totals ? splitTotal(totals) : { byPoints: 0 };
  const products = totals ? productsToEstimate(lines, totals, decimals) : [];
  const estimate = useEstimate(products.length ? card : undefined, JSON.stringify({ products, byPoints }));
  if (!totals || (byPoints && perUnit === undefined)) return undefined;
  if (card && estimate !== undefined) return pointsEarned(estimate, byPoints, perUnit);
  return perUnit === undefined ? undefined : pointsEarned(productsTotal(totals) * perUnit, byPoints, perUnit);
}
