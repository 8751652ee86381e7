import { expect, test } from 'vitest';
import { cmsBlock, type CmsBlock } from './blocks';
import { gridRows, titleHeight } from './flexGrid';

const [a, b, c] = ['a', 'b', 'c'].map((label) => cmsBlock({ label, field_banner: [{ url: '/picture' }] }));
const bare = cmsBlock({ label: 'bare' });
const film = cmsBlock({ label: 'film', type: 'video', field_video: [{}] });
const layout = (value: string) => cmsBlock({ type: 'block', value });

/** The rows as a text, with blanks between them: "a+b c" is a pair and a tile. */
const drawn = (group: CmsBlock[]) =>
  gridRows(group)
    .map((row) => (row.kind === 'tile' ? [row.block] : row.blocks).map(({ label }) => label).join('+'))
    .join(' ');

test.each([
  ['col_3_3_6', [a, b, c, layout('col_3_3_6')], 'a+b c'],
  ['col_3_3_6 without a picture for one of the pair', [a, bare, c, layout('col_3_3_6')], 'c'],
  ['col_3_6_3', [a, bare, c, layout('col_3_6_3')], 'a c'],
  ['col_6_3_3', [a, b, c, layout('col_6_3_3')], 'a b+c'],
  ['col_6_3_3 with films', [a, film, bare, layout('col_6_3_3')], 'a film+bare'],
  ['an unknown layout', [a, b, c, layout('col_12')], ''],
  ['no layout', [a, b, bare, c], 'a b c'],
  ['a group cut short by the end of the page', [a, layout('col_3_3_6')], ''],
  ['nothing', [], ''],
])('the layout of a grid arranges its blocks in rows: %s', (_, group, rows) =>
  expect(drawn(group)).toBe(rows),
);

test('one long title makes both titles of a pair higher, in Arabic even more', () => {
  const title = 'Twenty-two characters.';
  expect(titleHeight([title, title], false)).toBe(7.6);
  expect(titleHeight([title, `${title}.`], false)).toBe(11);
  expect(titleHeight([title, `${title}.`], true)).toBe(14.4);
});
