import type { MarketCode } from 'brisalde/domain/markets';
import { expect, test } from 'vitest';
import { pictureAt } from '../pictures';
import {
  bannerPath,
  brands,
  campaigns,
  categories,
  productBySku,
  products,
  productsOf,
  productsOfBrand,
  stories,
  storyPath,
} from '.';

const skus = products.flatMap(({ sku, variants }) =>
  variants.length ? variants.map((variant) => variant.sku) : [sku],
);

test('every SKU is unique, and productBySku finds its product or variant', () => {
  expect(new Set(skus).size).toBe(skus.length);
  expect(products.filter(({ sku }) => productBySku(sku)?.sku !== sku)).toEqual([]);
  const [shade] = products
    .flatMap(({ variants }) => variants)
    .filter(({ sku }) => !products.some((one) => one.sku === sku));
  expect(productBySku(shade.sku)).toMatchObject({ sku: shade.sku, prices: shade.prices, stock: shade.stock });
});

test('the title of a product that is sold in several sizes ends with the size', () => {
  const sizes = products.flatMap(({ variants }) => variants.filter(({ attribute }) => attribute === 'size'));
  expect(sizes).not.toEqual([]);
  const unnamed = sizes.filter(({ sku, label }) => {
    const { en, ar } = productBySku(sku)!.title;
    return !en.endsWith(` ${label.en}`) || !ar.endsWith(` ${label.ar}`);
  });
  expect(unnamed).toEqual([]);
});

test('prices are positive, never above the regular price, and have no more decimals than their currency', () => {
  const decimals: Record<MarketCode, number> = { are: 2, sau: 2, qat: 2, egy: 2, kwt: 3, bhr: 3 };
  const wrong = skus.filter((sku) =>
    Object.entries(productBySku(sku)!.prices).some(([market, { price, final }]) => {
      const payable = (amount: number) => Number(amount.toFixed(decimals[market as MarketCode])) === amount;
      return !(final > 0 && final <= price && payable(price) && payable(final));
    }),
  );
  expect(wrong).toEqual([]);
});

test('no text of the catalogue is empty in either language, and Arabic texts have Arabic letters', () => {
  const texts = JSON.stringify([products, categories, brands, campaigns, stories]);
  expect(texts).not.toMatch(/"(en|ar)":"\s*"|undefined|NaN/);
  const arabic = [...texts.matchAll(/"ar":"([^"]*)"/g)].map(([, text]) => text);
  expect(arabic.filter((text) => !/[\u0600-\u06ff]/.test(text))).toEqual([]);
});

test('every category and brand has products', () => {
  expect(categories.filter(({ path }) => !productsOf(path).length)).toEqual([]);
  expect(brands.filter(({ slug }) => !productsOfBrand(slug).length)).toEqual([]);
});

test('every picture that the catalogue names can be drawn', () => {
  const paths = [
    ...products.flatMap(({ images }) => images),
    ...categories.map(({ picture }) => picture),
    ...brands.map(({ logo }) => logo),
    ...campaigns.flatMap((campaign) => [
      bannerPath(campaign, 1200, 600, 'ar'),
      bannerPath(campaign, 600, 800),
    ]),
    ...stories.map((story) => storyPath(story, 600, 600)),
  ];
  expect(
    paths.filter((path) => !pictureAt(path)?.startsWith('<svg') || /NaN|undefined/.test(pictureAt(path)!)),
  ).toEqual([]);
});
