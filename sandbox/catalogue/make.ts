import { type Maker, makers } from './brands';
import { namedProducts } from './names';
import { pricesOf } from './prices';
import { randomFrom } from './random';
import type { Kind } from './range';
import type { Brand, Category, Label, Product, Text, Variant } from './types';
import { mainIngredientOf, quality, sizeText } from './words';

const text = ([en, ar]: [string, string]): Text => ({ en, ar });

const joined = (parts: Text[]): Text => ({
  en: parts.map(({ en }) => en).join(' '),
  ar: parts.map(({ ar }) => ar).join(' '),
});

/** What sets a product apart from the others of its kind. */
interface Idea {
  title: Text;
  benefit?: Text;
  core?: ReturnType<typeof mainIngredientOf>;
  scent?: { name: Text; colour: string };
}

/** The products of a kind: either with names of their own, or named by effects and ingredients. */
function ideasOf({ noun, qualities, ingredients }: Kind, path: string): Idea[] {
  const named = namedProducts(path);
  if (named) {
    return named.map(({ name, scent }) => ({
      title: { en: `${name.en} ${noun.en}`.trim(), ar: `${noun.ar} ${name.ar}`.trim() },
      scent,
    }));
  }
  return Array.from({ length: 9 }, (_, index) => {
    const { name, arAfterNoun } = quality(qualities[index % qualities.length], noun.gender);
    const round = Math.floor(index / qualities.length);
    const core = ingredients.length
      ? mainIngredientOf(ingredients[(index + round) % ingredients.length])
      : undefined;
    return {
      title: {
        en: `${name.en} ${noun.en}${core ? ` with ${core.name.en}` : ''}`,
        ar: `${noun.ar} ${arAfterNoun}${core ? ` ب${core.name.ar}` : ''}`,
      },
      benefit: name,
      core,
    };
  });
}

const reductions = [10, 15, 20, 20, 25, 30, 30, 40, 50];

/** Shop prices end in 5 or 9. */
const rounded = (price: number) => Math.floor(price / 10) * 10 + (price % 10 < 7 ? 5 : 9);

const picturesOf = (sku: string) =>
  ['front', 'box', 'texture'].map((view) => `/pictures/files/products/${sku}/${view}.svg`);

/** The average nearest to `rating` that `count` ratings from 1 to 5 can have, with one decimal. */
const averageNear = (rating: number, count: number) =>
  count && Math.round((Math.round(rating * count) / count) * 10) / 10;

function productOf(
  kind: Kind,
  categories: Category[],
  idea: Idea,
  { brand, level }: Maker,
  number: number,
): Product {
  const { care } = kind;
  const { title, benefit, core, scent } = idea;
  const random = randomFrom(number);
  const below = (limit: number) => Math.floor(random() * limit);

  const [cheapest, dearest] = kind.price;
  const dirhams = cheapest + (dearest - cheapest) * ((level - 1) / 4 + random() / 4);
  const percent = random() < 0.28 ? reductions[below(reductions.length)] : 0;
  const pricesAt = (growth: number) => pricesOf(rounded(dirhams * (1 + growth)), percent);
  const prices = pricesAt(0);
  const soldOut = random() < 0.05;
  const name = joined([brand.name, title]);

  /** The fields of a single colour or size. */
  const form = (place: number) => {
    const sku = `${number + place}`;
    const chance = random();
    const stock = soldOut || chance < 0.04 ? 0 : chance < 0.15 ? 1 + below(3) : 8 + below(90);
    return { sku, title: name, stock, prices, images: picturesOf(sku) };
  };
  const colours = kind.shades
    .filter(() => random() < 0.7)
    .map((shade, place): Variant => ({ ...form(place), ...shade, attribute: 'color' }));
  const sizes = kind.sizes.map((size, place): Variant => {
    const label = sizeText(size);
    return {
      ...form(place),
      ...(kind.sizes.length > 1 && { title: joined([name, label]) }),
      ...(place && { prices: pricesAt(place * 0.45) }),
      label,
      attribute: 'size',
    };
  });
  const variants = [colours, sizes].find(({ length }) => length > 1) ?? [];
  const inStock = variants.filter(({ stock }) => stock);
  const shown = inStock[below(inStock.length)] ?? variants[0] ?? sizes[0];

  const reviews = random() < 0.08 ? 0 : Math.ceil(random() ** 3 * 900);
  const addedAt = new Date(Date.UTC(2024, 0, 1 + below(730))).toISOString().slice(0, 10);
  const labels: [Label, boolean][] = [
    ['new', addedAt > '2025-10-15'],
    ['bestseller', reviews > 400],
    ['exclusive', brand.slug === 'mirel'],
    ['online', random() < 0.07],
  ];

  return {
    sku: shown.sku,
    slug: `${brand.slug} ${title.en}`.toLowerCase().replace(/[^a-z0-9]+/g, '-'),
    title: shown.title,
    brand,
    categories,
    description: joined([text(care.opening), ...(core ? [core.merit] : []), text(care.closing)]),
    howToUse: text(care.howToUse),
    ingredients: core ? `${care.base}, ${core.label}` : care.base,
    cautions: text(care.cautions),
    size: shown.attribute === 'size' ? shown.label : sizeText(kind.sizes[0]),
    benefit,
    scent: scent?.name,
    prices: shown.prices,
    stock: shown.stock,
    saleLimit: random() < 0.08 ? 1 + below(5) : 0,
    rating: { average: averageNear(3.6 + random() * 1.4, reviews), count: reviews },
    labels: labels.filter(([, holds]) => holds).map(([label]) => label),
    variants,
    images: shown.images,
    look: { shape: kind.shape, tint: shown.swatch ?? core?.colour ?? scent?.colour ?? brand.colours[1] },
    addedAt,
  };
}

/**
 * Makes the products of a kind, whose category is the last of `categories`. `made` counts the products of each brand in the
 * department: a brand with few is next, and popular brands get more.
 */
export function productsOfKind(kind: Kind, categories: Category[], made: Map<Brand, number>) {
  const { path, id } = categories[categories.length - 1];
  const candidates = makers
    .filter(({ makes }) => makes.some((start) => `${path}/`.startsWith(start)))
    .map((maker) => ({ ...maker, here: 0 }));
  const share = ({ brand, here }: (typeof candidates)[number]) =>
    here * 2 + (made.get(brand) ?? 0) / (brand.popular ? 2 : 1);

  return ideasOf(kind, path).map((idea, index) => {
    const maker = candidates.reduce((best, next) => (share(next) < share(best) ? next : best));
    maker.here++;
    made.set(maker.brand, (made.get(maker.brand) ?? 0) + 1);
    return productOf(kind, categories, idea, maker, Number(id) * 1000 + index * 20);
  });
}
