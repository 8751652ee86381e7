import type { OrderRecord } from './order';

/** The labels for the back end's statuses. The first match counts. */
const LABELS = {
  collected_state: ({ status }) => status === 'collected_by_customer',
  return_state: ({ status }) => ['partial_return', 'complete_return'].includes(status),
  refund_state: ({ status }) => ['complete_refund', 'cancelled_failed_delivery'].includes(status),
  ready_to_collect_state: ({ status }) => status === 'ready_to_collect',
  cancelled_state: ({ status, state }) =>
    ['canceled', 'closed'].includes(state) || status === 'cancelled_stock_short',
  dispatched_state: ({ status, state }) => status === 'dispatched' || state === 'dispatched',
  processing_state: ({ state }) => state === 'processing',
  delivered_state: ({ status }) => status === 'delivered',
} satisfies Record<string, (order: Pick<OrderRecord, 'status' | 'state'>) => boolean>;
export type OrderLabel = keyof typeof LABELS;

export const labelOf = (order: Pick<OrderRecord, 'status' | 'state'>) =>
  (Object.keys(LABELS) as OrderLabel[]).find((label) => LABELS[label](order));

/** The labels of these orders, in the sequence of the orders. */
export const labelsOf = (orders: OrderRecord[]) => [
  ...new Set(orders.flatMap((order) => labelOf(order) ?? [])),
];

/** The filter by a label also finds orders with these statuses. */
const ALSO_UNDER: Partial<Record<OrderLabel, string[]>> = {
  processing_state: [
    '',
    'accepted',
    'expiry_cancellation_complete',
    'failed_delivery',
    'payment_settled',
    'picked',
    'received_in_oms',
    'sent_to_oms',
    'stock_shortage',
  ],
  dispatched_state: ['dispatched'],
  delivered_state: ['delivered'],
};

export const isUnder = (label: OrderLabel, order: Pick<OrderRecord, 'status' | 'state'>) =>
  labelOf(order) === label || !!ALSO_UNDER[label]?.includes(order.status);

const COLOURS: Partial<Record<string, 'green' | 'red' | 'dark_gray'>> = {
  delivered: 'green',
  complete: 'green',
  customer_cancellation_complete: 'red',
  settlement_failed: 'red',
  complete_refund: 'dark_gray',
  canceled: 'dark_gray',
  auto_canceled: 'dark_gray',
  cancelled_failed_delivery: 'dark_gray',
  cancelled_stock_short: 'dark_gray',
  failed_delivery: 'dark_gray',
  fraud: 'dark_gray',
  complete_return: 'dark_gray',
  customer_canceled: 'dark_gray',
  order_expired: 'dark_gray',
};
/** The palette colour of a status. */
export const orderStatusColours = (status: string) => COLOURS[status] ?? 'light_orange';
