import { expect, test, vi } from 'vitest';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../../sandbox/connect';
import { MARKET_CONFIG } from '../../domain/markets';
import { addMarketConfig } from '../../state/app';
import { addToBag } from '../../services/basket/add';
import { isCartLoading } from '../../state/basket/cart';
import {
  GetBagProductCarouselData,
  fetchBasketDelivery,
  getDelivery,
  getRecommendations,
} from '../../state/basket/page';
import { startWorkflows } from '../../state/engine';
import { fetchStaticTexts, getStaticTexts } from '../../state/staticTexts';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { basketWatchers } from './cart';
import { basketPageWatchers } from './page';
import { staticTextWatchers } from '../staticTexts';

startWorkflows([basketWatchers, basketPageWatchers, staticTextWatchers]);

test('the basket loads the delivery options of its products, and an empty response removes them', async () => {
  const sandbox = connectSandbox();
  store.dispatch(addMarketConfig(MARKET_CONFIG));
  store.dispatch(getSelectedStore('are'));
  const { sku } = showcase.plain;
  await addToBag(sku);
  await vi.waitFor(() => expect(isCartLoading()).toBe(false));

  store.dispatch(fetchBasketDelivery());
  await vi.waitFor(() => expect(getDelivery()).toMatchObject([{ product_sku: sku }]));

  await sandbox.overrideResponse({ path: 'applicable-shipping', body: [] });
  store.dispatch(fetchBasketDelivery());
  await vi.waitFor(() => expect(getDelivery()).toEqual([]));
});

test("the title of the recommendations in the basket comes from the shop's static texts", async () => {
  connectSandbox();
  store.dispatch(fetchStaticTexts());
  await vi.waitFor(() => expect(getStaticTexts()).toBeDefined());
  store.dispatch(GetBagProductCarouselData());
  await vi.waitFor(() => expect(getRecommendations()?.carousel.title).toBe('Complete your routine'));
});
