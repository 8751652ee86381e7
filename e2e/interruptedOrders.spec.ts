import { methodOfType } from 'brisalde/domain/payments/methods';
import { expect, layla, holdRequests, test } from './app';
import {
  pressOnPaymentPage,
  cardWithConfirmation,
  expectOrder,
  noor,
  openCheckout,
  paymentPage,
  typeCard,
  type Sandbox,
} from './openCheckout';

/** Whether the app has sent a request to this address, apart from its first `known` requests. */
const isRequested = async (sandbox: Sandbox, address: RegExp, known = 0) =>
  (await sandbox.requests()).slice(known).some(({ path }) => address.test(path));

for (const isRefused of [false, true]) {
  test(`a shopper who goes back while an order is being sent is told that it ${isRefused ? 'was refused' : 'was placed'}`, async ({
    page,
    sandbox,
  }) => {
    const { t, button, cash, complete, total } = await openCheckout(page, sandbox, { isCustomer: true });
    await cash.click();
    await expect(complete).toBeEnabled();
    const shownTotal = await total.textContent();
    const refusal = { status: 400, body: { message: 'Not today.' } };
    if (isRefused) await sandbox.overrideResponse({ path: 'order$', method: 'PUT', ...refusal });
    const sendOrder = await holdRequests(page, /\/order$/);
    await complete.click();
    await expect(page.getByRole('progressbar')).toBeVisible();
    await page.goBack();
    await expect(button(t.continue_to_checkout)).toBeVisible();
    sendOrder();
    if (isRefused) {
      await expect(page.getByRole('alertdialog')).toContainText('Not today.');
      expect((await sandbox.cart()).quantities).toEqual([2]);
    } else {
      await expect(page.getByText(t.thanks_shopping)).toBeVisible();
      await expectOrder(sandbox, shownTotal, layla);
      await button(t.continue_shopping).click();
      await sandbox.expectRoute('Discover');
    }
  });
}

test('a shopper waits for an order that takes the shop longer than the gateway, and is shown it', async ({
  page,
  sandbox,
}) => {
  const { t, cash, complete, total } = await openCheckout(page, sandbox, { isCustomer: true });
  await cash.click();
  await expect(complete).toBeEnabled();
  const shownTotal = await total.textContent();
  await sandbox.slowOrders(7000);
  await complete.click();
  await expect(page.getByText(t.order_being_placed)).toBeVisible();
  expect(await sandbox.orders()).toEqual([]);
  await expect(page.getByText(t.thanks_shopping)).toBeVisible();
  await expectOrder(sandbox, shownTotal, layla);
});

test('an order that was sent before the network failed is confirmed once the network is back', async ({
  page,
  context,
  sandbox,
}) => {
  const { t, cash, complete, total } = await openCheckout(page, sandbox, { isCustomer: true });
  await cash.click();
  await expect(complete).toBeEnabled();
  const shownTotal = await total.textContent();
  await sandbox.overrideResponse({ path: 'order$', method: 'PUT', delay: 2000 });
  await complete.click();
  await expect.poll(() => isRequested(sandbox, /\/order$/)).toBe(true);
  await context.setOffline(true);
  await expect(page.getByText(t.offline_message)).toBeVisible();
  await expectOrder(sandbox, shownTotal, layla);
  await context.setOffline(false);
  await expect(page.getByText(t.thanks_shopping)).toBeVisible();
  await expectOrder(sandbox, shownTotal, layla);
});

for (const [who, market, type, step] of [
  ['a customer', 'kwt', 'knet', /knet\/finalize/],
  ['a guest', 'sau', 'cards', /\/selected-payment-method$/],
] as const) {
  test(`if the app is closed after ${who} has paid by ${type}, the order is placed and shown at the next start`, async ({
    page,
    sandbox,
  }) => {
    const isCustomer = who === 'a customer';
    const email = isCustomer ? layla : noor;
    const visit = { phone: 'ios', language: 'ar', market, isCustomer } as const;
    const { t, complete, total } = await openCheckout(page, sandbox, visit);
    await page.getByTestId(`brsd_payment_${type}`).click();
    if (type === 'cards') await typeCard(page, cardWithConfirmation);
    await expect(complete).toBeEnabled();
    const shownTotal = await total.textContent();
    await complete.click();
    await expect(paymentPage(page).getByRole('button').first()).toBeVisible();
    await sandbox.overrideResponse({ path: step.source, delay: 60_000 });
    const { length } = await sandbox.requests();
    await pressOnPaymentPage(page, 'Pay');
    await expect.poll(() => isRequested(sandbox, step, length)).toBe(true);
    await page.goto('about:blank');
    await sandbox.clearFaults();
    expect(await sandbox.orders()).toEqual([]);

    await page.goto('/?phone=ios');
    await expect(page.getByText(t.thanks_shopping)).toBeVisible();
    await expect(page.getByText(email)).toBeVisible();
    await expectOrder(sandbox, shownTotal, email, methodOfType(type).code);
  });
}

for (const isCustomer of [true, false]) {
  test(`if the app is closed before it hears that the payment page has placed the order, ${isCustomer ? 'a customer sees the order' : 'a guest reads about the e-mail'} at the next start`, async ({
    page,
    sandbox,
  }) => {
    const { t, button } = await openCheckout(page, sandbox, { phone: 'ios', isCustomer });
    const complete = button(isCustomer ? t.complete_purchase_tabby : t.complete_purchase);
    await page.getByTestId(`brsd_payment_${isCustomer ? 'tabby' : 'cards_upapi'}`).click();
    if (!isCustomer) await typeCard(page, cardWithConfirmation);
    await expect(complete).toBeEnabled();
    await complete.click();
    await expect(paymentPage(page).getByRole('button').first()).toBeVisible();
    // The page sends the payment, and never returns to the app. A route doesn't see the request after a redirect.
    await page.route('**/pay/*/*/', async (route) => {
      if (route.request().method() === 'POST') await route.fetch({ maxRedirects: 0 });
      else await route.continue();
    });
    await pressOnPaymentPage(page, 'Pay');
    await expect.poll(() => sandbox.orders()).toHaveLength(1);
    await page.goto('about:blank');

    await page.goto('/?phone=ios');
    if (isCustomer) await expect(page.getByText(t.thanks_shopping)).toBeVisible();
    else await expect(page.getByRole('alertdialog')).toContainText(t.order_look_for_email);
    expect(await sandbox.orders()).toHaveLength(1);
  });
}
