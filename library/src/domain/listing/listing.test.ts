import { expect, test } from 'vitest';
import {
  chipsOf,
  clearFilters,
  colourOf,
  mergedFacets,
  departmentsOf,
  selectDepartment,
  indexChipsOf,
  kindOf,
  keepForRefresh,
  toggleOption,
  type Facet,
  type Selection,
} from './facets';
import { listedProducts } from './products';
import {
  getRange,
  conditionOf,
  indexFacets,
  brandConditionOf,
  searchQueries,
  searchSettings,
} from './searchIndex';
import { getConvertedPrice, listingAnswer, queryOf } from './service';

test.each([
  [0, 5, 0, 5],
  [5, 5, 0, 5],
  [5.01, 5, 5, 10],
  [15, 5, 10, 15],
  [6, 2.5, 5, 7.5],
  [0.3, 0.1, 0.2, 0.3],
])('the price %d, with ranges %d wide, belongs to the range from %d to %d', (price, width, start, end) => {
  const range = getRange(price, width);
  expect(range.start).toBeCloseTo(start);
  expect(range.end).toBeCloseTo(end);
});

test.each([
  ['AED 1,000 - AED 1,050.5', 'AED 1000.00 - AED 1050.50'],
  ['Under AED 50', 'Under AED 50.00'],
  ['1,000 د٠إ - 2,000 د٠إ', '1000.00 د٠إ - 2000.00 د٠إ'],
  ['Any price', 'Any price'],
])('amounts in the label of a price range get two decimals: "%s" becomes "%s"', (label, written) =>
  expect(getConvertedPrice(label, 2)).toBe(written),
);

const option = (key: string, count = 1) => ({ key, label: key.toUpperCase(), count });
const brand: Facet = {
  key: 'brand',
  label: 'Brand',
  name: 'Brand',
  kind: 'plain',
  options: [option('a'), option('b', 0)],
};
const scent: Facet = { ...brand, key: 'scent' };
const price: Facet = { ...brand, key: 'price', kind: 'price' };
const shelf: Facet = { ...brand, key: 'category', kind: 'category' };

test('selecting options sets the query and the chips, a price range replaces another, and clearing keeps categories', () => {
  const facets = [brand, scent, price, shelf];
  const taps: [Facet, string][] = [
    [brand, 'a'],
    [scent, 'a'],
    [price, 'a'],
    [price, 'b'],
    [shelf, 'a'],
    [brand, 'b'],
    [scent, 'a'],
  ];
  let chosen: Selection = { options: {}, sort: 'new&old' };
  for (const [facet, key] of taps) chosen = toggleOption(chosen, facet, key);
  expect(chosen).toEqual({
    options: { brand: ['a', 'b'], price: ['b'], category: ['a'] },
    sort: 'new&old',
  });
  expect(queryOf(chosen, 24, 48)).toBe(
    '?f[0]=price:b&f[1]=category:a&f[2]=brand:a&f[3]=brand:b&sort=new%26old&limit=24,48',
  );
  expect(chipsOf(facets, chosen)).toEqual([{ facet: 'brand', option: 'a', label: 'A' }]);
  expect(indexChipsOf([brand], chosen, 'All').map(({ option }) => option)).toEqual(['a', 'b']);
  expect(clearFilters(chosen, facets)).toEqual({ options: { category: ['a'] }, sort: 'new&old' });
});

test.each([
  [undefined, { options: {} }],
  ['results', { options: {}, sort: 'new' }],
  ['brand', { options: { final_price: ['0:10'] }, sort: 'new' }],
] as const)('refreshing a list of the kind "%s" keeps this part of the selection: %j', (kind, kept) => {
  expect(keepForRefresh({ options: { final_price: ['0:10'], attr_size: ['S'] }, sort: 'new' }, kind)).toEqual(
    kept,
  );
});

test('a banner without a picture is left out', () => {
  expect(listingAnswer({ total: 1, banner: { url: '', width: 800, height: 900 } })).not.toHaveProperty(
    'banner',
  );
});

test.each([
  ['Red', 'Red', 'red'],
  ['Dark Red', 'Dark Red', 'red'],
  ['Red,#d01010', 'Red', '#d01010'],
  ['Beige,#f5f5dc', 'Beige', '#f5f5dc'],
  ['أحمر,red', 'أحمر', 'red'],
  ['12', 'Red', 'red'],
  ['أحمر', 'أحمر', undefined],
])('the swatch of the option "%s" with the label "%s" has the colour "%s"', (key, label, colour) =>
  expect(colourOf({ key, label, count: 1 })).toBe(colour),
);

test('a filter lists the options of the latest response, then the selected ones that this response lacks', () => {
  const known = { ...brand, options: [option('a', 2), option('b', 1), option('c', 3), option('d', 1)] };
  const latest = { ...brand, options: [option('c', 3), option('e', 2), option('a', 1)] };
  const [{ options }] = mergedFacets([known], [latest], { options: { brand: ['b'] } });
  expect(options.map(({ key, count }) => `${key}${count}`)).toEqual(['c3', 'e2', 'a1', 'b0']);
  expect(options[0]).toBe(known.options[2]);
});

test.each([
  ['category_facet_plp', 'category'],
  ['plp_category_facet', 'category'],
  ['field_category.lvl1', 'category'],
  ['super_category', 'department'],
  ['attr_fragrance_category', 'plain'],
])('%s is a filter of the kind "%s"', (key, kind) => expect(kindOf(key)).toBe(kind));

test.each(['ANA-MARIS-LUNE', 'ANA MARIS LUNE', 'Ana Maris-Lune'])(
  'a search for the brand "%s" also finds its name with a blank and a hyphen, and the condition stays short',
  (name) => {
    expect(brandConditionOf(name).toUpperCase()).toContain('"ANA MARIS-LUNE"');
    expect(brandConditionOf('-'.repeat(99)).length).toBeLessThan(10_000);
  },
);

test('quotes and backslashes in a name are escaped in a search condition', () => {
  expect(conditionOf('attr_brand', 'L"O\\R')).toBe(String.raw`(attr_brand:"L\"O\\R")`);
});

const soap = { sku: 'S', title: 'Soap', final_price: 185 };

test.each<[string, 'service' | 'index', object]>([
  [
    'the listing service',
    'service',
    {
      title: 'Soap',
      labels: [{ text: 'New', image: 'new.png' }],
      in_stock: 1,
      medias: { images: [{ url: '' }, { url: 'soap.png' }] },
      media: [{ url: 'other.png' }],
    },
  ],
  [
    'the search index',
    'index',
    {
      title: 'Soap',
      product_labels: [{ image: { url: 'new.png', title: 'New' } }],
      labels: [],
      stock: 3,
      media: [{ url: 'soap.png' }],
    },
  ],
  [
    'the bilingual search index',
    'index',
    {
      title: { en: 'Soap', ar: 'صابون' },
      final_price: { en: '1,005.5', ar: 1 },
      product_labels: { en: [{ image: { url: 'new.png', title: 'New' } }] },
      stock: '3',
      media: [{ url: 'soap.png' }],
    },
  ],
])('a product from %s is read as the same record', (_, source, given) => {
  const [read] = listedProducts(
    'en',
    source,
  )([
    { sku: 'S', final_price: '1,005.5', original_price: 0, ...given },
    { sku: 'no price', title: 'Soap' },
    null,
  ]);
  expect(read).toMatchObject({
    title: 'Soap',
    final_price: 1005.5,
    original_price: 1005.5,
    labels: [{ text: 'New', image: 'new.png' }],
    offers: [],
    isAvailable: true,
    image: 'soap.png',
  });
});

test.each([
  ['index', 200, 185, 8],
  ['index', 4, 3.7, 8],
  ['index', 30, 19.99, 33],
  ['index', 185, 185, 0],
  ['service', 200, 185, 0],
] as const)('in the %s, a product reduced from %d to %d saves %d percent', (source, before, now, saving) => {
  const offer = { ...soap, original_price: before, final_price: now };
  expect(listedProducts('en', source)([offer])[0].saving).toBe(saving);
});

const settings = searchSettings({
  application_id: 'A',
  api_key: 'K',
  indexName: 'products',
  filters: {
    departments: { identifier: 'field_category', label: 'Category' },
    sizes: { identifier: 'attr_size', label: 'Size' },
    delivery: {
      identifier: 'attr_delivery_ways',
      label: 'Delivery',
      facet_values: { fast: 'Today, by 9 pm' },
    },
  },
})!;
const [lvl0, lvl1] = ['field_category.lvl0', 'field_category.lvl1'];

test('departments list their categories, only one is selected at a time, and no filter reduces its own counts', () => {
  const facets = indexFacets(
    settings,
    {
      [lvl0]: { 'Hair Care': 3, Hair: 2, All: 5, 'Make Up': 2 },
      [lvl1]: { 'Make Up > Lips': 1, 'Hair Care > Wash': 3, 'Make Up > Eyes': 1 },
    },
    () => '',
  );
  const nothing: Selection = { options: { attr_size: ['S'] } };
  const shown = departmentsOf(facets, nothing, 'All').map(({ label, categories }) =>
    [label, ...categories.map((category) => category.label)].join(),
  );
  expect(shown).toEqual(['All', 'Hair Care,Wash', 'Hair', 'Make Up,Eyes,Lips']);

  const inHair = selectDepartment(nothing, { facet: lvl0, option: 'Hair' });
  const inLips = selectDepartment(inHair, { facet: lvl1, option: 'Make Up > Lips' });
  expect(inLips.options).toEqual({ attr_size: ['S'], [lvl1]: ['Make Up > Lips'] });
  expect(indexChipsOf(facets, inLips, 'All').map(({ label }) => label)).toEqual(['Lips']);
  expect(indexChipsOf(facets, selectDepartment(inLips, { facet: lvl0, option: 'All' }), 'All')).toEqual([]);
  expect(selectDepartment(inLips)).toEqual(nothing);

  const [products, ...counts] = searchQueries(settings, { query: 'rose', filters: '' }, inLips, 0, 24);
  expect(products).toMatchObject({
    query: 'rose',
    filters: 'stock>0',
    facets: [lvl0, lvl1, 'attr_size', 'attr_delivery_ways'],
  });
  expect(counts).toMatchObject([
    { facets: ['attr_size'], facetFilters: [[`${lvl1}:Make Up > Lips`]] },
    { facets: [lvl0, lvl1], facetFilters: [['attr_size:S']] },
  ]);
});

test('prices are filtered by the English attribute, even if the settings name the Arabic one', () => {
  const price = { identifier: 'final_price.ar', label: 'السعر' };
  const arabic = searchSettings({ application_id: 'A', api_key: 'K', filters: { price } })!;
  const [facet] = indexFacets(arabic, { 'final_price.en': { 12: 1 } }, () => '');
  const ticked = toggleOption({ options: {} }, facet, facet.options[0].key);
  expect(searchQueries(arabic, { filters: '' }, ticked, 0, 24)[0]).toMatchObject({
    facets: ['final_price.en'],
    numericFilters: ['final_price.en > 10', 'final_price.en <= 15'],
  });
});

test('sizes are grouped by their kind', () => {
  const counts = { attr_size: { 'Bands|32': 1, 'Cups|A': 1, 'Bands|34': 1, '50 ml': 1 } };
  const sizes = indexFacets(settings, counts, () => '').find(({ kind }) => kind === 'size')!;
  expect(sizes.options.map(({ group, label }) => [group, label])).toEqual([
    ['Bands', '32'],
    ['Bands', '34'],
    ['Cups', 'A'],
    [undefined, '50 ml'],
  ]);
});

test('a delivery option has its key as the label, and its row shows the text of the settings up to the comma', () => {
  const facets = indexFacets(settings, { attr_delivery_ways: { fast: 2 } }, () => '');
  const { options } = facets.find(({ kind }) => kind === 'delivery')!;
  expect(options).toEqual([{ key: 'fast', label: 'fast', text: 'Today', count: 2 }]);
});
