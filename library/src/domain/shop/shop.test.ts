import { expect, test } from 'vitest';
import { cmsBlock } from '../content/blocks';
import { contentViews, type Rule } from '../content/contentWalk';
import { brandList, brandNamed, brandsWith } from './brands';
import { categoriesOf, categoryTree } from './categories';
import { inspirationRules } from './inspirationRules';
import { departmentRules, shopPageRules, shopRules, shopV3Rules } from './shopRules';

const node = (name: string, ...child: object[]) => ({ id: name, name, deeplink: `/${name}`, child });
const tree = categoryTree([
  node(
    'Departments',
    node('Skincare for men', node('Beard')),
    node('SkinCare', node('Face'), node('visit us'), node('Visit us')),
  ),
])!;

test.each([
  ['Skincare', ['Face', 'Visit us']],
  ['skincare f', ['Beard']],
  ['Hair', []],
  ['', []],
])('the page "%s" shows the categories of the department with a matching name', (name, names) =>
  expect(categoriesOf(tree, name, 'visit').map((category) => category.name)).toEqual(names),
);

const url = 'https://pictures.example/1';
const image = { url, width: 400, height: 100 };
const value = (text: string) => [{ value: text }];
const story = (parent_type: string, title = 'A') => ({
  type: 'image_title_subtitle',
  parent_type,
  field_title: value(title),
  field_banner: [image],
  field_link: [{ deeplink: `/${title}` }],
});
const promotion = (parent_type: string, more: object = { field_banner: image }) => ({
  type: 'promo_block',
  parent_type,
  ...more,
});
const links = (...titles: string[]) => ({
  type: 'promo_block_text',
  parent_type: '1_row_4_col',
  field_link: titles.map((title) => ({ title, deeplink: `/${title}` })),
});
const slider = { type: 'slider', items: [{ type: 'banner', image, deeplink: '/1' }] };
const recommended = {
  ...promotion('', { field_promo_block_seo_title: value('RECOMMENDATIONS') }),
  dyCarousalData: { title: 'For you', items: [{ sku: '1', title: 'One', final_price: 5 }] },
};
const carousel = { type: 'product_carousel_category', title: 'Bestsellers' };

/** The kinds of views, each with the titles of its blocks or links. */
const shown = (rules: Rule[], blocks: object[]) =>
  contentViews(blocks.map(cmsBlock), rules).map((view) => {
    const titles = [
      ...('blocks' in view ? view.blocks.map(({ field_title: [title] }) => title?.value) : []),
      ...('links' in view ? view.links.map(({ title }) => title) : []),
      ...('link' in view && typeof view.link === 'object' ? [view.link.title] : []),
    ];
    return [view.kind, ...titles].join(' ');
  });

test('the Shop tab shows its departments as tiles at the end, also if it has no other content', () => {
  const [a, b] = [story('', 'A'), story('', 'B')];
  const divider = { type: 'section_divider', field_section_divider_text: value('Departments') };
  expect(shown(shopRules, [a, { ...b, field_link: [] }, divider, b, recommended, carousel])).toEqual([
    'sectionHeading',
    'recommendations',
    'tiles A B',
  ]);
  expect(shown(shopRules, [a, b])).toEqual(['tiles A B']);
});

test('the home page on a Shop tab shows the loyalty banner after the slider, or in version 3 instead of it', () => {
  const place = promotion('', { image, field_promo_block_seo_text: value('ORVI_BANNER') });
  const blocks = [place, slider, carousel];
  expect(shown(shopPageRules, blocks)).toEqual(['heroBanner', 'loyaltyBanner', 'products']);
  expect(shown(shopV3Rules, blocks)).toEqual(['loyaltyBanner', 'products']);
});

test('a department page shows its categories after each slider, and no products after recommendations', () => {
  const rules = departmentRules(tree[0].child);
  expect(shown(rules, [slider, carousel, links('Hair'), slider])).toEqual([
    'pictureSlider',
    'categories',
    'products',
    'linkRow Hair',
    'pictureSlider',
    'categories',
  ]);
  expect(shown(rules, [recommended, carousel])).toEqual(['recommendations']);
  expect(shown(rules, [carousel])).toEqual(['products']);
});

test.each([
  ['its own page', story('1_row_3_col'), '/A'],
  ['the magazine', { ...story('1_row_3_col'), field_link: [] }, '/rest/v1/page/advanced?url=advice'],
])('a story on a department page leads to %s', (_, block, link) => {
  const [view] = contentViews([cmsBlock(block)], departmentRules([]));
  expect(view).toMatchObject({ kind: 'magazine', link });
});

const PAIR = '1_row_2_col_1_2_dept';

test.each<[string, object[], string[]]>([
  ['the picture of a pair above its text', [story(PAIR), promotion(PAIR)], ['picture', 'textBanner']],
  [
    'pairs of text and picture, and single halves',
    [promotion(PAIR), story(PAIR), story(PAIR), promotion(PAIR), story(PAIR)],
    ['picture', 'textBanner', 'picture', 'textBanner', 'textBanner'],
  ],
  [
    'two rows of stories with another block between them',
    [story('1_row_4_col', 'A'), story('1_row_2_col', 'B'), carousel, story('1_row_4_col', 'C')],
    ['tiles A B', 'tiles C'],
  ],
  [
    'a row of stories at the end',
    [story('1_row_3_col', 'A'), links('x'), story('1_row_3_col', 'B'), links('y')],
    ['topCategories x y', 'stories A B'],
  ],
  [
    'the links of a text as rows',
    [
      {
        type: 'title_textarea',
        parent_type: '1_row_2_col',
        field_body: value('<p><a href="#">Top</a><a href="/sun">Sun</a></p>'),
      },
    ],
    ['linkRow Sun'],
  ],
  [
    'a promotion and then the menu',
    [promotion('1_row_1_col', { image, deeplink: '/x' })],
    ['promotion', 'menu'],
  ],
  ['a picture without a link', [promotion('1_row_1_col', { image })], ['picture']],
  ['no heading that only describes the layout', [{ type: 'block', value: 'col_3_3_6' }], []],
])('a page of the magazine shows %s', (_, blocks, views) => {
  const rules = inspirationRules({ menu: [{ label: 'Hair' }], shopAddresses: [] });
  expect(shown(rules, blocks)).toEqual(views);
});

test("a promotion whose button has no link opens the promotion's own link", () => {
  const linked = { field_banner: image, buttons: { deeplink: '' }, deeplink: '/x' };
  const rules = inspirationRules({ menu: [], shopAddresses: [] });
  expect(contentViews([promotion('1_row_2_col', linked)].map(cmsBlock), rules)).toMatchObject([
    { link: '/x' },
  ]);
});

test('the brand list is read with its sections and popular brands, and an unreadable response is rejected', () => {
  const group = (title: string, terms: unknown) => ({ title, options_markup: { '#option': { terms } } });
  const [a, b, c] = ['9 Dunes', 'Élan', 'Primrose'].map((title) => ({ title, deep_link: null }));
  const read = brandList({ byName: 'BY NAME', popular: 'POPULAR' });
  const list = read({
    options_list: {
      brand: [group('POPULAR', { 7: c }), group('BY NAME', { '0-9': [a], e: { 3: b, 4: c } })],
    },
  })!;
  const titles = (brands: { title: string }[]) => brands.map(({ title }) => title).join();
  expect(list.sections.map(({ title, data }) => `${title}: ${titles(data)}`)).toEqual([
    '0-9: 9 Dunes',
    'E: Élan,Primrose',
  ]);
  expect(titles(list.popular)).toBe('Primrose');
  expect(read({ options_list: { brand: [] } })).toEqual({ sections: [], popular: [] });
  expect(read('<html>')).toBeUndefined();
});

test.each([
  ['DR-NORDESSA', 'Dr. Nordessa'],
  ['LESSORIA', 'Lessória'],
  ['DEW-BROOK', 'Dew & Brook'],
  ['DEW', undefined],
])('a link to "%s" means the brand "%s"', (name, title) => {
  const data = ['Dewdrop', 'Lessória', 'Dr. Nordessa', 'Dew & Brook'].map((title) => ({ title }));
  expect(brandNamed([{ title: 'A', data }], name)?.title).toBe(title);
});

test.each([
  ['rOsE', 'Primrose'],
  ['lessoria', 'Lessória'],
  ['LESSÓ', 'Lessória'],
  ['dr nordessa ', 'Dr. Nordessa'],
  ['dew&brook', 'Dew & Brook'],
  ['احمد', 'أحمد'],
  ['ورده', 'وردة'],
  ['lipstick', ''],
])('the search for "%s" finds the brand "%s"', (text, found) => {
  const data = ['Primrose', 'Lessória', 'Dr. Nordessa', 'Dew & Brook', 'أحمد', 'وردة'].map((title) => ({
    title,
  }));
  expect(
    brandsWith([{ title: 'A', data }], text)
      .map(({ title }) => title)
      .join(),
  ).toBe(found);
});
