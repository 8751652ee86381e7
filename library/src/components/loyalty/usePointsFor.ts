import { pointsFor } from '../../domain/loyalty/earning';
import { useAppSelector } from '../../state/hooks';
import { getAccrualRatio, getTierRatio } from '../../state/loyalty/ratios';
import { useDictionary } from './useDictionary';

/** The points that a purchase of this amount will earn: undefined until the ratios have loaded, null if it earns none. */
export function usePointsFor(amount: number, rule = pointsFor) {
  const isLoaded = useDictionary('TKR_CASHBACK_ACCRUAL_RATIO') !== undefined;
  const points = rule(amount, useAppSelector(getAccrualRatio), useAppSelector(getTierRatio));
  return isLoaded ? (points ?? null) : undefined;
}
