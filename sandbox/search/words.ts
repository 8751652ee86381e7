import MiniSearch from 'minisearch';
import { productBySku, products, type Text } from '../catalogue';

/** Normalises Arabic: it is typed with and without vowels, hamza and article. */
export const plain = (word: string) =>
  word
    .toLowerCase()
    .normalize('NFKD')
    .replace(/\p{M}|ـ/gu, '')
    .replace(/^ال(?=...)/, '')
    .replaceAll('ة', 'ه')
    .replaceAll('ى', 'ي');

const both = (texts: (Text | undefined)[]) =>
  texts.map((text) => `${text?.en ?? ''} ${text?.ar ?? ''}`).join(' ');

const engine = new MiniSearch({
  idField: 'sku',
  fields: ['title', 'brand', 'kind', 'more'],
  processTerm: plain,
  searchOptions: {
    combineWith: 'AND',
    prefix: true,
    fuzzy: (word) => (word.length > 7 ? 2 : word.length > 3 ? 1 : 0),
    boost: { title: 3, brand: 3, kind: 2 },
    boostDocument: (sku) => 1 + Math.log10(1 + productBySku(sku as string)!.rating.count) / 4,
  },
});

engine.addAll(
  products.map(({ sku, title, brand, categories, benefit, scent, variants }) => ({
    sku,
    title: both([title]),
    brand: both([brand.name]),
    kind: both(categories.map(({ name }) => name)),
    more: both([benefit, scent, ...variants.flatMap(({ label, family }) => [label, family])]),
  })),
);

/** The SKUs that match the typed words, the best match first. */
export const findSkus = (query: string) => engine.search(query).map(({ id }) => id as string);
