import { NotSent } from '../../api/call';
import { LOYALTY_TIME_OUT, ORVI_USE_POINTS_INFO } from '../../api/loyalty';
import { noError, request } from '../../api/request';
import { splitTotal } from '../../domain/basket/totals';
import { ratioOf } from '../../domain/loyalty/dictionaries';
import { heldPoints } from '../../domain/loyalty/points';
import { numeric } from '../../domain/read';
import { getCartId, getCartTotal } from '../../state/basket/cart';
import { currentSession } from '../../state/login';
import { getMember } from '../../state/loyalty/member';
import { getDictionary } from '../../state/loyalty/programme';
import { getGatewayMarket, getMarketConfig } from '../../state/market';
import { cartName } from '../basket/carts';
import { loadDictionary } from './dictionaries';

const RATIOS = 'TKR_CASHBACK_REDEMPTION_RATIO';

/** Changes the points on the present cart. The request is sent for this cart, whoever shops by then, and in which market. */
function redemption() {
  const totals = getCartTotal();
  const byPoints = totals ? splitTotal(totals).byPoints : 0;
  const cart = cartName();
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

  /** Makes the cart hold so many points. What it holds already, as the totals say, is not sent again. */
  async function put(points: number) {
    await loadDictionary(RATIOS);
    const ratio = ratioOf(getDictionary(RATIOS)(), currencyCode);
    if (!ratio) throw new Error('The market has no redemption ratio');
    const held = heldPoints(byPoints, ratio);
    if (points === held) return;
    // The cart was ordered meanwhile, or that of a guest who has signed in isn't merged yet.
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
    const outlivesSession = !points; // Points that pay nothing are given back in any case.
    await request(ORVI_USE_POINTS_INFO(card), noError, {
      ...options,
      outlivesSession,
      body: { redeemPoints },
    });
  }
  return { cart, hasPoints: byPoints > 0, put };
}

export const putPoints = (points: number) => redemption().put(points);

/** Takes all points off the present cart when it is called; undefined when the cart holds none. */
export function removalOfPoints() {
  const { cart, hasPoints, put } = redemption();
  return hasPoints ? { cart, remove: () => put(0) } : undefined;
}
