import { HttpFailure } from '../../api/http';
import { methodOfCode, type PaymentMethod } from '../../domain/payments/methods';
import { pageResult, type PageKind, type PageResult } from '../../domain/payments/pages';
import { appNavigation } from '../../navigation';
import { analytics } from '../../platform/sdk/analytics';

/** The shopper's way to a provider's page and back. */
interface Visit {
  url: string;
  kind: PageKind;
  /** Missing when it is a bank that asks who pays. */
  provider?: PaymentMethod['page'];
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
export async function visitPage(url: string, kind: PageKind, method: string) {
  visit?.leave();
  if (!/^https?:/.test(url)) throw new HttpFailure('This is no payment page');
  return new Promise<PageResult | undefined>((resolve) => {
    let result: PageResult | undefined;
    const provider = methodOfCode(method)?.page;
    visit = {
      url,
      kind,
      provider,
      hear(address) {
        if (result) return true;
        result = pageResult(address, kind);
        if (result?.isPaid && provider) {
          const payment = { payment_option: provider.paidAs, screen_name: 'Secure checkout' };
          analytics.logEvent('add_payment_info', payment);
        }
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
