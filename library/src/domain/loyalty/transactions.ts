import { list, nothingAsRecord, or, record, text, type Read } from '../read';

const transactions = list(
  record({
    location_name: text,
    trn_no: text,
    date: text,
    total_value: text,
    currency_code: text,
    channel: text,
    points: text,
    points_balances: or(list(record({ status_name: text })), []),
  }),
);
export type Transaction = NonNullable<Read<typeof transactions>>[number];

/** For a member without transactions, the response lacks the list. */
export const transactionsAnswer = nothingAsRecord(record({ tkr_transactions: or(transactions, []) }));
