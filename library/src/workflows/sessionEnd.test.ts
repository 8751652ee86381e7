import { beforeEach, expect, test, vi } from 'vitest';
import { showcase } from '../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../sandbox/connect';
import { MARKET_CONFIG } from '../domain/markets';
import { loadDictionary } from '../services/loyalty/dictionaries';
import { loadStatistics } from '../services/reviews/reading';
import { findStores } from '../services/stores';
import { getPlaces, selectAreaList } from '../state/addresses';
import { addBvConfig, addMarketConfig, getBazaarVoiceDrupalConfigs } from '../state/app';
import { startWorkflows } from '../state/engine';
import { GetDiscoverData, getHomeBlocks } from '../state/home';
import { fetchPLP, getListing } from '../state/listing';
import { getDictionary } from '../state/loyalty/programme';
import {
  getPostpayConfig,
  getTabbyConfig,
  initPostpayConfig,
  initTabbyConfig,
} from '../state/payments/payLater';
import { fetchProductDetails, getProduct } from '../state/product';
import { GetBVConfig } from '../state/reviews/settings';
import { ratingOf } from '../state/reviews/statistics';
import { getSelectedStore } from '../state/selection';
import { doLogout } from '../state/session';
import { GetCategoryAllData, getCategoryTree } from '../state/shop';
import { fetchStaticTexts, getStaticTexts } from '../state/staticTexts';
import { store } from '../state/store';
import { getStores } from '../state/stores';
import { homeWatchers } from './home';
import { otherWatchers } from './others';

startWorkflows([homeWatchers, ...otherWatchers]);
const { dispatch } = store;

beforeEach(() => {
  connectSandbox();
  dispatch(addMarketConfig(MARKET_CONFIG));
  dispatch(addBvConfig({ base_url: 'http://localhost/reviews' }));
  dispatch(getSelectedStore('are'));
});

const { sku } = showcase.reviewed;
const ratio = 'TKR_CASHBACK_ACCRUAL_RATIO';
const source = { url: '/rest/v1/category/1203/product-list' };

// Pages stay open when a session ends, and most of them load their data only once.
test.each<[string, () => unknown, () => unknown]>([
  [
    'the blocks of the home page',
    () => dispatch(GetDiscoverData({ locale: 'en' })),
    () => getHomeBlocks()[0],
  ],
  ['the categories', () => dispatch(GetCategoryAllData('en')), () => getCategoryTree()[0]],
  [
    'the products of a list',
    () => dispatch(fetchPLP({ id: 'a', source })),
    () => getListing('a')()?.products[0],
  ],
  [
    'the details of a product',
    () => dispatch(fetchProductDetails({ productSKU: sku })),
    () => getProduct(sku)()?.detail,
  ],
  ['its ratings', () => loadStatistics(sku), ratingOf(sku)],
  ['the review settings', () => dispatch(GetBVConfig()), () => getBazaarVoiceDrupalConfigs().basic],
  ['the ratios of the loyalty programme', () => loadDictionary(ratio), getDictionary(ratio)],
  ['the settings of Tabby', () => dispatch(initTabbyConfig()), () => getTabbyConfig().merchant_code],
  ['the settings of Postpay', () => dispatch(initPostpayConfig()), () => getPostpayConfig().merchant_id],
  ['the stores', () => findStores(), getStores],
  ['the delivery areas', () => dispatch(selectAreaList({ countryCode: 'AE' })), () => getPlaces()],
  ['the titles of recommendations', () => dispatch(fetchStaticTexts()), getStaticTexts],
])('when a session ends, %s are loaded to the end, and stay', async (_, load, read) => {
  load();
  dispatch(doLogout());
  await vi.waitFor(() => expect(read()).toBeTruthy());
  const loaded = read();
  dispatch(doLogout());
  expect(read()).toBe(loaded);
});
