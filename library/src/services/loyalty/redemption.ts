import { ORVI_USE_POINTS_INFO } from '../../api/loyalty';
import { request } from '../../api/request';
import { splitTotal } from '../../domain/basket/totals';
import { pointsToPay } from '../../domain/loyalty/points';
import { raw, record, type Reader } from '../../domain/read';
import { getCartTotal } from '../../state/basket/cart';
import { getCheckout } from '../../state/checkout';
import { getUserToken } from '../../state/login';
import { getMember } from '../../state/loyalty/member';
import { getRedemptionRatio } from '../../state/loyalty/ratios';
import { getMarketConfig } from '../../state/market';
import { requestedOrder } from '../checkout/requestedOrder';
import { cartName } from '../payments/requests';
import { unfinishedPayments } from '../payments/unfinished';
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

/** Payments of which money was taken for a cart, or may still be taken: they pay for the cart as it is. */
export const paymentsFor = async (cart: string) =>
  (await unfinishedPayments()).filter((payment) => payment.cart === cart);

/** Makes the cart hold so many points. What it holds already is not sent again. */
export async function putPoints(points: number) {
  await loadDictionary('TKR_CASHBACK_REDEMPTION_RATIO');
  const ratio = getRedemptionRatio();
  if (!ratio) throw new Error('The market has no redemption ratio');
  const held = pointsHeld(ratio);
  if (points === held) return;
  await redemption(points ? 'set points' : 'remove points', points || held, ratio)();
}

/**
 * Takes the points off a cart that the shopper leaves, unless it has been paid or may still become an order: what was paid
 * would no longer fit it. Returns whether it did.
 */
export async function releasePoints() {
  const ratio = getRedemptionRatio();
  const held = ratio && pointsHeld(ratio);
  if (!ratio || !held || getCheckout().isOrdering) return false;
  const cart = cartName();
  const release = redemption('remove points', held, ratio);
  const [payments, order] = await Promise.all([paymentsFor(cart), requestedOrder(cart)]);
  return !payments.length && !order && release();
}
