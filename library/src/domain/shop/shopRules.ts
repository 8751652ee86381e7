import { firstValue, storyLink, type CmsBlock, type Slider } from '../content/blocks';
import {
  campaign,
  flexGrid,
  homeRules,
  isLoyaltyPlace,
  products,
  sectionHeading,
  slider,
  type Rule,
  type ShopContent,
} from '../content/contentWalk';
import type { CategoryNode } from './categories';

type Picture = Extract<ShopContent, { kind: 'picture' }>;

/** The picture of a promotion. Only a picture with its own link can be tapped. */
function promotionPicture({ image, deeplink, field_banner }: CmsBlock): Picture | undefined {
  if (image?.url && deeplink) return { kind: 'picture', picture: image, link: deeplink };
  const [picture] = field_banner;
  return picture?.url ? { kind: 'picture', picture } : undefined;
}

function smallPicture(block: CmsBlock): Picture | undefined {
  const view = promotionPicture(block);
  return view && { ...view, link: undefined, isSmall: true };
}

/** The page of the Shop tab, with the departments at its end. */
export const shopRules: Rule[] = [
  { type: 'slider', show: slider },
  {
    type: 'image_title_subtitle',
    when: ({ field_link }) => field_link.length > 0,
    gathers: 'atEnd',
    show: (_, blocks) => ({ kind: 'tiles', blocks }),
  },
  { type: 'promo_block', show: (block) => smallPicture(block) ?? campaign(block) },
  { type: 'section_divider', show: sectionHeading },
];

const LOYALTY = { kind: 'loyaltyBanner' as const };

/**
 * The content of the home page, for brands that show it in their Shop tab. The loyalty banner follows each slider. The
 * block that marks its place on the home page is left out.
 */
export const shopPageRules: Rule[] = [
  { when: isLoyaltyPlace, show: () => undefined },
  { type: 'slider', show: (block: Slider) => [...slider(block), LOYALTY] },
  ...homeRules,
];

/** Like `shopPageRules`, but with the loyalty banner in place of each slider. */
export const shopV3Rules: Rule[] = [{ type: 'slider', show: () => LOYALTY }, ...shopPageRules];

/** The start page of the magazine. On department pages, headings and stories without a link open it. */
const MAGAZINE = '/rest/v1/page/advanced?url=advice';

function banners(block: Slider) {
  const pictures = block.items.filter(({ type, image }) => type === 'banner' && image?.url);
  return block.items[0]?.buttons || !pictures.length
    ? slider(block)
    : { kind: 'pictureSlider' as const, slides: pictures };
}

function film({ field_video }: CmsBlock) {
  const link = field_video
    .map(({ field_media_video_embed_field }) => firstValue(field_media_video_embed_field))
    .findLast(Boolean);
  return link ? { kind: 'video' as const, link } : undefined;
}

/** The page of a department. Its categories follow each of its sliders. */
export const departmentRules = (categories: CategoryNode[]): Rule[] => [
  { type: 'image_title_subtitle', parent_type: '1_row_3_col_flex', groupOf: 4, show: flexGrid },
  {
    type: 'slider',
    show: (block: Slider) => [
      ...[banners(block)].flat(),
      ...(categories.length ? [{ kind: 'categories' as const, categories }] : []),
    ],
  },
  { type: 'promo_block', show: (block) => promotionPicture(block) ?? campaign(block) },
  {
    type: 'image_title_subtitle',
    show: (block) => ({ kind: 'magazine', block, link: storyLink(block) || MAGAZINE }),
  },
  {
    type: 'block',
    show: ({ value }) => (value ? { kind: 'linkedHeading', text: value, link: MAGAZINE } : undefined),
  },
  { type: 'product_carousel_category', show: products },
  {
    type: 'promo_block_text',
    show: ({ field_link: [link] }) => (link ? { kind: 'linkRow', link } : undefined),
  },
  { type: 'video', show: film },
  { type: 'section_divider', show: sectionHeading },
];
