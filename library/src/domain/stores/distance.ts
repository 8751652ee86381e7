import type { Position } from '../markets';
import { positionOf } from './collection';

const KILOMETRES_PER_DEGREE = 60 * 1.1515 * 1.609344;

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The distance in kilometres in a straight line, with two decimals. */
export function distanceCalculator(from: Position, to: Position) {
  const [here, there] = [radians(from.latitude), radians(to.latitude)];
  const between = radians(from.longitude) - radians(to.longitude);
  const cosine = Math.sin(here) * Math.sin(there) + Math.cos(here) * Math.cos(there) * Math.cos(between);
  const degrees = (Math.acos(Math.min(cosine, 1)) * 180) / Math.PI;
  return (degrees * KILOMETRES_PER_DEGREE).toFixed(2);
}

/** The latitude of market records without a real position. */
const NO_POSITION = 24.7439;

/**
 * Stores sorted by distance, each with its `distance`; those whose position is unknown come last, without it. Without a
 * position to measure from, stores are sorted by name.
 */
export function fetchSortedStoresArray<Store extends Partial<Position> & { store_name: string }>(
  stores: Store[],
  from?: Position,
): (Store & { distance?: string })[] {
  if (from && from.latitude !== NO_POSITION) {
    const order = ({ distance = Number.MAX_VALUE }: { distance?: number | string }) => Number(distance);
    return stores
      .map((store) => {
        const position = positionOf(store);
        return { ...store, distance: position && distanceCalculator(from, position) };
      })
      .sort((one, other) => order(one) - order(other));
  }
  const name = (store: Store) => store.store_name.trim();
  return [...stores].sort((one, other) => Number(name(one) > name(other)) - Number(name(one) < name(other)));
}

/** The greatest distance to the nearest store, in kilometres. A shopper who is farther away counts as abroad. */
const FARTHEST = 300;

/** Whether the position from which these stores were sorted seems to be in their country. The nearest store is first. */
export const isInCountryOfStores = ([nearest]: { distance?: string }[]) =>
  Number(nearest?.distance) <= FARTHEST;
