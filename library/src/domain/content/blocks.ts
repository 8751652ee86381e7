import { productFields } from '../product/products';
import {
  always,
  either,
  filled,
  list,
  needed,
  number,
  numeric,
  oneOf,
  or,
  record,
  text,
  type Read,
} from '../read';

/** Lists of texts mostly hold one: the first counts. An empty list is as good as none. */
const values = or(list(record({ value: text })), []);
export const firstValue = ([first]: Read<typeof values> = []) => first?.value ?? '';

const image = record({ url: text, width: number, height: number });
export type BlockImage = Read<typeof image>;
const images = or(list(image), []);

const link = record({ title: text, deeplink: text });
export type BlockLink = Read<typeof link>;
const links = or(list(link), []);

/** What stands below a picture: two lines and a link. */
const buttons = record({ text_1: filled, text_2: filled, title: filled, deeplink: text });
export type BlockButtons = Read<typeof buttons>;

/** A slide of a hero banner or, as "delivery_usp_block", messages of the text strip. */
const slide = record({
  type: text,
  /** HTML, a paragraph each. */
  text: list(text),
  image,
  buttons,
  deeplink: text,
});
export type SliderItem = Read<typeof slide>;

/** A product in a carousel; one without a name or a price is left out. */
const product = record({
  ...productFields,
  sku: needed(filled),
  title: needed(filled),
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

/** The page that a personalised banner shows: HTML with its own script and styles. */
export const personalisedBanner = record({ selectedVar: needed(filled) });
export type PersonalisedBanner = Read<typeof personalisedBanner>;

const fields = {
  /** The row of the page's layout that the block belongs to. */
  parent_type: text,
  label: text,
  /** A heading's text; in a flex grid, how its tiles stand. */
  value: text,
  /** HTML around a video. */
  body: text,
  image,
  buttons,
  deeplink: text,
  /** The name of a campaign: the personalisation service fills the block. */
  field_promo_block_seo_title: values,
  /** The title of what the service recommends, or the mark of the loyalty banner's place. */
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

  // Added by the app, from the personalisation service's answers
  dyCarousalData: productCarousel,
  dyKDLCarousalData: productCarousel,
  json: personalisedBanner,
};

const slider = record({ type: needed(oneOf('slider')), ...fields, items: or(list(slide), []) });
export type Slider = Read<typeof slider>;

/** One block of a content page. One that is of no use keeps its place: tiles count the blocks after them. */
export const cmsBlock = either(slider, always({ type: text, ...fields, ...carousel }));
export type CmsBlock = Read<typeof cmsBlock>;

export const cmsPage = record({ blocks: needed(list(cmsBlock)) });
