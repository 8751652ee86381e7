import { byCustomer, byGuest, maskedId, request, type Requests } from './requests';
import { either, flag, recordWith, matching, missing, number, optional, text, type Shape } from './shapes';

// Carts, the checkout, cards and orders

const addition = (quote_id: Shape): Shape => ({
  cart_item: {
    sku: text,
    qty: number,
    product_type: 'simple',
    quote_id,
    product_option: { extension_attributes: { configurable_item_options: [] } },
    extension_attributes: [],
  },
});
const newQuantity = (quote_id: Shape) => ({ cart_item: { quote_id, item_id: number, qty: number } });

const byAnyone = (body?: Shape) => either(byGuest(body), byCustomer(body));

const anyAddress = {
  region: null,
  country_id: text,
  city: text,
  street: [text],
  telephone: text,
  firstname: text,
  lastname: text,
} as const;
/** A guest's own address, or that of a store. The app fills in all fields itself. */
const written = {
  ...anyAddress,
  region_id: 0,
  email: text,
  custom_attributes: [{ attribute_code: text, value: either(text, null), name: text }],
} as const;
const savedAttributes = optional([recordWith({ attribute_code: text })]);
/**
 * An address from the customer's address book. It is sent as it was saved, without the fields that only the address book
 * needs.
 */
const saved = {
  ...anyAddress,
  custom_attributes: savedAttributes,
  id: missing,
  customer_id: missing,
  default_shipping: missing,
  default_billing: missing,
  save_in_address_book: missing,
} as const;

const estimate = (address: Shape) => ({ address, same_as_billing: 1 });

/**
 * Home delivery, or collection from a store. `own` makes the shape of the shopper's own address, with more fields added
 * to it.
 */
const delivery = (own: (marks: object) => Shape) =>
  either(
    {
      addressInformation: {
        shipping_address: own({ same_as_billing: 1 }),
        billing_address: either(own({ same_as_billing: 1 }), null),
        shipping_carrier_code: 'korvanedelivery',
        shipping_method_code: text,
        extension_attributes: optional(recordWith({})),
      },
    },
    {
      addressInformation: {
        shipping_address: written,
        billing_address: either(own({ same_as_billing: missing }), null),
        shipping_carrier_code: 'click_and_collect',
        shipping_method_code: 'click_and_collect',
        extension_attributes: {
          store_code: text,
          click_and_collect_type: either('ship_to_store', 'reserve_and_collect', 'pudo_pickup'),
        },
      },
    },
  );
const deliveryOfGuest = delivery((marks) => ({ ...written, postcode: optional(text), ...marks }));
const deliveryOfCustomer = delivery((marks) => recordWith({ ...saved, ...marks }));

const payment = (method: Shape, additional_data: Shape) => ({
  method: { method, additional_data, extension_attributes: { channel: 'mapp' } },
});
const keeping = optional('storeInVaultOnSuccess');
const method = either(
  payment(
    either(
      ...['cashondelivery', 'tabby', 'checkout_com', 'checkout_com_cc_vault', 'checkout_com_applepay'],
      ...['checkout_com_upapi', 'checkout_com_upapi_vault', 'checkout_com_upapi_applepay'],
      'checkout_com_upapi_benefitpay',
    ),
    { failUrl: '?mobile3dstatus=false', successUrl: '?mobile3dstatus=true' },
  ),
  payment(either('knet', 'checkout_com_upapi_knet', 'checkout_com_upapi_qpay', 'postpay'), {}),
  payment('checkout_com', { card_token_id: text, udf3: keeping }),
  payment('checkout_com_cc_vault', { public_hash: text }),
  payment(either('checkout_com', 'checkout_com_cc_vault', 'checkout_com_applepay'), {
    cko_payment_token: text,
  }),
  // The newer card service doesn't say for which payment method a payment on the bank's page is valid. So the app sends the
  // method that the shopper has chosen.
  payment(either('checkout_com_upapi', 'checkout_com_upapi_applepay'), { cko_payment_token: text }),
  payment('checkout_com_applepay', {
    data: text,
    ephemeralPublicKey: text,
    publicKeyHash: text,
    transactionId: text,
    signature: text,
    version: text,
  }),
  payment('orvi_payment', missing),
);

const digits = matching(/^\d+$/, 'a text of digits');
const card = { number: digits, cvv: digits, newCardFromModel: flag };
const newerCard = { ...card, type: 'card', expiry_month: digits, expiry_year: digits };
const applePay = {
  type: 'applepay',
  token_data: {
    version: text,
    data: text,
    signature: text,
    header: { ephemeralPublicKey: text, publicKeyHash: text, transactionId: text },
  },
};
const debitCard = { udf1: 'MADA', email: text, chargeMode: 2, cartId: number };

export const purchases: Requests = {
  'POST rest/V1/guest-carts/': byGuest(),
  // Customers who have just signed in change the cart that they had as guests in this way, until the carts are merged.
  'POST rest/V1/guest-carts/{maskedId}/items': either(
    byGuest(addition(maskedId)),
    byAnyone(newQuantity(maskedId)),
  ),
  'DELETE rest/V1/guest-carts/{maskedId}/items/{number}': byAnyone(),
  'PUT rest/V1/guest-carts/{maskedId}/coupons/{text}': byGuest(),
  'DELETE rest/V1/guest-carts/{maskedId}/coupons/': byGuest(),
  'POST rest/V1/carts/mine/items': byCustomer(either(addition(number), newQuantity(number))),
  'DELETE rest/V1/carts/mine/items/{number}': byCustomer(),
  'PUT rest/V1/carts/mine/coupons/{text}': byCustomer(),
  'DELETE rest/V1/carts/mine/coupons': byCustomer(),
  'POST rest/V1/carts/mine/items/cartagrregator': either(
    byGuest({ cart_id: either(number, null), guestToken: maskedId }),
    byCustomer({ cart_id: null }),
  ),
  'POST rest/V1/cart/sync/Agrregator': byCustomer({ cart_id: number }),
  'POST rest/V1/cart/secheckout/Agrregator': byCustomer({ cart_id: number }),
  'POST rest/V1/smart-agent': byAnyone(recordWith({})),
  'PUT rest/V1/cart-merge/customer-id/{number}/active-quote/{number}/store-id/{number}': byCustomer(),

  'POST rest/V1/guest-carts/{maskedId}/estimate-shipping-methods': byGuest(estimate(written)),
  'POST rest/V1/guest-carts/{maskedId}/shipping-information': byGuest(deliveryOfGuest),
  'PUT rest/V1/guest-carts/{maskedId}/selected-payment-method': byGuest(method),
  'PUT rest/{store}/V1/guest-carts/{maskedId}/order': byGuest(),
  'POST rest/V1/carts/mine/estimate-shipping-methods': byCustomer(
    estimate({ ...written, custom_attributes: savedAttributes }),
  ),
  'POST rest/V1/carts/mine/shipping-information': byCustomer(deliveryOfCustomer),
  'PUT rest/V1/carts/mine/selected-payment-method': byCustomer(method),
  'PUT {store}/rest/V1/carts/mine/order': byCustomer(),
  // This row also matches the other paths of the customer's cart. It comes after them, because the first match counts.
  'POST rest/V1/carts/mine/{session}': byAnyone(),

  'POST tokens/card': byGuest({ ...card, expiryMonth: digits, expiryYear: digits, udf3: keeping }),
  'POST rest/V1/tokens/guest/cardupapi': request(maskedId, { ...newerCard, cartId: number }),
  'POST rest/V1/tokens/cardupapi': byCustomer({
    ...newerCard,
    is_active_payment_token_enabler: optional(true),
  }),
  'POST rest/V1/tokens/saved/cardupapi': byCustomer({ public_hash: text, cvv: optional(digits) }),
  'POST rest/V1/tokens/guest/applepayapi': request(maskedId, { ...applePay, cart_id: number }),
  'POST rest/V1/tokens/applepayapi': byCustomer(applePay),
  'POST /checkout/charges/token': byAnyone({ ...debitCard, cardToken: text, udf3: keeping }),
  'POST /checkout/charges/card': byCustomer({
    ...debitCard,
    cardId: text,
    udf3: 'storeInVaultOnSuccess',
    cvv: digits,
  }),
  'GET {language}/rest/v1/knet/init/{number}': byGuest(),
  'GET {language}/rest/v1/knet/finalize/{text}': byGuest(),
  'POST rest/{store}/V1/order-manager/orders/comments': byGuest({
    comment: {
      increment_id: text,
      statusHistory: {
        comment: text,
        entity_name: 'invoice',
        is_customer_notified: 0,
        is_visible_on_front: 0,
        parent_id: number,
      },
    },
  }),
  'DELETE /rest/V1/checkoutcom/deleteTokenByCustomerIdAndHash/{text}/customerId/{number}': byCustomer(),
  'DELETE rest/V1/checkoutcomupapi/deleteTokenByCustomerIdAndHash/{text}/customerId/{number}': byCustomer(),
};
