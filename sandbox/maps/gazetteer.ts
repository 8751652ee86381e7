import { MARKET_CODES, type MarketCode } from 'brisalde/domain/markets';
import { locations, type Location } from '../delivery/areas';
import { marketSettings } from '../markets';

export type Point = [latitude: number, longitude: number];

/** An area that orders are delivered to, on the map. */
export interface Spot extends Location {
  market: MarketCode;
  point: Point;
}

/** Cities are some distance apart, each with its areas around it. */
function spotsOf(market: MarketCode): Spot[] {
  const [latitude, longitude] = marketSettings[market].centre;
  const cities = locations[market].filter(({ parent }) => !parent);
  return cities.flatMap((city, index) => {
    const middle: Point = [latitude + index * 0.12, longitude + index * 0.09];
    const areas = locations[market].filter(({ parent }) => parent === city.id);
    return areas.map((area, place) => {
      const angle = (place / areas.length) * 2 * Math.PI;
      const distance = place ? 0.03 : 0;
      return {
        ...area,
        market,
        point: [middle[0] + Math.sin(angle) * distance, middle[1] + Math.cos(angle) * distance] as Point,
      };
    });
  });
}

export const spots = MARKET_CODES.flatMap(spotsOf);

export const cityOf = ({ market, parent }: Spot) => locations[market].find(({ id }) => id === parent)!;

/** In degrees. */
const distance = (one: Point, other: Point) => Math.hypot(one[0] - other[0], one[1] - other[1]);

/** The nearest area to a position; undefined if even that is far away. */
export function nearest(point: Point) {
  const [spot] = spots.toSorted((one, other) => distance(one.point, point) - distance(other.point, point));
  return distance(spot.point, point) < 0.5 ? spot : undefined;
}
