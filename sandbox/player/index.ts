import { valuesAt } from 'brisalde/domain/addresses/form';
import { MARKET_CODES, MARKET_CONFIG, type MarketCode } from 'brisalde/domain/markets';
import type { OrderConfirmationParams } from 'brisalde/domain/orders/confirmation';
import type { RouteName } from 'brisalde/domain/routes';
import { storeList } from 'brisalde/domain/stores/collection';
import { vi } from 'vitest';
import { development } from '../../src/config/development';
import { brandTranslationsEn } from '../../src/dictionaries/en';
import { createSandbox } from '../app';
import { showcase } from '../catalogue/showcase';
import { UNCHECKED } from '../contract';
import { locations } from '../delivery/areas';
import { homeIn } from '../gateway/orderHistory';
import type { Order } from '../gateway/orderRules';
import { marketList, marketRecord } from '../markets';
import { Browser } from './browser';
import { startApp, type App } from './startApp';

const GATEWAY = '/gateway/prod/';
const HEADERS = { ...UNCHECKED, dexkey: development.gatewayKeys.prod, 'content-type': 'application/json' };
const password = 'Sandbox1!';

export const [layla, omar] = ['layla@example.com', 'omar@example.com'];
const names = { [layla]: ['Layla', 'Haddad'], [omar]: ['Omar', 'Saleh'] };

/** A way to pay, as the shopper chooses it. */
export interface PaymentChoice {
  code: string;
  /** The number of a new card; without one a saved card pays. */
  card?: string;
}

/** What the checkout shows when the shopper presses the button that places the order. The order has to match it. */
interface Agreement {
  lines: string[];
  total: number;
  byPoints: number;
  /** The street, or the code of a store. */
  place: string;
}

export const linesOf = (lines: { sku: string; qty: number }[]) =>
  lines.map(({ sku, qty }) => `${qty} ${sku}`).sort();

/** What a guest of this market types into the address form. */
function typedIn(market: MarketCode) {
  const { alpha2 } = MARKET_CONFIG[market].code;
  const area = locations[market].find(({ parent, isActive }) => parent && isActive)!;
  return {
    ...{ street: 'Harbour Road', block: '5', building: '5', floor: '5', landmark: 'Park', road_number: '5' },
    ...valuesAt({ location_id: `${area.id}`, parent_id: `${area.parent}` }, alpha2),
    full_name: 'Noor Saleh',
    email: 'noor@example.com',
    mobile_number: '501234567890'.slice(0, MARKET_CONFIG[market].mobileNumLength),
  };
}

const isOrderRequest = (address: string) => /\/order$|\/(cardupapi|applepayapi)$/.test(address);

const sandbox = createSandbox();
const opening = Date.now();
const tick = () => new Promise((resolve) => setImmediate(resolve));

type Screen = 'shop' | 'checkout' | 'payment' | 'confirmation';

/** A notice, and the state at the moment when the shopper saw it. */
interface Notice {
  text: string;
  paymentCount: number;
  /** Whether the last payment page took money, and the shopper has not said otherwise. */
  hasPaid: boolean;
  /** The number of orders without a confirmation. */
  unconfirmedCount: number;
  /** The app was closed before the shopper had read it and closed its alert. */
  isUnread?: boolean;
}

/** A web page that the app has loaded. */
interface Frame {
  /** It is the page of a payment that has ended, and shows only an error. */
  hasEnded?: boolean;
}

/** The running app. A browser may have it open in several tabs. */
interface Tab {
  app: App;
  /** The open pages, the one in front last. */
  screens: Screen[];
  /** The draft that the checkout has drawn; undefined while the page is loading. */
  drawn?: string;
  /** The amount due at the last press of the button that places the order, without the fee for cash on delivery. */
  due: number;
  /** The web pages that it has loaded, by their ids. */
  frames: Map<string, Frame>;
  isRestarting?: boolean;
  isClosed?: boolean;
  close: () => void;
}

/** Whether a payment page is open after whose payment the shop itself places the order. */
const mayPageOrder = ({ app }: Tab) =>
  app.openPages.get().some(({ kind }) => kind === 'order' || kind === 'card');

/**
 * Plays a shopper with a phone or a browser. It runs the app's own code against a sandbox in the same process, and starts
 * it again each time the shopper opens the app. The clock is simulated, too.
 */
export class Player {
  private browser = new Browser();
  /** The open tabs, the one in front first. */
  private tabs: Tab[] = [];
  /** Whether the app has compared the bag with the shop's for the present order. See `canBagChangeElsewhere`. */
  private hasCompared = false;

  /** The app's requests that the network has not carried yet. */
  private calls: { tab: Tab; address: string; carry: () => Promise<void>; send: () => Promise<unknown> }[] =
    [];
  /** What goes wrong with the next request; undefined if nothing does. */
  mishap?:
    | 'call lost'
    | 'call late'
    | 'call repeated'
    | 'never answered'
    | 'answer lost'
    | 'answer late'
    | 'gateway timeout'
    | 'refused'
    | 'refused with 200'
    | 'nonsense with 200';
  /** A path whose responses take `delay` milliseconds. */
  slow?: { path: string; delay: number };
  private isOnline = true;
  get hasNetwork() {
    return this.isOnline;
  }
  set hasNetwork(isOnline) {
    this.isOnline = isOnline;
    this.browser.sendEvent(isOnline ? 'online' : 'offline');
  }
  /** How many requests have gone wrong. */
  protected mishaps = 0;
  /** What is planned for a later time, such as a late response or the press of a button on a payment page. */
  private plans: { at: number; act: () => unknown }[] = [];

  private hasLostOrder = false;
  hasBagExpired = false;
  /** Whether the shop needs a minute for each order. */
  hasSlowOrders = false;
  /**
   * Whether the response to an order was lost, and the bag has expired. A guest then can't find out whether the order was
   * placed.
   */
  get isOrderUncertain() {
    return this.hasLostOrder && this.hasBagExpired;
  }

  /** What the checkout showed at each press of the button that places the order. */
  readonly agreed: Agreement[] = [];
  /** Each notice that the shopper has seen. */
  readonly notices: Notice[] = [];
  /** Whether the shopper has read that a bag has expired, although none has. */
  get hasReadWrongExpiry() {
    const isNotice = ({ text }: { text: string }) => text.includes(this.app.t('basket_expired'));
    return !this.hasBagExpired && this.notices.some(isNotice);
  }
  private hasPaid = false;
  /**
   * Whether the app has loaded the bank's page in a hidden frame while the shopper had the same page open. The bank then
   * sends a second code.
   */
  hasSecondCode = false;
  /** Like the `due` of a tab, but for the last press in any tab. */
  private due = 0;
  /** The amounts that payment pages have charged, where they differ from the `due` of the tab. */
  readonly overcharged: number[] = [];
  /** The notices by the app's own records of them. */
  private noticed = new WeakMap<object, Notice>();
  private agentsBags = 0;
  /** The confirmations that were opened, and for which customer. */
  readonly confirmed: { orderId: number; customer?: number; isLoaded?: boolean }[] = [];
  /** The e-mail addresses of those who have used the phone; empty for a guest. */
  readonly shoppers = new Set<string>();

  constructor(
    readonly market: MarketCode,
    readonly device: 'android' | 'ios' | 'browser' = 'android',
  ) {}

  /** A customer, or a guest, opens the app, with products in the bag. */
  async begin(customer = '') {
    // New timers replace those of an earlier player's app, so that nothing of it continues.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
    vi.setSystemTime(opening);
    await this.control('reset', 'POST');
    // The sandbox lists only orders that were placed after its start. The player begins 96 hours later, so that its
    // orders are listed even when a story turns the clock back.
    vi.setSystemTime(opening + 96 * 60 * 60 * 1000);
    for (const entry of Object.keys(localStorage)) localStorage.removeItem(entry);
    localStorage.setItem('phone', JSON.stringify({ fingerprint: false }));
    const { market } = this;
    const kept = {
      AppReducer: {
        ENV: 'prod',
        MARKET_CONFIG: Object.fromEntries(MARKET_CODES.map((code) => [code, marketRecord(code, '')])),
      },
      SelectionReducer: { selectedCountryStore: market },
    };
    for (const [email, [firstname, lastname]] of Object.entries(names)) {
      const { ask, session: userToken } = await this.signInElsewhere(email);
      const addresses = [{ ...homeIn(market), default_shipping: true, default_billing: true }];
      const data = await ask('customers/me', 'PUT', { customer: { email, firstname, lastname, addresses } });
      const LoginReducer = { userToken, logedInUserData: { id: data.id }, details: { email } };
      if (email === customer)
        Object.assign(kept, { LoginReducer, MyAccountReducer: { MyAccounts: { data } } });
    }
    const { masked_quote_id: data } = await this.fillBag(customer);
    if (!customer) Object.assign(kept, { ProductDetailReducer: { GuestCartIdData: { data } } });
    for (const [name, slice] of Object.entries(kept))
      localStorage.setItem(`root.${name}`, JSON.stringify(slice));
    await this.open();
    this.shoppers.add(customer);
    await this.advanceTime(5000);
  }

  // The world outside the phone

  protected async ask(path: string, method = 'GET', body?: unknown, token = '') {
    const headers = { ...HEADERS, market: this.market, ...(token && { authorization: `Bearer ${token}` }) };
    const answer = await sandbox.request(path, { method, headers, body: JSON.stringify(body) });
    if (!answer.ok) throw new Error(`${method} ${path}: ${answer.status} ${await answer.text()}`);
    return answer.status === 204 ? undefined : answer.json();
  }
  control = (name: string, method = 'GET', body?: unknown) => this.ask(`/_sandbox/${name}`, method, body);
  orders = () => this.control('orders') as Promise<Order[]>;
  /** How the app's requests differed from what the shop expects. */
  differences = () => this.control('differences') as Promise<string[]>;
  payments = () => this.control('payments') as Promise<{ amount: number; order?: number }[]>;

  /** Opens a new bag for this customer, or for a guest, with two units of the same product. */
  fillBag(customer: string) {
    const lines = [{ sku: showcase.plain.sku, qty: 2 }];
    return this.control('carts', 'POST', { customer, market: this.market, lines });
  }

  slowOrders() {
    this.hasSlowOrders = true;
    return this.control('carts/orders', 'PUT', 60_000);
  }

  async expireBag() {
    this.hasBagExpired = true;
    this.hasLostOrder ||= this.tabs.some(mayPageOrder);
    await this.control('carts', 'DELETE');
  }

  /** Signs the customer in on another device. Returns the session, and functions that send requests from there. */
  protected async signInElsewhere(username: string) {
    const session: string = await this.ask(`${GATEWAY}integration/customer/token`, 'POST', {
      username,
      password,
    });
    const ask = (path: string, method: string, body?: object) =>
      this.ask(GATEWAY + path, method, body, session);
    return { session, ask, cart: () => ask(`rest/V1/carts/mine/${session}`, 'POST') as Promise<number> };
  }

  async addElsewhere(sku: string, customer = this.customer) {
    const { ask, cart } = await this.signInElsewhere(customer);
    const cart_item = { sku, qty: 1, quote_id: await cart() };
    await ask('rest/V1/carts/mine/items', 'POST', { cart_item });
  }

  /** The customer has the checkout open on another device, too, and chooses another address there, or a store. */
  async deliverElsewhere({ code }: PaymentChoice, store?: string, customer = this.customer) {
    const { ask, cart } = await this.signInElsewhere(customer);
    await cart();
    const address = { ...homeIn(this.market), street: ['Desert Road'] };
    const addressInformation = {
      shipping_address: address,
      billing_address: address,
      shipping_carrier_code: store ? 'click_and_collect' : 'korvanedelivery',
      shipping_method_code: store ? 'click_and_collect' : 'armx_s01',
      extension_attributes: { store_code: store },
    };
    await ask('rest/V1/carts/mine/shipping-information', 'POST', { addressInformation });
    await ask('rest/V1/carts/mine/selected-payment-method', 'PUT', { method: { method: code } });
  }

  // Time and network

  protected plan(delay: number, act: () => unknown) {
    this.plans.push({ at: Date.now() + delay, act });
    setTimeout(() => {}, delay); // The clock moves from timer to timer, so it needs one at this time.
  }

  /**
   * Sets the phone's clock forward by `later` milliseconds, or back if the number is negative. What is planned still
   * happens after the same wait.
   */
  shiftClock(later: number) {
    vi.setSystemTime(Date.now() + later);
    this.plans = this.plans.map(({ at, act }) => ({ at: at + later, act }));
  }

  /**
   * Lets the given time pass, or stops earlier: when the network has carried `calls` of the app's requests. Returns `calls`
   * minus the requests that were carried.
   */
  async advanceTime(milliseconds: number, calls = Infinity) {
    let isOver = false;
    this.plan(milliseconds, () => (isOver = true));
    for (;;) {
      await tick();
      await tick();
      for (const tab of [...this.tabs]) {
        if (tab.isRestarting) await this.reload(tab);
        else await this.draw(tab);
      }
      const due = this.plans.find(({ at }) => at <= Date.now());
      if (due) {
        this.plans = this.plans.filter((plan) => plan !== due);
        await due.act();
      } else if (this.calls.length && !calls--) return 0;
      else if (this.calls.length) await this.calls.shift()!.carry();
      else if (isOver) return calls;
      else vi.advanceTimersToNextTimer();
    }
  }

  private fetch = (tab: Tab, address: string, { signal, ...init }: RequestInit = {}) =>
    new Promise<Response>((answered, reject) => {
      if (tab.isClosed) return;
      // An app that has been closed gets no response.
      const resolve = (answer: Response) => void (!tab.isClosed && answered(answer));
      const fail = () => reject(new TypeError('Failed to fetch'));
      const send = async () => sandbox.request(address, init);
      const isOrder = isOrderRequest(address);
      const carry = async () => {
        const mishap = this.hasNetwork ? this.mishap : 'call lost';
        // Before an order the app reads the cart and its totals together, and compares them with what it shows.
        this.hasCompared ||= [{ address }, ...this.calls].some((call) => call.address.endsWith('/totals'));
        this.mishap = undefined;
        if (!mishap) {
          const answer = await send();
          // After a 404 the cart is gone: an earlier request may have ordered it.
          this.hasLostOrder ||= isOrder && (answer.status >= 500 || answer.status === 404);
          const { path, delay } = this.slow ?? {};
          return path && address.includes(path) ? this.plan(delay!, () => resolve(answer)) : resolve(answer);
        }
        this.mishaps += 1;
        if (mishap === 'call repeated') {
          // Phones repeat a request by themselves when its connection breaks.
          await send();
          return resolve(await send());
        }
        if (mishap === 'never answered') return; // The app's time-out ends the request.
        if (mishap.startsWith('refused')) {
          const status = mishap === 'refused' ? 400 : 200;
          return resolve(Response.json({ status: false, message: 'Not now.' }, { status }));
        }
        this.hasLostOrder ||= isOrder;
        if (mishap === 'nonsense with 200') {
          const answer = await send();
          return resolve(answer.ok ? new Response('<html>') : answer); // A refusal is passed on as it is.
        }
        if (mishap === 'gateway timeout') {
          await send();
          return resolve(new Response('Gateway Time-out', { status: 504 }));
        }
        if (mishap === 'call late') this.plan(12_000, send);
        const answer = mishap.startsWith('answer') && (await send());
        if (answer && mishap === 'answer late') this.plan(12_000, () => resolve(answer));
        else fail();
      };
      // Calls of SDKs, such as analytics, never fail.
      if (address.startsWith('/services')) return resolve(Response.json({}));
      signal?.addEventListener('abort', fail);
      this.calls.push({ tab, address, carry, send });
    });

  // The phone, or the browser

  /** Opens the app in a new tab, in front of the others. */
  async open() {
    const { locks, close, ...page } = this.browser.open();
    const tab: Tab = { app: undefined as never, screens: ['shop'], due: this.due, frames: new Map(), close };
    const player = this;
    const navigator = {
      get onLine() {
        return player.hasNetwork;
      },
      locks: this.device === 'browser' ? locks : undefined,
    };
    const app = startApp({
      ...page,
      navigator,
      fetch: (address: string, init?: RequestInit) => this.fetch(tab, address, init),
      window: { location: { search: `?phone=${this.device}` } },
      location: { href: 'http://localhost/', replace: () => (tab.isRestarting = true) },
    });
    tab.app = app;
    this.tabs.unshift(tab);
    app.api_environments.prod = GATEWAY;
    app.dexsKeyUtils.prodDexKey = HEADERS.dexkey;
    app.headerParams.brandApp = 'mirel';
    app.standIns.areAllowed = true;
    app.i18n.translations.en = brandTranslationsEn;
    const navigate = (route: RouteName, params?: object) => this.navigate(tab, route, params);
    const moves = { navigate, push: navigate, reset: navigate };
    const fromHere = () => {
      const here = tab.screens.at(-1);
      const isFocused = () => tab.screens.at(-1) === here;
      const move = (route: RouteName, params?: object) => isFocused() && navigate(route, params);
      return { navigate: move, push: move, reset: move, isFocused };
    };
    app.appNavigation.replace({ ...moves, fromHere });
    await app.restoreState('passphrase');
    // A tab starts again when another one enters a market.
    app.onOtherTab((entry) => entry === 'selectedcode' && (tab.isRestarting = true));
    app.startWorkflows([app.addressWatchers, app.basketWatchers, app.loyaltyWatchers], 'others', true);
    app.events.on('unauthorized', app.askToSignInAgain);
    app.events.on('doLogoutV2', app.endSession);
    app.store.dispatch(app.fetchCartData());
    void app.resumeOrder(async () => {});
  }

  /** Closes the app in this tab, even while it waits for responses. */
  private async close(closed: Tab) {
    closed.isClosed = true;
    for (const dialog of closed.app.openDialogs.get())
      Object.assign(this.noticed.get(dialog) ?? {}, { isUnread: true });
    closed.frames.clear();
    closed.close();
    this.tabs = this.tabs.filter((tab) => tab !== closed);
    // If the app is closed before that, it never gets the result.
    this.hasLostOrder ||= mayPageOrder(closed);
    const waiting = this.calls.filter(({ tab }) => tab === closed);
    this.calls = this.calls.filter(({ tab }) => tab !== closed);
    for (const { address, send } of waiting) {
      this.hasLostOrder ||= isOrderRequest(address);
      if (this.hasNetwork) await send();
    }
  }

  private async reload(tab: Tab) {
    const { length } = this.tabs;
    const place = this.tabs.indexOf(tab);
    await this.close(tab);
    await this.open();
    if (place && length > 1) this.changeTab();
  }

  /** Brings the other tab to the front. */
  changeTab() {
    this.tabs.reverse();
  }

  /** Closes the app, and opens it again after `pause` milliseconds. */
  async restart(pause = 0) {
    for (const tab of this.tabs) await this.close(tab);
    const now = Date.now() + pause;
    vi.clearAllTimers(); // This sets the clock back, too.
    const missed = this.plans.filter(({ at }) => at < now).sort((one, other) => one.at - other.at);
    this.plans = this.plans.filter(({ at }) => at >= now);
    for (const { at, act } of missed) {
      vi.setSystemTime(at);
      await act();
    }
    vi.setSystemTime(now);
    for (const { at } of this.plans) setTimeout(() => {}, at - Date.now());
    await this.open();
  }

  get app() {
    return this.tabs[0].app;
  }
  get front() {
    return this.tabs[0].screens.at(-1)!;
  }
  get hasTwoTabs() {
    return this.tabs.length > 1;
  }
  /** The e-mail address of the signed-in customer; empty for a guest. */
  get customer() {
    return this.app.isGuestUser() ? '' : this.app.getSignInUserEmail()!;
  }
  get dialog() {
    return this.app.openDialogs.get().at(-1);
  }

  private navigate(tab: Tab, route: RouteName, params: Partial<OrderConfirmationParams> = {}) {
    if (route === 'KNet' || route === 'CheckoutWebview') return void tab.screens.push('payment');
    this.closeCheckout(tab);
    if (route === 'Basket') void tab.app.reloadCart();
    if (route === 'SinglePageCheckout') this.goToCheckout(tab);
    if (route === 'OrderConfirmation') void this.openConfirmation(tab, params);
  }

  private closeCheckout(tab: Tab) {
    const { app, screens } = tab;
    if (screens.includes('payment')) app.leavePage();
    if (screens.includes('checkout')) app.leaveCheckout();
    tab.screens = ['shop'];
    tab.drawn = undefined;
  }

  private async openConfirmation(
    { app, screens }: Tab,
    { orderId, email, cartItems }: Partial<OrderConfirmationParams>,
  ) {
    screens.push('confirmation');
    const confirmation = { orderId: Number(orderId), customer: app.LoginReducer().logedInUserData.id };
    this.confirmed.push(confirmation);
    app.takeOrderedCart(orderId, cartItems);
    const order = await app.fetchPlacedOrder(orderId!, email).catch(() => undefined);
    if (!order) return;
    Object.assign(confirmation, { isLoaded: true });
    await app.forgetConfirmedOrder(orderId!);
  }

  /** Does what the app's pages do by themselves after a change, and notes what the shopper reads. */
  private async draw(tab: Tab) {
    const { app, screens } = tab;
    await this.loadFrames(tab);
    if (screens.at(-1) === 'payment') {
      const page = app.visitedPage();
      const hasEnded = !!page?.result && !page.result.staysOpen;
      if (!page || hasEnded || page.hasFailed || page.isOver) this.goBack(tab);
    }
    if (tab.drawn !== undefined) {
      const draft = app.getDraft();
      const drawn = JSON.stringify(draft);
      if (!draft.cart && screens.at(-1) === 'checkout') this.closeCheckout(tab);
      else if (drawn !== tab.drawn) {
        tab.drawn = drawn;
        this.tryAgain(tab);
      }
    }
    if (tab !== this.tabs[0]) return;
    const refusal = this.front === 'checkout' ? app.getCheckout().refusal : undefined;
    const notice = this.dialog ?? refusal;
    if (notice && !this.noticed.has(notice)) {
      const text = 'title' in notice ? `${notice.title} ${notice.message ?? ''}` : app.refusalText(notice);
      const unconfirmedCount = (await this.orders()).filter(
        ({ id }) => !this.confirmed.some(({ orderId }) => orderId === id),
      ).length;
      const seen = {
        text,
        paymentCount: (await this.payments()).length,
        hasPaid: this.hasPaid,
        unconfirmedCount,
      };
      this.noticed.set(notice, seen);
      this.notices.push(seen);
    }
  }

  private async loadFrames({ app, frames }: Tab) {
    const { openPages, handlePageAddress, handlePageLoad, handlePageFailure } = app;
    const pages = openPages.get();
    for (const id of frames.keys()) if (!pages.some((page) => page.id === id)) frames.delete(id);
    for (const { id, url } of pages.filter((page) => !frames.has(page.id))) {
      const frame: Frame = {};
      frames.set(id, frame);
      const isVisited = this.tabs.some((tab) => tab.app.visitedPage()?.url === url);
      this.hasSecondCode ||= id !== url && isVisited;
      if (!this.hasNetwork) {
        handlePageFailure(id);
        continue;
      }
      const { headers, status } = await sandbox.request(url);
      frame.hasEnded = status === 410;
      if (headers.has('location')) handlePageAddress(id, headers.get('location')!);
      handlePageLoad(id);
    }
  }

  /**
   * Whether another device may change the bag now. Between the app's last comparison of the bag and the order it may not:
   * the app can't notice such a change, only the shop could.
   */
  get canBagChangeElsewhere() {
    const { isOrdering } = this.app.getCheckout();
    const isPaying = this.front === 'payment' || !!this.dialog?.content;
    return !this.app.isGuestUser() && (!isOrdering || !this.hasCompared || isPaying);
  }

  // What shoppers do

  /** Whether the button that places the order can be pressed: the shop has accepted all that the checkout shows. */
  get isReady() {
    const { app } = this;
    const { done, isUpdating, isOrdering, isChangingPoints } = app.getCheckout();
    const draft = app.getDraft();
    const isCard = app.isCardReady(app.getCards(), app.methodOfCode(draft.paymentMethod)?.type);
    const isBusy = isUpdating || isOrdering || isChangingPoints || app.hasUnloadedChanges();
    return this.front === 'checkout' && !isBusy && isCard && app.isAccepted(draft, done);
  }

  private async loadCheckout(tab: Tab) {
    const { app } = tab;
    app.store.dispatch(app.selectAreaList({ countryCode: app.getMarketConfig()!.code.alpha2 }));
    const isLoaded = await app.openCheckout().catch(() => false);
    await app.until(() => !!app.getPlaces());
    if (isLoaded && tab.screens.includes('checkout')) tab.drawn ??= '';
  }

  goToCheckout(tab = this.tabs[0]) {
    const { app, screens } = tab;
    const postData = typedIn(this.market);
    if (app.isGuestUser()) app.store.dispatch(app.initCustomerData({ postData }));
    else {
      app.store.dispatch(app.OrviGetUserPointsAction());
      void app.loadSavedCards().catch(() => undefined);
    }
    void app.loadCardSettings().catch(() => undefined);
    screens.push('checkout');
    void this.loadCheckout(tab);
  }

  tryAgain(tab = this.tabs[0]) {
    const { app, drawn } = tab;
    if (drawn === undefined) return void this.loadCheckout(tab);
    app.store.dispatch(app.refusalChanged());
    void app.syncCheckout();
  }

  /** The network is back. An open checkout loads the bag again. */
  async reconnect() {
    this.hasNetwork = true;
    for (const tab of this.tabs) void this.renewCheckout(tab);
  }
  private async renewCheckout(tab: Tab) {
    const { app, screens, drawn } = tab;
    if (!screens.includes('checkout')) return;
    if (drawn === undefined) return this.loadCheckout(tab);
    await app.waitForOrder();
    if (app.getCartItems().length) await app.renewCheckout();
  }

  goBack(tab = this.tabs[0]) {
    const { app, screens } = tab;
    if (screens.at(-1) === 'checkout') return this.closeCheckout(tab);
    const left = screens.pop();
    if (left === 'payment') app.leavePage();
  }

  choose({ code, card }: PaymentChoice) {
    const { app } = this;
    const type = app.methodOfCode(code)?.type;
    if (code === 'cashondelivery') {
      // Cash on delivery is possible neither for collection in a store nor together with points.
      app.chooseDelivery(false);
      const totals = app.getCartTotal();
      if (totals && app.splitTotal(totals).byPoints) this.spend(0);
    }
    app.store.dispatch(app.paymentMethodChosen(code));
    if (card)
      app.setTypedCard(type as 'cards', { number: card, expiry: '12/40', code: '123', shouldSave: false });
    else if (type === 'cards' || type === 'cards_upapi') app.setTypedCode('123');
  }

  /** Opens the checkout and chooses the way to pay. The button that places the order can then be pressed. */
  async openCheckout(choice: PaymentChoice) {
    this.goToCheckout();
    await this.advanceTime(3000);
    this.choose(choice);
    await this.advanceTime(3000);
  }

  spend(points: number) {
    void this.app.spendPoints(points);
  }

  /** Switches from home delivery to collection in the market's first store, or back. */
  async switchDelivery() {
    const { app } = this;
    const isCollected = !app.getCheckout().isCollected;
    const stores = await this.ask(`${GATEWAY}rest/V1/storeLocator/search/status/1/finset`);
    const [storeData] = storeList(stores)!.items;
    const collector = { fullName: 'Huda Saleh', email: 'huda@example.com', mobileNo: '501234567' };
    app.chooseDelivery(isCollected);
    if (isCollected) app.store.dispatch(app.loadCustomerDetails({ ...collector, storeData }));
  }

  complete() {
    const { app } = this;
    this.hasPaid = false;
    this.hasCompared = false;
    const { delivery, store } = app.getDraft();
    const totals = app.getCartTotal()!;
    this.agreed.push({
      lines: linesOf(app.getCartItems()),
      total: totals.base_grand_total,
      byPoints: app.splitTotal(totals).byPoints,
      place: store?.store_code ?? `${delivery?.street}`,
    });
    const { balance } = app.splitTotal(totals);
    const due = Number((balance - (app.segmentOf(totals, 'surcharge') ?? 0)).toFixed(3));
    this.tabs[0].due = due;
    this.due = due;
    void app.completePurchase();
  }

  /**
   * Confirms or declines the payment on the open page of the bank or provider, after `delay` milliseconds. With `isCutOff` the
   * connection of the page breaks before it shows the answer.
   */
  answerBank(is: 'paid' | 'declined', delay = 0, isCutOff = false) {
    const [tab] = this.tabs;
    const { app, frames, due } = tab;
    const { url } = app.visitedPage()!;
    const frame = frames.get(url);
    if (frame?.hasEnded) return this.goBack();
    this.plan(delay, async () => {
      const { length } = await this.payments();
      const { headers } = await sandbox.request(url, { method: 'POST', body: new URLSearchParams({ is }) });
      const taken = (await this.payments()).slice(length);
      this.hasPaid = taken.length > 0;
      this.overcharged.push(...taken.map(({ amount }) => amount).filter((amount) => amount !== due));
      this.hasCompared = false;
      const address = headers.get('location')!;
      this.hasLostOrder ||= address.endsWith('status=true'); // The shop is still placing the order.
      if (frames.get(url) !== frame) return;
      if (this.hasNetwork && !isCutOff) return app.handlePageAddress(url, address);
      this.hasLostOrder ||= mayPageOrder(tab);
      app.handlePageFailure(url, this.device === 'ios');
      if (this.device === 'android') app.handlePageAddress(url, url); // Android reports the address once more.
    });
  }

  /** A store's agent has filled a bag for the shopper, who opens the link to it. */
  openAgentsBag() {
    const link = `https://shop.example/smart-agent-cart?code=agent${++this.agentsBags}`;
    void this.app.openSharedCart(link, this.app.mayBagGrow);
  }

  /** Presses a button of the dialog: the first (0), or the last (-1). */
  answer(place: 0 | -1) {
    const dialog = this.dialog!;
    const button = dialog.buttons.at(place);
    if (button?.text === this.app.t('payment_open_not_paid')) this.hasPaid = false; // The app can only believe it.
    this.app.answerDialog(dialog, button);
  }

  /** Signs in, on the way to the checkout or from the account page. */
  async signIn(email: string, from = this.front === 'checkout' ? 'Checkout' : undefined) {
    const [tab] = this.tabs;
    const { app } = tab;
    const { signal } = app.beginSignIn();
    const userToken = await app.requestToken(email, password).catch(() => undefined);
    if (!userToken) return;
    this.shoppers.add(email);
    await app.completeSignIn({ userToken }, from, signal).catch(() => undefined);
    const popToTop = () => this.closeCheckout(tab);
    app.leaveSignIn({ from }, { ...app.appNavigation, popToTop } as never);
  }

  signOut() {
    this.shoppers.add('');
    this.app.signOut({ byShopper: true });
  }

  enterMarket(code: MarketCode) {
    const market = marketList.find((one) => one.code === code)!;
    void this.app.enterMarket(market, marketRecord(code, ''));
  }
}
