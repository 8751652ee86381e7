import { expect, test } from 'vitest';
import { createSandbox } from '../app';

const cart = 'd3fea8016dcf85369a4f61eee815774e';
const order = { method: 'cashondelivery', extension_attributes: { channel: 'mapp' } };
const returns = { failUrl: '?mobile3dstatus=false', successUrl: '?mobile3dstatus=true' };
const method = { ...order, additional_data: returns };
const item = { quote_id: cart, item_id: 5, qty: 2 };

test.each<
  [title: string, request: string, body: object | undefined, token: string | undefined, differences: string[]]
>([
  ['a new quantity', `POST rest/V1/guest-carts/${cart}/items`, { cart_item: item }, undefined, []],
  [
    'a quantity as a text',
    `POST rest/V1/guest-carts/${cart}/items`,
    { cart_item: { ...item, qty: '2' } },
    undefined,
    ['body.cart_item.qty is "2", not a number'],
  ],
  [
    "the number of a guest's cart",
    'POST rest/V1/guest-carts/1000/items',
    { cart_item: { ...item, quote_id: 1000 } },
    undefined,
    [
      'the path is not rest/V1/guest-carts/{maskedId}/items',
      'body.cart_item.quote_id is 1000, not a masked id',
    ],
  ],
  ["a guest's order", `PUT rest/are_en/V1/guest-carts/${cart}/order`, undefined, undefined, []],
  [
    "a guest's order with the path and the token of a customer's order",
    `PUT are_en/rest/V1/guest-carts/${cart}/order`,
    undefined,
    'Bearer 1a',
    [
      'the path is not rest/{store}/V1/guest-carts/{maskedId}/order',
      'authorization is "Bearer 1a", not missing',
    ],
  ],
  ['a payment method', 'PUT rest/V1/carts/mine/selected-payment-method', { method }, 'Bearer 1a', []],
  [
    'an unknown field, and no session',
    'PUT rest/V1/carts/mine/selected-payment-method',
    { method: { ...method, po_number: '' } },
    'Bearer ',
    ['authorization is "Bearer", not the token of a session', 'body.method.po_number is "", not missing'],
  ],
])('the contract check finds the differences: %s', async (_, request, body, authorization, differences) => {
  const sandbox = createSandbox();
  const [method, path] = request.split(' ');
  const headers = authorization ? { authorization } : undefined;
  const answer = await sandbox.request(`/gateway/prod/${path}`, {
    method,
    headers,
    body: JSON.stringify(body),
  });
  expect(answer.status === 400).toBe(differences.length > 0);
  const found: string[] = await (await sandbox.request('/_sandbox/differences')).json();
  expect(found).toEqual(differences.map((difference) => `${request}: ${difference}`));
});
