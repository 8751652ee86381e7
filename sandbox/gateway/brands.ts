import { Hono } from 'hono';
import { brandTranslationsAr } from '../../src/dictionaries/ar';
import { brandTranslationsEn } from '../../src/dictionaries/en';
import { brands, productsOf, type Brand, type Language } from '../catalogue';
import { shopfrontOf } from '../visit';
import type { SandboxEnv } from '../world';

/** The shop's own brand has a page; the others have their product lists. */
const termOf = ({ name, slug }: Brand) => ({
  title: name.en,
  query: name.en,
  url: `/en/brand/${slug}`,
  deep_link: slug === 'mirel' ? `/rest/v1/page/advanced?url=${slug}` : null,
  lhn_status: slug === 'mirel',
});

const byName = (listed: Iterable<Brand>) =>
  [...listed].sort((a, b) => a.name.en.localeCompare(b.name.en, 'en'));

/** Accented letters are listed under the plain one, digits together. */
const headingOf = ({ name }: Brand) => {
  const [first] = name.en.normalize('NFD').toLowerCase();
  return first < 'a' ? '0-9' : first;
};

/** The popular brands, and all by their first letters. */
function optionsOf(listed: Brand[], language: Language) {
  // The app finds the groups by their titles.
  const titles = { en: brandTranslationsEn, ar: brandTranslationsAr }[language];
  const headings = [...new Set(listed.map(headingOf))];
  const group = (title: string, terms: object) => ({ title, options_markup: { '#option': { terms } } });
  return {
    options_list: {
      brand: [
        group(
          titles.brands_by_popular_brands,
          Object.fromEntries(
            listed.filter(({ popular }) => popular).map((brand) => [brand.id, termOf(brand)]),
          ),
        ),
        group(
          titles.brands_by_name,
          Object.fromEntries(
            headings.map((heading) => [
              heading,
              listed.filter((brand) => headingOf(brand) === heading).map(termOf),
            ]),
          ),
        ),
      ],
    },
  };
}

export const brandList = new Hono<SandboxEnv>()
  .get('/options-list/shop-by-brand', (c) => c.json(optionsOf(byName(brands), shopfrontOf(c).language)))
  .get('/options-list/fragrance-finder', (c) => {
    const perfumers = new Set(productsOf('shop-fragrance').map(({ brand }) => brand));
    return c.json(optionsOf(byName(perfumers), shopfrontOf(c).language));
  });
