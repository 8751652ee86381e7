import { layla, omar, Player } from '.';
import { bookableStores, slotsOf, type Booked } from '../appointments/diary';
import { programmes } from '../appointments/programmes';
import { products } from '../catalogue';
import { showcase } from '../catalogue/showcase';
import { homeIn } from '../gateway/orderHistory';
import { SHARED_KEY } from '../reviews/identity';
import { madeReviewsOf } from '../reviews/made';
import { finish } from './outcome';
import { differences, thingsOf, type Things, type Value } from './things';

const customers = [omar, layla];
const CODE = 'WELCOME10';
/** The status of a loyalty card that is linked to an account. */
const LINKED = 2;

/** Each shopper has a product of their own. It shows to whom a bag or a favourite belonged. */
const [omars, laylas, guests] = products
  .slice(100)
  .filter(
    ({ sku, stock, saleLimit, variants, promotion }) =>
      stock > 50 && !saleLimit && !variants.length && !promotion && sku !== showcase.plain.sku,
  );
const productOf = (email: string) => (email === omar ? omars : email === layla ? laylas : guests).sku;

const DAY = '2027-03-03';
const host = bookableStores.find(({ market }) => market === 'are')!;
const times = slotsOf(host, DAY);

/** Shoppers write reviews of this product, and comment and vote on its first review. */
const { sku: reviewed } = showcase.reviewed;
const [judged] = madeReviewsOf(showcase.reviewed);

/**
 * After a restart the shopper may post the same review or comment again. If the service refuses it as a duplicate, the
 * earlier one has arrived.
 */
const posted = (post: Promise<void>) =>
  post.catch((failure) => {
    if (failure.code !== 'ERROR_DUPLICATE_SUBMISSION') throw failure;
  });

interface Change {
  session: AbortSignal;
  /** Repeats the change. Only set after the app has said that it failed. */
  tryAgain?: () => void;
}

/** A shopper who changes what they own, and repeats each change that fails according to the app. */
export class Owner extends Player {
  /** The values that things may have in the end: several when the shopper can't know how a change ended. */
  private wanted: Record<string, Value[]> = {};
  /** The unfinished changes, by the things that they change. */
  private changes = new Map<string, Change>();
  /**
   * Wrong messages: the app said that a change had failed, although the shop had made it. Only one request had gone
   * wrong, so the app could have found out.
   */
  private misled: string[] = [];
  /**
   * How many changes, sign-ins and orders the shopper has begun. While several are unfinished, a message of the app can be
   * about any of them.
   */
  private begun = 0;
  private isUndone = false;
  private mobileNumbers = 0;

  async begin(customer = '') {
    await super.begin(customer);
    for (const email of customers) await this.changeMobileElsewhere(email);
    if (customer) await this.comeBack(customer);
    for (const things of [await this.shown(), ...(await Promise.all(customers.map(this.heldBy)))])
      for (const [thing, value] of Object.entries(things)) this.wanted[thing] = [value];
  }

  async open() {
    await super.open();
    const { app } = this;
    app.startWorkflows([app.favouriteWatchers], 'favourites');
    app.store.dispatch(
      app.addBvConfig({ base_url: 'http://localhost/reviews', shared_key: SHARED_KEY, max_age: 30 }),
    );
    app.store.dispatch(app.addBvDrupalConfig({ basic: { locale: 'en_AE' } }));
    if (!app.isGuestUser()) app.store.dispatch(app.startWishListSync());
  }

  async restart() {
    this.app.changeAppState('background');
    await new Promise((resolve) => setImmediate(resolve));
    await super.restart();
  }

  // What the shop has, and what the app shows

  private heldBy = async (email: string) => {
    const { ask } = await this.signInElsewhere(email);
    const read = (path: string) => ask(`rest/V1/${path}`, 'GET');
    const cart = await ask('rest/V1/carts/mine/items/cartagrregator', 'POST', {}).catch(() => undefined);
    const wishlist = await read('wishlist/me/items').catch(() => undefined);
    const customer = await read('customers/me');
    const { tkr_link } = await read(`customers/tkrCustomerData/${customer.id}`);
    const wallets = [await read('checkoutcom/getTokenList'), await read('checkoutcomupapi/getTokenList')];
    return thingsOf(email, {
      lines: cart?.items,
      code: cart?.cartTotal.coupon_code,
      favourites: wishlist?.items,
      cards: wallets.flatMap(({ items }) => items),
      customer,
      link: tkr_link,
    });
  };

  private async heldByGuest() {
    const cart = await this.ask('/gateway/prod/rest/V1/carts/mine/items/cartagrregator', 'POST', {
      guestToken: this.app.getGuestUserCartId(),
    }).catch(() => undefined);
    return thingsOf('', { lines: cart?.items, code: cart?.cartTotal.coupon_code });
  }

  /** The appointments, and the reviews, comments and votes for the product. */
  private async published() {
    const things: Things = {};
    const count = (thing: string) => (things[thing] = Number(things[thing] ?? 0) + 1);
    const booked: Booked[] = await this.control('appointments');
    for (const { client, start } of booked.filter((one) => one.start.startsWith(DAY))) {
      const thing = `appointment of ${client.email}`;
      things[thing] = things[thing] ? `${things[thing]} and ${start}` : start;
    }
    await this.control('reviews', 'POST');
    const { Results, Includes } = await this.ask(
      `/reviews/data/reviews.json?filter=ProductId:${reviewed}&Limit=100`,
    );
    for (const { UserNickname, Id, TotalPositiveFeedbackCount } of Results) {
      count(`review by ${UserNickname}`);
      if (Id === judged.id) things.votes = TotalPositiveFeedbackCount - judged.votes[0] || undefined;
    }
    for (const { UserNickname } of Object.values<{ UserNickname: string }>(Includes.Comments))
      count(`comment by ${UserNickname}`);
    return things;
  }

  /** All that the shop has for these shoppers. The units of a product in bags and in orders are added up. */
  private async everything() {
    const all = await this.published();
    const add = (things: Things) => {
      for (const [thing, value] of Object.entries(things))
        all[thing] = thing.startsWith('units of ') ? Number(all[thing] ?? 0) + Number(value) : value;
    };
    for (const { lines } of await this.orders())
      for (const { sku, qty } of lines) add({ [`units of ${sku}`]: qty });
    for (const email of customers) add(await this.heldBy(email));
    if (this.app.getGuestUserCartId()) add(await this.heldByGuest());
    return all;
  }

  private shown() {
    const { app, customer } = this;
    return thingsOf(customer, {
      lines: app.getCartItems(),
      code: app.getVoucherCode(),
      favourites: app.getFavouriteList(),
      cards: customer ? app.savedCardsOf(app.getCards()) : [],
      customer: customer ? app.MyAccountReducer().MyAccounts.data : undefined,
      link: app.getMember().tkr_link,
    });
  }

  // What the shopper does

  get product() {
    return productOf(this.customer);
  }
  /** Its line in the bag, as the page shows it. */
  get line() {
    const { app, product } = this;
    const line = app.getCartItems().find(({ sku }) => sku === product);
    if (!line || app.getTakenOut().includes(line.item_id)) return undefined;
    return { ...line, qty: app.getAddedTo()[line.item_id] ?? line.qty };
  }

  /**
   * Changes things that the shopper owns. `act` resolves to true if the app shows the change, and to false if the app
   * says that it has failed; to "undone" if the shopper has taken it back, and to "unknown" if nobody can know whether it
   * was made.
   */
  private async change(
    edits: Record<string, (now: Value) => Value>,
    act: () => Promise<boolean | 'undone' | 'unknown'>,
    /** How many requests had gone wrong before the first try; undefined if this is the first. */
    earlier?: number,
  ) {
    const { app } = this;
    const session = app.sessionSignal();
    const isOver = () => session !== this.app.sessionSignal();
    if (Object.keys(edits).some((thing) => this.changes.get(thing)?.session === session)) return;
    const things = Object.entries(edits).map(([thing, edit]) => {
      const before = this.wanted[thing] ?? [undefined];
      return { thing, before, after: before.map(edit) };
    });
    const set = (values: (one: (typeof things)[number]) => Value[], change?: Change) => {
      for (const one of things) {
        this.wanted[one.thing] = values(one);
        if (change) this.changes.set(one.thing, change);
        else this.changes.delete(one.thing);
      }
    };
    const either = ({ before, after }: (typeof things)[number]) => [...before, ...after];

    const { mishaps, isSaving: wasBusy } = this;
    const begun = ++this.begun;
    set(either, { session });
    const outcome = await act().catch((failure) => {
      app.showFailure(failure, () => {});
      return false;
    });
    if (isOver()) return;
    if (outcome === true) return set(({ after }) => after);
    // A first try that failed may still have been carried out.
    if (outcome === 'undone') return set(earlier === undefined ? ({ before }) => before : either);
    if (outcome === 'unknown') return set(either);
    if (!wasBusy && this.begun === begun && this.mishaps === (earlier ?? mishaps) + 1) {
      const there = await this.everything();
      const isMade = things.every(
        ({ thing, before, after }) => after.includes(there[thing]) && !before.includes(there[thing]),
      );
      // The app can't look up a review or comment before it is approved.
      if (isMade && !/^(review|comment)/.test(things[0].thing))
        this.misled.push(`the app says that it has failed, but the shop has done it: ${things[0].thing}`);
    }
    const tryAgain = () => {
      set(({ before }) => before);
      void this.change(edits, act, earlier ?? mishaps);
    };
    set(either, { session, tryAgain });
  }

  /** Whether a change is still under way. */
  get isSaving() {
    const session = this.app.sessionSignal();
    return [...this.changes.values()].some((change) => !change.tryAgain && change.session === session);
  }

  /** The changes that the app said have failed. */
  private get failed() {
    return [...this.changes.values()].filter(
      ({ session, tryAgain }) => tryAgain && session === this.app.sessionSignal(),
    );
  }
  get hasFailed() {
    return this.failed.length > 0;
  }
  repeat() {
    this.failed[0]?.tryAgain?.();
  }
  private leaveFailed() {
    for (const [thing, { tryAgain }] of this.changes) if (tryAgain) this.changes.delete(thing);
  }

  /** Whether the app still has a guest's bag or favourites, which don't belong to the customer yet. */
  get hasGuestsThings() {
    return !!this.app.getGuestUserCartId() || this.app.getGuestFavourites().length > 0;
  }

  /** Resolves to whether the app showed no message meanwhile: a message means a failure. */
  private async silently(act: () => Promise<unknown>) {
    const { openDialogs } = this.app;
    const known = openDialogs.get();
    await act();
    return openDialogs.get().every((dialog) => known.includes(dialog));
  }

  private plus = (units: number) => (now: Value) => Number(now ?? 0) + units || undefined;

  add() {
    const { product } = this;
    void this.change({ [`units of ${product}`]: this.plus(1) }, async () => {
      return (await this.app.addToBag(product)) === 'added';
    });
  }

  /** Does what the button on the page of favourites does. */
  moveToBag() {
    const { app, product } = this;
    const changes = { [`units of ${product}`]: this.plus(1), [`favourite ${product}`]: () => undefined };
    let isAdded = false;
    void this.change(changes, async () => {
      isAdded ||= (await app.addToBag(product)) === 'added';
      return isAdded && this.silently(() => app.discardFavourites([product], 'Favourite Page'));
    });
  }

  setQuantity(qty: number) {
    const line = this.line!;
    const { app } = this;
    void this.change({ [`units of ${line.sku}`]: this.plus(qty - line.qty) }, async () => {
      const shown = this.line;
      if (shown?.sku !== line.sku) return 'unknown'; // The guest has signed in since.
      return this.silently(async () => {
        app.changeQuantity(shown, qty);
        await app.until(() => app.getChosenQuantities()[line.item_id] === undefined);
      });
    });
  }

  takeOut(isMoved = false) {
    const line = this.line!;
    const { app } = this;
    const changes = {
      [`units of ${line.sku}`]: this.plus(-line.qty),
      ...(isMoved && { [`favourite ${line.sku}`]: () => 1 }),
    };
    void this.change(changes, async () => {
      this.isUndone = false;
      const isDone = await this.silently(async () => {
        (isMoved ? app.moveToFavourites : app.removeLine)(line);
        await app.until(() => !app.getTakenOut().includes(line.item_id));
      });
      return this.isUndone ? 'undone' : isDone;
    });
  }
  undo() {
    this.isUndone = true;
    this.app.undoRemoval();
  }

  pressHeart() {
    const { app, product } = this;
    const isFavourite = app.isFavourite(product)();
    // A customer may have got this favourite of the guest at an earlier sign-in. The guest can't remove it there.
    if (isFavourite && !this.customer) return;
    void this.change({ [`favourite ${product}`]: () => (isFavourite ? undefined : 1) }, () =>
      this.silently(async () => {
        if (app.isFavourite(product)() === isFavourite) await app.toggleFavourite(product, 'Favourite Page');
      }),
    );
  }

  useCode(isUsed: boolean) {
    void this.change({ [`code of ${this.customer}`]: () => (isUsed ? CODE : undefined) }, async () => {
      if (!this.app.getCartItems().length) return 'undone'; // The page of an empty bag has no field for codes.
      await (isUsed ? this.app.applyCode(CODE) : this.app.removeCode());
      // If a guest's bag is still to be merged, the customer's bag may get its code.
      return !this.customer || !this.hasGuestsThings || 'unknown';
    });
  }

  async signIn(email: string, from?: string) {
    this.wanted[`code of ${email}`] = [undefined, CODE]; // The customer's bag may get the code of the guest's bag.
    this.leaveFailed();
    this.begun += 1;
    await super.signIn(email, from);
  }

  private get street() {
    return `${this.nickname}'s Street`;
  }
  get address() {
    const { addresses = [] } = this.app.MyAccountReducer().MyAccounts.data ?? {};
    return addresses.find(({ street }) => `${street}`.startsWith(this.street));
  }

  /** Corrects the address, or adds it, which makes it the default one. */
  saveAddress(detail: string) {
    const { address, app, street, customer } = this;
    const filled = { ...homeIn(this.market), region: null, region_id: 0, street: [`${street}, ${detail}`] };
    const changes = {
      [`address ${street} of ${customer}`]: (now: Value) =>
        address || !now ? detail : `${now} and ${detail}`,
      ...(!address && { [`default address of ${customer}`]: () => street }),
    };
    void this.change(changes, async () => {
      const action = address ? 'edit' : 'add';
      await app.saveAddress(filled as never, { referer: 'my-account', action }, address?.id);
      return true;
    });
  }

  chooseOtherAddress() {
    const { app, customer } = this;
    const other = app.getCustomer().addresses?.find(({ default_shipping }) => !default_shipping);
    if (!other) return;
    const [street] = `${other.street}`.split(', ');
    void this.change({ [`default address of ${customer}`]: () => street }, async () => {
      await app.makeDefault(other.id!, 'my-account');
      return true;
    });
  }

  deleteAddress() {
    const { address, app, street } = this;
    // An address may have been saved twice, if the app was closed while it was being saved.
    const withoutFirst = (now: Value) => `${now ?? ''}`.split(' and ').slice(1).join(' and ') || undefined;
    void this.change({ [`address ${street} of ${this.customer}`]: withoutFirst }, async () => {
      await app.deleteAddress(address!);
      return true;
    });
  }

  changeName(name: string) {
    const { app } = this;
    void this.change({ [`name of ${this.customer}`]: () => name }, async () => {
      await app.updateUserInfo((customer) => app.changedCustomer(customer, { name }, '+971'));
      return true;
    });
  }

  get card() {
    return this.app.savedCardsOf(this.app.getCards())?.[0];
  }
  openCards() {
    void this.app.loadSavedCards().catch(() => undefined);
  }
  removeCard() {
    const { app } = this;
    const card = this.card!;
    const isHere = () => app.getCards().saved?.some(({ public_hash }) => public_hash === card.public_hash);
    void this.change({ [`card ${card.public_hash}`]: () => undefined }, async () => {
      app.removeCard(card);
      await app.until(() => !isHere() || !app.getCards().removed.includes(card.public_hash));
      return !isHere();
    });
  }

  linkCard() {
    const { app, customer } = this;
    void this.change({ [`loyalty card of ${customer}`]: () => LINKED }, async () => {
      const found = await app.findOwnCard();
      return !!found?.tkr_identifier_number && app.linkCard(found.tkr_identifier_number);
    });
  }

  private findAppointment = async () =>
    (await this.app.findAppointments()).find(({ appointmentStartDate }) =>
      appointmentStartDate?.startsWith(DAY),
    );

  /** Books an appointment, or moves the one that is booked to another time. */
  book(place: 0 | 1) {
    const { app, customer } = this;
    const time = times[2 * customers.indexOf(customer) + place]; // Each customer has times of their own.
    const [{ id, activities }] = programmes;
    const choices = {
      appointmentType: {
        selectedProgram: { id, name: '' },
        selectedCategory: { id: activities[0].id, name: '' },
        selectedPersonCount: 1,
        isPersonStaus: true,
      },
      storeDetails: { locationExternalId: host.code, name: '' },
      saveDateTime: { savedate: DAY, savetime: { appointmentSlotTime: time, lengthinMin: 30 } },
      customerData: {
        fullName: 'Noor Saleh',
        mail: customer,
        mobile: '501234567',
        userDOB: '1990-03-05',
        companionDetails: [],
      },
    };
    let edited: Awaited<ReturnType<typeof this.findAppointment>>;
    let isChosen = false;
    void this.change({ [`appointment of ${customer}`]: () => time }, async () => {
      if (!isChosen) {
        edited = await this.findAppointment();
        if (edited?.appointmentStartDate === time) return true;
        app.store.dispatch(app.editAppointment(choices as never));
        isChosen = true;
      }
      await app.bookAppointment(edited);
      return true;
    });
  }

  cancel() {
    const { app, customer } = this;
    void this.change({ [`appointment of ${customer}`]: () => undefined }, async () => {
      const booked = await this.findAppointment();
      if (!booked) return 'undone';
      await app.cancelAppointment(booked.confirmationNumber!);
      return true;
    });
  }

  private get nickname() {
    return this.customer.split('@')[0];
  }

  writeReview() {
    const { app, customer, nickname } = this;
    const text = { title: 'Soft & light', reviewtext: 'Nicer than I thought it would be.' };
    const answers = { rating: '4', ...text, usernickname: nickname, useremail: customer };
    void this.change({ [`review by ${nickname}`]: () => 1 }, async () => {
      const product = { sku: reviewed, title: '', teaserImages: [] };
      if (!app.hasReviewed(reviewed)()) await posted(app.postReview(product, answers, []));
      return true;
    });
  }

  writeComment() {
    const { app, customer, nickname } = this;
    const content = { comment: `${nickname} had the same question.`, nickname, email: customer };
    void this.change({ [`comment by ${nickname}`]: () => 1 }, async () => {
      if (!app.postedComment(judged.id)()) await posted(app.postComment(judged.id, content));
      return true;
    });
  }

  vote() {
    const { app } = this;
    const content = { kind: 'review', id: judged.id } as const;
    if (app.voteOf(content)()) return;
    void this.change({ votes: this.plus(1) }, async () => {
      const { mishaps } = this;
      await app.vote(content, { isHelpful: true, count: 0, sku: reviewed });
      return mishaps === this.mishaps || 'unknown';
    });
  }

  /** Places an order. From the basket the checkout opens only when the bag on the page is the same as the shop's. */
  async order() {
    const { app, customer, front } = this;
    this.begun += 1;
    if (front === 'shop') {
      const confirmed = app.confirmBasket();
      await this.advanceTime(15_000);
      if (!(await Promise.race([confirmed, false]))) return;
    }
    this.leaveFailed();
    await finish(this, { code: 'cashondelivery' });
    this.wanted[`code of ${customer}`] = [undefined, CODE];
  }

  endSessions() {
    this.mishaps += 1;
    return this.control('sessions', 'DELETE');
  }

  /** The shop refuses to merge bags, as it does when one has a product that is no longer sold. */
  refuseMerges() {
    return this.control('faults', 'POST', { path: 'cart/(sync|secheckout)', status: 404 });
  }

  // What the shopper does on another device

  async growElsewhere() {
    const thing = `units of ${showcase.plain.sku}`;
    await this.addElsewhere(showcase.plain.sku, this.customer || omar);
    this.wanted[thing] = (this.wanted[thing] ?? [0]).map((units) => Number(units ?? 0) + 1);
  }

  async changeMobileElsewhere(email = this.customer) {
    const { ask } = await this.signInElsewhere(email);
    const known = await ask('customers/me', 'GET');
    const thing = `mobile of ${email}`;
    const value = `+97150${1_000_000 + this.mobileNumbers++}`;
    const custom_attributes = [{ attribute_code: 'phone_number', value }];
    await ask('customers/me', 'PUT', { customer: { ...known, custom_attributes } });
    this.wanted[thing] = [value];
  }

  // What is left in the end

  private async answerAll() {
    await this.advanceTime(15_000);
    for (let press = 0; press < 9 && this.dialog; press++) {
      this.answer(0);
      await this.advanceTime(15_000);
    }
  }

  /** This customer signs in and opens all pages. It may take several tries, because a session may have ended. */
  private async comeBack(email: string) {
    for (let tries = 0; tries < 5; tries++) {
      if (this.customer !== email) {
        if (this.customer) this.signOut();
        await this.answerAll();
        void this.signIn(email);
        await this.answerAll();
      }
      const { app } = this;
      app.store.dispatch(app.startWishListSync());
      void app.reloadCart();
      void app.fetchUserInfo().catch(() => undefined);
      this.openCards();
      await this.answerAll();
      if (this.customer === email) return;
    }
    throw new Error(`${email} can not sign in`);
  }

  /**
   * Ends a story, once everything works again: the shopper repeats what has failed, and every customer looks at what they
   * own. Returns what is wrong.
   */
  async findProblems() {
    await this.advanceTime(60_000); // By then no request waits for a response any more.
    await this.answerAll();
    while (this.front !== 'shop') this.goBack();
    const faults = [...this.misled];
    if (this.hasReadWrongExpiry) faults.push('the shopper reads that a bag has expired which has not');
    for (let tries = 0; this.hasFailed; tries++) {
      if (tries > 5) return [...faults, 'what has failed can not be done'];
      this.repeat();
      await this.answerAll();
    }
    for (const email of customers) {
      await this.comeBack(email);
      const held = await this.heldBy(email);
      faults.push(...differences(this.shown(), held));
      await this.restart();
      this.openCards();
      await this.answerAll();
      faults.push(...differences(this.shown(), held).map((fault) => `after a restart: ${fault}`));
      for (const thing of Object.keys(held)) {
        const isOthers = customers.some((other) => other !== email && thing.endsWith(productOf(other)));
        if (isOthers) faults.push(`${email} has what another customer chose: ${thing}`);
      }
    }
    const all = await this.everything();
    for (const [thing, values] of Object.entries(this.wanted)) {
      if (thing.startsWith('code') && !(thing in all)) continue; // An empty bag has no entry for its code.
      if (!values.includes(all[thing]))
        faults.push(`the shop has ${all[thing]}, not ${values.join(' or ')}: ${thing}`);
    }
    return [...faults, ...(await this.differences())];
  }
}
