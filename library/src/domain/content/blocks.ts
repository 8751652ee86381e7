import type { Amount } from '../money';
import type { Product } from '../product/products';

/** Lists of texts mostly hold one: readers take the first. An empty list is as good as none. */
export type Values = { value?: string }[];

export const firstValue = (values?: Values) => values?.[0]?.value ?? '';

export interface BlockImage {
  url?: string;
  width?: number;
  height?: number;
}

export interface BlockLink {
  title?: string;
  deeplink?: string;
}

/** What stands below a picture: two lines and a link. */
export interface BlockButtons extends BlockLink {
  text_1?: string;
  text_2?: string;
}

/** A slide of a hero banner or, as "delivery_usp_block", messages of the text strip. */
export interface SliderItem {
  type?: string;
  /** HTML, a paragraph each. */
  text?: string[];
  image?: BlockImage;
  buttons?: BlockButtons;
  deeplink?: string;
}

/** A product in a carousel. Those of the product page have their pictures and promotions in other fields. */
export interface CarouselProduct extends Product {
  original_price?: Amount;
  /** The text "true" or "false". */
  on_sale?: string;
  images?: BlockImage[];
  medias?: { images?: BlockImage[] };
  promotions?: { text?: string; deeplink?: string }[];
  promo?: { text?: string; deeplink?: string }[];
  labels?: { text?: string; image?: { title?: string } }[];
}

export interface ProductCarousel {
  title?: string;
  items?: CarouselProduct[];
  view_all?: { text?: string; deeplink?: string };
}

/** A card made from a recommendation. */
export interface DyProductCard extends CarouselProduct {
  sku: string;
  title: string;
}

/** What the personalisation service recommends, under the title that the editor gave the place. */
export interface DyProductCarousel extends ProductCarousel {
  title: string;
  items: DyProductCard[];
}

/** The page that a personalised banner shows. */
export interface PersonalisedBanner {
  /** HTML with its own script and styles. */
  selectedVar?: string;
}

/** One block of a content page, as the content service sends it. Any field may be missing. */
export interface CmsBlock {
  type?: string;
  /** The row of the page's layout that the block belongs to. */
  parent_type?: string;
  label?: string;
  /** A heading's text; in a flex grid, how its tiles stand. */
  value?: string;
  /** HTML around a video. */
  body?: string;
  image?: BlockImage;
  buttons?: BlockButtons;
  deeplink?: string;
  /** The slides of a slider or the products of a carousel. */
  items?: (SliderItem & CarouselProduct)[];
  title?: string;
  view_all?: ProductCarousel['view_all'];
  /** The name of a campaign: the personalisation service fills the block. */
  field_promo_block_seo_title?: Values;
  /** The title of what the service recommends, or the mark of the loyalty banner's place. */
  field_promo_block_seo_text?: Values;
  field_banner?: BlockImage[];
  field_title?: Values;
  field_sub_title?: Values;
  field_button_link?: BlockLink[];
  field_link?: BlockLink[];
  field_section_divider_text?: Values;
  field_video?: { field_media_video_embed_field?: Values; field_media_oembed_video?: Values }[];
  field_body?: Values;
  field_description?: Values;
  item?: string;

  // Added by the app, from the personalisation service's answers
  dyCarousalData?: DyProductCarousel;
  dyKDLCarousalData?: DyProductCarousel;
  json?: PersonalisedBanner;
}
