import { expect, test } from 'vitest';
import { referralOf, withAddress, withDefault, type AddressCaller } from './book';

const address = { address: { address: { country_id: 'AE' } } };
const ofQatar = { address: { address: { country_id: 'QA' } } };
const atCheckout = { isFromCheckout: true };
const chosen = { fromChangeAddress: true };

test.each<[who: 'guest' | 'customer', AddressCaller, expected: string]>([
  ['customer', { fromAddressBook: true }, 'my-account add'],
  ['customer', { fromAddressBook: true, isEditAddress: true, ...address }, 'my-account edit'],
  ['customer', { fromAddressBook: true, isEditAddress: true, ...ofQatar }, 'my-account add'],
  ['customer', chosen, 'checkout-shipping add'],
  ['customer', { ...chosen, isChangeBillingAddress: false }, 'checkout-shipping add'],
  ['customer', { ...chosen, isChangeBillingAddress: true }, 'checkout-billing add'],
  ['customer', { ...chosen, isEditAddress: true, ...address }, 'checkout-shipping edit'],
  ['customer', { ...chosen, isEditAddress: true, isChangeBillingAddress: true }, 'checkout-billing edit'],
  ['customer', atCheckout, 'checkout-shipping add'],
  [
    'customer',
    { ...atCheckout, ...address, isChangeShippingAddress: true, isChangeBillingAddress: false },
    'checkout-shipping edit',
  ],
  ['guest', atCheckout, 'checkout-shipping add'],
  ['guest', { ...atCheckout, addBillingAddress: true }, 'checkout-billing add'],
  ['guest', { ...atCheckout, ...address, isChangeShippingAddress: true }, 'checkout-shipping edit'],
  [
    'guest',
    {
      ...atCheckout,
      ...address,
      isChangeShippingAddress: true,
      isChangeBillingAddress: true,
      addBillingAddress: true,
    },
    'checkout-billing edit',
  ],
])('a %s who comes with %o: %s', (who, caller, expected) => {
  const { referer, action } = referralOf(caller, who === 'guest', 'AE');
  expect(`${referer} ${action}`).toBe(expected);
});

const home = { id: 1, city: 'Doha', default_shipping: true, default_billing: true };
const office = { id: 2, city: 'Lusail', postcode: '1' };
const filledIn = { city: 'Wakrah' };
const both = { default_shipping: true, default_billing: true };
const region = { region_code: null, region: null, region_id: 0 };

test.each([
  ['the first address', [], 'checkout-billing', 'add', undefined, [{ ...filledIn, ...both }]],
  [
    'one added from the address book',
    [home, office],
    'my-account',
    'add',
    undefined,
    [{ id: 1, city: 'Doha' }, office, { ...filledIn, ...both }],
  ],
  [
    'one edited in the address book',
    [home, office],
    'my-account',
    'edit',
    2,
    [home, { ...office, ...filledIn, region }],
  ],
  [
    'one edited for bills',
    [home, office],
    'checkout-billing',
    'edit',
    2,
    [
      { id: 1, city: 'Doha', default_shipping: true },
      { ...office, ...filledIn, region, default_billing: true },
    ],
  ],
  [
    'one that was deleted elsewhere while it was edited',
    [home],
    'my-account',
    'edit',
    2,
    [
      { id: 1, city: 'Doha' },
      { ...filledIn, ...both },
    ],
  ],
] as const)('%s', (_, book, referer, action, id, expected) => {
  expect(withAddress([...book], filledIn, { referer, action }, id)).toEqual(expected);
});

test('a default for bills leaves the one for deliveries', () => {
  expect(withDefault([home, office], 2, 'checkout-billing')).toEqual([
    { id: 1, city: 'Doha', default_shipping: true },
    { ...office, default_billing: true },
  ]);
  expect(withDefault([home], 2, 'my-account')).toBeUndefined();
});
