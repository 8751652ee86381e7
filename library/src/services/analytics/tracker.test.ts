import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { i18n } from '../../i18n';
import { AnalyticsTracker } from './tracker';

const logged = vi.hoisted(() => [] as unknown[]);
vi.mock('../../platform/sdk/wire', () => ({
  sendEvent: (_service: string, _name: string, data: unknown) => logged.push(data),
}));

const { translations } = i18n;
beforeEach(() => {
  logged.length = 0;
});
afterEach(() => {
  Object.assign(i18n, { locale: 'en', translations });
});

test('the arguments of an event are sent under the names of its parameters', () => {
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

test('a screen view names the language of the app, and a purchase has its payment method in English', () => {
  i18n.locale = 'ar';
  i18n.translations = { en: { apple_pay: 'Apple Pay' }, ar: { apple_pay: 'أبل باي' } };
  AnalyticsTracker.trackScreenView('My Account');
  AnalyticsTracker.trackPurchase(
    [{ sku: '1', qty: 1, price: 5, itemData: {} }],
    { base_grand_total: 5, payment: { method: 'checkout_com_applepay' } },
    'AED',
    undefined,
    undefined,
    undefined,
    'Order Confirmation',
  );
  expect(logged).toMatchObject([
    { event: 'screen_view', parameters: { screen_name: 'AR-My Account', screen_class: 'MyAccount' } },
    { event: 'purchase', parameters: { payment_method: 'Apple Pay', first_time_transaction: 'false' } },
  ]);
});

test('an event without content is not sent, and a broken record throws no error', () => {
  AnalyticsTracker.trackNullSearchResults('', 'Search List');
  AnalyticsTracker.trackViewItemList([], 'PLP', 'AED', 'Product List');
  AnalyticsTracker.trackViewItem(JSON.parse('null'), 'AED');
  expect(logged).toEqual([]);
});
