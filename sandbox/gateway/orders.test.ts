import { expect, test } from 'vitest';
import { createCaller } from './caller';

const search = 'searchCriteria[filter_groups][0][filters][0][value]=1';

test('customers get only their own orders, in pages; a single order needs just its id and e-mail address', async () => {
  const call = createCaller();
  const { data: token } = await call('POST', 'rest/V1/integration/customer/token', {
    username: 'layla@example.com',
    password: 'Sandbox1!',
  });
  const asLayla = { authorization: `Bearer ${token}` };
  const list = (query: string, headers = {}) =>
    call('GET', `rest/V1/user/orders?${query}`, undefined, headers);
  const pageOf = async (page: number) => {
    const paging = `searchCriteria[pageSize]=10&searchCriteria[currentPage]=${page}`;
    return (await list(`${search}&${paging}`, asLayla)).data;
  };

  expect((await list(search)).status).toBe(401);
  expect((await list(search.replace(/1$/, '2'), asLayla)).status).toBe(401);
  const pages = [await pageOf(1), await pageOf(2), await pageOf(3), await pageOf(4)];
  expect(pages.map(({ items, total_count }) => [items.length, total_count])).toEqual([
    [10, 25],
    [10, 25],
    [5, 25],
    [0, 25],
  ]);

  const orders = pages.flatMap(({ items }) => items);
  expect(new Set(orders.map(({ status }) => status)).size).toBeGreaterThan(22);
  const one = (email: string) => call('GET', `rest/kwt_en/V1/orders/${orders[8].entity_id}/${email}`);
  expect((await one('layla@example.com')).data).toEqual(orders[8]);
  expect((await one('somebody@example.com')).status).toBe(404);
});
