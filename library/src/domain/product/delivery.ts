import type { MarketConfig } from '../markets';
import { amount, filled, flag, list, needed, or, record, text, type Read } from '../read';

/** Where the shopper wants products to be delivered. */
export const deliveryLocation = record({
  location_id: needed(amount),
  parent_id: needed(amount),
  label: text,
  /** Of the label. */
  language: text,
});
export type DeliveryLocation = Read<typeof deliveryLocation>;

/** The question how a product, or all that lies in a cart, can be delivered to an area. */
export function deliveryQuestion(
  of: { sku: string } | { cartId: number | string },
  area: DeliveryLocation | undefined,
  alpha2?: string,
) {
  const places = area && [area.location_id, area.parent_id];
  // Bahrain's addresses name them the other way round.
  const [place, segment] = (alpha2 === 'BH' ? places?.toReversed() : places) ?? [];
  return {
    productAndAddressInformation: {
      cart_id: 'cartId' in of ? of.cartId : null,
      product_sku: 'sku' in of ? of.sku : null,
      address: {
        custom_attributes: area
          ? [
              { attribute_code: 'area', value: place },
              { attribute_code: 'address_city_segment', value: segment },
            ]
          : [],
      },
    },
  };
}

const methods = list(
  record({
    carrier_code: needed(text),
    carrier_title: text,
    method_title: or(text, ''),
    /** Short, for a line of the basket. */
    cart_page_title: text,
    available: or(flag, false),
  }),
);
const answer = list(record({ applicable_shipping_methods: or(methods, []) }));

export const shippingMethods = (body: unknown) => {
  const areas = answer(body);
  return areas && (areas[0]?.applicable_shipping_methods ?? []);
};
export type ShippingMethod = NonNullable<ReturnType<typeof shippingMethods>>[number];

/** The same for all that lies in a cart, one entry a product. */
export const cartDelivery = list(
  record({ product_sku: needed(filled), applicable_shipping_methods: or(methods, []) }),
);
export type ProductDelivery = Read<typeof cartDelivery>[number];

/** Ways of delivery that only some markets have, by the carrier's code and by the product's attribute. */
const FAST = [
  { carrier: 'SAMEDAY', attribute: 'same_day_delivery', feature: 'sdd' },
  { carrier: 'EXPRESS', attribute: 'express_delivery', feature: 'ed' },
] as const;

type Features = MarketConfig['features'];
type Attributes = { key: string; value: string }[];

const hasAttribute = (attributes: Attributes, name: string) =>
  attributes.some(({ key, value }) => key === name && value === '1');

/** Whether a product comes sooner to some areas than to others. */
export const dependsOnArea = (attributes: Attributes = []) =>
  FAST.some(({ attribute }) => hasAttribute(attributes, attribute));

export const methodsIn = (features: Features, all: ShippingMethod[]) =>
  all.filter(({ carrier_code }) => {
    const fast = FAST.find(({ carrier }) => carrier === carrier_code);
    return !fast || features?.[fast.feature];
  });

/** The fast ways in which a market delivers a product; they depend on the area. */
export const fastWays = (features: Features, attributes: Attributes) =>
  FAST.filter(({ attribute, feature }) => features?.[feature] && hasAttribute(attributes, attribute)).map(
    ({ carrier }) => carrier,
  );
export type FastWay = ReturnType<typeof fastWays>[number];
