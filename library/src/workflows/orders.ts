import { statusOf } from '../api/call';
import { GET_MY_ORDERS_URL } from '../api/orders';
import { GET_COLLECT_CART } from '../api/product';
import { request } from '../api/request';
import { ordersPage, type OrderRecord } from '../domain/orders/order';
import { list, needed, record, text } from '../domain/read';
import { events } from '../events';
import { i18n } from '../i18n';
import { orElse, reportFault } from '../platform/failures';
import { watchLatest, type Task } from '../state/engine';
import { currentSession, getCustomerId } from '../state/login';
import { fetchMyOrders, myOrdersFailed, setMyOrders, setOrderTitles } from '../state/orders/list';

const PAGE = 10;

const titledProducts = list(record({ sku: needed(text), title: needed(text) }));

/** Orders keep the language in which they were placed. The catalogue has the titles in the language of the app. */
async function loadTitles(orders: OrderRecord[], { signal, dispatch }: Task) {
  const skus = [...new Set(orders.flatMap(({ items: [first] }) => first?.sku ?? []))];
  if (!skus.length) return;
  const endpoint = GET_COLLECT_CART(i18n.locale, skus.join());
  const products = await request(endpoint, titledProducts, { signal, quiet: true }).catch(orElse([]));
  dispatch(setOrderTitles(Object.fromEntries(products.map(({ sku, title }) => [sku, title]))));
}

export const orderWatchers = {
  fetchPaginatedMyOrdersWatcher: watchLatest(fetchMyOrders, async (_, task) => {
    const { signal, dispatch } = task;
    const options = { session: currentSession(), signal };
    try {
      const id = getCustomerId() ?? '';
      for (let page = 1, isLast = false; !isLast; page++) {
        const { items, total_count } = await request(GET_MY_ORDERS_URL(id, PAGE, page), ordersPage, options);
        isLast = page * PAGE >= total_count;
        dispatch(setMyOrders({ orders: items, isLast }));
        void loadTitles(items, task);
      }
    } catch (failure) {
      reportFault(failure);
      dispatch(myOrdersFailed());
      if (statusOf(failure) === 401 && !signal.aborted) events.emit('unauthorized', {});
    }
  }),
};
