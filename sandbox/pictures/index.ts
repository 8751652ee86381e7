import {
  brands,
  campaigns,
  categories,
  featured,
  type Label,
  type Language,
  productBySku,
  stories,
} from '../catalogue';
import { bannerPicture } from './banner';
import { views } from './product';
import { Sheet, type Drawing } from './sheet';
import {
  brandLogo,
  brandName,
  categoryPicture,
  facePicture,
  seals,
  sealPicture,
  storyPicture,
} from './tiles';

/** The size and the language in a form such as "1200x600-ar". */
function sizeIn(form: string) {
  const [, width, height, language] = /^(\d{2,4})x(\d{2,4})(?:-(en|ar))?$/.exec(form) ?? [];
  return width
    ? { width: Number(width), height: Number(height), language: language as Language | undefined }
    : undefined;
}

/** Draws "/pictures/files/<kind>/<name>/<form>.svg"; undefined for an unknown name. */
const kinds: Record<string, (s: Sheet, name: string, form: string) => Drawing | undefined> = {
  products(s, sku, view) {
    const [product, draw] = [productBySku(sku), views[view]];
    return product && draw && { width: 600, height: 600, parts: draw(s, product) };
  },
  brands(s, slug, form) {
    const brand = brands.find((one) => one.slug === slug);
    if (brand && form === 'name') return { width: 480, height: 72, parts: brandName(s, brand) };
    return brand && { width: 480, height: 270, parts: brandLogo(s, brand) };
  },
  categories(s, id) {
    const category = categories.find((one) => one.id === id);
    return category && { width: 400, height: 400, parts: categoryPicture(s, category) };
  },
  banners(s, slug, form) {
    const [campaign, size] = [campaigns.find((one) => one.slug === slug), sizeIn(form)];
    return (
      campaign && size && { ...size, parts: bannerPicture(s, campaign, featured(campaign.category, 5), size) }
    );
  },
  stories(s, slug, form) {
    const [story, size] = [stories.find((one) => one.slug === slug), sizeIn(form)];
    return story && size && { ...size, parts: storyPicture(s, story, size) };
  },
  labels(s, label) {
    return label in seals ? { width: 120, height: 120, parts: sealPicture(s, label as Label) } : undefined;
  },
  faces(s, number) {
    return { width: 200, height: 200, parts: facePicture(s, Number(number) || 0) };
  },
};

/** Each picture is also available in other sizes ("/pictures/files/styles/product_zoom_large_800x800/public/…"). */
const ADDRESS =
  /^\/pictures\/files\/(?:styles\/\w+_(\d+)x(\d+)\/public\/)?(\w+)\/([^/]+?)(?:\/([\w-]+))?\.svg$/;

/** The drawing at a path ("/pictures/files/brands/mirel.svg") as SVG text. */
export function pictureAt(path: string) {
  const [, width, height, kind = '', name = '', form = ''] = ADDRESS.exec(path) ?? [];
  const s = new Sheet();
  const drawing = kinds[kind]?.(s, name, form);
  return drawing && s.svg(drawing, width ? { width: Number(width), height: Number(height) } : drawing);
}
