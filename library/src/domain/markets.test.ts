import { expect, test } from 'vitest';
import { MARKET_CONFIG, marketConfigs, marketList } from './markets';

const { country, currency } = MARKET_CONFIG.kwt;

test.each([
  ['empty', ''],
  ['blank', ' '],
  ['missing', undefined],
])('where a market has an %s name or currency, the app has its own', (_, ar) => {
  const name = { en: 'Kuwait City', ar };
  expect(marketConfigs({ kwt: { country: name, currency: name } }).kwt).toMatchObject({ country, currency });
  expect(
    marketList([
      { code: 'kwt', marketName: name },
      { code: 'omn', marketName: name },
    ]),
  ).toEqual([{ code: 'kwt', marketName: country, isEnabled: false }]);
});
