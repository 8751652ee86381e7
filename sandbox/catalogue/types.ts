import type { MarketCode } from 'brisalde/domain/markets';

export type Language = 'en' | 'ar';
export type Text = Record<Language, string>;

/** The price of a unit: `price` before, `final` after its reduction; equal when it has none. */
export type Prices = Record<MarketCode, { price: number; final: number }>;

// Every picture (`picture`, `logo`, `images`) is a path that ../pictures draws.

export interface Category {
  id: string;
  slug: string;
  name: Text;
  /** The id of the parent category; a department has none. */
  parent?: string;
  /** Slugs from the department down: "shop-skincare/face/serums". */
  path: string;
  picture: string;
}

/** How the brand writes its name. */
export type Lettering = 'serif' | 'sans' | 'caps' | 'italic';

export interface Brand {
  id: string;
  slug: string;
  name: Text;
  about: Text;
  /** The background of its packaging and logo, and the colour on it. */
  colours: [string, string];
  lettering: Lettering;
  logo: string;
  popular: boolean;
}

/** An offer that is applied in the basket. */
export type Promotion = { id: string; slug: string; label: Text } & (
  | { kind: 'percent'; percent: number; from: number } // percent off each unit, from `from` units in the basket on
  | { kind: 'buyget'; buy: number; free: number } // of each `buy` + `free` units, the cheapest `free` are free
  | { kind: 'gift'; gift: string; coupon?: string } // the SKU that is added with the first unit, or only with the coupon
);

/** A colour or size of a product, with a SKU of its own. */
export interface Variant {
  sku: string;
  /** The product's name. If the product is sold in several sizes, it ends with this size. */
  title: Text;
  attribute: 'color' | 'size';
  label: Text;
  /** The colour as "#rrggbb", and the basic colour used by filters. */
  swatch?: string;
  family?: Text;
  prices: Prices;
  stock: number;
  images: string[];
}

export type Label = 'new' | 'bestseller' | 'exclusive' | 'online';

/** The packaging, as the drawings distinguish it. */
export type Shape =
  | 'aerosol'
  | 'attar'
  | 'babybottle'
  | 'bottle'
  | 'brush'
  | 'candle'
  | 'carton'
  | 'compact'
  | 'diffuser'
  | 'dropper'
  | 'flacon'
  | 'glassjar'
  | 'gloss'
  | 'hairbrush'
  | 'jar'
  | 'lipstick'
  | 'mascara'
  | 'palette'
  | 'pencil'
  | 'pills'
  | 'polish'
  | 'pouch'
  | 'pump'
  | 'razor'
  | 'sachet'
  | 'slimbrush'
  | 'slimtube'
  | 'soap'
  | 'softpack'
  | 'soother'
  | 'spray'
  | 'stick'
  | 'tin'
  | 'toothbrush'
  | 'tub'
  | 'tube'
  | 'widestick';

export interface Product {
  /** Can be bought as it is: a product with variants has the SKU of the variant that it shows. */
  sku: string;
  slug: string;
  title: Text;
  brand: Brand;
  /** Department first, deepest last. */
  categories: Category[];
  description: Text;
  howToUse: Text;
  /** As printed on the pack, the same in every language. */
  ingredients: string;
  cautions: Text;
  size: Text;
  /** Its effect or finish: "Hydrating", "Matte". */
  benefit?: Text;
  /** The family of a fragrance: "Woody". */
  scent?: Text;
  prices: Prices;
  stock: number;
  /** The largest quantity in one basket; 0 for the shop's default limit. */
  saleLimit: number;
  rating: { average: number; count: number };
  labels: Label[];
  promotion?: Promotion;
  /** Empty when the product has no variants. */
  variants: Variant[];
  images: string[];
  /** For the drawings: its packaging, and the colour of its content. */
  look: { shape: Shape; tint: string };
  /** The day it was added to the shop, "2025-03-14". */
  addedAt: string;
}
