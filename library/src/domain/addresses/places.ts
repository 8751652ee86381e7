import type { DeliveryLocation } from '../product/delivery';
import { flag, list, needed, number, or, record, text, type Read } from '../read';

const location = record({
  location_id: needed(text),
  /** The `location_id` of the city, governorate or district around it; "0" for the widest places. */
  parent_id: needed(text),
  label: needed(text),
  /** In English, also when the label is Arabic. */
  name: text,
  status: number,
  is_standard_delivery: or(flag, false),
  is_sameday_delivery: or(flag, false),
  is_express_delivery: or(flag, false),
});
/** An area, or the city, district or governorate around it. */
export type Place = Read<typeof location> & DeliveryLocation;

export const deliveryLocations = record({ items: needed(list(location)) });
const options = list(record({ value: needed(text) }));
/** The fields of an address, and the places that each offers. */
export const addressStructure = list(
  record({ attribute: needed(record({ attribute_code: needed(text), options: or(options, []) })) }),
);

/** All places of a market. The lists are sorted by label. */
export interface Places {
  byId: Partial<Record<string, Place>>;
  /** The places directly inside another one, by the `location_id` of the outer place. */
  within: Partial<Record<string, Place[]>>;
  /** The places of an address's first field: cities, in Bahrain districts. Kuwait has none. */
  tops: Place[];
  /** The places of an address's last field. */
  areas: Place[];
}

/**
 * `topSegment` is the attribute of an address's first field. Only its options are read: `structure` can also have
 * attributes that the market doesn't use, without any options.
 */
export function placesIn(
  { items }: Read<typeof deliveryLocations>,
  structure: Read<typeof addressStructure>,
  topSegment?: string,
): Places {
  const places: Places = { byId: {}, within: {}, tops: [], areas: [] };
  const offered = items.filter(({ status }) => status === 1);
  // For thousands of places, `localeCompare` would take about a second on a phone.
  offered.sort((one, other) => Number(one.label > other.label) - Number(one.label < other.label));
  for (const place of offered) {
    places.byId[place.location_id] = place;
    (places.within[place.parent_id] ??= []).push(place);
  }
  const first = structure.find(({ attribute }) => attribute.attribute_code === topSegment);
  const firstIds = new Set(first?.attribute.options.map(({ value }) => value));
  places.tops = offered.filter(({ location_id }) => firstIds.has(location_id));
  places.areas = offered.filter(({ parent_id }) => (first ? firstIds.has(parent_id) : parent_id !== '0'));
  return places;
}

/** All areas, first those of the chosen city or district. */
export const areasAround = ({ within, areas }: Places, parent = '') => [
  ...(within[parent] ?? []),
  ...areas.filter((area) => area.parent_id !== parent),
];

const isCalled = (name: string) => {
  const wanted = name.toLowerCase();
  return (place: Place) => [place.label, place.name].some((own) => own?.toLowerCase() === wanted);
};

/**
 * The city or district, and the area, that have the names from the map service. Areas of several cities can share a name,
 * so a city that was found limits the search for the area.
 */
export function placesNamed(places: Places, { locality = '', sublocality = '' }) {
  const top = places.tops.find(isCalled(locality));
  const areas = (top && places.within[top.location_id]) ?? places.areas;
  const area = areas.find(isCalled(sublocality)) ?? areas.find(isCalled(locality));
  return { top: top ?? places.byId[area?.parent_id ?? ''], area };
}
