import { expect, test } from 'vitest';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { stores } from '../../../../sandbox/delivery/stores';
import { layla, omar, Player, type PaymentChoice } from '../../../../sandbox/player';
import { problemsOf, finish } from '../../../../sandbox/player/outcome';
import { storiesOf, TIME_FOR_MANY, type Step } from '../../../../sandbox/player/stories';
import type { MarketCode } from '../../domain/markets';

// Plays stories of what shoppers, banks and networks do while something is bought.

const visa = '4242 4242 4242 4242';
const cardWithConfirmation = '4000 0000 0000 3220';
const cash: PaymentChoice = { code: 'cashondelivery' };
const card: PaymentChoice = { code: 'checkout_com_upapi', card: cardWithConfirmation };
const olderCard: PaymentChoice = { code: 'checkout_com', card: cardWithConfirmation };
const mada: PaymentChoice = { code: 'checkout_com', card: '4464 0400 0000 0007' };
const savedCard: PaymentChoice = { code: 'checkout_com_upapi' };
const tabby: PaymentChoice = { code: 'tabby' };
const knet: PaymentChoice = { code: 'knet' };
const applePay: PaymentChoice = { code: 'checkout_com_upapi_applepay' };

interface Setting {
  market: MarketCode;
  choice: PaymentChoice;
  otherChoice: PaymentChoice;
  /** Missing for a guest. */
  customer?: string;
  device?: Player['device'];
}

const settings: Setting[] = [
  { market: 'are', customer: omar, choice: card, otherChoice: cash },
  { market: 'are', choice: card, otherChoice: cash },
  { market: 'kwt', customer: omar, choice: knet, otherChoice: cash },
  { market: 'kwt', choice: { code: 'checkout_com_upapi_knet' }, otherChoice: cash },
  { market: 'sau', customer: omar, choice: olderCard, otherChoice: mada },
  { market: 'sau', choice: mada, otherChoice: cash },
  { market: 'are', customer: omar, choice: tabby, otherChoice: savedCard },
  { market: 'are', choice: cash, otherChoice: card },
  { market: 'kwt', customer: layla, choice: knet, otherChoice: cash },
  { market: 'are', customer: omar, choice: applePay, otherChoice: tabby, device: 'ios' },
  { market: 'sau', choice: { code: 'checkout_com_applepay' }, otherChoice: mada, device: 'ios' },
  { market: 'are', choice: { code: 'postpay' }, otherChoice: tabby },
  { market: 'are', choice: card, otherChoice: cash, device: 'browser' },
  { market: 'qat', customer: omar, choice: { code: 'checkout_com_upapi_qpay' }, otherChoice: card },
  { market: 'bhr', choice: { code: 'checkout_com_upapi_benefitpay' }, otherChoice: card },
  { market: 'egy', customer: omar, choice: card, otherChoice: cash },
  { market: 'are', choice: tabby, otherChoice: card, device: 'browser' },
  { market: 'kwt', customer: omar, choice: knet, otherChoice: cash, device: 'browser' },
];
const [
  hisCard,
  guestsCard,
  hisKnet,
  guestsKnet,
  hisOlderCard,
  guestsMada,
  hisTabby,
  guestsCash,
  herKnet,
  hisApplePay,
  guestsApplePay,
  guestsPostpay,
  guestsCardInBrowser,
] = settings;

const HOUR = 60 * 60 * 1000;

type Condition = (player: Player) => unknown;

const always = () => true;
const isOn =
  (...screens: Player['front'][]) =>
  ({ dialog, front }: Player) =>
    !dialog && screens.includes(front);
const isGuest = ({ app }: Player) => app.isGuestUser();
const hasPoints = ({ app }: Player) => (app.getMember().tkr_points ?? 0) > 0;
const hasFastOrders = (player: Player) => !player.hasSlowOrders;
const canBagChangeElsewhere = (player: Player) => player.canBagChangeElsewhere;
const both =
  (...conditions: Condition[]): Condition =>
  (player) =>
    conditions.every((holds) => holds(player));

const fails =
  (path: string, fault: object = {}) =>
  (player: Player) =>
    player.control('faults', 'POST', { path, status: 500, ...fault });
const soldOut = { message: 'Some of the products are out of stock.' };
const storeIn = (market: MarketCode) => stores.find((store) => store.market === market)!.code;

const steps: Record<string, Step<Setting>> = {
  'goes to the checkout': [
    9,
    both(isOn('shop'), ({ app }) => app.getCartItems().length),
    (player) => player.goToCheckout(),
  ],
  'presses Complete': [20, both(isOn('checkout'), (player) => player.isReady), (player) => player.complete()],
  'chooses how to pay': [4, isOn('checkout'), (player, { choice }) => player.choose(choice)],
  'chooses another way to pay': [
    3,
    isOn('checkout'),
    (player, { otherChoice }) => player.choose(otherChoice),
  ],
  // A guest who collects an order has to type a billing address, too.
  'switches between delivery and collection': [
    2,
    both(isOn('checkout'), ({ customer }) => customer),
    (player) => player.switchDelivery(),
  ],
  'tries again': [2, isOn('checkout'), (player) => player.tryAgain()],
  'goes back': [4, isOn('checkout', 'payment', 'confirmation'), (player) => player.goBack()],
  'pays there': [6, isOn('payment'), (player) => player.answerBank('paid')],
  'pays there, which takes 12 seconds': [9, isOn('payment'), (player) => player.answerBank('paid', 12_000)],
  'is declined there': [2, isOn('payment'), (player) => player.answerBank('declined')],
  'presses the first button': [9, ({ dialog }) => dialog, (player) => player.answer(0)],
  'presses the last button': [9, ({ dialog }) => dialog, (player) => player.answer(-1)],
  'adds a product': [1, isOn('shop'), ({ app }) => void app.addToBag(showcase.plain.sku)],
  "opens the link to an agent's bag": [0.5, ({ dialog }) => !dialog, (player) => player.openAgentsBag()],
  'empties the bag': [0.5, isOn('shop'), ({ app }) => app.getCartItems().forEach(app.removeLine)],
  'signs in': [3, both(isOn('shop', 'checkout'), isGuest), (player) => void player.signIn(omar)],
  'hands the phone to Layla, who signs in': [
    1,
    both(isOn('shop'), isGuest),
    async (player, { choice }) => {
      if (!player.shoppers.has(layla)) {
        await player.fillBag(layla);
        await player.deliverElsewhere(choice, undefined, layla);
      }
      void player.signIn(layla);
    },
  ],
  'signs out': [1, both(isOn('shop'), (player) => !isGuest(player)), (player) => player.signOut()],
  'closes the app and opens it again': [3, always, (player) => player.restart()],
  'opens a second tab': [
    4,
    ({ device, hasTwoTabs }) => device === 'browser' && !hasTwoTabs,
    (player) => player.open(),
  ],
  'looks at the other tab': [6, ({ hasTwoTabs }) => hasTwoTabs, (player) => player.changeTab()],
  'goes shopping in Bahrain': [1, isOn('shop', 'confirmation'), (player) => player.enterMarket('bhr')],
  'comes back from Bahrain': [
    9,
    ({ app }) => app.getSelectedMarket() === 'bhr',
    (player, { market }) => player.enterMarket(market),
  ],
  'waits a minute': [2, always, (player) => player.advanceTime(60_000)],
  'comes back after some hours': [1, always, (player) => player.restart(5 * HOUR)],
  'comes back after two days': [1, always, (player) => player.restart(48 * HOUR)],
  // The app counts the minutes of a slow order with this clock.
  'sets the slow clock right': [0.5, hasFastOrders, (player) => player.shiftClock(24 * HOUR)],
  'sets the fast clock right': [0.5, hasFastOrders, (player) => player.shiftClock(-24 * HOUR)],
  'spends points': [4, both(isOn('checkout'), hasPoints), (player) => player.spend(50)],
  'wants the points back': [3, both(isOn('checkout'), hasPoints), (player) => player.spend(0)],

  'the bag grows on another device': [
    1,
    canBagChangeElsewhere,
    (player) => player.addElsewhere(showcase.buyTwoGetOne.sku),
  ],
  'another address is chosen on another device': [
    1,
    canBagChangeElsewhere,
    (player, { choice }) => player.deliverElsewhere(choice),
  ],
  'a store is chosen on another device': [
    1,
    canBagChangeElsewhere,
    (player, { choice, market }) => player.deliverElsewhere(choice, storeIn(market)),
  ],
  'the session ends': [1, always, (player) => player.control('sessions', 'DELETE')],
  'the bag expires': [0.5, always, (player) => player.expireBag()],
  'a product sells out': [0.5, always, fails('/order$', { method: 'PUT', status: 400, body: soldOut })],

  'the next call is lost': [1, always, (player) => (player.mishap = 'call lost')],
  'the next call comes late': [1, always, (player) => (player.mishap = 'call late')],
  'the next answer is lost': [2, always, (player) => (player.mishap = 'answer lost')],
  'the next answer comes late': [1, always, (player) => (player.mishap = 'answer late')],
  'the next call is refused with 200': [1, always, (player) => (player.mishap = 'refused with 200')],
  'the next answer is nonsense with 200': [1, always, (player) => (player.mishap = 'nonsense with 200')],
  'the network is gone': [1, always, (player) => (player.hasNetwork = false)],
  'the network is back': [5, ({ hasNetwork }) => !hasNetwork, (player) => void player.reconnect()],
  'orders take a minute': [1, always, (player) => player.slowOrders()],
  'orders fail for good': [0.5, always, fails('/order$', { method: 'PUT' })],
  'KNET fails for good': [0.5, always, fails('knet/finalize')],
  'the list of orders fails for good': [0.5, always, fails('user/orders')],
  'confirmations fail for good': [0.5, always, fails('V1/orders/')],
};

/** Opens the checkout and chooses the way to pay. */
async function begin({ market, customer, choice, device }: Setting) {
  const player = new Player(market, device);
  await player.begin(customer);
  await player.openCheckout(choice);
  return player;
}

/** Looks at the other tab, if there is one: an alert may be open there. */
async function seeOtherTab(player: Player) {
  if (!player.hasTwoTabs) return;
  player.changeTab();
  await player.advanceTime(3000);
  if (player.front === 'payment') player.goBack(); // The bag has been paid since.
  await finish(player, cash);
}

/** Ends all faults, and lets each shopper come back and order what is in their bag. Returns what is wrong then. */
async function end(player: Player, { market, choice }: Setting, story: string[]) {
  const faults: string[] = [];
  player.mishap = undefined;
  await player.control('carts/orders', 'PUT', 0);
  void player.reconnect();
  await player.advanceTime(15_000);
  const isHere = () => player.app.getSelectedMarket() === market;
  const has = (step: string) => story.some((scene) => scene.startsWith(step));
  const canOrder = async () => {
    // Points stay on a bag that has been paid with them, and can't be combined with cash on delivery.
    const hasUnusedPayment = (await player.payments()).some(({ order }) => !order);
    if (await finish(player, cash, ...(hasUnusedPayment ? [choice] : []))) return true;
    if (!has('the list of orders fails')) return false;
    // Nobody knows whether the bag was ordered: the shopper fills another one.
    void player.app.addToBag(showcase.plain.sku);
    await player.advanceTime(15_000);
    return finish(player, cash);
  };
  const isClosed = has('a product sells out') || has('orders fail');
  if (isHere() && !isClosed && !(await canOrder())) faults.push('what fails keeps the shopper from ordering');

  await player.control('faults', 'DELETE');
  // After long failures or more than a day, the app checks a payment again only at its next start.
  const isOld = story.some((scene) => /for good|hours|days|clock/.test(scene));
  if (isOld) await player.restart();
  if (!isHere()) player.enterMarket(market);
  await seeOtherTab(player);
  await player.advanceTime(120_000);
  // Twice, since a session may turn out to have ended.
  for (const shopper of [...player.shoppers, ...player.shoppers]) {
    if (player.customer !== shopper) {
      if (player.customer) player.signOut();
      if (shopper) void player.signIn(shopper);
      await player.advanceTime(15_000);
      if (isOld) {
        await player.restart();
        await player.advanceTime(15_000);
      }
    }
    if (!(await finish(player, choice))) faults.push('the bag can not be ordered');
  }
  await seeOtherTab(player);
  faults.push(...(await problemsOf(player)));
  // Each start opens the confirmation of one order that was not seen yet.
  for (let start = 0; start < 3 && !faults.length; start++) {
    await player.restart();
    await player.advanceTime(120_000);
    await finish(player, choice);
    const left = await problemsOf(player, true);
    if (!left.length) break;
    if (start === 2) faults.push(...left.map((fault) => `after a restart: ${fault}`));
  }
  return faults;
}

const { play, playMany } = storiesOf({
  steps,
  begin,
  end,
  titleOf: ({ customer, choice }: Setting) => `${customer ?? 'a guest'} pays by ${choice.code}`,
});

test(
  'in generated purchases each payment pays an order that the shopper agreed to and saw, or a refund is offered',
  () => playMany(settings),
  TIME_FOR_MANY,
);

// After "(2 calls)" the next step follows after two requests of the app, otherwise after three seconds.
test.each<[string, Setting, string[]]>([
  [
    'a bank that takes long, while the shopper pays on a second page',
    guestsCard,
    [
      'presses Complete',
      'pays there, which takes 12 seconds',
      'goes back',
      'presses Complete',
      'presses the first button',
      'pays there',
    ],
  ],
  [
    'the app closed while the bank works',
    hisCard,
    ['presses Complete', 'pays there, which takes 12 seconds', 'closes the app and opens it again'],
  ],
  [
    'a change of the market while the bank works',
    hisCard,
    [
      'presses Complete',
      'pays there, which takes 12 seconds',
      'goes back',
      'goes back',
      'goes shopping in Bahrain',
    ],
  ],
  [
    'a sign-in after an order without an answer',
    guestsCard,
    ['presses Complete', 'the next answer is lost', 'pays there', 'signs in'],
  ],
  [
    'a bag that has grown on another device and is reloaded when the shopper orders',
    hisCard,
    [
      'the bag grows on another device',
      'the network is gone',
      'the network is back (0 calls)',
      'presses Complete',
    ],
  ],
  [
    'a sign-out before the confirmation was loaded',
    hisCard,
    [
      'confirmations fail for good',
      'presses Complete',
      'pays there',
      'goes back',
      'signs out',
      'closes the app and opens it again',
    ],
  ],
  [
    'another address, chosen elsewhere',
    hisCard,
    ['another address is chosen on another device', 'presses Complete'],
  ],
  ['a store, chosen elsewhere', hisCard, ['a store is chosen on another device', 'presses Complete']],
  [
    'a product that sells out while the bank works',
    hisCard,
    ['presses Complete', 'a product sells out', 'pays there', 'goes back', 'empties the bag'],
  ],
  [
    'a store, chosen elsewhere once more while the checkout sends its address,',
    hisApplePay,
    [
      'a store is chosen on another device',
      'presses Complete (4 calls)',
      'the next answer is nonsense with 200 (6 calls)',
      'a store is chosen on another device (0 calls)',
    ],
  ],
  ['a session that ends at the bank', hisCard, ['presses Complete', 'the session ends', 'pays there']],
  ['KNET failing after a payment there', hisKnet, ['presses Complete', 'goes back', 'KNET fails for good']],
  [
    'a bag emptied while KNET fails',
    hisKnet,
    [
      'presses Complete',
      'pays there, which takes 12 seconds',
      'KNET fails for good',
      'goes back',
      'goes back',
      'a store is chosen on another device',
      'empties the bag',
    ],
  ],
  [
    'a bag that expires before its payment could be used',
    hisCard,
    ['presses Complete', 'the next call comes late', 'pays there', 'the bag expires'],
  ],
  [
    'a session that ends after a payment page',
    hisCard,
    ['presses Complete', 'goes back', 'the session ends'],
  ],
  [
    'a product added just before a change of the market',
    guestsCard,
    ['goes back', 'goes shopping in Bahrain', 'adds a product (0 calls)', 'comes back from Bahrain'],
  ],
  [
    'a response lost while the app orders in the background, before the bag expires',
    guestsMada,
    [
      'a product sells out (0 calls)',
      'presses Complete (5 calls)',
      'confirmations fail for good (8 calls)',
      'pays there',
      'closes the app and opens it again (8 calls)',
      'the next answer is lost',
      'the bag expires (0 calls)',
    ],
  ],
  [
    'another bag, begun on another device while it is unknown whether the first was ordered',
    hisOlderCard,
    [
      'presses Complete (0 calls)',
      'goes back (3 calls)',
      'waits a minute',
      'the list of orders fails for good',
      'the bag expires (0 calls)',
      'the bag grows on another device (1 calls)',
    ],
  ],
  [
    'a failed sign-in that closes the payment page',
    guestsKnet,
    ['presses Complete (0 calls)', 'signs in (4 calls)', 'the session ends (6 calls)'],
  ],
  [
    'an order that the payment page reports while the bag seems to have expired',
    guestsKnet,
    [
      'presses Complete',
      'pays there, which takes 12 seconds',
      'pays there, which takes 12 seconds',
      'goes back',
      'chooses another way to pay (1 calls)',
      'the next answer is lost',
    ],
  ],
  [
    'a bag that is gone while nobody knows whether it was ordered',
    guestsCash,
    [
      'presses Complete (2 calls)',
      'the next answer is lost (1 calls)',
      'the next answer is lost',
      'chooses another way to pay (1 calls)',
      'the next answer is lost',
    ],
  ],
  [
    'a bag that expires after an order that the shop never received',
    hisKnet,
    [
      'presses Complete',
      'pays there (4 calls)',
      'the next call is lost (1 calls)',
      'the bag expires (0 calls)',
      'the next answer is lost',
      'waits a minute',
    ],
  ],
  [
    'a bag that expires while nobody can tell whether it was ordered',
    hisTabby,
    ['presses Complete', 'the list of orders fails for good', 'the bag expires', 'goes back'],
  ],
  [
    'a lost answer to a paid order, which nobody can find while the shopper orders another bag,',
    hisOlderCard,
    [
      'presses Complete',
      'pays there (3 calls)',
      'the next answer is lost (1 calls)',
      'the list of orders fails for good',
    ],
  ],
  [
    'a cash order while KNET does not say whether the earlier payment was made',
    hisKnet,
    [
      'presses Complete (2 calls)',
      'chooses another way to pay',
      'pays there (4 calls)',
      'the next call comes late',
      'KNET fails for good',
    ],
  ],
  [
    'KNET failing for days after a payment',
    hisKnet,
    [
      'presses Complete',
      'pays there, which takes 12 seconds',
      'KNET fails for good',
      'comes back after two days',
    ],
  ],
  [
    'a phone without a network for days after a payment',
    hisCard,
    [
      'presses Complete',
      'pays there, which takes 12 seconds',
      'the network is gone',
      'comes back after two days',
    ],
  ],
  [
    'a sign-in after a payment page was left',
    guestsCard,
    ['presses Complete', 'goes back', 'goes back', 'signs in'],
  ],
  [
    'a sign-in after an order that failed',
    guestsCash,
    ['orders fail for good', 'presses Complete', 'signs in'],
  ],
  [
    'a sign-in after a paid order that failed',
    guestsCard,
    ['orders fail for good', 'presses Complete', 'pays there', 'signs in'],
  ],
  [
    'a sign-in in another market after a paid order that failed',
    guestsCard,
    [
      'orders fail for good',
      'presses Complete',
      'pays there',
      'goes back',
      'goes shopping in Bahrain',
      'signs in',
      'comes back from Bahrain',
    ],
  ],
  [
    'a second try on a payment page that has declined the first',
    hisKnet,
    ['presses Complete', 'is declined there', 'pays there, which takes 12 seconds', 'goes back'],
  ],
  [
    'points taken back after a payment page was left',
    herKnet,
    [
      'spends points',
      'presses Complete',
      'goes back',
      'wants the points back',
      'presses the first button',
      'chooses another way to pay',
      'presses Complete',
    ],
  ],
  [
    'another address, chosen elsewhere before a late payment for a bag with points',
    herKnet,
    [
      'spends points',
      'presses Complete',
      'another address is chosen on another device (7 calls)',
      'pays there, which takes 12 seconds',
      'goes back',
    ],
  ],
  [
    'a sign-out while the card service is slow',
    { market: 'sau', customer: omar, choice: { code: 'checkout_com', card: visa }, otherChoice: mada },
    [
      'presses Complete (3 calls)',
      'the next answer comes late (1 calls)',
      'goes back (0 calls)',
      'signs out (0 calls)',
      'hands the phone to Layla, who signs in',
      'waits a minute',
    ],
  ],
  [
    'a bag that is still loading when it has been ordered',
    guestsCard,
    [
      'presses Complete',
      'pays there, which takes 12 seconds (1 calls)',
      'the next answer comes late',
      'comes back after two days (6 calls)',
    ],
  ],
  [
    'a sign-in while the order is being sent',
    guestsApplePay,
    ['presses Complete (2 calls)', 'signs in (0 calls)'],
  ],
  [
    'a sign-in that ends in the checkout, before the bags are merged,',
    guestsApplePay,
    [
      'closes the app and opens it again',
      'signs in (1 calls)',
      'goes to the checkout (5 calls)',
      'the next call comes late',
    ],
  ],
  [
    'a bag that is still loading in a second tab when the first one has ordered it',
    guestsCardInBrowser,
    [
      'presses Complete',
      'pays there, which takes 12 seconds',
      'the next answer comes late',
      'opens a second tab',
    ],
  ],
  [
    "a payment that ends while the second tab asks about it, before opening an agent's bag",
    { market: 'are', choice: tabby, otherChoice: card, device: 'browser' },
    [
      'presses Complete',
      'pays there, which takes 12 seconds',
      'the session ends (4 calls)',
      'opens a second tab',
      "opens the link to an agent's bag (1 calls)",
      'presses the last button',
    ],
  ],
  [
    'a payment that ends while the first tab asks about it, and the second one orders',
    { market: 'are', choice: tabby, otherChoice: card, device: 'browser' },
    ['presses Complete', 'goes back', 'presses Complete', 'opens a second tab'],
  ],
  [
    'a confirmation that fails to load while the app still looks for its order',
    { market: 'are', choice: tabby, otherChoice: card, device: 'browser' },
    [
      'presses Complete (7 calls)',
      'pays there, which takes 12 seconds',
      'the next answer is lost (2 calls)',
      'pays there, which takes 12 seconds (2 calls)',
      'closes the app and opens it again (6 calls)',
      'closes the app and opens it again (2 calls)',
      'the next answer is lost (8 calls)',
    ],
  ],
  [
    'a second payment of a guest who signs in in a second tab',
    guestsCardInBrowser,
    [
      'presses Complete',
      'goes back',
      'presses Complete (0 calls)',
      'opens a second tab',
      'hands the phone to Layla, who signs in',
    ],
  ],
  [
    'two changes of the points while the order has no response',
    { market: 'sau', customer: layla, choice: mada, otherChoice: cash },
    [
      'the next answer comes late',
      'presses Complete',
      'wants the points back (2 calls)',
      'spends points (5 calls)',
      'chooses another way to pay (4 calls)',
      'goes back (1 calls)',
      'presses the first button',
      'presses the last button',
    ],
  ],
  [
    'a change of the points just after the order button was pressed',
    hisKnet,
    ['presses Complete (1 calls)', 'spends points (1 calls)'],
  ],
  [
    'a payment that ends while its shopper is asked about it',
    guestsCard,
    [
      'presses Complete (8 calls)',
      'pays there, which takes 12 seconds (3 calls)',
      'goes back',
      'presses Complete (4 calls)',
      'the next answer is lost (7 calls)',
      'presses the last button',
    ],
  ],
  [
    'pressing the order button while the guest is being signed in',
    guestsKnet,
    [
      'presses Complete',
      'the next answer is lost',
      'goes back (5 calls)',
      'signs in (5 calls)',
      'presses Complete',
    ],
  ],
  [
    'a payment page that ends before the shop has placed the order',
    hisTabby,
    ['orders take a minute', 'presses Complete', 'pays there'],
  ],
  [
    'a bag that grows while the shop places the order that was paid on a page',
    hisCard,
    [
      'orders take a minute',
      'presses Complete',
      'pays there',
      'goes back',
      'waits a minute',
      'adds a product',
    ],
  ],
  [
    'a long time without a network after a payment',
    hisKnet,
    [
      'presses Complete',
      'pays there, which takes 12 seconds',
      'the network is gone',
      'closes the app and opens it again',
      'waits a minute',
      'waits a minute',
      'waits a minute',
      'the network is back',
      'waits a minute',
    ],
  ],
  [
    'an order that was paid on a page, and can be looked up only days later,',
    hisTabby,
    [
      'presses Complete',
      'pays there, which takes 12 seconds',
      'the list of orders fails for good',
      'comes back after two days',
      'comes back after some hours',
    ],
  ],
  [
    'a page that places the order while the app is closed',
    guestsPostpay,
    ['presses Complete', 'pays there, which takes 12 seconds', 'comes back after some hours'],
  ],
  [
    'an order that was paid on a page, and is placed only after its guest has changed the market,',
    guestsPostpay,
    [
      'presses Complete',
      'pays there, which takes 12 seconds (1 calls)',
      'orders take a minute (2 calls)',
      'closes the app and opens it again',
      'goes shopping in Bahrain',
      'comes back from Bahrain',
      'waits a minute',
    ],
  ],
  [
    'a sign-in by another customer between a payment and its order, which fails,',
    herKnet,
    [
      'presses Complete',
      'pays there, which takes 12 seconds',
      'goes back',
      'goes back',
      'signs out',
      'signs in',
      'adds a product',
      'goes to the checkout',
      'goes back',
      'signs out',
      'orders fail for good',
      'hands the phone to Layla, who signs in',
      'the bag expires',
    ],
  ],
  [
    'a paid order whose response is a web page',
    guestsCard,
    [
      'presses Complete',
      'a product sells out',
      'pays there (3 calls)',
      'the next answer is nonsense with 200 (4 calls)',
    ],
  ],
  [
    'an order that fails after its payment',
    hisKnet,
    ['presses Complete', 'orders fail for good', 'pays there'],
  ],
  [
    'another try while the shop is still at work on an order with Apple Pay',
    hisApplePay,
    ['orders take a minute', 'presses Complete', 'presses the last button'],
  ],
  [
    'another address, chosen elsewhere while the payment sheet is open',
    hisApplePay,
    ['presses Complete', 'another address is chosen on another device', 'presses the last button'],
  ],
  [
    'a bag that has grown since its payment page was left',
    hisKnet,
    [
      'presses Complete',
      'goes back',
      'goes back',
      'adds a product',
      'goes to the checkout',
      'chooses how to pay',
      'presses Complete',
      'presses the last button',
      'pays there',
    ],
  ],
  [
    'another address, chosen elsewhere while the app compares the bag',
    hisTabby,
    ['presses Complete (1 calls)', 'another address is chosen on another device (0 calls)'],
  ],
])('%s causes no lost payment and no lost order', async (_, setting, story) => {
  expect(await play(setting, story)).toMatchObject({ faults: [] });
});
