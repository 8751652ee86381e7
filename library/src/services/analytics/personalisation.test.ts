import { beforeEach, expect, test, vi } from 'vitest';
import { MARKET_CONFIG } from '../../domain/markets';
import { personalisation } from '../../platform/sdk/personalisation';
import { addMarketConfig } from '../../state/app';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { callDYPageViewEvent, requestRecommendations } from './personalisation';

const said = vi.hoisted(() => [] as unknown[]);
vi.mock('../../platform/sdk/wire', () => ({
  sendEvent: (_service: string, _name: string, data: unknown) => said.push(data),
}));
beforeEach(() => {
  said.length = 0;
});

test("before the market's record has loaded no page view is sent, and recommendations wait for the record", async () => {
  callDYPageViewEvent('homepage', 'HOMEPAGE');
  expect(said).toEqual([]);

  vi.spyOn(personalisation, 'getSmartVariable').mockResolvedValue('7');
  const request = vi.spyOn(personalisation, 'sendRecommendationRequest').mockResolvedValue([]);
  const recommendations = requestRecommendations('HOME', '', 'HOMEPAGE');
  store.dispatch(addMarketConfig(MARKET_CONFIG));
  store.dispatch(getSelectedStore('kwt'));
  await recommendations;
  expect(request).toHaveBeenCalledWith('7', { type: 'HOMEPAGE', lng: 'en_KW' });
});

test('a page view has the language, the market and, for the basket but not for the checkout, the SKUs', () => {
  callDYPageViewEvent('cart', 'CART', ['100', '200']);
  callDYPageViewEvent('cart', 'CART', []);
  callDYPageViewEvent('Checkout', 'OTHER', ['100']);
  expect(said).toEqual([
    { page: 'cart', context: { type: 'CART', lng: 'en_KW', data: ['100', '200'] } },
    { page: 'cart', context: { type: 'CART', lng: 'en_KW', data: [''] } },
    { page: 'Checkout', context: { type: 'OTHER', lng: 'en_KW', data: [''] } },
  ]);
});
