import {
  firstValue,
  storyLink,
  type BlockImage,
  type BlockLink,
  type CmsBlock,
  type MenuEntry,
  type PersonalisedBanner,
  type ProductCarousel,
  type Slider,
  type SliderItem,
} from './blocks';
import type { CategoryNode } from '../shop/categories';
import { videoLinkIn } from './videoLink';

type HomeContent =
  | { kind: 'textCarousel'; texts: string[] }
  | { kind: 'heroBanner'; slides: SliderItem[] }
  | { kind: 'promoImage'; block: CmsBlock }
  | { kind: 'banner'; banner: PersonalisedBanner }
  | { kind: 'recommendations'; carousel: ProductCarousel }
  | { kind: 'killerDeal'; carousel: ProductCarousel }
  | { kind: 'products'; carousel: ProductCarousel }
  | { kind: 'video'; link: string }
  | { kind: 'magazine'; block: CmsBlock; link?: string }
  | { kind: 'heading' | 'sectionHeading'; text: string }
  | { kind: 'topCategory'; links: BlockLink[] }
  | { kind: 'flexGrid'; blocks: CmsBlock[] }
  /** The position of the loyalty banner. The banner itself checks whether the programme is active. */
  | { kind: 'loyaltyBanner' };

/** Kinds that the home page doesn't have. `ShopBlock` renders them, so that they are not part of the first load. */
export type ShopContent =
  /** Can only be tapped if it has a link. */
  | { kind: 'picture'; picture: BlockImage; link?: string; isSmall?: boolean }
  | { kind: 'pictureSlider'; slides: SliderItem[] }
  /** Pictures with titles in two columns; those of the magazine have a second line of text. */
  | { kind: 'tiles'; blocks: CmsBlock[] }
  | { kind: 'categories'; categories: CategoryNode[] }
  | { kind: 'linkedHeading'; text: string; link: string }
  | { kind: 'linkRow'; link: BlockLink }
  /** HTML of an editor. */
  | { kind: 'article'; html: string }
  | { kind: 'textBanner' | 'promotion'; block: CmsBlock }
  | { kind: 'film'; link: string; title: string }
  /** Links of which only the first are shown until the shopper asks for more. */
  | { kind: 'topCategories'; links: BlockLink[] }
  /** A carousel of stories. */
  | { kind: 'stories'; blocks: CmsBlock[] }
  | { kind: 'menu'; entries: MenuEntry[] };

type Content = HomeContent | ShopContent;

/** A part of a page with its component's props. The key stays the same when editors add another kind of part above. */
export type BlockView = Content & { key: string };

/** The values that a block must have. The first matching rule of a page is applied. */
export interface Rule {
  type?: string;
  parent_type?: string | string[];
  label?: string | string[];
  when?: (block: CmsBlock) => boolean;
  /** The number of blocks that belong together, beginning with this one. */
  groupOf?: number | ((blocks: CmsBlock[]) => number);
  /** Combines all blocks of the rule into one group, at the position of the last one or at the end of the page. */
  gathers?: 'atLast' | 'atEnd';
  show(block: CmsBlock, group: CmsBlock[]): Content | Content[] | undefined;
}

export const homeRules: Rule[] = [
  { type: 'image_title_subtitle', parent_type: '1_row_3_col_flex', groupOf: 4, show: flexGrid },
  { when: isLoyaltyPlace, show: () => ({ kind: 'loyaltyBanner' }) },
  { type: 'slider', show: slider },
  { type: 'promo_block', show: promotion },
  { type: 'block', label: 'Youtube video', show: video },
  { label: 'youtube', show: video },
  {
    type: 'image_title_subtitle',
    parent_type: ['1_row_2_col', '1_row_3_col', '1_row_4_col'],
    show: magazine,
  },
  { type: 'block', show: heading },
  { type: 'product_carousel_category', show: products },
  { type: 'promo_block_text', gathers: 'atLast', show: topCategory },
  { type: 'section_divider', show: sectionHeading },
];

interface Group {
  /** The index of its first block. */
  index: number;
  rule: Rule;
  blocks: CmsBlock[];
}

function groupsOf(blocks: CmsBlock[], rules: Rule[]) {
  let groups: Group[] = [];
  for (let index = 0; index < blocks.length;) {
    const rule = rules.find((candidate) => matches(candidate, blocks[index]));
    const { groupOf = 1, gathers } = rule ?? {};
    const length = typeof groupOf === 'number' ? groupOf : groupOf(blocks.slice(index));
    const group = blocks.slice(index, index + length);
    const before = gathers && groups.find((other) => other.rule === rule);
    if (before) groups = groups.filter((other) => other !== before);
    if (rule) groups.push({ index, rule, blocks: [...(before?.blocks ?? []), ...group] });
    index += group.length;
  }
  const isLast = ({ rule }: Group) => rule.gathers === 'atEnd';
  return [...groups.filter((group) => !isLast(group)), ...groups.filter(isLast)];
}

/**
 * Converts the blocks of a page into views, from top to bottom.
 *
 * Recommendations replace the product carousels of the editors: those after a recommendation are left out, or all of
 * them if an earlier version of the page had recommendations (`isDyRecomAvalable`).
 *
 * Only the views before the block with the index `end` are returned.
 */
export function contentViews(
  blocks: CmsBlock[],
  rules: Rule[],
  isDyRecomAvalable = false,
  end = blocks.length,
): BlockView[] {
  const views: BlockView[] = [];
  const counts: Partial<Record<Content['kind'], number>> = {};
  let hasRecommendations = isDyRecomAvalable;
  for (const { index, rule, blocks: group } of groupsOf(blocks, rules)) {
    if (index >= end) break;
    const contents = [rule.show(group[0], group) ?? []].flat();
    hasRecommendations ||= contents.some(({ kind }) => kind === 'recommendations');
    for (const content of contents) {
      const { kind } = content;
      if (kind === 'products' && hasRecommendations) continue;
      const count = (counts[kind] = (counts[kind] ?? 0) + 1);
      views.push({ ...content, key: `${kind} ${count}` });
    }
  }
  return views;
}

const matches = ({ when, ...values }: Rule, block: CmsBlock) =>
  (['type', 'parent_type', 'label'] as const).every(
    (field) => values[field] === undefined || [values[field]].flat().includes(block[field] ?? ''),
  ) &&
  (when?.(block) ?? true);

export function flexGrid(_: CmsBlock, blocks: CmsBlock[]): Content {
  return { kind: 'flexGrid', blocks };
}

export function isLoyaltyPlace({ field_promo_block_seo_text }: CmsBlock) {
  return firstValue(field_promo_block_seo_text).includes('ORVI_BANNER');
}

/** The messages, then one banner with all other items. */
export function slider({ items }: Slider): Content[] {
  const isMessage = ({ type }: SliderItem) => type === 'delivery_usp_block';
  const slides = items.filter((item) => !isMessage(item));
  return [
    ...items
      .filter(isMessage)
      .flatMap(({ text }) => (text?.length ? { kind: 'textCarousel' as const, texts: text } : [])),
    ...(slides.length ? [{ kind: 'heroBanner' as const, slides }] : []),
  ];
}

/** The content that the personalisation service returned for a block. */
export function campaign(block: CmsBlock): Content | undefined {
  const { dyCarousalData, dyKDLCarousalData, json } = block;
  if (!firstValue(block.field_promo_block_seo_title)) return undefined;
  if (dyCarousalData) return { kind: 'recommendations', carousel: dyCarousalData };
  if (dyKDLCarousalData) return { kind: 'killerDeal', carousel: dyKDLCarousalData };
  return json && { kind: 'banner', banner: json };
}

/** The content of the personalisation service, or else the editor's picture. */
function promotion(block: CmsBlock): Content | undefined {
  return campaign(block) ?? (block.image?.url ? { kind: 'promoImage', block } : undefined);
}

export function video({ body = '' }: CmsBlock): Content | undefined {
  const link = videoLinkIn(body);
  return link ? { kind: 'video', link } : undefined;
}

function magazine(block: CmsBlock): Content {
  return { kind: 'magazine', block, link: storyLink(block) };
}

export function heading({ value }: CmsBlock): Content | undefined {
  return value ? { kind: 'heading', text: value } : undefined;
}

export function sectionHeading({ field_section_divider_text }: CmsBlock): Content | undefined {
  const text = firstValue(field_section_divider_text);
  return text ? { kind: 'sectionHeading', text } : undefined;
}

export function products(carousel: Exclude<CmsBlock, Slider>): Content {
  return { kind: 'products', carousel };
}

function topCategory(_: CmsBlock, blocks: CmsBlock[]): Content | undefined {
  const links = blocks.flatMap(({ field_link }) => field_link);
  return links.length ? { kind: 'topCategory', links } : undefined;
}
