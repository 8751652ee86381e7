import { firstValue, type CmsBlock, type MenuEntry } from '../content/blocks';
import {
  campaign,
  flexGrid,
  heading,
  sectionHeading,
  video,
  type Rule,
  type ShopContent,
} from '../content/contentWalk';
import { linksIn } from './article';

/** Two blocks that belong together: a text, and the picture that is shown above it. */
const PAIR = '1_row_2_col_1_2_dept';

const countStories = (blocks: CmsBlock[]) => {
  const end = blocks.findIndex(
    ({ type, parent_type = '' }) =>
      type !== 'image_title_subtitle' || !['1_row_4_col', '1_row_2_col'].includes(parent_type),
  );
  return end < 0 ? blocks.length : end;
};

const article = (html: string): ShopContent | undefined =>
  html.trim() ? { kind: 'article', html } : undefined;

function linkedPicture({ field_banner: [picture], buttons, deeplink }: CmsBlock): ShopContent | undefined {
  return picture?.height ? { kind: 'picture', picture, link: buttons?.deeplink ?? deeplink } : undefined;
}

function film({ field_video: [film], field_title }: CmsBlock): ShopContent | undefined {
  const link = firstValue(film?.field_media_video_embed_field) || firstValue(film?.field_media_oembed_video);
  return link ? { kind: 'film', link, title: firstValue(field_title) } : undefined;
}

interface Page {
  /** The menu of the page, if it is shown. */
  menu: MenuEntry[];
  /** The addresses of the web shop, which editors link to. */
  shopAddresses: string[];
}

/** A page of the magazine, or of a brand. */
export const inspirationRules = ({ menu, shopAddresses }: Page): Rule[] => [
  {
    type: 'image_title_subtitle',
    parent_type: PAIR,
    groupOf: ([, next]) => (next?.type === 'promo_block' && next.parent_type === PAIR ? 2 : 1),
    show: (text, [, picture]) => [
      ...[(picture && linkedPicture(picture)) ?? []].flat(),
      { kind: 'textBanner', block: text },
    ],
  },
  {
    when: ({ field_promo_block_seo_text }) =>
      firstValue(field_promo_block_seo_text).includes('mobile-nav-links mobile-only'),
    show: () => undefined,
  },
  { type: 'image_title_subtitle', parent_type: '1_row_3_col_flex', groupOf: 4, show: flexGrid },
  {
    type: 'image_title_subtitle',
    parent_type: '1_row_4_col',
    groupOf: countStories,
    show(_, blocks) {
      const linked = blocks.filter(({ field_link }) => field_link.length);
      return linked.length ? { kind: 'tiles', blocks: linked } : undefined;
    },
  },
  {
    type: 'title_textarea',
    parent_type: '1_row_2_col',
    when: ({ field_body }) => firstValue(field_body).includes('href'),
    show: ({ field_body }) =>
      linksIn(firstValue(field_body), shopAddresses).map((link) => ({ kind: 'linkRow', link })),
  },
  { type: 'block', label: ['Youtube video', 'youtube'], show: video },
  { type: 'block', show: (block) => (block.value?.includes('col_') ? undefined : heading(block)) },
  {
    type: 'promo_block',
    when: ({ field_promo_block_seo_title }) => field_promo_block_seo_title.length > 0,
    show: campaign,
  },
  { type: 'section_divider', show: sectionHeading },
  {
    type: 'title_textarea',
    parent_type: ['1_row_1_col', '1_row_2_col'],
    show: ({ field_body }) => article(firstValue(field_body)),
  },
  { type: 'video', parent_type: ['1_row_1_col', '1_row_2_col', '1_row_3_col_flex'], show: film },
  { type: 'body', show: ({ item = '' }) => article(item) },
  { label: 'youtube', show: video },
  {
    type: 'promo_block_text',
    parent_type: '1_row_4_col',
    gathers: 'atLast',
    show(_, blocks) {
      const links = blocks.flatMap(({ field_link }) => field_link);
      return links.length ? { kind: 'topCategories', links } : undefined;
    },
  },
  {
    type: 'image_title_subtitle',
    parent_type: ['1_row_2_col', '1_row_2_col_dept'],
    when: ({ field_link }) => field_link.length > 0,
    show: (block) => flexGrid(block, [block]),
  },
  {
    type: 'image_title_subtitle',
    parent_type: '1_row_3_col',
    gathers: 'atEnd',
    show: (_, blocks) => ({ kind: 'stories', blocks }),
  },
  {
    type: 'promo_block',
    parent_type: '1_row_1_col',
    when: ({ deeplink }) => !!deeplink,
    show: (block) => [
      { kind: 'promotion', block },
      ...(menu.length ? [{ kind: 'menu' as const, entries: menu }] : []),
    ],
  },
  {
    type: 'promo_block',
    parent_type: '1_row_1_col',
    show: (block) => (block.image?.height ? { kind: 'picture', picture: block.image } : linkedPicture(block)),
  },
  { type: 'promo_block', parent_type: [PAIR, '1_row_2_col', '1_row_2_col_dept'], show: linkedPicture },
];
