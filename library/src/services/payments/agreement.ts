import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { attributeOf, fullNameOf, type CustomerAddress } from '../../domain/account/customer';
import { addressLine } from '../../domain/addresses/form';
import type { CartTotals } from '../../domain/basket/cart';
import { segmentOf, splitTotal } from '../../domain/basket/totals';
import { COLLECTION } from '../../domain/checkout/shipping';
import { shippingOf, type Shipping } from '../../domain/orders/order';
import { number, record, text, type Read } from '../../domain/read';
import { getCartItems, getCartTotal } from '../../state/basket/cart';
import { getDraft } from '../../state/checkout';
import type { Session } from '../../state/login';
import { fetchCartAtShop, requestTotals, unlessGone } from '../basket/atShop';

/** What an order contains, what it costs and where it goes. A value that isn't known is missing, and not compared. */
export const agreement = record({
  lines: text,
  /** Without the `fee` for cash on delivery. */
  total: number,
  byPoints: number,
  fee: number,
  /** The code of the store, or the hash of the address. */
  place: text,
});
export type Agreement = Read<typeof agreement>;

const isSame = (parts: (keyof Agreement)[], one: Agreement, other: Agreement) =>
  parts.every((part) => one[part] === undefined || other[part] === undefined || one[part] === other[part]);

const linesOf = (lines: { item_id: number; qty: number }[]) =>
  lines
    .map(({ item_id, qty }) => `${item_id}: ${qty}`)
    .sort()
    .join() || undefined;

function amountsOf(totals: CartTotals) {
  const fee = segmentOf(totals, 'surcharge') ?? 0;
  const total = Number((totals.base_grand_total - fee).toFixed(3));
  return { total, byPoints: splitTotal(totals).byPoints, fee };
}

function placeOf(address: CustomerAddress | undefined, store: string | undefined) {
  if (store || !address) return store;
  const written = [fullNameOf(address), attributeOf(address, 'area'), addressLine(address)].join();
  return bytesToHex(sha256(utf8ToBytes(written.replace(/\s+/g, ' ').toLowerCase())));
}

/** What the checkout shows now. */
export function agreementShown(): Agreement {
  const { delivery, store } = getDraft();
  const totals = getCartTotal();
  return {
    lines: linesOf(getCartItems()),
    place: placeOf(delivery, store?.store_code),
    ...(totals && amountsOf(totals)),
  };
}

/** The store that the shop would send the order to. After a switch to home delivery, the cart may keep the code of a store. */
const storeAtShop = ({ method, extension_attributes }: Partial<Shipping>) =>
  method?.includes(COLLECTION.method_code) ? extension_attributes?.store_code : undefined;

const placeAtShop = (shipping: Partial<Shipping> = {}) => placeOf(shipping.address, storeAtShop(shipping));

/** What the shop would order now; undefined when there is no cart to order, or when it isn't the one with this `key`. */
export async function fetchAgreementAtShop(session: Session, key?: string): Promise<Agreement | undefined> {
  const [cart, totals] = await Promise.all([
    fetchCartAtShop(key, session),
    unlessGone(requestTotals({ session, quiet: true })),
  ]);
  if (!cart || !totals) return undefined;
  const amounts = amountsOf(totals);
  return {
    lines: linesOf(totals.items),
    place: placeAtShop(shippingOf(cart)),
    ...amounts,
    // The total is also 0 if the response lacks it. So a total of 0 is compared only for an empty cart.
    total: amounts.total || cart.items_count === 0 ? amounts.total : undefined,
  };
}

/** Whether the amount that was paid is the one that the shop asks for now. */
export const isSameAmount = (paid: Agreement, atShop: Agreement) =>
  isSame(['total', 'byPoints'], paid, atShop);

/** The last `place` in the checkout that differed from the shop's: as shown there, and as the shop writes it, once known. */
let differing: { shown?: string; atShop?: string } | undefined;

/** Whether the shop would order what the shopper has agreed to. */
export function isSameOrder(agreed: Agreement, atShop: Agreement) {
  const isKnownSpelling = !!differing?.atShop && differing.atShop === atShop.place;
  const place = isKnownSpelling && differing?.shown === agreed.place ? agreed.place : atShop.place;
  if (!isSame(['place'], agreed, { place })) differing = { shown: agreed.place };
  return isSame(['lines', 'total', 'byPoints', 'fee', 'place'], agreed, { ...atShop, place });
}

/**
 * To be called after the address in the checkout was sent to the shop. If the shop had another one before, it now has the
 * same address in its own spelling: from then on, `isSameOrder` treats the two as equal.
 */
export async function learnAddress() {
  if (!differing || differing.atShop) return;
  const cart = await fetchCartAtShop();
  const shipping = cart && shippingOf(cart);
  // A store is no spelling of an address: another device has just chosen it.
  if (shipping && storeAtShop(shipping) && !getDraft().store) return;
  differing = { shown: agreementShown().place, atShop: shipping && placeAtShop(shipping) };
}
