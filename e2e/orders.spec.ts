import type { MarketCode } from 'brisalde/domain/markets';
import { firstOrders } from '../sandbox/gateway/orderHistory';
import { marketRecord } from '../sandbox/markets';
import { openApp, expect, layla, pauseBetweenPresses, test, texts, type Page } from './app';
import { openCheckout } from './openCheckout';

type Language = 'en' | 'ar';

const placed = firstOrders({ id: 1, email: layla });
const orderThatIs = (status: string, market: MarketCode = 'are') =>
  placed.find((order) => order.status === status && order.market === market)!;

function front(page: Page, language: Language = 'en') {
  const t = texts[language];
  const seen = (id: string) => page.getByTestId(id).filter({ visible: true });
  return {
    t,
    field: page.getByRole('textbox', { name: t.search_by_products }),
    rows: page.getByTestId('brsd_myorders_flatlist_component').getByRole('article'),
    total: seen('brsd_korordersummery_total'),
    reached: page
      .locator('[data-testid^=brsd_kororderstatus]:not([aria-hidden=true] *)')
      .filter({ visible: true }),
    invoice: page.getByRole('button', { name: t.download_invoice }),
    tryAgain: page.getByRole('button', { name: t.try_again }).filter({ visible: true }),
    back: page.getByRole('button', { name: t.go_back, exact: true }).filter({ visible: true }),
    text: (text: string) => page.getByText(text, { exact: true }).filter({ visible: true }),
    dialog: page.getByRole('alertdialog'),
    async openOrders() {
      await page.getByRole('tab', { name: t.myMirel }).click();
      await page.getByText(t.my_Orders, { exact: true }).click();
    },
    async open({ number }: { number: string }) {
      await page.getByRole('textbox', { name: t.search_by_products }).fill(number);
      await page.getByRole('link').filter({ hasText: number }).click();
    },
  };
}

for (const [language, market] of [
  ['en', 'are'],
  ['ar', 'kwt'],
] as const) {
  test(`orders can be filtered and searched, and their pages show status, total and invoice: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const { t, rows, total, reached, invoice, back, text, dialog, openOrders, open } = front(page, language);
    const { currencyDecimal } = marketRecord(market, '');
    await openApp(page, { market, language, slices: await sandbox.signIn() });
    await openOrders();

    await page.getByTestId('brsd_myorders_kordropdown_component').click();
    await page.getByRole('radio', { name: t.return_state, exact: true }).click();
    await expect(rows).toHaveCount(2);
    await pauseBetweenPresses(page);
    await page.getByTestId('brsd_myorders_kordropdown_component').click();
    await page.getByRole('radio', { name: t.all_orders, exact: true }).click();

    const states: [status: string, steps: number, said: string][] = [
      ['pending_payment', 1, t.benefitPayMOD_Status],
      ['dispatched', 2, t.expected_delivery_within],
      ['order_expired_benefitpay', 1, t.benefitpayCancel],
      ['partial_refund', 3, t.cancelled_items],
      ['collected_by_customer', 3, t.collection_by],
    ];
    for (const [status, steps, words] of states) {
      const order = orderThatIs(status, market);
      await open(order);
      await expect(total).toContainText(order.total.toFixed(currencyDecimal));
      await expect(reached).toHaveCount(steps);
      await expect(text(words)).toBeVisible();
      if (status === 'collected_by_customer') break;
      await expect(invoice).toBeHidden();
      await pauseBetweenPresses(page);
      await back.click();
      await pauseBetweenPresses(page);
    }

    const download = page.waitForEvent('download');
    await invoice.click();
    expect((await download).suggestedFilename()).toBe(
      `${orderThatIs('collected_by_customer', market).number}.pdf`,
    );
    await expect(dialog).toContainText(t.invoice_download_success);
  });
}

test('the link to the cancelled items of an order opens the order and scrolls to them', async ({
  page,
  sandbox,
}) => {
  const { t, field, rows, text, openOrders } = front(page);
  await openApp(page, { slices: await sandbox.signIn() });
  await openOrders();
  await field.fill(orderThatIs('complete_refund').number);
  await expect(rows).toHaveCount(1);
  await rows.getByRole('link').last().click();
  const cancelled = text(t.cancelled_items);
  await expect(cancelled).toBeInViewport();
  const belowTop = () =>
    cancelled.evaluate((heading) => {
      let scroller = heading.parentElement!;
      while (getComputedStyle(scroller).overflowY !== 'auto') scroller = scroller.parentElement!;
      return Math.round(heading.getBoundingClientRect().top - scroller.getBoundingClientRect().top);
    });
  await expect.poll(belowTop).toBe(100);
});

test('orders that fail to load can be loaded again, and an empty list links to the home page', async ({
  page,
  sandbox,
}) => {
  const { t, rows, tryAgain, text, openOrders } = front(page);
  await sandbox.overrideResponse({ path: 'pageSize\\]=10', status: 500, times: 1 });
  await sandbox.overrideResponse({ path: 'pageSize\\]=10', body: { items: [], total_count: 0 } });
  await openApp(page, { slices: await sandbox.signIn() });
  await openOrders();
  await expect(tryAgain).toBeVisible();
  await expect(text(t.you_have_no_order_to_display)).toBeHidden();
  await tryAgain.click();
  await expect(text(t.you_have_no_order_to_display)).toBeVisible();
  await expect(rows).toHaveCount(0);
  await text(t.go_shopping).click();
  await sandbox.expectRoute('Discover');
});

test('a search in the orders also loads older ones, and shows a message if none matches', async ({
  page,
  sandbox,
}) => {
  const { t, field, rows, tryAgain, text, openOrders } = front(page);
  const oldest = placed.find(({ market }) => market === 'are')!;
  await sandbox.overrideResponse({ path: 'currentPage\\]=2', status: 500 });
  await sandbox.overrideResponse({ path: 'currentPage\\]=3', delay: 1500 });
  await openApp(page, { slices: await sandbox.signIn() });
  await openOrders();
  await field.fill(oldest.number);
  await expect(rows).toHaveCount(0);
  await sandbox.clearFaults();
  await tryAgain.click();
  await expect(rows).toHaveCount(1);
  await field.fill('nobody sells this');
  await expect(text(t.noresults_message)).toBeVisible();
});

test('an order that is delivered while its page is open has its invoice after a refresh', async ({
  page,
  sandbox,
}) => {
  const { invoice, openOrders, open } = front(page);
  await openApp(page, { slices: await sandbox.signIn() });
  await openOrders();
  const answers = [/\/orders\/\d+\//, /isExist/].map((url) => page.waitForResponse(url));
  await open(orderThatIs('dispatched'));
  const [record] = await Promise.all(answers.map(async (answer) => (await answer).json() as Promise<object>));
  await sandbox.overrideResponse({ path: '/orders/', body: { ...record, status: 'delivered' } });
  await sandbox.overrideResponse({ path: 'isExist', body: true });
  await page.getByRole('button', { name: 'Refresh' }).last().press('Enter');
  await expect(invoice).toBeVisible();
});

test('the page of an order shows the data of the list if its own requests fail', async ({
  page,
  sandbox,
}) => {
  const { t, total, invoice, dialog, openOrders, open } = front(page);
  const order = orderThatIs('delivered');
  await sandbox.overrideResponse({ path: '/orders/|exclude-linked|payment-methods|address-', status: 500 });
  await sandbox.overrideResponse({ path: 'user/invoice', status: 500, times: 1 });
  await openApp(page, { slices: await sandbox.signIn() });
  await openOrders();
  await open(order);
  await expect(total).toContainText(order.total.toFixed(2));
  await expect(page.getByText(order.lines[0].name.en).filter({ visible: true })).toBeVisible();

  await invoice.click();
  await expect(dialog).toContainText(t.something_went_wrong);
  await dialog.getByRole('button').click();
  const download = page.waitForEvent('download');
  await pauseBetweenPresses(page);
  await invoice.click();
  await download;
});

for (const [language, market] of [
  ['en', 'are'],
  ['ar', 'kwt'],
] as const) {
  test(`an order confirmation can be loaded again, and closing it keeps the new basket: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const { total, back, tryAgain, text } = front(page, language);
    const { currencyDecimal } = marketRecord(market, '');
    const { t, button, cash, complete } = await openCheckout(page, sandbox, {
      market,
      language,
      isCustomer: true,
    });
    await cash.click();
    await expect(complete).toBeEnabled();
    await sandbox.overrideResponse({ path: '/V1/orders/', status: 503, times: 1 });
    await complete.click();

    await expect(text(t.order_placed_unseen)).toBeVisible();
    await tryAgain.click();
    const [order] = await sandbox.orders();
    await expect(total).toContainText(order.total.toFixed(currencyDecimal));
    await expect(text(order.number)).toBeVisible();
    await page.getByTestId('OrderConfirmationAccordion').click();
    await expect(text(t.home_delivery)).toBeVisible();

    const basket = page.getByRole('tab', { name: t.basket });
    await page
      .getByRole('link')
      .filter({ visible: true, has: page.locator('img') })
      .last()
      .click();
    await button(t.add).click();
    await expect(
      page.getByTestId('brsd_korprimaryheader_quantity_text').filter({ visible: true }),
    ).toHaveText('1');
    await back.click();
    await pauseBetweenPresses(page);
    // The phone's back button does the same as the button on the page.
    await (language === 'en' ? button(t.continue_shopping).click() : page.goBack());
    await sandbox.expectRoute('Discover');
    await expect(basket).toContainText('1');
  });
}

test('an order by BenefitPay is paid on a separate page after it has been placed', async ({
  page,
  sandbox,
}) => {
  const { t, button, radio } = await openCheckout(page, sandbox, { market: 'bhr' });
  await radio(/Benefit ?Pay/).click();
  await expect(button(t.continue_benefitpay)).toBeEnabled();
  const opened = page.context().waitForEvent('page');
  await button(t.continue_benefitpay).click();
  await expect(page.getByText(t.benefitpayStatus_Info)).toBeVisible();
  const payment = await opened;
  await payment.getByRole('button', { name: 'Pay' }).click();
  await expect(payment.getByText('Paid')).toBeVisible();
  await page.getByTestId('OrderConfirmationAccordion').click();
  // The app has its own name for the method. In the shop's list it is "Benefit Pay".
  await expect(page.getByTestId('brsd_orderconf_confimation_payment_method_right_label')).toHaveText(
    t.benefitpay_title,
  );
});
