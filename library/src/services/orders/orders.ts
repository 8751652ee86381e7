import { call, customHeader } from '../../api/call';
import { Payment_Method } from '../../api/checkout';
import { DOWNLOAD_INVOICE, IS_INVOICE_AVAILABLE, MY_ORDER_DETAILS, ORDER_DETAILS } from '../../api/orders';
import { PRODUCT_DETAIL } from '../../api/product';
import { orderRecord } from '../../domain/orders/order';
import { productDetail } from '../../domain/product/detail';
import { flag, list, needed, or, record, text } from '../../domain/read';
import { i18n, t } from '../../i18n';
import { IS_IOS } from '../../platform/device';
import { showAlert } from '../../platform/dialogs';
import { download } from '../../platform/download';
import { openLink } from '../../platform/links';
import { guestCollectionOrBillingEmail } from '../../state/account';
import { getUserToken } from '../../state/login';
import { knownCustomer } from '../account';

/** An order of the signed-in customer as it stands now. */
export async function fetchOrder(id: number) {
  const { email } = await knownCustomer();
  return orderRecord((await call(MY_ORDER_DETAILS(id, email))).data);
}

/** An order that has just been placed. A guest is known by the e-mail address that they have given. */
export async function fetchPlacedOrder(id: number | string, email = '') {
  const token = getUserToken();
  const guest = email || guestCollectionOrBillingEmail();
  const own = token ? (await knownCustomer()).email : '';
  return orderRecord((await call(ORDER_DETAILS(id, !token, own, guest), { token })).data);
}

/** A product that was ordered, as the catalogue knows it today; nothing when it is gone. */
export const orderedProduct = (sku: string) =>
  call(PRODUCT_DETAIL(i18n.locale, sku), { quiet: true }).then(
    ({ data }) => productDetail(data),
    () => undefined,
  );

const methodNames = list(
  record({
    code: needed(text),
    name: needed(text),
    /** One of those that shoppers usually have. */
    visibility: or(flag, false),
  }),
);
/** What the shop calls its ways to pay. */
export const fetchPaymentNames = async () =>
  methodNames((await call(Payment_Method(), { quiet: true })).data);

export const hasInvoice = async (number: string) =>
  (await call(IS_INVOICE_AVAILABLE(number), { quiet: true })).data === true;

/** Brings the invoice to the phone, or says why it doesn't come. */
export async function downloadInvoice(number: string) {
  try {
    const { email } = await knownCustomer();
    const { url } = DOWNLOAD_INVOICE(number, email);
    const headers = await customHeader(getUserToken());
    const outcome = await download({ url, headers, name: `${number}.pdf`, type: 'application/pdf' });
    if (outcome === 'saved') showAlert(t('download_invoice'), t('invoice_download_success'));
    if (outcome === 'refused') showAlert(t('download_invoice'), t('storage_permission'));
  } catch {
    showAlert(t('download_invoice'), t('something_went_wrong'));
  }
}

export async function callNumber(telephone: string) {
  const isOpen = await openLink(`${IS_IOS ? 'telprompt' : 'tel'}:${telephone.replace(/\s/g, '')}`);
  if (!isOpen) showAlert(t('phone_not_available'));
}
