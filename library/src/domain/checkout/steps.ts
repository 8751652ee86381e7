import type { CustomerAddress } from '../account/customer';
import type { CollectionPlace } from './addresses';

/** The order as the page shows it. */
export interface Draft {
  /** Names the cart and all that lies in it; nothing when it is empty. */
  cart?: string;
  /** The shopper's own address, or that of the store under the name of who collects it there. */
  delivery?: CustomerAddress;
  /** Where it waits; nothing when it is brought. */
  store?: CollectionPlace;
  billing?: CustomerAddress;
  /** On which way it goes, by its code. */
  way?: string;
  /** How it is paid, by its code. */
  payment?: string;
}

/**
 * What the shop is asked or told before an order, in this order: for the ways to the address, where and how the order
 * goes, how it is paid, and what it costs then.
 */
export const STEPS = ['ways', 'delivery', 'payment', 'totals'] as const;
export type Step = (typeof STEPS)[number];

/** Each step with what the page showed when it was done. Whatever changes is told again, and all that follows from it. */
export type Done = Partial<Record<Step, string>>;

function stepsFor({ cart, delivery, store, billing, way, payment }: Draft) {
  const known: [step: Step, shown: unknown[]][] = [];
  if (!cart) return [];
  if (delivery && !store) known.push(['ways', [cart, delivery]]);
  if (delivery && way) {
    known.push(['delivery', [cart, delivery, store, billing, way]]);
    if (payment) known.push(['payment', [cart, delivery, store, billing, way, payment]]);
    known.push(['totals', known.at(-1)!]);
  }
  return known.map(([step, shown]) => ({ step, shown: JSON.stringify(shown) }));
}

export const nextStep = (draft: Draft, done: Done) =>
  stepsFor(draft).find(({ step, shown }) => done[step] !== shown);

export const isPaidAtDoor = ({ payment }: Draft) => payment === 'cashondelivery';

/**
 * The shop has accepted all that the page shows, and the page shows what it costs. Who pays at the door needs no address
 * for the bill.
 */
export const isAgreed = (draft: Draft, done: Done) =>
  Boolean(draft.cart && draft.delivery && draft.way && draft.payment) &&
  (!!draft.billing || isPaidAtDoor(draft)) &&
  !nextStep(draft, done);
