import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { productDetail } from '../../domain/product/detail';
import { addingEnded, addingStarted } from '../../state/basket/cart';
import { store } from '../../state/store';
import { Purchase } from './Purchase';

vi.mock('react-native-safe-area-context', () => ({}));

const product = productDetail({ sku: '1', title: 'Soap', final_price: 12, stock: 5, in_stock: true })!;

const isBusy = () => {
  const page = renderToStaticMarkup(
    <Provider store={store}>
      <Purchase
        product={product}
        variant={product}
        openOfferPage={() => {}}
        onQuantity={() => {}}
        onAdded={() => {}}
      />
    </Provider>,
  );
  return /<[^>]*brsd_button_brsd_pdp_korimagebutton_text[^>]*>/.exec(page)![0].includes('aria-busy="true"');
};

test('the button of a product page is busy while the product is still being added from a list', () => {
  store.dispatch(addingStarted('1'));
  expect(isBusy()).toBe(true);
  store.dispatch(addingEnded('1'));
  expect(isBusy()).toBe(false);
});
