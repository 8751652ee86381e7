import { USER_DETAILS } from '../api/account';
import { statusOf } from '../api/call';
import { request } from '../api/request';
import { customerRecord, type CustomerRecord } from '../domain/account/customer';
import { events } from '../events';
import { inTurn } from '../platform/inTurn';
import { loadUserInfo, MyAccountReducer } from '../state/account';
import { currentSession, getOwner, type Session } from '../state/login';
import { store } from '../state/store';

/** Requests the customer whose session this is. */
export const requestCustomer = (session: Session) => request(USER_DETAILS(), customerRecord, { session });

let lastRequest = 0;
let newestAnswer = 0;

/** Stores the signed-in customer's record from an answer, unless a later request has been answered already. */
async function keep(answer: Promise<CustomerRecord>, session: Session, isChange = false) {
  let ownRequest = ++lastRequest;
  const data = await answer.catch((failure) => {
    if (statusOf(failure) === 401 && !session.signal.aborted) events.emit('unauthorized', {});
    throw failure;
  });
  // What was requested until now may lack the change.
  if (isChange) ownRequest = ++lastRequest;
  // The answer must not reach the next shopper.
  if (ownRequest > newestAnswer && !session.signal.aborted) {
    newestAnswer = ownRequest;
    store.dispatch(loadUserInfo({ data }));
  }
  return data;
}

const loadCustomer = (session: Session) => keep(requestCustomer(session), session);

/** Reloads the signed-in customer, addresses included. */
export const fetchUserInfo = () => loadCustomer(currentSession());

/**
 * Changes the signed-in customer: `change` gets the current record from the back end and returns the record to save.
 * A customer's changes run one after the other, so that none overwrites another. When the answer is lost, the record shows
 * whether it was changed.
 */
export function updateUserInfo(change: (customer: CustomerRecord) => Partial<CustomerRecord>) {
  const session = currentSession();
  return inTurn(`customer ${getOwner()}`, async () => {
    const before = await loadCustomer(session);
    const customer = change(before);
    /**
     * Returns the new record if it holds the change. One changed field proves that, because the shop saves a record as a whole.
     * The others can be as before: `custom_attributes` has only the attributes that are sent.
     */
    async function findChange() {
      const now = await loadCustomer(session);
      const differs = (name: keyof CustomerRecord, other: Partial<CustomerRecord>) =>
        JSON.stringify(other[name]) !== JSON.stringify(before[name]);
      const changed = (Object.keys(customer) as (keyof CustomerRecord)[]).filter((name) =>
        differs(name, customer),
      );
      return !changed.length || changed.some((name) => differs(name, now)) ? now : undefined;
    }
    const body = { customer };
    const options = { session, method: 'PUT', body, ifUnanswered: findChange } as const;
    return keep(request(USER_DETAILS(), customerRecord, options), session, true);
  });
}

/** The signed-in customer from the store, requested if it is not there yet. */
export const findCustomer = async () => MyAccountReducer().MyAccounts.data ?? fetchUserInfo();
