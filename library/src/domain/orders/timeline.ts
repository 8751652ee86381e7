import { isByBenefitPay, type OrderRecord } from './order';

/** The steps of the timeline: accepted, dispatched, received. */
const STEPS: Partial<Record<string, number>> = {
  accepted: 1,
  order_expired_benefitpay: 1,
  dispatched: 2,
  delivered: 3,
  collected_by_customer: 3,
};

/** The number of steps reached and the date of the order; undefined before the first step. */
export function timelineOf(order: OrderRecord) {
  const history = order.status_histories.filter(({ status, entity_name }) =>
    status === 'order_expired_benefitpay' ? isByBenefitPay(order) : entity_name === 'order',
  );
  const steps = Math.max(0, ...history.map(({ status }) => STEPS[status] ?? 0));
  if (!steps) return undefined;
  const accepted = history.find(({ status }) => status === 'accepted');
  return { steps, orderedAt: accepted?.created_at ?? order.created_at };
}
