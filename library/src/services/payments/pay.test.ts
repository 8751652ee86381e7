import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../../sandbox/connect';
import { UNCHECKED } from '../../../../sandbox/contract';
import { loadFrames } from '../../../../sandbox/frames';
import { homeIn } from '../../../../sandbox/gateway/orderHistory';
import { marketRecord } from '../../../../sandbox/markets';
import { GET_CART_TOTAL, GUEST_CART_TOTAL } from '../../api/basket';
import { SET_SHIP_BILLING_ADDRESS, SET_SHIP_BILLING_ADDRESS_LOGGED_USER } from '../../api/checkout';
import { callCart, acceptUnlessMessage } from '../../api/request';
import { cartTotals } from '../../domain/basket/cart';
import { shippingInformation } from '../../domain/checkout/addresses';
import type { MarketCode } from '../../domain/markets';
import type { ApplePayRequest } from '../../domain/payments/applePay';
import type { CardType, TypedCard } from '../../domain/payments/cards';
import { generateSelectedPaymentMethodPayload } from '../../domain/payments/methods';
import { events } from '../../events';
import { i18n, t, type TextKey } from '../../i18n';
import { appNavigation, type Navigation } from '../../navigation';
import { completePaymentSheet, isPaymentSheetOpen } from '../../platform/applePay';
import { followAbsence } from '../../platform/appState';
import { answerDialog, openDialogs } from '../../platform/dialogs.web';
import { switches } from '../../platform/phoneSettings.web';
import { analytics } from '../../platform/sdk/analytics';
import { storage } from '../../platform/storage';
import { addMarketConfig } from '../../state/app';
import { clearCartData, clearCartIdentifiers, getCartItems, setCartTotal } from '../../state/basket/cart';
import { startWorkflows } from '../../state/engine';
import { currentSession, getOwner, loginSuccess } from '../../state/login';
import { getCards, isCardReady } from '../../state/payments/cards';
import { getSelectedStore } from '../../state/selection';
import { doLogout } from '../../state/session';
import { store } from '../../state/store';
import { basketWatchers } from '../../workflows/basket/cart';
import { addToBag } from '../basket/add';
import { cartKey } from '../basket/carts';
import { beginSignIn, completeSignIn, leaveSignIn } from '../login/signIn';
import {
  cardShown,
  typedCardOf,
  forgetCards,
  setTypedCard,
  setTypedCode,
  chooseNewCard,
  chooseSavedCard,
} from './typedCard';
import * as pages from './pages';
import { checkPaymentPage, placePaidOrder } from './earlier';
import { agreementShown } from './agreement';
import { closePayments, paymentsFor } from './ledger';
import { pay as payFor, visitAgain } from './pay';
import { loadCardSettings, loadSavedCards } from './savedCards';
import { CartChanged, Declined, PageLeft, PaidOnly, setPaymentMethod, PaymentCancelled } from './requests';

vi.mock('../../platform/device', async (original) => ({ ...(await original<object>()), IS_IOS: true }));
vi.mock('../../platform/appState', async (original) => {
  const appState = await original<typeof import('../../platform/appState')>();
  return { ...appState, followAbsence: vi.fn(appState.followAbsence) };
});
/** What happens while the phone's payment sheet is open. */
let meanwhile: () => unknown = () => undefined;
vi.mock('../../platform/applePay', async (original) => {
  const sheet = await original<typeof import('../../platform/applePay')>();
  return {
    ...sheet,
    showPaymentSheet: async (request: ApplePayRequest) => {
      await meanwhile();
      expect(request.details.id, 'the id by which a guest opens their cart').toMatch(/^\d+$/);
      return sheet.showPaymentSheet(request);
    },
    isPaymentSheetOpen: vi.fn(sheet.isPaymentSheetOpen),
    completePaymentSheet: vi.fn(),
  };
});
startWorkflows([basketWatchers]);
const { leavePage, openPages, handlePageAddress, visitedPage } = pages;
loadFrames(pages, (url) => fetch(url));

/** What the shopper does on the phone's payment sheet. */
let sheetAnswer: 'Pay' | 'Cancel' = 'Pay';
/** The answer to the question about a payment page that was left. */
let openPaymentAnswer: TextKey = 'payment_open_not_paid';
/** The titles of the dialogs. */
const alerts: string[] = [];
openDialogs.subscribe(() => {
  const [dialog] = openDialogs.get();
  const answers = [sheetAnswer, t(openPaymentAnswer), t('ok')];
  if (dialog) alerts.push(dialog.title);
  if (dialog)
    answerDialog(
      dialog,
      dialog.buttons.find(({ text }) => answers.includes(text)),
    );
});

const email = 'layla@example.com';
/** Presses the button that places the order. Resolves with the order's id. */
async function pay(code: string, isFocused = () => true) {
  const press = {
    session: currentSession(),
    owner: getOwner(),
    cart: cartKey(),
    email,
    code,
    card: cardShown(code),
    agreed: agreementShown(),
    isFocused,
  };
  const order = await payFor(press);
  if (order) await closePayments(order); // The confirmation is shown.
  return order?.orderId;
}

let sandbox: ReturnType<typeof connectSandbox>;
let pagesShown: number;

/** What the shopper does on a payment page; without an answer they go back. */
function onPages(answer?: 'paid' | 'declined') {
  appNavigation.replace({
    navigate() {
      pagesShown += 1;
      const { url } = visitedPage()!;
      const body = new URLSearchParams({ is: answer ?? '' });
      const pressed = answer && fetch(url, { method: 'POST', body });
      void Promise.resolve(pressed).then((page) => {
        if (page) handlePageAddress(url, `http://localhost${page.headers.get('location')}`);
        leavePage();
      });
    },
  });
}

const loadTotals = async () =>
  store.dispatch(setCartTotal(await callCart(GUEST_CART_TOTAL, GET_CART_TOTAL, cartTotals)));

/** Puts one product into the bag, and tells the shop where to deliver it. */
async function fill(market: MarketCode, isGuest: boolean, code: string) {
  store.dispatch(addMarketConfig({ [market]: marketRecord(market, '') }));
  store.dispatch(getSelectedStore(market));
  if (!isGuest) {
    const userToken = await sandbox.signIn();
    store.dispatch(loginSuccess({ userToken, id: 1, details: { email }, isSocialSignIn: false }));
  }
  await addToBag(showcase.plain.sku);
  await vi.waitFor(() => expect(getCartItems()).toHaveLength(1), 5000);
  const deliveryMethod = { carrier_code: 'korvanedelivery', method_code: 'armx_s01' };
  const home = { ...homeIn(market), email };
  await callCart(SET_SHIP_BILLING_ADDRESS, SET_SHIP_BILLING_ADDRESS_LOGGED_USER, acceptUnlessMessage, {
    session: currentSession(),
    method: 'POST',
    body: shippingInformation(home, undefined, deliveryMethod),
    headers: UNCHECKED,
  });
  await setPaymentMethod(currentSession(), generateSelectedPaymentMethodPayload(code));
  await loadTotals();
  if (!isGuest) await loadSavedCards();
  await loadCardSettings();
}

const card = (number: string): TypedCard => ({ number, expiry: '12/40', code: '123', shouldSave: false });
const typeCard = (type: CardType, number: string) => setTypedCard(type, card(number), { isFromList: true });

/** All that was ordered in this test. */
const ordered = async () => (await sandbox.orders()).map(({ id }) => id);

beforeEach(async () => {
  sandbox = connectSandbox();
  store.dispatch(doLogout());
  store.dispatch(clearCartData());
  store.dispatch(clearCartIdentifiers());
  forgetCards();
  await storage.remove('unfinishedPayments');
  pagesShown = 0;
  alerts.length = 0;
  openPages.set([]);
  openPaymentAnswer = 'payment_open_not_paid';
});

const visa = '4242 4242 4242 4242';
const cardToConfirm = '4000 0000 0000 3220';
const mada = '4464 0400 0000 0007';

test.each<[method: string, code: string, market: MarketCode, number: string, pages: number]>([
  ['cash', 'cashondelivery', 'are', '', 0],
  ['KNET', 'checkout_com_upapi_knet', 'kwt', '', 1],
  ['the older KNET', 'knet', 'kwt', '', 1],
  ['Q-PAY', 'checkout_com_upapi_qpay', 'qat', '', 1],
  ['tabby', 'tabby', 'are', '', 1],
  ['postpay', 'postpay', 'are', '', 1],
  ['Apple Pay', 'checkout_com_upapi_applepay', 'are', '', 0],
  ['the older Apple Pay', 'checkout_com_applepay', 'sau', '', 0],
  ['a card', 'checkout_com_upapi', 'are', visa, 0],
  ['a card whose bank asks for a confirmation', 'checkout_com_upapi', 'are', cardToConfirm, 1],
  ['a card of the older service', 'checkout_com', 'sau', visa, 0],
  ['a card of the older service whose bank asks for a confirmation', 'checkout_com', 'sau', cardToConfirm, 1],
  ['a Mada card', 'checkout_com', 'sau', mada, 1],
])(
  'paying by %s places one order for guests and for customers, and none if its payment page declines',
  async (...row) => {
    const [, code, market, number, pages] = row;
    for (const isGuest of [true, false]) {
      await fill(market, isGuest, code);
      const type = code === 'checkout_com' ? 'cards' : 'cards_upapi';
      if (number) typeCard(type, number);
      const before = await ordered();
      if (pages) {
        onPages('declined');
        await expect(pay(code)).rejects.toBeInstanceOf(Declined);
        expect(await ordered()).toEqual(before);
      }
      onPages('paid');
      const orderId = await pay(code);
      expect(await ordered()).toEqual([...before, orderId]);
      expect(pagesShown).toBe(isGuest ? 2 * pages : 4 * pages);
      store.dispatch(clearCartData());
      store.dispatch(clearCartIdentifiers());
    }
  },
);

test('a typed card is forgotten when the session ends', () => {
  typeCard('cards', visa);
  expect(typedCardOf('cards')).toMatchObject({ number: visa });
  store.dispatch(doLogout());
  expect([typedCardOf('cards'), isCardReady(getCards(), 'cards')]).toEqual([undefined, false]);
});

test('if requests fail after a payment, the next try places the order with that payment instead of a new one', async () => {
  onPages('paid');
  for (const [code, market, number] of [
    ['knet', 'kwt', ''],
    ['checkout_com', 'sau', mada],
  ] as const) {
    await fill(market, false, code);
    if (number) typeCard('cards', number);
    const before = await ordered();
    await sandbox.overrideResponse({
      path: number ? 'selected-payment-method' : 'knet/finalize',
      status: 500,
      times: number ? 1 : 2,
    });
    await expect(pay(code)).rejects.toThrow();
    await sandbox.overrideResponse({ path: '/order$', status: 500, times: 1 });
    await expect(pay(code)).rejects.toThrow();
    // The earlier payment is used, although the shopper has chosen another method meanwhile.
    await setPaymentMethod(currentSession(), generateSelectedPaymentMethodPayload('cashondelivery'));
    const orderId = await pay('cashondelivery');
    expect(await ordered()).toEqual([...before, orderId]);
    store.dispatch(clearCartData());
    store.dispatch(clearCartIdentifiers());
  }
  expect(pagesShown).toBe(2);
});

test("if the cart has changed since a payment, a message says that the payment can't be used, and the next try pays anew", async () => {
  onPages('paid');
  await fill('kwt', true, 'knet');
  await sandbox.overrideResponse({ path: '/order$', status: 500, times: 1 });
  await expect(pay('knet')).rejects.toThrow();
  await fill('kwt', true, 'knet');
  await expect(pay('knet')).rejects.toBeInstanceOf(PaymentCancelled);
  await expect.poll(() => alerts).toEqual([t('payment_unusable')]);
  expect(await ordered()).toEqual([]);
  const orderId = await pay('knet');
  expect(await ordered()).toEqual([orderId]);
});

describe.each<[name: string, code: string, market: MarketCode, number: string]>([
  ['KNET', 'knet', 'kwt', ''],
  ['the bank of a card', 'checkout_com_upapi', 'are', cardToConfirm],
  ['the bank of a Mada card', 'checkout_com', 'sau', mada],
])('when the shopper has left the payment page of %s', (_, code, market, number) => {
  /** The shopper presses the button that pays, and goes back before the page has ended. */
  async function leaveAfterPaying() {
    await fill(market, true, code);
    const type = code === 'checkout_com' ? 'cards' : 'cards_upapi';
    if (number) typeCard(type, number);
    onPages();
    await expect(pay(code)).rejects.toBeInstanceOf(PageLeft);
    const [{ url }] = openPages.get();
    const end = async (is: 'paid' | 'declined') => {
      const page = await fetch(url, { method: 'POST', body: new URLSearchParams({ is }) });
      return () => handlePageAddress(url, `http://localhost${page.headers.get('location')}`);
    };
    return { end, ended: new Promise((resolve) => events.on('paymentEnded', resolve)) };
  }

  test('a payment completed there later pays the order', async () => {
    const { end, ended } = await leaveAfterPaying();
    (await end('paid'))();
    await ended;
    const order = await placePaidOrder();
    expect([await ordered(), openPages.get()]).toEqual([[order?.orderId], []]);
  });

  test('the shopper can return to it, and the payment made there pays the order', async () => {
    await leaveAfterPaying();
    openPaymentAnswer = 'payment_open_go_back';
    onPages('paid');
    const orderId = await pay('cashondelivery');
    expect(await sandbox.orders()).toMatchObject([{ id: orderId, payment: code }]);
    expect(pagesShown).toBe(2);
  });

  /** The shopper chooses to return to the page, and the payment ends there before it is shown. */
  async function returnTooLate(is: 'paid' | 'declined') {
    const { end } = await leaveAfterPaying();
    const lastAddress = await end(is);
    openPaymentAnswer = 'payment_open_go_back';
    onPages('paid');
    const send = fetch;
    vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
      const answer = await send(url, options);
      if (url.endsWith('selected-payment-method')) lastAddress();
      return answer;
    });
    return pay('cashondelivery');
  }

  test('a payment that is made there while the shopper is about to return to it pays the order, and no page opens', async () => {
    if (code === 'checkout_com_upapi') return; // Its page has placed the order.
    const orderId = await returnTooLate('paid');
    expect([await ordered(), pagesShown]).toEqual([[orderId], 1]);
  });

  test('a payment that is declined there while the shopper is about to return to it opens no page: nothing paid there would be ordered', async () => {
    await expect(returnTooLate('declined')).rejects.toBeInstanceOf(Declined);
    expect(pagesShown).toBe(1);
  });

  test('a payment that ends there while another payment page is open closes that page and pays the order', async () => {
    const { end } = await leaveAfterPaying();
    appNavigation.replace({ navigate: () => void end('paid').then((lastAddress) => lastAddress()) });
    await setPaymentMethod(currentSession(), generateSelectedPaymentMethodPayload('tabby'));
    const orderId = await pay('tabby');
    expect(await sandbox.orders()).toMatchObject([{ id: orderId, payment: code }]);
    expect(alerts).not.toContain(t('payment_unusable'));
  });

  test('a payment made there before a guest signs in places the order, which is confirmed after the sign-in', async () => {
    const { end } = await leaveAfterPaying();
    (await end('paid'))();
    switches.set({ fingerprint: false });
    const moved = vi.fn();
    appNavigation.replace({ navigate: moved });
    await completeSignIn(
      { userToken: await sandbox.signIn(), way: 'Email' },
      'Checkout',
      beginSignIn().signal,
    );
    const orders = await sandbox.orders();
    expect([orders, moved.mock.calls]).toMatchObject([[{ payment: code }], []]);
    leaveSignIn({ from: 'Checkout' }, { navigate: moved, popToTop: moved } as unknown as Navigation);
    const [{ id: orderId }] = orders;
    await vi.waitFor(() =>
      expect(moved).toHaveBeenLastCalledWith(
        'OrderConfirmation',
        expect.objectContaining({ orderId, email }),
      ),
    );
  });

  test('the order can be paid in another way if nothing was paid there', async () => {
    const { end, ended } = await leaveAfterPaying();
    await setPaymentMethod(currentSession(), generateSelectedPaymentMethodPayload('cashondelivery'));
    await loadTotals();
    const orderId = await pay('cashondelivery');
    expect(await sandbox.orders()).toMatchObject([{ id: orderId, payment: 'cashondelivery' }]);
    (await end('declined'))();
    await ended;
    expect(await placePaidOrder()).toBeUndefined();
  });

  test('a payment made there pays the order, although the shopper has chosen another method since', async () => {
    const { end } = await leaveAfterPaying();
    await setPaymentMethod(currentSession(), generateSelectedPaymentMethodPayload('cashondelivery'));
    await loadTotals();
    (await end('paid'))();
    const orderId = await pay('cashondelivery');
    expect(await sandbox.orders()).toMatchObject([{ id: orderId, payment: code }]);
  });

  test('a message tells the shopper about a payment made there if the order was paid in another way', async () => {
    if (code !== 'checkout_com') return; // KNET is asked by its key, and the other page has placed the order.
    const { end, ended } = await leaveAfterPaying();
    const lastAddress = await end('paid');
    await setPaymentMethod(currentSession(), generateSelectedPaymentMethodPayload('cashondelivery'));
    await loadTotals();
    const orderId = await pay('cashondelivery');
    store.dispatch(clearCartIdentifiers());
    lastAddress();
    await ended;
    expect(await placePaidOrder()).toBeUndefined();
    await expect.poll(() => alerts.at(-1)).toBe(t('payment_unusable'));
    expect(await ordered()).toEqual([orderId]);
  });
});

test('an order placed by its payment page is found again until its confirmation has been shown', async () => {
  await fill('kwt', true, 'checkout_com_upapi_knet');
  onPages('paid');
  const press = {
    session: currentSession(),
    owner: getOwner(),
    cart: cartKey(),
    email,
    code: 'checkout_com_upapi_knet',
    card: undefined,
  };
  const order = await payFor({ ...press, agreed: agreementShown(), isFocused: () => true });
  expect(await placePaidOrder()).toEqual(order);
  await closePayments(order!);
  expect(await placePaidOrder()).toBeUndefined();
});

test('the result of a page that was left counts, although the page shows an error when it is opened again', async () => {
  await fill('are', true, 'checkout_com_upapi');
  typeCard('cards_upapi', cardToConfirm);
  onPages();
  await expect(pay('checkout_com_upapi')).rejects.toBeInstanceOf(PageLeft);
  const [payment] = await paymentsFor(cartKey());
  const { url } = payment;
  const { headers } = await fetch(url, { method: 'POST', body: new URLSearchParams({ is: 'paid' }) });
  const check = checkPaymentPage(payment);
  handlePageAddress(url, `http://localhost${headers.get('location')}`);
  expect(await check).toMatchObject({ isPaid: true, orderId: `${(await ordered())[0]}` });
});

test.each([
  ['fails to answer', { status: 500 }],
  ['answers without a receipt', { body: { message: 'Try again later' } }],
  ["answers that it doesn't know it", { status: 404 }],
])(
  'a payment for which KNET %s counts as open, and the order can be paid in another way',
  async (_, fault) => {
    await fill('kwt', true, 'knet');
    await sandbox.overrideResponse({ path: 'knet/finalize', ...fault });
    onPages('paid');
    await expect(pay('knet')).rejects.toBeInstanceOf(PageLeft);
    await setPaymentMethod(currentSession(), generateSelectedPaymentMethodPayload('cashondelivery'));
    await loadTotals();
    expect(await pay('cashondelivery')).toBe((await ordered())[0]);
  },
);

test('the message about a payment that KNET has declined shows no placeholder for a result that KNET leaves out', async () => {
  i18n.translations.en = { knet_transaction_failed: 'Transaction %{transactionId}, result %{result}' };
  await fill('kwt', true, 'knet');
  await sandbox.overrideResponse({ path: 'knet/finalize', body: { transaction_id: '7' } });
  onPages('declined');
  await expect(pay('knet')).rejects.toMatchObject({ message: 'Transaction 7, result ' });
});

test("KNET's receipt isn't added to the order as a comment if the shop doesn't return the order's number", async () => {
  await fill('kwt', false, 'knet');
  await sandbox.overrideResponse({ path: 'fields=increment_id', body: { message: 'Try again later' } });
  onPages('paid');
  expect(await pay('knet')).toBe((await ordered()).at(-1));
  await vi.waitFor(async () => expect(await sandbox.received('/orders/')).not.toEqual([]));
  expect(await sandbox.received('orders/comments')).toEqual([]);
});

test('if the shop refuses an order that is already paid, its reason is passed on and a message explains the refund', async () => {
  await fill('sau', false, 'checkout_com');
  typeCard('cards', mada);
  onPages('paid');
  const body = { message: 'Some of the products are out of stock.' };
  await sandbox.overrideResponse({ path: '/order$', times: 1, status: 400, body });
  await expect(pay('checkout_com')).rejects.toMatchObject({ response: { data: body } });
  await expect.poll(() => paymentsFor(cartKey())).toEqual([]);
  expect(alerts).toEqual([t('payment_unusable')]);
});

test.each([
  ['401 because the shop refuses the payment', 401, '/order$', PaymentCancelled, [t('payment_unusable')]],
  ['401 because the session has ended', 401, '/order$|customers/me$', PaidOnly, []],
  ['429 because the gateway is too busy', 429, '/order$', PaidOnly, []],
])('if a paid order gets the status %s, the app knows why', async (...row) => {
  const [, status, path, outcome, said] = row;
  await fill('sau', false, 'checkout_com');
  typeCard('cards', mada);
  onPages('paid');
  await sandbox.overrideResponse({ path, status });
  await expect(pay('checkout_com')).rejects.toBeInstanceOf(outcome);
  await expect.poll(async () => (await paymentsFor(cartKey())).length).toBe(1 - said.length);
  expect(alerts).toEqual(said);
});

test("a payment made before the cart total rose places no order, and a message says that it can't be used", async () => {
  await fill('sau', false, 'checkout_com');
  typeCard('cards', mada);
  onPages('paid');
  await sandbox.overrideResponse({ path: '/order$', times: 1, status: 500 });
  await expect(pay('checkout_com')).rejects.toThrow();
  await addToBag(showcase.buyTwoGetOne.sku);
  await vi.waitFor(() => expect(getCartItems()).toHaveLength(2), 5000);
  await expect(pay('checkout_com')).rejects.toBeInstanceOf(PaymentCancelled);
  await expect.poll(() => alerts).toEqual([t('payment_unusable')]);
  expect(await ordered()).toEqual([]);
});

test('nothing is paid or ordered if the cart has changed on another device', async () => {
  await fill('are', false, 'cashondelivery');
  const lines = [{ sku: showcase.plain.sku, qty: 9 }];
  await fetch('/_sandbox/carts', { method: 'POST', body: JSON.stringify({ customer: email, lines }) });
  for (const code of ['cashondelivery', 'tabby', 'checkout_com_upapi']) {
    typeCard('cards_upapi', visa);
    await expect(pay(code)).rejects.toBeInstanceOf(CartChanged);
  }
  expect([await ordered(), pagesShown]).toEqual([[], 0]);
});

test.each([
  ['a card isn’t charged', 'sau', 'checkout_com', 'tokens/card'],
  ['a payment with KNET doesn’t begin', 'kwt', 'knet', 'knet/init'],
] as const)('%s if the phone has slept since the cart was compared', async (_, market, code, path) => {
  await fill(market, false, code);
  typeCard('cards', visa);
  vi.mocked(followAbsence).mockReturnValue(async () => true);
  onTestFinished(() => void vi.mocked(followAbsence).mockReset());
  const send = fetch;
  let begun = 0;
  vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
    if (url.includes(path) && !begun++) throw new TypeError('Network request failed');
    return send(url, options);
  });
  await expect(pay(code)).rejects.toThrow('Network request failed');
  expect([begun, await ordered()]).toEqual([1, []]);
});

test('the shopper cannot return to a payment page if the cart has changed on another device since they left it', async () => {
  await fill('are', false, 'tabby');
  onPages();
  await expect(pay('tabby')).rejects.toBeInstanceOf(PageLeft);
  const lines = [{ sku: showcase.plain.sku, qty: 9 }];
  await fetch('/_sandbox/carts', { method: 'POST', body: JSON.stringify({ customer: email, lines }) });
  openPaymentAnswer = 'payment_open_go_back';
  await expect(pay('tabby')).rejects.toBeInstanceOf(CartChanged);
  const [payment] = await paymentsFor(cartKey());
  await expect(visitAgain(payment)).rejects.toBeInstanceOf(CartChanged);
  expect(pagesShown).toBe(1);
});

test('a payment page is not opened again if the shopper leaves the checkout after choosing to return to that page', async () => {
  await fill('are', false, 'tabby');
  onPages();
  await expect(pay('tabby')).rejects.toBeInstanceOf(PageLeft);
  openPaymentAnswer = 'payment_open_go_back';
  let isInFront = true;
  openDialogs.subscribe(() => (isInFront = false));
  expect(await pay('tabby', () => isInFront)).toBeUndefined();
  expect(pagesShown).toBe(1);
});

test.each([
  [
    'checkout_com_upapi_qpay',
    'qat',
    [['add_payment_info', { payment_option: 'QPAY', screen_name: 'Secure checkout' }]],
  ],
  ['checkout_com_upapi', 'are', []],
] as const)('a payment page for %s is reported to analytics, unless it belongs to a bank', async (...row) => {
  const [code, market, reports] = row;
  onPages('paid');
  await fill(market, true, code);
  typeCard('cards_upapi', cardToConfirm);
  const logEvent = vi.spyOn(analytics, 'logEvent');
  await pay(code);
  expect([pagesShown, logEvent.mock.calls]).toEqual([1, reports]);
});

test('going back before the payment page is drawn leaves it, too', async () => {
  await fill('are', true, 'tabby');
  appNavigation.replace({ navigate() {} });
  vi.spyOn(appNavigation, 'pageInFront').mockReturnValue('SinglePageCheckout');
  await expect(pay('tabby')).rejects.toBeInstanceOf(PageLeft);
});

test('the payment page is not opened if the shopper has left the checkout meanwhile', async () => {
  onPages('paid');
  await fill('are', true, 'tabby');
  expect(await pay('tabby', () => false)).toBeUndefined();
  expect([await ordered(), pagesShown]).toEqual([[], 0]);
});

test("a saved card needs its security code, which isn't kept in the store; leaving a bank's page orders nothing", async () => {
  onPages('paid');
  await fill('are', false, 'checkout_com_upapi');
  expect(isCardReady(getCards(), 'cards_upapi')).toBe(false);
  setTypedCode('123');
  expect(isCardReady(getCards(), 'cards_upapi')).toBe(true);
  typeCard('cards_upapi', cardToConfirm);
  onPages();
  await expect(pay('checkout_com_upapi')).rejects.toBeInstanceOf(PageLeft);
  expect(await ordered()).toEqual([]);
  chooseSavedCard('cards_upapi', getCards().saved!.at(-1)!.public_hash);
  setTypedCode('123');
  expect(await ordered()).toEqual([]);
  await pay('checkout_com_upapi');
  const [request] = await sandbox.received('tokens/saved/cardupapi');
  expect(request.body).toEqual({ public_hash: getCards().saved!.at(-1)!.public_hash, cvv: '123' });
  expect(JSON.stringify(store.getState())).not.toMatch(/4000 ?0000|"123"/);
});

test.each([
  ['saved', () => setTypedCode('123'), { public_hash: expect.any(String), cvv: '123' }],
  ['new', () => setTypedCard('cards_upapi', card(visa)), { number: expect.stringContaining('4242') }],
])(
  'the %s card that the checkout has shown pays, even if the shopper leaves just after the press',
  async (_, choose, body) => {
    await fill('are', false, 'checkout_com_upapi');
    choose();
    const paid = pay('checkout_com_upapi');
    forgetCards();
    await paid;
    expect(await sandbox.received('cardupapi')).toMatchObject([{ body }]);
  },
);

test('the card chosen last pays, saved or new, and nothing is paid while a new card is incomplete', async () => {
  const type = 'cards_upapi';
  const payWith = async (isReady: boolean) => {
    expect(isCardReady(getCards(), type)).toBe(isReady);
    await pay('checkout_com_upapi');
    return (await sandbox.received('cardupapi')).map(({ body }) => body);
  };
  await fill('are', false, 'checkout_com_upapi');
  const { public_hash } = getCards().saved!.at(-1)!;
  setTypedCode('123');
  chooseNewCard(type);
  await expect(payWith(false)).rejects.toThrow();
  setTypedCard(type, card(visa));
  setTypedCard(type);
  await expect(payWith(false)).rejects.toThrow();
  expect(await ordered()).toEqual([]);
  setTypedCard(type, card(visa));
  expect(await payWith(true)).toMatchObject([{ number: '4242424242424242' }]);

  store.dispatch(clearCartData());
  store.dispatch(clearCartIdentifiers());
  await fill('are', false, 'checkout_com_upapi');
  setTypedCard(type, card(visa));
  chooseSavedCard(type, public_hash);
  setTypedCode('123');
  expect(await payWith(true)).toMatchObject([{ number: '4242424242424242' }, { public_hash }]);
});

test.each([
  ['4242', '', 0],
  ['0007', '123', 1],
])(
  'the card ending in %s, saved at the older card service, pays the order, a Mada card on a page of its bank',
  async (...row) => {
    const [digits, cvv, pages] = row;
    onPages('paid');
    await fill('sau', false, 'checkout_com');
    const kept = getCards().saved!.find(({ token_details }) => token_details.maskedCC === digits)!;
    chooseSavedCard('cards', kept.public_hash);
    expect(isCardReady(getCards(), 'cards')).toBe(!pages);
    setTypedCode(cvv);
    expect(isCardReady(getCards(), 'cards')).toBe(true);
    const orderId = await pay('checkout_com');
    expect([await ordered(), pagesShown]).toEqual([[orderId], pages]);
  },
);

test('a new card is saved at the older card service and pays the next order, too, each time on a page of its bank', async () => {
  onPages('paid');
  for (const shouldSave of [true, false]) {
    await fill('sau', false, 'checkout_com');
    const saved = getCards().saved!.find(({ token_details }) =>
      cardToConfirm.endsWith(token_details.maskedCC!),
    );
    if (saved) chooseSavedCard('cards', saved.public_hash);
    else setTypedCard('cards', { ...card(cardToConfirm), shouldSave });
    await pay(shouldSave ? 'checkout_com' : 'checkout_com_cc_vault');
    store.dispatch(clearCartData());
    store.dispatch(clearCartIdentifiers());
  }
  const methods = (await sandbox.orders()).map(({ payment }) => payment);
  expect([methods, pagesShown]).toEqual([['checkout_com', 'checkout_com_cc_vault'], 2]);
});

test('the order is paid by the method on the page, although another tab has chosen another one since', async () => {
  await fill('are', false, 'tabby');
  await setPaymentMethod(currentSession(), generateSelectedPaymentMethodPayload('postpay'));
  onPages('paid');
  await pay('tabby');
  expect(await sandbox.orders()).toMatchObject([{ payment: 'tabby' }]);
});

test.each<[string, 'success' | 'unknown', number, () => unknown]>([
  ['nothing happens', 'success', 1, () => undefined],
  [
    'the card is declined',
    'unknown',
    0,
    () => sandbox.overrideResponse({ path: 'applepayapi', status: 400, body: { message: 'No.' } }),
  ],
  [
    'the price changes elsewhere',
    'unknown',
    0,
    // Cash on delivery costs a fee.
    () => setPaymentMethod(currentSession(), generateSelectedPaymentMethodPayload('cashondelivery')),
  ],
  [
    'the shopper cancels after Face ID',
    'unknown',
    0,
    () => vi.mocked(isPaymentSheetOpen).mockResolvedValueOnce(false),
  ],
])(
  'if %s while the payment sheet is open, the sheet gets the result "%s"; orders placed: %i',
  async (...row) => {
    const [, result, count, happen] = row;
    await fill('are', false, 'checkout_com_upapi_applepay');
    meanwhile = happen;
    await pay('checkout_com_upapi_applepay').catch(() => {});
    meanwhile = () => undefined;
    expect(vi.mocked(completePaymentSheet)).toHaveBeenLastCalledWith(result);
    expect(await ordered()).toHaveLength(count);
  },
);

test('closing the payment sheet orders nothing, and the sheet can be opened again to pay', async () => {
  for (const [code, market] of [
    ['checkout_com_upapi_applepay', 'are'],
    ['checkout_com_applepay', 'sau'],
  ] as const) {
    await fill(market, false, code);
    const before = await ordered();
    sheetAnswer = 'Cancel';
    await expect(pay(code)).rejects.toBeInstanceOf(PaymentCancelled);
    expect(await ordered()).toEqual(before);
    sheetAnswer = 'Pay';
    const orderId = await pay(code);
    expect(await ordered()).toEqual([...before, orderId]);
    store.dispatch(clearCartData());
    store.dispatch(clearCartIdentifiers());
  }
});

test('an order is confirmed even if the phone closes the payment sheet before the charge has ended', async () => {
  await fill('are', false, 'checkout_com_upapi_applepay');
  // A closed sheet never reports that it has shown the result.
  vi.mocked(completePaymentSheet)
    .mockClear()
    .mockReturnValueOnce(new Promise(() => {}));
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const order = pay('checkout_com_upapi_applepay');
  await vi.waitFor(() => expect(completePaymentSheet).toHaveBeenCalled());
  await vi.advanceTimersByTimeAsync(5000);
  vi.useRealTimers();
  expect([await order]).toEqual(await ordered());
});
