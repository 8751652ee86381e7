/** A position. The store locator sends coordinates as texts. */
export interface MapPoint {
  latitude: number | string;
  longitude: number | string;
}

export interface AddressSegment {
  code: string;
  value?: number | string;
}

const KILOMETRES_PER_DEGREE = 60 * 1.1515 * 1.609344;

const radians = (degrees: number | string) => (Number(degrees) * Math.PI) / 180;

/** The distance in kilometres in a straight line, with two decimals. */
export function distanceCalculator(from: MapPoint, to: MapPoint) {
  const [here, there] = [radians(from.latitude), radians(to.latitude)];
  const between = radians(from.longitude) - radians(to.longitude);
  const cosine = Math.sin(here) * Math.sin(there) + Math.cos(here) * Math.cos(there) * Math.cos(between);
  const degrees = (Math.acos(Math.min(cosine, 1)) * 180) / Math.PI;
  return (degrees * KILOMETRES_PER_DEGREE).toFixed(2);
}

/** The latitude of market records without a real position. */
const NO_POSITION = 24.7439;

/** Stores sorted by distance, each with its `distance`; without a position, sorted by name. */
export function fetchSortedStoresArray<Store extends MapPoint & { store_name: string }>(
  stores: Store[],
  from?: MapPoint,
): (Store & { distance?: string })[] {
  if (from && Number(from.latitude) !== NO_POSITION) {
    return stores
      .map((store) => ({ ...store, distance: distanceCalculator(from, store) }))
      .sort((one, other) => Number(one.distance) - Number(other.distance));
  }
  const name = (store: Store) => store.store_name.trim();
  return [...stores].sort((one, other) => Number(name(one) > name(other)) - Number(name(one) < name(other)));
}

const CITIES: Partial<Record<string, string>> = { 445: 'Dubai' };

/** The parts of a store's address, from the floor to the area. */
export function getFullAddress(
  segments: AddressSegment[] = [],
  areas: { value: number | string; label: string }[] = [],
) {
  const valueOf = (code: string) =>
    String(segments.find((segment) => segment.code === code)?.value ?? '').trim();
  const areaOf = (code: string) => {
    const id = valueOf(code);
    return id && areas.find(({ value }) => String(value) === id)?.label.trim();
  };
  const area = areaOf('area') || areaOf('address_region_segment');
  return [
    valueOf('address_floor_segment'),
    valueOf('address_apartment_segment'),
    valueOf('address_building_segment'),
    valueOf('address_block_segment'),
    valueOf('street'),
    CITIES[valueOf('address_city_segment')],
    ...(area ? [', ', area] : []),
  ].filter((part) => part !== undefined && part !== '');
}
