import type { MarketCode } from 'brisalde/domain/markets';
import type { Text } from '../catalogue';
import { convertDirhams } from '../catalogue/prices';
import { spots, type Point } from '../maps/gazetteer';
import { marketSettings } from '../markets';

export interface Store {
  id: number;
  area: number;
  code: string;
  market: MarketCode;
  name: Text;
  city: number;
  /** Undefined for a store whose position was never entered. */
  point?: Point;
  phone: string;
  isClosedOnFridays: boolean;
  /** A partner's collection point: orders can only be collected there. */
  isCollectionPoint: boolean;
}

const places = spots.filter(({ sameDay, isActive }) => sameDay && isActive);

const phones = ['800 64735', '800 64735, 600 123456', '800 64735 / 600 123456', ''];

/** The sites in an area, named after it. The first store has only the area's name. */
const sites: Text[] = [
  { en: '', ar: '' },
  { en: ' Mall', ar: ' مول' },
  { en: ' Park', ar: ' بارك' },
  { en: ' Gate', ar: ' جيت' },
  { en: ' Plaza', ar: ' بلازا' },
];

/**
 * One store in each area of the first two cities, in Saudi Arabia five. In the markets that have collection points, the
 * last store is one.
 */
export const stores = places.flatMap(({ id: area, parent, market, name, point }, index) =>
  sites.slice(0, market === 'sau' ? 5 : 1).map((site, place): Store => {
    const id = place ? area * 10 + place : area;
    const isLastPlace = places[index + 1]?.market !== market;
    return {
      id,
      area,
      code: `${market.toUpperCase()}${id}`,
      market,
      name: { en: `Mirel ${name.en}${site.en}`, ar: `ميريل ${name.ar}${site.ar}` },
      city: parent,
      point: isLastPlace && place === 4 ? undefined : [point[0] + place * 0.004, point[1] - place * 0.006],
      phone: phones[(index + place) % phones.length],
      isClosedOnFridays: id % 2 === 0,
      isCollectionPoint: isLastPlace && !!marketSettings[market].features.pudo,
    };
  }),
);

/** Only partners charge for collection. */
export const collectionFee = (wanted: string, market: MarketCode) =>
  stores.some(({ code, isCollectionPoint }) => code === wanted && isCollectionPoint)
    ? convertDirhams(10, market)
    : 0;
