import { expect, test } from 'vitest';
import { MARKET_CONFIG, marketConfigs, marketList } from './markets';

const { country, currency } = MARKET_CONFIG.kwt;

test.each([
  ['empty', ''],
  ['blank', ' '],
  ['missing', undefined],
])('if the Arabic name or currency of a market is %s, the built-in one is used', (_, ar) => {
  const name = { en: 'Kuwait City', ar };
  expect(marketConfigs({ kwt: { country: name, currency: name } }).kwt).toMatchObject({ country, currency });
  expect(
    marketList([
      { code: 'kwt', marketName: name },
      { code: 'unknown', marketName: name },
    ]),
  ).toEqual([{ code: 'kwt', marketName: country, isEnabled: false }]);
});
