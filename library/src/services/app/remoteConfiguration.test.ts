import { retryFailed } from '../../platform/retry';
import { remoteConfig } from '../../platform/sdk/remoteConfig';
import { store } from '../../state/store';
import { beforeEach, expect, test, vi } from 'vitest';
import { createSandbox } from '../../../../sandbox/app';
import { loadRemoteConfiguration } from './remoteConfiguration';
import { AppReducer } from '../../state/app';

vi.mock('../../platform/network', () => ({ onNetwork: () => undefined }));

const sandbox = createSandbox();
const dispatched: string[] = [];

beforeEach(() => {
  vi.stubGlobal('fetch', (address: string, init: RequestInit) => sandbox.request(address, init));
  dispatched.length = 0;
  const dispatch = store.dispatch;
  vi.spyOn(store, 'dispatch').mockImplementation((action) => {
    dispatched.push(action.type);
    return dispatch(action);
  });
});

const FIRST = ['ADD_MARKET_SPECIFIC_CONFIG', 'ADD_ORVI_PHONE_CODE_LIST', 'FETCH_BV_CONFIG', 'ADD_BV_CONFIG'];
const LATER = ['ADD_DY_FONTS', 'ADD_MARKET_LIST', 'ADD_MARKET_CONFIG', 'ADD_TRANSLATIONS'];

test('the parts of the remote configuration are stored in a fixed order', async () => {
  await loadRemoteConfiguration();
  expect(dispatched).toEqual([...FIRST, ...LATER, 'ADD_CART_APPLIED_PROMO_VISIBILITY']);
  const { MARKET_CONFIG, bv_config, marketList } = AppReducer();
  expect(MARKET_CONFIG.are?.currencyDecimal).toBe(2);
  expect(bv_config.is_bazaarvoice_enabled).toBe(MARKET_CONFIG.are?.BazarVoiceEnable ? 1 : 0);
  expect(marketList.length).toBeGreaterThan(5);
});

test('a remote configuration that has failed to load is requested again', async () => {
  vi.spyOn(remoteConfig, 'fetchAndActivate').mockRejectedValueOnce(new Error('Network request failed'));
  await loadRemoteConfiguration();
  expect(dispatched).toEqual([]);
  retryFailed();
  await vi.waitFor(() => expect(dispatched).toContain('ADD_CART_APPLIED_PROMO_VISIBILITY'));
});

test('a missing parameter ends the update, and only the parts before it are stored', async () => {
  const getValue = remoteConfig.getValue;
  vi.spyOn(remoteConfig, 'getValue').mockImplementation((name) =>
    getValue(name === 'fonts_dy' ? 'no such parameter' : name),
  );
  await loadRemoteConfiguration();
  expect(dispatched).toEqual(FIRST);
});
