import type { Product } from '../catalogue';
import { productCard } from '../records';
import type { Shopfront } from '../visit';

/** A block of a content page, as the content service sends it. */
export type Block = { type: string } & Record<string, unknown>;

export interface Picture {
  url: string;
  width: number;
  height: number;
}
export interface Tile {
  picture: Picture;
  title: string;
  subtitle?: string;
  link?: string;
  deeplink: string;
}

const values = (...texts: string[]) => texts.map((value) => ({ value }));
const whole = { parent_type: '1_row_1_col' };

export const heading = (value: string): Block => ({ type: 'block', ...whole, label: 'Heading', value });

export const divider = (text: string): Block => ({
  type: 'section_divider',
  ...whole,
  field_section_divider_text: values(text),
});

/** A picture with texts below it. */
export interface PictureWithTexts {
  picture: Picture;
  /** Two lines and the text of the link. */
  words: [string, string, string];
  deeplink: string;
}

const worded = ({ picture, words: [text_1, text_2, title], deeplink }: PictureWithTexts) => ({
  image: picture,
  buttons: { text_1, text_2, title, deeplink },
  deeplink,
});

/** A carousel of short messages, and the hero banners. */
export const slider = (messages: string[], slides: PictureWithTexts[]): Block => ({
  type: 'slider',
  ...whole,
  items: [
    ...(messages.length ? [{ type: 'delivery_usp_block', text: messages }] : []),
    ...slides.map((slide) => ({ type: 'banner', ...worded(slide) })),
  ],
});

export const promo = (content: PictureWithTexts): Block => ({
  type: 'promo_block',
  ...whole,
  ...worded(content),
});

/** A placeholder for the content that the personalisation service returns for this campaign. */
export const campaign = (name: string, title = ''): Block => ({
  type: 'promo_block',
  ...whole,
  field_promo_block_seo_title: values(name),
  field_promo_block_seo_text: values(title),
});

/** The placeholder of the loyalty programme's banner. */
export const loyaltyBanner = (): Block => ({
  type: 'promo_block',
  ...whole,
  field_promo_block_seo_text: values('ORVI_BANNER'),
});

export const magazine = (
  { picture, title, subtitle, link, deeplink }: Tile,
  parent_type = '1_row_3_col',
): Block => ({
  type: 'image_title_subtitle',
  parent_type,
  field_banner: [picture],
  field_title: values(title),
  field_sub_title: subtitle ? values(subtitle) : [],
  field_button_link: [{ title: link ?? title, deeplink }],
});

/** A tile whose whole area is its link. */
export const linkedTile = ({ deeplink, ...content }: Tile, parent_type: string): Block => ({
  ...magazine({ ...content, deeplink }, parent_type),
  field_link: [{ title: content.title, deeplink }],
  field_button_link: [],
});

export const film = (link: string, title: string): Block => ({
  type: 'video',
  parent_type: '1_row_3_col_flex',
  field_title: values(title),
  field_video: [{ field_media_video_embed_field: values(link), field_media_oembed_video: values(link) }],
});

export const tile = (content: Tile) => magazine(content, '1_row_3_col_flex');

/** Three tiles or videos and their widths: in twelfths of the page, row by row. */
export const flexGrid = (
  layout: 'col_3_3_6' | 'col_3_6_3' | 'col_6_3_3',
  ...tiles: [Block, Block, Block]
): Block[] => [...tiles, { type: 'block', parent_type: '1_row_3_col_flex', label: 'Layout', value: layout }];

export const youtube = (link: string): Block => ({
  type: 'block',
  ...whole,
  label: 'Youtube video',
  body: `<div class="video"><iframe src="${link}" allowfullscreen></iframe></div>`,
});

export const categoryLink = (title: string, deeplink: string, parent_type = '1_row_2_col'): Block => ({
  type: 'promo_block_text',
  parent_type,
  field_link: [{ title, deeplink }],
});

export const carousel = (
  title: string,
  products: Product[],
  front: Shopfront,
  viewAll?: { text: string; deeplink: string },
): Block => ({
  type: 'product_carousel_category',
  ...whole,
  accordion: false,
  limit: 10,
  title,
  items: products.map((product) => productCard(product, front)),
  ...(viewAll && { view_all: viewAll }),
});

export const article = (html: string): Block => ({
  type: 'title_textarea',
  ...whole,
  field_body: values(html),
});

export const body = (html: string): Block => ({ type: 'body', ...whole, item: html });
