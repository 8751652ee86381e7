import { productBySku } from '../catalogue';

/** The drawing of an address that the catalogue gives ("/pictures/products/100001/front.svg"), as SVG text. */
export function pictureAt(path: string) {
  const [, sku] = /^\/pictures\/products\/(\w+)\/\w+\.svg$/.exec(path) ?? [];
  const product = sku && productBySku(sku);
  if (!product) return undefined;
  const [ground, ink] = product.brand.colours;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 600"><path fill="#f8f6f4" d="M0 0h600v600H0z"/><rect x="200" y="140" width="200" height="340" rx="28" fill="${ground}"/><text x="300" y="330" text-anchor="middle" font-family="Georgia,serif" font-size="34" fill="${ink}">${product.brand.name.en}</text></svg>`;
}
