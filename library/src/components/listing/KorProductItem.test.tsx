import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { listedProducts } from '../../domain/listing/products';
import { store } from '../../state/store';
import { KorProductItem } from './KorProductItem';

vi.mock('react-native-safe-area-context', () => ({}));

const actions = { screen: 'Product List', openProduct() {}, openOffer() {}, addToBag() {} } as const;

function buttonOf(fields: object, isSingle: boolean) {
  const [product] = listedProducts('en')([{ sku: '1', title: 'Soap', final_price: 12, ...fields }]);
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

test.each([
  ['the last unit', { stock: 1 }, 'addtobag'],
  ['a product in shades', { stock: 1, variant: ['2', '3'] }, 'view_colors'],
  ['a product whose shades alone have a stock', { stock: 0, in_stock: true }, 'view_colors'],
  ['a sold-out product', { stock: 0 }, 'addtobag_disable'],
])('the button of %s is the same in one column and in two', (_, fields, button) => {
  expect([buttonOf(fields, true), buttonOf(fields, false)]).toEqual([button, button]);
});
