import { expect, test } from 'vitest';
import { messageIn } from './messages';

test.each([
  ['<p><a href="/delivery">Free delivery</a> on all orders</p>', 'Free delivery on all orders', '/delivery'],
  ['<p>Free returns <a href="/r">learn more</a></p>', 'learn moreFree returns ', '/r'],
  ['<p>Get <a href="/d"><span>free delivery</span></a></p>', 'Get free delivery', '/d'],
  [
    '<p><a class="x>y" href="/s?a=1&amp;b=2"><strong>Click &amp; collect</strong></a>&nbsp;in 2&nbsp;hours</p>',
    'Click & collect in 2 hours',
    '/s?a=1&b=2',
  ],
  ['<div><p>Today&#8217;s <br>offer</p></div>', 'Today’s  offer', ''],
  ['<p> </p>', '', ''],
])('the message %s is shown as "%s"', (html, text, href) => expect(messageIn(html)).toEqual({ text, href }));

test('a fragment without a paragraph is no message', () => {
  expect(messageIn('')).toBeUndefined();
  expect(messageIn('<div>Loose words</div>')).toBeUndefined();
});
