import { expect, test } from 'vitest';
import { headingOf, pageLink } from './informationPages';
import { staticPage } from './staticPage';

test.each([
  ['returns-refunds', { title: '' }, 'refund_return'],
  ['returns-refunds', { title: 'Send it back' }, undefined],
  ['website-terms-conditions', { title: 'Website Terms & Conditions' }, 'App_terms_condition'],
  ['privacy-policy', { title: 'سياسة الخصوصية' }, undefined],
  ['help', { title: 'How can we help?', name: 'Help' }, 'help'],
  ['help', { title: 'FAQS', name: 'Help' }, 'faq'],
  ['some-campaign', { title: '' }, undefined],
  ['constructor', {}, undefined],
])('the heading of the information page %s follows from its key and the texts %o', (page, texts, heading) =>
  expect(headingOf(page, texts)).toBe(heading),
);

const screen = (route: string, params?: object) => ({ to: 'screen', route, ...(params && { params }) });
const outside = (url: string) => ({ to: 'outside', url });

test.each([
  ['/en/faqs', screen('StaticPages', { URI: 'faqs' })],
  ['https://shop.example/en/Help?from=page#top', screen('StaticPages', { URI: 'help' })],
  ['returns-refunds/', screen('ReturnsRefunds')],
  ['/en/contact', screen('ContactUsPage')],
  ['/en/store-finder', screen('FindStorePage')],
  ['/en/user/login', screen('Login')],
  ['/en/size-guide-view', { to: 'sizeGuide' }],
  ['tel:+971 4 123 4567', { to: 'phone', number: '+971 4 123 4567' }],
  ['mailto:care24@shop.example', outside('mailto:care24@shop.example')],
  // A web page with a digit in its address is no phone number, and a page of another site is not the shop's.
  ['https://pay4.example/faqs', outside('https://pay4.example/faqs')],
  ['https://shop.example.evil/en/contact', outside('https://shop.example.evil/en/contact')],
  ['www.news.example/mirel', outside('https://www.news.example/mirel')],
  ['//films.example/mirel', outside('https://films.example/mirel')],
  ['/en/careers', outside('https://shop.example/en/careers')],
  ['#delivery', undefined],
  ['', undefined],
  ['javascript:alert(1)', undefined],
  ['intent://scan/#Intent;end', undefined],
])(
  'the link "%s" in an information page opens a screen, the phone, another site or nothing',
  (href, target) =>
    expect(pageLink(href, { shopAddresses: ['https://shop.example/'], isGuest: true })).toEqual(target),
);

test('the link to the sign-in page opens the orders for a signed-in customer', () =>
  expect(pageLink('/en/login', { shopAddresses: ['https://shop.example'], isGuest: false })).toEqual(
    screen('MyOrders'),
  ));

test.each([
  ['HTML', { name: 'Help', html: '<p>', css: 'p{}' }, { name: 'Help', html: '<p>', css: 'p{}' }],
  ['blocks', { name: 'Rules', blocks: [null, { item: '<p>' }] }, { name: 'Rules', html: '<p>', css: '' }],
  ['one block', { name: 'Rules', blocks: [{ item: '<p>' }] }, undefined],
  ['neither', { name: 'Rules', html: '' }, undefined],
])('an information page needs HTML, as a whole or in its second block: %s', (_, answer, page) =>
  expect(staticPage(answer)).toEqual(page),
);
