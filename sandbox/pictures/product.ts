import type { Product, Shape } from '../catalogue';
import { isDark, lighter } from './colour';
import { type Pack, packs } from './packs';
import { fill, placed, type Sheet } from './sheet';
import { textures } from './textures';

const paleTrims = ['white', 'gold', 'ink', 'silver', 'wood', 'rose'] as const;
const darkTrims = ['gold', 'silver', 'rose', 'ink'] as const;

const boxless = new Set<Shape>([
  'aerosol',
  'babybottle',
  'brush',
  'candle',
  'carton',
  'glassjar',
  'hairbrush',
  'pills',
  'pouch',
  'razor',
  'sachet',
  'slimbrush',
  'soap',
  'softpack',
  'soother',
  'stick',
  'tin',
  'toothbrush',
  'widestick',
]);

/** Splits text into one line, or two of about the same length. */
function inTwo(words: string) {
  if (words.length < 17 || !words.includes(' ')) return [words];
  const middle = words.length / 2;
  const after = words.indexOf(' ', middle);
  const before = words.lastIndexOf(' ', middle);
  const at = before < 0 || (after > 0 && after - middle < middle - before) ? after : before;
  return [words.slice(0, at), words.slice(at + 1)];
}

function packOf({ brand, title, look, size }: Product): Pack {
  const [ground, ink] = brand.colours;
  const trims = isDark(ground) ? darkTrims : paleTrims;
  const [name] = title.en.slice(brand.name.en.length + 1).split(' with ');
  return {
    ground,
    ink,
    tint: look.tint,
    trim: trims[Number(brand.id) % trims.length],
    brand: brand.name.en,
    arabic: brand.name.ar,
    lettering: brand.lettering,
    cut: Number(brand.id),
    lines: inTwo(name.replace(` ${size.en}`, '')), // The size has a line of its own.
    size: size.en,
  };
}

/** A product with its shadow, with its bottom centre at (`x`, `y`). */
export function standing(
  s: Sheet,
  product: Product,
  x: number,
  y: number,
  scale: number,
  shape = product.look.shape,
) {
  const { width, draw } = packs[shape];
  const soft = s.glow([0, '#2a1a1e', 0.34], [0.5, '#2a1a1e', 0.14], [1, '#2a1a1e', 0]);
  const shadow = `<ellipse cx="14" cy="2" rx="${width * 0.68}" ry="17" fill="${soft}"/><ellipse cx="4" rx="${width * 0.5}" ry="6" fill="${soft}"/>`;
  return placed([shadow, ...draw(s, packOf(product))], Math.round(x), Math.round(y), 0, scale);
}

/** The product's pictures, 600 by 600. */
export const views: Record<string, (s: Sheet, product: Product) => string[]> = {
  front(s, product) {
    const { width, height } = packs[product.look.shape];
    const scale = Math.min(480 / height, 460 / width);
    return [studio(s), standing(s, product, 300, 310 + (height * scale) / 2, scale)];
  },

  /** With its box; products without one are shown twice. */
  box(s, product) {
    const { width, height } = packs[product.look.shape];
    const scale = Math.min(350 / height, 300 / width);
    const behind = boxless.has(product.look.shape)
      ? standing(s, product, 205, 462, scale * 0.9)
      : standing(s, product, 212, 478, 1.5, 'carton');
    return [studio(s), behind, standing(s, product, 390, 505, scale)];
  },

  texture(s, product) {
    const { shape, tint } = product.look;
    const draw = textures[shape];
    const ground = fill('M0 0H600V600H0Z', s.slant([0, lighter(tint, 0.88)], [1, lighter(tint, 0.72)]));
    if (draw) return [ground, ...draw(s, product)];
    const { width, height } = packs[shape];
    const scale = Math.min(900 / height, 800 / width);
    return [ground, standing(s, product, 330, 300 + height * scale * 0.62, scale)];
  },
};

const studio = (s: Sheet) =>
  fill('M0 0H600V600H0Z', s.down([0, '#fdfcfb'], [0.7, '#f8f6f3'], [1, '#f1eeea']));
