import { request } from 'brisalde/api/request';
import {
  Inspriration_AdvanceList,
  SHOP_BY_FRAGRANCE,
  ShopByCatData,
  ShopByCollData,
  ShopByFragData,
  ShopByMenData,
  ShopBySolenData,
  ShopByWomenData,
} from 'brisalde/api/shop';
import { contentViews } from 'brisalde/domain/content/contentWalk';
import { brandList } from 'brisalde/domain/shop/brands';
import { inspirationRules } from 'brisalde/domain/shop/inspirationRules';
import { shopRules } from 'brisalde/domain/shop/shopRules';
import { requestContentPage } from 'brisalde/services/contentPages';
import { expect, test } from 'vitest';
import { development } from '../../src/config/development';
import { brandTranslationsEn as texts } from '../../src/dictionaries/en';
import { createSandbox } from '../app';
import { brands, productsOf } from '../catalogue';
import { connectSandbox } from '../connect';

const sandbox = createSandbox();
const headers = { dexkey: development.gatewayKeys.prod, market: 'kwt' };

/** Every string in a record, at any depth. */
const textsIn = (value: unknown): string[] =>
  typeof value === 'string' ? [value] : Object.values(value ?? {}).flatMap(textsIn);

test.each(['en', 'ar'])('all pictures and linked pages of the home page exist (%s)', async (language) => {
  const gateway = `/gateway/prod/${language}`;
  const page = await sandbox.request(`${gateway}/rest/v1/page/advanced?page=front`, { headers });
  const texts = textsIn(await page.json());
  const pictures = texts.filter((text) => text.includes('/pictures/'));
  const links = texts.filter((text) => text.startsWith('/rest/v1/page/')).map((link) => gateway + link);
  const messages = texts.flatMap((text) => /href="([^"]+)"/.exec(text)?.[1] ?? []);
  const lookups = messages.map((link) => `${gateway}/rest/v1/deeplink?url=${link}`);
  expect([pictures.length, links.length, lookups.length].every((count) => count > 2)).toBe(true);

  const missing = [];
  for (const address of [...pictures, ...links, ...lookups]) {
    if ((await sandbox.request(address, { headers })).status !== 200) missing.push(address);
  }
  expect(missing).toEqual([]);
});

test.each(['en', 'ar'])('every page and list that links lead to exists (%s)', async (language) => {
  const links = new Set(['/rest/v1/page/advanced?page=front', '/rest/v1/category/all']);
  const missing = [];
  for (const link of links) {
    const answer = await sandbox.request(`/gateway/prod/${language}${link}`, { headers });
    if (answer.status !== 200) missing.push(link);
    for (const text of textsIn(await answer.json())) {
      if (/^\/rest\/v1\/(page|category|promotion)\//.test(text)) links.add(text);
    }
  }
  expect(links.size).toBeGreaterThan(150);
  expect(missing).toEqual([]);
});

test.each([ShopByCatData, ShopByFragData, ShopByCollData, ShopByWomenData, ShopByMenData, ShopBySolenData])(
  'the Shop tab of another brand gets a hero banner and tiles from %o',
  async (endpoint) => {
    connectSandbox();
    const { blocks } = await requestContentPage(endpoint('en'));
    expect(contentViews(blocks, shopRules).map(({ kind }) => kind)).toEqual(['heroBanner', 'tiles']);
  },
);

test('the gift guide has its name, and blocks of the expected kinds', async () => {
  connectSandbox();
  const { name, blocks } = await requestContentPage(Inspriration_AdvanceList('en', 'gift-guide'));
  expect(name).toBe('Gift guide');
  const views = contentViews(blocks, inspirationRules({ menu: [], shopAddresses: [] }));
  expect(views.map(({ kind }) => kind)).toEqual([
    'heading',
    'promotion',
    'article',
    'tiles',
    'topCategories',
  ]);
});

test('the fragrance finder lists only the brands that sell fragrances', async () => {
  connectSandbox();
  const titles = { byName: texts.brands_by_name, popular: texts.brands_by_popular_brands };
  const { sections } = await request(SHOP_BY_FRAGRANCE('en'), brandList(titles));
  const perfumers = new Set(productsOf('shop-fragrance').map(({ brand }) => brand.name.en));
  expect(sections.flatMap(({ data }) => data.map(({ title }) => title))).toEqual([...perfumers].sort());
  expect(perfumers.size).toBeLessThan(brands.length);
});
