import { beforeAll, expect, test } from 'vitest';
import { createSandbox } from '../../../../sandbox/app';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { malformedCopiesOf } from '../../../../sandbox/spoilt';
import { ageText } from '../dates';
import { contextFiltersOf, distributionOf, recommendedPercent } from './filters';
import { starsShown } from './rating';
import {
  reviewPageOf,
  reviewRecord,
  statisticsOf,
  withNextPage,
  withPosted,
  type ReviewStatistics,
} from './records';

const { sku, rating } = showcase.reviewed;
const sandbox = createSandbox();
const ask = async (path: string) => (await sandbox.request(`/reviews/data/${path}`)).json();
let list: unknown;
let product: unknown;

beforeAll(async () => {
  list = await ask(`reviews.json?filter=ProductId:${sku}&Limit=10`);
  product = await ask(`products.json?filter=id:${sku}`);
});

test.each([
  [5, '5.0', 1],
  [0, '0.0', 0],
  [3, '3.0', 0.6],
  [2.96, '3.0', 0.6],
  [4.25, '4.3', (4.08 + 0.3 * 0.84) / 5],
])('an average of %d is shown as %s, with the same part of the stars filled', (average, text, share) => {
  const shown = starsShown(average);
  expect(shown.text).toBe(text);
  expect(shown.share).toBeCloseTo(share);
});

test('a page of reviews and the statistics are read from the responses', () => {
  const page = reviewPageOf(sku)(list)!;
  expect([page.reviews.length, page.total, page.product?.Id]).toEqual([10, rating.count, sku]);
  const statistics = statisticsOf(sku)(product)!.FilteredReviewStatistics!;
  expect([starsShown(statistics.AverageOverallRating).text, statistics.TotalReviewCount]).toEqual([
    rating.average.toFixed(1),
    rating.count,
  ]);
  expect(distributionOf(statistics).reduce((sum, { count }) => sum + count, 0)).toBe(rating.count);
});

test('details about a reviewer are sorted by the list of the service, and those missing in it come first', () => {
  const said = { Age: { Id: 'Age' }, Skin: { Id: 'Skin' }, Hair: { Id: 'Hair' } };
  const read = reviewRecord({ Id: '1', ContextDataValues: said, ContextDataValuesOrder: ['Hair', 'Age'] });
  expect(read?.ContextDataValues.map(({ Id }) => Id)).toEqual(['Skin', 'Hair', 'Age']);
});

test('repeated and unreadable reviews are left out but count as received, and an empty page ends the list', () => {
  const answer = list as { Results: object[] };
  const pageOf = (Results: object[], TotalResults: number) =>
    reviewPageOf(sku)({ ...answer, Results, TotalResults })!;
  const [first, second, third] = answer.Results;
  let shown = pageOf([first, second], 7);
  shown = withNextPage(shown, pageOf([{}, {}], 7));
  expect([shown.reviews.length, shown.received, shown.total]).toEqual([2, 4, 7]);
  shown = withNextPage(shown, pageOf([second, third], 8));
  expect(shown.reviews).toEqual(pageOf([first, second, third], 8).reviews);
  expect([shown.received, shown.total]).toEqual([6, 8]);
  // There are fewer reviews than the total says: the empty page ends the list.
  expect(withNextPage(shown, pageOf([], 8)).total).toBe(3);
});

test('a new review comes first until it is listed, though another one has the same text', () => {
  const [own, other] = ['Huda', 'Noor'].map((UserNickname) =>
    reviewRecord({ Id: UserNickname, UserNickname, ReviewText: 'Love it' })!,
  );
  expect(withPosted([other], own)).toEqual([own, other]);
  expect(withPosted([other, own], own)).toEqual([other, own]);
});

test('a product never gets the statistics of another one', () => {
  expect(statisticsOf('other')(product)).toEqual({ Id: 'other', CategoryId: '' });
  expect(statisticsOf(sku)({ Results: [] })?.FilteredReviewStatistics).toBeUndefined();
});

test('a response with a malformed field never throws, and an empty field is read like a missing one', () => {
  const { Results, ...more } = list as { Results: object[] };
  let missing: unknown;
  for (const [place, answer, kind] of malformedCopiesOf({ ...more, Results: Results.slice(0, 2) })) {
    const page = reviewPageOf(sku)(answer);
    const read = { ...page, received: 0 }; // `received` also counts reviews that can't be read.
    if (kind === 'missing') missing = read;
    if (kind === 'empty') expect(read, place).toEqual(missing);
    for (const review of page?.reviews ?? []) expect(review.Id).toBeTruthy();
    const statistics = page?.product?.FilteredReviewStatistics;
    if (statistics) distributionOf(statistics);
  }
});

const counted = (...counts: number[]): ReviewStatistics => ({
  AverageOverallRating: 4,
  TotalReviewCount: 6,
  OverallRatingRange: 5,
  RecommendedCount: 5,
  RatingDistribution: counts.map((Count, place) => ({ RatingValue: place + 1, Count })),
  SecondaryRatingsAverages: [],
  ContextDataDistribution: [
    {
      Id: 'age_filter',
      Label: 'Age',
      Values: [
        { Value: '18', Count: 2 },
        { Value: '30', Count: 1 },
      ],
    },
    { Id: 'age', Label: 'Age', Values: [{ Value: '18', Count: 2 }] },
    { Id: 'skin_filter', Label: 'Skin', Values: [{ Value: 'dry', Count: 2 }] },
  ],
});

test.each([
  [99, 99],
  [100, 25],
  [200, 50],
  [201, 201 / 8],
  [401, 401 / 15],
  [1001, 1001 / 20],
  [2400, 100],
])('the bar of a rating given %d times is filled by %d percent', (count, percent) =>
  expect(distributionOf(counted(0, 0, 0, 0, count))).toEqual([{ rating: 5, count, percent }]),
);

test('the share of recommendations is given in steps of ten percent, and only filters with texts are offered', () => {
  expect(recommendedPercent(counted())).toBe(80);
  expect(contextFiltersOf(counted(), { age_filter: { 18: 'up to 18' } })).toEqual([
    {
      id: 'age_filter',
      label: 'Age',
      values: [
        { value: '18', label: 'up to 18', count: 2 },
        { value: '30', label: '30', count: 1 },
      ],
    },
  ]);
});

test.each([
  [20, 'a few seconds ago', 'منذ ثوانٍ'],
  [60, 'a minute ago', 'منذ دقيقة'],
  [2 * 3600, '2 hours ago', 'منذ ساعتين'],
  [3 * 86_400, '3 days ago', 'منذ 3 أيام'],
  [29 * 86_400, '29 days ago', 'منذ 29 يوماً'],
  [800 * 86_400, '2 years ago', 'منذ سنتين'],
])('an age of %d seconds is written as "%s", and likewise in Arabic', (seconds, english, arabic) => {
  const now = new Date();
  const date = new Date(now.getTime() - seconds * 1000).toISOString();
  expect([ageText(date, now, 'en'), ageText(date, now, 'ar')]).toEqual([english, arabic]);
});
