import { expect, test } from 'vitest';
import { MARKET_CONFIG } from '../markets';
import { collectionAt, guestAddress, isSameAddress, isServed, shippingInformation } from './addresses';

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
  "a guest's mobile number %s is sent without dialling code and blanks",
  (mobile_number) => expect(written({ mobile_number })?.telephone).toBe('1001234567'),
);

test("a guest's address needs a name and a known place, and orders are delivered there only if it is complete and in the selected market", () => {
  expect(isServed(written({})!, MARKET_CONFIG.egy)).toBe(true);
  expect(isServed(written({})!, MARKET_CONFIG.are)).toBe(false);
  expect(isServed(written({ landmark: '' })!, MARKET_CONFIG.egy)).toBe(false);
  expect([written({ area: '1101' }), written({ full_name: '' })]).toEqual([undefined, undefined]);
});

test.each([
  [MARKET_CONFIG.egy, 'Cairo'],
  [MARKET_CONFIG.are, 'Maadi'],
])(
  "the city sent for a guest's address is the city in Egypt, and the area in other markets",
  (market, city) => {
    expect(guestAddress(typed, market, places)).toMatchObject({ city, country_id: market.code.alpha2 });
  },
);

test('the address sent to the cart lacks the fields that only the address book has', () => {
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

test('an order for collection has the address of the store, with the name of the person who collects it', () => {
  const address = [
    { code: 'street', value: 'Road 9' },
    { code: 'address_city_segment', value: '4100' },
    { code: 'area', value: '4102' },
  ];
  const at = { id: 1, store_name: 'Maadi', latitude: 30, longitude: 31, store_hours: [], rnc_service: 0 };
  const storeData = { ...at, store_code: 'EGY4102', pudo_service: 1, address };
  const contact = { fullName: 'Huda El Masry', email: 'huda@example.com', mobileNo: '1001234567' };
  const { delivery, store } = collectionAt({ ...contact, storeData }, MARKET_CONFIG.egy, places);
  const deliveryMethod = { carrier_code: 'click_and_collect', method_code: 'click_and_collect' };
  const { addressInformation } = shippingInformation(delivery, written({}), deliveryMethod, store);
  expect(addressInformation).toMatchObject({
    shipping_address: {
      ...{ firstname: 'Huda', lastname: 'El Masry', telephone: '+20 1001234567' },
      ...{ country_id: 'EG', city: 'Maadi', street: ['Road 9'] },
    },
    billing_address: { firstname: 'Noor' },
    extension_attributes: { store_code: 'EGY4102', click_and_collect_type: 'pudo_pickup' },
  });
  const codes = addressInformation.shipping_address.custom_attributes?.map(
    ({ attribute_code }) => attribute_code,
  );
  expect(codes).toContain('address_region_segment');
  expect(codes).not.toContain('area');
});

test('two addresses count as the same if only the street or the mobile number differs', () => {
  const one = written({})!;
  expect(isSameAddress(one, written({ street: 'Road 10', mobile_number: '1' })!)).toBe(true);
  expect(isSameAddress(one, written({ building: '6' })!)).toBe(false);
});
