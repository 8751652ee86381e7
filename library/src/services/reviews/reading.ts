import { requestReviews } from '../../api/reviewService';
import { BV_GET_SHOW_REVIEWLIST, BV_GET_TOTAL_RATINGS_AND_COUNT } from '../../api/reviews';
import type { Choice } from '../../domain/reviews/filters';
import { reviewPageOf, statisticsOf } from '../../domain/reviews/records';
import { getBazaarVoiceDrupalConfigs } from '../../state/app';
import { signedReviewUser } from './reviewUser';

export const loadStatistics = (sku: string) =>
  requestReviews(BV_GET_TOTAL_RATINGS_AND_COUNT(sku, true), statisticsOf(sku));

/** The orders that a shopper can choose from: the app's own prompt stands for the first one. */
export const sortOptions = () => getBazaarVoiceDrupalConfigs().sorting_options?.slice(1) ?? [];

/** The reviews of a product from this place on, as many as fit on a page. */
export async function loadReviews(sku: string, { sort, rating, context }: Choice, from: number) {
  const usualOrder = sortOptions().flatMap(({ value }) => value || []);
  const url = BV_GET_SHOW_REVIEWLIST({
    productSku: sku,
    page: from,
    userToken: await signedReviewUser().catch(() => ''), // Guests can read, too.
    sortBy: sort || usualOrder.join(),
    filterBy: rating ? `${rating}` : undefined,
    context,
  });
  return requestReviews(url, reviewPageOf(sku));
}
