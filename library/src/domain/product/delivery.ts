import type { MarketConfig } from '../markets';
import { numberOrText, flag, list, needed, or, record, text, type Read } from '../read';

/** The selected delivery area. */
export const deliveryLocation = record({
  location_id: needed(numberOrText),
  parent_id: needed(numberOrText),
  label: text,
  /** The language of the label. */
  language: text,
});
export type DeliveryLocation = Read<typeof deliveryLocation>;

/** The request body for the delivery methods of a product or a cart. */
export function deliveryMethodsBody(
  of: { sku: string } | { cartId: number | string },
  area: DeliveryLocation | undefined,
  alpha2?: string,
) {
  const places = area && [area.location_id, area.parent_id];
  // In Bahrain the delivery area is a city: it goes into `address_city_segment`, and its district into `area`.
  const [areaId, cityId] = (alpha2 === 'BH' && places ? [...places].reverse() : places) ?? [];
  return {
    productAndAddressInformation: {
      cart_id: 'cartId' in of ? of.cartId : null,
      product_sku: 'sku' in of ? of.sku : null,
      address: {
        custom_attributes: area
          ? [
              { attribute_code: 'area', value: areaId },
              { attribute_code: 'address_city_segment', value: cityId },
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
    /** The short title for the basket. */
    cart_page_title: text,
    available: or(flag, false),
  }),
);
const answer = list(record({ applicable_shipping_methods: or(methods, []) }));

export const shippingMethods = (body: unknown) => {
  const products = answer(body);
  return products && (products[0]?.applicable_shipping_methods ?? []);
};
export type ShippingMethod = NonNullable<ReturnType<typeof shippingMethods>>[number];

/** The delivery methods of each product in a cart. */
export const cartDelivery = list(
  record({ product_sku: needed(text), applicable_shipping_methods: or(methods, []) }),
);
export type ProductDelivery = Read<typeof cartDelivery>[number];

/** Fast delivery methods with the carrier's code, the product's attribute and the market's feature flag. */
const FAST = [
  { carrier: 'SAMEDAY', attribute: 'same_day_delivery', feature: 'sdd' },
  { carrier: 'EXPRESS', attribute: 'express_delivery', feature: 'ed' },
] as const;

type Features = MarketConfig['features'];
type Attributes = { key: string; value: string }[];

const hasAttribute = (attributes: Attributes, name: string) =>
  attributes.some(({ key, value }) => key === name && value === '1');

/** Whether a product has fast delivery methods, which depend on the area. */
export const dependsOnArea = (attributes: Attributes = []) =>
  FAST.some(({ attribute }) => hasAttribute(attributes, attribute));

/** Leaves out the fast delivery methods that the market doesn't offer. */
export const methodsIn = (features: Features, all: ShippingMethod[]) =>
  all.filter(({ carrier_code }) => {
    const fast = FAST.find(({ carrier }) => carrier === carrier_code);
    return !fast || features?.[fast.feature];
  });

/** The fast delivery methods of a product in a market. */
export const fastDeliveryMethods = (features: Features, attributes: Attributes) =>
  FAST.filter(({ attribute, feature }) => features?.[feature] && hasAttribute(attributes, attribute)).map(
    ({ carrier }) => carrier,
  );
export type FastDeliveryMethod = ReturnType<typeof fastDeliveryMethods>[number];
