import { requestReviews } from '../../api/reviewService';
import { MY_ALL_REVIEWS } from '../../api/reviews';
import { filled, list, needed, number, or, record, text, type Read } from '../../domain/read';
import { GetAllMyReviewIdsSucceeded } from '../../state/login';
import { sessionSignal } from '../../state/session';
import { store } from '../../state/store';

const PAGE = 100;

const reviewList = record({
  Results: needed(list(record({ ProductId: needed(filled), UserNickname: text }))),
  TotalResults: or(number, 0),
});

async function reviewsOf(id: number) {
  const reviews: Read<typeof reviewList>['Results'] = [];
  for (;;) {
    const { Results, TotalResults } = await requestReviews(
      MY_ALL_REVIEWS(`AuthorId:${id}`, PAGE, reviews.length),
      reviewList,
    );
    reviews.push(...Results);
    if (!Results.length || reviews.length >= TotalResults) return reviews;
  }
}

/** Stores which products the customer has reviewed, and under which name. */
export async function loadReviewedProducts(customerId: number) {
  const session = sessionSignal();
  const reviews = await reviewsOf(customerId);
  if (session.aborted) return;
  store.dispatch(
    GetAllMyReviewIdsSucceeded({
      reviedProductsSkuArr: [...new Set(reviews.map(({ ProductId }) => ProductId))],
      userNickName: reviews[0]?.UserNickname ?? '',
    }),
  );
}
