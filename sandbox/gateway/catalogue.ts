import { Hono } from 'hono';
import { MARKET_CONFIG } from 'brisalde/domain/markets';
import { categories, departments, promotions, type Category, type Text } from '../catalogue';
import { linkOf, promotionLink } from '../records';
import { errorMessages, formSettings } from '../reviews/form';
import { dimensions } from '../reviews/words';
import { shopfrontOf } from '../visit';
import type { SandboxEnv } from '../world';

interface CategoryNode {
  id: string;
  name: string;
  deeplink: string;
  child: CategoryNode[];
  include_in_menu: boolean;
}

/** The shop's menu. The app takes the departments from the first entry, whatever its name is. */
const menu: [id: string, name: Text, deeplink: string][] = [
  ['1', { en: 'Shop by department', ar: 'تسوق حسب القسم' }, '/rest/v1/shop-department'],
  ['2', { en: 'Brands', ar: 'العلامات التجارية' }, '/rest/v1/shop-by-brand'],
  ['3', { en: 'Gifts', ar: 'الهدايا' }, '/rest/v1/page/advanced?url=gift-guide'],
  ['4', { en: 'Advice', ar: 'النصائح' }, '/rest/v1/page/advanced?url=advice'],
  ['5', { en: 'Offers', ar: 'العروض' }, promotionLink(promotions[0])],
];

const staticTexts: [name: string, text: Text][] = [
  ['algolia_search_block_placeholder', { en: 'Search 100+ beauty brands', ar: 'ابحث في أكثر من 100 علامة' }],
  ['pdp_related_title', { en: 'Goes well with it', ar: 'يتناسب معه' }],
  ['pdp_upsell_title', { en: 'You may also like', ar: 'قد يعجبك أيضاً' }],
  ['pdp_crosssell_title', { en: 'Complete your routine', ar: 'أكمل روتينك' }],
];

export const catalogue = new Hono<SandboxEnv>()
  .get('/category/all', (c) => {
    const { language } = shopfrontOf(c);
    const node = (category: Category): CategoryNode => ({
      id: category.id,
      name: category.name[language],
      deeplink: linkOf(category),
      child: categories.filter(({ parent }) => parent === category.id).map(node),
      include_in_menu: true,
    });
    return c.json(
      menu.map(([id, name, deeplink], index) => ({
        id,
        name: name[language],
        deeplink,
        child: index ? [] : departments.map(node),
        include_in_menu: true,
      })),
    );
  })
  .get('/get-static-texts', (c) => {
    const { language } = shopfrontOf(c);
    return c.json(staticTexts.map(([name, text]) => ({ machine_name: name, message: text[language] })));
  })

  .get('/store/websites', (c) =>
    c.json(
      Object.entries(MARKET_CONFIG).map(([code, { country }], index) => ({
        id: index + 1,
        code,
        name: country.en,
      })),
    ),
  )
  .get('/bv/configs', (c) => {
    const { market, language } = shopfrontOf(c);
    const locale = `${language}_${MARKET_CONFIG[market].code.alpha2}`;
    return c.json({
      basic: {
        api_version: '5.4',
        locale,
        content_locale: `${locale},en*,ar*`,
        Include: 'Products,Comments',
        reviews_per_page: 10,
        plp_rating_reviews: 0,
        pdp_rating_reviews: false,
        myaccount_rating_reviews: 0,
        enable_google_translation: '1',
        translate_chars_limit: 2000,
        show_location_filter: true,
        comment_submission: 'true',
        comment_box_min_length: 20,
        comment_box_max_length: 500,
      },
      // The app leaves out the first option, and shows a prompt of its own instead.
      sorting_options: [
        { label: 'Sort by', value: '' },
        { label: { en: 'Newest', ar: 'الأحدث' }[language], value: 'submissiontime:desc' },
        { label: { en: 'Highest rating', ar: 'الأعلى تقييماً' }[language], value: 'rating:desc' },
        {
          label: { en: 'Most helpful', ar: 'الأكثر فائدة' }[language],
          value: 'totalpositivefeedbackcount:desc',
        },
      ],
      pdp_filter_options: Object.fromEntries(
        Object.entries(dimensions).map(([id, { values }]) => [
          id,
          Object.fromEntries(Object.entries(values).map(([value, text]) => [value, text[language]])),
        ]),
      ),
      bv_error_messages: Object.fromEntries(
        Object.entries(errorMessages).map(([code, text]) => [code, text[language]]),
      ),
    });
  })
  .get('/bv/config/write-review/:sku', (c) => c.json(formSettings(shopfrontOf(c).language)));
