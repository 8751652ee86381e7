import { ORVI_GET_USER_TRANSACTIONS } from '../../api/loyalty';
import { request } from '../../api/request';
import { transactionsAnswer } from '../../domain/loyalty/transactions';
import { getCustomerId } from '../../state/login';
import { ownCardOptions } from './search';

export interface TransactionFilter {
  /** The first and the last day, as YYYY-MM-DD. */
  fromDate: string;
  toDate: string;
  /** A code of the dictionary `TKR_BRANDS`, or "all". */
  partnerCode: string;
  /** "K" online, "V" in store. */
  channel: 'all' | 'K' | 'V';
}

/** The signed-in member's transactions. */
export async function findTransactions(filter: TransactionFilter) {
  const customerId = getCustomerId() ?? '';
  const search = { customerId, ...filter, orderField: 'date', maxResults: 0 };
  const { tkr_transactions } = await request(
    ORVI_GET_USER_TRANSACTIONS(search),
    transactionsAnswer,
    ownCardOptions(),
  );
  return tkr_transactions;
}
