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
  ['the last unit', 'index', { stock: 1 }, 'addtobag'],
  ['a found product, whatever its flag says', 'index', { stock: 3, in_stock: 0 }, 'addtobag'],
  ['a product in shades', 'index', { stock: 1, variant: ['2', '3'] }, 'view_colors'],
  ['a product whose shades alone have a stock', 'service', { stock: 0, in_stock: true }, 'view_colors'],
  ['a sold-out product that is found', 'index', { stock: 0 }, 'addtobag_disable'],
  ['a sold-out product', 'service', { stock: 3, in_stock: false }, 'addtobag_disable'],
  ['a product with an empty flag', 'service', { stock: 3, in_stock: '' }, 'addtobag_disable'],
  ['a product without the flag', 'service', { stock: 3, in_stock: null }, 'addtobag_disable'],
])('the button of %s is the same in one column and in two', (_, source, fields, button) => {
  expect([true, false].map((isSingle) => buttonOf(source, fields, isSingle))).toEqual([button, button]);
});
