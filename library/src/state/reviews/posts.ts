import { createAction } from '@reduxjs/toolkit';
import type { ReviewCommentRecord, ReviewRecord } from '../../domain/reviews/records';
import { addSlice } from '../store';

interface PostsState {
  /** The reviews by the SKU of their product. */
  reviews: Partial<Record<string, ReviewRecord>>;
  /** The comments by the id of the review that they are about. */
  comments: Partial<Record<string, ReviewCommentRecord>>;
  /** The SKU of the product that a guest wanted to review, until its page opens the form. */
  wanted?: string;
}

export const addReview = createAction<ReviewRecord>('POST_REVIEW_SUCCEEDED');
export const addComment = createAction<{ reviewId: string; comment: ReviewCommentRecord }>(
  'POST_REVIEW_COMMENT_SUCCEEDED',
);
export const wantReview = createAction<string | undefined>('WANT_REVIEW');

/** What the shopper has posted since the app was started. The service shows it to others once it is approved. */
export const KorBvWriteReviewReducer = addSlice<PostsState>(
  'KorBvWriteReviewReducer',
  { reviews: {}, comments: {} },
  (cases) =>
    cases
      .addCase(addReview, ({ reviews }, { payload }) => {
        reviews[payload.ProductId] = payload;
      })
      .addCase(addComment, ({ comments }, { payload: { reviewId, comment } }) => {
        comments[reviewId] = comment;
      })
      .addCase(wantReview, (posts, { payload }) => {
        posts.wanted = payload;
      }),
);

export const postedReview = (sku: string) => KorBvWriteReviewReducer(({ reviews }) => reviews[sku]);
export const postedComment = (reviewId: string) =>
  KorBvWriteReviewReducer(({ comments }) => comments[reviewId]);
export const wantedReview = KorBvWriteReviewReducer(({ wanted }) => wanted);
