import type { BlockLink, CmsBlock, PersonalisedBanner, ProductCarousel, SliderItem } from './blocks';

/** What a page shows in one place, ready to be drawn. */
export type BlockView = { key: string } & (
  | { kind: 'textCarousel'; texts: string[] }
  | { kind: 'heroBanner'; slides: SliderItem[] }
  | { kind: 'promoImage'; block: CmsBlock }
  | { kind: 'banner'; banner: PersonalisedBanner }
  | { kind: 'recommendations'; carousel: ProductCarousel }
  | { kind: 'killerDeal'; carousel: ProductCarousel }
  | { kind: 'products'; carousel: ProductCarousel }
  | { kind: 'video'; link: string }
  | { kind: 'magazine'; block: CmsBlock }
  | { kind: 'heading'; text: string }
  | { kind: 'sectionHeading'; text: string }
  | { kind: 'topCategory'; links: BlockLink[] }
  | { kind: 'flexGrid'; blocks: CmsBlock[] }
  | { kind: 'loyaltyBanner' }
);
