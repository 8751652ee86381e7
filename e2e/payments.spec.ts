import type { MarketCode } from 'brisalde/domain/markets';
import { methodOfType, type PaymentType } from 'brisalde/domain/payments/methods';
import {
  openApp,
  entriesWith,
  expect,
  layla,
  pauseBetweenPresses,
  password,
  holdRequests,
  test,
  texts,
  type Page,
} from './app';
import {
  pressOnPaymentPage,
  cardWithConfirmation,
  securityCode,
  expectOrder,
  noor,
  openCheckout,
  paymentPage,
  typeCard,
  visa,
} from './openCheckout';

type Checkout = Awaited<ReturnType<typeof openCheckout>>;

/** A payment with this card succeeds, but its response is lost. */
const cardWithLostResponse = '4000000000000119';
/** A Saudi debit card. */
const mada = '4464040000000007';

/** Types a new card. For a customer it replaces the saved one. */
async function useCard(page: Page, { t, button }: Checkout, number: string, isCustomer: boolean) {
  if (!isCustomer) return typeCard(page, number);
  await page.getByTestId('brsd_korcard_change_text').click();
  await button(t.add_new_card).click();
  await typeCard(page, number);
  await page.getByRole('dialog').getByRole('button', { name: t.use_this_card }).click();
  await expect(page.getByTestId('brsd_korcard_cardNoValue')).toContainText(number.slice(-4));
  await expect(page.getByTestId('brsd_korcard_expiryvalue_text')).toContainText('12/40');
}

const payments: [type: PaymentType, markets: string, card?: string][] = [
  ['knet_upapi', 'kwt'],
  ['knet', 'kwt'],
  ['qpay', 'qat'],
  ['tabby', 'kwt are sau bhr qat'],
  ['postpay', 'are'],
  ['benefitpay', 'bhr'],
  ['cards_upapi', 'kwt are egy bhr qat', cardWithConfirmation],
  ['cards', 'sau', mada],
];

for (const [type, markets, card] of payments) {
  const { code: payment, button: label = 'complete_purchase' } = methodOfType(type);
  for (const market of markets.split(' ') as MarketCode[]) {
    for (const isCustomer of [false, true]) {
      // KNET has two payment types: one for guests, the other for customers.
      if (type === (isCustomer ? 'knet_upapi' : 'knet')) continue;
      const who = isCustomer ? 'a customer' : 'a guest';
      test(`${who} in ${market} whose payment by ${type} is declined can pay again, and one order is placed`, async ({
        page,
        sandbox,
      }) => {
        // On an iPhone the provider's page can be used at once. On Android this takes some seconds.
        const language = isCustomer ? 'ar' : 'en';
        const checkout = await openCheckout(page, sandbox, { phone: 'ios', market, language, isCustomer });
        const complete = checkout.button(checkout.t[label]);
        await page.getByTestId(`brsd_payment_${type}`).click();
        if (card) await useCard(page, checkout, card, isCustomer);
        await expect(complete).toBeEnabled();
        const total = await checkout.total.textContent();

        // With BenefitPay the order is placed before the payment, so only the shop can refuse it.
        const hasPage = type !== 'benefitpay';
        if (!hasPage)
          await sandbox.overrideResponse({ path: 'order$', status: 400, body: { message: 'No.' }, times: 1 });
        await complete.click();
        if (hasPage) await pressOnPaymentPage(page, 'Decline');
        if (type === 'knet') {
          await expect(paymentPage(page).getByText('Payment declined')).toBeVisible();
          await checkout.button(checkout.t.go_back).click();
        }
        await expect(page.getByRole('alert').filter({ visible: true })).toBeVisible();
        expect(await sandbox.orders()).toEqual([]);

        await expect(complete).toBeEnabled();
        await complete.click();
        if (hasPage) await pressOnPaymentPage(page, 'Pay');
        await expect(page.getByText(checkout.t.thanks_shopping)).toBeVisible();
        await expectOrder(sandbox, total, isCustomer ? layla : noor, payment);
      });
    }
  }
}

test('an order can be paid in cash while the services for other payment methods do not respond', async ({
  page,
  sandbox,
}) => {
  const silent = [
    'tabby-available',
    'pay-later/postpay',
    'rest/v1/payment-methods',
    'checkoutcomupapi/config',
  ];
  for (const path of silent) await sandbox.overrideResponse({ path, delay: 20_000 });
  const { t, cash, complete, total } = await openCheckout(page, sandbox, {});
  await cash.click();
  await expect(complete).toBeEnabled();
  const shownTotal = await total.textContent();
  await complete.click();
  await expect(page.getByText(t.thanks_shopping)).toBeVisible();
  await expectOrder(sandbox, shownTotal, noor);
});

test('card data is only sent to the card service, and neither stored nor reported', async ({
  page,
  sandbox,
}) => {
  const { t, complete } = await openCheckout(page, sandbox, {});
  await page.getByTestId('brsd_payment_cards_upapi').click();
  await typeCard(page, visa);
  await expect(complete).toBeEnabled();
  const secrets = new RegExp(`${visa}|${visa.replace(/(.{4})(?=.)/g, '$1 ?')}|\\b${securityCode}\\b|12/40`);
  const isClean = async () => {
    expect(await entriesWith(page, secrets)).toEqual([]);
    // The duration of a request in milliseconds can be the same number as the security code.
    const withoutDurations = (name: string, value: unknown) => (name === 'duration' ? undefined : value);
    expect(JSON.stringify(await sandbox.events(), withoutDurations)).not.toMatch(secrets);
    const requests = (await sandbox.requests())
      .filter(({ path }) => !path.includes('/tokens/'))
      .map(({ path, query, body }) => [path, query, body]);
    expect(JSON.stringify(requests, withoutDurations)).not.toMatch(secrets);
    expect(page.url()).not.toMatch(secrets);
  };
  await isClean();
  await complete.click();
  await expect(page.getByText(t.thanks_shopping)).toBeVisible();
  await isClean();
});

for (const language of ['en', 'ar'] as const) {
  const t = texts[language];
  test(`saved cards can be removed and restored: "${language}"`, async ({ page, sandbox }) => {
    await sandbox.overrideResponse({ path: 'getTokenList', status: 500, times: 1 });
    await openApp(page, { language, slices: await sandbox.signIn() });
    await page.getByRole('tab', { name: t.myMirel }).click();
    await page.getByText(t.payment_cards).click();
    await page.getByRole('button', { name: t.try_again }).click();

    const cards = page.getByTestId('CardStyle');
    await expect(cards).toHaveCount(3);
    await expect(cards.first()).toContainText('42 ** **** **** 4242');
    await cards.first().getByRole('button').click();
    await expect(cards).toHaveCount(2);
    await expect(page.getByText(t.your_card_has_been_removed_successfully)).toBeVisible();
    await page.getByRole('button', { name: t.undo }).click();
    await expect(cards).toHaveCount(3);

    await pauseBetweenPresses(page);
    await cards.first().getByRole('button').click();
    const removed = page.getByText(t.your_card_has_been_removed_successfully);
    await expect(removed).toBeVisible();
    await expect(removed).toBeHidden();
    await page.reload();
    await page.getByRole('tab', { name: t.myMirel }).click();
    await page.getByText(t.payment_cards).click();
    await expect(cards).toHaveCount(2);
  });
}

test('postpay appears in an open checkout as soon as its settings arrive', async ({ page, sandbox }) => {
  const answer = await holdRequests(page, /postpay\/config/);
  await openCheckout(page, sandbox, { isCustomer: true });
  await expect(page.getByTestId('brsd_payment_tabby')).toBeEnabled();
  await expect(page.getByTestId('brsd_payment_postpay')).toHaveCount(0);
  answer();
  await expect(page.getByTestId('brsd_payment_postpay')).toBeEnabled();
});

test('payment methods are disabled until tabby has responded for the total with delivery', async ({
  page,
  sandbox,
}) => {
  let answer = () => {};
  const answered = new Promise<void>((resolve) => (answer = resolve));
  let asked = 0;
  await page.route(/tabby-available/, async (route) => {
    if (!asked++) {
      const refused = { available_products: { installment: { is_available: false } } };
      return route.fulfill({ json: refused });
    }
    await answered;
    return route.continue();
  });
  await openCheckout(page, sandbox, { isCustomer: true });
  await expect.poll(() => asked).toBe(2);
  await expect(page.getByTestId('brsd_payment_cod')).toBeDisabled();
  answer();
  await expect(page.getByTestId('brsd_payment_cod')).toBeEnabled();
  await expect(page.getByTestId('brsd_payment_tabby')).toBeEnabled();
});

test('a payment page that was left, or lost in a reload, can be opened again, and one order is placed', async ({
  page,
  sandbox,
}) => {
  const { t, button, complete } = await openCheckout(page, sandbox, { isCustomer: true });
  const postpay = page.getByTestId('brsd_payment_postpay').filter({ visible: true });
  const provider = paymentPage(page).getByText('AED');
  await postpay.click();
  await complete.click();
  await expect(provider).toBeVisible();
  await button(t.go_back).click();
  await expect(page.getByText(t.payment_page_left)).toBeVisible();
  await complete.click();
  await button(t.payment_open_go_back).click();
  await expect(provider).toBeVisible();

  await page.reload();
  await page.getByRole('tab', { name: t.basket }).click();
  await button(t.continue_to_checkout).click();
  await postpay.click();
  await complete.click();
  await button(t.payment_open_go_back).click();
  await pressOnPaymentPage(page, 'Pay');
  await expect(page.getByText(t.thanks_shopping)).toBeVisible();
  expect(await sandbox.orders()).toHaveLength(1);
});

for (const [type, market, language] of [
  ['knet', 'kwt', 'ar'],
  ['cards_upapi', 'are', 'en'],
] as const) {
  test(`if the payment page of ${type} is left before the bank responds, one order is placed: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const visit = { phone: 'ios', market, language, isCustomer: type === 'knet' } as const;
    const { t, button, complete, total } = await openCheckout(page, sandbox, visit);
    await page.getByTestId(`brsd_payment_${type}`).click();
    if (type === 'cards_upapi') await typeCard(page, cardWithConfirmation);
    await expect(complete).toBeEnabled();
    const said = await total.textContent();
    await complete.click();
    await expect(paymentPage(page).getByRole('button').first()).toBeVisible();
    const respond = await holdRequests(page, /\/pay\//);
    await pressOnPaymentPage(page, 'Pay');
    if (type === 'knet') {
      await button(t.go_back).click();
      await expect(page.getByText(t.payment_page_left)).toBeVisible();
      await page.getByTestId('brsd_payment_cod').filter({ visible: true }).click();
      await expect(complete).toBeEnabled();
      await complete.click();
      await button(t.payment_open_go_back).click();
      await expect(page.locator('iframe[sandbox*=forms]')).toBeVisible();
    } else {
      // The checkout sends the payment method again when the page has been left.
      const isSent = page.waitForResponse(/selected-payment-method$/);
      await page.getByRole('tab', { name: t.myMirel }).click();
      await expect(page.locator('iframe[sandbox*=forms]')).toBeHidden();
      await isSent;
    }
    respond();
    await expect(page.getByText(t.thanks_shopping)).toBeVisible();
    await expectOrder(sandbox, said, type === 'knet' ? layla : noor, methodOfType(type).code);
  });
}

test("an order remains the guest's if a customer signs in in another browser tab during the payment", async ({
  page,
  context,
  sandbox,
}) => {
  const { t, complete, total } = await openCheckout(page, sandbox);
  await page.getByTestId('brsd_payment_cards_upapi').click();
  await typeCard(page, cardWithConfirmation);
  await expect(complete).toBeEnabled();
  const said = await total.textContent();
  await complete.click();
  await expect(paymentPage(page).getByText('AED')).toBeVisible();

  const tab = await context.newPage();
  await tab.goto('/');
  await tab.getByRole('tab', { name: t.myMirel }).click();
  await tab.getByRole('button', { name: t.sign_in_button }).click();
  await tab.getByRole('textbox', { name: t.email, exact: true }).fill(layla);
  await tab.getByRole('textbox', { name: t.password, exact: true }).fill(password);
  await tab.keyboard.press('Enter');
  await tab.getByRole('alertdialog').getByRole('button', { name: t.cancel }).click();

  await page.bringToFront();
  await pressOnPaymentPage(page, 'Pay');
  await expect(page.getByText(t.thanks_shopping)).toBeVisible();
  await expectOrder(sandbox, said, noor, 'checkout_com_upapi');
});

test('an order is confirmed even if the response to its card payment is lost', async ({ page, sandbox }) => {
  const checkout = await openCheckout(page, sandbox, { isCustomer: true });
  await page.getByTestId('brsd_payment_cards_upapi').click();
  await useCard(page, checkout, cardWithLostResponse, true);
  await checkout.complete.click();
  await expect(page.getByText(checkout.t.thanks_shopping)).toBeVisible();
  expect(await sandbox.orders()).toHaveLength(1);
});

test('a saved card needs its security code, which is cleared when another method or card is chosen', async ({
  page,
  sandbox,
}) => {
  const { t, complete } = await openCheckout(page, sandbox, { isCustomer: true });
  const cards = page.getByTestId('brsd_payment_cards_upapi');
  const cvv = page.getByTestId('brsd_korsavedcard_cvv');
  await cards.click();
  await cvv.fill(securityCode);
  await expect(complete).toBeEnabled();
  await page.getByTestId('brsd_payment_cod').click();
  await expect(complete).toBeEnabled();
  await cards.click();
  await expect(cvv).toHaveValue('');
  await expect(complete).toBeDisabled();
  await cvv.fill(securityCode);
  await page.getByTestId('brsd_korcard_change_text').click();
  await page.getByText(t.use_this_card).click();
  await expect(cvv).toHaveValue('');
  await cvv.fill(securityCode);
  await complete.click();
  await expect(page.getByText(t.thanks_shopping)).toBeVisible();
  expect(await sandbox.orders()).toHaveLength(1);
});

for (const [name, opened, isCustomer] of [
  ['change', 'change_payment_card', true],
  ['cvv_info_msg', 'cvv_info_msg', false],
] as const) {
  test(`a slow click on a button beside the card fields works: "${texts.en[name]}"`, async ({
    page,
    sandbox,
  }) => {
    const { t } = await openCheckout(page, sandbox, { isCustomer });
    await page.getByTestId('brsd_payment_cards_upapi').click();
    const methods = page.getByRole('radiogroup', { name: t.payment_method });
    await methods.getByRole('button', { name: t[name] }).click({ delay: 120 });
    await expect(page.getByText(t[opened])).toBeVisible();
  });
}
