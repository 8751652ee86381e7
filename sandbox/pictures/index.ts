import { productBySku, type Product } from '../catalogue';
import { isDark } from './colour';
import { packs, type Pack } from './packs';
import { Sheet } from './sheet';

const lightTrims = ['white', 'gold', 'ink', 'silver', 'wood', 'rose'] as const;
const darkTrims = ['gold', 'silver', 'rose', 'ink'] as const;

function wrapped(words: string) {
  if (words.length < 17) return [words];
  const middle = words.length / 2;
  const breaks = [...words.matchAll(/ /g)].map(({ index }) => index);
  if (!breaks.length) return [words];
  const at = breaks.reduce((best, next) => (Math.abs(next - middle) < Math.abs(best - middle) ? next : best));
  return [words.slice(0, at), words.slice(at + 1)];
}

export function packOf({ brand, title, look, size }: Product): Pack {
  const [ground, ink] = brand.colours;
  const trims = isDark(ground) ? darkTrims : lightTrims;
  return {
    ground,
    ink,
    tint: look.tint,
    trim: trims[Number(brand.id) % trims.length],
    brand: brand.name.en,
    arabic: brand.name.ar,
    lettering: brand.lettering,
    lines: wrapped(title.en.slice(brand.name.en.length + 1).split(' with ')[0]),
    size: size.en,
  };
}

/** A pack with its shadow, standing on (`x`, `y`). */
function standing(s: Sheet, product: Product, x: number, y: number, scale: number) {
  const { width, draw } = packs[product.look.shape];
  const soft = s.glow([0, '#2a1a1e', 0.34], [0.5, '#2a1a1e', 0.14], [1, '#2a1a1e', 0]);
  return `<g transform="translate(${x} ${y}) scale(${scale.toFixed(3)})"><ellipse cx="14" cy="2" rx="${width * 0.68}" ry="17" fill="${soft}"/><ellipse cx="4" cy="0" rx="${width * 0.5}" ry="6" fill="${soft}"/>${draw(s, packOf(product)).join('')}</g>`;
}

export function productPicture(product: Product) {
  const s = new Sheet();
  const { shape } = product.look;
  const { width, height } = packs[shape];
  const scale = Math.min(440 / height, 420 / width);
  const wall = s.down([0, '#fdfcfb'], [0.7, '#f8f6f3'], [1, '#f1eeea']);
  return s.svg(
    600,
    600,
    `<path fill="${wall}" d="M0 0h600v600H0z"/>${standing(s, product, 300, 310 + (height * scale) / 2, scale)}`,
  );
}

/** The drawing of an address that the catalogue gives ("/pictures/products/100001/front.svg"), as SVG text. */
export function pictureAt(path: string) {
  const [, sku] = /^\/pictures\/products\/(\w+)\/(\w+)\.svg$/.exec(path) ?? [];
  const product = sku && productBySku(sku);
  return product ? productPicture(product) : undefined;
}
