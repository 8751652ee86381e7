import { isByBenefitPay, type OrderRecord } from './order';

/** How far an order has come: accepted, sent, with the shopper. */
const STEPS: Partial<Record<string, number>> = {
  accepted: 1,
  order_expired_benefitpay: 1,
  dispatched: 2,
  delivered: 3,
  collected_by_customer: 3,
};

/** How many of the three steps an order has reached, and when it began; nothing before the first. */
export function timelineOf(order: OrderRecord) {
  const history = order.status_histories.filter(({ status, entity_name }) =>
    status === 'order_expired_benefitpay' ? isByBenefitPay(order) : entity_name === 'order',
  );
  const steps = Math.max(0, ...history.map(({ status }) => STEPS[status] ?? 0));
  if (!steps) return undefined;
  const accepted = history.find(({ status }) => status === 'accepted');
  return { steps, orderedAt: accepted?.created_at ?? order.created_at };
}
