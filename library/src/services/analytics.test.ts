import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { i18n } from '../i18n';
import { AnalyticsTracker } from './analytics';

const logged = vi.hoisted(() => [] as unknown[]);
vi.mock('../platform/sdk/wire', () => ({
  tell: (_service: string, _name: string, data: unknown) => logged.push(data),
}));

beforeEach(() => {
  logged.length = 0;
});
afterEach(() => {
  i18n.locale = 'en';
});

test('values stand under their names', () => {
  AnalyticsTracker.trackButtonClicked('Basket', 'Continue to Checkout', 'button', '13', 'a');
  expect(logged).toEqual([
    {
      event: 'button_clicked',
      parameters: {
        screen_name: 'Basket',
        button_copy: 'Continue to Checkout',
        button_type: 'button',
        button_id: '13',
        ab_variant: 'a',
      },
    },
  ]);
});

test('a screen is reported with the language', () => {
  i18n.locale = 'ar';
  AnalyticsTracker.trackScreenView('My Account');
  expect(logged).toMatchObject([
    { event: 'screen_view', parameters: { screen_name: 'AR-My Account', screen_class: 'MyAccount' } },
  ]);
});

test('an event that says nothing is not sent, and a broken record disturbs nobody', () => {
  AnalyticsTracker.trackNullSearchResults('', 'Search List');
  AnalyticsTracker.trackViewItemList([], 'PLP', 'AED', 'Product List');
  AnalyticsTracker.trackViewItem(JSON.parse('null'), 'AED');
  expect(logged).toEqual([]);
});
