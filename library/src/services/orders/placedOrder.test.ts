import { beforeEach, expect, test, vi } from 'vitest';
import { brandTranslationsEn } from '../../../../src/dictionaries/en';
import { connectSandbox } from '../../../../sandbox/connect';
import { firstOrders } from '../../../../sandbox/gateway/orderHistory';
import { api_environments } from '../../api/environments';
import { MARKET_CONFIG } from '../../domain/markets';
import type { OrderRecord } from '../../domain/orders/order';
import { i18n, t } from '../../i18n';
import { openInAppBrowser } from '../../platform/browser';
import { answerDialog, openDialogs } from '../../platform/dialogs.web';
import { askForStoreReview } from '../../platform/storeReview';
import { addMarketConfig } from '../../state/app';
import { cardSettingsLoaded } from '../../state/payments/cards';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { fetchPlacedOrder } from './orders';
import { followUp } from './placedOrder';

vi.mock('../../platform/browser', () => ({ openInAppBrowser: vi.fn(async () => true) }));
vi.mock('../../platform/storeReview', () => ({ askForStoreReview: vi.fn(async () => true) }));

const email = 'layla@example.com';
const all = firstOrders({ id: 1, email });
const { id } = all.find(({ status, market }) => status === 'pending_payment' && market === 'bhr')!;
const opened = vi.mocked(openInAppBrowser);

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(() => {
  sandbox = connectSandbox();
  vi.clearAllMocks();
  api_environments.benefitpay = '/benefitpay/';
  i18n.translations = { en: brandTranslationsEn, ar: {} };
  i18n.locale = 'en';
  store.dispatch(addMarketConfig({ ...MARKET_CONFIG, in_app_review_delay: '1' }));
  store.dispatch(getSelectedStore('bhr'));
});

/** Gives the order a new id, since `followUp` ignores an order that it has already followed up. */
const another = (order: OrderRecord) => ({ ...order, entity_id: Math.random() });

test('an order by BenefitPay is paid on a page that opens once, unless the order has expired', async () => {
  const order = (await fetchPlacedOrder(id, email))!;
  followUp(another({ ...order, status: 'order_expired_benefitpay' }), []);
  followUp(order, []);
  followUp(order, []);
  await expect.poll(() => opened.mock.calls.length).toBe(1);
  const [[address]] = opened.mock.calls;
  expect((await fetch(address)).status).toBe(200);
  await fetch(address, { method: 'POST' });
  expect((await fetchPlacedOrder(id, email))?.status).toBe('received_in_oms');
  expect(opened).toHaveBeenCalledOnce();
});

test("if the payment page of BenefitPay can't be opened, a dialog offers to try again", async () => {
  const order = (await fetchPlacedOrder(id, email))!;
  store.dispatch(cardSettingsLoaded({ cvv_check: true, vault_enabled: true }));
  await sandbox.overrideResponse({ path: 'checkoutcomupapi/config', status: 500, times: 3 });
  followUp(another(order), []);
  await expect.poll(() => openDialogs.get()).toMatchObject([{ message: t('benefitpay_not_opened') }]);
  expect(opened).not.toHaveBeenCalled();
  const [dialog] = openDialogs.get();
  answerDialog(dialog, dialog.buttons.at(-1));
  await expect.poll(() => opened.mock.calls.length).toBe(1);
  expect(openDialogs.get()).toEqual([]);
});

test('BenefitPay gets the amount that the loyalty points have not paid', async () => {
  const order = (await fetchPlacedOrder(id, email))!;
  const extension_attributes = { ...order.extension_attributes, orvi_payment_value: 2 };
  followUp(another({ ...order, extension_attributes }), []);
  await expect.poll(() => opened.mock.calls.length).toBe(1);
  const amount = new URL(opened.mock.calls[0][0], 'http://localhost').searchParams.get('transactionAmount');
  expect(Number(amount)).toBeCloseTo(order.base_grand_total - 2, 3);
});

test('the shopper is asked to review the app at most once in fifteen days', async () => {
  const order = (await fetchPlacedOrder(id, email))!;
  const asked = vi.mocked(askForStoreReview);
  followUp(another(order), []);
  await expect.poll(() => asked.mock.calls.length).toBe(1);

  const ago = (days: number) => new Date(Date.now() - days * 24 * 60 * 60 * 1000).toISOString();
  localStorage.setItem('in_App_Review', ago(14.9));
  followUp(another(order), []);
  await new Promise((passed) => setTimeout(passed, 50));
  expect(asked).toHaveBeenCalledOnce();

  localStorage.setItem('in_App_Review', ago(15.1));
  followUp(another(order), []);
  await expect.poll(() => asked.mock.calls.length).toBe(2);
});
