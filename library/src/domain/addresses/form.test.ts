import { expect, test } from 'vitest';
import { createCaller } from '../../../../sandbox/gateway/caller';
import { locations } from '../../../../sandbox/delivery/areas';
import { homeIn } from '../../../../sandbox/gateway/orderHistory';
import { stores } from '../../../../sandbox/delivery/stores';
import { storeRecord } from '../../../../sandbox/gateway/stores';
import { getFullAddress, storeList } from '../stores/collection';
import { MARKET_CODES, MARKET_CONFIG, type MarketCode } from '../markets';
import { withAddress } from './book';
import { faultsIn } from './faults';
import {
  addressFrom,
  addressLine,
  emptyValuesOf,
  isValidAddress,
  topSegmentOf,
  valuesAt,
  changedValuesOf,
  valuesFromMap,
  valuesOf,
  emptyUnchangedValues,
  type AddressFormValues,
} from './form';
import { addressStructure, areasAround, deliveryLocations, placesIn, placesNamed } from './places';

async function placesOf(code: MarketCode) {
  const call = createCaller();
  const { alpha2 } = MARKET_CONFIG[code].code;
  const search = `searchCriteria[filter_groups][0][filters][0][value]=${alpha2}`;
  const [all, structure] = await Promise.all([
    call('GET', `rest/V1/deliverymatrix/address-locations/search?${search}`),
    call('GET', `rest/V1/deliverymatrix/address-structure/country/${alpha2}`),
  ]);
  return placesIn(deliveryLocations(all.data)!, addressStructure(structure.data)!, topSegmentOf(alpha2));
}

const typed = {
  block: '4',
  street: 'Beach Road',
  building: '12',
  apartment: '3',
  road_number: '2405',
  floor: '1',
  landmark: 'Opposite the park',
  postcode: '11211',
  full_name: 'Sara  Al Amri',
  email: 'sara@example.com',
};
const numbers = {
  kwt: '50012345',
  are: '501234567',
  sau: '501234567',
  egy: '1001234567',
  bhr: '36001234',
  qat: '33123456',
};

test.each([
  [
    'kwt',
    'Al Zahra',
    'governate:1100 block:4 apartment:3 area:1105',
    'Al Zahra',
    'area block street building',
  ],
  ['are', 'Al Nahda', 'city:2200 apartment:3 area:2202', 'Sharjah', 'city area street building'],
  ['sau', 'Al Rawdah', 'city:3100 apartment:3 area:3101', 'Jeddah', 'city area street building'],
  [
    'egy',
    'Al Zahraa',
    'city:4200 apartment:3 area:4204 region:4200 floor:1 landmark:Opposite the park',
    'Alexandria',
    'city area street building floor landmark',
  ],
  [
    'bhr',
    'Al Qurayyah',
    'district:5200 city:5203 block:4 apartment:3 road:2405',
    'Al Qurayyah',
    'district city block road_number building',
  ],
  ['qat', 'New Salata', 'city:6200 apartment:3 area:6203', 'Al Wakrah', 'city area street building'],
] as const)(
  'the address form in %s reports empty required fields, and saves the chosen one of two areas named %s',
  async (code, name, segments, city, needed) => {
    const market = MARKET_CONFIG[code];
    const places = await placesOf(code);
    const asked = { market, places, isGuest: true };
    const faulty = (values: AddressFormValues) =>
      Object.entries(faultsIn(values, asked)).flatMap(([field, fault]) => (fault ? [field] : []));
    const empty = valuesOf(market, {});
    expect(faulty(empty).join(' ')).toBe(`${needed} full_name email mobile_number`);

    const area = locations[code].findLast((place) => place.name.en === name)!;
    const values = {
      ...empty,
      ...Object.fromEntries(Object.entries(typed).filter(([field]) => field in empty)),
      ...valuesAt({ location_id: `${area.id}`, parent_id: `${area.parent}` }, market.code.alpha2),
      mobile_number: numbers[code],
    };
    expect(faulty(values)).toEqual([]);

    const address = addressFrom(values, market, places);
    const written = address.custom_attributes.map(
      ({ attribute_code, value }) => `${attribute_code.replace(/^address_|_segment$/g, '')}:${value}`,
    );
    expect(written.join(' ')).toBe(`building:12 ${segments}`);
    expect(address).toMatchObject({
      firstname: 'Sara',
      lastname: 'Al Amri',
      telephone: `${market.countryCode} ${numbers[code]}`,
    });
    expect(isValidAddress(address as never)).toBe(true);
    expect(valuesOf(market, {}, address as never)).toEqual({ ...values, full_name: 'Sara Al Amri' });
    expect(address.city).toBe(city);
  },
);

test.each([
  ['egy', ''],
  ['are', '11211'],
] as const)(
  'in %s an address whose postcode was emptied in the form has the postcode "%s"',
  async (code, left) => {
    const market = MARKET_CONFIG[code];
    const saved = { id: 1, postcode: '11211' } as never;
    const values = { ...valuesOf(market, {}, saved), street: 'Beach Road', postcode: '' };
    const edited = { ...addressFrom(values, market, await placesOf(code)), telephone: '' };
    const [address] = withAddress([saved], edited, { referer: 'my-account', action: 'edit' }, 1);
    expect(address.postcode).toBe(left);
  },
);

test.each(MARKET_CODES)(
  'the address of a store in %s begins with the floor and the street, and ends with the area',
  async (market) => {
    const store = stores.find((one) => one.market === market)!;
    const items = [storeRecord(store, { market, language: 'en', origin: '' })];
    const [read] = storeList({ items })!.items;
    const address = getFullAddress(read, MARKET_CONFIG[market].code.alpha2, await placesOf(market));
    expect(address).toMatch(RegExp(`^Ground floor, Main street, .*${store.name.en.replace('Mirel ', '')}$`));
  },
);

test("a store's address is written in the order floor, building, street, city, area", async () => {
  const segments = {
    address_city_segment: '1',
    area: '2',
    street: 'Beach Road',
    address_building_segment: '14',
    address_floor_segment: '2',
  };
  const address = Object.entries(segments).map(([code, value]) => ({ code, value }));
  const place = (id: string, label: string) => ({ location_id: id, label });
  const places = { byId: { 1: place('1', 'Dubai'), 2: place('2', 'Marina') } };
  expect(getFullAddress({ address }, 'AE', places as never)).toBe('2, 14, Beach Road, Dubai, Marina');
});

test('an address in Bahrain, where the area is the city, contains its name once', async () => {
  expect(addressLine(homeIn('bhr'), await placesOf('bhr'))).toBe(
    'Capital Governorate, Manama, 4, Jasmine Street, Palm Tower, 1204',
  );
});

test('inactive places are left out, areas of the chosen city come first, and the map finds an area by its city', async () => {
  const places = await placesOf('are');
  const { are } = locations;
  const [dubai, sharjah] = places.tops.filter(({ label }) => label !== 'Abu Dhabi');
  expect(Object.keys(places.byId)).toHaveLength(are.filter(({ isActive }) => isActive).length);
  expect(
    areasAround(places, sharjah.location_id)
      .map(({ label }) => label)
      .slice(0, 3),
  ).toEqual(['Al Majaz', 'Al Nahda', 'Al Nahda']);
  for (const city of [dubai, sharjah]) {
    const found = placesNamed(places, { locality: city.label.toUpperCase(), sublocality: 'al nahda' });
    expect(found).toMatchObject({ top: city, area: { label: 'Al Nahda', parent_id: city.location_id } });
  }
  expect(placesNamed(places, { locality: 'Jumeirah' })).toMatchObject({
    top: dubai,
    area: { label: 'Jumeirah' },
  });
  expect(placesNamed(places, { locality: 'Muscat' })).toEqual({});
});

test("a missing name in the map service's address doesn't match a place without a name", () => {
  const items = [
    { location_id: 1, parent_id: 0, label: 'Dubai', name: '', status: 1 },
    { location_id: 2, parent_id: 1, label: 'Jumeirah', name: '', status: 1 },
  ];
  const places = placesIn(deliveryLocations({ items })!, []);
  expect(placesNamed(places, { locality: 'Muscat' })).toEqual({});
});

test("the form reports an area of another city, and one that the shop doesn't know, as not found", async () => {
  const market = MARKET_CONFIG.are;
  const asked = { market, places: await placesOf('are'), isGuest: false };
  const faultAt = (city: string, area: string) =>
    faultsIn({ ...valuesOf(market, {}), city, area }, asked).area;
  expect(faultAt('2000', '2001')).toBeUndefined();
  expect(faultAt('2000', '2201')).toBe('area_not_found');
  expect(faultAt('2000', 'Muscat Hills')).toBe('area_not_found');
});

test.each([
  [
    { locality: 'Sharjah', sublocality: 'Al Nahda', building: '7' },
    { city: '2200', area: '2202', building: '7' },
  ],
  [
    { locality: 'Dubai', sublocality: 'Old Port' },
    { city: '2000', area: 'Old Port' },
  ],
  [{ locality: 'Muscat' }, { city: 'Muscat', area: 'Muscat' }],
  [{ street: 'Desert Road' }, { street: 'Desert Road' }],
])(
  "the map's address %o fills in the fields of the form, and in Bahrain its street fills in the road",
  async (said, expected) => {
    const found = {
      street: '',
      block: '',
      sublocality: '',
      locality: '',
      building: '',
      country: '',
      countryCode: 'AE',
    };
    expect(valuesFromMap({ ...found, ...said }, await placesOf('are'), 'AE')).toEqual(expected);
    const { street } = { ...found, ...said };
    expect(valuesFromMap({ ...found, street }, await placesOf('bhr'), 'BH')).toEqual(
      street ? { road_number: street } : {},
    );
  },
);

test.each([
  ['another district of an edited address', 'bhr', 'district', false, { district: '1' }],
  ['another city of an edited address', 'are', 'city', false, { city: '1', street: '5', building: '5' }],
  ['another city of a new address', 'are', 'city', true, { city: '1' }],
  [
    'another city of a new address in Bahrain',
    'bhr',
    'city',
    true,
    { district: '9', city: '1', road_number: '5' },
  ],
  ['another area', 'are', 'area', true, { city: '9', area: '1', street: '5', building: '5' }],
] as const)('choosing %s keeps only the values that still apply', (_, market, field, isNew, left) => {
  const { alpha2 } = MARKET_CONFIG[market].code;
  const before = {
    district: '2',
    city: '3',
    area: '4',
    block: '5',
    street: '5',
    road_number: '5',
    building: '5',
  };
  const own = Object.entries(before).filter(([name]) => name in emptyValuesOf(alpha2));
  const after = {
    ...Object.fromEntries(own),
    ...changedValuesOf(field, { location_id: '1', parent_id: '9' }, alpha2, isNew),
  };
  expect(Object.fromEntries(Object.entries(after).filter(([, value]) => value))).toEqual(left);
});

test("another point on the map empties the street and building that the map filled in, if they weren't changed", () => {
  const filled = { city: '2200', area: '2202', street: 'Desert Road', building: '7' };
  const values = { ...valuesOf(MARKET_CONFIG.are, {}), ...filled, building: '8', apartment: '3' };
  expect(emptyUnchangedValues(filled, values)).toEqual({ street: '' });
});

test("the address form starts with the account's mobile number, or else that of the default delivery address", () => {
  const addresses = [{ telephone: '+971 41234567' }, { telephone: '0501234567', default_shipping: true }];
  const number = (shopper: object) => valuesOf(MARKET_CONFIG.are, shopper).mobile_number;
  expect(number({ addresses })).toBe('0501234567');
  const custom_attributes = [{ attribute_code: 'phone_number', value: '+971551234567' }];
  expect(number({ addresses, custom_attributes })).toBe('551234567');
});
