import { requestReviews } from '../../api/reviewService';
import { BazaarVoiceDrupalConfig, MY_ORDER_DETAIL_REVIEW, MY_REVIEWS } from '../../api/reviews';
import { list, needed, number, or, record, text, type Read } from '../../domain/read';
import { reviewPage, reviewRecord, reviewsIn } from '../../domain/reviews/records';
import { pause } from '../../platform/pause';
import { GetAllMyReviewIdsSucceeded, getCustomerId, LoginReducer } from '../../state/login';
import { sessionSignal } from '../../state/session';
import { store } from '../../state/store';

const PAGE = 100;

const reviewList = record({
  Results: needed(list(record({ ProductId: needed(text), UserNickname: text }))),
  TotalResults: or(number, 0),
});

async function reviewsOf(id: number) {
  const reviews: Read<typeof reviewList>['Results'] = [];
  for (let from = 0, total = 1; from < total; from += PAGE) {
    const { Results, TotalResults } = await requestReviews(MY_REVIEWS(id, PAGE, from), reviewList);
    reviews.push(...Results);
    total = TotalResults;
  }
  return reviews;
}

async function storeReviewedProducts(id: number) {
  const session = sessionSignal();
  const reviews = await reviewsOf(id);
  if (session.aborted) return;
  // A review that was posted meanwhile may be missing from the answer, so the known products stay.
  const { reviedProductsSkuArr: known, userNickName } = LoginReducer();
  store.dispatch(
    GetAllMyReviewIdsSucceeded({
      reviedProductsSkuArr: [...new Set([...known, ...reviews.map(({ ProductId }) => ProductId)])],
      // A guest may have used another name on this phone.
      userNickName: reviews[0]?.UserNickname ?? userNickName,
    }),
  );
}

/** A page of the shopper's own reviews with their products. Pages count from 1. */
export async function requestMyReviews(page: number) {
  const limit = Number(BazaarVoiceDrupalConfig('reviews_per_page')) || 3;
  const url = MY_REVIEWS(getCustomerId() ?? '', limit, (page - 1) * limit);
  const answer = await requestReviews(url, reviewPage);
  const { TotalResults, Includes } = answer;
  return {
    page,
    pages: Math.ceil(TotalResults / limit),
    total: TotalResults,
    reviews: reviewsIn(answer).map((review) => ({ review, product: Includes?.Products?.[review.ProductId] })),
  };
}

const ownReviews = record({ Results: needed(list(reviewRecord)) });

/** The shopper's own reviews of these products. */
export async function requestMyReviewsOf(skus: string[]) {
  const url = MY_ORDER_DETAIL_REVIEW(getCustomerId() ?? '', PAGE, skus);
  return (await requestReviews(url, ownReviews)).Results;
}

let loading: Promise<unknown> = Promise.resolve();

/** Stores which products the customer has reviewed, and under which name. */
export function loadReviewedProducts(id: number) {
  const result = storeReviewedProducts(id);
  loading = Promise.allSettled([result]);
  return result;
}

const TIME_OUT = 4000;

/** Resolves as soon as the reviewed products of a new session are known, or after some seconds. */
export const whenReviewedProductsLoaded = () => Promise.race([loading, pause(TIME_OUT)]);
