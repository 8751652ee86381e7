import { call, statusOf } from '../api/call';
import { HttpFailure } from '../api/http';
import { GET_MY_ORDERS_URL } from '../api/orders';
import { GET_COLLECT_CART } from '../api/product';
import { ordersPage, type OrderRecord } from '../domain/orders/order';
import { list, needed, record, text } from '../domain/read';
import { events } from '../events';
import { i18n } from '../i18n';
import { report } from '../platform/failures';
import { knownCustomer } from '../services/account';
import { latest, type Task } from '../state/engine';
import { getUserToken } from '../state/login';
import { fetchMyOrders, myOrdersFailed, setMyOrders, setOrderTitles } from '../state/orders/list';

const PAGE = 10;

const titledProducts = list(record({ sku: needed(text), title: needed(text) }));

/** Orders keep the language that they were placed in. Without the titles of today they are shown by those names. */
async function loadTitles(orders: OrderRecord[], { signal, dispatch }: Task) {
  const skus = [...new Set(orders.flatMap(({ items: [first] }) => first?.sku ?? []))];
  if (!skus.length) return;
  const answer = await call(GET_COLLECT_CART(i18n.locale, skus.join()), { signal, quiet: true }).catch(
    () => undefined,
  );
  const products = titledProducts(answer?.data) ?? [];
  dispatch(setOrderTitles(Object.fromEntries(products.map(({ sku, title }) => [sku, title]))));
}

export const orderWatchers = {
  fetchPaginatedMyOrdersWatcher: latest(fetchMyOrders, async (_, task) => {
    const { signal, dispatch } = task;
    const seen = new Set<number>();
    const token = getUserToken();
    try {
      const { id } = await knownCustomer();
      for (let page = 1, isLast = false; !isLast; page++) {
        const response = await call(GET_MY_ORDERS_URL(id, PAGE, page), { token, signal });
        if (getUserToken() !== token) return; // Who signs in next has no part in them.
        const answer = ordersPage(response.data);
        if (!answer) throw new HttpFailure('The answer holds no orders', response);
        const before = seen.size;
        for (const { entity_id } of answer.items) seen.add(entity_id);
        // Orders that are placed meanwhile move others to the next page, where they come again.
        isLast = seen.size === before || seen.size >= answer.total_count;
        dispatch(setMyOrders({ orders: answer.items, isLast }));
        void loadTitles(answer.items, task);
      }
    } catch (failure) {
      if (!(failure instanceof HttpFailure)) report(failure);
      dispatch(myOrdersFailed());
      if (statusOf(failure) === 401 && !signal.aborted) events.emit('unauthorized', {});
    }
  }),
};
