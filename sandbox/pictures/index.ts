import { campaigns, type Language, productBySku, featured } from '../catalogue';
import { bannerPicture } from './banner';
import { views } from './product';
import { Sheet } from './sheet';

type Drawer = (...parts: string[]) => string | undefined;

/** Every kind of address, with what draws it. */
const drawers: [address: RegExp, draw: Drawer][] = [
  [
    /^\/pictures\/products\/(\w+)\/(\w+)\.svg$/,
    (sku, view) => {
      const product = productBySku(sku);
      const s = new Sheet();
      return product && views[view] && s.svg(600, 600, views[view](s, product));
    },
  ],
  [
    /^\/pictures\/banners\/([\w-]+)\/(\d{2,4})x(\d{2,4})(?:-(en|ar))?\.svg$/,
    (slug, width, height, language) => {
      const campaign = campaigns.find((one) => one.slug === slug);
      if (!campaign) return undefined;
      const s = new Sheet();
      const [across, down] = [Number(width), Number(height)];
      return s.svg(
        across,
        down,
        bannerPicture(
          s,
          campaign,
          featured(campaign.category, 5),
          across,
          down,
          language as Language | undefined,
        ),
      );
    },
  ],
];

/** The drawing of an address that the catalogue gives, as SVG text. */
export function pictureAt(path: string) {
  for (const [address, draw] of drawers) {
    const parts = address.exec(path);
    if (parts) return draw(...parts.slice(1));
  }
  return undefined;
}
