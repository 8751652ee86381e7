import { configurableValues, productFields } from '../product/products';
import {
  numberOrText,
  anyText,
  either,
  entries,
  flag,
  list,
  needed,
  number,
  numeric,
  or,
  record,
  text,
  type Read,
} from '../read';

const promotions = list(record({ text, deeplink: text }));
const delivery = record({ status: either(text, (input) => (input === false ? 'false' : undefined)) });

const product = record({
  ...productFields,
  /** Null and empty values mean that the product is out of stock, a missing field that the stock is unknown. */
  stock: (input) => (input === null || input === '' ? 0 : numeric(input)),
  parent_sku: text,
  original_price: numeric,
  images: list(record({ url: text })),
  promotions,
  promo: promotions,
  configurable_values: configurableValues,
  flags: record({
    /** An empty status allows same-day delivery, a missing one does not. */
    same_day_delivery: record({ status: anyText }),
    delivery_in_only_city: record({ text }),
  }),
  delivery_options: record({ home_delivery: delivery, click_and_collect: delivery }),
  parentInfo: record({ max_sale_qty: numeric }),
});

export const cartLine = record({
  item_id: needed(number),
  quote_id: needed(numberOrText),
  sku: needed(text),
  qty: needed(number),
  /** 0 for a free gift. */
  price: or(number, 0),
  size: text,
  stockmdc: record({ qty: number }),
  /** The product's record in the catalogue. */
  itemData: or(product, {}),
});
export type CartLineItem = Read<typeof cartLine>;

export const cartTotals = record({
  base_currency_code: text,
  base_grand_total: or(number, 0),
  subtotal: or(number, 0),
  subtotal_incl_tax: or(number, 0),
  discount_amount: or(number, 0),
  shipping_amount: or(number, 0),
  shipping_incl_tax: or(number, 0),
  base_shipping_amount: or(number, 0),
  base_shipping_incl_tax: or(number, 0),
  items_qty: or(number, 0),
  coupon_code: text,
  /** One entry per line. */
  items: or(
    list(
      record({
        item_id: needed(number),
        qty: or(number, 0),
        price_incl_tax: or(number, 0),
        /** For all units, before the discount. */
        base_row_total_incl_tax: number,
        discount_amount: or(number, 0),
        extension_attributes: record({
          /** Whether the staff card applies to the line; undefined while none is in use. */
          plr_card_applicable: flag,
        }),
      }),
    ),
    [],
  ),
  total_segments: or(list(record({ code: needed(text), title: text, value: or(number, 0) })), []),
});
export type CartTotals = Read<typeof cartTotals>;

export const cartData = record({ items: needed(list(cartLine)), cartTotal: cartTotals });

/** The cart's record with the price rules that apply to it. */
export const cartRecord = record({
  id: needed(number),
  extension_attributes: record({
    applied_rule_ids: text,
    /** The fee for cash on delivery. */
    surcharge: record({ amount: number }),
  }),
});

export const promotionLabels = record({
  cart_labels: record({
    shipping_free: flag,
    /** Offers that apply to the cart. The labels are HTML from editors. */
    qualified: entries(record({ label: text })),
    next_eligible: record({ label: text, threshold_reached: flag, coupon: text }),
  }),
  /** By SKU. */
  products_labels: or(
    entries(record({ labels: entries(record({ label: text, promotion_nid: text, link: text })) })),
    {},
  ),
});
export type CartPromotionLabels = Read<typeof promotionLabels>;
export type PromotionLabel = { label: string; link: string };

/** The label of one of the product's promotions, if lines of the cart already count towards that promotion. */
export const labelOf = ({ products_labels }: CartPromotionLabels, promotions: { deeplink?: string }[]) =>
  Object.values(products_labels)
    .flatMap((line) => Object.values(line?.labels ?? {}))
    .findLast(
      (entry): entry is PromotionLabel =>
        !!entry?.label &&
        !!entry.link &&
        !!entry.promotion_nid &&
        promotions.some(({ deeplink }) => deeplink?.split('/').includes(entry.promotion_nid!)),
    );

export const promotionSummaries = list(record({ commerce_id: needed(numberOrText), promo_label: text }));
export type PromotionSummary = Read<typeof promotionSummaries>[number];

/** Error messages for a cart that no longer exists, unless the remote configuration names others. */
const GONE = [
  'Current customer does not have an active cart.',
  'No such entity with %fieldName = %fieldValue',
];

const errorRecord = record({ message: text, parameters: record({ fieldName: text }) });

export function isCartGone(body: unknown, texts: string[] = []) {
  const { message, parameters } = errorRecord(body) ?? {};
  if (parameters?.fieldName === 'cartId') return true;
  return message !== undefined && (texts.length ? texts : GONE).includes(message);
}

/** The query for the offer labels of a cart. The service expects unescaped values. */
export function labelQuery(lines: CartLineItem[], subtotal = 0, appliedRules = '') {
  const products = lines.flatMap(({ sku, qty, price }, index) => [
    `products[${index}][sku]=${sku}`,
    `products[${index}][quantity]=${qty}`,
    `products[${index}][price]=${price}`,
  ]);
  const cart = subtotal ? [`cart[subtotal]=${subtotal}`, `cart[applied_rules]=${appliedRules}`] : [];
  return [...products, ...cart].join('&');
}
