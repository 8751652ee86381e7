import { request } from '../../api/request';
import { MY_ALL_REVIEWS } from '../../api/reviews';
import type { CustomerRecord } from '../../domain/account/customer';
import { filled, list, needed, number, or, record, text, type Read } from '../../domain/read';
import { getBazaarVoiceConfigs } from '../../state/app';
import { GetAllMyReviewIdsSucceeded, SetEncrypytedUserData } from '../../state/login';
import { sessionSignal } from '../../state/session';
import { store } from '../../state/store';
import { cryptVal } from './reviewUser';

const PAGE = 100;

const reviewList = or(
  record({
    Results: or(list(record({ ProductId: needed(filled), UserNickname: text })), []),
    TotalResults: or(number, 0),
    Errors: or(list(record({ Code: text })), []),
  }),
  { Results: [], TotalResults: 0, Errors: [] },
);
type ReviewList = Read<typeof reviewList>;

/** A page of the customer's reviews. The service answers some requests with a temporary error: they are repeated. */
async function pageOf(id: number, offset: number, tries: number): Promise<ReviewList> {
  const page = await request(MY_ALL_REVIEWS(`AuthorId:${id}`, PAGE, offset), reviewList);
  return page.Errors[0]?.Code === 'ERROR_UNKNOWN' && tries ? pageOf(id, offset, tries - 1) : page;
}

async function reviewsOf(id: number) {
  const reviews: ReviewList['Results'] = [];
  for (;;) {
    const { Results, TotalResults } = await pageOf(
      id,
      reviews.length,
      getBazaarVoiceConfigs().max_retry ?? 3,
    );
    reviews.push(...Results);
    if (!Results.length || reviews.length >= TotalResults) return reviews;
  }
}

const today = () => {
  const now = new Date();
  return `${now.getFullYear() * 10_000 + (now.getMonth() + 1) * 100 + now.getDate()}`;
};

/** Stores the shopper's signed identity for the review service, and the products that they have reviewed. */
export async function loadReviewIdentity({ id, email }: CustomerRecord) {
  const session = sessionSignal();
  const { max_age = '' } = getBazaarVoiceConfigs();
  const user = `date=${today()}&userid=${id}&EmailAddress=${encodeURI(email)}&maxage=${max_age}`;
  const [signed, reviews] = await Promise.all([cryptVal(user), reviewsOf(id)]);
  if (session.aborted) return;
  store.dispatch(SetEncrypytedUserData(signed));
  store.dispatch(
    GetAllMyReviewIdsSucceeded({
      reviedProductsSkuArr: [...new Set(reviews.map(({ ProductId }) => ProductId))],
      userNickName: reviews[0]?.UserNickname ?? '',
    }),
  );
}
