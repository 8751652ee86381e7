import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { appNavigation } from '../../navigation';
import { protectedStorage } from '../../platform/protectedStorage';
import { storage } from '../../platform/storage';
import { isGuestUser } from '../../state/login';
import { restored, store } from '../../state/store';
import { endExpiredSession } from './session';

const kept = new Map<string, string>();
const navigate = vi.fn();

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 2, 10, 23, 59) });
  kept.clear();
  vi.spyOn(protectedStorage, 'get').mockImplementation(async (key) => kept.get(key) ?? null);
  vi.spyOn(protectedStorage, 'remove').mockImplementation(async (key) => void kept.delete(key));
  appNavigation.replace({ navigate });
});
afterEach(() => navigate.mockClear());

test.each([
  ['a shopper on the last day', 7, '10/03/2026', { token: 'token', isGuest: false, moves: 0 }],
  ['a shopper on the day after', 7, '09/03/2026', { token: undefined, isGuest: true, moves: 1 }],
  ['a guest with a kept session', undefined, '28/12/2025', { token: undefined, isGuest: true, moves: 0 }],
  ['a session without an end', 7, '', { token: 'token', isGuest: false, moves: 0 }],
])('%s', async (_, id, lastDay, after) => {
  const { LoginReducer } = store.getState();
  store.dispatch(restored({ LoginReducer: { ...LoginReducer, logedInUserData: { id } } }));
  kept.set('userToken', 'token');
  await storage.set('expiryDate', lastDay);
  await endExpiredSession();
  expect({ token: kept.get('userToken'), isGuest: isGuestUser(), moves: navigate.mock.calls.length }).toEqual(
    after,
  );
});
