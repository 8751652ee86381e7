import { expect, test, vi } from 'vitest';
import { createSandbox } from '../../../../sandbox/app';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { loadFrames } from '../../../../sandbox/frames';
import { homeIn } from '../../../../sandbox/gateway/orderHistory';
import type { Order } from '../../../../sandbox/gateway/orderRules';
import { marketRecord } from '../../../../sandbox/markets';
import { development } from '../../../../src/config/development';
import type { MarketCode } from '../../domain/markets';
import type { OrderConfirmationParams } from '../../domain/orders/confirmation';
import type { RouteName } from '../../domain/routes';
import { storage } from '../../platform/storage';

vi.mock('../../state/engine', async (original) => ({
  ...(await original<object>()),
  pause: () => Promise.resolve(),
}));

const email = 'layla@example.com';
const card = '6299010000000001';
const BALANCE = 12500;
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
  'the bag grows on another device',
] as const;
type Harm = (typeof harms)[number];

interface Way {
  market: MarketCode;
  code: string;
  card?: string;
  isSaved?: boolean;
  /** The shopper spends so many loyalty points. */
  points?: number;
}

/** The app from its start: of what was before it knows only what the device keeps. */
async function startApp({ code, card, isSaved, points }: Way, before: Record<string, object>) {
  vi.resetModules();
  const { api_environments, dexsKeyUtils } = await import('../../api/environments');
  const { appNavigation } = await import('../../navigation');
  const { restored, store } = await import('../../state/store');
  const page = await import('../../state/checkout');
  const { getCartItems, getCartTotal } = await import('../../state/basket/cart');
  const { splitTotal } = await import('../../domain/basket/totals');
  const { getCards } = await import('../../state/payments/cards');
  const { fetchSavedCards, fetchCardSettings } = await import('../payments/savedCards');
  const { holdCard, holdCode } = await import('../payments/cardInHand');
  const pages = await import('../payments/pages');
  loadFrames(pages, (url) => sandbox.request(url));
  const { openDialogs, answerDialog } = await import('../../platform/dialogs.web');
  const { t } = await import('../../i18n');
  const { completePurchase } = await import('./order');
  const { settle } = await import('./settle');
  const { spendPoints } = await import('./points');
  const { resume } = await import('./resume');
  const { confirmationLoaded } = await import('./requestedOrder');
  const { startWorkflows } = await import('../../state/engine');
  const { basketWatchers } = await import('../../workflows/basket/cart');
  startWorkflows([basketWatchers]);
  api_environments.prod = gateway;
  dexsKeyUtils.prodDexKey = headers.dexkey;
  store.dispatch(restored(before));
  let isToldOfMoney = false;
  openDialogs.subscribe(() => {
    const [dialog] = openDialogs.get();
    if (!dialog) return;
    if (dialog.title === t('payment_unusable')) isToldOfMoney = true;
    // To the question about a payment that may be under way, the shopper goes back to it.
    answerDialog(dialog, dialog.buttons.at(-1));
  });
  return {
    appNavigation,
    pages,
    resume,
    confirmationLoaded,
    completePurchase,
    /** The shopper knows that money was taken which no order uses. */
    isToldOfMoney: () => isToldOfMoney,
    bag: getCartItems,
    /** The amounts that the page shows: the total, and what points pay of it. */
    total() {
      const totals = getCartTotal();
      return totals && { total: totals.base_grand_total, paid: splitTotal(totals).byPoints };
    },
    remembered: () => store.getState() as Record<string, object>,
    /** The shopper goes to the checkout and says how to pay. */
    async choose(method = code) {
      await page.orderEnded(); // Something may be ordered by itself.
      store.dispatch(page.checkoutOpened());
      store.dispatch(page.paymentChosen(method));
      const type = code === 'checkout_com' ? 'cards' : 'cards_upapi';
      if (card) holdCard(type, { number: card, expiry: '12/40', code: '123', isKept: false });
      if (isSaved) {
        await Promise.all([fetchSavedCards(), fetchCardSettings()]);
        holdCode('123');
        expect(getCards().saved).toHaveLength(3);
      }
      await settle();
    },
    /** Points can't be combined with cash on delivery. */
    async spend(method = code) {
      if (points === undefined) return;
      await spendPoints(method === 'cashondelivery' ? 0 : points);
      if (page.getDraft().payment) return;
      // They are not given back while a payment may be under way.
      store.dispatch(page.paymentChosen(code));
      await settle();
    },
  };
}

/** What the app remembers of a customer with a bag. */
async function fillBag(market: MarketCode) {
  await post('/_sandbox/reset');
  await storage.remove('unfinishedPayments');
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
    OrviMemberReducer: { member: { tkr_link: 2, tkr_identifier_number: card, tkr_points: BALANCE } },
    CartReducer: { cartId: id, items: [{ ...lines[0], item_id: 1, quote_id: id, price: 1 }] },
  };
}

/**
 * A purchase to which the harm comes at one of its moments. The shopper then tries again, perhaps in another way. Answers
 * whether it had so many moments.
 */
async function buy(way: Way, harm: Harm, moment: number, secondMethod?: string) {
  const remembered = await fillBag(way.market);
  let app = await startApp(way, remembered);
  let step = 0;
  let isArmed = false;
  let hasCompared = false;
  const confirmed: unknown[] = [];
  const shown: unknown[] = [];
  let close = () => {};
  /** What the shop or the bank does when the app no longer waits for it. */
  let late: (() => Promise<unknown>) | undefined;

  /** The amounts that were taken on payment pages. */
  const taken = async () => {
    const payments: { amount: number }[] = await (await sandbox.request('/_sandbox/payments')).json();
    return payments.map(({ amount }) => amount);
  };
  const growBag = () =>
    sandbox.request(`${gateway}rest/V1/carts/mine/items`, {
      method: 'POST',
      headers: { ...headers, authorization: `Bearer ${remembered.LoginReducer.userToken}` },
      body: JSON.stringify({ cart_item: { sku: showcase.buyTwoGetOne.sku, qty: 1 } }),
    });

  /** What the app or the shopper does next, unless something comes between. */
  async function next<Answer>(act: () => Promise<Answer>, receive = (answer: Answer): unknown => answer) {
    const isStruck = isArmed && (step++ === moment || (harm === 'the network is gone' && step > moment));
    if (isStruck && harm === 'the bag grows on another device') {
      // Only the shop itself could compare at the very moment of the order.
      if (!hasCompared || (await taken()).length) await growBag();
      return act();
    }
    if (!isStruck) return act();
    if (harm === 'an answer is lost' || harm === 'the app is closed') await act();
    if (harm === 'a call comes late') late = () => act().then(receive);
    if (harm !== 'the app is closed') throw new TypeError('Failed to fetch');
    close();
    return new Promise<Answer>(() => {});
  }

  async function visit() {
    const { visitedPage, pageMoved, leavePage } = app.pages;
    const { url } = visitedPage()!;
    const pay = async () => {
      const body = new URLSearchParams({ is: 'paid' });
      const answer = await sandbox.request(url, { method: 'POST', body });
      return answer.headers.get('location')!;
    };
    const receive = (address: string) => pageMoved(url, address);
    // Whom the page does not lead back goes back.
    await next(pay, receive as () => unknown).then(receive, () => undefined);
    leavePage();
  }
  const follow = () =>
    app.appNavigation.replace({
      navigate(route: RouteName, { orderId }: Partial<OrderConfirmationParams> = {}) {
        if (route !== 'OrderConfirmation' || !orderId) return void visit();
        confirmed.push(orderId);
        void app.confirmationLoaded(orderId);
      },
    });
  follow();
  vi.stubGlobal('fetch', (address: string, init?: RequestInit) =>
    next(async () => {
      const response = await sandbox.request(address, init);
      hasCompared ||= isArmed && address.endsWith('/totals');
      return response;
    }),
  );

  async function complete(method?: string) {
    await app.spend(method);
    hasCompared = false;
    shown.push(app.total());
    await app.completePurchase();
  }
  await app.choose();
  isArmed = true;
  await Promise.race([complete(), new Promise<void>((resolve) => (close = resolve))]);
  isArmed = false;
  await late?.();
  const hasStruck = step > moment;
  if (harm === 'the app is closed' && hasStruck) {
    app = await startApp(way, app.remembered());
    follow();
    await app.resume();
  }
  // The shopper tries again for as long as something lies in the bag.
  for (let tries = 0; tries < 4 && app.bag().length; tries++) {
    await app.choose(secondMethod);
    if (!app.bag().length) break;
    await complete(secondMethod);
  }

  const orders: Order[] = await (await sandbox.request('/_sandbox/orders')).json();
  expect(orders).toHaveLength(1);
  const { total, points } = orders[0];
  expect(shown).toContainEqual({ total, paid: points.paid });
  await vi.waitFor(() => expect([...new Set(confirmed)]).toEqual([orders[0].id]));
  const amounts = await taken();
  if (amounts.length)
    expect(amounts).toEqual([...(app.isToldOfMoney() ? amounts.slice(0, -1) : []), total - points.paid]);
  expect(app.bag()).toEqual([]);
  const balance = await sandbox.request(`${gateway}rest/V1/customers/tkr-points-balance/1`, {
    headers: { ...headers, authorization: `Bearer ${remembered.LoginReducer.userToken}` },
  });
  expect(await balance.json()).toMatchObject({ tkr_points: BALANCE - points.spent });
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
  ['a card beside points', { market: 'are', code: 'checkout_com_upapi', card: asking, points: 1000 }],
  ['KNET beside points', { market: 'kwt', code: 'knet', points: 1000 }],
  ['nothing but points', { market: 'are', code: 'tabby', points: 113 * 50 }],
])(
  'whatever happens at whichever moment, %s pays one order, which is shown',
  async (_, way) => {
    for (const harm of harms) {
      for (const secondMethod of [undefined, 'cashondelivery']) {
        let moment = 0;
        while (
          await buy(way, harm, moment, secondMethod).catch((fault) => {
            throw new Error(`${harm} at moment ${moment}, then ${secondMethod}: ${fault.message}`);
          })
        )
          moment += 1;
        expect(moment).toBeGreaterThan(1);
      }
    }
  },
  120_000,
);
