import { createAction } from '@reduxjs/toolkit';
import { addSlice } from '../store';

interface ProductRating {
  average: number;
  reviews: number;
}

export const setRating = createAction<{ sku: string; rating: ProductRating }>('UPDATE_RATING_AND_COUNT_DATA');

/**
 * The average rating of each product whose page was opened, by its SKU. It outlives the session, because pages stay open
 * when a session ends, and don't load it again.
 */
export const ProductRatings = addSlice<Partial<Record<string, ProductRating>>>(
  'ProductRatings',
  {},
  (cases) =>
    cases.addCase(setRating, (ratings, { payload: { sku, rating } }) => {
      ratings[sku] = rating;
    }),
  { outlivesSession: true },
);

export const ratingOf = (sku: string) => ProductRatings((ratings) => ratings[sku]);
