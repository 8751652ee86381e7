import { parseInput, type Amount } from './money';
import type { Product, ProductTags, SoldLine } from './product/products';

// The parameters of analytics events about products and baskets, one function for each event.
// If a function returns undefined, the event is not sent.

/** A category page or its list of products. */
export interface Listing {
  id?: number | string;
  label?: string;
  path?: string;
  products?: Product[];
}

export interface Totals {
  base_grand_total: Amount;
}

export interface PlacedOrder extends Totals {
  increment_id?: number | string;
  coupon_code?: string;
  discount_amount?: Amount;
  tax_amount?: Amount;
  shipping_incl_tax?: Amount;
  payment?: { method?: string };
  billing_address?: { city?: string };
}

/** Where in the shop a product was viewed. */
interface CategoryInfo {
  mainCategory?: string;
  itemCategoryName?: string;
  categoryId?: number | string;
}

const LONGEST_VALUE = 99;

/** The analytics service rejects values that are empty or too long. */
export const analyticValueLimiter = (value?: string) => value?.slice(0, LONGEST_VALUE) || ' ';

const text = (value?: Amount) => String(value ?? '');
const decimal = (value?: Amount) => parseInput(value ?? 0);
export const unitPrice = ({ price, final_price }: Product) => decimal(price || final_price);

/** Adds the levels of an item's category path, "Skin/Face/Creams" or deeper. */
export function updateItemCategories<Item extends { item_category?: string }>(item: Item) {
  const [first, second, third, ...deeper] = (item.item_category ?? '').split('/');
  return {
    ...item,
    item_category2: first || ' ',
    item_category3: second || ' ',
    item_category4: third || ' ',
    item_category5: deeper.join() || ' ',
  };
}

/** The product's analytics tags. The fields have the same names as in product lists. */
export function tagsOf({ gtm_attributes, gtm }: Product): ProductTags {
  if (gtm_attributes || !gtm) return gtm_attributes ?? {};
  return {
    id: gtm['gtm-main-sku'],
    name: gtm['gtm-name'],
    brand: gtm['gtm-brand'],
    category: gtm['gtm-category'],
    variant: gtm['gtm-variant'],
    price: gtm['gtm-price'],
  };
}

/** Replaces the variant in a product's analytics tags by the product's own SKU. */
export const tagWithOwnSku = <Sold extends Product>(product: Sold) => ({
  ...product,
  gtm_attributes: { ...tagsOf(product), variant: product.sku },
});

/** The item record of a product. Products without tags are identified only by `more`. */
function itemOf<More extends object>(product: Product, more: More) {
  const tags = tagsOf(product);
  return updateItemCategories({
    item_id: text(tags.id),
    item_name: text(tags.name),
    item_brand: text(tags.brand),
    item_category: text(tags.category),
    price: decimal(tags.price),
    ...more,
  });
}

const variantOf = (product: Product) => ({ item_variant: text(tagsOf(product).variant) });
export const brandOf = (product: Product) =>
  text(tagsOf(product).brand ?? product.attributes?.find(({ key }) => key === 'brand')?.value);

/** The department in a path: SKINCARE for "/en/shop-skincare/face". */
function departmentOf(path = '') {
  const part = path.split('/')[2] ?? '';
  return part.includes('shop-') ? part.replace('shop-', '').toUpperCase() : part;
}

export function viewItemListEvent(
  listing: Listing | Product[],
  listType: string,
  currency: string,
  screenName: string,
  listName?: string,
) {
  const { id, path, products = [] }: Listing = Array.isArray(listing) ? { products: listing } : listing;
  const shown = products.slice(0, 5);
  if (!shown.length) return undefined;
  const department = text(tagsOf(shown[0]).category).split('/')[1] ?? departmentOf(path);
  const ids = shown.map((product) => text(tagsOf(product).id ?? product.sku));
  return {
    items: shown.map((product, index) => itemOf(product, { index: text(index) })),
    item_list_id: text(id),
    item_list_name: listName ?? `PLP-${department}`,
    department_name: department,
    list_type: listType,
    item_ids: analyticValueLimiter(JSON.stringify(ids)),
    item_category_ids: analyticValueLimiter(JSON.stringify(listName ? [] : shown.map(() => text(id)))),
    currency,
    screen_name: screenName,
  };
}

export const selectItemEvent = (product: Product, currency: string, index = 0, screenName: string) => ({
  item_list_name: `PLP-${departmentOf(product.path)}`,
  item_list_id: text(product.id),
  items: [itemOf(product, { index: text(index), quantity: 1 })],
  currency,
  screen_name: screenName,
});

export const categorySelected = ({ id, label, path }: Listing, screenName: string) => ({
  item_main_category: departmentOf(path),
  item_category: label,
  item_category_id: text(id),
  department_name: departmentOf(path),
  list: label,
  screen_name: screenName,
});

export const viewItemEvent = (product: Product, currency: string) => ({
  currency,
  value: unitPrice(product),
  items: [itemOf(product, { ...variantOf(product), quantity: 1 })],
});

export function addToWishlistEvent(product: Product, currency: string, screenName: string, quantity = 1) {
  const pieces = Math.max(quantity, 1);
  return {
    items: [itemOf(product, { item_brand: brandOf(product), ...variantOf(product), quantity: pieces })],
    currency,
    value: unitPrice(product) * pieces,
    screen_name: screenName,
  };
}

const viewedProductParameters = (product: Product, category: CategoryInfo = {}) => ({
  item_name: text(tagsOf(product).name),
  item_main_category: text(category.mainCategory),
  item_category: text(category.itemCategoryName),
  item_subcategory: text(category.itemCategoryName),
  item_category_id: text(category.categoryId),
  item_price: decimal(product.final_price),
});

export const sizeSelected = (
  product: Product,
  category: CategoryInfo,
  variant: { skus?: string[] },
  screenName: string,
) => ({
  ...viewedProductParameters(product, category),
  item_id: text(product.sku),
  item_variant: text(variant.skus?.[0]),
  screen_name: screenName,
});

/** Parts of the names or ids of apps, with the names that reports use for these apps. */
const SHARING: Record<string, string> = {
  Gmail: 'Google',
  whatsapp: 'whatsapp',
  facebook: 'Facebook',
  telegram: 'Telegram',
  twitter: 'Twitter',
  instagram: 'Instagram',
};

export const share = (
  product: Product,
  target: string | undefined,
  category: CategoryInfo | undefined,
  variant: { child_sku_code?: string } | undefined,
  screenName: string,
) => ({
  ...viewedProductParameters(product, category),
  item_id: text(tagsOf(product).id),
  item_variant: text(variant?.child_sku_code),
  sharing_platform: SHARING[Object.keys(SHARING).find((word) => target?.includes(word)) ?? ''] ?? target,
  screen_name: screenName,
});

export const addToCartEvent = (product: Product, quantity: number, currency: string) => ({
  items: [itemOf(product, { ...variantOf(product), quantity })],
  currency,
  value: decimal(tagsOf(product).price) * quantity,
});

export const removeFromCartEvent = (
  product: Product,
  quantity: number,
  currency: string,
  index: number,
  screenName: string,
) => ({
  currency,
  value: unitPrice(product) * quantity,
  screen_name: screenName,
  items: [
    itemOf(product, {
      item_brand: brandOf(product),
      item_name: text(product.title),
      item_variant: text(product.sku),
      price: decimal(tagsOf(product).price || product.final_price),
      index,
      quantity,
    }),
  ],
});

/** The category that a product is filed under: the third level of its first path, or the last of a shorter one. */
export function categoryIdOf({ categorisations = [] }: Product) {
  const path = categorisations.find((levels) => levels.length) ?? [];
  return (path[2] ?? path.at(-1))?.id;
}

/** The parameters for a basket or an order. Undefined if it has no lines, or if one of them is a free gift. */
function basketParameters<More extends object>(lines: SoldLine[], currency: string, more: More) {
  if (!lines.length || !lines.every(({ price }) => price > 0)) return undefined;
  const categories = lines.map(({ itemData }) => categoryIdOf(itemData)).filter((id) => id !== undefined);
  return {
    item_ids: JSON.stringify(lines.map(({ sku, itemData }) => text(tagsOf(itemData).id ?? sku))),
    item_category_ids: JSON.stringify(categories),
    items: lines.map(({ qty, itemData }) =>
      itemOf(itemData, {
        item_brand: brandOf(itemData),
        ...variantOf(itemData),
        item_name: text(tagsOf(itemData).name ?? itemData.title),
        quantity: qty,
        currency,
      }),
    ),
    currency,
    ...more,
  };
}

/** A step of the checkout; `more` are the step's own parameters. */
export const checkoutStep = (
  lines: SoldLine[],
  currency: string,
  coupon: string | undefined,
  totals: Totals,
  more: object,
) => basketParameters(lines, currency, { coupon, value: decimal(totals.base_grand_total), ...more });

/** The basket view, whose items also have their categories. */
export function viewCartEvent(
  lines: SoldLine[],
  currency: string,
  coupon: string | undefined,
  totals: Totals,
  screenName: string,
) {
  const step = checkoutStep(lines, currency, coupon, totals, { screen_name: screenName });
  const filed = (item: object, index: number) => ({
    ...item,
    item_category_id: text(categoryIdOf(lines[index].itemData)),
  });
  return step && { ...step, value: totals.base_grand_total, items: step.items.map(filed) };
}

export function purchase(
  lines: SoldLine[],
  order: PlacedOrder,
  currency: string,
  paymentMethod: string | undefined,
  more: object,
) {
  const { coupon_code = '', discount_amount, tax_amount, shipping_incl_tax } = order;
  return basketParameters(lines, currency, {
    coupon: coupon_code,
    coupon_id: coupon_code,
    coupon_value: coupon_code && discount_amount ? decimal(discount_amount) : 'null',
    isPelloraCard: coupon_code === 'pellora_card' ? 'Yes' : 'No',
    value: decimal(order.base_grand_total),
    payment_method: paymentMethod,
    delivery_city: text(order.billing_address?.city),
    transaction_id: text(order.increment_id),
    tax: tax_amount === undefined ? '' : decimal(tax_amount),
    shipping: shipping_incl_tax === undefined ? '' : decimal(shipping_incl_tax),
    ...more,
  });
}
