import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { listedProducts } from '../../domain/listing/products';
import { store } from '../../state/store';
import { KorProductItem } from './KorProductItem';

vi.mock('react-native-safe-area-context', () => ({}));

const actions = { screen: 'Product List', openProduct() {}, openOffer() {}, addToBag() {} } as const;

type Source = Parameters<typeof listedProducts>[1];

function buttonOf(source: Source, fields: object, isSingle: boolean) {
  const [product] = listedProducts('en', source)([{ sku: '1', title: 'Soap', final_price: 12, ...fields }]);
  const tile = (
    <KorProductItem
      {...actions}
      product={product}
      index={0}
      isSingle={isSingle}
      hasRatings={false}
      noteRoom={0}
    />
  );
  const page = renderToStaticMarkup(<Provider store={store}>{tile}</Provider>);
  return /brsd_button_brsd_(\w+)_0/.exec(page)?.[1];
}

test.each<[string, Source, object, string]>([
  ['"Add" for the last unit', 'index', { stock: 1 }, 'addtobag'],
  ['"Add" for a search result whose in_stock is 0', 'index', { stock: 3, in_stock: 0 }, 'addtobag'],
  ['a button to its shades if it has several', 'index', { stock: 1, variant: ['2', '3'] }, 'view_colors'],
  ['a button to its shades if only they have stock', 'service', { stock: 0, in_stock: true }, 'view_colors'],
  ['a disabled button if a search result has no stock', 'index', { stock: 0 }, 'addtobag_disable'],
  ['a disabled button if in_stock is false', 'service', { stock: 3, in_stock: false }, 'addtobag_disable'],
  ['a disabled button if in_stock is empty', 'service', { stock: 3, in_stock: '' }, 'addtobag_disable'],
  ['a disabled button if in_stock is null', 'service', { stock: 3, in_stock: null }, 'addtobag_disable'],
])('a product tile shows %s, in one column and in two', (_, source, fields, button) => {
  expect([true, false].map((isSingle) => buttonOf(source, fields, isSingle))).toEqual([button, button]);
});
