import { USER_DETAILS } from '../api/account';
import { isRefusal, statusOf, type CallOptions } from '../api/call';
import { request } from '../api/request';
import { customerRecord, type CustomerRecord } from '../domain/account/customer';
import { events } from '../events';
import { loadUserInfo, MyAccountReducer } from '../state/account';
import { getUserToken } from '../state/login';
import { sessionSignal } from '../state/session';
import { store } from '../state/store';

/** Requests the customer whose session this is. */
export const customerOf = (token: string, options?: CallOptions) =>
  request(USER_DETAILS(), customerRecord, { ...options, token });

let lastRequest = 0;
let newestAnswer = 0;

/** Sends a request that returns the signed-in customer, and stores the answer unless a later request was faster. */
async function loadCustomer(options?: CallOptions) {
  // A change is completed although the session ends meanwhile, but its answer must not reach the next shopper.
  const session = sessionSignal();
  const ownRequest = ++lastRequest;
  const data = await customerOf(getUserToken(), options).catch((failure) => {
    if (statusOf(failure) === 401 && !session.aborted) events.emit('unauthorized', {});
    throw failure;
  });
  if (ownRequest > newestAnswer && !session.aborted) {
    newestAnswer = ownRequest;
    store.dispatch(loadUserInfo({ data }));
  }
  return data;
}

/** Reloads the signed-in customer, addresses included. */
export const fetchUserInfo = () => loadCustomer();

let changes: Promise<unknown> = Promise.resolve();

/**
 * Changes the signed-in customer: `change` gets the current record from the back end and returns the record to save.
 * Changes run one after the other, so that none overwrites another. When the answer is lost, the record shows whether it
 * was changed.
 */
export function updateUserInfo(change: (customer: CustomerRecord) => Partial<CustomerRecord>) {
  const changed = changes.then(async () => {
    const before = await loadCustomer();
    try {
      return await loadCustomer({ method: 'PUT', body: { customer: change(before) } });
    } catch (failure) {
      const now = isRefusal(failure) ? before : await loadCustomer();
      if (JSON.stringify(now) === JSON.stringify(before)) throw failure;
      return now;
    }
  });
  changes = changed.catch(() => undefined);
  return changed;
}

/** The signed-in customer from the store, requested if it is not there yet. */
export const knownCustomer = async () => MyAccountReducer().MyAccounts.data ?? fetchUserInfo();
