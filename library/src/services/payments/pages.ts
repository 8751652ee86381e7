import { HttpFailure } from '../../api/http';
import { methodOfCode, type PaymentMethod } from '../../domain/payments/methods';
import { pageResult, type PageKind, type PageResult } from '../../domain/payments/pages';
import type { RouteName } from '../../domain/routes';
import { appNavigation } from '../../navigation';
import { isActivityInAnyTab, announceActivity } from '../../platform/inTurn';
import { observable } from '../../platform/observable';
import { pause } from '../../platform/pause';
import { analytics } from '../../platform/sdk/analytics';

interface BegunPayment {
  url: string;
  kind: PageKind;
  method: string;
}

/** A page of a payment provider, or of the bank that confirms a card payment. */
export interface PaymentPage {
  /** The URL of the page. A page that `openHiddenPage` has opened once more has an id of its own. */
  id: string;
  url: string;
  kind: PageKind;
  /** Missing for the page of a bank. */
  provider?: PaymentMethod['page'];
  isLoaded?: boolean;
  hasFailed?: boolean;
  /** Its screen has to close, which takes the shopper back. */
  isOver?: boolean;
  result?: PageResult;
  /** Called when it has loaded, or has failed to. */
  onLoad?: () => void;
  onEnd: (result: PageResult, isLeft: boolean) => void | Promise<void>;
}

/**
 * All pages that have not ended. A page that the shopper has left stays loaded, hidden: a payment that was confirmed
 * there goes on, and its result is still received.
 */
export const openPages = observable<readonly PaymentPage[]>([]);

const pageWith = (id: string) => openPages.get().find((page) => page.id === id);
/** Whether the page that the shopper was taken to is still loaded here. It then reports its result itself. */
export const isOpen = (url: string) => !!pageWith(url);
const open = ({ url, kind, method }: BegunPayment, more: Pick<PaymentPage, 'onEnd'> & Partial<PaymentPage>) =>
  openPages.set([...openPages.get(), { id: url, url, kind, provider: methodOfCode(method)?.page, ...more }]);
const update = (id: string, changes: Partial<PaymentPage>) =>
  openPages.set(openPages.get().map((page) => (page.id === id ? { ...page, ...changes } : page)));
export const closePage = (id: string) => openPages.set(openPages.get().filter((page) => page.id !== id));

/** The URLs of the pages whose connection has broken, as long as the app may have missed their result. */
export const brokenPages = new Set<string>();

let visit: { url: string; leave: () => void } | undefined;

const visitTo = (url: string) => `visit to ${url}`;
/** Whether the shopper looks at this page, in whichever tab of the browser. */
export const isVisited = async (url: string) => url === visit?.url || isActivityInAnyTab(visitTo(url));

/** The page that the shopper was taken to; undefined when the route was opened in another way. */
export const visitedPage = () => visit && pageWith(visit.url);
export const leavePage = () => visit?.leave();

/** Takes the shopper back from the payment page in front. The page stays loaded, like every page that they leave. */
export function endVisit() {
  if (visit) update(visit.url, { isOver: true });
  leavePage();
}

/**
 * The screen of a payment page calls `leavePage` when it closes. If the shopper goes back before the screen is drawn, this
 * function calls it instead.
 */
async function leaveOnceClosed(route: RouteName) {
  const own = visit;
  do await pause(1000);
  while (visit === own && [route, undefined].includes(appNavigation.pageInFront()));
  if (visit === own) leavePage();
}

/**
 * Takes the shopper to a payment page, a new one or one that they have left. Resolves with its result, or with undefined
 * when they leave before it has ended.
 */
export async function visitPage(begun: BegunPayment, onEnd: PaymentPage['onEnd']) {
  leavePage();
  const { url, kind } = begun;
  if (!/^https?:/.test(url)) throw new HttpFailure('The payment page has no web address');
  brokenPages.delete(url);
  if (pageWith(url)) update(url, { isOver: false });
  else open(begun, { onEnd });
  const route = kind === 'card' || kind === 'mada' ? 'CheckoutWebview' : 'KNet';
  const end = new Promise<PageResult | undefined>((resolve) => {
    visit = {
      url,
      leave() {
        visit = undefined;
        const { result, hasFailed } = pageWith(url) ?? {};
        if (result || hasFailed) closePage(url);
        resolve(result);
      },
    };
    appNavigation.navigate(route);
  });
  void leaveOnceClosed(route);
  void announceActivity(visitTo(url), end);
  return end;
}

/** Milliseconds that `openHiddenPage` waits for a page to load, and then for the redirect to its result. */
const WAITS = { forPage: 5000, forResult: 1000 };
let asked = 0;

/**
 * Opens a page once more, hidden from the shopper: a page that has ended may redirect to its result. Resolves with 'unpaid'
 * when the page loads but doesn't say that it was paid, and with undefined when it doesn't load.
 */
export const openHiddenPage = (begun: BegunPayment) =>
  new Promise<PageResult | 'unpaid' | undefined>((resolve) => {
    const id = `${begun.url} ${++asked}`;
    const end = (answer?: PageResult | 'unpaid') => {
      closePage(id);
      if (answer) brokenPages.delete(begun.url);
      if (answer && answer !== 'unpaid' && visit?.url !== begun.url) closePage(begun.url);
      resolve(answer);
    };
    const onLoad = () =>
      void pause(WAITS.forResult).then(() => end(pageWith(id)?.isLoaded ? 'unpaid' : undefined));
    open(begun, { id, onEnd: (result) => end(result.isPaid ? result : 'unpaid'), onLoad });
    setTimeout(end, WAITS.forPage);
  });

/** Reads the result from the addresses that a page goes to. The first one that ends the page counts. */
export function handlePageAddress(id: string, address: string) {
  const page = pageWith(id);
  if (!page || (page.result && !page.result.staysOpen)) return;
  // Android also reports the address of a page that has just failed.
  if (!page.hasFailed) brokenPages.delete(id);
  const { kind, provider, onEnd } = page;
  const result = pageResult(address, kind, !!page.result);
  if (!result) return;
  if (result.isPaid && provider) {
    analytics.logEvent('add_payment_info', {
      payment_option: provider.paidAs,
      screen_name: 'Secure checkout',
    });
  }
  const isLeft = visit?.url !== id;
  if (isLeft) closePage(id);
  else update(id, { result });
  // A page that stays open after a refusal has not ended: the shopper may still pay there.
  if (isLeft || !result.staysOpen) void onEnd(result, isLeft);
}

export function handlePageLoad(id: string) {
  update(id, { isLoaded: true });
  pageWith(id)?.onLoad?.();
}

/** With `showsLastPage`, a page in front stays open: it may go on by itself, and the shopper can try again there. */
export function handlePageFailure(id: string, showsLastPage = false) {
  const page = pageWith(id);
  // A hidden copy that fails says nothing about the page itself, if that is still loaded.
  if (page && (id === page.url || !isOpen(page.url))) brokenPages.add(page.url);
  if (visit?.url === id) return update(id, { hasFailed: !showsLastPage });
  page?.onLoad?.();
  closePage(id);
}
