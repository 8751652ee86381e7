import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../../sandbox/connect';
import { UNCHECKED } from '../../../../sandbox/contract';
import { locations } from '../../../../sandbox/delivery/areas';
import { homeIn } from '../../../../sandbox/gateway/orderHistory';
import { marketRecord } from '../../../../sandbox/markets';
import { gateway } from '../../api/gateway';
import { GET_MY_ORDERS_URL } from '../../api/orders';
import { acceptUnlessMessage, request } from '../../api/request';
import { StoreList } from '../../api/stores';
import { customerRecord } from '../../domain/account/customer';
import { isServed } from '../../domain/checkout/addresses';
import { isAccepted } from '../../domain/checkout/steps';
import { untouched } from '../../domain/read';
import { storeList } from '../../domain/stores/collection';
import { events } from '../../events';
import { t } from '../../i18n';
import { deliveryKindOf, orderRecord } from '../../domain/orders/order';
import { appNavigation } from '../../navigation';
import { answerDialog, openDialogs } from '../../platform/dialogs.web';
import { pause } from '../../platform/pause';
import { initCustomerData, loadUserInfo } from '../../state/account';
import { areaListLoaded } from '../../state/addresses';
import { addMarketConfig } from '../../state/app';
import {
  CartReducer,
  fetchCartData,
  getCartItems,
  getCartTotal,
  getGuestUserCartIdToken,
  isCartLoading,
  setCartData,
  setDeliveryArea,
} from '../../state/basket/cart';
import {
  billingAnswered,
  checkoutOpened,
  collectionChosen,
  getCheckout,
  getDraft,
  paymentMethodChosen,
  deliveryMethodChosen,
  whenCheckoutIdle,
} from '../../state/checkout';
import { startWorkflows } from '../../state/engine';
import { currentSession, loginSuccess } from '../../state/login';
import { newCardTyped } from '../../state/payments/cards';
import { getSelectedStore } from '../../state/selection';
import { doLogout } from '../../state/session';
import { store } from '../../state/store';
import { loadCustomerDetails } from '../../state/stores';
import { basketWatchers } from '../../workflows/basket/cart';
import { saveAddress } from '../addresses/book';
import { addToBag } from '../basket/add';
import { changeQuantity } from '../basket/quantity';
import { loadCardSettings, loadSavedCards } from '../payments/savedCards';
import { forgetConfirmedOrder, fetchEarlierOrder, forgetEarlierOrder } from '../payments/requestedOrder';
import { resumeOrder } from './resumeAtStart';
import { fetchFormerShipping, restoreDelivery } from './collection';
import { confirm } from './confirm';
import { askAboutDeliveryArea } from './deliveryArea';
import { enterCheckout, openCheckout } from './open';
import { completePurchase } from './order';
import { chooseDelivery, leaveCheckout } from './points';
import { reportPaymentChosen, reportRefusal } from './reports';
import { syncIfDeliverable, syncCheckout } from './sync';

vi.mock('./waits', () => ({ pauseAfterPress: () => Promise.resolve(), SEARCH: { pause: 10, atMost: 0 } }));
const sentEvents = vi.hoisted(
  () => [] as { event?: string; parameters?: object; properties?: { step_number?: number } }[],
);
vi.mock(import('../../platform/sdk/wire'), async (original) => ({
  ...(await original()),
  sendEvent: (_service, _name, data) => void sentEvents.push(data as (typeof sentEvents)[number]),
}));
startWorkflows([basketWatchers]);

const email = 'layla@example.com';
const home = { ...homeIn('are'), id: 1, default_shipping: true, default_billing: true };
const moved = vi.fn();

let sandbox: ReturnType<typeof connectSandbox>;
const isReady = () => isAccepted(getDraft(), getCheckout().done);
const ordered = async () => (await sandbox.orders()).map(({ total }) => total);
const showAddresses = (addresses: object[]) =>
  store.dispatch(loadUserInfo({ data: customerRecord({ id: 1, email, addresses })! }));

/** Makes the list of orders fail once, when the app looks for a lost order. */
async function loseOrders() {
  await fetchEarlierOrder(); // Otherwise the purchase makes this request first, and it gets the failure.
  await sandbox.overrideResponse({ path: 'user/orders', times: 1, status: 504 });
}

beforeEach(async () => {
  sandbox = connectSandbox();
  store.dispatch(addMarketConfig({ are: marketRecord('are', '') }));
  store.dispatch(getSelectedStore('are'));
  const userToken = await sandbox.signIn();
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email }, isSocialSignIn: false }));
  showAddresses([home]);
  await addToBag(showcase.plain.sku);
  await vi.waitFor(() => expect(isCartLoading()).toBe(false), 5000);
  store.dispatch(checkoutOpened());
  forgetEarlierOrder();
  appNavigation.replace({ navigate: moved });
  moved.mockClear();
  openDialogs.set([]);
  store.dispatch(paymentMethodChosen('cashondelivery'));
  await syncCheckout();
});

test('pressing the button several times places one order, for the total on the page', async () => {
  const total = getCartTotal()?.base_grand_total;
  await Promise.all([completePurchase(), completePurchase(), completePurchase()]);
  await completePurchase();
  expect(await ordered()).toEqual([total]);
  expect(moved).toHaveBeenCalledExactlyOnceWith(
    'OrderConfirmation',
    expect.objectContaining({ orderId: expect.any(Number), email, isFirstTimeTransaction: false }),
  );
  expect(getCartItems()).toEqual([]);
});

test.each([
  ['a lost response', { status: 504, isLate: true }],
  ['an empty response', { body: '', isLate: true }],
])('the placed order is found and its confirmation opens after %s', async (_, fault) => {
  await sandbox.overrideResponse({ path: '/order$', method: 'PUT', times: 1, ...fault });
  await completePurchase();
  expect(await ordered()).toHaveLength(1);
  expect(moved).toHaveBeenCalledWith('OrderConfirmation', expect.objectContaining({ email }));
});

test('after a lost response, the next press looks for the earlier order, so that only one is placed', async () => {
  await sandbox.overrideResponse({ path: '/order$', method: 'PUT', times: 1, status: 504, isLate: true });
  await loseOrders();
  await completePurchase();
  expect([getCheckout().refusal, getCartItems().length]).toEqual([{ key: 'order_unknown' }, 1]);
  await completePurchase();
  await completePurchase();
  expect(await ordered()).toHaveLength(1);
});

test('nothing is ordered again for two minutes after a request without an answer, even if the clock is set back', async () => {
  const minute = 60_000;
  const now = Date.now();
  onTestFinished(() => void vi.useRealTimers());
  await sandbox.overrideResponse({ path: '/order$', method: 'PUT', times: 1, status: 504 });
  await completePurchase();
  for (const time of [now + minute, now - 99 * minute, now - 98 * minute]) {
    vi.setSystemTime(time);
    await completePurchase();
    expect(getCheckout().refusal).toEqual({ key: 'order_unknown' });
  }
  vi.setSystemTime(now - 96 * minute);
  await completePurchase();
  expect(moved).toHaveBeenCalledWith('OrderConfirmation', expect.objectContaining({ email }));
});

test('an order whose response was lost is found and not placed again, even if a new cart was begun elsewhere', async () => {
  await sandbox.overrideResponse({ path: '/order$', method: 'PUT', times: 1, status: 504, isLate: true });
  await loseOrders();
  await completePurchase();
  await fetch('/_sandbox/carts', { method: 'POST', body: JSON.stringify({ customer: email }) });
  await completePurchase();
  expect(await ordered()).toHaveLength(1);
  expect(moved).toHaveBeenCalledWith('OrderConfirmation', expect.objectContaining({ email }));
});

test('an order whose response was lost is confirmed when the shopper opens the checkout again', async () => {
  await sandbox.overrideResponse({ path: '/order$', method: 'PUT', times: 1, status: 504, isLate: true });
  await loseOrders();
  await completePurchase();
  store.dispatch(checkoutOpened());
  await syncCheckout();
  expect(moved).toHaveBeenCalledWith('OrderConfirmation', expect.objectContaining({ email }));
  expect(await ordered()).toHaveLength(1);
});

test('the cart is kept, without a message that it has expired, until the app knows whether it was ordered', async () => {
  await sandbox.overrideResponse({ path: '/order$', method: 'PUT', times: 1, status: 504, isLate: true });
  await fetchEarlierOrder();
  await sandbox.overrideResponse({ path: 'user/orders', status: 504 });
  await completePurchase();
  const reload = async () => {
    store.dispatch(fetchCartData());
    await vi.waitFor(() => expect(isCartLoading()).toBe(false), 5000);
  };
  await reload();
  expect([getCartItems().length, openDialogs.get()]).toEqual([1, []]);
  await fetch('/_sandbox/faults', { method: 'DELETE' });
  await reload();
  expect(moved).toHaveBeenCalledWith('OrderConfirmation', expect.objectContaining({ email }));
  expect([getCartItems(), openDialogs.get()]).toEqual([[], []]);
});

test.each([
  ['the response to the previous order was lost', true, false],
  ['the responses to this and the previous order were lost', true, true],
  ['the previous order never reached the shop', false, false],
])('each placed order is confirmed once, also when %s', async (_, isPlaced, isNextLost) => {
  await sandbox.overrideResponse({ path: '/order$', method: 'PUT', times: 1, status: 504, isLate: isPlaced });
  await fetchEarlierOrder();
  await sandbox.overrideResponse({ path: 'user/orders', status: 504 });
  await completePurchase();
  if (!isPlaced) await fetch('/_sandbox/carts', { method: 'DELETE' });
  await addToBag(showcase.buyTwoGetOne.sku);
  expect(openDialogs.get()).toMatchObject([{ title: t('order_look_for_email') }]);
  await vi.waitFor(() => expect(isCartLoading()).toBe(false), 5000);
  await fetch('/_sandbox/faults', { method: 'DELETE' });

  store.dispatch(checkoutOpened());
  forgetEarlierOrder();
  store.dispatch(paymentMethodChosen('cashondelivery'));
  await syncCheckout();
  if (isNextLost) {
    await sandbox.overrideResponse({ path: '/order$', method: 'PUT', times: 1, status: 504, isLate: true });
    await loseOrders();
  }
  await completePurchase();
  const shown = () =>
    moved.mock.calls.flatMap(([route, params]) => (route === 'OrderConfirmation' ? [params.orderId] : []));
  for (const id of shown()) await forgetConfirmedOrder(id);
  await resumeOrder();
  const placed = (await sandbox.orders()).map(({ id }) => id);
  expect(placed).toHaveLength(isPlaced ? 2 : 1);
  expect(shown()).toEqual(placed.toReversed());
});

test('if the response and the list of orders are lost, a message refers to the e-mail, and no old order is confirmed', async () => {
  forgetEarlierOrder();
  await sandbox.overrideResponse({ path: 'user/orders', times: 2, status: 500 });
  await sandbox.overrideResponse({ path: '/order$', method: 'PUT', times: 1, status: 504, isLate: true });
  await completePurchase();
  expect(await ordered()).toHaveLength(1);
  expect(moved).not.toHaveBeenCalledWith('OrderConfirmation', expect.anything());
  await vi.waitFor(() => expect(openDialogs.get()).toMatchObject([{ title: t('order_look_for_email') }]));
});

test("changes during an order don't affect it, and a product added meanwhile goes into the next cart", async () => {
  const total = getCartTotal()?.base_grand_total;
  const [line] = getCartItems();
  await sandbox.overrideResponse({ path: '/order$', method: 'PUT', delay: 200, times: 1 });
  const completed = completePurchase();
  await vi.waitFor(async () => expect(await sandbox.received('/order')).not.toEqual([]));
  changeQuantity(line, 5);
  const added = addToBag(showcase.buyTwoGetOne.sku);
  await completed;
  await added;
  expect(await ordered()).toEqual([total]);
  await vi.waitFor(
    () => expect(getCartItems()).toMatchObject([{ sku: showcase.buyTwoGetOne.sku, qty: 1 }]),
    5000,
  );
});

test('a product is not added to a cart whose order the shop may still be placing', async () => {
  const total = getCartTotal()?.base_grand_total;
  await fetch('/_sandbox/carts/orders', { method: 'PUT', body: '1500' });
  await completePurchase();
  expect(getCheckout().refusal).toEqual({ key: 'order_unknown' });
  expect(await addToBag(showcase.buyTwoGetOne.sku)).toBe('failed');
  expect(openDialogs.get()).toMatchObject([{ title: t('order_unknown') }]);
  openDialogs.set([]);
  await vi.waitFor(async () => expect(await ordered()).toEqual([total]), 5000);
  expect(await addToBag(showcase.buyTwoGetOne.sku)).toBe('added');
  await vi.waitFor(
    () => expect(getCartItems()).toMatchObject([{ sku: showcase.buyTwoGetOne.sku, qty: 1 }]),
    5000,
  );
  expect(moved).toHaveBeenCalledWith('OrderConfirmation', expect.objectContaining({ email }));
});

test('if the cart was changed elsewhere, the first press only shows the changes, and the next one orders it', async () => {
  const before = getCartTotal()?.base_grand_total;
  const lines = [{ sku: showcase.plain.sku, qty: 3 }];
  await fetch('/_sandbox/carts', { method: 'POST', body: JSON.stringify({ customer: email, lines }) });
  await completePurchase();
  expect(openDialogs.get()).toMatchObject([{ title: t('bag_changed') }]);
  expect([await ordered(), isReady(), getCartItems()[0].qty]).toEqual([[], true, 3]);
  const total = getCartTotal()?.base_grand_total;
  expect(total).toBeGreaterThan(before!);
  await completePurchase();
  expect(await ordered()).toEqual([total]);
});

test.each([504, 200])(
  "if the cart can't be read before it is ordered, the shopper learns that nothing was ordered: status %i",
  async (status) => {
    await sandbox.overrideResponse({
      path: 'carts/mine/totals',
      times: 1,
      status,
      body: { message: 'Late' },
    });
    await completePurchase();
    expect([await ordered(), getCheckout().refusal]).toEqual([[], { key: 'order_not_placed' }]);
  },
);

/** Sends a change to the customer's cart, as another device would. */
const changeElsewhere = (path: string, body: object) =>
  request(gateway`rest/V1/carts/mine/${path}`, acceptUnlessMessage, {
    session: currentSession(),
    method: 'POST',
    body,
    headers: UNCHECKED,
  });

test("a cart that was changed elsewhere isn't ordered, even if it is reloaded just after the press", async () => {
  await changeElsewhere('items', {
    cart_item: { sku: showcase.buyTwoGetOne.sku, qty: 1, quote_id: getCartItems()[0].quote_id },
  });
  const completed = completePurchase();
  store.dispatch(fetchCartData());
  await completed;
  expect([await ordered(), openDialogs.get()]).toMatchObject([[], [{ title: t('bag_changed') }]]);
});

test('an address chosen on another device stops the first press, and the next one orders to the address on the page', async () => {
  const address = { ...home, firstname: 'Salma' };
  const deliveryMethod = {
    shipping_carrier_code: 'korvanedelivery',
    shipping_method_code: getDraft().deliveryMethod,
  };
  const addressInformation = { shipping_address: address, billing_address: address, ...deliveryMethod };
  await changeElsewhere('shipping-information', { addressInformation });
  await completePurchase();
  expect([await ordered(), openDialogs.get()]).toMatchObject([[], [{ title: t('bag_changed') }]]);
  await completePurchase();
  expect(await sandbox.orders()).toMatchObject([{ address: { firstname: home.firstname } }]);
});

test('after the shopper has agreed to another delivery area, nothing is ordered until its address is chosen', async () => {
  const [, marina, jumeirah] = locations.are.map(({ id, name }) => ({
    ...{ location_id: `${id}`, parent_id: '0', label: name.en },
    ...{ is_standard_delivery: true, is_sameday_delivery: true, is_express_delivery: true },
  }));
  const byId = { [marina.location_id]: marina, [jumeirah.location_id]: jumeirah };
  store.dispatch(areaListLoaded({ countryCode: 'AE', places: { byId, within: {}, tops: [], areas: [] } }));
  const add = { referer: 'my-account', action: 'add' } as const;
  const other = { ...homeIn('are'), region: null, region_id: 0 };
  const attributes = other.custom_attributes.map((attribute) =>
    attribute.name === 'area' ? { ...attribute, value: jumeirah.location_id } : attribute,
  );
  await saveAddress({ ...other, street: ['Beach Road'], custom_attributes: attributes }, add);
  await saveAddress(other, add);
  await syncCheckout();
  store.dispatch(setDeliveryArea({ ...jumeirah, location_id: Number(jumeirah.location_id) }));
  askAboutDeliveryArea(getDraft().delivery!, appNavigation);
  const [question] = openDialogs.get();
  answerDialog(question, question.buttons[1]);
  await completePurchase();
  expect(await ordered()).toEqual([]);
  await whenCheckoutIdle(completePurchase);
  expect(await sandbox.orders()).toMatchObject([{ address: { street: ['Beach Road'] } }]);
});

test('ordering a cart that is gone shows a message that it was ordered or has expired, and empties it', async () => {
  await fetch('/_sandbox/carts', { method: 'DELETE' });
  await completePurchase();
  expect(openDialogs.get()).toMatchObject([{ title: t('basket_gone') }]);
  expect(getCartItems()).toEqual([]);
});

test('a confirmation that has not loaded opens again, but only for the customer who ordered', async () => {
  await completePurchase();
  moved.mockClear();
  store.dispatch(doLogout());
  await resumeOrder();
  expect(moved).not.toHaveBeenCalled();
  const userToken = await sandbox.signIn();
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email }, isSocialSignIn: false }));
  await resumeOrder();
  expect(moved).toHaveBeenCalledExactlyOnceWith('OrderConfirmation', expect.objectContaining({ email }));
});

test('the checkout can continue after an error that kept a refusal from being shown', async () => {
  await sandbox.overrideResponse({
    path: 'selected-payment-method',
    times: 1,
    status: 400,
    body: { message: 'No' },
  });
  vi.spyOn(sentEvents, 'push').mockImplementationOnce(() => {
    throw new Error('Not told');
  });
  store.dispatch(paymentMethodChosen('tabby'));
  await expect(syncCheckout()).rejects.toThrow('Not told');
  await syncCheckout();
  expect(isReady()).toBe(true);
});

test('the confirmation of an order opens at each start of the app until it has loaded', async () => {
  await completePurchase();
  const [{ id }] = await sandbox.orders();
  for (const times of [2, 3]) {
    await resumeOrder();
    expect(moved.mock.calls.filter(([route]) => route === 'OrderConfirmation')).toHaveLength(times);
  }
  expect(moved).toHaveBeenLastCalledWith(
    'OrderConfirmation',
    expect.objectContaining({ orderId: id, email }),
  );
  await forgetConfirmedOrder(id);
  await resumeOrder();
  expect(moved).toHaveBeenCalledTimes(3);
});

test('a refused order shows the reason, also if the next request fails, keeps the cart and can be placed again', async () => {
  await sandbox.overrideResponse({ path: '/order$', times: 1, status: 400, body: { message: 'Not today' } });
  await completePurchase();
  expect(getCheckout().refusal).toEqual({ message: 'Not today' });
  expect([await ordered(), getCartItems().length, isReady()]).toEqual([[], 1, true]);
  await sandbox.overrideResponse({ path: 'selected-payment-method', times: 1, status: 500 });
  store.dispatch(paymentMethodChosen('tabby'));
  await syncCheckout();
  expect(getCheckout().refusal).toEqual({ message: 'Not today' });
  store.dispatch(paymentMethodChosen('cashondelivery'));
  await syncCheckout();
  await completePurchase();
  expect(await ordered()).toHaveLength(1);
});

test("a 401 response to the order doesn't end a session that the shop still accepts", async () => {
  const ended = vi.fn();
  const stop = events.on('unauthorized', ended);
  await sandbox.overrideResponse({ path: '/order$', times: 1, status: 401 });
  await completePurchase();
  expect(getCheckout().refusal).toMatchObject({ key: 'order_not_placed' });
  await vi.waitFor(async () => expect(await sandbox.received('customers/me')).not.toEqual([]));
  expect(ended).not.toHaveBeenCalled();
  stop();
});

test.each(['estimate-shipping-methods', 'shipping-information', 'selected-payment-method', 'totals'])(
  'nothing can be ordered to a new address until the request "%s" has succeeded',
  async (path) => {
    await sandbox.overrideResponse({ path, times: 1, status: 500 });
    showAddresses([{ ...home, firstname: 'Salma' }]);
    expect(isReady()).toBe(false);
    await syncCheckout();
    expect([isReady(), getCheckout().refusal]).toMatchObject([false, { key: 'something_went_wrong' }]);
    await completePurchase();
    expect(await ordered()).toEqual([]);
    await syncCheckout();
    expect(isReady()).toBe(true);
    await completePurchase();
    expect(await sandbox.orders()).toMatchObject([{ address: { firstname: 'Salma' } }]);
  },
);

test.each([{}, '<html>Sign in to use the Wi-Fi</html>', { payment_methods: null }])(
  'when the shop offers no payment methods, a message is shown and the shopper can try again: %j',
  async (body) => {
    await sandbox.overrideResponse({ path: 'shipping-information', times: 1, body });
    showAddresses([{ ...home, firstname: 'Salma' }]);
    await syncCheckout();
    expect([isReady(), getCheckout().refusal]).toMatchObject([false, { key: 'something_went_wrong' }]);
    await syncCheckout();
    expect(isReady()).toBe(true);
  },
);

test('a press on the kind of delivery that is chosen already keeps the notice of a refused step, with its link to try again', async () => {
  await sandbox.overrideResponse({ path: 'estimate-shipping-methods', times: 1, status: 500 });
  showAddresses([{ ...home, firstname: 'Salma' }]);
  await syncCheckout();
  expect(getCheckout().refusal).toMatchObject({ key: 'something_went_wrong' });
  chooseDelivery(false);
  expect(getCheckout().refusal).toMatchObject({ key: 'something_went_wrong' });
});

test('if the bag has to change for a new address, which is chosen on another page, the shopper gets to the bag', async () => {
  const body = { message: 'The soap is not sold there.', code: 9010 };
  await sandbox.overrideResponse({ path: 'estimate-shipping-methods', times: 1, status: 400, body });
  showAddresses([{ ...home, firstname: 'Salma' }]);
  await syncIfDeliverable({ navigate: moved, push: moved, reset: moved });
  expect(moved).toHaveBeenCalledExactlyOnceWith('Basket');
});

test('of two delivery methods chosen quickly the last one counts, even if the first response is slow', async () => {
  await sandbox.overrideResponse({ path: 'shipping-information', delay: 100, times: 1 });
  store.dispatch(deliveryMethodChosen('armx_sd1'));
  const synced = syncCheckout();
  store.dispatch(deliveryMethodChosen('armx_ex1'));
  void syncCheckout();
  await synced;
  const { deliveryMethods } = getCheckout();
  expect(getCartTotal()?.shipping_incl_tax).toBe(
    deliveryMethods.find(({ method_code }) => method_code === 'armx_ex1')?.amount,
  );
  expect(isReady()).toBe(true);
});

test('choosing the first delivery method again while the second one is being sent orders with the first one', async () => {
  const [first, second] = getCheckout().deliveryMethods;
  const total = getCartTotal()?.base_grand_total;
  await sandbox.overrideResponse({ path: 'shipping-information', delay: 100, times: 1 });
  store.dispatch(deliveryMethodChosen(second.method_code));
  const settled = syncCheckout();
  store.dispatch(deliveryMethodChosen(first.method_code));
  await settled;
  expect(isReady()).toBe(true);
  await completePurchase();
  expect(await sandbox.orders()).toMatchObject([{ method: first.method_code, total }]);
});

test.each([
  ['selected-payment-method', paymentMethodChosen('tabby'), paymentMethodChosen('cashondelivery')],
  ['shipping-information', deliveryMethodChosen('armx_sd1'), deliveryMethodChosen('armx_ex1')],
])('a refusal of "%s" is not shown if the shopper has chosen another option', async (path, first, second) => {
  await sandbox.overrideResponse({ path, delay: 100, times: 1, status: 400, body: { message: 'No' } });
  store.dispatch(first);
  const settled = syncCheckout();
  store.dispatch(second);
  await settled;
  expect([getCheckout().refusal, isReady()]).toEqual([undefined, true]);
});

test('if the delivery method of the last visit is no longer available, an available one is selected', async () => {
  store.dispatch(deliveryMethodChosen('armx_ex1'));
  await syncCheckout();
  const body = getCheckout().deliveryMethods.map((deliveryMethod) => ({
    ...deliveryMethod,
    available: deliveryMethod.method_code !== 'armx_ex1',
  }));
  await sandbox.overrideResponse({ path: 'estimate-shipping-methods', body });
  store.dispatch(checkoutOpened());
  await restoreDelivery(await fetchFormerShipping());
  await syncCheckout();
  expect([getDraft().deliveryMethod, isReady()]).toEqual(['armx_s01', true]);
});

test("the bill goes to the customer's default billing address, unless they choose the delivery address", async () => {
  const office = { ...home, id: 2, street: ['Palm Road'], default_shipping: false };
  const billed = () => getDraft().billing?.street;
  showAddresses([{ ...home, default_billing: false }, office]);
  expect(billed()).toEqual(office.street);
  showAddresses([
    { ...home, default_billing: false },
    { ...office, country_id: 'KW' },
  ]);
  expect(billed()).toEqual(home.street);
  showAddresses([{ ...home, default_billing: false }, office]);
  store.dispatch(billingAnswered(true));
  expect(billed()).toEqual(home.street);
  store.dispatch(billingAnswered(false));
  expect(billed()).toEqual(office.street);
  showAddresses([home]);
  expect(billed()).toBeUndefined();
  store.dispatch(checkoutOpened());
  expect(billed()).toEqual(home.street);

  store.dispatch(initCustomerData({ postData: {} }));
  store.dispatch(
    loginSuccess({ userToken: currentSession().token, id: 1, details: { email }, isSocialSignIn: false }),
  );
  showAddresses([{ ...home, default_billing: false }, office]);
  expect(billed()).toEqual(office.street);
});

test('a sign-in clears the offered delivery and payment methods until the shop has sent new ones', async () => {
  const offered = () => [getCheckout().deliveryMethods.length > 0, getCheckout().paymentMethods.length > 0];
  await syncCheckout();
  expect(offered()).toEqual([true, true]);
  store.dispatch(
    loginSuccess({ userToken: currentSession().token, id: 1, details: { email }, isSocialSignIn: false }),
  );
  expect(offered()).toEqual([false, false]);
  await syncCheckout();
  expect([...offered(), isReady()]).toEqual([true, true, true]);
});

test("an address without the app's own fields counts as deliverable and can be ordered to", async () => {
  const address = { ...home, custom_attributes: undefined };
  expect(isServed(address, marketRecord('are', ''))).toBe(true);
  showAddresses([address]);
  await syncCheckout();
  await completePurchase();
  expect(await sandbox.orders()).toMatchObject([{ address: { street: home.street } }]);
});

async function collect() {
  const [storeData] = (await request(StoreList(), storeList)).items;
  store.dispatch(collectionChosen(true));
  store.dispatch(loadCustomerDetails({ fullName: 'Huda Saleh', email, mobileNo: '501234567', storeData }));
  await syncCheckout();
}

test('after a switch between delivery and collection, payment methods and order match the new choice despite a slow response', async () => {
  await sandbox.overrideResponse({ path: 'shipping-information', delay: 100, times: 1 });
  store.dispatch(deliveryMethodChosen('armx_ex1'));
  const settled = syncCheckout();
  store.dispatch(collectionChosen(true));
  await settled;
  expect([isReady(), getCheckout().paymentMethods]).toEqual([false, []]);

  await collect();
  expect(getCheckout().paymentMethods.map(({ code }) => code)).not.toContain('cashondelivery');
  store.dispatch(checkoutOpened());
  await restoreDelivery(await fetchFormerShipping());
  expect(getCheckout().collector).toMatchObject({ fullName: 'Huda Saleh', mobileNo: '501234567' });

  store.dispatch(paymentMethodChosen('tabby'));
  await syncCheckout();
  expect(isReady()).toBe(true);
  store.dispatch(collectionChosen(false));
  expect(getDraft().delivery).toMatchObject({ firstname: home.firstname });
  store.dispatch(paymentMethodChosen('cashondelivery'));
  await syncCheckout();
  await completePurchase();
  const [order] = await sandbox.orders();
  expect(order).toMatchObject({ address: { firstname: home.firstname }, payment: 'cashondelivery' });
  expect(order).not.toHaveProperty('store');
});

test.each(['storeLocator', 'carts/mine$'])(
  'the checkout opens in under eight seconds if a service is slow, and its late response changes nothing: %s',
  async (path) => {
    await collect();
    await sandbox.overrideResponse({ path, delay: 9000, times: 1 });
    const begun = Date.now();
    await openCheckout();
    expect(Date.now() - begun).toBeLessThan(8000);
    await pause(4000);
    const { isCollected, collector } = getCheckout();
    expect([isCollected, collector]).toEqual([true, undefined]); // The page asks for a store.
  },
);

test('if the chosen store lacks a new product, a reopened checkout asks for another store instead of delivering to the home', async () => {
  await collect();
  await sandbox.overrideResponse({ path: 'click-and-collect', body: [] });
  await openCheckout();
  expect([getCheckout().isCollected, getDraft().delivery]).toEqual([true, undefined]);
});

test('a checkout that the shopper has left while it was loading changes nothing in the next one', async () => {
  await collect();
  const { length } = await sandbox.received('storeLocator');
  await sandbox.overrideResponse({ path: 'storeLocator', delay: 300, times: 1 });
  const first = openCheckout();
  await vi.waitFor(async () => expect((await sandbox.received('storeLocator')).length).toBe(length + 1));
  leaveCheckout();
  await openCheckout();
  expect(getCheckout().isCollected).toBe(true);
  store.dispatch(collectionChosen(false));
  await first;
  expect(getCheckout().isCollected).toBe(false);

  const last = openCheckout();
  leaveCheckout();
  await last;
  expect(getCheckout().isOpen).toBe(false);
});

test.each(['true', 'false'])(
  'a reopened checkout keeps the store and the payment method of a collection; home delivery possible: %s',
  async (status) => {
    await collect();
    store.dispatch(paymentMethodChosen('tabby'));
    await syncCheckout();
    const { cartId, cartTotal, items } = CartReducer();
    const delivery_options = { home_delivery: { status } };
    const lines = items.map((line) => ({ ...line, itemData: { ...line.itemData, delivery_options } }));
    store.dispatch(setCartData({ cartId, cartTotal, items: lines }));
    store.dispatch(checkoutOpened());
    await restoreDelivery(await fetchFormerShipping());
    await syncCheckout();
    expect([getDraft().paymentMethod, getDraft().store, isReady()]).toEqual([
      'tabby',
      expect.anything(),
      true,
    ]);
  },
);

test("if the products can't be collected any more, a reopened checkout delivers to the customer's address", async () => {
  await collect();
  const { cartId, cartTotal, items } = CartReducer();
  const delivery_options = { click_and_collect: { status: 'false' } };
  const lines = items.map((line) => ({ ...line, itemData: { ...line.itemData, delivery_options } }));
  store.dispatch(setCartData({ cartId, cartTotal, items: lines }));
  store.dispatch(checkoutOpened());
  await restoreDelivery(await fetchFormerShipping());
  expect(getDraft()).toMatchObject({ delivery: { firstname: home.firstname } });
  expect(getDraft()).not.toHaveProperty('store');
});

test('the payment method sent to the shop differs between a saved card and a new one', async () => {
  const type = 'cards_upapi';
  await Promise.all([loadCardSettings(), loadSavedCards()]);
  store.dispatch(paymentMethodChosen('checkout_com_upapi'));
  await syncCheckout();
  store.dispatch(newCardTyped({ type, lastDigits: '4242', isFromList: true }));
  expect(isReady()).toBe(false);
  await syncCheckout();
  const requests = await sandbox.received('selected-payment-method');
  const methods = requests.map(({ body }) => (body as { method: { method: string } }).method.method);
  expect(methods.slice(-2)).toEqual(['checkout_com_upapi_vault', 'checkout_com_upapi']);
  store.dispatch(newCardTyped(undefined));
});

test("opening the checkout sends its steps to the shop, but an address in another market isn't sent", async () => {
  await sandbox.overrideResponse({
    path: 'customers/me$',
    status: 200,
    body: { id: 1, email, addresses: [home] },
  });
  await enterCheckout();
  expect(await whenCheckoutIdle(isReady)).toBe(true);
  const requests = () => sandbox.received('estimate-shipping-methods');
  const before = await requests();
  showAddresses([{ ...home, country_id: 'KW' }]);
  await syncIfDeliverable();
  expect(await requests()).toEqual(before);
});

test('analytics gets an event for each step of the checkout, and the reason of a refusal', async () => {
  sentEvents.length = 0;
  await openCheckout();
  showAddresses([home]);
  await syncCheckout();
  reportPaymentChosen('cashondelivery');
  await sandbox.overrideResponse({ path: '/order$', times: 1, status: 400, body: { message: 'Not today' } });
  await completePurchase();
  const hasBegun = () => sentEvents.some(({ event }) => event === 'begin_checkout');
  await vi.waitFor(() => expect(hasBegun()).toBe(true));

  const kind = 'Home Delivery';
  const bag = { item_ids: expect.any(String), items: [{ quantity: 1 }], currency: 'AED' };
  const events = sentEvents.flatMap(({ event, parameters }) => (parameters ? [[event, parameters]] : []));
  expect(Object.fromEntries(events)).toMatchObject({
    screen_view: { screen_name: 'EN-Secure Checkout', screen_class: 'SecureCheckout' },
    begin_checkout: { ...bag, coupon: 'null', screen_name: 'Secure Checkout' },
    add_shipping_info: { ...bag, coupon: '', shipping_tier: kind, delivery_type: kind },
    payment_method_selected: { payment_option: 'Cash on Delivery', screen_name: 'Secure checkout' },
    button_clicked: { button_copy: 'COMPLETE PURCHASE', button_id: '23', screen_name: 'Secure checkout' },
    add_payment_info: { ...bag, payment_type: 'Cash on Delivery', delivery_type: kind },
    error_occured: { message: 'Not today', error_category: 'Transaction Decline' },
  });
});

test("the late confirmation of an earlier order leaves a guest's new bag alone while it is loading", async () => {
  store.dispatch(doLogout());
  await sandbox.overrideResponse({ path: 'cartagrregator', delay: 200 });
  await addToBag(showcase.plain.sku);
  await confirm({ orderId: 1, owner: 'guest', cart: 'earlier', email });
  await vi.waitFor(() => expect(isCartLoading()).toBe(false), 5000);
  expect(getCartItems()).toHaveLength(1);
});

test("a report of a refusal names a guest's cart by its number, not by the id that opens it", async () => {
  store.dispatch(doLogout());
  await addToBag(showcase.plain.sku);
  await vi.waitFor(() => expect(getGuestUserCartIdToken()?.id).toBeGreaterThan(0), 5000);
  await vi.waitFor(() => expect(getCartItems()).toHaveLength(1), 5000);
  sentEvents.length = 0;
  reportRefusal({ about: 'cart' }, 'Not today');
  const code = `Cart ID: ${getGuestUserCartIdToken()?.id}-`;
  expect(sentEvents).toMatchObject([{ parameters: { error_code: expect.stringContaining(code) } }]);
});

test('after a collected order the same store and person are preselected. If the store lacks a product, the page asks for another one', async () => {
  const data = await request(GET_MY_ORDERS_URL(1, 25, 1), untouched, { session: currentSession() });
  const { items } = data as { items: object[] };
  const last = items.find((order) => deliveryKindOf(orderRecord(order)!) === 'store');
  await sandbox.overrideResponse({ path: 'user/orders', body: { items: [last] } });
  await sandbox.overrideResponse({ path: 'carts/mine$', status: 500, times: 1 });
  await sandbox.overrideResponse({ path: 'carts/mine$', body: { id: 1, is_active: true } });
  const comeBack = async () => {
    store.dispatch(checkoutOpened());
    forgetEarlierOrder();
    await restoreDelivery(await fetchFormerShipping());
    return getCheckout();
  };
  expect((await comeBack()).isCollected).toBe(false); // Nobody knows yet whether this cart is new.
  expect(await comeBack()).toMatchObject({
    isCollected: true,
    collector: {
      fullName: `${home.firstname} ${home.lastname}`,
      storeData: {
        store_name: orderRecord(last)?.store_info?.store_name,
        omsResult: { price_amount: 'Free' },
      },
    },
  });
  await sandbox.overrideResponse({ path: 'click-and-collect', body: [] });
  const { isCollected, collector } = await comeBack();
  expect([isCollected, collector]).toEqual([true, undefined]);
});
