import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { mount } from '../../../../scripts/mount';
import type { PrimaryButton } from '../../components/buttons/PrimaryButton';
import type { KorLoader } from '../../components/notices/KorLoader';
import { productDetail } from '../../domain/product/detail';
import { addingEnded, addingStarted } from '../../state/basket/cart';
import { orderingChanged } from '../../state/checkout';
import { store } from '../../state/store';
import { Purchase } from './Purchase';

const page = vi.hoisted(() => ({ isCovered: false, isButtonBusy: false, add() {} }));
vi.mock('react-native-safe-area-context', () => ({}));
vi.mock('../../components/notices/KorLoader', () => ({
  KorLoader({ loading }: ComponentProps<typeof KorLoader>) {
    page.isCovered = !!loading;
    return null;
  },
}));
vi.mock('../../components/buttons/PrimaryButton', () => ({
  PrimaryButton({ isBusy, onPress }: ComponentProps<typeof PrimaryButton>) {
    Object.assign(page, { isButtonBusy: !!isBusy, add: onPress });
    return null;
  },
}));
vi.mock('../../services/basket/add', () => ({
  addToBag(sku: string) {
    store.dispatch(addingStarted(sku));
    return new Promise(() => {});
  },
}));

const product = productDetail({ sku: '1', title: 'Soap', final_price: 12, stock: 5, in_stock: true })!;
const shows = (shown: Partial<typeof page>) => vi.waitFor(() => expect(page).toMatchObject(shown));

beforeEach(async () => {
  page.isCovered = true; // Until it has been drawn.
  const ignore = () => {};
  mount(
    <Provider store={store}>
      <Purchase
        product={product}
        variant={product}
        openOfferPage={ignore}
        onQuantity={ignore}
        onAdded={ignore}
      />
    </Provider>,
  );
  await shows({ isCovered: false, isButtonBusy: false });
});

test('the button of a product page is busy while the product is still being added from a list', async () => {
  store.dispatch(addingStarted('1'));
  await shows({ isCovered: false, isButtonBusy: true });
  store.dispatch(addingEnded('1'));
  await shows({ isButtonBusy: false });
});

test('an addition covers the page, but only its button is busy while it waits for an order', async () => {
  store.dispatch(orderingChanged(true));
  page.add();
  await shows({ isCovered: false, isButtonBusy: true });
  store.dispatch(orderingChanged(false));
  await shows({ isCovered: true });
});
