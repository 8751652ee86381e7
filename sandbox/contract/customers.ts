import { byCustomer, byGuest, type Requests } from './requests';
import { either, flag, recordWith, number, optional, text } from './shapes';

const channel = { attribute_code: 'channel', value: 'mapp' };

const newAccount = {
  email: text,
  firstName: text,
  lastName: text,
  storeId: text,
  extension_attributes: { is_subscribed: true },
} as const;

const marks = { default_shipping: optional(true), default_billing: optional(true) };
const address = either(
  {
    ...marks,
    customer_id: number,
    region: null,
    region_id: 0,
    country_id: text,
    street: [text],
    telephone: text,
    firstname: text,
    lastname: text,
    email: text,
    city: text,
    district: optional(text),
    postcode: optional(text),
    custom_attributes: [{ attribute_code: text, value: either(text, null), name: text }],
  },
  recordWith({ ...marks, id: number }),
);
/** Registration, sign-in, passwords, and the customer's details and addresses. */
export const customers: Requests = {
  'POST rest/V1/customers/isCustomerExist': byGuest({ customerEmail: text }),
  'POST rest/V1/customers/isEmailAvailable': byGuest({ customerEmail: text }),
  'POST rest/V1/customers': byGuest({
    customer: {
      email: text,
      firstname: text,
      lastname: text,
      storeId: either(text, 10), // 10 when an appointment is booked
      custom_attributes: [channel],
    },
    password: text,
    extension_attributes: { is_subscribed: flag },
  }),
  'POST rest/V1/integration/customer/token': byGuest({ username: text, password: text }),
  'POST rest/V2/integration/customer/Agrregator/bySocialDetail': byGuest(
    either(
      { ...newAccount, type: either('facebook', 'google'), token: text, custom_attributes: [channel] },
      // The identifier of an Apple account is no secret: the app also sends the token that proves whose it is.
      {
        ...newAccount,
        userIdentifier: text,
        type: 'apple',
        token: text,
        custom_attributes: [either(channel, { attribute_code: 'apple_user_identification', value: text })],
      },
    ),
  ),
  'POST {language}/rest/v1/user/forgot-password-email': byGuest({ email: text }),
  'POST {language}/rest/v1/user/reset-password': byGuest({
    reset_token: text,
    timestamp: text,
    user_id: text,
    new_password: text,
  }),
  'PUT rest/V1/customers/me/password/{number}': byCustomer({ currentPassword: text, newPassword: text }),
  // To change addresses, the app sends the whole record back.
  'PUT rest/V1/customers/me': byCustomer({
    customer: recordWith({
      id: number,
      email: text,
      firstname: text,
      lastname: text,
      addresses: [address],
      custom_attributes: [recordWith({ attribute_code: text })],
    }),
  }),
  'DELETE rest/V1/addresses/{number}': byCustomer(),
};
