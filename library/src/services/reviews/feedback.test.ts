import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { addBvConfig } from '../../state/app';
import { isReported, translationOf, voteOf, type Content } from '../../state/reviews/feedback';
import { doLogout } from '../../state/session';
import { store } from '../../state/store';
import { reportContent, translate, vote } from './feedback';

const review: Content = { kind: 'review', id: '1' };
const comment: Content = { kind: 'review_comment', id: '1' };
const ballot = { isHelpful: true, count: 7, sku: 'P1' };

function answerWith(answer: object) {
  const fetch = vi.fn(async () => Response.json(answer));
  vi.stubGlobal('fetch', fetch);
  return fetch;
}

test('a vote on a review is sent once, counts only when accepted, and not for a comment with the same id', async () => {
  store.dispatch(addBvConfig({ base_url: 'https://reviews.example' }));
  answerWith({ Errors: [{ Code: 'ERROR_DUPLICATE_SUBMISSION' }] });
  await expect(vote(review, ballot)).rejects.toThrow();
  await expect(reportContent(review)).rejects.toThrow();
  expect([voteOf(review)(), isReported(review)()]).toEqual([undefined, false]);

  const fetch = answerWith({ Errors: [] });
  await Promise.all([vote(review, ballot), vote(review, ballot)]);
  expect(fetch).toHaveBeenCalledTimes(1);
  expect([voteOf(review)(), voteOf(comment)()]).toEqual([{ isHelpful: true, count: 8 }, undefined]);
});

test('comments can be voted on and reported', async () => {
  connectSandbox();
  store.dispatch(addBvConfig({ base_url: 'http://localhost/reviews', pass_key: 'p' }));
  await vote(comment, ballot);
  await reportContent(comment);
  expect([voteOf(comment)(), isReported(comment)()]).toEqual([{ isHelpful: true, count: 8 }, true]);
});

test("a vote is sent while the request for the previous shopper's vote is still running", async () => {
  const silent = vi.fn(() => new Promise(() => {}));
  vi.stubGlobal('fetch', silent);
  void vote(review, ballot);
  await vi.waitFor(() => expect(silent).toHaveBeenCalled());
  store.dispatch(doLogout());
  const fetch = answerWith({ Errors: [] });
  await vote(review, ballot);
  expect(fetch).toHaveBeenCalledTimes(1);
});

test('a comment is translated with one request, and a part in a third language stays as it is', async () => {
  const original = { Title: 'Bien', text: 'Good', ContentLocale: 'en_AE' };
  const fetch = answerWith({
    data: {
      translations: [
        { translatedText: '?', detectedSourceLanguage: 'fr' },
        { translatedText: 'جيد', detectedSourceLanguage: 'en' },
      ],
    },
  });
  await translate(comment, original);
  await translate(comment, original);
  expect(fetch).toHaveBeenCalledTimes(1);
  expect(translationOf(comment)()).toEqual({ Title: 'Bien', text: 'جيد', language: 'ar', isShown: true });
});
