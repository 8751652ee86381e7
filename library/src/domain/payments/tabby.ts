import { flag, needed, record } from '../read';

interface Limits {
  min: number;
  max: number;
}

/** Whether Tabby accepts a price. A bag must cost more than the lower limit, a product at least one unit more than it. */
export const isAcceptedByTabby = (price: number, limits?: Limits, isBag = false) =>
  !!limits && (isBag ? price > limits.min : price >= limits.min + 1) && !exceedsTabby(price, limits);

export const exceedsTabby = (price: number, limits?: Limits) => !!limits && price > limits.max - 1;

/** The number of instalments. */
export const TABBY_PARTS = 4;

const availability = record({
  available_products: needed(record({ installment: needed(record({ is_available: needed(flag) })) })),
});
/** Whether the provider accepts a cart. */
export const tabbyAvailability = (body: unknown) =>
  availability(body)?.available_products.installment.is_available;
