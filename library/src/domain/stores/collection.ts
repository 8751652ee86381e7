import { attributeOf, customerAddress } from '../account/customer';
import { placeNames, SEGMENTS } from '../addresses/form';
import type { Places } from '../addresses/places';
import type { Position } from '../markets';
import { list, needed, number, or, record, text, type Read, type RecordOf } from '../read';

const openingHours = record({ label: or(text, ''), value: or(text, '') });
type OpeningHours = Read<typeof openingHours>;

/** The fields of a store that orders also contain. */
export const placeFields = {
  store_name: or(text, ''),
  address: or(list(record({ code: needed(text), value: text })), []),
  store_phone: text,
  /** One entry for each day of the week. A day without hours is a holiday. */
  store_hours: or(list(openingHours), []),
  /** 1 for a partner's collection point, which sells nothing. */
  pudo_service: or(number, 0),
  sts_delivery_time_label: text,
};
export type CollectionPlace = RecordOf<typeof placeFields>;

const storeFields = {
  id: needed(number),
  store_code: needed(text),
  latitude: number,
  longitude: number,
  /** 1 for a store that takes the products from its own stock. */
  rnc_service: or(number, 0),
  ...placeFields,
};
export const storeList = record({ items: needed(list(record(storeFields))) });

/** The terms on which the products of a cart can be collected at a store. */
const terms = record({
  code: needed(text),
  /** An amount, or the word for "free". */
  price_amount: text,
});
export const collectionTerms = list(terms);

/** A store or a partner's collection point, with its terms for the cart once they are known. */
export type CollectionStore = RecordOf<typeof storeFields> & { omsResult?: Read<typeof terms> };

/** The data of a store that the store browser needs. */
export type BrowsedStore = CollectionPlace & Partial<Position> & { store_code: string };

/** The position of a store; undefined if the store locator doesn't know it. */
export const positionOf = ({ latitude, longitude }: Partial<Position>): Position | undefined =>
  latitude === undefined || longitude === undefined ? undefined : { latitude, longitude };

/** The back end separates the numbers by commas, or by slashes. */
export function phoneNumbersOf({ store_phone = '' }: CollectionPlace) {
  const numbers = store_phone.split(store_phone.includes(',') ? ',' : '/');
  return numbers.map((number) => number.trim()).filter(Boolean);
}

/** The stores where the cart's products can be collected, each with its terms. */
export const storesWithTerms = (stores: CollectionStore[], answer: Read<typeof terms>[]) =>
  stores.flatMap((store) => {
    const omsResult = answer.find(({ code }) => code === store.store_code);
    return omsResult ? { ...store, omsResult } : [];
  });

/** The collection type that the back end expects for a store. */
export function collectionTypeOf({ rnc_service, pudo_service }: CollectionStore) {
  if (rnc_service) return 'reserve_and_collect';
  return pudo_service ? 'pudo_pickup' : 'ship_to_store';
}

/** A store's address in the format of customer addresses. */
export const addressOfStore = (
  { address = [], store_phone }: Partial<CollectionPlace> = {},
  country?: string,
) =>
  customerAddress({
    country_id: country,
    telephone: store_phone,
    street: address.flatMap(({ code, value }) => (code === 'street' && value) || []),
    custom_attributes: address.map(({ code, value }) => ({ attribute_code: code, value })),
  })!;

const WITHIN_STREET = ['floor', 'apartment', 'building', 'block'] as const;

/** A store's address in one line, from the floor to the area. */
export function getFullAddress(store?: Partial<CollectionPlace>, country?: string, places?: Places) {
  const address = addressOfStore(store, country);
  const inStreet = WITHIN_STREET.map((name) => attributeOf(address, SEGMENTS[name]));
  return [...inStreet, ...(address.street ?? []), ...placeNames(address, places)].filter(Boolean).join(', ');
}

const PERSONAL = ['telephone', 'firstname', 'lastname'];

/** A store's address for analytics. `end` is added to each part: usually a blank, on a store's own page nothing. */
export const reportedAddress = ({ address }: CollectionStore, end = ' ') =>
  address
    .filter(({ code, value }) => value && !PERSONAL.includes(code))
    .map(({ value }) => value + end)
    .join(',')
    .slice(0, 98);

const FREE = ['free', 'مجاناً', 'مجانًا', 'مجانا'];

/** The fee for collecting an order; undefined if unknown. */
export function collectionFee({ omsResult }: Partial<CollectionStore>) {
  const said = omsResult?.price_amount?.trim().toLowerCase() ?? '';
  return FREE.includes(said) ? 0 : number(said);
}

/** Groups consecutive days with the same hours. */
export function hoursByDays(days: OpeningHours[]) {
  const groups: { first: string; last: string; hours: string }[] = [];
  for (const { label, value } of days) {
    const group = groups.at(-1);
    if (group?.hours === value) group.last = label;
    else groups.push({ first: label, last: label, hours: value });
  }
  return groups;
}
