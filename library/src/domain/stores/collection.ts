import { customerAddress } from '../account/customer';
import { filled, list, needed, number, or, record, text, type Read, type RecordOf } from '../read';

const openingHours = record({ label: or(text, ''), value: or(text, '') });
type OpeningHours = Read<typeof openingHours>;

/** What an order tells, too, of the store where it waits. */
export const placeFields = {
  store_name: or(text, ''),
  address: or(list(record({ code: needed(filled), value: text })), []),
  store_phone: text,
  /** By day, in the order in which a week is read. A day without hours is a holiday. */
  store_hours: or(list(openingHours), []),
  /** 1 for a partner's counter, where orders can be collected only. */
  pudo_service: or(number, 0),
  sts_delivery_time_label: text,
};
export type CollectionPlace = RecordOf<typeof placeFields>;

const storeFields = {
  id: needed(number),
  store_code: needed(filled),
  latitude: needed(number),
  longitude: needed(number),
  /** 1 for a store that hands out what lies on its own shelves. */
  rnc_service: or(number, 0),
  ...placeFields,
};
export const storeList = record({ items: needed(list(record(storeFields))) });

/** On what terms a store hands out the shopper's cart. */
const terms = record({
  code: needed(filled),
  /** An amount, or the word for none. */
  price_amount: text,
});
export const collectionTerms = list(terms);

/** A store or a partner's collection point, with its terms for the cart once they are known. */
export type CollectionStore = RecordOf<typeof storeFields> & { omsResult?: Read<typeof terms> };

/** Those that can hand out the cart, each with its terms. */
export const storesWithTerms = (stores: CollectionStore[], answer: Read<typeof terms>[]) =>
  stores.flatMap((store) => {
    const omsResult = answer.find(({ code }) => code === store.store_code);
    return omsResult ? { ...store, omsResult } : [];
  });

/** What list and map offer. A store without an address cannot be found. */
export const storesOnOffer = <Store extends CollectionStore>(stores: Store[], hasCollectionPoints = false) =>
  stores.filter(({ address, pudo_service }) => address.length > 0 && (hasCollectionPoints || !pudo_service));

/** What checkout calls the way in which a store gets the goods. */
export function collectionTypeOf({ rnc_service, pudo_service }: CollectionStore) {
  if (rnc_service) return 'reserve_and_collect';
  return pudo_service ? 'pudo_pickup' : 'ship_to_store';
}

/** Where it stands, in the form of other addresses. */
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

const PERSONAL = ['telephone', 'firstname', 'lastname'];

/** What the analytics service hears of where it stands. */
export const reportedAddress = ({ address }: CollectionStore) =>
  address
    .filter(({ code, value }) => value && !PERSONAL.includes(code))
    .map(({ value }) => `${value} `)
    .join(',')
    .slice(0, 98);

const FREE = ['free', 'مجاناً', 'مجانًا', 'مجانا'];

/** What it costs to collect there; nothing when the shop doesn't say. */
export function collectionFee({ omsResult }: Partial<CollectionStore>) {
  const said = omsResult?.price_amount?.trim().toLowerCase() ?? '';
  return FREE.includes(said) ? 0 : number(said);
}

/** Days in a row with the same hours, together. */
export function hoursByDays(days: OpeningHours[]) {
  const groups: { first: string; last: string; hours: string }[] = [];
  for (const { label, value } of days) {
    const group = groups.at(-1);
    if (group?.hours === value) group.last = label;
    else groups.push({ first: label, last: label, hours: value });
  }
  return groups;
}
