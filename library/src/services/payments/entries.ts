import { storage } from '../../platform/storage';

// The keys under which the device stores unfinished orders and payments
export const REQUESTED_ORDERS = 'requestedOrders';
export const UNFINISHED_PAYMENTS = 'unfinishedPayments';

/** Whether the device keeps an unfinished order or payment, of any shopper. */
export const isAnyUnfinished = async () =>
  !!((await storage.get(REQUESTED_ORDERS)) ?? (await storage.get(UNFINISHED_PAYMENTS)));
