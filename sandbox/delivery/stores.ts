import type { MarketCode } from 'brisalde/domain/markets';
import type { Text } from '../catalogue';
import { worth } from '../catalogue/prices';
import { spots, type Point } from '../maps/gazetteer';
import { terms } from '../markets';

export interface Store {
  /** The id of its area. */
  id: number;
  code: string;
  market: MarketCode;
  name: Text;
  city: number;
  point: Point;
  /** A partner's collection point: orders can only be collected there. */
  isCollectionPoint: boolean;
}

const places = spots.filter(({ sameDay, isActive }) => sameDay && isActive);

/** One store in each area of the first two cities. The last of them is a collection point. */
export const stores = places.map(({ id, parent, market, name, point }, index): Store => ({
  id,
  code: `${market.toUpperCase()}${id}`,
  market,
  name: { en: `Mirel ${name.en}`, ar: `ميريل ${name.ar}` },
  city: parent,
  point,
  isCollectionPoint: places[index + 1]?.market !== market && !!terms[market].features.pudo,
}));

/** Only partners charge for collection. */
export const collectionFee = (wanted: string, market: MarketCode) =>
  stores.some(({ code, isCollectionPoint }) => code === wanted && isCollectionPoint) ? worth(10, market) : 0;
