import { ORVI_USE_POINTS_INFO } from '../../api/loyalty';
import { request } from '../../api/request';
import { splitTotal } from '../../domain/basket/totals';
import { pointsToPay } from '../../domain/loyalty/points';
import { raw, record, type Reader } from '../../domain/read';
import { getCartTotal } from '../../state/basket/cart';
import { getUserToken } from '../../state/login';
import { getMember } from '../../state/loyalty/member';
import { getRedemptionRatio } from '../../state/loyalty/ratios';
import { getMarketConfig } from '../../state/market';
import { cartName } from '../basket/carts';
import { loadDictionary } from './dictionaries';

const answer = record({ error: raw });
/** Refusals come with the status of a success. */
const redeemed: Reader<true> = (body) => {
  const { error } = answer(body) ?? {};
  return error === 1 || error === true || error === '1' ? undefined : true;
};

/** The points on the cart, as the totals in the store say. */
const pointsHeld = (ratio: number) => {
  const totals = getCartTotal();
  return totals ? pointsToPay(splitTotal(totals).byPoints, ratio) : 0;
};

/** The request that puts points on the present cart, or takes them off. It is sent for this cart, whoever shops by then. */
function redemption(action: 'set points' | 'remove points', points: number, ratio: number) {
  const { tkr_identifier_number: card = '' } = getMember();
  const redeemPoints = {
    action,
    quote_id: cartName(),
    redeem_points: `${points}`,
    converted_money_value: points / ratio,
    currencyCode: getMarketConfig()?.currency.en,
    payment_method: 'orvi_payment',
  };
  const options = { method: 'POST', quiet: true, token: getUserToken(), body: { redeemPoints } } as const;
  return () => request(ORVI_USE_POINTS_INFO(card), redeemed, options);
}

/** Makes the cart hold so many points. What it holds already is not sent again. */
export async function putPoints(points: number) {
  await loadDictionary('TKR_CASHBACK_REDEMPTION_RATIO');
  const ratio = getRedemptionRatio();
  if (!ratio) throw new Error('The market has no redemption ratio');
  const held = pointsHeld(ratio);
  if (points === held) return;
  await redemption(points ? 'set points' : 'remove points', points || held, ratio)();
}

/** The request that takes all points off the present cart; undefined when it holds none. */
export function removalOfPoints() {
  const ratio = getRedemptionRatio();
  const held = ratio && pointsHeld(ratio);
  return ratio && held ? redemption('remove points', held, ratio) : undefined;
}
