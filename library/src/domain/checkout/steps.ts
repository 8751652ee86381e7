import type { CustomerAddress } from '../account/customer';
import type { CartLineItem } from '../basket/cart';
import { isTooMuch } from '../basket/lines';
import type { MarketConfig } from '../markets';
import { methodOfCode } from '../payments/methods';
import { isServed, type CollectionChoice } from './addresses';
import { canDeliverAll } from './shipping';

/** The order as the page shows it. */
export interface CheckoutDraft {
  /** Identifies the cart and its lines; undefined when it is empty. */
  cart?: string;
  /** The shopper's own address, or that of the store with the name of the person who collects the order. */
  delivery?: CustomerAddress;
  /** Where the order is collected; undefined when it is delivered. */
  store?: CollectionChoice;
  /** It is collected at a partner's collection point, which takes a fee. */
  isPoint?: boolean;
  billing?: CustomerAddress;
  /** The code of the delivery method. */
  deliveryMethod?: string;
  /** The code of the payment method. */
  paymentMethod?: string;
}

/**
 * The requests before an order, in this order: the delivery methods for the address, the address with its delivery
 * method, the payment method, and the totals that follow from them.
 */
export const STEPS = ['deliveryMethods', 'delivery', 'paymentMethod', 'totals'] as const;
export type Step = (typeof STEPS)[number];

/** A step with the values that its request needs. */
export type StepRequest =
  | { step: 'deliveryMethods'; delivery: CustomerAddress }
  | {
      step: 'delivery';
      delivery: CustomerAddress;
      store?: CollectionChoice;
      billing?: CustomerAddress;
      deliveryMethod: string;
    }
  | { step: 'paymentMethod'; paymentMethod: string }
  | { step: 'totals' };

/**
 * For each finished step, the values that the page showed at that time. When one of them changes, the step is repeated,
 * with all steps that follow.
 */
export type FinishedSteps = Partial<Record<Step, string>>;

function stepsFor({ cart, delivery, store, billing, deliveryMethod, paymentMethod }: CheckoutDraft) {
  const steps: (StepRequest & { shown: string })[] = [];
  const add = (stage: StepRequest, shown: unknown[]) =>
    steps.push({ ...stage, shown: JSON.stringify(shown) });
  if (!cart || !delivery) return steps;
  if (!store) add({ step: 'deliveryMethods', delivery }, [cart, delivery]);
  if (!deliveryMethod) return steps;
  const shown: unknown[] = [cart, delivery, store, billing, deliveryMethod];
  add({ step: 'delivery', delivery, store, billing, deliveryMethod }, shown);
  if (paymentMethod) {
    shown.push(paymentMethod);
    add({ step: 'paymentMethod', paymentMethod }, shown);
  }
  add({ step: 'totals' }, shown);
  return steps;
}

export const nextStep = (draft: CheckoutDraft, done: FinishedSteps) =>
  stepsFor(draft).find(({ step, shown }) => done[step] !== shown);

/** Whether the shop delivers to the address. Also true without an address, and for an order that is collected. */
export const isPlaceServed = ({ delivery, store }: CheckoutDraft, market?: MarketConfig) =>
  !delivery || !!store || !market || isServed(delivery, market);

/** Whether all products can be delivered to the address, or collected. */
export const isDeliverable = (
  draft: CheckoutDraft,
  lines: CartLineItem[],
  isCollected: boolean,
  market?: MarketConfig,
) =>
  !lines.some(isTooMuch) &&
  canDeliverAll(lines, isCollected ? 'click_and_collect' : 'home_delivery') &&
  isPlaceServed(draft, market);

export const isPaidAtDoor = ({ paymentMethod }: CheckoutDraft) => !!methodOfCode(paymentMethod)?.isPaidAtDoor;

/**
 * Whether the shop has accepted everything that the page shows, and the totals for it have loaded. Cash on delivery needs
 * no billing address.
 */
export const isAccepted = (draft: CheckoutDraft, done: FinishedSteps) =>
  Boolean(draft.cart && draft.delivery && draft.deliveryMethod && draft.paymentMethod) &&
  (!!draft.billing || isPaidAtDoor(draft)) &&
  !nextStep(draft, done);
