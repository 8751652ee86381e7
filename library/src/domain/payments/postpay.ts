import { list, number, or, record } from '../read';

/** The payment type of the pay-later provider. */
export const POST_PAY = 'postpay';

/** The lowest and the highest total that the provider accepts, in the currency's smallest unit. */
export interface PostpayLimits {
  min_amount?: number | null;
  max_amount?: number | null;
}

/** A total in the currency's smallest unit. It is written with all decimals of its currency: 123.45 is 12345. */
export const postpayAmount = (total: string) => Number(total.replace(/[.,]/g, ''));

/** Whether the provider accepts a total. */
export function isAcceptedByPostpay(total: string, { min_amount, max_amount }: PostpayLimits) {
  const amount = postpayAmount(total);
  return amount >= (min_amount ?? 0) && amount <= (max_amount ?? Infinity);
}

/** The provider's limits, and the number of its instalments. */
export const postpaySettings = record({
  min_amount: number,
  max_amount: number,
  payment_options: or(list(record({ num_instalments: or(number, 1) })), []),
});
