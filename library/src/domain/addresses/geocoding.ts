import type { Position } from '../markets';
import { list, needed, number, oneOf, or, record, text, type Read } from '../read';

const types = or(list(text), []);
const component = record({ long_name: or(text, ''), short_name: or(text, ''), types });

/** Other statuses are errors: a refused key, too many requests. */
const status = needed(oneOf('OK', 'ZERO_RESULTS'));

/** The map service's response for a position, with one result for each kind of place around the position. */
export const geocodingAnswer = record({
  status,
  results: or(list(record({ types, address_components: or(list(component), []) })), []),
});

const NOWHERE = {
  street: '',
  block: '',
  sublocality: '',
  locality: '',
  building: '',
  country: '',
  countryCode: '',
};
export type GeocodedAddress = typeof NOWHERE;

const street = { field: 'street', types: ['street_number', 'route'], between: ', ' } as const;

/** For each address field, the types of the result that fills it, and of this result's components. */
const rules = [
  street,
  { field: 'block', types: ['neighborhood'], between: '' },
  { field: 'sublocality', types: ['sublocality', 'sublocality_level_1'], between: '' },
  { field: 'locality', types: ['locality'], between: '' },
  { field: 'building', types: ['premise'], between: '' },
  { field: 'country', types: ['country'], between: '' },
] as const;

export function addressOf({ results }: Read<typeof geocodingAnswer>): GeocodedAddress {
  const address = { ...NOWHERE };
  results.forEach((result, index) => {
    // The first result is the most exact one, so it fills in the street, whatever its types are.
    const rule = index
      ? rules.find(({ types }) => types.some((type) => result.types.includes(type)))
      : street;
    if (!rule) return;
    const parts = result.address_components.filter((part) =>
      rule.types.some((type) => part.types.includes(type)),
    );
    address[rule.field] = parts.map((part) => part.long_name).join(rule.between);
    if (rule.field === 'country') address.countryCode = parts[0]?.short_name ?? '';
  });
  return address;
}

const found = record({
  geometry: needed(record({ location: needed(record({ lat: needed(number), lng: needed(number) })) })),
});
const positionAnswer = record({ results: list(found), result: found });

/** The position in the map service's response for an address or a place. */
export function positionIn(answer: unknown): Position | undefined {
  const { results, result = results?.[0] } = positionAnswer(answer) ?? {};
  return result && { latitude: result.geometry.location.lat, longitude: result.geometry.location.lng };
}

const suggestionAnswer = record({
  status,
  predictions: needed(list(record({ place_id: needed(text), description: needed(text) }))),
});
/** The places that the map service suggests for the typed text. */
export const suggestionsIn = (answer: unknown) => suggestionAnswer(answer)?.predictions;
export type Suggestion = NonNullable<ReturnType<typeof suggestionsIn>>[number];
