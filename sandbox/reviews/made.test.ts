import { expect, test } from 'vitest';
import { products } from '../catalogue';
import { madeReviewsOf } from './made';

test('each comment has its own id, because votes are counted by it', () => {
  const reviews = products.slice(0, 9).flatMap(madeReviewsOf);
  const ids = reviews.flatMap(({ comments }) => comments.map(({ id }) => id));
  expect(ids).not.toEqual([]);
  expect(new Set(ids).size).toBe(ids.length);
});
