import { pricesOf } from './prices';
import { randomFrom } from './random';
import type { Brand, Category, Product, Promotion } from './types';

export type * from './types';

const tree: [slug: string, en: string, ar: string, groups: [string, string, string][]][] = [
  [
    'makeup',
    'Make-up',
    'المكياج',
    [
      ['lips', 'Lips', 'الشفاه'],
      ['eyes', 'Eyes', 'العيون'],
    ],
  ],
  [
    'skincare',
    'Skincare',
    'العناية بالبشرة',
    [
      ['face', 'Face', 'الوجه'],
      ['sun-care', 'Sun care', 'الحماية من الشمس'],
    ],
  ],
  [
    'fragrance',
    'Fragrance',
    'العطور',
    [
      ['women', 'For her', 'للنساء'],
      ['men', 'For him', 'للرجال'],
    ],
  ],
  [
    'hair',
    'Hair',
    'الشعر',
    [
      ['shampoo', 'Shampoo', 'شامبو'],
      ['styling', 'Styling', 'تصفيف'],
    ],
  ],
];

export const categories: Category[] = tree.flatMap(([slug, en, ar, groups], department) => [
  { id: `${department + 1}00`, slug: `shop-${slug}`, name: { en, ar }, path: `shop-${slug}` },
  ...groups.map(([group, english, arabic], index) => ({
    id: `${department + 1}${index + 1}0`,
    slug: group,
    name: { en: english, ar: arabic },
    parent: `${department + 1}00`,
    path: `shop-${slug}/${group}`,
  })),
]);
export const departments = categories.filter((category) => !category.parent);

export const brands: Brand[] = [
  ['Mirel', 'ميريل', '#f3e7e4', '#7a2b4e'],
  ['Ossaline', 'أوسالين', '#e6efe9', '#2f5d50'],
  ['Velunara', 'فيلونارا', '#2b2730', '#d9b98a'],
].map(([en, ar, ground, ink], index) => ({
  id: `b${index + 1}`,
  slug: en.toLowerCase(),
  name: { en, ar },
  about: { en: `Everyday care by ${en}.`, ar: `عناية يومية من ${ar}.` },
  colours: [ground, ink],
  popular: true,
}));

export const promotions: Promotion[] = [
  {
    id: 'p1',
    slug: 'buy-2-get-1-free',
    label: { en: 'Buy 2 get 1 free', ar: 'اشترِ ٢ واحصل على ١ مجاناً' },
    kind: 'buyget',
    buy: 2,
    free: 1,
  },
];

export const products: Product[] = categories
  .filter((category) => category.parent)
  .flatMap((category, place) =>
    brands.map((brand, index): Product => {
      const random = randomFrom(place * 10 + index);
      const sku = `${100001 + place * 10 + index}`;
      const percent = random() < 0.3 ? 25 : 0;
      return {
        sku,
        slug: `${brand.slug}-${category.slug}`,
        title: { en: `${brand.name.en} ${category.name.en}`, ar: `${category.name.ar} من ${brand.name.ar}` },
        brand,
        categories: [departments.find(({ id }) => id === category.parent)!, category],
        description: brand.about,
        howToUse: { en: 'Use daily.', ar: 'يُستخدم يومياً.' },
        ingredients: { en: 'Aqua, Glycerin', ar: 'ماء، جليسرين' },
        size: '50 ml',
        prices: pricesOf(40 + Math.round(random() * 120), percent),
        stock: Math.floor(random() * 60),
        saleLimit: 0,
        rating: { average: 4.4, count: 18 },
        labels: [],
        promotion: index === 1 ? promotions[0] : undefined,
        variants: [],
        images: [`/pictures/products/${sku}/front.svg`, `/pictures/products/${sku}/box.svg`],
        addedAt: '2025-03-14',
      };
    }),
  );

const bySku = new Map(products.map((product) => [product.sku, product]));

/** The product sold under a sku; under that of a variant, the product as it is in that variant. */
export function productBySku(sku: string) {
  return bySku.get(sku);
}

export function productsOf(categoryPath: string) {
  return products.filter(({ categories: way }) => way.some(({ path }) => path === categoryPath));
}

export function productsOfBrand(slug: string) {
  return products.filter(({ brand }) => brand.slug === slug);
}

export function productsOfPromotion(slug: string) {
  return products.filter(({ promotion }) => promotion?.slug === slug);
}
