import { HttpFailure } from '../../api/http';
import { pageResult, type PageKind, type PageResult } from '../../domain/payments/pages';
import { appNavigation } from '../../navigation';

/** The shopper's way to a provider's page and back. */
interface Visit {
  url: string;
  kind: PageKind;
  /** Hears where the page goes, and tells whether it has come to its end. The first result counts. */
  hear: (address: string) => boolean;
  leave: () => void;
}

let visit: Visit | undefined;

/** Nothing for whoever comes by another way than a payment. */
export const pageToVisit = () => visit;

/**
 * Takes the shopper to a provider's page. Ends once, with what became of the payment, or with nothing when they left
 * without a result: then only the back end knows.
 */
export async function visitPage(url: string, kind: PageKind) {
  visit?.leave();
  if (!/^https?:/.test(url)) throw new HttpFailure('This is no payment page');
  return new Promise<PageResult | undefined>((resolve) => {
    let result: PageResult | undefined;
    visit = {
      url,
      kind,
      hear(address) {
        result ??= pageResult(address, kind);
        return result !== undefined;
      },
      leave() {
        visit = undefined;
        resolve(result);
      },
    };
    appNavigation.navigate(kind === 'card' || kind === 'mada' ? 'CheckoutWebview' : 'KNet');
  });
}
