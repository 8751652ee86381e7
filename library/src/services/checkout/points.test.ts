import { beforeEach, expect, test, vi } from 'vitest';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../../sandbox/connect';
import { homeIn } from '../../../../sandbox/gateway/orderHistory';
import { marketRecord } from '../../../../sandbox/markets';
import { customerRecord } from '../../domain/account/customer';
import { splitTotal } from '../../domain/basket/totals';
import { isAccepted } from '../../domain/checkout/steps';
import { events } from '../../events';
import { t } from '../../i18n';
import { appNavigation } from '../../navigation';
import { answerDialog, openDialogs } from '../../platform/dialogs.web';
import { pause } from '../../platform/pause';
import { storage } from '../../platform/storage';
import { loadUserInfo } from '../../state/account';
import { areaListLoaded } from '../../state/addresses';
import { addMarketConfig } from '../../state/app';
import { fetchCartData, getCartTotal, isCartLoading } from '../../state/basket/cart';
import {
  checkoutOpened,
  collectionChosen,
  getCheckout,
  getDraft,
  orderingChanged,
  paymentMethodChosen,
  deliveryMethodChosen,
  whenCheckoutIdle,
} from '../../state/checkout';
import { startWorkflows } from '../../state/engine';
import { loginSuccess } from '../../state/login';
import { getMember } from '../../state/loyalty/member';
import { dictionaryLoaded } from '../../state/loyalty/programme';
import { getSelectedStore } from '../../state/selection';
import { doLogout, setEnv } from '../../state/session';
import { store, until } from '../../state/store';
import { loadCustomerDetails } from '../../state/stores';
import { basketWatchers } from '../../workflows/basket/cart';
import { loyaltyWatchers } from '../../workflows/loyalty';
import { addToBag } from '../basket/add';
import { cartKey } from '../basket/carts';
import { findStores } from '../stores';
import { refreshMember } from '../loyalty/membership';
import { agreementShown } from '../payments/agreement';
import { REQUESTED_ORDERS, UNFINISHED_PAYMENTS } from '../payments/entries';
import { addPayment } from '../payments/ledger';
import { leavePage } from '../payments/pages';
import { requestOrder } from '../payments/requestedOrder';
import { completePurchase } from './order';
import { chooseDelivery, waitForPointsRelease, leaveCheckout, spendPoints } from './points';
import { syncCheckout } from './sync';

vi.mock('./waits', () => ({ pauseAfterPress: () => Promise.resolve() }));
startWorkflows([basketWatchers, loyaltyWatchers]);

const email = 'layla@example.com';
const BALANCE = 12500;
let sandbox: ReturnType<typeof connectSandbox>;
let userToken: string;

const signIn = async () => {
  userToken = await sandbox.signIn();
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email }, isSocialSignIn: false }));
  const home = { ...homeIn('are'), id: 1, default_shipping: true, default_billing: true };
  store.dispatch(loadUserInfo({ data: customerRecord({ id: 1, email, addresses: [home] })! }));
  await refreshMember();
};
const loadCart = async () => {
  store.dispatch(fetchCartData());
  await until(() => !isCartLoading());
};
/** What the page shows: paid with points, and left to pay. */
const shown = () => Object.values(splitTotal(getCartTotal()!));
/** The same two amounts, after the cart was loaded from the shop. */
const held = async () => {
  await loadCart();
  return shown();
};
const isReady = () => isAccepted(getDraft(), getCheckout().done);
/** The shopper has left a payment page on which they may still pay. */
function leavePaymentPage() {
  const payment = { owner: '1', cart: cartKey(), email, agreed: agreementShown(), method: 'tabby' };
  return addPayment({ ...payment, url: 'https://bank.example', kind: 'order', startedAt: Date.now() });
}

beforeEach(async () => {
  store.dispatch(doLogout());
  await storage.remove(REQUESTED_ORDERS);
  await storage.remove(UNFINISHED_PAYMENTS);
  sandbox = connectSandbox();
  store.dispatch(addMarketConfig({ are: marketRecord('are', '') }));
  store.dispatch(getSelectedStore('are'));
  await signIn();
  await addToBag(showcase.plain.sku);
  await vi.waitFor(() => expect(isCartLoading()).toBe(false), 5000);
  store.dispatch(checkoutOpened());
  appNavigation.replace({ navigate: () => undefined });
  store.dispatch(paymentMethodChosen('cashondelivery'));
  await syncCheckout();
});

test('points can pay the whole order instead of the chosen payment method, which returns when they are removed', async () => {
  const all = getCartTotal()!.base_grand_total;
  store.dispatch(paymentMethodChosen('tabby'));
  await syncCheckout();
  const total = getCartTotal()!.base_grand_total;
  expect(total).toBeLessThan(all); // Without the fee for cash on delivery.
  await spendPoints(total * 50);
  expect([shown(), getDraft().paymentMethod, isReady()]).toEqual([[total, 0], 'orvi_payment', true]);
  await spendPoints(0);
  expect([shown(), getDraft().paymentMethod, isReady()]).toEqual([[0, total], 'tabby', true]);

  await spendPoints(total * 50);
  const sent = (await sandbox.received('redeem-points')).length;
  const purchase = completePurchase();
  leaveCheckout();
  await Promise.all([purchase, waitForPointsRelease()]);
  expect(await sandbox.received('redeem-points')).toHaveLength(sent);
  const [order] = await sandbox.orders();
  expect(order).toMatchObject({ total, points: { paid: total, spent: total * 50, earned: 0 } });
  await refreshMember();
  expect(getMember().tkr_points).toBe(BALANCE - total * 50);
});

test('if points pay the whole order, a more expensive delivery leaves a rest for the chosen method, and a cheaper one returns points', async () => {
  store.dispatch(paymentMethodChosen('tabby'));
  await syncCheckout();
  const [, total] = shown();
  await spendPoints(total * 50);
  store.dispatch(deliveryMethodChosen('armx_ex1'));
  await syncCheckout();
  const [paid, rest] = shown();
  expect([paid, rest > 0, getDraft().paymentMethod, isReady()]).toEqual([total, true, 'tabby', true]);
  await spendPoints((total + rest) * 50);
  store.dispatch(deliveryMethodChosen('armx_s01'));
  await syncCheckout();
  expect([shown(), getDraft().paymentMethod, isReady()]).toEqual([[total, 0], 'orvi_payment', true]);
});

test('a payment method that a member chooses while another delivery method is being sent stays chosen', async () => {
  const totals = () => sandbox.received('/totals');
  const { length } = await totals();
  await sandbox.overrideResponse({ path: '/totals', delay: 200, times: 1 });
  store.dispatch(deliveryMethodChosen('armx_ex1'));
  const synced = syncCheckout();
  await vi.waitFor(async () => expect((await totals()).length).toBeGreaterThan(length));
  store.dispatch(paymentMethodChosen('tabby'));
  await synced;
  expect([getDraft().paymentMethod, isReady()]).toEqual(['tabby', true]);
});

test('switching to collection while the points are being removed leaves none on the cart', async () => {
  store.dispatch(paymentMethodChosen('tabby'));
  await spendPoints(500);
  const removed = spendPoints(0);
  store.dispatch(
    areaListLoaded({ countryCode: 'AE', places: { byId: {}, within: {}, tops: [], areas: [] } }),
  );
  const [storeData] = await findStores();
  store.dispatch(collectionChosen(true));
  store.dispatch(loadCustomerDetails({ fullName: 'Huda Saleh', email, mobileNo: '501234567', storeData }));
  await removed;
  expect([shown()[0], (await held())[0]]).toEqual([0, 0]);
});

test('switching to collection while the points are being set gives them back', async () => {
  store.dispatch(paymentMethodChosen('tabby'));
  const set = spendPoints(500);
  chooseDelivery(true);
  await set;
  await whenCheckoutIdle(() => undefined);
  expect([shown()[0], (await held())[0]]).toEqual([0, 0]);
});

test('after a switch to collection, the shopper cannot return to a payment page that asks for the price of the delivery', async () => {
  store.dispatch(paymentMethodChosen('tabby'));
  await spendPoints(500);
  await leavePaymentPage();
  store.dispatch(collectionChosen(true));
  const removed = spendPoints(0);
  const question = await vi.waitUntil(() => openDialogs.get()[0]);
  expect(question.buttons.map(({ text }) => text)).toEqual([t('payment_open_not_paid'), t('cancel')]);
  answerDialog(question, question.buttons[0]);
  await removed;
  expect((await held())[0]).toBe(0);
});

test('a shopper who wants to return to a payment page, but leaves the checkout before that page opens, stays where they are', async () => {
  store.dispatch(paymentMethodChosen('tabby'));
  await syncCheckout();
  await leavePaymentPage();
  let front = 'SinglePageCheckout';
  const navigate = vi.fn(leavePage);
  const { fromHere } = appNavigation;
  appNavigation.replace({
    navigate,
    fromHere() {
      const page = front;
      return { ...fromHere(), isFocused: () => front === page };
    },
  });
  const spent = spendPoints(500);
  const question = await vi.waitUntil(() => openDialogs.get()[0]);
  answerDialog(question, question.buttons[1]);
  front = 'Basket';
  await spent;
  expect(navigate.mock.calls).toEqual([]);
});

test("cash on delivery can't be combined with points, and is selected again when they are removed", async () => {
  store.dispatch(paymentMethodChosen('tabby'));
  await syncCheckout();
  await spendPoints(500);
  store.dispatch(paymentMethodChosen('cashondelivery'));
  await syncCheckout();
  expect([getDraft().paymentMethod, isReady(), getCheckout().refusal]).toEqual([undefined, false, undefined]);
  await spendPoints(0);
  expect([getDraft().paymentMethod, isReady()]).toEqual(['cashondelivery', true]);
});

test('if the shop refuses the points, the page shows the reason and the old amounts, and the order can be placed', async () => {
  const before = shown();
  await spendPoints(BALANCE + 1);
  expect([shown(), getCheckout().pointsFailure]).toEqual([before, 'You do not have enough points.']);
  expect(isReady()).toBe(true);
  await spendPoints(0);
  expect(getCheckout().pointsFailure).toBeUndefined();
});

test('if the response to a change of the points is lost, the reloaded totals show whether it was made', async () => {
  store.dispatch(paymentMethodChosen('tabby'));
  await syncCheckout();
  const [, total] = shown();
  const fault = { path: 'redeem-points', status: 504, times: 1 };
  await sandbox.overrideResponse({ ...fault, isLate: true });
  await spendPoints(500);
  expect([shown(), getCheckout().pointsFailure]).toEqual([[10, total - 10], undefined]);
  await sandbox.overrideResponse(fault);
  await spendPoints(0);
  expect(shown()).toEqual([10, total - 10]);
  expect(getCheckout().pointsFailure).toBeTruthy();
  expect(isReady()).toBe(true);
});

test('without a redemption ratio no points are sent', async () => {
  store.dispatch(dictionaryLoaded({ name: 'TKR_CASHBACK_REDEMPTION_RATIO', items: [] }));
  await sandbox.overrideResponse({ path: 'REDEMPTION_RATIO', status: 500 });
  await spendPoints(500);
  expect(getCheckout().pointsFailure).toBeTruthy();
  expect(await sandbox.received('redeem-points')).toEqual([]);
});

test('leaving the checkout returns the points', async () => {
  store.dispatch(paymentMethodChosen('tabby'));
  await spendPoints(500);
  leaveCheckout();
  await waitForPointsRelease();
  expect(shown()[0]).toBe(0);
  expect((await held())[0]).toBe(0);
});

test('leaving the checkout before it has sent the points returns them, too', async () => {
  store.dispatch(paymentMethodChosen('tabby'));
  void syncCheckout();
  void spendPoints(0);
  const spent = spendPoints(500);
  leaveCheckout();
  await spent;
  await waitForPointsRelease();
  expect((await held())[0]).toBe(0);
});

test('points stay on a cart that may still become an order', async () => {
  store.dispatch(paymentMethodChosen('tabby'));
  await spendPoints(500);
  await requestOrder({ owner: '1', cart: cartKey(), email }, async () => ({ page: 'https://pay.example' }));
  leaveCheckout();
  await waitForPointsRelease();
  expect((await held())[0]).toBe(10);
  events.emit('sessionEnding', {});
  store.dispatch(doLogout());
  await signIn();
  expect((await held())[0]).toBe(10);
});

const releases = async () =>
  (await sandbox.received('redeem-points')).filter(({ body }) =>
    JSON.stringify(body).includes('remove points'),
  );

test('if the shopper leaves the checkout during an order, the points are returned only after it has failed', async () => {
  store.dispatch(paymentMethodChosen('tabby'));
  await spendPoints(500);
  store.dispatch(orderingChanged(true));
  leaveCheckout();
  await pause(50);
  expect(await releases()).toEqual([]);
  store.dispatch(orderingChanged(false));
  await waitForPointsRelease();
  expect((await held())[0]).toBe(0);
});

test("if the loyalty service doesn't respond, the checkout waits 10 seconds, and the points are returned later", async () => {
  store.dispatch(paymentMethodChosen('tabby'));
  await spendPoints(500);
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const answer = globalThis.fetch;
  vi.stubGlobal('fetch', (address: string, init?: RequestInit) =>
    address.includes('redeem-points')
      ? new Promise((_, fail) => init?.signal?.addEventListener('abort', () => fail(new Error('Aborted'))))
      : answer(address, init),
  );
  leaveCheckout();
  const left = waitForPointsRelease();
  await vi.advanceTimersByTimeAsync(10_000);
  await left;
  expect(shown()[0]).toBe(10);
  vi.stubGlobal('fetch', answer);
  await vi.advanceTimersByTimeAsync(15_000);
  vi.useRealTimers();
  await vi.waitFor(() => expect(shown()[0]).toBe(0));
});

test('if the gateway is too busy to return the points, they are returned later', async () => {
  store.dispatch(paymentMethodChosen('tabby'));
  await spendPoints(500);
  await sandbox.overrideResponse({ path: 'redeem-points', status: 429, times: 1 });
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  leaveCheckout();
  await waitForPointsRelease();
  await vi.advanceTimersByTimeAsync(15_000);
  vi.useRealTimers();
  await vi.waitFor(() => expect(shown()[0]).toBe(0));
});

test("the next shopper's checkout doesn't wait for points of the last one that are still being returned", async () => {
  store.dispatch(paymentMethodChosen('tabby'));
  await spendPoints(500);
  await sandbox.overrideResponse({ path: 'redeem-points', delay: 500 });
  leaveCheckout();
  await pause(50);
  store.dispatch(doLogout());
  const isNextFree = Promise.race([waitForPointsRelease().then(() => true), pause(0).then(() => false)]);
  expect(await isNextFree).toBe(true);
});

test('signing out returns the points, with the token of the ended session', async () => {
  store.dispatch(paymentMethodChosen('tabby'));
  await spendPoints(500);
  events.emit('sessionEnding', {});
  store.dispatch(doLogout());
  await vi.waitFor(async () => expect(await sandbox.received('redeem-points')).toHaveLength(2));
  const [, release] = await sandbox.received('redeem-points');
  expect(release).toMatchObject({
    headers: { authorization: `Bearer ${userToken}` },
    body: { redeemPoints: { action: 'remove points', redeem_points: '500' } },
  });
  await signIn();
  expect((await held())[0]).toBe(0);
});

test('after a restart, changing the market returns the points in the market of their cart', async () => {
  store.dispatch(paymentMethodChosen('tabby'));
  await spendPoints(500);
  store.dispatch(doLogout());
  await signIn();
  expect((await held())[0]).toBe(10);
  events.emit('sessionEnding', {});
  store.dispatch(setEnv('prod'));
  store.dispatch(addMarketConfig({ kwt: marketRecord('kwt', '') }));
  store.dispatch(getSelectedStore('kwt'));
  await vi.waitFor(async () =>
    expect(await releases()).toMatchObject([{ headers: { market: 'are' }, status: 200 }]),
  );
});
