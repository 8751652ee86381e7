import { list, number, or, record } from '../read';

/** The payment type of the pay-later provider. */
export const POST_PAY = 'postpay';

/** The totals that the provider takes for this cart, in the currency's smallest unit. */
export interface PostpayLimits {
  min_amount?: number | null;
  max_amount?: number | null;
}

/** Whether the provider takes a total, written with all of its currency's decimals: 123.45 is 12345. */
export function takesPostpay(total: string, { min_amount, max_amount }: PostpayLimits) {
  const amount = Number(total.replace(/[.,]/g, ''));
  return amount >= (min_amount ?? 0) && amount <= (max_amount ?? Infinity);
}

/** What the provider answers: its limits, and in how many parts it lets a shopper pay. */
export const postpaySettings = record({
  min_amount: number,
  max_amount: number,
  payment_options: or(list(record({ num_instalments: or(number, 1) })), []),
});
