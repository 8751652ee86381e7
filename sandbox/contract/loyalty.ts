import { byCustomer, byGuest, maskedId, type Requests } from './requests';
import { either, matching, number, optional, text } from './shapes';

const card = matching(/^\d{16}$/, 'the number of a card');
const points = matching(/^\d+(\.\d+)?$/, 'a text of digits');

const setCard = { quote_id: either(maskedId, ''), identifier_no: either(card, '') };

/** One-time codes, the membership, and the card and the points of a cart. */
export const loyalty: Requests = {
  'GET rest/V1/sendotp/phonenumber/{number}/type/reg': byGuest(),
  'GET rest/V1/verifyotp/phonenumber/{number}/otp/{text}/type/reg': byGuest(),
  'GET mirel/{store}/rest/v3/sendotp/identifierNo/{number}/type/link': byGuest(),
  'POST rest/V1/customers/quick-enrollment': byGuest({
    customer: {
      firstname: text,
      lastname: optional(text),
      email: text,
      mobile: matching(/^\+\d+$/, 'a phone number with its dialling code'),
      isVerified: 'Y',
      customerId: optional(number),
    },
  }),
  'POST rest/V1/customers/tkr-status-update': byCustomer({
    statusUpdate: {
      tkrIdentifierId: card,
      link: either('Y', 'N'),
      otp: optional(matching(/^\d{6}$/, 'a one-time code')),
      customerId: number,
    },
  }),
  'POST rest/V1/customers/mine/set-loyalty-card': byCustomer(setCard),
  'POST rest/V1/tkr/set-loyalty-card': byGuest(setCard),
  'POST rest/V1/tkr/{number}/redeem-points': byCustomer({
    redeemPoints: {
      action: either('set points', 'remove points'),
      quote_id: number,
      redeem_points: either(points, number),
      converted_money_value: number,
      currencyCode: text,
      payment_method: 'orvi_payment',
    },
  }),
};
