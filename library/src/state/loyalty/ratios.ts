import { ratioOf, tierRatioOf } from '../../domain/loyalty/dictionaries';
import { number } from '../../domain/read';
import { getMarketConfig } from '../market';
import type { RootState } from '../store';
import { getCartCard, getMember } from './member';
import { getDictionary, getOrviConfig } from './programme';

// All are undefined until the dictionaries are loaded, and where the programme has no ratio.

const getRatio = (name: 'TKR_CASHBACK_ACCRUAL_RATIO' | 'TKR_CASHBACK_REDEMPTION_RATIO') => {
  const getItems = getDictionary(name);
  return (root?: RootState) => ratioOf(getItems(root), getMarketConfig(root)?.currency.en);
};

/** The points earned for one unit of the market's currency, before the ratio of the tier. */
export const getAccrualRatio = getRatio('TKR_CASHBACK_ACCRUAL_RATIO');

/** The points that pay one unit of the market's currency. */
export const getRedemptionRatio = getRatio('TKR_CASHBACK_REDEMPTION_RATIO');

const getRecognitionItems = getDictionary('RECOGNITION_ACCRUAL_RATIO');
/** The points towards the next tier for one unit of the market's currency. */
export const getRecognitionRatio = (root?: RootState) => number(getRecognitionItems(root)?.[0]?.value);

/** The earn multiplier of the shopper's tier, or of the card on the cart. */
export const getTierRatio = (root?: RootState) =>
  tierRatioOf(getOrviConfig(root)?.accrual_ratio, getMember(root).tier_code ?? getCartCard(root)?.tier_code);
