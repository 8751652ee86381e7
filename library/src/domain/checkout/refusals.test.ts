import { expect, test } from 'vitest';
import { refusalIn } from './refusals';

test.each([
  [
    { message: 'Your bag has changed.', code: 9010 },
    400,
    { message: 'Your bag has changed.', about: 'basket' },
  ],
  [
    { message: 'Some of the products are out of stock.' },
    400,
    { key: 'sorry_one_or_more_basket', about: 'basket' },
  ],
  [{ message: 'Error 70105' }, 400, { key: 'transaction_failed' }],
  [{ message: 'Transaction has been declined. Try again' }, 400, { key: 'transaction_declined' }],
  [{ message: ']{"message":"Not today"}' }, 400, { message: 'Not today' }],
  [{ message: 'Card [VISA] refused' }, 400, { message: 'Card [VISA] refused' }],
  [{ message: 'Payment 401223 failed' }, 400, { message: 'Payment 401223 failed' }],
  [{ message: 'Payment 70 failed' }, 401, { key: 'transaction_declined', about: 'session' }],
  [{ status: '400', error: 'Bad Request' }, 400, { key: 'transaction_failed' }],
  [{ status: '415', error: 'Unsupported' }, 415, { message: '415 Unsupported' }],
  ['<html>', 502, { key: 'something_went_wrong' }],
  [{ status: '502', error: 'Bad Gateway' }, 502, { key: 'something_went_wrong' }],
  [{ message: 'The upstream server is timing out' }, 504, { key: 'something_went_wrong' }],
  [{ message: 'Pay at least %1', parameters: ['70105'] }, 400, { message: 'Pay at least 70105' }],
  [undefined, undefined, { key: 'something_went_wrong' }],
  [
    { message: 'Current customer does not have an active cart.' },
    404,
    { key: 'basket_expired_text', about: 'cart' },
  ],
])(
  'a failed request with the response %j gives the shopper the matching message',
  (body, status, refusal) => {
    expect(refusalIn(body, status)).toEqual(refusal);
  },
);
