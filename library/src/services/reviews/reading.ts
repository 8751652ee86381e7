import { requestReviews } from '../../api/reviewService';
import { BV_GET_SHOW_REVIEWLIST, BV_GET_TOTAL_RATINGS_AND_COUNT } from '../../api/reviews';
import type { Choice } from '../../domain/reviews/filters';
import { reviewPageOf, statisticsOf } from '../../domain/reviews/records';
import { i18n } from '../../i18n';
import { orElse } from '../../platform/failures';
import { getBazaarVoiceConfigs, getBazaarVoiceDrupalConfigs } from '../../state/app';
import { setRating } from '../../state/reviews/statistics';
import { store } from '../../state/store';
import { signedReviewUser } from './reviewUser';

/** Loads a product's record at the review service, stores the average rating, and returns the record. */
export async function loadStatistics(sku: string) {
  const product = await requestReviews(BV_GET_TOTAL_RATINGS_AND_COUNT(sku, true), statisticsOf(sku));
  const { AverageOverallRating: average = 0, TotalReviewCount: reviews = 0 } =
    product.FilteredReviewStatistics ?? {};
  store.dispatch(setRating({ sku, rating: { average, reviews } }));
  return product;
}

/** The text that the shop has for a field of the form or an aspect of a rating. */
export const shopTextOf = (id: string) =>
  getBazaarVoiceConfigs().placeholders?.find((placeholder) => placeholder.id === id)?.[i18n.locale] ?? '';

/** The sort orders that a shopper can choose from. The first entry is left out: the app shows its own prompt instead. */
export const sortOptions = () => getBazaarVoiceDrupalConfigs().sorting_options?.slice(1) ?? [];

/** The reviews of a product from this place on, as many as fit on a page. */
export async function requestReviewPage(sku: string, { sort, rating, context }: Choice, from: number) {
  const usualOrder = sortOptions().flatMap(({ value }) => value || []);
  const url = BV_GET_SHOW_REVIEWLIST({
    productSku: sku,
    offset: from,
    userToken: await signedReviewUser().catch(orElse('')), // Guests can read, too.
    sortBy: sort || usualOrder.join(),
    filterBy: rating ? `${rating}` : undefined,
    context,
  });
  return requestReviews(url, reviewPageOf(sku));
}
