import { USER_DETAILS } from '../api/account';
import { call, statusOf, type CallOptions } from '../api/call';
import { HttpFailure } from '../api/http';
import { customerRecord, type CustomerRecord } from '../domain/account/customer';
import { events } from '../events';
import { loadUserInfo, MyAccountReducer } from '../state/account';
import { getUserToken } from '../state/login';
import { store } from '../state/store';

/** Asks for the customer whose session it is. */
export async function customerOf(token: string, options?: CallOptions) {
  const response = await call(USER_DETAILS(), { ...options, token });
  const customer = customerRecord(response.data);
  if (!customer) throw new HttpFailure('The answer holds no customer', response);
  return customer;
}

let asked = 0;
let newest = 0;

/** What is asked later counts, and nothing is kept of a customer who has signed out meanwhile. */
async function ask(options?: CallOptions) {
  const token = getUserToken();
  const place = ++asked;
  const data = await customerOf(token, options).catch((failure) => {
    if (statusOf(failure) === 401 && getUserToken() === token) events.emit('unauthorized', {});
    throw failure;
  });
  if (place > newest && getUserToken() === token) {
    newest = place;
    store.dispatch(loadUserInfo({ data }));
  }
  return data;
}

/** Reads the signed-in customer anew, with their addresses. */
export const fetchUserInfo = () => ask();

let changes: Promise<unknown> = Promise.resolve();

/**
 * Changes the signed-in customer: `change` gets the record as it stands at the shop now and answers what shall stand
 * there. Changes are made one after the other, so that none undoes another.
 */
export function updateUserInfo(change: (customer: CustomerRecord) => Partial<CustomerRecord>) {
  const changed = changes.then(async () => {
    const customer = change(await ask());
    return ask({ method: 'PUT', body: { customer } });
  });
  changes = changed.catch(() => undefined);
  return changed;
}

/** The signed-in customer; asked for while the app doesn't know them. */
export const knownCustomer = async () => MyAccountReducer().MyAccounts.data ?? fetchUserInfo();
