import { expect, test } from 'vitest';
import { MARKET_CONFIG } from '../markets';
import { guestAddress, isSameAddress, isServed, shippingInformation } from './addresses';

const place = {
  label: 'Maadi',
  is_standard_delivery: true,
  is_sameday_delivery: true,
  is_express_delivery: true,
};
const cairo = { ...place, location_id: '4100', parent_id: '0', label: 'Cairo' };
const maadi = { ...place, location_id: '4102', parent_id: '4100' };
const places = { byId: { 4100: cairo, 4102: maadi }, within: {}, tops: [cairo], areas: [maadi] };
const typed = {
  ...{ city: '4100', area: '4102', street: 'Road 9', building: '5', floor: '2', landmark: 'Park' },
  ...{ full_name: 'Noor Saleh', email: 'noor@example.com', mobile_number: '1001234567' },
};
const written = (values: object) => guestAddress({ ...typed, ...values }, MARKET_CONFIG.egy, places);

test.each(['1001234567', '+201001234567', '+20 100 123 4567', '100 123 4567'])(
  'the number %s goes to the shop without code and blanks',
  (mobile_number) => expect(written({ mobile_number })?.telephone).toBe('1001234567'),
);

test("a guest's address can be delivered to in its own market alone, and counts once it names a place there", () => {
  expect(isServed(written({})!, MARKET_CONFIG.egy)).toBe(true);
  expect(isServed(written({})!, MARKET_CONFIG.are)).toBe(false);
  expect(isServed(written({ landmark: '' })!, MARKET_CONFIG.egy)).toBe(false);
  expect([written({ area: '1101' }), written({ full_name: '' })]).toEqual([undefined, undefined]);
});

test('the cart hears nothing of the address book', () => {
  const saved = { ...written({})!, id: 7, default_shipping: true, region_code: 'C', gate: 'B' };
  const { shipping_address, billing_address } = shippingInformation(saved, undefined, {
    carrier_code: 'korvanedelivery',
    method_code: 'armx_s01',
  }).addressInformation;
  expect(Object.keys(shipping_address)).not.toEqual(
    expect.arrayContaining([expect.stringMatching(/^(id|default_shipping|region_code)$/)]),
  );
  expect([shipping_address, billing_address]).toMatchObject([{ gate: 'B', same_as_billing: 1 }, null]);
});

test('addresses are the same when only street or number differ', () => {
  const one = written({})!;
  expect(isSameAddress(one, written({ street: 'Road 10', mobile_number: '1' })!)).toBe(true);
  expect(isSameAddress(one, written({ building: '6' })!)).toBe(false);
});
