import { HttpFailure } from '../../api/http';
import { methodOfCode, type PaymentMethod } from '../../domain/payments/methods';
import { pageResult, type PageKind, type PageResult } from '../../domain/payments/pages';
import { appNavigation } from '../../navigation';
import { observable } from '../../platform/observable';
import { analytics } from '../../platform/sdk/analytics';

/** A page of a payment provider, or of the bank that confirms a card payment. */
export interface PaymentPage {
  url: string;
  kind: PageKind;
  /** Missing for the page of a bank. */
  provider?: PaymentMethod['page'];
  isLoaded?: boolean;
  hasFailed?: boolean;
  result?: PageResult;
  onEnd: (result: PageResult, isLeft: boolean) => Promise<void>;
}

/**
 * All pages that have not ended. A page that the shopper has left stays loaded, hidden: a payment that was confirmed
 * there goes on, and its result is still received.
 */
export const openPages = observable<readonly PaymentPage[]>([]);

const pageAt = (url: string) => openPages.get().find((page) => page.url === url);
export const isPageOpen = (url: string) => !!pageAt(url);

const update = (url: string, changes: Partial<PaymentPage>) =>
  openPages.set(openPages.get().map((page) => (page.url === url ? { ...page, ...changes } : page)));
const close = (url: string) => openPages.set(openPages.get().filter((page) => page.url !== url));

let visit: { url: string; leave: () => void } | undefined;

/** The page that the shopper was taken to; undefined when the route was opened in another way. */
export const visitedPage = () => visit && pageAt(visit.url);
export const leavePage = () => visit?.leave();

/**
 * Takes the shopper to a payment page, a new one or one that they have left. Resolves with its result, or with undefined
 * when they leave before it has ended.
 */
export async function visitPage(
  { url, kind, method }: { url: string; kind: PageKind; method: string },
  onEnd: PaymentPage['onEnd'],
) {
  leavePage();
  if (!/^https?:/.test(url)) throw new HttpFailure('The payment page has no web address');
  if (!isPageOpen(url)) {
    openPages.set([...openPages.get(), { url, kind, provider: methodOfCode(method)?.page, onEnd }]);
  }
  return new Promise<PageResult | undefined>((resolve) => {
    visit = {
      url,
      leave() {
        visit = undefined;
        const { result, hasFailed } = pageAt(url) ?? {};
        if (result || hasFailed) close(url);
        resolve(result);
      },
    };
    appNavigation.navigate(kind === 'card' || kind === 'mada' ? 'CheckoutWebview' : 'KNet');
  });
}

/** Reads the result from the addresses that a page goes to. The first result counts. */
export function pageMoved(url: string, address: string) {
  const page = pageAt(url);
  if (!page || page.result) return;
  const { kind, provider, onEnd } = page;
  const result = pageResult(address, kind);
  if (!result) return;
  if (result.isPaid && provider) {
    analytics.logEvent('add_payment_info', {
      payment_option: provider.paidAs,
      screen_name: 'Secure checkout',
    });
  }
  const isLeft = visit?.url !== url;
  if (isLeft) close(url);
  else update(url, { result });
  void onEnd(result, isLeft);
}

export const pageLoaded = (url: string) => update(url, { isLoaded: true });

export function pageFailed(url: string) {
  if (visit?.url === url) update(url, { hasFailed: true });
  else close(url);
}
