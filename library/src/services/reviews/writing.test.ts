import { beforeEach, expect, test } from 'vitest';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../../sandbox/connect';
import { errorMessages } from '../../../../sandbox/reviews/form';
import { SHARED_KEY } from '../../../../sandbox/reviews/identity';
import { ReviewRefusal } from '../../api/reviewService';
import { t } from '../../i18n';
import { openDialogs } from '../../platform/dialogs.web';
import { addBvConfig, addBvDrupalConfig } from '../../state/app';
import { hasReviewed, loginSuccess } from '../../state/login';
import { postedComment, postedReview } from '../../state/reviews/posts';
import { store } from '../../state/store';
import { requestMyReviewsOf } from './myReviews';
import { postComment, postReview } from './writing';

const { sku } = showcase.unreviewed;
const product = { sku, title: '', teaserImages: [] };
const answers = {
  rating: '4',
  title: 'Soft & light',
  reviewtext: 'Nicer than I thought it would be.',
  usernickname: 'Layla_H',
  useremail: 'layla@example.com',
};

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(() => {
  sandbox = connectSandbox();
  const bv_error_messages = { ERROR_FORM_DUPLICATE_NICKNAME: errorMessages.ERROR_FORM_DUPLICATE_NICKNAME.en };
  store.dispatch(addBvDrupalConfig({ basic: { locale: 'en_AE' }, bv_error_messages }));
  store.dispatch(
    addBvConfig({ base_url: 'http://localhost/reviews', shared_key: SHARED_KEY, max_age: 30, pass_key: 'p' }),
  );
  const details = { email: 'layla@example.com' };
  store.dispatch(loginSuccess({ userToken: 'token', id: 1, details, isSocialSignIn: false }));
});

test('a review that is sent again after a lost response is posted once', async () => {
  await sandbox.overrideResponse({ path: 'submitreview', status: 500, isLate: true, times: 1 });
  await expect(postReview(product, answers, [])).rejects.toThrow();
  expect([postedReview(sku)(), hasReviewed(sku)()]).toEqual([undefined, false]);

  await postReview(product, answers, []);
  expect([postedReview(sku)()?.Title, hasReviewed(sku)()]).toEqual(['Soft & light', true]);
  await sandbox.approveReviews();
  expect(await requestMyReviewsOf([sku])).toMatchObject([{ ProductId: sku, ReviewText: answers.reviewtext }]);
});

test('when a review is changed after a lost response, the first version is shown, and an alert says so', async () => {
  await sandbox.overrideResponse({ path: 'submitreview', body: {}, isLate: true, times: 1 });
  await expect(postReview(product, answers, [])).rejects.toThrow();
  await postReview(product, { ...answers, title: 'Hard & heavy' }, []);
  expect(postedReview(sku)()?.Title).toBe('Soft & light');
  expect(openDialogs.get()).toMatchObject([{ title: t('first_version_received') }]);
});

test("a refused review does not count as posted, and the error has the shop's text for the field", async () => {
  await sandbox.overrideResponse({ path: 'submitreview', body: { HasErrors: true }, times: 1 });
  await expect(postReview(product, answers, [])).rejects.toThrow(ReviewRefusal);
  await expect(postReview(product, { ...answers, usernickname: 'Noor' }, [])).rejects.toMatchObject({
    fields: { usernickname: errorMessages.ERROR_FORM_DUPLICATE_NICKNAME.en },
  });
  expect(postedReview(sku)()).toBeUndefined();
});

test('a comment that is sent again after a lost response counts as posted', async () => {
  const comment = { comment: 'I had the same question, thank you.', nickname: 'Layla_H', email: 'a@b.co' };
  await sandbox.overrideResponse({ path: 'submitreviewcomment', status: 500, isLate: true, times: 1 });
  await expect(postComment('7', comment)).rejects.toThrow();
  await postComment('7', comment);
  expect(postedComment('7')()).toMatchObject({ CommentText: comment.comment, UserNickname: 'Layla_H' });
});
