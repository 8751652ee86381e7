import { attributeOf, fullNameOf, type CustomerAddress } from '../account/customer';
import type { GeocodedAddress } from './geocoding';
import type { MarketConfig } from '../markets';
import { formatPayloadNumber, numberForForm } from '../phoneNumbers';
import { areasAround, placesNamed, type Place, type Places } from './places';

/** The parts of an address in the order in which they are sent, with their attribute codes. */
export const SEGMENTS = {
  building: 'address_building_segment',
  governate: 'governate',
  district: 'address_district_segment',
  city: 'address_city_segment',
  block: 'address_block_segment',
  apartment: 'address_apartment_segment',
  road_number: 'address_road_segment',
  area: 'area',
  region: 'address_region_segment',
  floor: 'address_floor_segment',
  landmark: 'address_landmark_segment',
} as const;
type Segment = keyof typeof SEGMENTS;

/**
 * The parts of an address in each market, in the order of its form. A sign after a part says where it is required:
 *
 * - "*" in the form and for a delivery
 * - "!" only in the form
 * - "^" only for a delivery: the part has no field in the form, but follows from the chosen place
 */
const ADDRESSES: Partial<Record<string, string>> = {
  KW: 'governate^ area* block* street! building* apartment',
  BH: 'district* city* block* road_number! building* apartment',
  EG: 'region^ city* area* street! building! apartment floor* landmark* postcode',
};
const USUAL = 'city* area* street! building* apartment';

export type AddressField = Exclude<Segment, 'governate' | 'region'> | 'street' | 'postcode';
type ContactField = 'full_name' | 'email' | 'mobile_number';
/** The values of the form. City, district and area are `location_id`s. */
export type AddressFormValues = Record<AddressField | ContactField, string>;

type Market = Pick<MarketConfig, 'code' | 'countryCode'>;

const partsOf = (alpha2 = '') =>
  (ADDRESSES[alpha2] ?? USUAL).split(' ').map((part) => {
    const [, name, mark] = /^(\w+)(.?)$/.exec(part)!;
    return { name: name as AddressField | Segment, mark };
  });

export const PLACE_FIELDS = ['district', 'city', 'area'] as const;
export type PlaceField = (typeof PLACE_FIELDS)[number];
export const isPlaceField = (name: string): name is PlaceField => PLACE_FIELDS.includes(name as PlaceField);

/** The fields of a market's form, and whether they are required. */
export const fieldsOf = (alpha2?: string) =>
  partsOf(alpha2)
    .filter(({ mark }) => mark !== '^')
    .map(({ name, mark }) => ({ name: name as AddressField, isNeeded: mark !== '' }));

/**
 * The fields for places. `last` is the field of the smallest place: the area, in Bahrain the city. `top` is the field of
 * the city or district around it, which the form of Kuwait lacks.
 */
export function placeFieldsOf(alpha2?: string) {
  const [last, top] = fieldsOf(alpha2)
    .map(({ name }) => name)
    .filter(isPlaceField)
    .reverse();
  return { last, top: top as PlaceField | undefined };
}

/** The attribute of the city or district around an area. */
export function topSegmentOf(alpha2?: string) {
  const { top } = placeFieldsOf(alpha2);
  return top && SEGMENTS[top];
}

/** The form values for a chosen place. */
export function valuesAt(
  { location_id, parent_id }: Pick<Place, 'location_id' | 'parent_id'>,
  alpha2?: string,
) {
  const { last, top } = placeFieldsOf(alpha2);
  return { [last]: `${location_id}`, ...(top && { [top]: `${parent_id}` }) };
}

/**
 * The form values for a point on the map, without the fields for which the map service has no value. The name of a place
 * that the shop doesn't know is filled in unchanged, so that the form can say that the shop has no such place.
 */
export function valuesFromMap(found: GeocodedAddress, places: Places, alpha2?: string) {
  const { last, top } = placeFieldsOf(alpha2);
  const { locality, sublocality } = found;
  const { top: city, area } = placesNamed(places, found);
  const read: Partial<Record<string, string>> = {
    ...found,
    road_number: found.street, // Bahrain's form has no other field for the street.
    ...(top && { [top]: city?.location_id ?? locality }),
    [last]: sublocality || locality,
    ...(area && valuesAt(area, alpha2)),
  };
  const known = fieldsOf(alpha2).flatMap(({ name }) => (read[name] ? [[name, read[name]]] : []));
  return Object.fromEntries(known) as Partial<AddressFormValues>;
}

/**
 * Empty values for the fields that were filled in from the previous point on the map, unless the shopper has changed them
 * since. City and area keep their values until the map service returns others.
 */
export const emptyUnchangedValues = (filled: Partial<AddressFormValues>, values: AddressFormValues) =>
  Object.fromEntries(
    Object.entries(filled)
      .filter(([name, value]) => !isPlaceField(name) && values[name as AddressField] === value)
      .map(([name]) => [name, '']),
  ) as Partial<AddressFormValues>;

/** Empty values for all address fields of a market's form. */
export const emptyValuesOf = (alpha2?: string) =>
  Object.fromEntries(fieldsOf(alpha2).map(({ name }) => [name, ''])) as Partial<AddressFormValues>;

/**
 * The form values that change when another place is chosen. Another district empties all other address fields. Another
 * city does so only in a new address; in a saved one it empties the area alone. In Bahrain, where cities have no areas,
 * another city never empties the road.
 */
export function changedValuesOf(
  field: PlaceField,
  place: Pick<Place, 'location_id' | 'parent_id'>,
  alpha2: string,
  isNew: boolean,
): Partial<AddressFormValues> {
  const { last } = placeFieldsOf(alpha2);
  if (field === last) {
    const inCity = field === 'city' && isNew && { block: '', building: '', apartment: '' };
    return { ...inCity, ...valuesAt(place, alpha2) };
  }
  const others = isNew || field === 'district' ? emptyValuesOf(alpha2) : { [last]: '' };
  return { ...others, [field]: place.location_id };
}

/** The places that a field offers. The area field offers those in the chosen city (`around`) first, then all others. */
export function choicesFor(field: PlaceField, places: Places, alpha2?: string, around?: string) {
  const { last, top } = placeFieldsOf(alpha2);
  if (field === top) return places.tops;
  return last === 'city' && around ? (places.within[around] ?? []) : areasAround(places, around);
}

/**
 * Whether an address has all parts that its country needs for a delivery. An address without custom attributes was saved
 * outside the app. It counts as valid: the shop decides whether it can deliver there.
 */
export const isValidAddress = (address: CustomerAddress) =>
  !address.custom_attributes ||
  partsOf(address.country_id)
    .filter(({ mark }) => mark === '*' || mark === '^')
    .every(({ name }) => !['', 'undefined'].includes(attributeOf(address, SEGMENTS[name as Segment]).trim()));

interface Shopper {
  email?: string;
  firstname?: string;
  lastname?: string;
  custom_attributes?: Parameters<typeof attributeOf>[0]['custom_attributes'];
  addresses?: CustomerAddress[];
}

/** The initial values of the form: those of the edited address, or else the shopper's own name and number. */
export function valuesOf(market: Market | undefined, shopper: Shopper, address?: CustomerAddress) {
  const fields = fieldsOf(market?.code.alpha2).map(({ name }) => {
    if (name === 'street') return [name, address?.street?.join('') ?? ''];
    if (name === 'postcode') return [name, address?.postcode ?? ''];
    return [name, address ? attributeOf(address, SEGMENTS[name]) : ''];
  });
  const shopperNumber =
    attributeOf(shopper, 'phone_number') ||
    shopper.addresses?.find(({ default_shipping }) => default_shipping)?.telephone;
  return {
    ...(Object.fromEntries(fields) as Record<AddressField, string>),
    full_name: fullNameOf(address ?? shopper),
    email: shopper.email || address?.email || '',
    mobile_number: numberForForm(market?.countryCode ?? '', address ? address.telephone : shopperNumber),
  };
}

/** The form values as an address for the back end. */
export function addressFrom(values: AddressFormValues, market: Market, places: Places) {
  const { alpha2 } = market.code;
  const { last } = placeFieldsOf(alpha2);
  // The region or governorate is the outermost place around the chosen one.
  let widest = values[last];
  for (let place = places.byId[widest]; place && place.parent_id !== '0'; place = places.byId[widest]) {
    widest = place.parent_id;
  }
  const all: Partial<Record<string, string>> = { ...values, governate: widest, region: widest };
  const parts = partsOf(alpha2).map(({ name }) => name);
  const [firstname, ...others] = values.full_name.trim().split(/\s+/);
  const labelOf = (id?: string) => places.byId[id ?? '']?.label;
  return {
    region: null,
    region_id: 0,
    country_id: alpha2,
    street: [(values.street || values.road_number).trim()],
    telephone: formatPayloadNumber(market.countryCode, values.mobile_number.trim()),
    firstname,
    lastname: others.join(' '),
    email: values.email.trim(),
    city: labelOf(values.city || values.area),
    ...(values.district && { district: labelOf(values.district) }),
    // Also sent when it is empty: a saved postcode would otherwise stay.
    ...(parts.includes('postcode') && { postcode: values.postcode.trim() }),
    custom_attributes: (Object.keys(SEGMENTS) as Segment[])
      .filter((name) => parts.includes(name))
      .map((name) => ({
        attribute_code: SEGMENTS[name],
        value: all[name]?.trim() || null,
        name: SEGMENTS[name],
      })),
  };
}

/** The names of the places in which an address lies, the widest first. */
export function placeNames(address: CustomerAddress, places?: Places) {
  const { last, top } = placeFieldsOf(address.country_id);
  // Addresses of stores have an area in every market. In Bahrain it is their city.
  const ids = [top, last, 'area' as const].map((field) =>
    field ? attributeOf(address, SEGMENTS[field]) : '',
  );
  return [...new Set(ids)].flatMap((id) => places?.byId[id]?.label ?? []);
}

/** An address in one line, from the widest place to the door. */
export function addressLine(address: CustomerAddress, places?: Places) {
  const named = placeNames(address, places);
  return [
    ...(named.length ? named : [address.city]),
    attributeOf(address, SEGMENTS.block),
    ...(address.street ?? []),
    attributeOf(address, SEGMENTS.building),
    attributeOf(address, SEGMENTS.apartment),
  ]
    .filter((part) => part?.trim())
    .join(', ');
}
