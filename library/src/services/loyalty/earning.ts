import { ORVI_GET_EARN_POINTS_INFO } from '../../api/loyalty';
import { request } from '../../api/request';
import type { productsToEstimate } from '../../domain/loyalty/earning';
import { needed, number, record } from '../../domain/read';
import { getCartId } from '../../state/basket/cart';
import { getMarketConfig } from '../../state/market';
import { ownCardOptions } from './search';

const estimate = record({ tkr_points: needed(number) });

/** The points that this card would earn if no part of the purchase were paid with points. */
export async function estimateEarnedPoints(
  card: string,
  products: ReturnType<typeof productsToEstimate>,
  cashbackValue: number,
) {
  const sales = {
    currencyCode: getMarketConfig()?.currency.en,
    products,
    trnNo: getCartId(),
    cashbackValue,
    comment: 'Sales transaction example',
  };
  const options = { ...ownCardOptions(), question: { sales } };
  return (await request(ORVI_GET_EARN_POINTS_INFO(card), estimate, options)).tkr_points;
}
