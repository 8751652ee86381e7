import { beforeEach, expect, test } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { loadGuestCartId } from '../../state/basket/cart';
import { getCartCard, hasDeclinedCard, OrviSignupDataForGuestAction } from '../../state/loyalty/member';
import { getLinkStatus } from '../../state/loyalty/status';
import { doLogout } from '../../state/session';
import { store } from '../../state/store';
import { setGuestCard, removeCartCard } from './cartCard';

const card = '6299010000000004';
let sandbox: ReturnType<typeof connectSandbox>;

/** Lets a guest with a bag join the programme. */
async function join() {
  store.dispatch(doLogout());
  const cart = await (await fetch('/_sandbox/carts', { method: 'POST', body: '{}' })).json();
  store.dispatch(loadGuestCartId({ data: cart.masked_quote_id }));
  store.dispatch(OrviSignupDataForGuestAction({ tkr_identifier_number: card }));
}
beforeEach(async () => {
  sandbox = connectSandbox();
  await join();
});
const sent = async () =>
  (await sandbox.received('set-loyalty-card')).map(
    ({ body }) => (body as { identifier_no: string }).identifier_no,
  );

test("a guest's card that could not be set on the cart is set by the next call, and not sent again after that", async () => {
  await sandbox.overrideResponse({ path: 'set-loyalty-card', status: 400, times: 1 });
  setGuestCard();
  await expect.poll(sent).toEqual([card]);
  await expect
    .poll(() => {
      setGuestCard();
      return getCartCard()?.tkr_identifier_number;
    })
    .toBe(card);
  setGuestCard();
  expect(await sent()).toEqual([card, card]);
});

test('"Not you?" removes the card from the cart, even while the card is still being set', async () => {
  setGuestCard();
  await removeCartCard();
  expect([getLinkStatus(), getCartCard(), await sent()]).toEqual(['none', undefined, [card, '']]);
  expect(hasDeclinedCard()).toBe(false); // The checkout still looks for the shopper's own card.
  await removeCartCard();
  expect(await sent()).toHaveLength(2);
});

test('"Not you?" removes a card that the shop has set, though its response was lost', async () => {
  await sandbox.overrideResponse({ path: 'set-loyalty-card', status: 504, isLate: true, times: 2 });
  setGuestCard();
  await expect.poll(sent).toEqual([card, card]);
  await removeCartCard();
  expect(await sent()).toEqual([card, card, '']);
});

test("a guest's card is set while the request for the previous guest's card is still running", async () => {
  await sandbox.overrideResponse({ path: 'set-loyalty-card', delay: 500, times: 1 });
  setGuestCard();
  await expect.poll(sent).toEqual([card]);
  await join();
  setGuestCard();
  await expect.poll(() => getCartCard()?.tkr_identifier_number, { timeout: 400 }).toBe(card);
});
