export type Language = 'en' | 'ar';
export type Text = Record<Language, string>;
export type Market = 'kwt' | 'are' | 'sau' | 'egy' | 'bhr' | 'qat';

/** What one unit costs: `price` before, `final` after its reduction; equal when it has none. */
export type Prices = Record<Market, { price: number; final: number }>;

// Every picture (`picture`, `logo`, `images`) is a path that ../pictures draws.

export interface Category {
  id: string;
  slug: string;
  name: Text;
  /** The id of the category above; a department has none. */
  parent?: string;
  /** Slugs from the department down: "shop-skincare/face/serums". */
  path: string;
  picture: string;
}

/** How a brand writes its name. */
export type Lettering = 'serif' | 'sans' | 'caps' | 'italic';

export interface Brand {
  id: string;
  slug: string;
  name: Text;
  about: Text;
  /** The ground of its packaging and logo, and what stands on it. */
  colours: [string, string];
  lettering: Lettering;
  logo: string;
  popular: boolean;
}

/** An offer that takes effect in the basket. */
export type Promotion = { id: string; slug: string; label: Text } & (
  | { kind: 'percent'; percent: number; from: number } // percent off each unit, once the basket holds `from` of them
  | { kind: 'buyget'; buy: number; free: number } // of each `buy` + `free` units, the cheapest `free` cost nothing
  | { kind: 'gift'; gift: string; coupon?: string } // the sku that comes with the first unit, once the coupon is used
);

/** One colour or size of a product, sold under a sku of its own. */
export interface Variant {
  sku: string;
  attribute: 'color' | 'size';
  label: Text;
  /** The colour as "#rrggbb", and the plain colour that filters know it by. */
  swatch?: string;
  family?: Text;
  prices: Prices;
  stock: number;
  images: string[];
}

export type Label = 'new' | 'bestseller' | 'exclusive' | 'online';

/** What a product is packed in, as the drawings know it. */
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
  /** Can be bought as it stands: a product with variants has the sku of the variant that it shows. */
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
  /** What it does or how it looks: "Hydrating", "Matte". */
  benefit?: Text;
  /** The family of a fragrance: "Woody". */
  scent?: Text;
  prices: Prices;
  stock: number;
  /** The most units one basket may hold; 0 leaves it to the shop. */
  saleLimit: number;
  rating: { average: number; count: number };
  labels: Label[];
  promotion?: Promotion;
  /** All of them, in order; empty when the product comes in one form only. */
  variants: Variant[];
  images: string[];
  /** What the drawings need: its pack, and the colour of what is inside. */
  look: { shape: Shape; tint: string };
  /** The day it came into the shop, "2025-03-14". */
  addedAt: string;
}
