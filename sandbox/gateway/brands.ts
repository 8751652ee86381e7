import { Hono } from 'hono';
import { brandTranslationsAr } from '../../src/dictionaries/ar';
import { brandTranslationsEn } from '../../src/dictionaries/en';
import { brands, type Brand } from '../catalogue';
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

const byName = [...brands].sort((a, b) => a.name.en.localeCompare(b.name.en, 'en'));

/** Accented letters are listed under the plain one, digits together. */
const headingOf = ({ name }: Brand) => {
  const [first] = name.en.normalize('NFD').toLowerCase();
  return first < 'a' ? '0-9' : first;
};
const headings = [...new Set(byName.map(headingOf))];

export const brandList = new Hono<SandboxEnv>().get('/options-list/shop-by-brand', (c) => {
  // The app finds the groups by their titles.
  const titles = { en: brandTranslationsEn, ar: brandTranslationsAr }[shopfrontOf(c).language];
  const group = (title: string, terms: object) => ({ title, options_markup: { '#option': { terms } } });
  return c.json({
    options_list: {
      brand: [
        group(
          titles.brands_by_popular_brands,
          Object.fromEntries(
            brands.filter(({ popular }) => popular).map((brand) => [brand.id, termOf(brand)]),
          ),
        ),
        group(
          titles.brands_by_name,
          Object.fromEntries(
            headings.map((heading) => [
              heading,
              byName.filter((brand) => headingOf(brand) === heading).map(termOf),
            ]),
          ),
        ),
      ],
    },
  });
});
