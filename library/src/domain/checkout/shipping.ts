import type { CartLineItem } from '../basket/cart';
import { flag, list, needed, number, or, record, text, type Read } from '../read';

/** A delivery method that the shop offers for an address. */
const deliveryMethod = record({
  carrier_code: needed(text),
  method_code: needed(text),
  carrier_title: or(text, ''),
  method_title: or(text, ''),
  amount: or(number, 0),
  available: or(flag, true),
  /** Why it is not available. */
  error_message: text,
});
export type DeliveryMethod = Read<typeof deliveryMethod>;
export const deliveryMethods = list(deliveryMethod);

/** The delivery method of orders that are collected in a store. */
export const COLLECTION = { carrier_code: 'click_and_collect', method_code: 'click_and_collect' };

const HOME_CARRIER = 'korvanedelivery';
const SAME_DAY = 'Same Day Delivery';

/** Whether a product allows same-day delivery: its status in the catalogue is then 0, 1 or empty. */
const hasSameDayDelivery = ({ itemData }: CartLineItem) =>
  ['0', '1', ''].includes(`${itemData.flags?.same_day_delivery?.status}`);

/** The methods of home delivery. Same-day delivery needs all products of the cart to allow it. */
export const homeDeliveryMethods = (methods: DeliveryMethod[], lines: CartLineItem[]) =>
  methods.filter(
    ({ carrier_code, carrier_title }) =>
      carrier_code === HOME_CARRIER && (carrier_title !== SAME_DAY || lines.every(hasSameDayDelivery)),
  );

/**
 * The method to preselect: the first available one. If there are several methods, and the shopper has used one before
 * (`former`), only that one is preselected, or none if it isn't available.
 */
export function preselectedMethodOf(methods: DeliveryMethod[], former = '') {
  const open = methods.filter(({ available }) => available);
  const known = former && methods.length > 1;
  return (known ? open.find(({ method_code }) => former.includes(method_code)) : open[0])?.method_code;
}

/** Whether all products of the cart allow this kind of delivery. */
export const canDeliverAll = (lines: CartLineItem[], by: 'home_delivery' | 'click_and_collect') =>
  lines.every(({ itemData }) => `${itemData.delivery_options?.[by]?.status}` !== 'false');
