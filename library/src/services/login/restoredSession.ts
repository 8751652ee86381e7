import { statusOf } from '../../api/call';
import { onRetry } from '../../platform/retry';
import { loadUserInfo } from '../../state/account';
import { fetchCartData } from '../../state/basket/cart';
import { isGuestUser, LoginReducer, loginSuccess, sessionOf } from '../../state/login';
import { store } from '../../state/store';
import { requestCustomer } from '../account';
import { signOut } from './signOut';

/** Loads the customer's record if the stored session has only its token, as after a damaged entry in the storage. */
export async function completeRestoredSession() {
  const { userToken, details, isSocialSignIn } = LoginReducer();
  if (!userToken || !isGuestUser()) return;
  try {
    const customer = await requestCustomer(sessionOf(userToken));
    if (!isGuestUser()) return; // Somebody has signed in meanwhile.
    const { id, email } = customer;
    store.dispatch(loginSuccess({ userToken, id, details: { ...details, email }, isSocialSignIn }));
    store.dispatch(loadUserInfo({ data: customer }));
    store.dispatch(fetchCartData());
  } catch (failure) {
    if (statusOf(failure) !== 401) onRetry(() => void completeRestoredSession());
    else if (isGuestUser()) signOut();
  }
}
