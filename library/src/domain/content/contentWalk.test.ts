import { expect, test } from 'vitest';
import { cmsBlock } from './blocks';
import { contentViews, homeRules } from './contentWalk';

const viewsOf = (blocks: object[], isDyRecomAvalable?: boolean) =>
  contentViews(blocks.map(cmsBlock), homeRules, isDyRecomAvalable);
const kinds = (...page: Parameters<typeof viewsOf>) => viewsOf(...page).map(({ kind }) => kind);
const shown = (block: object) =>
  viewsOf([block]).map(({ key, kind, ...properties }) => [kind, ...Object.values(properties)]);

const campaign = { type: 'promo_block', field_promo_block_seo_title: [{ value: 'A_CAMPAIGN' }] };
const carousel = { title: 'For you', items: [{ sku: '1', title: 'One', final_price: 5 }] };
const banner = { selectedVar: '<p>Today</p>' };
const image = { url: 'picture' };
const strip = { type: 'delivery_usp_block', text: ['<p>Free delivery</p>'] };
const slide = { type: 'banner', image };
const everybodys = { type: 'product_carousel_category', title: 'Bestsellers' };
const links = (...titles: string[]) => ({
  type: 'promo_block_text',
  field_link: titles.map((title) => ({ title })),
});
const tile = { type: 'image_title_subtitle', parent_type: '1_row_3_col_flex' };
const frame = '<p><iframe allow="x" src="https://videos.example/embed/1?a=1&amp;b=2"></iframe></p>';

test('a part of a page has the same views as the whole, up to where it ends', () => {
  const page = [{ type: 'block', value: 'New' }, links('Lips'), campaign, links('Eyes'), everybodys].map(
    cmsBlock,
  );
  const views = contentViews(page, homeRules);
  expect(views.map(({ kind }) => kind)).toEqual(['heading', 'topCategory', 'products']);
  // The links stand together where the last ones are.
  expect(contentViews(page, homeRules, false, 2)).toEqual(views.slice(0, 1));
});

test.each<[string, object, unknown[]]>([
  [
    'a slider: messages first, then one banner',
    { type: 'slider', items: [slide, strip, slide, { type: 'delivery_usp_block' }, strip] },
    [
      ['textCarousel', strip.text],
      ['textCarousel', strip.text],
      ['heroBanner', [slide, slide]],
    ],
  ],
  ['messages alone', { type: 'slider', items: [strip] }, [['textCarousel', strip.text]]],
  ['recommendations', { ...campaign, dyCarousalData: carousel, image }, [['recommendations', carousel]]],
  ['killer deals', { ...campaign, dyKDLCarousalData: carousel, json: banner }, [['killerDeal', carousel]]],
  ['a personalised banner', { ...campaign, json: banner, image }, [['banner', banner]]],
  ['a silent campaign with a picture', { ...campaign, image }, [['promoImage', { ...campaign, image }]]],
  ['a silent campaign', { ...campaign, image: { url: '' } }, []],
  ['a banner without a campaign', { type: 'promo_block', json: banner }, []],
  [
    'a film',
    { type: 'block', label: 'Youtube video', value: 'x', body: frame },
    [['video', 'https://videos.example/embed/1?a=1&b=2']],
  ],
  [
    'a film by its label',
    { type: 'body', label: 'youtube', body: '<iframe src="a"></iframe><video src="b">' },
    [['video', 'b']],
  ],
  [
    'a film without an address',
    { type: 'block', label: 'youtube', value: 'x', body: '<video><source src="a">' },
    [],
  ],
  ['a promotion is no film', { type: 'promo_block', label: 'youtube', body: frame }, []],
  ['a heading', { type: 'block', value: 'New' }, [['heading', 'New']]],
  [
    'a section',
    { type: 'section_divider', field_section_divider_text: [{ value: 'New' }] },
    [['sectionHeading', 'New']],
  ],
  ['a section without a text', { type: 'section_divider', field_section_divider_text: [] }, []],
  [
    'the place of the loyalty banner',
    { type: 'slider', items: [slide], field_promo_block_seo_text: [{ value: 'X_ORVI_BANNER' }] },
    [['loyaltyBanner']],
  ],
  ['a tile in a row of its own', { type: 'image_title_subtitle', parent_type: '1_row_1_col' }, []],
  ['what other pages show', { type: 'title_textarea', field_body: [{ value: 'x' }] }, []],
])('%s', (_, block, views) => expect(shown(block)).toMatchObject(views));

test('blocks keep their order; tiles take the next three blocks with them, as far as there are any', () => {
  const magazine = { type: 'image_title_subtitle', parent_type: '1_row_2_col' };
  const list = [
    magazine,
    tile,
    campaign,
    { type: 'slider', items: [slide] },
    tile,
    everybodys,
    tile,
    magazine,
  ];
  expect(viewsOf(list)).toMatchObject([
    { key: 'magazine 1', kind: 'magazine', block: magazine },
    { key: 'flexGrid 1', kind: 'flexGrid', blocks: list.slice(1, 5) },
    { key: 'products 1', kind: 'products', carousel: everybodys },
    { key: 'flexGrid 2', kind: 'flexGrid', blocks: [tile, magazine] },
  ]);
});

test('recommendations leave out the carousels for everybody: those after them, and later all', () => {
  const list = [everybodys, { ...campaign, dyCarousalData: carousel }, everybodys];
  expect(kinds(list)).toEqual(['products', 'recommendations']);
  expect(kinds(list, true)).toEqual(['recommendations']);
  expect(kinds([everybodys, { ...campaign, dyKDLCarousalData: carousel }, everybodys])).toEqual([
    'products',
    'killerDeal',
    'products',
  ]);
});

test.each([
  [[links('a'), links('b'), everybodys], ['topCategory', 'products'], 'ab'],
  [[links('a', 'b'), everybodys, links(), links('c', 'd')], ['products', 'topCategory'], 'abcd'],
  [[links(), links()], [], ''],
])('category links stand together, once, at the last of their places', (list, order, titles) => {
  expect(kinds(list)).toEqual(order);
  const [grid] = viewsOf(list).filter((view) => view.kind === 'topCategory');
  expect((grid?.links ?? []).map(({ title }) => title).join('')).toBe(titles);
});
