import { expect, test } from 'vitest';
import { articleParts, linkInArticle, linksIn } from './article';

const origins = ['https://shop.example'];

test('the HTML of an article becomes headings, paragraphs, list items, pictures and frames', () => {
  const html = `<h2>Sun &amp; skin</h2>
    <p class="text-align-center">Two <strong>finger lengths</strong><o:p></o:p>, <a href="/en/sun"><em>every</em> day</a></p>
    Loose text
    <ol><li><p>Shake</p></li><li>Spray<ul><li>Face</li></ul></li><li>Wait</li></ol>
    <img src="https://pictures.example/1" width="200" height="100">
    <a href="/en/sun"><img src="https://pictures.example/2"></a><img src="javascript:alert(1)">
    <iframe src="//films.example/1"></iframe><iframe src="films/2"></iframe><h3>Sources</h3>
    <script>alert(1)</script><p> </p>`;
  const paragraph = (text: string, mark?: string) => ({ kind: 'paragraph', spans: [{ text }], mark });
  expect(articleParts(html)).toEqual([
    { kind: 'heading', spans: [{ text: 'Sun & skin' }] },
    {
      kind: 'paragraph',
      isCentred: true,
      spans: [
        { text: 'Two ' },
        { text: 'finger lengths', isBold: true },
        { text: ', ' },
        { text: 'every', isItalic: true, href: '/en/sun' },
        { text: ' day', href: '/en/sun' },
      ],
    },
    paragraph('Loose text '),
    paragraph('Shake', '1)'),
    paragraph('Spray', '2)'),
    paragraph('Face', '•'),
    paragraph('Wait', '3)'),
    { kind: 'picture', url: 'https://pictures.example/1', width: 200, height: 100 },
    { kind: 'picture', url: 'https://pictures.example/2', href: '/en/sun' },
    { kind: 'frame', url: 'https://films.example/1' },
    { kind: 'heading', isSmall: true, spans: [{ text: 'Sources' }] },
  ]);
});

test.each([
  ['https://shop.example/en/brand/velunara', '/en/brand/velunara'],
  ['https://shop.example/en/care/balm.html', '/rest/v1/deeplink?url=/en/care/balm.html'],
  ['/en/search/balm', undefined],
  ['https://shop.example/en/shop-skincare/', '/rest/v1/page/advanced?url=skincare'],
  ['/ar/advice', '/rest/v1/page/advanced?url=advice'],
  ['/en/advice?utm_source=mail#top', '/rest/v1/page/advanced?url=advice'],
  ['//shop.example/en/advice', '/rest/v1/page/advanced?url=advice'],
  ['/en/', undefined],
  ['https://shop.example/ar', undefined],
  ['garden/b/c', '/rest/v1/page/advanced?url=garden/b'],
  ['https://other.example/en/advice', undefined],
  ['https://shop.example.evil/en/advice', undefined],
  ['mailto:care@shop.example', undefined],
  ['#top', undefined],
])('a link to %s in an article opens %s', (href, link) => expect(linkInArticle(href, origins)).toBe(link));

test('comments and XML of a word processor are left out, and character references are decoded', () => {
  const html = `<!--[if gte mso 9]><xml><w:View>Normal</w:View></xml><![endif]--><?xml:namespace prefix = o />
    <p>&ldquo;Cr&egrave;me&rdquo; &bull; 5&nbsp;&euro; &apos;&constructor;</p><!-- <p>Draft</p> -->`;
  expect(articleParts(html)).toEqual([
    { kind: 'paragraph', spans: [{ text: "“Crème” • 5 € '&constructor;" }] },
  ]);
});

test('each link of a text is read with its whole title and its own address', () => {
  const html = `<p><a href="#">Top</a>\r\n<a href="/en/sun-care/"><span>Sun
 care</span></a><a href="https://shop.example/en/shop-hair">Hair</a> and more</p>
    <p><a href="/en/rose-oud.html"><strong>Rose</strong><br>Oud</a> <a href="/en/brand/mirel">Mirel</a></p>`;
  expect(linksIn(html, origins)).toEqual([
    { title: 'Sun care', deeplink: '/rest/v1/page/advanced?url=sun-care' },
    { title: 'Hair', deeplink: '/rest/v1/page/advanced?url=shop-hair' },
    { title: 'Rose Oud', deeplink: '/rest/v1/deeplink?url=/en/rose-oud.html' },
    { title: 'Mirel', deeplink: '/en/brand/mirel' },
  ]);
});
