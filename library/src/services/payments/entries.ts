import { storage } from '../../platform/storage';

// The keys under which the device keeps what is not finished yet
export const REQUESTED_ORDERS = 'requestedOrders';
export const UNFINISHED_PAYMENTS = 'unfinishedPayments';

/** Whether an order or a payment is not finished, by whomever. */
export const isAnyUnfinished = async () =>
  !!((await storage.get(REQUESTED_ORDERS)) ?? (await storage.get(UNFINISHED_PAYMENTS)));
