import type { DeliveryLocation } from '../product/delivery';
import { filled, flag, list, needed, number, or, record, text, type Read } from '../read';

const location = record({
  location_id: needed(filled),
  /** Of the city, governorate or district that it lies in; "0" at the top. */
  parent_id: needed(filled),
  label: needed(filled),
  /** In English whatever the shopper speaks. */
  name: text,
  status: number,
  is_standard_delivery: or(flag, false),
  is_sameday_delivery: or(flag, false),
  is_express_delivery: or(flag, false),
});
/** A place that orders go to, or one that has such places. */
export type Place = Read<typeof location> & DeliveryLocation;

const locationAnswer = record({ items: needed(list(location)) });
const options = list(record({ value: needed(filled) }));
const structureAnswer = list(
  record({ attribute: needed(record({ attribute_code: needed(filled), options: or(options, []) })) }),
);

/** All places of a market, by name. */
export interface Places {
  byId: Partial<Record<string, Place>>;
  /** What lies in each, by its id. */
  within: Partial<Record<string, Place[]>>;
  /** The cities, in Bahrain the districts: what is chosen first. Kuwait's shoppers begin with the area. */
  tops: Place[];
  /** What an address can name as its last place. */
  areas: Place[];
}

/** The segments that an address begins with. */
const FIRST_SEGMENTS = ['address_district_segment', 'address_city_segment'];

/** The back end tells apart which places there are, and which of them an address calls its city or district. */
export function placesIn(locations: unknown, structure: unknown): Places | undefined {
  const found = locationAnswer(locations)?.items;
  const attributes = structureAnswer(structure)?.map(({ attribute }) => attribute);
  if (!found || !attributes) return undefined;
  const places: Places = { byId: {}, within: {}, tops: [], areas: [] };
  const offered = found.filter(({ status }) => status === 1);
  // Comparing by the rules of a language takes a phone a second for thousands of places.
  offered.sort((one, other) => Number(one.label > other.label) - Number(one.label < other.label));
  for (const place of offered) {
    places.byId[place.location_id] = place;
    (places.within[place.parent_id] ??= []).push(place);
  }
  const first = FIRST_SEGMENTS.flatMap(
    (code) => attributes.find(({ attribute_code }) => attribute_code === code) ?? [],
  )[0];
  const firstIds = new Set(first?.options.map(({ value }) => value));
  places.tops = offered.filter(({ location_id }) => firstIds.has(location_id));
  places.areas = offered.filter(({ parent_id }) => (first ? firstIds.has(parent_id) : parent_id !== '0'));
  return places;
}

/** The areas, those of the chosen city or district first. */
export const areasAround = ({ within, areas }: Places, parent = '') => [
  ...(within[parent] ?? []),
  ...areas.filter((area) => area.parent_id !== parent),
];

const isCalled = (name: string) => {
  const wanted = name.toLowerCase();
  return (place: Place) => [place.label, place.name].some((own) => own?.toLowerCase() === wanted);
};

/** The city or district, and the area, that a map calls so. Areas of several cities may share a name. */
export function placesNamed(places: Places, { locality = '', sublocality = '' }) {
  const top = places.tops.find(isCalled(locality));
  const areas = (top && places.within[top.location_id]) ?? places.areas;
  const area = areas.find(isCalled(sublocality)) ?? areas.find(isCalled(locality));
  return { top: top ?? places.byId[area?.parent_id ?? ''], area };
}
