import { expect, test } from 'vitest';
import { descriptionOf, linesOf } from './description';

const attributes = (texts: Record<string, string>) => ({
  attributes: Object.entries(texts).map(([key, value]) => ({ key, value })),
});

test.each([
  ['Rose &amp; oud', 'Rose & oud'],
  ['Day &#8211; night, 10&#37;', 'Day – night, 10%'],
  ['&#128144; &#55357;&#56464;', '💐 💐'],
  ['2&nbsp;a day', '2 a day'],
  ['&amp;#8211;', '&#8211;'],
  ['&ndash; &#x2013; &#1114112;', '&ndash; &#x2013; &#1114112;'],
  ['One\r\n\r\nTwo', 'One\r\n\r\nTwo'],
])('the product description "%s" is shown as "%s"', (description, read) => {
  expect(descriptionOf(attributes({ description })).description).toBe(read);
});

test('the sections of a description have a fixed order, and the last of repeated texts is shown', () => {
  const { description, sections } = descriptionOf({
    attributes: [
      { key: 'suitable_for', value: 'Adults' },
      { key: 'brand', value: 'Lumi' },
      { key: 'ingredients', value: '' },
      { key: 'how_to_use', value: 'Once' },
      { key: 'how_to_use', value: 'Twice' },
    ],
  });
  expect(description).toBe('');
  expect(sections).toEqual([
    { key: 'how_to_use', text: 'Twice' },
    { key: 'ingredients', text: '' },
    { key: 'suitable_for', text: 'Adults' },
  ]);
});

test.each([
  ['<ul>\r\n<li>Take 2&nbsp;a day.</li>\r\n<li>No &lt;5&gt;.</li>\r\n</ul>', ['Take 2 a day.', 'No <5>.']],
  ['<ul><li>Keep it <b>dry</b>,\r\nand cool.</li></ul>', ['Keep it dry, and cool.']],
  ['Flammable.<br/>Irritant.', ['Flammable.', 'Irritant.']],
  ['<ul></ul>', []],
])('the HTML "%s" is split into lines of plain text', (html, lines) => {
  expect(linesOf(html)).toEqual(lines);
});
