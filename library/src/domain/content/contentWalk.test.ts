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
const bestsellers = { type: 'product_carousel_category', title: 'Bestsellers' };
const links = (...titles: string[]) => ({
  type: 'promo_block_text',
  field_link: titles.map((title) => ({ title })),
});
const tile = { type: 'image_title_subtitle', parent_type: '1_row_3_col_flex' };
const frame = '<p><iframe allow="x" src="https://videos.example/embed/1?a=1&amp;b=2"></iframe></p>';

test('the first part of a page has the same views alone as within the whole page', () => {
  const page = [{ type: 'block', value: 'New' }, links('Lips'), campaign, links('Eyes'), bestsellers].map(
    cmsBlock,
  );
  const views = contentViews(page, homeRules);
  expect(views.map(({ kind }) => kind)).toEqual(['heading', 'topCategory', 'products']);
  // All links form one group, at the position of the last block with links.
  expect(contentViews(page, homeRules, false, 2)).toEqual(views.slice(0, 1));
});

test.each<[string, object, unknown[]]>([
  [
    'a slider shows its messages first, then one banner',
    { type: 'slider', items: [slide, strip, slide, { type: 'delivery_usp_block' }, strip] },
    [
      ['textCarousel', strip.text],
      ['textCarousel', strip.text],
      ['heroBanner', [slide, slide]],
    ],
  ],
  ['a slider can show messages only', { type: 'slider', items: [strip] }, [['textCarousel', strip.text]]],
  [
    'a campaign shows its recommendations',
    { ...campaign, dyCarousalData: carousel, image },
    [['recommendations', carousel]],
  ],
  [
    'a campaign shows its killer deals rather than its banner',
    { ...campaign, dyKDLCarousalData: carousel, json: banner },
    [['killerDeal', carousel]],
  ],
  [
    "a campaign shows its banner rather than the editor's picture",
    { ...campaign, json: banner, image },
    [['banner', banner]],
  ],
  [
    "a campaign without content shows the editor's picture",
    { ...campaign, image },
    [['promoImage', { ...campaign, image }]],
  ],
  ['a campaign without content or picture shows nothing', { ...campaign, image: { url: '' } }, []],
  ['a banner without a campaign is left out', { type: 'promo_block', json: banner }, []],
  [
    'a block with the label "Youtube video" shows the video of its frame',
    { type: 'block', label: 'Youtube video', value: 'x', body: frame },
    [['video', 'https://videos.example/embed/1?a=1&b=2']],
  ],
  [
    'a block with the label "youtube" shows its video element rather than its frame',
    { type: 'body', label: 'youtube', body: '<iframe src="a"></iframe><video src="b">' },
    [['video', 'b']],
  ],
  [
    'a video element without a URL is left out',
    { type: 'block', label: 'youtube', value: 'x', body: '<video><source src="a">' },
    [],
  ],
  [
    'a promotion with the label "youtube" shows no video',
    { type: 'promo_block', label: 'youtube', body: frame },
    [],
  ],
  ['a block with a text shows a heading', { type: 'block', value: 'New' }, [['heading', 'New']]],
  [
    'a section divider shows its text as a heading',
    { type: 'section_divider', field_section_divider_text: [{ value: 'New' }] },
    [['sectionHeading', 'New']],
  ],
  [
    'a section divider without a text is left out',
    { type: 'section_divider', field_section_divider_text: [] },
    [],
  ],
  [
    'a slider marked for the loyalty banner shows only that banner',
    { type: 'slider', items: [slide], field_promo_block_seo_text: [{ value: 'X_ORVI_BANNER' }] },
    [['loyaltyBanner']],
  ],
  [
    'a picture with a title in a row of its own is left out',
    { type: 'image_title_subtitle', parent_type: '1_row_1_col' },
    [],
  ],
  [
    'a block that only other pages show is left out',
    { type: 'title_textarea', field_body: [{ value: 'x' }] },
    [],
  ],
])('on the home page %s', (_, block, views) => expect(shown(block)).toMatchObject(views));

test('blocks keep their order, and a grid consists of its first tile and up to three blocks after it', () => {
  const magazine = { type: 'image_title_subtitle', parent_type: '1_row_2_col' };
  const list = [
    magazine,
    tile,
    campaign,
    { type: 'slider', items: [slide] },
    tile,
    bestsellers,
    tile,
    magazine,
  ];
  expect(viewsOf(list)).toMatchObject([
    { key: 'magazine 1', kind: 'magazine', block: magazine },
    { key: 'flexGrid 1', kind: 'flexGrid', blocks: list.slice(1, 5) },
    { key: 'products 1', kind: 'products', carousel: bestsellers },
    { key: 'flexGrid 2', kind: 'flexGrid', blocks: [tile, magazine] },
  ]);
});

test("recommendations replace the editors' carousels after them, or all if the page had recommendations before; killer deals replace none", () => {
  const list = [bestsellers, { ...campaign, dyCarousalData: carousel }, bestsellers];
  expect(kinds(list)).toEqual(['products', 'recommendations']);
  expect(kinds(list, true)).toEqual(['recommendations']);
  expect(kinds([bestsellers, { ...campaign, dyKDLCarousalData: carousel }, bestsellers])).toEqual([
    'products',
    'killerDeal',
    'products',
  ]);
});

test.each([
  [[links('a'), links('b'), bestsellers], ['topCategory', 'products'], 'ab'],
  [[links('a', 'b'), bestsellers, links(), links('c', 'd')], ['products', 'topCategory'], 'abcd'],
  [[links(), links()], [], ''],
])(
  'category links are shown in one group, at the position of the last block with links',
  (list, order, titles) => {
    expect(kinds(list)).toEqual(order);
    const [grid] = viewsOf(list).filter((view) => view.kind === 'topCategory');
    expect((grid?.links ?? []).map(({ title }) => title).join('')).toBe(titles);
  },
);
