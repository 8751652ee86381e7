import { customHeader, statusOf } from '../../api/call';
import { Payment_Method } from '../../api/checkout';
import { DOWNLOAD_INVOICE, IS_INVOICE_AVAILABLE, MY_ORDER_DETAILS, ORDER_DETAILS } from '../../api/orders';
import { PRODUCT_DETAIL } from '../../api/product';
import { request } from '../../api/request';
import { orderRecord } from '../../domain/orders/order';
import { productDetail } from '../../domain/product/detail';
import { flag, list, needed, or, record, text, type Read } from '../../domain/read';
import { i18n, t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { download } from '../../platform/download';
import { orElse } from '../../platform/failures';
import { guestCollectionOrBillingEmail } from '../../state/account';
import { currentSession, getSignInUserEmail, getUserToken } from '../../state/login';

const ownEmail = () => getSignInUserEmail() ?? '';

/** An order of the signed-in customer. */
export const fetchOrder = (id: number) => request(MY_ORDER_DETAILS(id, ownEmail()), orderRecord);

/**
 * An order that has just been placed. A guest's order is found by the e-mail address of the bill, or else by that of the
 * checkout, even if the guest has signed in since.
 */
export async function fetchPlacedOrder(id: number | string, email = '') {
  const session = currentSession();
  const own = session.isGuest ? '' : ownEmail();
  const isGuests = session.isGuest || (!!email && email !== own);
  const fetchBy = (guest: string) =>
    request(ORDER_DETAILS(id, isGuests, own, guest), orderRecord, { session });
  const billed = guestCollectionOrBillingEmail();
  if (!isGuests || !billed || !email || billed === email) return fetchBy(email || billed);
  return fetchBy(billed).catch((failure) => {
    if (statusOf(failure) !== 404) throw failure;
    return fetchBy(email);
  });
}

/** The present catalogue record of an ordered product; undefined if it is no longer sold. */
export const fetchOrderedProduct = (sku: string) =>
  request(PRODUCT_DETAIL(i18n.locale, sku), productDetail, { quiet: true }).catch(orElse(undefined));

const methodNames = list(
  record({
    code: needed(text),
    name: needed(text),
    /** Offered to shoppers by default. */
    visibility: or(flag, false),
  }),
);
let names: Read<typeof methodNames> = [];
/** The display names of the payment methods. */
export const fetchPaymentNames = async () =>
  (names = await request(Payment_Method(), methodNames, { quiet: true }));
/** The display names, which are requested only if they have not been loaded yet. */
export const paymentNames = async () => (names.length ? names : fetchPaymentNames());

export const hasInvoice = (number: string) => request(IS_INVOICE_AVAILABLE(number), flag, { quiet: true });

/** Downloads the invoice, or shows why that failed. */
export async function downloadInvoice(number: string) {
  try {
    const { url } = DOWNLOAD_INVOICE(number, ownEmail());
    const headers = await customHeader(getUserToken());
    const outcome = await download({ url, headers, name: `${number}.pdf`, type: 'application/pdf' });
    if (outcome === 'saved') showAlert(t('download_invoice'), t('invoice_download_success'));
    if (outcome === 'refused') showAlert(t('download_invoice'), t('storage_permission'));
  } catch {
    showAlert(t('download_invoice'), t('something_went_wrong'));
  }
}
