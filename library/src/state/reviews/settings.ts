import { createAction } from '@reduxjs/toolkit';
import { number, record, text, type Read } from '../domain/read';

/** The display settings of the review service, from the commerce back end. */
export const bvDisplayConfig = record({
  basic: record({
    api_version: text,
    locale: text,
    Include: text,
    reviews_per_page: text,
    content_locale: text,
    /** 0 shows ratings in lists of products. */
    plp_rating_reviews: number,
  }),
});
export type BvDisplayConfig = Read<typeof bvDisplayConfig>;

export const GetBVConfig = createAction('FETCH_BV_CONFIG');
