import { expect, test } from 'vitest';
import { development } from '../../src/config/development';
import { createSandbox } from '../app';

const sandbox = createSandbox();

interface Answer {
  total: number;
  products: { sku: string; final_price: number }[];
  filters: { key: string; options: { key: string; label: string; count: number }[] }[];
}

async function list(path: string, query: string, language = 'en'): Promise<Answer> {
  const answer = await sandbox.request(`/gateway/prod/${language}/rest/v1/${path}/product-list?${query}`, {
    headers: { dexkey: development.gatewayKeys.prod, market: 'kwt' },
  });
  expect(answer.status).toBe(200);
  return answer.json();
}

const tick = (place: number, key: string, option: string) =>
  `f[${place}]=${key}:${encodeURIComponent(option)}&`;

test('the parts that `limit` selects hold each product of the list once, in the order of `sort`', async () => {
  const windows = [];
  for (const limit of ['0,24', '24,48', '48,72', '72,96']) {
    windows.push((await list('category/1203', `sort=price_asc&limit=${limit}`)).products);
  }
  expect(windows.map(({ length }) => length)).toEqual([24, 24, 12, 0]);
  const products = windows.flat();
  expect(new Set(products.map(({ sku }) => sku)).size).toBe(60);
  const prices = products.map(({ final_price }) => final_price);
  expect(prices).toEqual([...prices].sort((a, b) => a - b));
});

test('a ticked option leaves as many products as its count says, in every filter and both languages', async () => {
  const { filters, total } = await list('category/1201', '');
  expect(total).toBeGreaterThan(500);
  expect(filters.length).toBeGreaterThan(5);
  for (const { key, options } of filters) {
    const { key: option, count } = options[options.length - 1];
    for (const language of ['en', 'ar']) {
      expect([key, (await list('category/1201', tick(0, key, option), language)).total]).toEqual([
        key,
        count,
      ]);
    }
  }
});

test('options of the same filter are combined with OR, those of different filters with AND, as their counts say', async () => {
  const optionsIn = ({ filters }: Answer, wanted: string) =>
    filters.find(({ key }) => key === wanted)!.options;
  const brands = optionsIn(await list('category/1028', ''), 'attr_brand').slice(0, 2);
  const ticked = brands.map(({ key }, place) => tick(place, 'attr_brand', key)).join('');
  const both = await list('category/1028', ticked);
  expect(both.total).toBe(brands[0].count + brands[1].count);
  // More brands can still be added.
  expect(optionsIn(both, 'attr_brand').length).toBeGreaterThan(2);

  const [cheapest] = optionsIn(both, 'skus_sku_reference_final_price');
  expect(cheapest.count).toBeLessThan(both.total);
  const narrower = await list(
    'category/1028',
    ticked + tick(2, 'skus_sku_reference_final_price', cheapest.key),
  );
  expect(narrower.total).toBe(cheapest.count);
});
