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
import { flag, needed, record, text, type Reader } from '../../domain/read';
import { formatConfig, reviewForm, type Answers, type Comment } from '../../domain/reviews/form';
import { commentRecord, photoRecord, reviewRecord } from '../../domain/reviews/records';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { orElse } from '../../platform/failures';
import { reviewAnalytics } from '../../platform/sdk/reviewAnalytics';
import { getBazaarVoiceConfigs } from '../../state/app';
import {
  currentSession,
  GetAllMyReviewIdsSucceeded,
  getCustomerId,
  getSignInUserEmail,
  isGuestUser,
  LoginReducer,
  type Session,
} from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { fetchMyOrders, getMyOrders } from '../../state/orders/list';
import { addComment, addReview } from '../../state/reviews/posts';
import { store } from '../../state/store';
import { signedReviewUser } from './reviewUser';

/** The fields that a review needs of its product. Both product pages and orders have them. */
export type ReviewedProduct = Pick<ProductDetail, 'sku' | 'parent_sku' | 'title' | 'teaserImages'> &
  Partial<Pick<ProductDetail, 'attributes'>>;

let fingerPrint = '';

/** Requests the fingerprint of the device, which is sent with a post if it is known by then. */
export async function loadFingerPrint() {
  fingerPrint = text(await reviewAnalytics.getFingerPrint().catch(orElse(''))) ?? '';
}

/** The fields of the form for a review. The shopper's orders are loaded, too: they show whether the product was bought. */
export async function requestReviewForm(sku: string) {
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
    session: currentSession(),
    method: 'POST',
    body,
    repeats: 0,
  });
  return Photo;
}

/** Milliseconds until a post without an answer has failed. The shopper waits for it. */
const POST_TIME_OUT = 30_000;

interface Post<Answer> {
  /** Names what the post is about, and its author. */
  subject: string;
  content: object;
  url: string;
  /** The field of the form that is sent in the body. */
  text: [name: string, value: string];
  read: Reader<Answer>;
  repeats?: number;
  /** Shows the content to its author. `answer` is missing when the service had received the content earlier. */
  show: (answer?: Answer) => void;
}

/** For each subject, the first content whose post got no answer: the service may have received it. */
const unanswered = new Map<string, Pick<Post<unknown>, 'content'> & { show: () => void }>();

/**
 * Posts a form. If an earlier attempt got no answer, and the service refuses this one as a duplicate, the service has the
 * earlier content. Then the earlier content is shown, and the shopper is told if the new one differs.
 */
async function post<Answer>(
  session: Session,
  { subject, content, url, text, read, repeats, show }: Post<Answer>,
) {
  let earlier: ReturnType<typeof unanswered.get>;
  const answer = await requestReviews(url, read, {
    session,
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: formBody(...text),
    repeats,
    timeOut: POST_TIME_OUT,
  }).catch((failure) => {
    earlier = unanswered.get(subject);
    const isRefused = failure instanceof ReviewRefusal;
    if (!isRefused) unanswered.set(subject, earlier ?? { content, show });
    if (!earlier || !isRefused || failure.code !== 'ERROR_DUPLICATE_SUBMISSION') throw failure;
    return undefined;
  });
  unanswered.delete(subject);
  if (session.signal.aborted) return;
  if (!earlier) return show(answer);
  earlier.show();
  if (JSON.stringify(earlier.content) !== JSON.stringify(content)) showAlert(t('first_version_received'));
}

const reviewAnswer = record({ HasErrors: needed(flag), Review: record({ Id: text }) });

/** Posts a review. The app shows it to its author at once; others see it once it is approved. */
export async function postReview(product: ReviewedProduct, answers: Answers, photos: string[]) {
  // The session can end while the form is open. The service refuses reviews of guests.
  if (isGuestUser())
    throw new ReviewRefusal({
      Errors: [{ Message: `${t('session_timed_out')} ${t('session_please_login')}` }],
    });
  const { sku, parent_sku } = product;
  const session = currentSession();
  const isVerified =
    !!getBazaarVoiceConfigs().is_bv_user_badges_enabled &&
    !!getMyOrders()?.some(({ items }) => items.some((line) => line.sku === sku));
  const userToken = await signedReviewUser(isVerified ? parent_sku || sku : undefined);
  await post(session, {
    subject: `review of ${sku} by ${getCustomerId()}`,
    content: { answers, photos },
    url: formUrl({ productSku: sku, userToken, isVerified, answers, photos, fingerPrint }),
    text: ['reviewtext', answers.reviewtext ?? ''],
    read: reviewAnswer,
    repeats: 0,
    show(answer) {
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
    },
  });
}

const commentAnswer = record({ HasErrors: needed(flag), Comment: commentRecord });

/** Posts a comment on a review. Guests can do so, too. */
export async function postComment(reviewId: string, content: Comment) {
  const { comment, nickname, email } = content;
  const session = currentSession();
  const userToken = await signedReviewUser();
  await post(session, {
    subject: `comment on ${reviewId} by ${email}`,
    content,
    url: POST_REVIEW_COMMENT({ reviewId, nickname, email, userToken, fingerPrint }),
    text: ['CommentText', comment],
    read: commentAnswer,
    show(answer) {
      const own = commentRecord({
        Id: `${reviewId} new`,
        CommentText: comment,
        UserNickname: nickname,
        SubmissionTime: new Date().toISOString(),
        ...answer?.Comment,
      })!;
      const { reviedProductsSkuArr, userNickName } = LoginReducer();
      store.dispatch(addComment({ reviewId, comment: own }));
      if (!userNickName) {
        store.dispatch(GetAllMyReviewIdsSucceeded({ reviedProductsSkuArr, userNickName: nickname }));
      }
    },
  });
}
