import type { Dispatch, UnknownAction } from '@reduxjs/toolkit';
import {
  ADD_TO_CART,
  ADD_TO_CART_GUEST,
  AGRREGATOR_CART,
  APPLY_COUPON,
  APPLY_COUPON_GUEST,
  CREATE_CARD_ID,
  CREATE_GUEST_CARD_ID_TOKEN,
  DELETE_COUPON,
  DELETE_COUPON_GUEST,
  DeleteLineItem as LINE_ITEM,
  GET_APPLIED_NEW_RULES,
  GET_CART_TABBY_CONFIG,
  GET_CART_TABBY_CONFIG_GUEST,
  GET_CART_TOTAL,
  GET_GUEST_CART,
  GET_PROMOTION_ALL,
  GET_PROMOTIONS,
  GUEST_CART_MERGE,
  GUEST_CART_MERGE_AGGREGATOR,
  GUEST_CART_TOTAL,
  UPDATE_ITEM_QTY,
} from '../../api/basket';
import { call } from '../../api/call';
import { AGRREGATOR_CART_SECURE_CHECKOUT } from '../../api/checkout';
import { HttpFailure } from '../../api/http';
import { CART_OPTION_ID } from '../../api/product';
import {
  cartData,
  cartRecord,
  cartTotals,
  labelQuery,
  promotionLabels,
  promotionSummaries,
  saysCartIsGone,
  type CartLineItem,
} from '../../domain/basket/cart';
import { payable } from '../../domain/basket/totals';
import { cartOptions, configurableOptions } from '../../domain/basket/variants';
import { unchanged } from '../../domain/unchanged';
import { flag, needed, number, record, text } from '../../domain/read';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { changesAnswered } from '../../services/basket/changes';
import { getEnv, getMarketConfigs } from '../../state/app';
import {
  addedToLine,
  addingEnded,
  AddToCartActions,
  AddToCartActionsV1,
  AddToCartActionsV2,
  cartDetailsLoaded,
  cartLoaded,
  cartMerge,
  CartReducer,
  clearCartData,
  clearCartIdentifiers,
  deleteCoupon,
  DeleteLineItem,
  fetchCartData,
  GetAddDiscountData,
  getAddCartId,
  getCartCount,
  getCartOptiontId,
  getGuestUserCartId,
  getGuestUserCartIdToken,
  getTabbyThreshold,
  guestCart,
  guestCartMerged,
  isInGuestCart,
  loadCartOptionId,
  loadGuestCartId,
  loadGuestCartIdToken,
  loadLoggedInCartId,
  reloadCartTotal,
  setCartData,
  setCartTotal,
  setVoucherCode,
  updateQuantity,
  type Adding,
} from '../../state/basket/cart';
import { every, latest, pause, type Task } from '../../state/engine';
import { getUserToken, isGuestUser } from '../../state/login';
import { load } from '../load';

/** The session that calls on a signed-in shopper's cart carry; a guest's cart is known by its address. */
const token = () => (isGuestUser() ? undefined : getUserToken());
const cartId = () => (isGuestUser() ? getGuestUserCartId() : getAddCartId());
// Which cart

/** Some services know a guest's cart only by its number. */
async function readGuestCart(dispatch: Dispatch<UnknownAction>) {
  const { data } = await call(CREATE_GUEST_CARD_ID_TOKEN(getGuestUserCartId()), { quiet: true });
  const cart = guestCart(data);
  if (cart) dispatch(loadGuestCartIdToken({ data: cart }));
}

async function openCart(dispatch: Dispatch<UnknownAction>) {
  const isGuest = isGuestUser();
  const { data } = await call(isGuest ? GET_GUEST_CART() : CREATE_CARD_ID(getUserToken()), {
    method: 'POST',
  });
  const id = isGuest ? text(data) : (number(data) ?? text(data));
  if (!id) throw new HttpFailure('No cart was made');
  if (!isGuest) return void dispatch(loadLoggedInCartId({ data: id }));
  dispatch(loadGuestCartId({ data: `${id}` }));
  await readGuestCart(dispatch).catch(() => undefined); // It is read again when it is needed.
}

let opening: Promise<void> | undefined;

/** Two products that are added at once go into the same new cart. */
const newCart = (dispatch: Dispatch<UnknownAction>) =>
  (opening ??= openCart(dispatch).finally(() => {
    opening = undefined;
  }));

const isGone = (body: unknown) => saysCartIsGone(body, getMarketConfigs().cartExpireMessages);
const bodyOf = (failure: unknown) => (failure instanceof HttpFailure ? failure.response?.data : undefined);

/** An order whose answer was lost: the shopper sees it now. */
const hasBecomeOrder = () =>
  import('../../services/checkout/lostOrder').then(({ findLostOrder }) => findLostOrder()).catch(() => false);

/** The shop keeps no cart for ever: its lines are lost, and the shopper is told. */
async function forgetCart(dispatch: Dispatch<UnknownAction>) {
  const hadLines = getCartCount() > 0;
  if (hadLines && (await hasBecomeOrder())) return;
  dispatch(clearCartData());
  dispatch(clearCartIdentifiers());
  if (hadLines) showAlert(t('basket_expired'), t('basket_expired_text'), [{ text: t('ok') }]);
}

// Adding

interface NewLine {
  sku: string;
  qty: number;
  product_type?: string;
  product_option: object;
  extension_attributes?: [];
}

async function post(line: NewLine) {
  const address = isGuestUser() ? ADD_TO_CART_GUEST(getGuestUserCartId()) : ADD_TO_CART();
  const body = { cart_item: { ...line, quote_id: cartId() } };
  const { data } = await call(address, { method: 'POST', body, token: token() });
  if (isGone(data)) throw new HttpFailure('The cart has expired', { status: 200, data, headers: {} });
  return data;
}

/** Posts a line, into a new cart if there is none or the shop no longer knows it. */
async function putIntoCart(line: NewLine, dispatch: Dispatch<UnknownAction>) {
  if (!cartId()) await newCart(dispatch);
  const known = cartId();
  try {
    return await post(line);
  } catch (failure) {
    if (!isGone(bodyOf(failure))) throw failure;
    if (cartId() === known) {
      await forgetCart(dispatch);
      await newCart(dispatch);
    }
    return post(line);
  }
}

const refusal = record({ message: text });
const changedLine = record({ item_id: needed(number), qty: needed(number) });

async function add(
  { onSuccess, onError }: Adding,
  line: () => NewLine | Promise<NewLine>,
  { dispatch }: Task,
) {
  try {
    const answer = await putIntoCart(await line(), dispatch);
    const message = refusal(answer)?.message;
    const changed = !message && changedLine(answer);
    if (changed) dispatch(addedToLine(changed));
    if (!message) dispatch(fetchCartData());
    onSuccess?.(message);
  } catch (failure) {
    // Without an answer the line may lie in the cart all the same.
    if (failure instanceof HttpFailure && !failure.response) dispatch(fetchCartData());
    onError?.(failure);
  }
}

const withOptions = (configurable_item_options: object[] = []) => ({
  extension_attributes: { configurable_item_options },
});

async function knownOptions(dispatch: Dispatch<UnknownAction>) {
  const environment = getEnv();
  const known = getCartOptiontId();
  if (known?.environment === environment) return known;
  const options = cartOptions((await call(CART_OPTION_ID())).data);
  if (!options) throw new HttpFailure('The options of products are not known');
  dispatch(loadCartOptionId({ ...options, environment }));
  return { ...options, environment };
}

// Loading

/** What comes of a step without which the basket can do. */
const perhaps = <Answer>(step: Promise<Answer>) => step.catch(() => undefined);

const readTotals = ({ signal }: Task) =>
  call(isGuestUser() ? GUEST_CART_TOTAL(getGuestUserCartId()) : GET_CART_TOTAL(), {
    token: token(),
    signal,
  }).then(({ data }) => cartTotals(data));

/** What the offers say of these lines, which the basket shows beside them. */
async function readOffers(items: CartLineItem[], subtotal: number | undefined, { signal }: Task) {
  const answer = await perhaps(call(GET_APPLIED_NEW_RULES(isGuestUser()), { token: token(), signal }));
  const appliedRules = cartRecord(answer?.data);
  const query = labelQuery(items, subtotal, appliedRules?.extension_attributes?.applied_rule_ids);
  const labels = await perhaps(call(GET_PROMOTIONS(query), { signal }));
  return { appliedRules, promotionsData: promotionLabels(labels?.data) };
}

const mergedCart = record({ cart: needed(cartData) });

/**
 * Puts what a shopper has chosen as a guest into their own cart, and answers that. When it fails, the next load tries
 * it again.
 */
async function takeOverGuestCart(isForCheckout: boolean | undefined, { dispatch, signal }: Task) {
  await changesAnswered(); // Else what the guest has taken out comes back.
  const address = isForCheckout ? AGRREGATOR_CART_SECURE_CHECKOUT() : GUEST_CART_MERGE_AGGREGATOR();
  const body = { cart_id: getGuestUserCartIdToken()?.id };
  try {
    const { data } = await call(address, { method: 'POST', body, token: token(), signal });
    dispatch(guestCartMerged());
    return mergedCart(data)?.cart;
  } catch (failure) {
    if (isGone(bodyOf(failure))) dispatch(guestCartMerged()); // An earlier try did it, without an answer.
    if (!getAddCartId()) await newCart(dispatch);
    return undefined;
  }
}

async function readCart(isForCheckout: boolean | undefined, task: Task) {
  const { dispatch, signal } = task;
  const isGuest = isGuestUser();
  if (getGuestUserCartId() && !getGuestUserCartIdToken()) await perhaps(readGuestCart(dispatch));
  const merged = !isGuest && getGuestUserCartIdToken() && (await takeOverGuestCart(isForCheckout, task));
  if (merged) return merged;
  if (!isGuest) await pause(1000); // The back end needs it after a change.
  const { data } = await call(AGRREGATOR_CART(), {
    method: 'POST',
    body: isGuest
      ? { cart_id: getGuestUserCartIdToken()?.id ?? null, guestToken: getGuestUserCartId() }
      : { cart_id: null },
    token: token(),
    signal,
  });
  const cart = cartData(data);
  if (!cart) throw new HttpFailure('The answer holds no cart', { status: 200, data, headers: {} });
  return cart;
}

async function loadCart(isForCheckout: boolean | undefined, task: Task) {
  const { dispatch } = task;
  if (isGuestUser() && !getGuestUserCartId()) return void dispatch(clearCartData());
  const cart = await readCart(isForCheckout, task);
  if (!cart.items.length) return void dispatch(clearCartData());

  const known = CartReducer();
  const lines = cart.items.toReversed().map((line) => {
    const same = known.items.find(({ item_id }) => item_id === line.item_id);
    return same ? unchanged(same, line) : line;
  });
  const items = unchanged(known.items, lines);
  const cartTotal = unchanged(known.cartTotal, cart.cartTotal);
  dispatch(setCartData({ cartId: items[0].quote_id, items, cartTotal }));
  return { items, subtotal: cart.cartTotal?.subtotal_incl_tax };
}

async function loadDetails({ items, subtotal }: { items: CartLineItem[]; subtotal?: number }, task: Task) {
  const [offers, cartTotal, promotionsAll] = await Promise.all([
    readOffers(items, subtotal, task),
    perhaps(readTotals(task)),
    perhaps(call(GET_PROMOTION_ALL(), { signal: task.signal }).then(({ data }) => promotionSummaries(data))),
  ]);
  const known: Record<string, unknown> = CartReducer();
  const details = Object.entries({ ...offers, cartTotal, promotionsAll })
    .filter(([, detail]) => detail)
    .map(([name, detail]) => [name, unchanged<unknown>(known[name], detail)]);
  task.dispatch(cartDetailsLoaded(Object.fromEntries(details)));
}

const tabby = record({
  available_products: needed(record({ installment: needed(record({ is_available: needed(flag) })) })),
});

export const basketWatchers = {
  fetchCartDataWatcher: latest(fetchCartData, async ({ isForCheckout, onSuccess, onError }, task) => {
    try {
      const loaded = await loadCart(isForCheckout, task);
      task.dispatch(cartLoaded(true));
      onSuccess?.();
      if (loaded) await loadDetails(loaded, task);
    } catch (failure) {
      if (task.signal.aborted) return;
      const isExpired = isGone(bodyOf(failure));
      if (isExpired) await forgetCart(task.dispatch);
      task.dispatch(cartLoaded(isExpired));
      if (isExpired) onSuccess?.();
      else onError?.(failure);
    }
  }),

  fetchAddToCartWatcher: every(AddToCartActions, async (adding, task) => {
    const { selectedVarient, qty, productType: product_type = 'simple' } = adding;
    const { sku } = selectedVarient;
    const product_option = withOptions();
    await add(adding, () => ({ sku, qty, product_type, product_option, extension_attributes: [] }), task);
    task.dispatch(addingEnded(sku));
  }),

  fetchAddToCartWatcherV1: every(AddToCartActionsV1, (adding, task) => {
    const { selectedVarient, qty, productType: product_type } = adding;
    const sku = selectedVarient.parent_sku ?? selectedVarient.sku;
    const options = async () =>
      withOptions(configurableOptions(selectedVarient, await knownOptions(task.dispatch)));
    return add(adding, async () => ({ sku, qty, product_type, product_option: await options() }), task);
  }),

  fetchAddToCartWatcherV2: every(AddToCartActionsV2, (adding, task) => {
    const { sku, qty, product_type, product_option } = adding;
    return add(adding, () => ({ sku, qty, product_type, product_option }), task);
  }),

  updateQuantityWatcher: latest(
    updateQuantity,
    load({
      endpoint: ({ line }) => UPDATE_ITEM_QTY(line.quote_id, isInGuestCart(line)),
      options: ({ line: { quote_id, item_id }, qty }) => ({
        method: 'POST',
        body: { cart_item: { quote_id, item_id, qty } },
        token: token(),
      }),
      read: () => true,
    }),
    ({ line }) => line.item_id,
  ),

  DeleteLineItemWatcher: every(
    DeleteLineItem,
    load({
      endpoint: ({ line }) => LINE_ITEM(isInGuestCart(line), line.quote_id, line.item_id),
      options: () => ({ method: 'DELETE', token: getUserToken(), isDone: true }),
      read: () => true,
    }),
  ),

  AddDiscountWatcher: latest(
    GetAddDiscountData,
    load({
      endpoint: ({ code }) =>
        isGuestUser() ? APPLY_COUPON_GUEST(getGuestUserCartId(), code) : APPLY_COUPON(code),
      options: () => ({ method: 'PUT', token: token(), isDone: true }),
      read: () => true,
      success: (_, { code }) => setVoucherCode(code),
    }),
  ),

  deleteCouponWatcher: latest(
    deleteCoupon,
    load({
      endpoint: () => (isGuestUser() ? DELETE_COUPON_GUEST(getGuestUserCartId()) : DELETE_COUPON()),
      options: () => ({ method: 'DELETE', token: token() }),
      read: () => true,
      success: () => setVoucherCode(''),
    }),
  ),

  getCartTotalWatcher: latest(reloadCartTotal, async (_, task) => {
    const totals = await perhaps(readTotals(task));
    const toPay = totals && payable(totals);
    if (toPay) task.dispatch(setCartTotal(toPay));
  }),

  tabbyDataWatcher: latest(
    getTabbyThreshold,
    load({
      endpoint: () =>
        isGuestUser() ? GET_CART_TABBY_CONFIG_GUEST(getGuestUserCartId()) : GET_CART_TABBY_CONFIG(),
      options: () => ({ token: token() }),
      read: (body) => tabby(body)?.available_products.installment.is_available,
    }),
  ),

  cartMergeWatcher: latest(
    cartMerge,
    async ({ customerId, guestCartId, token: session, onSuccess, onError }, { signal }) => {
      try {
        await changesAnswered(); // Else what was taken out comes back with the merged lines.
        await call(CREATE_CARD_ID(session), { method: 'POST', signal }); // Answers the shopper's cart, too, if there is one.
        await call(GUEST_CART_MERGE(customerId, guestCartId), {
          method: 'PUT',
          body: {},
          token: session,
          signal,
        });
        onSuccess?.();
      } catch (failure) {
        onError?.(failure);
      }
    },
  ),
};
