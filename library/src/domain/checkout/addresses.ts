import { attributeOf, customerAddress, type CustomerAddress } from '../account/customer';
import {
  addressFrom,
  emptyValuesOf,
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

/** The address that a guest has typed; undefined until it has a name and a place of this market. */
export function guestAddress(
  values: Partial<Record<string, string>>,
  market: Market,
  places: Places,
): CustomerAddress | undefined {
  const { alpha2 } = market.code;
  const place = places.byId[values[placeFieldsOf(alpha2).last] ?? ''];
  if (!place || !values.full_name) return undefined;
  const contact = { full_name: '', email: '', mobile_number: '' };
  const whole = { ...emptyValuesOf(alpha2), ...contact, ...values } as AddressFormValues;
  const { district: _, ...written } = addressFrom(whole, market, places); // Only saved addresses have this field.
  const address = customerAddress(written);
  const telephone = nationalNumber(market.countryCode, values.mobile_number).replaceAll(' ', '');
  // Outside Egypt the shop expects a guest's area as the city.
  return address && { ...address, telephone, ...(alpha2 !== 'EG' && { city: place.label }) };
}

/** The parts of a store's address that the cart stores, by country. */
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

/** The store's address with the name of the person who collects the order. */
export function collectionAt(
  { fullName, email, mobileNo, storeData }: Collector,
  market: Market,
  places?: Places,
) {
  const { alpha2 } = market.code;
  const storeAddress = addressOfStore(storeData, alpha2);
  const [area, city] = [attributeOf(storeAddress, SEGMENTS.area), attributeOf(storeAddress, SEGMENTS.city)];
  const [firstname, ...others] = fullName.trim().split(/\s+/);
  const delivery: CustomerAddress & { region_id: number } = {
    region_id: 0,
    country_id: alpha2,
    street: storeAddress.street,
    city: places?.byId[area]?.label || city || area,
    telephone: formatPayloadNumber(market.countryCode, mobileNo),
    firstname,
    lastname: others.join(' '),
    email,
    custom_attributes: (STORE_PARTS[alpha2] ?? USUAL_STORE_PARTS).map((part) => ({
      attribute_code: SEGMENTS[part],
      value: attributeOf(storeAddress, SEGMENTS[part]),
      name: SEGMENTS[part],
    })),
  };
  const store = { store_code: storeData.store_code, click_and_collect_type: collectionTypeOf(storeData) };
  return { delivery, store, isPoint: !!storeData.pudo_service };
}
export type CollectionChoice = ReturnType<typeof collectionAt>['store'];

/** Whether orders of this market can be delivered to the address. */
export const isServed = (address: CustomerAddress, { code }: Market) =>
  address.country_id === code.alpha2 && isValidAddress(address);

/** The body of the request for delivery methods. */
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

/** An address as the cart expects it. */
const addressForCart = (address: CustomerAddress, isCollected: boolean) => ({
  ...Object.fromEntries(Object.entries(address).filter(([field]) => !BOOK_FIELDS.includes(field))),
  region: null,
  ...(!isCollected && { same_as_billing: 1 }),
  custom_attributes: address.custom_attributes?.map((attribute) =>
    Array.isArray(attribute.value) && !attribute.value.length ? { ...attribute, value: null } : attribute,
  ),
});

/** The body that sets the addresses and the delivery method of the cart. */
export const shippingInformation = (
  delivery: CustomerAddress & { extension_attributes?: unknown },
  billing: CustomerAddress | undefined,
  deliveryMethod: { carrier_code: string; method_code: string },
  store?: CollectionChoice,
) => ({
  addressInformation: {
    shipping_address: addressForCart(delivery, !!store),
    billing_address: billing ? addressForCart(billing, !!store) : null,
    shipping_carrier_code: deliveryMethod.carrier_code,
    shipping_method_code: deliveryMethod.method_code,
    extension_attributes: store ?? delivery.extension_attributes,
  },
});

const compared = ({ city, firstname, lastname, custom_attributes }: CustomerAddress) =>
  JSON.stringify([city, firstname, lastname, custom_attributes]);

/** Whether two addresses count as the same. Street and telephone number are not compared. */
export const isSameAddress = (one: CustomerAddress, other: CustomerAddress) =>
  compared(one) === compared(other);
