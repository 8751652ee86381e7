import { expect, test, vi } from 'vitest';
import { createSandbox } from '../../../../sandbox/app';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { homeIn } from '../../../../sandbox/gateway/orderHistory';
import type { Order } from '../../../../sandbox/gateway/orderRules';
import { marketRecord } from '../../../../sandbox/markets';
import { development } from '../../../../src/config/development';
import type { MarketCode } from '../../domain/markets';
import type { OrderConfirmationParams } from '../../domain/orders/confirmation';
import type { RouteName } from '../../domain/routes';

vi.mock('./waits', () => ({ afterPress: () => Promise.resolve() }));

const email = 'layla@example.com';
const sandbox = createSandbox();
const gateway = '/gateway/prod/';
const headers = { dexkey: development.gatewayKeys.prod, 'content-type': 'application/json' };
const post = async (address: string, body: object = {}) => {
  const answer = await sandbox.request(address, { method: 'POST', headers, body: JSON.stringify(body) });
  return answer.json().catch(() => undefined);
};

/** What can happen at any moment between the press and the confirmation. */
const harms = [
  'a call is lost',
  'a call comes late',
  'an answer is lost',
  'the network is gone',
  'the app is closed',
] as const;
type Harm = (typeof harms)[number];

interface Way {
  market: MarketCode;
  code: string;
  card?: string;
  isSaved?: boolean;
}

/** The app from its start: of what was before it knows only what the device keeps. */
async function startApp({ code, card, isSaved }: Way, before: Record<string, object>) {
  vi.resetModules();
  const { api_environments, dexsKeyUtils } = await import('../../api/environments');
  const { appNavigation } = await import('../../navigation');
  const { restored, store } = await import('../../state/store');
  const page = await import('../../state/checkout');
  const { getCartItems, getCartTotal } = await import('../../state/basket/cart');
  const { getCards } = await import('../../state/payments/cards');
  const { fetchSavedCards, fetchCardSettings } = await import('../payments/savedCards');
  const { holdCard, holdCode } = await import('../payments/cardInHand');
  const { pageToVisit } = await import('../payments/pages');
  const { completePurchase } = await import('./order');
  const { settle } = await import('./settle');
  const { resume } = await import('./resume');
  api_environments.prod = gateway;
  dexsKeyUtils.prodDexKey = headers.dexkey;
  store.dispatch(restored(before));
  return {
    appNavigation,
    pageToVisit,
    resume,
    completePurchase,
    bag: getCartItems,
    total: () => getCartTotal()?.base_grand_total,
    remembered: () => store.getState() as Record<string, object>,
    /** The shopper goes to the checkout and says how to pay. */
    async choose() {
      store.dispatch(page.checkoutOpened());
      store.dispatch(page.paymentChosen(code));
      const type = code === 'checkout_com' ? 'cards' : 'cards_upapi';
      if (card) holdCard(type, { number: card, expiry: '12/40', code: '123', isKept: false });
      if (isSaved) {
        await Promise.all([fetchSavedCards(), fetchCardSettings()]);
        holdCode('123');
        expect(getCards().saved).toHaveLength(3);
      }
      await settle();
    },
  };
}

/** What the app remembers of a customer with a bag. */
async function fillBag(market: MarketCode) {
  await post('/_sandbox/reset');
  const lines = [{ sku: showcase.plain.sku, qty: 2 }];
  const { id } = (await post('/_sandbox/carts', { customer: email, market, lines })) as { id: number };
  const userToken = await post(`${gateway}integration/customer/token`, {
    username: email,
    password: 'Sandbox1!',
  });
  const home = { ...homeIn(market), id: 1, default_shipping: true, default_billing: true };
  return {
    AppReducer: { ENV: 'prod', MARKET_CONFIG: { [market]: marketRecord(market, '') } },
    SelectionReducer: { selectedCountryStore: market },
    LoginReducer: { userToken, logedInUserData: { id: 1 } },
    MyAccountReducer: { MyAccounts: { data: { id: 1, email, addresses: [home] } } },
    CartReducer: { cartId: id, items: [{ ...lines[0], item_id: 1, quote_id: id, price: 1 }] },
  };
}

/** A purchase to which the harm comes at one of its moments. Answers whether it had so many. */
async function buy(way: Way, harm: Harm, moment: number) {
  let app = await startApp(way, await fillBag(way.market));
  let step = 0;
  let isArmed = false;
  const confirmed: unknown[] = [];
  let close = () => {};
  /** The shop hears of it when nobody waits any more. */
  let late: (() => Promise<unknown>) | undefined;

  /** What the app or the shopper does next, unless something comes between. */
  async function next<Answer>(act: () => Promise<Answer>): Promise<Answer> {
    const isStruck = isArmed && (step++ === moment || (harm === 'the network is gone' && step > moment));
    if (!isStruck) return act();
    if (harm === 'an answer is lost' || harm === 'the app is closed') await act();
    if (harm === 'a call comes late') late = act;
    if (harm !== 'the app is closed') throw new TypeError('Failed to fetch');
    close();
    return new Promise(() => {});
  }

  let paid = 0;
  let heard = 0;
  async function visit() {
    const { url, hear, leave } = app.pageToVisit()!;
    const pay = async () => {
      const answer = await sandbox.request(url, {
        method: 'POST',
        body: new URLSearchParams({ is: 'paid' }),
      });
      paid += 1;
      return answer.headers.get('location')!;
    };
    // Whom the page does not lead back goes back.
    const address = await next(pay).catch(() => '');
    if (address) heard += 1;
    hear(address);
    leave();
  }
  const follow = () =>
    app.appNavigation.replace({
      navigate: (route: RouteName, params: Partial<OrderConfirmationParams> = {}) =>
        void (route === 'OrderConfirmation' ? confirmed.push(params.orderId) : visit()),
    });
  follow();
  vi.stubGlobal('fetch', (address: string, init?: RequestInit) =>
    next(async () => sandbox.request(address, init)),
  );

  await app.choose();
  const total = app.total();
  isArmed = true;
  await Promise.race([app.completePurchase(), new Promise<void>((resolve) => (close = resolve))]);
  isArmed = false;
  await late?.();
  const hasStruck = step > moment;
  if (harm === 'the app is closed' && hasStruck) {
    app = await startApp(way, app.remembered());
    follow();
    await app.resume();
  }
  // The shopper tries again for as long as something lies in the bag.
  for (let tries = 0; tries < 3 && app.bag().length; tries++) {
    await app.choose();
    await app.completePurchase();
  }

  const orders: Order[] = await (await sandbox.request('/_sandbox/orders')).json();
  expect(orders.map((order) => order.total)).toEqual([total]);
  expect([...new Set(confirmed)]).toEqual([orders[0].id]);
  // Only its page can tell that a card has paid.
  expect(paid).toBeLessThanOrEqual(way.card && heard < paid ? 2 : 1);
  expect(app.bag()).toEqual([]);
  return hasStruck;
}

const asking = '4000 0000 0000 3220';

test.each<[string, Way]>([
  ['cash', { market: 'are', code: 'cashondelivery' }],
  ['tabby', { market: 'are', code: 'tabby' }],
  ['the older KNET', { market: 'kwt', code: 'knet' }],
  ['a card whose bank asks', { market: 'are', code: 'checkout_com_upapi', card: asking }],
  ['a card of the older service', { market: 'sau', code: 'checkout_com', card: asking }],
  ['a Mada card', { market: 'sau', code: 'checkout_com', card: '4464 0400 0000 0007' }],
  ['a saved card', { market: 'are', code: 'checkout_com_upapi', isSaved: true }],
])(
  'whatever happens at whichever moment, %s pays one order, which is shown',
  async (_, way) => {
    for (const harm of harms) {
      let moment = 0;
      while (
        await buy(way, harm, moment).catch((fault) => {
          throw new Error(`${harm} at moment ${moment}: ${fault.message}`);
        })
      )
        moment += 1;
      expect(moment).toBeGreaterThan(1);
    }
  },
  120_000,
);
