import { expect, test } from 'vitest';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { layla, omar, Player, type PaymentChoice } from '../../../../sandbox/player';
import { problemsOf, finish } from '../../../../sandbox/player/outcome';
import type { MarketCode } from '../../domain/markets';

interface Purchase extends PaymentChoice {
  market: MarketCode;
  /** How many loyalty points the shopper spends. */
  points?: number;
}

/** What can happen at any moment between the press and the confirmation. */
const harms: Record<string, (player: Player) => unknown> = {
  'a call is lost': (player) => (player.mishap = 'call lost'),
  'a call comes late': (player) => (player.mishap = 'call late'),
  'the phone sends a call twice': (player) => (player.mishap = 'call repeated'),
  'an answer is lost': (player) => (player.mishap = 'answer lost'),
  'the network is gone': (player) => (player.hasNetwork = false),
  'the shop takes a minute for each order, and the gateway gives up': (player) => player.slowOrders(),
  'the app is closed': (player) => player.restart(),
  'the bag grows on another device': (player) =>
    player.canBagChangeElsewhere && player.addElsewhere(showcase.buyTwoGetOne.sku),
};

/**
 * Plays a purchase in which `harm` happens after `moment` calls of the app. The shopper then tries again, perhaps with
 * another payment method. Resolves with the faults in the end, or with undefined when the purchase has fewer calls.
 */
async function buy(
  { market, points, ...first }: Purchase,
  harm: string,
  moment: number,
  second: PaymentChoice = first,
) {
  const player = new Player(market);
  await player.begin(points ? layla : omar);
  player.goToCheckout();
  await player.advanceTime(3000);
  if (points) player.spend(points);
  player.choose(first);
  await player.advanceTime(3000);
  expect(player.isReady).toBe(true);

  player.complete();
  let callsLeft = await player.advanceTime(3000, moment);
  if (callsLeft && player.front === 'payment') {
    // The answer of the bank counts as a call, too: the harm can happen before it comes.
    player.answerBank('paid', callsLeft === 1 ? 2000 : 0);
    callsLeft = callsLeft === 1 ? 0 : await player.advanceTime(3000, callsLeft - 1);
  }
  if (callsLeft) return undefined;
  await harms[harm](player);
  await player.advanceTime(15_000);
  void player.reconnect();
  await player.advanceTime(15_000);
  const isOrdered = await finish(player, second, first);
  await player.advanceTime(60_000); // The shop may still be placing a second order.
  const orders = await player.orders();
  return [
    ...(isOrdered ? [] : ['the bag can not be ordered']),
    ...(orders.length === 1 ? [] : [`there are ${orders.length} orders`]),
    ...(await problemsOf(player)),
  ];
}

const madaCard = '4464 0400 0000 0007';
const asking = '4000 0000 0000 3220';

/** Takes a customer to the page on which a Saudi bank asks them to confirm the payment. */
async function openSaudiBankPage(customer: string, device?: Player['device']) {
  const player = new Player('sau', device);
  await player.begin(customer);
  await player.openCheckout({ code: 'checkout_com', card: madaCard });
  player.complete();
  await player.advanceTime(3000);
  return player;
}

test.each<[string, Purchase]>([
  ['cash', { market: 'are', code: 'cashondelivery' }],
  ['tabby', { market: 'are', code: 'tabby' }],
  ['the older KNET', { market: 'kwt', code: 'knet' }],
  ['a card whose bank asks for a confirmation', { market: 'are', code: 'checkout_com_upapi', card: asking }],
  ['a card of the older service', { market: 'sau', code: 'checkout_com', card: asking }],
  ['a Mada card', { market: 'sau', code: 'checkout_com', card: madaCard }],
  ['a saved card', { market: 'are', code: 'checkout_com_upapi' }],
  ['a card and points', { market: 'are', code: 'checkout_com_upapi', card: asking, points: 1000 }],
  ['KNET and points', { market: 'kwt', code: 'knet', points: 1000 }],
  ['points only', { market: 'are', code: 'tabby', points: 113 * 50 }],
])(
  'an interruption at any moment of a purchase with %s still leads to one order, which the shopper sees',
  async (_, choice) => {
    for (const harm of Object.keys(harms)) {
      for (const second of [undefined, { code: 'cashondelivery' }]) {
        let moment = 0;
        for (; moment < 99; moment++) {
          const faults = await buy(choice, harm, moment, second);
          if (!faults) break;
          expect(faults, `${harm} at moment ${moment}, then ${second?.code}`).toEqual([]);
        }
        expect(moment).toBeGreaterThan(1);
      }
    }
  },
  120_000,
);

test.each<[string, PaymentChoice]>([
  ['cash', { code: 'cashondelivery' }],
  ['tabby', { code: 'tabby' }],
  ['a card whose bank asks for a confirmation', { code: 'checkout_com_upapi', card: asking }],
])(
  'if a guest signs in in a second tab at any moment of a purchase with %s, one order is placed and confirmed',
  async (_, choice) => {
    for (const hasOtherBag of [false, true]) {
      for (let moment = 0; ; moment++) {
        const player = new Player('are', 'browser');
        await player.begin();
        if (hasOtherBag) await player.fillBag(omar);
        await player.open();
        await player.openCheckout(choice);
        player.complete();
        if (await player.advanceTime(3000, moment)) break;
        player.changeTab();
        void player.signIn(omar);
        await player.advanceTime(3000);
        player.changeTab();
        await player.advanceTime(3000);
        if (player.front === 'payment') player.answerBank('paid');
        await player.advanceTime(15_000);
        expect(player.front, `moment ${moment}`).toBe('confirmation');
        expect(await player.orders()).toHaveLength(1);
        expect(await problemsOf(player)).toEqual([]);
      }
    }
  },
);

test('if a guest signs in in a second tab while they pay in the first, they are told of an order for which the shop needs a minute', async () => {
  const player = new Player('are', 'browser');
  await player.begin();
  await player.openCheckout({ code: 'tabby' });
  player.complete();
  await player.advanceTime(3000);
  await player.open();
  void player.signIn(omar);
  await player.advanceTime(15_000);
  player.changeTab();
  await player.slowOrders();
  player.answerBank('paid');
  await player.advanceTime(120_000);
  expect([(await player.orders()).length, await problemsOf(player)]).toEqual([1, []]);
});

test('the bag of a guest who has left a payment page is merged after a sign-in during which the shop has failed', async () => {
  const player = new Player('are');
  await player.begin();
  await player.openCheckout({ code: 'tabby' });
  player.complete();
  await player.advanceTime(3000);
  player.goBack();
  player.goBack();
  await player.control('faults', 'POST', { path: 'guest-carts/[^/]+$', status: 500 });
  void player.signIn(omar);
  await player.advanceTime(15_000);
  await player.control('faults', 'DELETE');
  void player.app.reloadCart();
  await player.advanceTime(15_000);
  expect(player.app.getCartItems()).toHaveLength(1);
});

test('a refused order opens no payment page of the bag that a guest has left in another market: their bank would send a code', async () => {
  const player = new Player('are');
  await player.begin();
  await player.openCheckout({ code: 'checkout_com_upapi', card: asking });
  player.complete();
  await player.advanceTime(3000);
  player.goBack();
  player.goBack();
  player.enterMarket('bhr');
  await player.advanceTime(10_000);
  player.enterMarket('are');
  await player.advanceTime(200_000);
  const { openPages, addToBag } = player.app;
  void addToBag(showcase.plain.sku);
  await player.advanceTime(5000);
  await player.openCheckout({ code: 'cashondelivery' });
  await player.control('faults', 'POST', { ...ordering, status: 400 });
  let opened = 0;
  openPages.subscribe(() => opened++);
  player.complete();
  await player.advanceTime(200_000);
  expect([player.notices.length, opened]).toEqual([1, 0]);
});

test('an order that is paid minutes after its page was left is shown, even if the shop needs a minute for it', async () => {
  const player = new Player('are');
  await player.begin(omar);
  await player.openCheckout({ code: 'tabby' });
  player.complete();
  await player.advanceTime(3000);
  player.answerBank('paid', 200_000);
  player.goBack();
  await player.slowOrders();
  await player.advanceTime(400_000);
  expect([player.front, await problemsOf(player)]).toEqual(['confirmation', []]);
});

test.each<[string, (player: Player) => unknown]>([
  ['presses the button again', (player) => player.complete()],
  ['closes the app and opens it again', (player) => player.restart()],
  ['orders in a second tab', (player) => player.open()],
  ['signs in', (player) => void player.signIn(omar)],
])('while the shop is still placing an order, a guest who %s orders nothing twice', async (_, act) => {
  const player = new Player('are', 'browser');
  await player.begin();
  await player.openCheckout({ code: 'cashondelivery' });
  await player.control('carts/orders', 'PUT', 90_000);
  player.complete();
  await player.advanceTime(30_000);
  expect(player.notices).toMatchObject([{ text: player.app.t('order_unknown') }]);
  await act(player);
  await player.advanceTime(3000);
  expect(await finish(player, { code: 'cashondelivery' })).toBe(true);
  await player.advanceTime(130_000);
  expect(await player.orders()).toHaveLength(1);
  expect(await problemsOf(player)).toEqual([]);
});

test('a shopper whose network swallows the order and all that follows can go on after a minute and a half', async () => {
  const player = new Player('are');
  await player.begin();
  await player.openCheckout({ code: 'cashondelivery' });
  player.complete();
  await player.advanceTime(3000, 3); // Until the bag has been compared with the shop's.
  player.slow = { path: 'guest-carts', delay: 600_000 };
  await player.advanceTime(90_000);
  expect(player.notices).toMatchObject([{ text: player.app.t('order_unknown') }]);
  expect(await player.orders()).toHaveLength(1);
});

test('after minutes without a network, the order for an earlier payment with KNET is placed without a press', async () => {
  const player = new Player('kwt');
  await player.begin(omar);
  await player.openCheckout({ code: 'knet' });
  player.complete();
  await player.advanceTime(3000);
  player.answerBank('paid', 1000);
  player.hasNetwork = false;
  await player.restart(2000);
  await player.advanceTime(300_000);
  expect(await player.orders()).toEqual([]);
  void player.reconnect();
  await player.advanceTime(30_000);
  expect([player.front, await problemsOf(player)]).toEqual(['confirmation', []]);
});

test.each(['android', 'ios'] as const)(
  'if the network is lost while a Saudi bank confirms a payment, its order is placed when the network is back (%s)',
  async (device) => {
    const player = await openSaudiBankPage(omar, device);
    player.answerBank('paid', 1000);
    player.hasNetwork = false;
    await player.advanceTime(30_000);
    if (device === 'ios') player.goBack(); // An iPhone goes on showing the last page.
    void player.reconnect();
    await player.advanceTime(15_000);
    expect([player.front, await problemsOf(player)]).toEqual(['confirmation', []]);
  },
);

test.each<[string, (player: Player) => unknown]>([
  ['completes the purchase', (player) => player.complete()],
  ['spends points', (player) => player.spend(1000)],
])(
  'if the connection to a Saudi bank breaks just after the payment, a shopper who then %s and says that they have not paid pays only once',
  async (_, press) => {
    const player = await openSaudiBankPage(layla);
    player.answerBank('paid', 0, true);
    await player.advanceTime(1000);
    await press(player);
    await player.advanceTime(1000);
    player.answer(0);
    await player.advanceTime(15_000);
    expect([player.front, await problemsOf(player)]).toEqual(['confirmation', []]);
  },
);

test('if a Saudi bank charges the shopper only after the connection has broken and they have said that they have not paid, the order is placed', async () => {
  const player = await openSaudiBankPage(omar);
  player.answerBank('paid', 6000);
  player.app.handlePageFailure(player.app.visitedPage()!.url);
  await player.advanceTime(1000);
  player.complete();
  await player.advanceTime(1000);
  player.answer(0);
  await player.advanceTime(3000);
  player.goBack();
  await player.advanceTime(60_000);
  expect([player.front, await problemsOf(player)]).toEqual(['confirmation', []]);
});

test('if the connection to a Saudi bank breaks on an iPhone, and the shopper confirms in the app of the bank after they have left the page, the order is placed', async () => {
  const player = await openSaudiBankPage(omar, 'ios');
  player.app.handlePageFailure(player.app.visitedPage()!.url, true);
  player.answerBank('paid', 20_000);
  player.goBack();
  await player.advanceTime(60_000);
  expect([player.front, await problemsOf(player)]).toEqual(['confirmation', []]);
});

async function returnToPaymentPage(player: Player) {
  player.complete();
  await player.advanceTime(1000);
  player.answer(-1);
  await player.advanceTime(1000);
}

test('if the connection to a Saudi bank breaks on an iPhone just after the payment, and the shopper returns to the page, the order is placed at once', async () => {
  const player = await openSaudiBankPage(omar, 'ios');
  player.answerBank('paid', 0, true);
  await player.advanceTime(1000);
  player.goBack();
  await player.advanceTime(1000);
  await returnToPaymentPage(player);
  expect([player.front, await problemsOf(player)]).toEqual(['confirmation', []]);
});

// A bank may send another code each time its page is opened.
test.each<[string, Player['device'], (player: Player) => unknown]>([
  [
    'the shopper has returned to it after its connection had broken',
    'browser',
    async (player) => {
      player.app.handlePageFailure(player.app.visitedPage()!.url);
      await player.advanceTime(2000);
      await returnToPaymentPage(player);
    },
  ],
  [
    'it has gone on after its connection had broken',
    'ios',
    ({ app }) => {
      const { url } = app.visitedPage()!;
      app.handlePageFailure(url, true);
      app.handlePageAddress(url, url);
    },
  ],
  [
    'a hidden copy of it could not be loaded',
    'browser',
    ({ app }) => {
      void app.openHiddenPage({ ...app.visitedPage()!, method: 'checkout_com' });
      app.handlePageFailure(app.openPages.get()[1].id);
    },
  ],
])('the page of a Saudi bank is not opened again if %s', async (_, device, act) => {
  const player = await openSaudiBankPage(omar, device);
  await act(player);
  const { openPages } = player.app;
  const [{ url }] = openPages.get();
  const opened = new Set([url]);
  openPages.subscribe(() => openPages.get().forEach(({ id }) => opened.add(id)));
  player.goBack();
  await player.advanceTime(60_000);
  expect([...opened]).toEqual([url]);
});

test('a shopper who was declined, and then pays on the same page while its connection breaks, does not read that the payment was declined', async () => {
  const player = new Player('kwt');
  await player.begin(omar);
  await player.openCheckout({ code: 'knet' });
  player.complete();
  await player.advanceTime(3000);
  player.answerBank('declined');
  await player.advanceTime(1000);
  player.answerBank('paid', 1000);
  player.hasNetwork = false; // The app can't ask KNET, either.
  await player.advanceTime(15_000);
  void player.reconnect();
  await player.advanceTime(60_000);
  expect([player.front, await problemsOf(player)]).toEqual(['confirmation', []]);
});

test("a guest who is to look for the shop's e-mail is told so at each start of the app, in one tab, until they have read it", async () => {
  const player = new Player('are', 'browser');
  await player.begin();
  await player.openCheckout({ code: 'tabby' });
  player.complete();
  await player.advanceTime(3000);
  player.answerBank('paid', 1000);
  const titles: unknown[] = [];
  for (let start = 0; start < 3; start++) {
    await player.restart(2000);
    await player.advanceTime(15_000);
    titles.push(player.dialog?.title);
  }
  await player.open();
  await player.advanceTime(15_000);
  titles.push(player.dialog?.title);
  player.changeTab();
  player.answer(0);
  await player.advanceTime(15_000);
  titles.push(player.dialog?.title);
  await player.restart();
  await player.advanceTime(15_000);
  titles.push(player.dialog?.title);
  const text = player.app.t('order_look_for_email');
  expect(titles).toEqual([text, text, text, undefined, undefined, undefined]);
  expect(await problemsOf(player)).toEqual([]);
});

const ordering = { path: '/order$', method: 'PUT', times: 1 };
const cash = { code: 'cashondelivery' };

/** The bank needs five seconds to confirm the payment, and the shopper chooses another way to pay meanwhile. */
async function payLate(player: Player) {
  player.answerBank('paid', 5000);
  player.goBack();
  player.choose(cash);
  await player.advanceTime(4999);
}

/** The shop fails to place the order, and the shopper chooses another way to pay. Ends when the app looks for it. */
async function loseOrder(player: Player) {
  await player.control('faults', 'POST', { ...ordering, status: 500 });
  player.answerBank('paid');
  await player.advanceTime(3000);
  player.choose(cash);
  await player.advanceTime(3000);
  await player.advanceTime(10_000, 0);
}

test.each<[string, typeof payLate, boolean]>([
  ['the app places the order in the background', payLate, false],
  ['the shopper presses the button again', payLate, true],
  ['the shopper presses the button during the search for its order', loseOrder, true],
])(
  'if the shop refuses an earlier payment while %s, the next press orders by the method on the page',
  async (_, pay, isPressed) => {
    const player = await openSaudiBankPage(omar);
    await pay(player);
    const body = { message: 'Transaction has been declined.' };
    await player.control('faults', 'POST', { ...ordering, status: 400, body });
    if (isPressed) player.complete();
    await player.advanceTime(3000);
    player.answer(0);
    await player.advanceTime(3000);
    expect(player.isReady).toBe(true);
    player.complete();
    await player.advanceTime(3000);
    expect(await player.orders()).toMatchObject([{ payment: 'cashondelivery' }]);
  },
);

test("the checkout doesn't wait for a slow list of orders, which still helps to find an order with a lost response", async () => {
  const player = new Player('are');
  await player.begin(omar);
  player.slow = { path: 'user/orders', delay: 12_000 };
  player.goToCheckout();
  await player.advanceTime(6000);
  player.choose(cash);
  await player.advanceTime(1000);
  expect(player.isReady).toBe(true);
  await player.control('faults', 'POST', { ...ordering, status: 504, isLate: true });
  player.complete();
  await player.advanceTime(1000);
  const [{ id }] = await player.orders();
  expect(await finish(player, cash)).toBe(true);
  expect(player.confirmed).toMatchObject([{ orderId: id }]);
  expect(await problemsOf(player)).toEqual([]);
});

test.each([false, true])(
  "a store agent's cart is opened only after the running payment; payment page left: %s",
  async (isLeft) => {
    const player = new Player('are');
    await player.begin(omar);
    await player.openCheckout({ code: 'checkout_com_upapi', card: asking });
    player.complete();
    await player.advanceTime(3000);
    if (isLeft) player.goBack();
    await player.advanceTime(3000);
    player.openAgentsBag();
    await player.advanceTime(3000);
    if (isLeft) player.answer(-1); // Back to the payment
    await player.advanceTime(3000);
    player.answerBank('paid');
    await player.advanceTime(9000);
    const [payment] = await player.payments();
    expect([payment.order, player.front]).toEqual([player.confirmed[0]?.orderId, 'confirmation']);
    expect(player.app.getCartItems()).toHaveLength(2);
  },
);

test('when the bank declines a payment after the shopper has left its page, the checkout says that nothing was ordered', async () => {
  const player = new Player('are');
  await player.begin(omar);
  await player.openCheckout({ code: 'checkout_com_upapi', card: asking });
  player.complete();
  await player.advanceTime(3000);
  player.answerBank('declined', 6000);
  player.goBack();
  await player.advanceTime(4000);
  expect(player.app.getCheckout().refusal).toEqual({ key: 'payment_page_left' });
  await player.advanceTime(6000);
  expect(player.app.getCheckout().refusal).toEqual({ key: 'order_not_placed' });
});

test('the checkout still says why a payment has failed after the network was lost on the page of the bank', async () => {
  const player = new Player('are');
  await player.begin(omar);
  await player.openCheckout({ code: 'checkout_com_upapi', card: asking });
  player.complete();
  await player.advanceTime(3000);
  player.hasNetwork = false;
  void player.reconnect();
  player.answerBank('declined');
  await player.advanceTime(15_000);
  expect(player.app.getCheckout().refusal).toEqual({ message: player.app.t('transaction_failed') });
});

test('once the shop has refused an order that was paid before, the checkout no longer says that nothing will be charged again', async () => {
  const player = await openSaudiBankPage(omar);
  await player.control('faults', 'POST', { ...ordering, status: 500 });
  await player.control('faults', 'POST', { ...ordering, status: 400, body: { message: 'Not today' } });
  player.answerBank('paid');
  await player.advanceTime(5000);
  expect(player.app.getCheckout().refusal).toEqual({ key: 'payment_made' });
  await player.advanceTime(15_000);
  expect(player.dialog?.title).toBe(player.app.t('payment_unusable'));
  expect(player.app.getCheckout().refusal).toBeUndefined();
});

test('once a payment can not be used because the order is to be collected now, the points no longer say that nothing will be charged again', async () => {
  const player = new Player('sau');
  await player.begin(layla);
  await player.openCheckout({ code: 'checkout_com', card: madaCard });
  player.spend(1000);
  await player.advanceTime(3000);
  player.complete();
  await player.advanceTime(3000);
  player.answerBank('paid', 0, true);
  await player.advanceTime(500);
  await player.switchDelivery();
  await player.advanceTime(1000);
  player.answer(0);
  await player.advanceTime(3000);
  expect(player.app.getCheckout().pointsFailure).toBe(player.app.t('payment_made'));
  await player.advanceTime(15_000);
  expect(player.dialog?.title).toBe(player.app.t('payment_unusable'));
  expect(player.app.getCheckout().pointsFailure).toBeUndefined();
});

test('while KNET does not answer, a shopper who says that they have not paid can take the points off', async () => {
  const player = new Player('kwt');
  await player.begin(layla);
  await player.openCheckout({ code: 'knet' });
  player.spend(1000);
  await player.advanceTime(3000);
  player.complete();
  await player.advanceTime(3000);
  await player.control('faults', 'POST', { path: 'knet/finalize', status: 500 });
  player.answerBank('paid');
  await player.advanceTime(3000);
  player.spend(0);
  await player.advanceTime(3000);
  player.answer(0);
  await player.advanceTime(3000);
  expect(player.app.splitTotal(player.app.getCartTotal()!).byPoints).toBe(0);
});

test("before a store agent's cart is opened, the shopper cannot return to a payment page that asks for an old amount", async () => {
  const player = new Player('are');
  await player.begin(omar);
  await player.openCheckout({ code: 'checkout_com_upapi', card: asking });
  player.complete();
  await player.advanceTime(3000);
  player.goBack();
  await player.advanceTime(3000);
  await player.addElsewhere(showcase.buyTwoGetOne.sku);
  player.openAgentsBag();
  await player.advanceTime(3000);
  expect(player.dialog?.buttons.at(-1)?.text).toBe(player.app.t('cancel'));
});
