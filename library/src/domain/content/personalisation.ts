import { firstValue, productCarousel, type CmsBlock } from './blocks';
import { list, needed, numeric, or, record, text, type Read } from '../read';

const recommendationNames = /RECOMMENDATIONS|Recommendations/;

/**
 * How each page uses campaigns. A campaign whose name matches `recommendations` returns products for this `type` of page,
 * all others return a banner. `recommendationsTimeOut` is the maximum time in milliseconds that the page waits for recommendations.
 */
export const PERSONALISED_PAGES = {
  home: {
    recommendations: /RECOMMENDATION|Recommendation/,
    killerDeals: /KDL_|kdl_/,
    type: 'HOMEPAGE',
    recommendationsTimeOut: 1000,
  },
  /** The page for links that lead nowhere, and the one for a search without results. */
  status: {
    recommendations: recommendationNames,
    killerDeals: undefined,
    type: 'HOMEPAGE',
    recommendationsTimeOut: 3000,
  },
  shop: {
    recommendations: recommendationNames,
    killerDeals: undefined,
    type: 'HOMEPAGE',
    recommendationsTimeOut: 1000,
  },
  department: {
    recommendations: recommendationNames,
    killerDeals: undefined,
    type: 'DEPT',
    recommendationsTimeOut: 1000,
  },
  /** Shows banners only. */
  inspiration: {
    recommendations: /RECOMMENDATION|Recommendation/,
    killerDeals: undefined,
    type: undefined,
    recommendationsTimeOut: 0,
  },
};
export type PersonalisedPage = keyof typeof PERSONALISED_PAGES;

/** The maximum time in milliseconds that a page waits for its banners. */
export const BANNERS_TIME_OUT = 2000;

/** The field that the block's campaign fills; undefined if there is no campaign, or the page doesn't show its content. */
export function fieldToFill(block: CmsBlock, page: PersonalisedPage) {
  const { recommendations, killerDeals, type } = PERSONALISED_PAGES[page];
  const campaign = firstValue(block.field_promo_block_seo_title);
  if (!campaign) return undefined;
  if (!recommendations.test(campaign)) return 'json';
  if (!type) return undefined;
  return killerDeals?.test(campaign) ? 'dyKDLCarousalData' : 'dyCarousalData';
}

/** A product of the personalisation service. */
const recommendedItem = record({
  group_id: text,
  name: text,
  image_url: text,
  regular_price: numeric,
  price: numeric,
  sale_price: numeric,
  /** The text "true" or "false". */
  on_sale: text,
  promo_label: text,
  promo_link: text,
});
export type RecommendedItem = Read<typeof recommendedItem>;

export const recommendedItems = or(list(record({ item: needed(recommendedItem) })), []);

const dyProductCard = (item: RecommendedItem) => ({
  sku: item.group_id,
  title: item.name,
  images: [{ url: item.image_url }],
  original_price: item.regular_price,
  final_price: (item.on_sale === 'true' && item.sale_price) || item.price,
  on_sale: item.on_sale,
  promotions: item.promo_label && item.promo_link ? [{ text: item.promo_label }] : [],
});

/** A carousel of recommended products; undefined when there are none. */
export function dyProductCarousel(title: string, answer: Read<typeof recommendedItems>) {
  const carousel = productCarousel({ title, items: answer.map(({ item }) => dyProductCard(item)) });
  return carousel?.items.length ? carousel : undefined;
}
