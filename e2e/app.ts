import { serve } from '@hono/node-server';
import { test as base, expect, type Page } from '@playwright/test';
import type { MarketCode } from 'brisalde/domain/markets';
import type { TextKey } from 'brisalde/i18n';
import type { MyAccountState } from 'brisalde/state/account';
import type { AppState } from 'brisalde/state/app';
import type { CartIdentifiers, CartState } from 'brisalde/state/basket/cart';
import type { FavouriteState } from 'brisalde/state/favourites';
import type { HomeState } from 'brisalde/state/home';
import type { LoginState } from 'brisalde/state/login';
import type { SelectionState } from 'brisalde/state/selection';
import type { AddressInfo } from 'node:net';
import { decrypt, encrypt } from '../library/src/platform/cipher.web';
import { createSandbox } from '../sandbox/app';
import type { Booked } from '../sandbox/appointments/diary';
import { showcase } from '../sandbox/catalogue/showcase';
import { UNCHECKED } from '../sandbox/contract';
import { homeIn } from '../sandbox/gateway/orderHistory';
import { marketList, marketRecord } from '../sandbox/markets';
import { textCorrections } from '../sandbox/textCorrections';
import { development } from '../src/config/development';
import { brandTranslationsAr } from '../src/dictionaries/ar';
import { brandTranslationsEn } from '../src/dictionaries/en';
import type { RouteName } from 'brisalde/domain/routes';
import { ROUTE_NAMES } from '../src/navigation/routes';

export { expect, type Page } from '@playwright/test';

export interface Fault {
  path: string;
  method?: string;
  status?: number;
  delay?: number;
  body?: unknown;
  times?: number;
  /** The request is carried out, and only its response is lost. */
  isLate?: boolean;
}

/** What the app keeps on the device. */
interface Stored {
  AppReducer: AppState;
  CartReducer: CartState;
  DiscoverReducer: HomeState;
  FavouriteReducer: FavouriteState;
  LoginReducer: LoginState;
  MyAccountReducer: MyAccountState;
  ProductDetailReducer: CartIdentifiers;
  SelectionReducer: SelectionState;
}

/** The texts of the app in both languages. */
export const texts: Record<'en' | 'ar', Record<TextKey, string>> = {
  en: { ...brandTranslationsEn, ...textCorrections.english },
  ar: { ...brandTranslationsAr, ...textCorrections.arabic },
};

/** The customer of most tests. */
export const layla = 'layla@example.com';
/** The password of all customers. */
export const password = 'Sandbox1!';

interface Line {
  sku: string;
  qty: number;
}

/** Three units of one product. */
export const threeUnits: Line[] = [{ sku: showcase.plain.sku, qty: 3 }];

/** Controls the sandbox, which simulates the shop's back end and all other services, and reads what it has recorded. */
export class Sandbox {
  constructor(private readonly address: string) {}

  private control = async (name: string, method = 'GET', body?: unknown) => {
    const response = await fetch(`${this.address}/_sandbox/${name}`, {
      method,
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
    return response.status === 204 ? undefined : response.json();
  };

  reset = () => this.control('reset', 'POST');
  overrideResponse = (fault: Fault) => this.control('faults', 'POST', fault);
  clearFaults = () => this.control('faults', 'DELETE');
  /**
   * Fills the cart of a customer, as from another device, or of a new guest. By default the cart has a line for each note
   * that the basket can show.
   */
  fillCart = (customer?: string, lines?: Line[], market?: MarketCode) =>
    this.control('carts', 'POST', { customer, lines, market }) as Promise<{
      id: number;
      masked_quote_id: string;
    }>;
  /** The stored state of the app for a guest who has filled the basket. */
  async guestBag(lines?: Line[], market?: MarketCode) {
    const { id, masked_quote_id: data } = await this.fillCart(undefined, lines, market);
    return { ProductDetailReducer: { GuestCartIdData: { data }, GuestCartIdDataToken: { data: { id } } } };
  }
  /** Makes each order take so many milliseconds. The gateway doesn't wait for the shop: the response is an error. */
  slowOrders = (milliseconds: number) => this.control('carts/orders', 'PUT', milliseconds);
  /** Approves the posted reviews and comments, so that everybody sees them. */
  approveReviews = () => this.control('reviews', 'POST');
  endSessions = () => this.control('sessions', 'DELETE');
  /** What has been ordered since the test began. */
  orders = () =>
    this.control('orders') as Promise<
      { number: string; email: string; payment: string; total: number; lines: Line[] }[]
    >;
  /** All booked appointments. */
  appointments = () => this.control('appointments') as Promise<Booked[]>;
  expireCarts = () => this.control('carts', 'DELETE');
  requests = () =>
    this.control('requests') as Promise<
      {
        method: string;
        path: string;
        query: Record<string, string>;
        headers: Record<string, string>;
        body: unknown;
        /** Undefined until the request is answered. */
        status?: number;
      }[]
    >;
  /** How the app's requests differed from what the shop expects. */
  differences = () => this.control('differences') as Promise<string[]>;
  events = () => this.control('events') as Promise<{ service: string; name: string; data: unknown }[]>;
  private gateway = async (
    path: string,
    { token = '', ...request }: { token?: string; method?: string; body?: string } = {},
  ) => {
    const response = await fetch(`${this.address}/gateway/prod/${path}`, {
      method: request.body ? 'POST' : 'GET',
      ...request,
      headers: {
        ...UNCHECKED,
        dexkey: development.gatewayKeys.prod,
        authorization: `Bearer ${token}`,
      },
    });
    return response.json();
  };
  private session = (username = layla): Promise<string> =>
    this.gateway('integration/customer/token', { body: JSON.stringify({ username, password }) });

  /** The stored state of the app for a customer who has signed in before. */
  async signIn(customer = layla) {
    const userToken = await this.session(customer);
    const { id }: { id: number } = await this.gateway('customers/me', { token: userToken });
    return {
      LoginReducer: { userToken, logedInUserData: { id }, email: customer, details: { email: customer } },
    };
  }
  /** The one-time code that was sent last. */
  async lastCode() {
    const response = await fetch(`${this.address}/_sandbox/outbox`);
    return /<b>(\d{6})/.exec(await response.text())?.[1] ?? '';
  }
  /** Changes Layla's customer record, as the shop's website can. */
  async changeRecord(changes: object) {
    const token = await this.session();
    const customer = { email: layla, firstname: 'Layla', lastname: 'Haddad', ...changes };
    await this.gateway('customers/me', { token, method: 'PUT', body: JSON.stringify({ customer }) });
  }
  /** Gives Layla's address book a single address, in this market. It is the default one for delivery and billing. */
  setOnlyAddress = (market: MarketCode) =>
    this.changeRecord({
      addresses: [{ ...homeIn(market), default_shipping: true, default_billing: true }],
    });
  /** The total of a cart, and the units of each line. `guest` is the id of a guest's cart; by default it's Layla's. */
  async cart(guest?: string) {
    const cart = guest ? `guest-carts/${guest}` : 'carts/mine';
    const token = guest ? undefined : await this.session();
    const { grand_total, items } = await this.gateway(`rest/V1/${cart}/totals`, { token });
    const quantities = (items as { qty: number }[]).map(({ qty }) => qty);
    return { total: grand_total as number, quantities };
  }
  /** The SKUs in a customer's wishlist. */
  async favourites(customer: string): Promise<string[]> {
    const token = await this.session(customer);
    const { items = [] } = await this.gateway('wishlist/me/items', { token });
    return items.map(({ sku }: { sku: string }) => sku);
  }
  /** Waits until this route is in front, according to the views that the app reports to the monitoring service. */
  expectRoute = (route: RouteName) =>
    expect
      .poll(
        async () => {
          const views = (await this.events()).filter(({ name }) => name === 'startView');
          const shown = views.map(({ data }) => data as { key: string; name: RouteName });
          // Screens also report views themselves, even when mounted behind others. These views have their name as key.
          return shown.findLast(({ key, name }) => key !== name && ROUTE_NAMES.includes(name))?.name;
        },
        { intervals: [100] },
      )
      .toBe(route);
}

/** Each worker has its own sandbox, which is reset for every test. */
export const test = base.extend<{ sandbox: Sandbox }, { address: string }>({
  address: [
    async ({}, provide) => {
      const server = serve({
        fetch: createSandbox().fetch,
        port: 0,
        hostname: '127.0.0.1',
        // By default, connections end when they are unused for five seconds. A test that blocks this process for so long, as the one
        // that compiles the app does, would notice this only after its next request has failed.
        serverOptions: { keepAliveTimeout: 0 },
      });
      await new Promise((listening) => server.once('listening', listening));
      await provide(`http://localhost:${(server.address() as AddressInfo).port}`);
      server.close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ address }, provide) => provide(address),
  sandbox: [
    async ({ address }, provide) => {
      const sandbox = new Sandbox(address);
      await sandbox.reset();
      await provide(sandbox);
      expect(await sandbox.differences(), 'requests that the shop may refuse').toEqual([]);
    },
    { auto: true },
  ],
});

/** Opens a screen directly: for screens that are many taps away, or that no link opens. */
export async function openRoute(page: Page, route: RouteName, params?: object) {
  await page.getByRole('tab').first().waitFor();
  await page.evaluate(
    (target) => (globalThis as unknown as { openRoute: (...target: unknown[]) => void }).openRoute(...target),
    [route, params],
  );
}

/** Opens the settings from the account page. */
export async function openSettings(page: Page, language: 'en' | 'ar' = 'en') {
  await page.getByRole('tab', { name: texts[language].myMirel }).click();
  await page.getByRole('button', { name: texts[language].app_settings, exact: true }).click();
}

/** The names of the entries on the device that contain a text. Encrypted entries are decrypted first. */
export async function entriesWith(page: Page, text: RegExp) {
  const entries = Object.entries(await page.evaluate(() => ({ ...localStorage })));
  const read = (name: string, entry: string) =>
    name.startsWith('root.') ? decrypt(entry, development.passphrase) : entry;
  const texts = await Promise.all(entries.map(([name, entry]) => read(name, entry)));
  return entries.flatMap(([name], place) => (text.test(texts[place]) ? name : []));
}

/** Holds back the requests for these URLs. Returns a function that lets them go. */
export async function holdRequests(page: Page, urls: RegExp) {
  let letGo = () => {};
  const free = new Promise<void>((resolve) => (letGo = resolve));
  await page.route(urls, (route) => free.then(() => route.continue()));
  return letGo;
}

/**
 * Waits between two presses, as a shopper does. The app ignores the second press of a double tap if the first has made
 * the pressed element disappear.
 */
export const pauseBetweenPresses = (page: Page) => page.waitForTimeout(300);

/** Moves the app to the background and back to the front. */
export async function leaveAndReturn(page: Page) {
  for (const hidden of [true, false]) {
    await page.evaluate((isHidden) => {
      Object.defineProperty(document, 'hidden', { value: isHidden, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, hidden);
  }
}

type Finger = { x: number; y: number };

/** Touches the screen with some fingers, moves them and lifts them. */
export async function touch(page: Page, from: Finger[], to: Finger[]) {
  const session = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: Finger[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  await send('touchStart', from);
  for (const part of [0.2, 0.4, 0.6, 0.8, 1]) {
    const along = (start: number, end: number) => start + (end - start) * part;
    const fingers = from.map(({ x, y }, finger) => ({
      x: along(x, to[finger].x),
      y: along(y, to[finger].y),
    }));
    await send('touchMove', fingers);
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
  await send('touchEnd', []);
}

interface Visit {
  market?: MarketCode;
  language?: 'en' | 'ar';
  slices?: { [Name in keyof Stored]?: Partial<Stored[Name]> };
}

/** The entries on the device of a shopper who has chosen a market before, with the stored state of the app. */
export async function storedEntries({ market = 'are', language = 'en', slices = {} }: Visit) {
  const remembered = {
    ...slices,
    AppReducer: { marketList, MARKET_CONFIG: { [market]: marketRecord(market, '') }, ...slices.AppReducer },
    SelectionReducer: { selectedCountryStore: market, ...slices.SelectionReducer },
  };
  const entries = await Promise.all(
    Object.entries(remembered).map(async ([name, slice]) => [
      `root.${name}`,
      await encrypt(JSON.stringify(slice), development.passphrase),
    ]),
  );
  return {
    language,
    currencykey: 'currency received',
    selectedcode: market,
    language_information: JSON.stringify(marketList.find(({ code }) => code === market)),
    environmentSet: 'true',
    phone: JSON.stringify({ tracking: false, notifications: false }),
    ...(Object.fromEntries(entries) as Record<string, string>),
  };
}

/** Opens the app for a shopper who has chosen a market before. */
export async function openApp(
  page: Page,
  {
    phone = 'android',
    link,
    ...visit
  }: Visit & {
    phone?: 'android' | 'ios';
    /** The link that opens the app. */
    link?: string;
  },
) {
  await page.addInitScript(
    (stored) => {
      // Frames with foreign HTML have no storage.
      if (self === top && !localStorage.length) Object.assign(localStorage, stored);
    },
    await storedEntries(visit),
  );
  await page.goto(`/?phone=${phone}${link ? `&link=${encodeURIComponent(link)}` : ''}`);
}

/** Hands a link to the running app, as the phone does. */
export const sendLink = (page: Page, link: string) =>
  page.evaluate((detail) => dispatchEvent(new CustomEvent('applink', { detail })), link);
