import { expect, test } from 'vitest';
import type { CartLineItem } from '../basket/cart';
import { isAccepted, isDeliverable, nextStep, type FinishedSteps, type CheckoutDraft } from './steps';

const home = { id: 1, city: 'Dubai' };
const full: CheckoutDraft = {
  cart: '[1]',
  delivery: home,
  billing: home,
  deliveryMethod: 'fast',
  paymentMethod: 'cash',
};

/** Finishes all steps that are left, and returns their names. */
function finishSteps(draft: CheckoutDraft, done: FinishedSteps) {
  const steps: string[] = [];
  for (let next = nextStep(draft, done); next; next = nextStep(draft, done)) {
    steps.push(next.step);
    done[next.step] = next.shown;
  }
  return steps.join(' ');
}

test.each<[string, Partial<CheckoutDraft>, string]>([
  ['nothing', {}, ''],
  ['the payment method', { paymentMethod: 'card' }, 'paymentMethod totals'],
  ['the delivery method', { deliveryMethod: 'slow' }, 'delivery paymentMethod totals'],
  ['the billing address', { billing: { id: 2 } }, 'delivery paymentMethod totals'],
  ['the delivery address', { delivery: { id: 2 } }, 'deliveryMethods delivery paymentMethod totals'],
  ['the cart', { cart: '[2]' }, 'deliveryMethods delivery paymentMethod totals'],
])(
  'when %s changes, the steps that depend on it are repeated before the order can be placed',
  (_, change, steps) => {
    const done: FinishedSteps = {};
    expect(finishSteps(full, done)).toBe('deliveryMethods delivery paymentMethod totals');
    expect(isAccepted(full, done)).toBe(true);
    const changed = { ...full, ...change };
    expect(isAccepted(changed, done)).toBe(!steps);
    expect(finishSteps(changed, done)).toBe(steps);
    expect(isAccepted(changed, done)).toBe(true);
  },
);

test("without a payment method the totals with delivery are loaded, but the order can't be placed", () => {
  const draft = { ...full, paymentMethod: undefined };
  const done: FinishedSteps = {};
  expect(finishSteps(draft, done)).toBe('deliveryMethods delivery totals');
  expect(isAccepted(draft, done)).toBe(false);
  const store = { store_code: 'mall', click_and_collect_type: 'ship_to_store' } as const;
  expect(finishSteps({ ...draft, store }, {})).toBe('delivery totals');
  expect(finishSteps({ cart: '[1]' }, {})).toBe('');
});

test('an order for collection requests no delivery methods, and another store repeats all its steps', () => {
  const store = { store_code: 'mall', click_and_collect_type: 'ship_to_store' } as const;
  const done: FinishedSteps = {};
  expect(finishSteps({ ...full, store }, done)).toBe('delivery paymentMethod totals');
  const other = { ...full, store: { ...store, store_code: 'harbour' } };
  expect(isAccepted(other, done)).toBe(false);
  expect(finishSteps(other, done)).toBe('delivery paymentMethod totals');
  expect(isAccepted({ ...full, delivery: undefined }, done)).toBe(false);
});

test('an order without a billing address can be placed with cash on delivery, but not with an online payment', () => {
  const agreed = (paymentMethod: string) => {
    const draft = { ...full, billing: undefined, paymentMethod };
    const done: FinishedSteps = {};
    finishSteps(draft, done);
    return isAccepted(draft, done);
  };
  expect([agreed('cashondelivery'), agreed('checkout_com_upapi')]).toEqual([true, false]);
});

test('more units than the shop has in stock are neither delivered nor collected, unless they are a free gift', () => {
  const canBeOrdered = (qty: number, price: number) => {
    const line = { qty, price, itemData: { stock: 3 } } as CartLineItem;
    return [false, true].map((isCollected) => isDeliverable(full, [line], isCollected));
  };
  expect([canBeOrdered(3, 5), canBeOrdered(4, 5), canBeOrdered(4, 0)]).toEqual([
    [true, true],
    [false, false],
    [true, true],
  ]);
});
