import { expect, test } from 'vitest';
import { layla, omar } from '../../../sandbox/player';
import { Owner } from '../../../sandbox/player/owner';
import { storiesOf, TIME_FOR_MANY, type Step } from '../../../sandbox/player/stories';

// Plays stories of what shoppers do with all that they own, while answers are lost and sessions end.

const always = () => true;
const canPress = ({ dialog, front }: Owner) => !dialog && front === 'shop';
const isCustomer = (player: Owner) => canPress(player) && !!player.customer;
const isGuest = (player: Owner) => canPress(player) && !player.customer;
const hasBag = (player: Owner) =>
  canPress(player) && player.app.hasCartLoaded() && player.app.getCartItems().length;
const hasLine = (player: Owner) => hasBag(player) && player.line;
const hasAddress = (player: Owner) => isCustomer(player) && player.address;
const hasOtherAddress = (player: Owner) =>
  isCustomer(player) && player.address?.default_shipping === undefined && player.address;

const steps: Record<string, Step<string, Owner>> = {
  'adds a product': [6, canPress, (player) => player.add()],
  'wants three of it': [3, hasLine, (player) => player.setQuantity(3)],
  'wants one of it': [2, hasLine, (player) => player.setQuantity(1)],
  'takes it out': [2, hasLine, (player) => player.takeOut()],
  'moves it to the favourites': [2, hasLine, (player) => player.takeOut(true)],
  'undoes that': [
    5,
    ({ app, dialog }) => !dialog && app.getUndoable()?.isMoved === false,
    (player) => player.undo(),
  ],
  'moves it to the bag': [
    3,
    (player) => isCustomer(player) && player.app.isFavourite(player.product)(),
    (player) => player.moveToBag(),
  ],
  'presses its heart': [4, canPress, (player) => player.pressHeart()],
  'uses a code': [3, hasBag, (player) => player.useCode(true)],
  'removes the code': [1, hasBag, (player) => player.useCode(false)],

  'saves an address': [3, isCustomer, (player) => player.saveAddress('first door')],
  'corrects the address': [2, hasAddress, (player) => player.saveAddress('second door')],
  'chooses the other address': [2, isCustomer, (player) => player.chooseOtherAddress()],
  'deletes the address': [2, hasOtherAddress, (player) => player.deleteAddress()],
  'changes the name': [2, isCustomer, (player) => player.changeName('Noor Saleh')],

  'opens the saved cards': [2, isCustomer, (player) => player.openCards()],
  'removes a card': [4, (player) => isCustomer(player) && player.card, (player) => player.removeCard()],
  'links the loyalty card': [1, isCustomer, (player) => player.linkCard()],
  'books an appointment': [3, isCustomer, (player) => player.book(0)],
  'books another time': [2, isCustomer, (player) => player.book(1)],
  'cancels the appointment': [2, isCustomer, (player) => player.cancel()],
  'writes a review': [1, isCustomer, (player) => player.writeReview()],
  'writes a comment': [1, isCustomer, (player) => player.writeComment()],
  'finds a review helpful': [1, canPress, (player) => player.vote()],

  'the bag grows on another device': [1, canPress, (player) => player.growElsewhere()],
  // Each change sends the customer's whole record, and so overwrites what is changed elsewhere at the same moment.
  'the mobile number is changed on another device': [
    1,
    (player) => isCustomer(player) && !player.isSaving,
    (player) => player.changeMobileElsewhere(),
  ],

  'tries again': [9, (player) => canPress(player) && player.hasFailed, (player) => player.repeat()],
  'presses the first button': [20, ({ dialog }) => dialog, (player) => player.answer(0)],
  'signs in': [4, isGuest, (player) => void player.signIn(omar)],
  'hands the phone to Layla, who signs in': [4, isGuest, (player) => void player.signIn(layla)],
  'signs in on the way to the checkout': [
    2,
    (player) => isGuest(player) && hasBag(player),
    (player) => void player.signIn(omar, 'Checkout'),
  ],
  'goes back': [5, ({ dialog, front }) => !dialog && front !== 'shop', (player) => player.goBack()],
  'orders the bag': [
    2,
    ({ app, customer, dialog }) => !dialog && customer && app.getCartItems().length,
    (player) => player.order(),
  ],
  'looks at the shop in Bahrain': [
    0.5,
    (player) => isCustomer(player) && !player.hasGuestsThings,
    async (player) => {
      player.enterMarket('bhr');
      await player.advanceTime(5000);
      player.enterMarket('are');
    },
  ],
  'signs out': [5, isCustomer, (player) => player.signOut()],
  'closes the app and opens it again': [2, always, (player) => player.restart()],
  'waits a minute': [2, always, (player) => player.advanceTime(60_000)],

  'the session ends': [1, always, (player) => player.endSessions()],
  'the next call is lost': [1, always, (player) => (player.mishap = 'call lost')],
  'the next answer is lost': [3, always, (player) => (player.mishap = 'answer lost')],
  'the next answer comes late': [1, always, (player) => (player.mishap = 'answer late')],
  'the gateway gives up on the next answer': [3, always, (player) => (player.mishap = 'gateway timeout')],
  'the next call is refused': [1, always, (player) => (player.mishap = 'refused')],
  'the next call is refused with 200': [1, always, (player) => (player.mishap = 'refused with 200')],
  'the next answer is nonsense with 200': [1, always, (player) => (player.mishap = 'nonsense with 200')],
  'the next call is never answered': [1, always, (player) => (player.mishap = 'never answered')],
  'the shop can merge no bags': [1, always, (player) => player.refuseMerges()],
  'the shop can merge them again': [1, always, (player) => player.control('faults', 'DELETE')],
  'the network is gone': [1, always, (player) => (player.hasNetwork = false)],
  'the network is back': [5, ({ hasNetwork }) => !hasNetwork, (player) => void player.reconnect()],
};

const { play, playMany } = storiesOf<string, Owner>({
  steps,
  async begin(customer) {
    const player = new Owner('are');
    await player.begin(customer);
    return player;
  },
  async end(player) {
    player.mishap = undefined;
    await player.control('faults', 'DELETE');
    void player.reconnect();
    return player.findProblems();
  },
  titleOf: (customer) => customer || 'a guest',
});

test(
  'after random actions and failures, shoppers own exactly what the app has shown them',
  () => playMany(['', omar]),
  TIME_FOR_MANY,
);

// Generated stories rarely contain these cases. After "(3 calls)" the next step follows after three requests of the app,
// otherwise after three seconds.
test.each<[string, string, string[]]>([
  [
    'a cart that is merged only by the second try, after an order',
    '',
    [
      'the bag grows on another device',
      'signs in on the way to the checkout (3 calls)',
      'the next call is lost',
      'orders the bag',
    ],
  ],
  [
    'a cart whose merge is refused with the status 200',
    '',
    ['signs in (3 calls)', 'the next call is refused with 200'],
  ],
  [
    'a sign-out before the cart was merged',
    '',
    ['adds a product', 'takes it out', 'the next answer comes late', 'signs in (3 calls)', 'signs out'],
  ],
  [
    'a product added again after a restart in which the cart did not load',
    '',
    [
      'the next answer comes late (2 calls)',
      'adds a product (6 calls)',
      'the next call is lost (4 calls)',
      'closes the app and opens it again (2 calls)',
      'the gateway gives up on the next answer (8 calls)',
      'adds a product',
    ],
  ],
  [
    'an addition by a customer while their addition as a guest has no response',
    omar,
    [
      'signs out (4 calls)',
      'the next call is never answered (0 calls)',
      'adds a product',
      'hands the phone to Layla, who signs in (8 calls)',
      'adds a product',
    ],
  ],
  [
    'an addition without a response to a cart that is ordered meanwhile',
    omar,
    [
      'adds a product',
      'the next call is never answered',
      'adds a product (7 calls)',
      'orders the bag (8 calls)',
    ],
  ],
  [
    'a loyalty card linked without a response',
    omar,
    ['links the loyalty card (1 calls)', 'the next answer is lost'],
  ],
  [
    'a favourite removed after the end of the session',
    omar,
    ['presses its heart (1 calls)', 'the session ends', 'presses its heart'],
  ],
  [
    'an appointment booked while the list of appointments is refused',
    omar,
    ['books an appointment', 'the next call is refused with 200', 'books another time'],
  ],
])('%s: nothing that the shopper owns is lost or duplicated', async (_, customer, story) => {
  expect(await play(customer, story)).toMatchObject({ faults: [] });
});
