import { Hono } from 'hono';
import { MARKET_CONFIG } from 'brisalde/domain/markets';
import type { Language, Text } from '../catalogue';
import type { SandboxEnv, RequestContext } from '../world';
import { cityOf, nearest, spots, type Point, type Spot } from './gazetteer';
import { tile } from './tiles';

const languageOf = (c: RequestContext): Language => (c.req.query('language') === 'ar' ? 'ar' : 'en');

/** The map service writes a status of its own into each response. */
const answer = (c: RequestContext, found: object | undefined, nothing: object) =>
  c.json(found ? { status: 'OK', ...found } : { status: 'ZERO_RESULTS', ...nothing });

const component = (name: string, short: string, ...types: string[]) => ({
  long_name: name,
  short_name: short,
  types: [...types, 'political'],
});

/** Street names and house numbers are derived from the position. */
function addressAt([latitude, longitude]: Point, spot: Spot, language: Language) {
  const street = Math.floor((latitude * 400) % 90) + 1;
  const house = Math.floor((longitude * 4000) % 60) + 1;
  const { code, country } = MARKET_CONFIG[spot.market];
  const area = spot.name[language];
  const isCity = spot.market === 'bhr' || spot.market === 'kwt';
  const parts = {
    premise: component(`${house}`, `${house}`, 'premise'),
    route: component(language === 'ar' ? `شارع ${street}` : `Street ${street}`, `${street}`, 'route'),
    neighborhood: component(`${(street % 12) + 1}`, `${(street % 12) + 1}`, 'neighborhood'),
    ...(!isCity && { sublocality_level_1: component(area, area, 'sublocality_level_1', 'sublocality') }),
    locality: component(isCity ? area : cityOf(spot).name[language], '', 'locality'),
    country: component(country[language], code.alpha2, 'country'),
  };
  const all = Object.entries(parts);
  // First the street, then one result for each kind of place, from the building to the country.
  return [
    { types: ['route'], address_components: all.slice(1).map(([, part]) => part) },
    ...all.map(([type], index) => ({
      types: [type],
      address_components: all.slice(index).map(([, part]) => part),
    })),
  ];
}

const geometry = ({ point: [lat, lng] }: Spot) => ({ geometry: { location: { lat, lng } } });

/** The areas in the country that the request names. */
function spotsAsked(c: RequestContext) {
  const [, country] = /^country:(\w{2})$/.exec(c.req.query('components') ?? '') ?? [];
  return spots.filter(({ market }) => MARKET_CONFIG[market].code.alpha2 === country?.toUpperCase());
}

export const maps = new Hono<SandboxEnv>()
  .get('/api/geocode/json', (c) => {
    const { latlng, address = '' } = c.req.query();
    const nothing = { results: [] };
    if (latlng) {
      const point = latlng.split(',').map(Number) as Point;
      const spot = nearest(point);
      return answer(c, spot && { results: addressAt(point, spot, languageOf(c)) }, nothing);
    }
    const text = address.toLowerCase();
    const isNamed = ({ en, ar }: Text) => [en, ar].some((name) => text.includes(name.toLowerCase()));
    const inCity = spotsAsked(c).filter((spot) => isNamed(cityOf(spot).name));
    const spot = [...inCity, ...spotsAsked(c)].find(({ name }) => isNamed(name)) ?? inCity[0];
    return answer(c, spot && { results: [geometry(spot)] }, nothing);
  })
  .get('/api/place/autocomplete/json', (c) => {
    const language = languageOf(c);
    const input = (c.req.query('input') ?? '').toLowerCase();
    const found = spotsAsked(c).filter(({ name }) =>
      [name.en, name.ar].some((one) => one.toLowerCase().includes(input)),
    );
    const predictions = found.map((spot) => ({
      place_id: `place-${spot.id}`,
      description: [spot, cityOf(spot)]
        .map(({ name }) => name[language])
        .join(language === 'ar' ? '، ' : ', '),
    }));
    return answer(c, predictions.length ? { predictions } : undefined, { predictions });
  })
  .get('/api/place/details/json', (c) => {
    const spot = spots.find(({ id }) => `place-${id}` === c.req.query('placeid'));
    return answer(
      c,
      spot && {
        result: { ...geometry(spot), ...addressAt(spot.point, spot, languageOf(c))[0] },
      },
      {},
    );
  })
  .get('/tiles/:z/:x/:y', (c) => {
    const [zoom, x, y] = ['z', 'x', 'y'].map((name) => parseInt(c.req.param(name as 'z'), 10));
    return c.body(tile(zoom, x, y), 200, {
      'Content-Type': 'image/svg+xml',
      'Cache-Control': 'public, max-age=86400',
    });
  });
