import { Hono } from 'hono';
import { products } from './catalogue';
import type { Room } from './world';

/** Reviews by the customer's number. */
const reviews: Record<string, { ProductId: string; UserNickname: string }[]> = {
  1: products.slice(20, 23).map(({ sku }) => ({ ProductId: sku, UserNickname: 'Layla' })),
};

/** The review service, as far as customers ask for their own. */
export const reviewRoom = new Hono<Room>().get('/data/reviews.json', (c) => {
  const { Filter = '', Limit = '10', Offset = '0' } = c.req.query();
  const all = reviews[/^AuthorId:(\d+)/.exec(Filter)?.[1] ?? ''] ?? [];
  const first = Number(Offset);
  return c.json({ Results: all.slice(first, first + Number(Limit)), TotalResults: all.length, Errors: [] });
});
