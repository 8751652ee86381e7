import { pointsFor } from '../../domain/loyalty/earning';
import { useAppSelector } from '../../state/hooks';
import { getAccrualRatio, getTierRatio } from '../../state/loyalty/ratios';
import { useDictionary } from './useDictionary';

/** The points that a purchase of this amount will earn; undefined until the ratios are loaded. */
export function usePointsFor(amount: number) {
  useDictionary('TKR_CASHBACK_ACCRUAL_RATIO');
  return pointsFor(amount, useAppSelector(getAccrualRatio), useAppSelector(getTierRatio));
}
