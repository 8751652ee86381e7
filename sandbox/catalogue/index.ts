import { makers } from './brands';
import { cares } from './care';
import { names, scents } from './names';
import { pricesOf } from './prices';
import { offers } from './promotions';
import { randomFrom } from './random';
import { range } from './range';
import { shades } from './shades';
import type { Brand, Category, Product, Promotion, Text, Variant } from './types';
import { hearts, qualities, sizeText } from './words';

export { campaigns, type Campaign } from './campaigns';
export type * from './types';

export const brands = makers.map(({ brand }) => brand);
export const categories: Category[] = [];
export const products: Product[] = [];

const text = ([en, ar]: readonly [string, string, ...unknown[]]): Text => ({ en, ar });
const joined = (...parts: Text[]): Text => ({
  en: parts.map(({ en }) => en).join(' '),
  ar: parts.map(({ ar }) => ar).join(' '),
});

function categoryUnder(parent: Category | undefined, slug: string, en: string, ar: string) {
  const category: Category = {
    id: `${1001 + categories.length}`,
    slug,
    name: { en, ar },
    parent: parent?.id,
    path: parent ? `${parent.path}/${slug}` : slug,
  };
  categories.push(category);
  return category;
}

type Kind = (typeof range)[number][3][number][3][number];

/** What the products of a kind are called: names of their own, or what they do and what is in them. */
function titlesOf([, , , noun, , , , , does = '', holds = '']: Kind, path: string) {
  const own = names[path.replace('shop-', '')];
  if (own) {
    return own.map(([en, ar, scent]) => ({
      title: { en: `${en} ${noun[0]}`.trim(), ar: `${noun[1]} ${ar}`.trim() },
      scent: scent ? scents[scent] : undefined,
    }));
  }
  const [actions, cores] = [does.split(' '), holds.split(' ')];
  return Array.from({ length: 9 }, (_, index) => {
    const [en, masculine, feminine = masculine] = qualities[actions[index % actions.length]];
    const heart = hearts[cores[(index + Math.floor(index / actions.length)) % cores.length]];
    const ar = `${noun[1]} ${noun[2] === 'f' ? feminine : masculine}`;
    return {
      title: heart
        ? { en: `${en} ${noun[0]} with ${heart[0]}`, ar: `${ar} ب${heart[1]}` }
        : { en: `${en} ${noun[0]}`, ar },
      benefit: { en, ar: masculine },
      heart,
    };
  });
}

/** Shop prices end in 5 or 9. */
const rounded = (price: number) => Math.floor(price / 10) * 10 + (price % 10 < 7 ? 5 : 9);

const reductions = [10, 15, 20, 20, 25, 30, 30, 40, 50];
const picturesOf = (sku: string) =>
  ['front', 'box', 'texture'].map((view) => `/pictures/products/${sku}/${view}.svg`);

/** Adds the products of a kind. `made` counts those of each brand in the department: whoever has few is next. */
function addProducts(kind: Kind, way: Category[], made: Map<Brand, number>) {
  const [, , , , shape, sizes, [cheapest, dearest], use, , , palette] = kind;
  const { path } = way[way.length - 1];
  const makersHere = makers
    .filter(({ makes }) => makes.some((start) => `${path}/`.startsWith(start)))
    .map((maker) => ({ ...maker, here: 0 }));
  const share = ({ brand, here }: (typeof makersHere)[number]) =>
    here * 2 + (made.get(brand) ?? 0) / (brand.popular ? 2 : 1);
  const care = cares[use];

  titlesOf(kind, path).forEach((named, index) => {
    const maker = makersHere.reduce((best, next) => (share(next) < share(best) ? next : best));
    const { brand, level } = maker;
    maker.here++;
    made.set(brand, (made.get(brand) ?? 0) + 1);
    const number = 2000000 + categories.length * 1000 + index * 20;
    const random = randomFrom(number);
    const among = <T>(list: T[]) => list[Math.floor(random() * list.length)];
    const percent = random() < 0.28 ? among(reductions) : 0;
    const dirhams = cheapest + (dearest - cheapest) * ((level - 1) / 4 + random() / 4);
    const soldOut = random() < 0.06;
    const stock = () =>
      soldOut ? 0 : random() < 0.12 ? 1 + Math.floor(random() * 3) : 8 + Math.floor(random() * 90);

    const sizesSold = sizes.split('|');
    const shadesSold = palette ? shades[palette].filter(() => random() < 0.7) : [];
    const forms = shadesSold.length > 1 ? shadesSold : sizesSold.length > 1 ? sizesSold : [];
    const variants = forms.map((form, place): Variant => {
      const sku = `${number + place}`;
      const common = { sku, stock: stock(), images: picturesOf(sku) };
      return typeof form === 'string'
        ? {
            ...common,
            attribute: 'size',
            label: sizeText(form),
            prices: pricesOf(rounded(dirhams * (1 + place * 0.45)), percent),
          }
        : { ...common, attribute: 'color', ...form, prices: pricesOf(rounded(dirhams), percent) };
    });

    const title = joined(brand.name, named.title);
    const { heart, benefit, scent } = { heart: undefined, benefit: undefined, scent: undefined, ...named };
    const count = random() < 0.08 ? 0 : Math.ceil(random() ** 3 * 900);
    const addedAt = new Date(Date.UTC(2024, 0, 1 + Math.floor(random() * 730))).toISOString().slice(0, 10);
    const labels: Product['labels'] = [];
    if (addedAt > '2025-10-15') labels.push('new');
    if (count > 400) labels.push('bestseller');
    if (brand.slug === 'mirel') labels.push('exclusive');
    if (random() < 0.07) labels.push('online');

    products.push({
      sku: `${number}`,
      slug: title.en.toLowerCase().replace(/[^a-z0-9]+/g, '-'),
      title,
      brand,
      categories: way,
      description: joined(
        text(care.opening),
        ...(heart ? [{ en: heart[4], ar: heart[5] }] : []),
        text(care.closing),
      ),
      howToUse: text(care.howToUse),
      ingredients: heart ? `${care.base}, ${heart[2]}` : care.base,
      cautions: text(care.cautions),
      size: sizeText(sizesSold[0]),
      benefit,
      scent: scent && text(scent),
      prices: variants[0]?.prices ?? pricesOf(rounded(dirhams), percent),
      stock: variants[0]?.stock ?? stock(),
      saleLimit: random() < 0.08 ? 1 + Math.floor(random() * 5) : 0,
      rating: { average: count ? Math.round((3.6 + random() * 1.4) * 10) / 10 : 0, count },
      labels,
      variants,
      images: picturesOf(`${number}`),
      look: { shape, tint: variants[0]?.swatch ?? heart?.[3] ?? scent?.[2] ?? brand.colours[1] },
      addedAt,
    });
  });
}

for (const [slug, en, ar, groups] of range) {
  const made = new Map<Brand, number>();
  const department = categoryUnder(undefined, `shop-${slug}`, en, ar);
  for (const [groupSlug, groupEn, groupAr, kinds] of groups) {
    const group = categoryUnder(department, groupSlug, groupEn, groupAr);
    for (const kind of kinds) {
      addProducts(kind, [department, group, categoryUnder(group, kind[0], kind[1], kind[2])], made);
    }
  }
}

export const departments = categories.filter(({ parent }) => !parent);

export function productsOf(categoryPath: string) {
  return products.filter(({ categories: way }) => way.some(({ path }) => path === categoryPath));
}

export const promotions = offers.map(({ within, promotion }): Promotion => {
  const offered =
    promotion.kind === 'gift'
      ? {
          ...promotion,
          gift: productsOf(promotion.gift).sort((a, b) => a.prices.are.price - b.prices.are.price)[0].sku,
        }
      : promotion;
  productsOf(within)
    .filter((_, index) => index % 3 < 2)
    .forEach((product) => {
      product.promotion = offered;
    });
  return offered;
});

const bySku = new Map(products.map((product) => [product.sku, product]));
for (const product of products) {
  for (const { sku, label, attribute, swatch, prices, stock, images } of product.variants) {
    const look = { ...product.look, tint: swatch ?? product.look.tint };
    const size = attribute === 'size' ? label : product.size;
    if (sku !== product.sku) bySku.set(sku, { ...product, sku, size, prices, stock, images, look });
  }
}

/** The product sold under a sku; under that of a variant, the product as it is in that variant. */
export function productBySku(sku: string) {
  return bySku.get(sku);
}

export function productsOfBrand(slug: string) {
  return products.filter(({ brand }) => brand.slug === slug);
}

export function productsOfPromotion(slug: string) {
  return products.filter(({ promotion }) => promotion?.slug === slug);
}

/** Products to show a category with: of its best known brands, each in another kind of pack while there are some. */
export function featured(categoryPath: string, count: number) {
  const known = productsOf(categoryPath).sort(
    (a, b) => Number(b.brand.popular) - Number(a.brand.popular) || b.rating.count - a.rating.count,
  );
  const shapes = new Set<string>();
  const first = known.filter(({ look }) => !shapes.has(look.shape) && shapes.add(look.shape));
  return [...first, ...known.filter((product) => !first.includes(product))].slice(0, count);
}
