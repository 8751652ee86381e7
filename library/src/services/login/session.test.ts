import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { appNavigation } from '../../navigation';
import { answerDialog, openDialogs } from '../../platform/dialogs.web';
import { protectedStorage } from '../../platform/protectedStorage';
import { storage } from '../../platform/storage';
import { untilConfirmed } from '../../platform/unconfirmed';
import { isGuestUser } from '../../state/login';
import { restored, store } from '../../state/store';
import { endExpiredSession } from './session';

const kept = new Map<string, string>();
const navigate = vi.fn();
const guest = undefined;
const customer = 7;

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 2, 10, 23, 59) });
  kept.clear();
  vi.spyOn(protectedStorage, 'get').mockImplementation(async (key) => kept.get(key) ?? null);
  vi.spyOn(protectedStorage, 'remove').mockImplementation(async (key) => void kept.delete(key));
});
afterEach(() => navigate.mockClear());

const signedIn = { token: 'token', isGuest: false, alerts: 0, moves: [] };
const signedOut = { token: undefined, isGuest: true, alerts: 1, moves: [] };

test.each([
  ['a customer stays signed in on the last day of the session', customer, '10/03/2026', 'Discover', signedIn],
  ['a customer is signed out with an alert on the day after', customer, '09/03/2026', 'Discover', signedOut],
  [
    'a customer on a page of the account is signed out and led to the sign-in',
    customer,
    '09/03/2026',
    'MyDetailsPage',
    { ...signedOut, moves: ['Myaccount'] },
  ],
  [
    'the expired session stored for a guest is deleted without an alert',
    guest,
    '28/12/2025',
    'Discover',
    { ...signedOut, alerts: 0 },
  ],
  ['a session without an expiry date does not end', customer, '', 'Discover', signedIn],
] as const)('%s', async (_, id, lastDay, page, after) => {
  const { LoginReducer } = store.getState();
  store.dispatch(restored({ LoginReducer: { ...LoginReducer, logedInUserData: { id } } }));
  kept.set('userToken', 'token');
  await storage.set('expiryDate', lastDay);
  appNavigation.replace({ navigate, pageInFront: () => page });
  await untilConfirmed(endExpiredSession);
  expect(kept.get('userToken'), 'the token while an order is being placed').toBe('token');
  await endExpiredSession();
  await endExpiredSession();
  const alerts = openDialogs.get();
  expect(navigate).not.toHaveBeenCalled();
  for (const alert of alerts) answerDialog(alert, alert.buttons[0]);
  expect({
    token: kept.get('userToken'),
    isGuest: isGuestUser(),
    alerts: alerts.length,
    moves: navigate.mock.calls.flat(),
  }).toEqual(after);
});
