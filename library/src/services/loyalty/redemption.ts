import { NotSent } from '../../api/call';
import { LOYALTY_TIME_OUT, ORVI_USE_POINTS_INFO } from '../../api/loyalty';
import { acceptUnlessError, request } from '../../api/request';
import { splitTotal } from '../../domain/basket/totals';
import { ratioOf } from '../../domain/loyalty/dictionaries';
import { appliedPoints } from '../../domain/loyalty/points';
import { numeric } from '../../domain/read';
import { getCartId, getCartTotal } from '../../state/basket/cart';
import { currentSession } from '../../state/login';
import { getMember } from '../../state/loyalty/member';
import { getDictionary } from '../../state/loyalty/programme';
import { getGatewayMarket, getMarketConfig } from '../../state/market';
import { cartKey } from '../basket/carts';
import { loadDictionary } from './dictionaries';

const RATIOS = 'TKR_CASHBACK_REDEMPTION_RATIO';

/**
 * Prepares a change of the points on the present cart. Cart, session and market are read now, because the request may be
 * sent after a sign-out or a change of the market.
 */
function preparePointsChange() {
  const totals = getCartTotal();
  const byPoints = totals ? splitTotal(totals).byPoints : 0;
  const cart = cartKey();
  const quote_id = getCartId();
  const currencyCode = getMarketConfig()?.currency.en;
  const { tkr_identifier_number: card = '' } = getMember();
  const options = {
    method: 'POST',
    quiet: true,
    session: currentSession(),
    market: getGatewayMarket(),
    timeOut: LOYALTY_TIME_OUT,
  } as const;

  /** Sets how many points pay for the cart. Sends nothing if the totals show that number already. */
  async function put(points: number) {
    await loadDictionary(RATIOS);
    const ratio = ratioOf(getDictionary(RATIOS)(), currencyCode);
    if (!ratio) throw new Error('The market has no redemption ratio');
    const held = appliedPoints(byPoints, ratio);
    if (points === held) return;
    // The cart was ordered meanwhile, or it is a guest's cart that isn't merged into the customer's yet.
    if (!card || numeric(quote_id) === undefined) throw new NotSent('The customer has no cart');
    const changed = points || held;
    const redeemPoints = {
      action: points ? 'set points' : 'remove points',
      quote_id,
      currencyCode,
      redeem_points: `${changed}`,
      converted_money_value: changed / ratio,
      payment_method: 'orvi_payment',
    };
    const outlivesSession = !points; // The member gets unused points back even if the session has ended.
    await request(ORVI_USE_POINTS_INFO(card), acceptUnlessError, {
      ...options,
      outlivesSession,
      body: { redeemPoints },
    });
  }
  return { cart, hasPoints: byPoints > 0, put };
}

export const setRedeemedPoints = (points: number) => preparePointsChange().put(points);

/**
 * Undefined if the present cart holds no points. Otherwise `remove` takes all points off this cart, even if the shopper has
 * another cart by then.
 */
export function preparePointsRemoval() {
  const { cart, hasPoints, put } = preparePointsChange();
  return hasPoints ? { cart, remove: () => put(0) } : undefined;
}
