import type { CartLineItem } from '../basket/cart';
import { filled, flag, list, needed, number, or, record, text, type Read } from '../read';

/** One way on which the shop brings orders to an address. */
const way = record({
  carrier_code: needed(filled),
  method_code: needed(filled),
  carrier_title: or(text, ''),
  method_title: or(text, ''),
  amount: or(number, 0),
  available: or(flag, true),
  /** Why it is not available. */
  error_message: text,
});
export type ShippingWay = Read<typeof way>;
export const shippingWays = list(way);

/** How the cart is told that an order waits in a store. */
export const COLLECTION = { carrier_code: 'click_and_collect', method_code: 'click_and_collect' };

const HOME_CARRIER = 'korvanedelivery';
const SAME_DAY = 'Same Day Delivery';

/** Every status but a plain no counts, as the catalogue writes them. */
const maySameDay = ({ itemData }: CartLineItem) =>
  ['0', '1', ''].includes(`${itemData.flags?.same_day_delivery?.status}`);

/** The ways to the shopper's door. On the same day all goes, or nothing. */
export const homeWays = (ways: ShippingWay[], lines: CartLineItem[]) =>
  ways.filter(
    ({ carrier_code, carrier_title }) =>
      carrier_code === HOME_CARRIER && (carrier_title !== SAME_DAY || lines.every(maySameDay)),
  );

/**
 * The way that is chosen before the shopper says anything: of several the one that they took before. When that is
 * not among them, they have to choose.
 */
export function firstWay(ways: ShippingWay[], former = '') {
  const open = ways.filter(({ available }) => available);
  const known = former && ways.length > 1;
  return (known ? open.find(({ method_code }) => former.includes(method_code)) : open[0])?.method_code;
}

/** Whether nothing in the bag rules out this way to the shopper. */
export const canAllGo = (lines: CartLineItem[], by: 'home_delivery' | 'click_and_collect') =>
  lines.every(({ itemData }) => `${itemData.delivery_options?.[by]?.status}` !== 'false');
