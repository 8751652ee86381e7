import { firstValue, type CmsBlock, type DyProductCard, type DyProductCarousel } from './blocks';
import type { Amount } from '../money';

/**
 * What pages ask of the personalisation service: campaigns with such names recommend products, others have a
 * banner. `patience` is how long a page waits for recommendations, in milliseconds.
 */
export const PERSONALISED_PAGES = {
  home: { recommendations: /RECOMMENDATION|Recommendation/, killerDeals: /KDL_|kdl_/, patience: 1000 },
  status: { recommendations: /RECOMMENDATIONS|Recommendations/, killerDeals: undefined, patience: 3000 },
};
export type PersonalisedPage = keyof typeof PERSONALISED_PAGES;

/** Before that, a page waits for its banners, but no longer than this. */
export const PATIENCE_FOR_BANNERS = 2000;

/** The field of a block that its campaign fills; nothing for a block that names none. */
export function fieldToFill(block: CmsBlock, page: PersonalisedPage) {
  const { recommendations, killerDeals } = PERSONALISED_PAGES[page];
  const campaign = firstValue(block.field_promo_block_seo_title);
  if (!campaign) return undefined;
  if (!recommendations.test(campaign)) return 'json';
  return killerDeals?.test(campaign) ? 'dyKDLCarousalData' : 'dyCarousalData';
}

/** A product as the personalisation service tells of it. */
export interface RecommendedItem {
  group_id?: string;
  name?: string;
  image_url?: string;
  regular_price?: Amount;
  price?: Amount;
  sale_price?: Amount;
  /** The text "true" or "false". */
  on_sale?: string;
  promo_label?: string;
  promo_link?: string;
}

const dyProductCard = (item: RecommendedItem): DyProductCard => ({
  sku: item.group_id || '',
  title: item.name || '',
  images: [{ url: item.image_url || '' }],
  original_price: item.regular_price || '',
  final_price: item.on_sale === 'true' && item.sale_price ? item.sale_price : item.price,
  on_sale: item.on_sale,
  promotions: item.promo_label && item.promo_link ? [{ text: item.promo_label }] : undefined,
});

/** Recommended products as a carousel; nothing when there are none. */
export const dyProductCarousel = (title: string, items: RecommendedItem[]): DyProductCarousel | undefined =>
  items.length ? { title, items: items.map(dyProductCard) } : undefined;
