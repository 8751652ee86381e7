import { createAction } from '@reduxjs/toolkit';
import { withOrders, type ProductTitles } from '../../domain/orders/list';
import type { OrderRecord } from '../../domain/orders/order';
import { addSlice } from '../store';

interface OrdersState {
  /** Undefined until the first page is loaded. */
  orders?: OrderRecord[];
  titles: ProductTitles;
  isLoading: boolean;
  /** The last load has reached the oldest order. The next one only looks for changes. */
  hasAll: boolean;
  hasFailed: boolean;
}

/** Loads all orders of the signed-in customer, page by page. */
export const fetchMyOrders = createAction('FETCH_MY_ORDERS');
export const setMyOrders = createAction<{ orders: OrderRecord[]; isLast: boolean }>('SET_MY_ORDERS');
/** The titles of ordered products, in the language of the app. */
export const setOrderTitles = createAction<ProductTitles>('SET_ORDER_TITLES');
export const myOrdersFailed = createAction('MY_ORDERS_FAILED');

const initial: OrdersState = { titles: {}, isLoading: false, hasAll: false, hasFailed: false };

export const OrderPageReducer = addSlice('OrderPageReducer', initial, (cases) =>
  cases
    .addCase(fetchMyOrders, (page) => {
      page.isLoading = true;
      page.hasFailed = false;
    })
    .addCase(setMyOrders, (page, { payload: { orders, isLast } }) => {
      page.orders = withOrders(page.orders ?? [], orders);
      page.isLoading = !isLast;
      page.hasAll ||= isLast;
    })
    .addCase(setOrderTitles, (page, { payload }) => void Object.assign(page.titles, payload))
    .addCase(myOrdersFailed, (page) => {
      page.isLoading = false;
      page.hasAll = false;
      page.hasFailed = true;
    }),
);

export const getMyOrders = OrderPageReducer((page) => page.orders);
export const getOrderTitles = OrderPageReducer((page) => page.titles);
export const areOrdersLoading = OrderPageReducer((page) => page.isLoading);
/** Whether orders are being loaded that the shopper hasn't seen yet. If there were none, the first one may just have been placed. */
export const areOrdersAwaited = OrderPageReducer(
  ({ isLoading, hasAll, orders }) => isLoading && !(hasAll && orders?.length),
);
export const haveOrdersFailed = OrderPageReducer((page) => page.hasFailed);
export const getMyOrder = (id: number) =>
  OrderPageReducer(({ orders }) => orders?.find(({ entity_id }) => entity_id === id));
