import { brands, categories, productsOf, productsOfBrand, type Language, type Product } from '../catalogue';
import type { Fields } from './filters';
import { plain } from './words';

const wordsIn = (text: string) => text.split(/\s+/).filter(Boolean).map(plain);

/** Popular searches, the most frequent first: kinds of products, and brands. */
export function suggestions(language: Language, index: string) {
  const found = new Map<string, Product[]>();
  const add = (query: string, products: Product[]) =>
    found.set(query, [...(found.get(query) ?? []), ...products]);
  for (const { name, path } of categories) {
    if (path.split('/').length === 3) add(name[language].toLowerCase(), productsOf(path));
  }
  for (const { name, slug } of brands) {
    if (slug !== 'mirel') add(name[language].toLowerCase(), productsOfBrand(slug));
  }
  return [...found]
    .map(([query, products]) => ({
      [index]: { exact_nb_hits: products.length },
      nb_words: wordsIn(query).length,
      popularity: products.reduce((sum, { rating }) => sum + rating.count, 0),
      objectID: query,
      query,
    }))
    .sort((a, b) => b.popularity - a.popularity);
}

/** Whether each typed word is a prefix of one of the suggestion's words. */
export function suggests({ query }: Fields, typed: string) {
  const words = wordsIn(String(query));
  return wordsIn(typed).every((start) => words.some((word) => word.startsWith(start)));
}
