import type { CarouselProduct, ProductCarousel } from '../content/blocks';
import { listedProducts, type ListedProduct } from '../listing/products';
import { list, needed, oneOf, record } from '../read';
import type { StaticTexts } from '../staticTexts';

/** The kinds of linked products with the names of their titles. */
const TITLES = {
  crosssell: 'pdp_crosssell_title',
  /** Replaces `upsell` when there are recommendations. */
  recommended: 'pdp_upsell_title',
  upsell: 'pdp_upsell_title',
  related: 'pdp_related_title',
};
type Kind = keyof typeof TITLES;
export type OtherProducts = Partial<Record<Kind, CarouselProduct[]>>;

const inCarousel = ({ image, offers, labels, ...product }: ListedProduct): CarouselProduct => ({
  ...product,
  images: [{ url: image }],
  promotions: offers,
  labels: labels.map(({ text }) => ({ text, image: { title: text } })),
});

/** Reads the linked products of a product. */
export function linkedProducts(language: 'en' | 'ar') {
  const products = listedProducts(language, 'service');
  const answer = record({
    linked: needed(
      list(
        record({
          link_type: needed(oneOf('related', 'upsell', 'crosssell')),
          skus: (skus) => products(skus),
        }),
      ),
    ),
  });
  return (body: unknown): OtherProducts | undefined => {
    const linked = answer(body)?.linked;
    return (
      linked &&
      Object.fromEntries(linked.map(({ link_type, skus = [] }) => [link_type, skus.map(inCarousel)]))
    );
  };
}

/** The carousels below a product, in their order. */
export function carouselsOf(others: OtherProducts, texts: StaticTexts): (ProductCarousel & { kind: Kind })[] {
  const second = others.recommended?.length ? 'recommended' : 'upsell';
  return (['crosssell', second, 'related'] as const).flatMap((kind) => {
    const items = others[kind];
    return items?.length ? [{ kind, title: texts[TITLES[kind]], items }] : [];
  });
}
