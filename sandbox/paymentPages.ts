import { Hono } from 'hono';
import type { MarketCode } from 'brisalde/domain/markets';
import { formatMoney } from './markets';
import { secretId, refuse, shopfrontOf } from './visit';
import { page } from './webPages';
import { remember, type SandboxEnv, type RequestContext } from './world';

/** The colour of each provider's page. */
const colours = {
  KNET: '#0a4d8c',
  'Q-PAY': '#8a1538',
  tabby: '#12b886',
  postpay: '#3257a8',
  'Your bank': '#27292d',
};
export type Provider = keyof typeof colours;

/**
 * The page to which KNET leads after a refusal. The app leaves it open, so that the shopper can read it and try again
 * there.
 */
export const OPEN_REFUSAL = 'mobile-app-error';

/** A payment that waits on a provider's page. */
export interface Charge {
  provider: Provider;
  market: MarketCode;
  amount: number;
  /**
   * Ends the payment, and returns where to redirect to: the part of the URL after "/pay/back/". It is called again only if
   * it returned `OPEN_REFUSAL`.
   */
  end: (isPaid: boolean) => string;
  /** What `end` has returned; undefined before the payment has ended. */
  result?: string;
}

interface TakenPayment {
  cart: number;
  amount: number;
  /** The only payment method for which this payment is valid; undefined if it is valid for any. */
  method?: string;
  order?: number;
}

/** The providers' payments. */
export const paymentStateOf = remember(() => ({
  /** By the names of their pages. */
  charges: new Map<string, Charge>(),
  /** Card numbers by their tokens. */
  cards: new Map<string, string>(),
  /**
   * The payments that were taken, by their proofs. They are made before the order: `order` is set once an order uses
   * them.
   */
  taken: new Map<string, TakenPayment>(),
}));

/** Opens a provider's page for a payment, and returns its URL. */
export function openProviderPage(c: RequestContext, charge: Charge) {
  const { charges } = paymentStateOf(c);
  const { origin, language } = shopfrontOf(c);
  const name = secretId('charge', charges.size);
  charges.set(name, charge);
  return `${origin}/pay/${name}/${language}/`;
}

const STYLE = `
  main { padding: 32px 20px; text-align: center; color: #1d1d1b; }
  h1 { margin: 0 0 32px; padding: 20px; border-radius: 8px; color: #fff; font-size: 22px; }
  output { display: block; margin: 8px 0 32px; font-size: 32px; font-weight: bold; }
  button { width: 100%; margin-bottom: 12px; padding: 16px; border: 1px solid #777; border-radius: 8px; background: #fff; font-size: 17px; }`;

const USED = '<main><h1 style="background:#27292d">This payment has ended.</h1></main>';

/** The payment pages outside the shop. Requests to them don't have the shop's headers: the URL has the language. */
export const paymentPages = new Hono<SandboxEnv>()
  // In a browser the app can't read the URL of a frame from another origin. So this page posts its URL to the app's window,
  // together with the name that the app has given the frame.
  .get('/pay/back/*', (c) => {
    const script = `<script>parent.postMessage(name + ' ' + location.href, '*')</script>`;
    const refusal = c.req.path.endsWith(OPEN_REFUSAL)
      ? '<main><h1 style="background:#b3261e">Payment declined<br>تم رفض الدفع</h1><button onclick="history.back()">Try again<br>حاول مرة أخرى</button></main>'
      : '';
    return c.html(page('Mirel', 'ltr', STYLE, refusal + script));
  })
  .get('/pay/:charge/:language/', (c) => {
    const { language } = shopfrontOf(c);
    const charge = paymentStateOf(c).charges.get(c.req.param('charge')) ?? refuse(404, 'No such payment.');
    const say = (en: string, ar: string) => (language === 'ar' ? ar : en);
    const { provider, market, amount, result } = charge;
    // Only a page that returns a token leads to its result again: the shop has no order for that payment yet.
    if (result?.includes('token=')) return c.redirect(`/pay/back/${result}`, 303);
    if (result !== undefined && result !== OPEN_REFUSAL)
      return c.html(page('Error', 'ltr', STYLE, USED), 410);
    const choice = `<form method="post"><button name="is" value="paid" style="background:${colours[provider]};color:#fff">${say('Pay', 'ادفع')}</button><button name="is" value="declined">${say('Decline', 'ارفض')}</button></form>`;
    const name = provider === 'Your bank' ? say(provider, 'مصرفك') : provider;
    const content = `<main><h1 style="background:${colours[provider]}">${name}</h1>${say('To be paid', 'المبلغ المستحق')}<output>${formatMoney(amount, market, language)}</output>${choice}</main>`;
    return c.html(page(name, say('ltr', 'rtl'), STYLE, content));
  })
  .post('/pay/:charge/:language/', async (c) => {
    const charge = paymentStateOf(c).charges.get(c.req.param('charge')) ?? refuse(404, 'No such payment.');
    const { is } = await c.req.parseBody();
    if (charge.result === undefined || charge.result === OPEN_REFUSAL)
      charge.result = charge.end(is === 'paid');
    return c.redirect(`/pay/back/${charge.result}`, 303);
  });
