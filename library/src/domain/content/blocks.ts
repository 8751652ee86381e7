import { productFields } from '../product/products';
import {
  always,
  either,
  list,
  needed,
  number,
  numeric,
  oneOf,
  or,
  record,
  text,
  type Read,
  type Reader,
} from '../read';

/** Lists of texts, of which only the first is used. */
const values = or(list(record({ value: text })), []);
export const firstValue = ([first]: Read<typeof values> = []) => first?.value ?? '';

const image = record({ url: text, width: number, height: number });
export type BlockImage = Read<typeof image>;
/** Promotions have one picture in place of a list. */
const oneImage: Reader<BlockImage[]> = (input) => [image(input) ?? []].flat();
const images = or(either(list(image), oneImage), []);

const link = record({ title: text, deeplink: text });
export type BlockLink = Read<typeof link>;
const links = or(list(link), []);

/** The texts and the link below a picture. */
const buttons = record({ text_1: text, text_2: text, title: text, deeplink: text });
export type BlockButtons = Read<typeof buttons>;

/** A slide of a hero banner or, as "delivery_usp_block", messages of the text carousel. */
const slide = record({
  type: text,
  /** HTML paragraphs. */
  text: list(text),
  image,
  buttons,
  deeplink: text,
});
export type SliderItem = Read<typeof slide>;

/** A product in a carousel. Those without a title or a price are left out. */
const product = record({
  ...productFields,
  sku: needed(text),
  title: needed(text),
  final_price: needed(numeric),
  original_price: numeric,
  /** The text "true" or "false". */
  on_sale: text,
  images,
  promotions: or(list(record({ text, deeplink: text })), []),
  labels: or(list(record({ text, image: record({ title: text }) })), []),
});
export type CarouselProduct = Read<typeof product>;

const carousel = {
  title: text,
  items: or(list(product), []),
  view_all: record({ text, deeplink: text }),
};
export const productCarousel = record(carousel);
export type ProductCarousel = Read<typeof productCarousel>;

/** The HTML of a personalised banner. */
export const personalisedBanner = record({ selectedVar: needed(text) });
export type PersonalisedBanner = Read<typeof personalisedBanner>;

const fields = {
  /** The row of the page's layout that the block belongs to. */
  parent_type: text,
  label: text,
  /** The text of a heading, or the layout of a flex grid. */
  value: text,
  /** HTML with a video. */
  body: text,
  image,
  buttons,
  deeplink: text,
  /** The name of the campaign that fills the block. */
  field_promo_block_seo_title: values,
  /** The title of the recommendations, or the marker of the loyalty banner. */
  field_promo_block_seo_text: values,
  field_banner: images,
  field_title: values,
  field_sub_title: values,
  field_button_link: links,
  field_link: links,
  field_section_divider_text: values,
  field_video: or(
    list(record({ field_media_video_embed_field: values, field_media_oembed_video: values })),
    [],
  ),
  field_body: values,
  field_description: values,
  item: text,

  // Added by the app from the personalisation service
  dyCarousalData: productCarousel,
  dyKDLCarousalData: productCarousel,
  json: personalisedBanner,
};

const slider = record({ type: needed(oneOf('slider')), ...fields, items: or(list(slide), []) });
export type Slider = Read<typeof slider>;

/** A block of a content page. Blocks that can't be used stay in the list, because rules count blocks to form groups. */
export const cmsBlock = either(slider, always({ type: text, ...fields, ...carousel }));
export type CmsBlock = Read<typeof cmsBlock>;

/** Where a picture with a title leads. */
export const storyLink = ({ field_button_link, field_link }: CmsBlock) =>
  (field_button_link[0] ?? field_link[0])?.deeplink;

const menuEntry = record({ label: needed(text), deeplink: text, deep_link: text });
export type MenuEntry = Read<typeof menuEntry>;

export const cmsPage = record({
  id: text,
  name: text,
  /** The menu of a brand's pages. */
  lhn_tree: or(list(menuEntry), []),
  blocks: needed(list(cmsBlock)),
});
export type CmsPage = Read<typeof cmsPage>;
