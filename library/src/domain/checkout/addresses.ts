import { attributeOf, customerAddress, type CustomerAddress } from '../account/customer';
import {
  addressFrom,
  emptied,
  isValidAddress,
  placeFieldsOf,
  SEGMENTS,
  type AddressFormValues,
} from '../addresses/form';
import type { Places } from '../addresses/places';
import { addressOfStore, collectionTypeOf, type CollectionStore } from '../stores/collection';
import type { MarketConfig } from '../markets';
import { formatPayloadNumber, nationalNumber } from '../phoneNumbers';

type Market = Pick<MarketConfig, 'code' | 'countryCode'>;

/** What a guest has typed, as an address; nothing as long as it names no place of this market. */
export function guestAddress(
  values: Partial<Record<string, string>>,
  market: Market,
  places: Places,
): CustomerAddress | undefined {
  const { alpha2 } = market.code;
  const place = places.byId[values[placeFieldsOf(alpha2).last] ?? ''];
  if (!place || !values.full_name) return undefined;
  const contact = { full_name: '', email: '', mobile_number: '' };
  const whole = { ...emptied(alpha2), ...contact, ...values } as AddressFormValues;
  const address = customerAddress(addressFrom(whole, market, places));
  const telephone = nationalNumber(market.countryCode, values.mobile_number).replaceAll(' ', '');
  // Of guests the shop keeps the area in place of the city, but in Egypt.
  return address && { ...address, telephone, ...(alpha2 !== 'EG' && { city: place.label }) };
}

/** What the cart keeps of where a store stands. */
const STORE_PARTS: Partial<Record<string, (keyof typeof SEGMENTS)[]>> = {
  KW: ['apartment', 'building', 'area', 'governate', 'block'],
  EG: ['apartment', 'building', 'city', 'region', 'floor'],
};
const USUAL_STORE_PARTS = ['apartment', 'building', 'city', 'area'] as const;

interface Collector {
  fullName: string;
  email: string;
  mobileNo: string;
  storeData: CollectionStore;
}

/** Where an order waits, and for whom. */
export function collectionAt(
  { fullName, email, mobileNo, storeData }: Collector,
  market: Market,
  places: Places,
) {
  const { alpha2 } = market.code;
  const stands = addressOfStore(storeData, alpha2);
  const [area, city] = [attributeOf(stands, SEGMENTS.area), attributeOf(stands, SEGMENTS.city)];
  const [firstname, ...others] = fullName.trim().split(/\s+/);
  const delivery: CustomerAddress = {
    country_id: alpha2,
    street: stands.street,
    city: places.byId[area]?.label || city || area,
    telephone: formatPayloadNumber(market.countryCode, mobileNo),
    firstname,
    lastname: others.join(' '),
    email,
    custom_attributes: (STORE_PARTS[alpha2] ?? USUAL_STORE_PARTS).map((part) => ({
      attribute_code: SEGMENTS[part],
      value: attributeOf(stands, SEGMENTS[part]),
    })),
  };
  const store = { store_code: storeData.store_code, click_and_collect_type: collectionTypeOf(storeData) };
  return { delivery, store };
}
export type CollectionPlace = ReturnType<typeof collectionAt>['store'];

/** An order of this market arrives there. */
export const isServed = (address: CustomerAddress, { code }: Market) =>
  address.country_id === code.alpha2 && isValidAddress(address);

/** Where the ways of delivery are asked for: a saved address without what belongs to the address book. */
export function estimateBody(address: CustomerAddress, countryCode = '', email = '') {
  const { city, country_id, street, telephone, firstname, lastname, custom_attributes } = address;
  return {
    address: {
      city,
      region: null,
      region_id: 0,
      country_id,
      street: street?.slice(0, 1),
      telephone: address.id ? formatPayloadNumber(countryCode, telephone) : telephone,
      firstname,
      lastname,
      email: address.email || email,
      custom_attributes,
    },
    same_as_billing: 1,
  };
}

const BOOK_FIELDS = [
  'id',
  'customer_id',
  'default_shipping',
  'default_billing',
  'save_in_address_book',
  'region_code',
];

/** An address as the cart keeps it. */
const sent = (address: CustomerAddress, isCollected: boolean) => ({
  ...Object.fromEntries(Object.entries(address).filter(([field]) => !BOOK_FIELDS.includes(field))),
  region: null,
  ...(!isCollected && { same_as_billing: 1 }),
  custom_attributes: address.custom_attributes?.map((attribute) =>
    Array.isArray(attribute.value) && !attribute.value.length ? { ...attribute, value: null } : attribute,
  ),
});

/** Tells the cart where the order goes or waits, on which way, and where its bill goes. */
export const shippingInformation = (
  delivery: CustomerAddress & { extension_attributes?: unknown },
  billing: CustomerAddress | undefined,
  way: { carrier_code: string; method_code: string },
  store?: CollectionPlace,
) => ({
  addressInformation: {
    shipping_address: sent(delivery, !!store),
    billing_address: billing ? sent(billing, !!store) : null,
    shipping_carrier_code: way.carrier_code,
    shipping_method_code: way.method_code,
    extension_attributes: store ?? delivery.extension_attributes,
  },
});

const compared = ({ city, firstname, lastname, custom_attributes }: CustomerAddress) =>
  JSON.stringify([city, firstname, lastname, custom_attributes]);

/** Whether bills go where orders go. */
export const isSameAddress = (one: CustomerAddress, other: CustomerAddress) =>
  compared(one) === compared(other);
