import { request } from '../../api/request';
import { requestReviews, ReviewRefusal } from '../../api/reviewService';
import {
  BAZAARVOICE_PARAMS,
  formBody,
  formUrl,
  GET_WRITE_A_REV_CONFIG,
  POST_REVIEW_COMMENT,
  UPLOAD_REVIEW_IMG,
} from '../../api/reviews';
import type { ProductDetail } from '../../domain/product/detail';
import { filled, needed, record, text, type Reader } from '../../domain/read';
import { formatConfig, reviewForm, type Answers, type Comment } from '../../domain/reviews/form';
import { commentRecord, photoRecord, reviewRecord } from '../../domain/reviews/records';
import { reviewAnalytics } from '../../platform/sdk/reviewAnalytics';
import { getBazaarVoiceConfigs } from '../../state/app';
import { GetAllMyReviewIdsSucceeded, getSignInUserEmail, LoginReducer } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { fetchMyOrders, getMyOrders } from '../../state/orders/list';
import { addComment, addReview } from '../../state/reviews/posts';
import { sessionSignal } from '../../state/session';
import { store } from '../../state/store';
import { signedReviewUser } from './reviewUser';

/** A product as its page or an order knows it. */
export type ReviewedProduct = Pick<ProductDetail, 'sku' | 'parent_sku' | 'title' | 'teaserImages'> &
  Partial<Pick<ProductDetail, 'attributes'>>;

let fingerPrint = '';

/** Requests the fingerprint of the device, which is sent with a post if it is known by then. */
export async function loadFingerPrint() {
  fingerPrint = text(await reviewAnalytics.getFingerPrint().catch(() => '')) ?? '';
}

/** The fields of the form for a review. The shopper's orders are loaded, too: they show whether the product was bought. */
export async function loadReviewForm(sku: string) {
  void loadFingerPrint();
  store.dispatch(fetchMyOrders());
  const settings = await request(GET_WRITE_A_REV_CONFIG(sku), reviewForm, { quiet: true });
  return formatConfig(settings, {
    email: getSignInUserEmail() ?? '',
    nickname: LoginReducer().userNickName,
    country: getMarketConfig()?.code.alpha2 ?? '',
  });
}

const uploadedPhoto = record({ Photo: needed(photoRecord) });

/** Uploads a photo for a review, and returns its URL. */
export async function uploadPhoto(photo: Blob) {
  const body = new FormData();
  body.append('photo', photo);
  body.append('ContentType', BAZAARVOICE_PARAMS.ReviewContent);
  body.append('PassKey', getBazaarVoiceConfigs().pass_key ?? '');
  const { Photo } = await requestReviews(UPLOAD_REVIEW_IMG(), uploadedPhoto, {
    method: 'POST',
    body,
    repeats: 0,
  });
  return Photo;
}

/** Milliseconds until a post without an answer has failed. The shopper waits for it. */
const PATIENCE = 30_000;

/** What was posted without an answer: it may have arrived. */
const unanswered = new Set<string>();

/**
 * Posts a form. `what` names the content and its author. When the answer to an earlier attempt was lost, and the service
 * refuses this one as a duplicate, the post has succeeded: the result is undefined then.
 */
async function post<Answer>(what: string, url: string, body: string, read: Reader<Answer>, repeats?: number) {
  try {
    return await requestReviews(url, read, {
      method: 'POST',
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
      body,
      repeats,
      timeOut: PATIENCE,
    });
  } catch (failure) {
    if (!(failure instanceof ReviewRefusal)) unanswered.add(what);
    else if (failure.code === 'ERROR_DUPLICATE_SUBMISSION' && unanswered.has(what)) return undefined;
    throw failure;
  }
}

const postedReview = record({ Review: record({ Id: filled }) });

/** Posts a review. It is known to the app at once, and to others when it is approved. */
export async function postReview(product: ReviewedProduct, answers: Answers, photos: string[]) {
  const { sku, parent_sku } = product;
  const session = sessionSignal();
  const isVerified =
    !!getBazaarVoiceConfigs().is_bv_user_badges_enabled &&
    !!getMyOrders()?.some(({ items }) => items.some((line) => line.sku === sku));
  const userToken = await signedReviewUser(isVerified ? parent_sku || sku : undefined);
  const url = formUrl({ productSku: sku, userToken, isVerified, answers, photos, fingerPrint });
  const what = `review of ${sku} by ${LoginReducer().logedInUserData.id}`;
  const answer = await post(what, url, formBody('reviewtext', answers.reviewtext ?? ''), postedReview, 0);
  if (session.aborted) return;

  const review = reviewRecord({
    Id: answer?.Review?.Id ?? `${sku} new`,
    ProductId: sku,
    Rating: answers.rating,
    Title: answers.title,
    ReviewText: answers.reviewtext,
    SubmissionTime: new Date().toISOString(),
    UserNickname: answers.usernickname,
    IsRecommended: answers.isrecommended ? answers.isrecommended === '1' : null,
    Photos: photos.map((Url) => ({ Sizes: { normal: { Url } } })),
  })!;
  const { reviedProductsSkuArr: reviewed, userNickName } = LoginReducer();
  store.dispatch(addReview(review));
  store.dispatch(
    GetAllMyReviewIdsSucceeded({
      reviedProductsSkuArr: [...reviewed, sku],
      userNickName: review.UserNickname || userNickName,
    }),
  );
}

const postedComment = record({ Comment: commentRecord });

/** Posts a comment on a review. Guests can do so, too. */
export async function postComment(reviewId: string, { comment, nickname, email }: Comment) {
  const session = sessionSignal();
  const userToken = await signedReviewUser();
  const url = POST_REVIEW_COMMENT({ reviewId, nickname, email, userToken, fingerPrint });
  const what = `comment on ${reviewId} by ${email}`;
  const answer = await post(what, url, formBody('CommentText', comment), postedComment);
  if (session.aborted) return;

  const own = commentRecord({
    Id: `${reviewId} new`,
    CommentText: comment,
    SubmissionTime: new Date().toISOString(),
    ...answer?.Comment,
  })!;
  const { reviedProductsSkuArr, userNickName } = LoginReducer();
  store.dispatch(addComment({ reviewId, comment: own }));
  if (!userNickName) {
    store.dispatch(GetAllMyReviewIdsSucceeded({ reviedProductsSkuArr, userNickName: nickname }));
  }
}
