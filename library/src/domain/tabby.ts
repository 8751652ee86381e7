/** Whether the instalment provider takes a price: it lies within its limits, and a whole unit away from both. */
export const takesTabby = (price: number, limits?: { min: number; max: number }) =>
  !!limits && price >= limits.min + 1 && price <= limits.max - 1;

/** In how many equal parts it is paid. */
export const TABBY_PARTS = 4;
