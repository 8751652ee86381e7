import { call, type CallOptions, type Endpoint } from '../../api/call';
import { PLACE_ORDER, UPDATE_PAYMENT_METHOD } from '../../api/checkout';
import { HttpFailure, type HttpResponse } from '../../api/http';
import { isRefusal } from '../../domain/checkout/refusals';
import type { SelectedPaymentMethodPayload } from '../../domain/payments/methods';
import { filled, needed, number, record } from '../../domain/read';
import { t } from '../../i18n';
import { getCartId, getGuestUserCartId } from '../../state/basket/cart';
import { getUserToken, isGuestUser } from '../../state/login';

/** The cart as the shop names it to its shopper. */
export const cartName = () => `${isGuestUser() ? getGuestUserCartId() : getCartId()}`;

/** What fails on the way to an order is the payment's own business, not that of the whole app. */
export const ask = (address: Endpoint, options?: CallOptions) => call(address, { ...options, quiet: true });

/** The same in the name of the shopper, which only the shop itself may hear. */
export const tell = (address: Endpoint, options: CallOptions) =>
  ask(address, { ...options, token: isGuestUser() ? undefined : getUserToken() });

/** The one field of an answer that nothing goes on without. */
export function fieldOf(response: HttpResponse, field: string) {
  const value = record({ [field]: needed(filled) })(response.data)?.[field];
  if (!value) throw new HttpFailure(`The answer has no "${field}"`, response);
  return value;
}

/** What became of an order: its number, or the page on which it is still to be paid. */
export interface Placed {
  orderId?: number;
  page?: string;
}

const page = { redirect_url: needed(filled) };
const answer = record({
  message: filled,
  redirect_url: filled,
  extension_attributes: record({ fraudrule_response: record(page) }),
});

export function placedBy(response: HttpResponse): Placed {
  const { message, redirect_url, extension_attributes: more } = answer(response.data) ?? {};
  if (message) throw new HttpFailure('Refused', response);
  return {
    orderId: number(response.data),
    page: redirect_url ?? more?.fraudrule_response?.redirect_url,
  };
}

export async function placeOrder() {
  const isGuest = isGuestUser();
  const address = PLACE_ORDER(isGuest, getGuestUserCartId());
  return placedBy(await tell(address, { method: 'PUT', body: isGuest ? undefined : {} }));
}

export async function setMethod(body: SelectedPaymentMethodPayload) {
  const address = UPDATE_PAYMENT_METHOD(isGuestUser(), getGuestUserCartId());
  const response = await tell(address, { method: 'PUT', body });
  if (isRefusal(response.data)) throw new HttpFailure('Refused', response);
}

/** The payment was refused, so that there is no order. The message is for the shopper. */
export class Declined extends Error {
  constructor(message = t('transaction_failed')) {
    super(message);
  }
}

/** The shopper has thought better of it before anything was paid. Nobody need tell them. */
export class Withdrawn extends Error {}
