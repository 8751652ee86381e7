import {
  urlPart,
  asIs,
  gateway,
  matching,
  type Id,
  getGatewayStoreView,
  getSelectedStoreView,
} from './gateway';

/** A customer's orders, the newest first. */
const orders = (customerId: Id) =>
  asIs(
    urlPart`rest/V1/user/orders?${matching('customer_id', customerId)}&searchCriteria[sortOrders][0][field]=entity_id&searchCriteria[sortOrders][0][direction]=DESC`,
  );
export const GET_ORDER_PAGE = (customerId: Id) => gateway`${orders(customerId)}`;
export const GET_MY_ORDERS_URL = (customerId: Id, pageSize: number, page: number) =>
  gateway`${orders(customerId)}&searchCriteria[pageSize]=${pageSize}&searchCriteria[currentPage]=${page}`;
export const GET_MY_LAST_ORDER_URL = (customerId: Id) => GET_MY_ORDERS_URL(customerId, 1, 1);
export const GET_DESC_ORDERS_TO_CHECK_DELIVERY_METHOD_IN_SPC = GET_MY_LAST_ORDER_URL;
export const ORDER_DETAILS = (orderId: Id, isGuest: boolean, signInEmail: string, guestEmail: string) =>
  gateway`rest/${getSelectedStoreView()}/V1/orders/${orderId}/${isGuest ? guestEmail : signInEmail}`;
export const MY_ORDER_DETAILS = (entityId: Id, email: string) =>
  gateway`rest/${getGatewayStoreView()}/V1/orders/${entityId}/${email}`;
export const IS_INVOICE_AVAILABLE = (incrementId: Id) =>
  gateway`${getGatewayStoreView()}/rest/V1/order-manager/invoice/${incrementId}/isExist`;
export const DOWNLOAD_INVOICE = (incrementId: Id, email: string) =>
  gateway`rest/V1/order-manager/user/invoice/${incrementId}/${email}`;
export const IS_FIRST_TIME_TRANSACTION = (email: string) =>
  gateway`rest/V1/order/is_first_transaction/${email}`;
