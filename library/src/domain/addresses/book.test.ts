import { expect, test } from 'vitest';
import { referralOf, withAddress, withDefault, type AddressCaller } from './book';

const address = { address: { address: { country_id: 'AE' } } };
const ofQatar = { address: { address: { country_id: 'QA' } } };
const atCheckout = { isFromCheckout: true };
const fromAddressList = { fromChangeAddress: true };

test.each<[who: 'guest' | 'customer', AddressCaller, expected: string]>([
  ['customer', { fromAddressBook: true }, 'my-account add'],
  ['customer', { fromAddressBook: true, isEditAddress: true, ...address }, 'my-account edit'],
  ['customer', { fromAddressBook: true, isEditAddress: true, ...ofQatar }, 'my-account add'],
  ['customer', fromAddressList, 'checkout-shipping add'],
  ['customer', { ...fromAddressList, isChangeBillingAddress: false }, 'checkout-shipping add'],
  ['customer', { ...fromAddressList, isChangeBillingAddress: true }, 'checkout-billing add'],
  ['customer', { ...fromAddressList, isEditAddress: true, ...address }, 'checkout-shipping edit'],
  [
    'customer',
    { ...fromAddressList, isEditAddress: true, isChangeBillingAddress: true },
    'checkout-billing edit',
  ],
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
])('the address form that a %s opens with %o is for "%s"', (who, caller, expected) => {
  const { referer, action } = referralOf(caller, who === 'guest', 'AE');
  expect(`${referer} ${action}`).toBe(expected);
});

const home = { id: 1, city: 'Doha', default_shipping: true, default_billing: true };
const office = { id: 2, city: 'Lusail', postcode: '1' };
const filledIn = { city: 'Wakrah' };
const both = { default_shipping: true, default_billing: true };
const region = { region_code: null, region: null, region_id: 0 };

test.each([
  [
    'the first address becomes the default for deliveries and bills',
    [],
    'checkout-billing',
    'add',
    undefined,
    [{ ...filledIn, ...both }],
  ],
  [
    'an address added in the address book becomes the default for deliveries and bills',
    [home, office],
    'my-account',
    'add',
    undefined,
    [{ id: 1, city: 'Doha' }, office, { ...filledIn, ...both }],
  ],
  [
    'an address edited in the address book leaves the defaults unchanged',
    [home, office],
    'my-account',
    'edit',
    2,
    [home, { ...office, ...filledIn, region }],
  ],
  [
    'an address edited for bills becomes the default for bills only',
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
    'an edited address that was deleted elsewhere is added again, as the default',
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

test("a new default for bills leaves the default for deliveries unchanged, and an unknown address can't become the default", () => {
  expect(withDefault([home, office], 2, 'checkout-billing')).toEqual([
    { id: 1, city: 'Doha', default_shipping: true },
    { ...office, default_billing: true },
  ]);
  expect(withDefault([home], 2, 'my-account')).toBeUndefined();
});
