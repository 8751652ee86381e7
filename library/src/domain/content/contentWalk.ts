import {
  firstValue,
  type BlockLink,
  type CmsBlock,
  type PersonalisedBanner,
  type ProductCarousel,
  type Slider,
  type SliderItem,
} from './blocks';
import { videoLinkIn } from './videoLink';

type Content =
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
  /** The position of the loyalty banner. The banner itself checks whether the programme is active. */
  | { kind: 'loyaltyBanner' };

/** A part of a page with the props of its component. */
export type BlockView = Content & { key: string };

/** The values that a block must have. The first matching rule of a page is applied. */
interface Rule extends Pick<CmsBlock, 'type' | 'parent_type' | 'label'> {
  when?: (block: CmsBlock) => boolean;
  /** The number of blocks that belong together, beginning with this one. */
  groupOf?: number;
  show(block: CmsBlock, group: CmsBlock[]): Content | Content[] | undefined;
}

export const homeRules: Rule[] = [
  { type: 'image_title_subtitle', parent_type: '1_row_3_col_flex', groupOf: 4, show: flexGrid },
  { when: isLoyaltyPlace, show: () => ({ kind: 'loyaltyBanner' }) },
  { type: 'slider', show: slider },
  { type: 'promo_block', show: promotion },
  { type: 'block', label: 'Youtube video', show: video },
  { label: 'youtube', show: video },
  { type: 'image_title_subtitle', parent_type: '1_row_2_col', show: magazine },
  { type: 'image_title_subtitle', parent_type: '1_row_3_col', show: magazine },
  { type: 'image_title_subtitle', parent_type: '1_row_4_col', show: magazine },
  { type: 'block', show: heading },
  { type: 'product_carousel_category', show: products },
  { type: 'promo_block_text', show: topCategory },
  { type: 'section_divider', show: sectionHeading },
];

/**
 * Converts the blocks of a page into views, from top to bottom.
 *
 * Recommendations replace the product carousels of the editors: those after a recommendation are left out, or all of
 * them if an earlier version of the page had recommendations (`isDyRecomAvalable`).
 */
export function contentViews(blocks: CmsBlock[], rules: Rule[], isDyRecomAvalable = false): BlockView[] {
  const views: BlockView[] = [];
  let hasRecommendations = isDyRecomAvalable;
  for (let index = 0; index < blocks.length;) {
    const block = blocks[index];
    const rule = rules.find((candidate) => holds(candidate, block));
    const group = blocks.slice(index, index + (rule?.groupOf ?? 1));
    const contents = [rule?.show(block, group) ?? []].flat();
    hasRecommendations ||= contents.some(({ kind }) => kind === 'recommendations');
    for (const [part, content] of contents.entries()) {
      if (content.kind === 'products' && hasRecommendations) continue;
      views.push({ ...content, key: `${index}.${part}` });
    }
    index += group.length;
  }
  return withOneTopCategory(views);
}

const holds = ({ when, ...values }: Rule, block: CmsBlock) =>
  (['type', 'parent_type', 'label'] as const).every(
    (field) => (values[field] ?? block[field]) === block[field],
  ) &&
  (when?.(block) ?? true);

/** Gathers the category links of the whole page at the position of the last one. */
function withOneTopCategory(views: BlockView[]) {
  const all = views.filter((view) => view.kind === 'topCategory');
  const links = all.flatMap((view) => view.links);
  return views.flatMap((view) => {
    if (view.kind !== 'topCategory') return view;
    return view === all.at(-1) && links.length ? { ...view, links } : [];
  });
}

function flexGrid(_: CmsBlock, blocks: CmsBlock[]): Content {
  return { kind: 'flexGrid', blocks };
}

function isLoyaltyPlace({ field_promo_block_seo_text }: CmsBlock) {
  return firstValue(field_promo_block_seo_text).includes('ORVI_BANNER');
}

/** The messages, then one banner with all other items. */
function slider({ items }: Slider): Content[] {
  const isMessage = ({ type }: SliderItem) => type === 'delivery_usp_block';
  const slides = items.filter((item) => !isMessage(item));
  return [
    ...items
      .filter(isMessage)
      .flatMap(({ text }) => (text?.length ? { kind: 'textCarousel' as const, texts: text } : [])),
    ...(slides.length ? [{ kind: 'heroBanner' as const, slides }] : []),
  ];
}

/** The content of the personalisation service, or else the editor's picture. */
function promotion(block: CmsBlock): Content | undefined {
  const { dyCarousalData, dyKDLCarousalData, json, image } = block;
  if (firstValue(block.field_promo_block_seo_title)) {
    if (dyCarousalData) return { kind: 'recommendations', carousel: dyCarousalData };
    if (dyKDLCarousalData) return { kind: 'killerDeal', carousel: dyKDLCarousalData };
    if (json) return { kind: 'banner', banner: json };
  }
  return image?.url ? { kind: 'promoImage', block } : undefined;
}

function video({ body = '' }: CmsBlock): Content | undefined {
  const link = videoLinkIn(body);
  return link ? { kind: 'video', link } : undefined;
}

function magazine(block: CmsBlock): Content {
  return { kind: 'magazine', block };
}

function heading({ value }: CmsBlock): Content | undefined {
  return value ? { kind: 'heading', text: value } : undefined;
}

function sectionHeading({ field_section_divider_text }: CmsBlock): Content | undefined {
  const text = firstValue(field_section_divider_text);
  return text ? { kind: 'sectionHeading', text } : undefined;
}

function products(carousel: Exclude<CmsBlock, Slider>): Content {
  return { kind: 'products', carousel };
}

function topCategory({ field_link }: CmsBlock): Content {
  return { kind: 'topCategory', links: field_link };
}
