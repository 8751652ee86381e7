import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import type { CardType, SavedCard } from '../../domain/payments/cards';
import { events } from '../../events';
import { shownToast } from '../../platform/toast';
import { getUserToken, loginSuccess } from '../../state/login';
import { getCards, preferredCard, savedCardsOf } from '../../state/payments/cards';
import { doLogout } from '../../state/session';
import { store } from '../../state/store';
import { loadSavedCards, isUndoOffered, removeCard, restoreCards } from './savedCards';

let sandbox: ReturnType<typeof connectSandbox>;

beforeEach(async () => {
  sandbox = connectSandbox();
  const userToken = await sandbox.signIn();
  store.dispatch(
    loginSuccess({ userToken, id: 1, details: { email: 'layla@example.com' }, isSocialSignIn: false }),
  );
  await loadSavedCards();
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  store.dispatch(doLogout());
});

const shown = () => savedCardsOf(getCards())?.map(({ token_details }) => token_details.maskedCC);
const cardEndingIn = (digits: string) =>
  getCards().saved!.find(({ token_details }) => token_details.maskedCC === digits)!;

test('a removed card can be restored at first, and is deleted at its card service after seven seconds', async () => {
  removeCard(cardEndingIn('4242'));
  expect(shown()).toEqual(['0007', '4444']);
  await vi.advanceTimersByTimeAsync(5000);
  restoreCards();
  expect(shown()).toEqual(['4242', '0007', '4444']);
  await vi.advanceTimersByTimeAsync(8000);
  removeCard(cardEndingIn('4444'));
  expect(isUndoOffered.get()).toBe(true);
  vi.advanceTimersByTime(7000);
  expect([isUndoOffered.get(), getCards().saved!.length]).toEqual([false, 3]);
  await vi.waitFor(() => expect(getCards().saved).toHaveLength(2));
  const requests = await sandbox.received('deleteToken');
  expect(requests.map(({ path }) => path)).toEqual([expect.stringContaining('/checkoutcomupapi/')]);
});

test('without a choice, the newest saved card is used, or at the older card service the first in its list', () => {
  const [visa, mada, master] = getCards().saved!;
  const former = { ...master, public_hash: 'former', created_at: '2023-01-01 12:00:00' };
  const cards = { ...getCards(), settings: { ...getCards().settings, vault_enabled: true } };
  const preferred = (saved: SavedCard[], type: CardType) => preferredCard({ ...cards, saved }, type);
  expect(preferred([mada, visa], 'cards')).toBe(mada);
  expect(preferred([former, master], 'cards_upapi')).toBe(master);
});

test("if a removed card can't be deleted, it is shown again and a message gives the reason", async () => {
  await sandbox.overrideResponse({ path: 'deleteToken', status: 500, body: { message: 'Not today.' } });
  removeCard(cardEndingIn('4242'));
  await vi.advanceTimersByTimeAsync(8000);
  await vi.waitFor(() => expect(shown()).toEqual(['4242', '0007', '4444']));
  expect(shownToast.get()?.message).toBe('Not today.');
});

test('a card removed just before a sign-out is deleted with the token of the ended session', async () => {
  removeCard(cardEndingIn('4242'));
  const token = getUserToken();
  events.emit('sessionEnding', {});
  store.dispatch(doLogout());
  vi.useRealTimers();
  await vi.waitFor(async () => {
    const [request] = await sandbox.received('deleteToken');
    expect(request).toMatchObject({ status: 200, headers: { authorization: `Bearer ${token}` } });
  });
});
