import { expect, test } from 'vitest';
import { addressOf, geocodingAnswer, positionIn, suggestionsIn } from './geocoding';

const part = (long_name: string, ...types: string[]) => ({
  long_name,
  short_name: long_name.slice(0, 2),
  types,
});

test('each result of the map service fills the address field for its kind of place', () => {
  const results = [
    { types: ['plus_code'], address_components: [part('Dubai', 'locality')] },
    {
      types: ['street_address', 'route'],
      address_components: [
        part('7', 'street_number'),
        part('Beach Road', 'route'),
        part('Dubai', 'locality'),
      ],
    },
    { types: ['political', 'locality'], address_components: [part('Dubai', 'locality')] },
    { types: ['country'], address_components: [part('AE of Emirates', 'country', 'political')] },
    { types: ['continent'], address_components: [part('Asia', 'continent')] },
  ];
  expect(addressOf({ status: 'OK', results })).toEqual({
    street: '7, Beach Road',
    block: '',
    sublocality: '',
    locality: 'Dubai',
    building: '',
    country: 'AE of Emirates',
    countryCode: 'AE',
  });
});

test('the position is that of the first result, and undefined without a valid one', () => {
  const at = (lat: unknown) => ({ geometry: { location: { lat, lng: 55 } } });
  expect(positionIn({ status: 'OK', results: [at(25), at(24)] })).toEqual({ latitude: 25, longitude: 55 });
  expect(positionIn({ status: 'OK', result: at(25) })).toEqual({ latitude: 25, longitude: 55 });
  for (const answer of [{ status: 'ZERO_RESULTS', results: [] }, { results: [at(null)] }, '<html>']) {
    expect(positionIn(answer)).toBeUndefined();
  }
});

test('a response of the map service with an error status is undefined, one without results is valid', () => {
  expect(geocodingAnswer({ status: 'ZERO_RESULTS', results: [] })).toBeDefined();
  expect(geocodingAnswer({ status: 'OVER_QUERY_LIMIT', results: [] })).toBeUndefined();
  expect(suggestionsIn({ status: 'ZERO_RESULTS', predictions: [] })).toEqual([]);
  expect(suggestionsIn({ status: 'OVER_QUERY_LIMIT', predictions: [] })).toBeUndefined();
});
