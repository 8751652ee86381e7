import { expect, test } from 'vitest';
import { appLink, pageResult, type PageKind, type PageResult } from './pages';

const declined = { isPaid: false };

test.each<[PageKind, string, PageResult | undefined]>([
  ['capture', 'knet/mobile-app-final', { isPaid: true }],
  ['capture', 'knet/mobile-app-complete?x=1', { isPaid: true }],
  ['capture', 'knet/mobile-app-error', { isPaid: false, staysOpen: true }],
  ['capture', '?mobile3dstatus=false', undefined],
  ['order', '?mobile3dstatus=true&order_id=12345/', { isPaid: true, orderId: '12345' }],
  ['order', '?mobile3dstatus=true&order_id=1&mobile3dstatus=false', declined],
  ['order', '?mobile3dstatus=true', { isPaid: true }],
  ['order', '?mobile3dstatus=false/', declined],
  ['order', 'mobile3dstatus=true', { isPaid: true }],
  ['order', '?order_id=1', undefined],
  ['card', '?mobile3dstatus=true&order_id=7/', { isPaid: true, orderId: '7' }],
  ['card', '?mobile3dstatus=true&cko-payment-token=abc&udf=1', { isPaid: true, token: 'abc' }],
  ['card', '?mobile3dstatus=true&cko-payment-token=abc==#top', { isPaid: true, token: 'abc==' }],
  ['card', '?cko-payment-token=abc', declined],
  ['card', '?mobile3dstatus=false', declined],
  ['card', '/authenticate?session=1', undefined],
  ['mada', '?cko-payment-token=abc&mobile3dstatus=true', { isPaid: true, token: 'abc' }],
  ['mada', '?cko-payment-token=abc&mobile3dstatus=false', { isPaid: false, token: 'abc' }],
  ['mada', '?mobile3dstatus=false', undefined],
])('a payment page of the kind "%s" at the address "%s" has the result %o', (kind, address, result) => {
  expect(pageResult(`https://pay.example/${address}`, kind)).toEqual(result);
});

test.each([
  ['final', { isPaid: true }],
  ['complete', undefined],
  ['error', undefined],
])('after a refusal the KNET page "%s" has the result %o', (name, result) => {
  expect(pageResult(`https://pay.example/mobile-app-${name}`, 'capture', true)).toEqual(result);
});

test.each([
  ['examplebank://pay?id=7', 'examplebank://pay?id=7'],
  ['intent://pay?id=7#Intent;package=com.example;scheme=examplebank;end', 'examplebank://pay?id=7'],
  ['intent://pay#Intent;package=com.example;end', undefined],
  ['intent:///etc/hosts#Intent;scheme=file;end', undefined],
  ['FILE:///etc/hosts', undefined],
  ['content://contacts', undefined],
  ['javascript:alert(1)', undefined],
  ['Mirel://cart', undefined],
  ['intent://cart#Intent;scheme=mirel;end', undefined],
])('the link "%s" of a payment page opens %s', (link, opened) => {
  expect(appLink(link, ['mirel'])).toBe(opened);
});
