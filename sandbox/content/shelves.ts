import { productBySku, products, productsOf, type Product } from '../catalogue';

const sold = products.filter(({ stock }) => stock > 3);
const reduction = ({ prices: { are } }: Product) => 1 - are.final / are.price;

/** The first products of a list that share neither brand nor category. */
function varied(list: Product[], count: number) {
  const seen = new Set<string>();
  const chosen = list.filter(({ brand, categories }) => {
    const marks = [brand.slug, categories[categories.length - 1].path];
    if (marks.some((mark) => seen.has(mark))) return false;
    marks.forEach((mark) => seen.add(mark));
    return true;
  });
  return chosen.slice(0, count);
}

/** The same products, alternating between departments. */
function mixed(list: Product[]) {
  const taken: Record<string, number> = {};
  const turns = list.map((product) => {
    const { slug } = product.categories[0];
    return { product, turn: (taken[slug] = (taken[slug] ?? 0) + 1) };
  });
  return turns.sort((a, b) => a.turn - b.turn).map(({ product }) => product);
}

/** Product selections, by the names that the personalisation service uses. */
const shelves: Record<string, (sku?: string) => Product[]> = {
  deals: () => mixed([...sold].sort((a, b) => reduction(b) - reduction(a))),
  new: () => mixed([...sold].sort((a, b) => b.addedAt.localeCompare(a.addedAt))),
  bestsellers: () => mixed([...sold].sort((a, b) => b.rating.count - a.rating.count)),
  picked: () => mixed([...sold].sort((a, b) => b.rating.average - a.rating.average)),
  similar: (sku) => {
    const way = productBySku(sku ?? '')?.categories ?? [];
    return productsOf(way[way.length - 2]?.path ?? '').filter(
      (product) => product.stock && product.sku !== sku,
    );
  },
};

/** Ten products of a selection; empty for an unknown name. */
export const shelf = (name: string, sku?: string) => varied(shelves[name]?.(sku) ?? [], 10);
