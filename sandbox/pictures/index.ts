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
import { Sheet } from './sheet';
import { brandLogo, categoryPicture, facePicture, labelPicture, storyPicture } from './tiles';

type Drawing = { width: number; height: number; parts: string[] };

/** Every kind of address, with what draws it. */
const drawers: [address: RegExp, draw: (s: Sheet, ...parts: string[]) => Drawing | undefined][] = [
  [
    /^\/products\/(\w+)\/(front|box|texture)\.svg$/,
    (s, sku, view) => {
      const product = productBySku(sku);
      return product && { width: 600, height: 600, parts: views[view](s, product) };
    },
  ],
  [
    /^\/brands\/([\w-]+)\.svg$/,
    (s, slug) => {
      const brand = brands.find((one) => one.slug === slug);
      return brand && { width: 480, height: 270, parts: brandLogo(s, brand) };
    },
  ],
  [
    /^\/categories\/(\d+)\.svg$/,
    (s, id) => {
      const category = categories.find((one) => one.id === id);
      return category && { width: 400, height: 400, parts: categoryPicture(s, category) };
    },
  ],
  [
    /^\/banners\/([\w-]+)\/(\d{2,4})x(\d{2,4})(?:-(en|ar))?\.svg$/,
    (s, slug, across, down, language) => {
      const campaign = campaigns.find((one) => one.slug === slug);
      const [width, height] = [Number(across), Number(down)];
      return (
        campaign && {
          width,
          height,
          parts: bannerPicture(
            s,
            campaign,
            featured(campaign.category, 5),
            width,
            height,
            language as Language | undefined,
          ),
        }
      );
    },
  ],
  [
    /^\/stories\/([\w-]+)\/(\d{2,4})x(\d{2,4})\.svg$/,
    (s, slug, across, down) => {
      const story = stories.find((one) => one.slug === slug);
      const [width, height] = [Number(across), Number(down)];
      return story && { width, height, parts: storyPicture(s, story, width, height) };
    },
  ],
  [
    /^\/labels\/(new|bestseller|exclusive|online)-(en|ar)\.svg$/,
    (s, label, language) => ({
      width: 160,
      height: 44,
      parts: labelPicture(s, label as Label, language as Language),
    }),
  ],
  [
    /^\/faces\/(\d+)\.svg$/,
    (s, number) => ({ width: 200, height: 200, parts: facePicture(s, Number(number)) }),
  ],
];

/** The drawing of an address ("/pictures/products/2003000/front.svg"), as SVG text. */
export function pictureAt(path: string) {
  for (const [address, draw] of drawers) {
    const parts = address.exec(path.replace('/pictures', ''));
    if (!parts) continue;
    const s = new Sheet();
    const drawing = draw(s, ...parts.slice(1));
    return drawing && s.svg(drawing.width, drawing.height, drawing.parts);
  }
  return undefined;
}
