import { createAction } from '@reduxjs/toolkit';
import { entries, flag, list, needed, number, or, raw, record, text, type Read } from '../../domain/read';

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
    /** Exactly `false` shows ratings on product pages. */
    pdp_rating_reviews: raw,
    /** Counts as true if it is missing. */
    show_location_filter: flag,
    enable_google_translation: flag,
    /** Longer texts are not translated. */
    translate_chars_limit: number,
    /** Hides the shopper's own reviews of ordered products. */
    myaccount_rating_reviews: flag,
    /** Whether shoppers can comment on reviews. */
    comment_submission: flag,
    comment_box_min_length: number,
    comment_box_max_length: number,
  }),
  /** The ways to sort a list of reviews. The first one is never offered. */
  sorting_options: list(record({ label: needed(text), value: or(text, '') })),
  /** The texts of the context filters' values, by filter and value. */
  pdp_filter_options: entries(entries(text)),
  /** The texts of the service's errors, by their code. */
  bv_error_messages: entries(text),
});
export type BvDisplayConfig = Read<typeof bvDisplayConfig>;

export const GetBVConfig = createAction('FETCH_BV_CONFIG');
