import type { Product, Text } from '../catalogue';
import { formatMoney } from '../markets';
import { facets, priceSteps } from '../search/facets';
import type { Shopfront } from '../visit';

interface Option {
  key: string;
  label: string;
}

interface Filter {
  key: string;
  label: string;
  optionsOf: (product: Product) => Option[];
}

const under: Text = { en: 'Under', ar: 'أقل من' };

/** "50:100" contains prices above 50, up to 100. */
function priceRange(end: number, step: number, { market, language }: Shopfront): Option {
  const label =
    end === step
      ? `${under[language]} ${formatMoney(end, market, language)}`
      : `${formatMoney(end - step, market, language)} - ${formatMoney(end, market, language)}`;
  return { key: `${end - step}:${end}`, label };
}

/** The filters of a list; `level` is that of its subcategories, 0 for departments. */
export function listFilters(front: Shopfront, level: number): Filter[] {
  const { market, language } = front;
  const step = priceSteps[market];
  const ranges: Record<number, Option> = {};
  return facets.flatMap(({ attribute, key, label, valuesOf }) => {
    // Options have the same keys in both languages, so that the app can request the same list in the other language.
    const optionsOf = (product: Product): Option[] => {
      if (attribute === 'final_price') {
        const end = Math.ceil(product.prices[market].final / step) * step;
        return [(ranges[end] ??= priceRange(end, step, front))];
      }
      if (attribute === 'field_category') {
        return product.categories
          .slice(level, level + 1)
          .map(({ id, name }) => ({ key: id, label: name[language] }));
      }
      return valuesOf?.(product, market).map((value) => ({ key: value.en, label: value[language] })) ?? [];
    };
    return key ? [{ key, label: label[language], optionsOf }] : [];
  });
}

const byNumberAndName = new Intl.Collator('en', { numeric: true });

/** Filters the products by the selected options, and counts the products of every option. */
export function narrow(products: Product[], menus: Filter[], ticked: Record<string, string[]>) {
  const chosen = menus.filter(({ key }) => ticked[key]);
  const matching = (tests: Filter[]) =>
    products.filter((product) =>
      tests.every((menu) => menu.optionsOf(product).some(({ key }) => ticked[menu.key].includes(key))),
    );
  const shown = matching(chosen);
  const filters = menus.map((menu) => {
    // The options of a filter are alternatives: they are counted as if none of them were selected.
    const counted = ticked[menu.key] ? matching(chosen.filter((one) => one !== menu)) : shown;
    const options = new Map<string, Option & { count: number }>();
    for (const { key, label } of counted.flatMap(menu.optionsOf)) {
      options.set(key, { key, label, count: (options.get(key)?.count ?? 0) + 1 });
    }
    return {
      key: menu.key,
      label: menu.label,
      options: [...options.values()].sort((a, b) => byNumberAndName.compare(a.key, b.key)),
    };
  });
  return { shown, filters: filters.filter(({ options }) => options.length) };
}
