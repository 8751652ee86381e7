import type { MarketCode } from 'brisalde/domain/markets';
import { expect, layla, pauseBetweenPresses, test, type Page } from './app';
import { twoUnits, noor, openCheckout, type Sandbox } from './openCheckout';

/** The phone's payment sheet, with its cards. */
function sheetOn(page: Page) {
  const sheet = page.getByRole('alertdialog');
  const press = (name: RegExp) => sheet.getByRole('button', { name }).click();
  return {
    view: sheet,
    card: sheet.getByRole('combobox'),
    pay: () => press(/^(Pay|ادفع)$/),
    cancel: () => press(/^(Cancel|إلغاء)$/),
  };
}

const amountIn = (text: string | null) => Number(/\d+\.\d+/.exec(text ?? '')?.[0]);

/** Opens the checkout on an iPhone and chooses Apple Pay. */
async function choose(page: Page, sandbox: Sandbox, visit: Parameters<typeof openCheckout>[2]) {
  const checkout = await openCheckout(page, sandbox, { ...visit, phone: 'ios' });
  await checkout.radio('Apple Pay').click();
  await expect(checkout.complete).toBeEnabled();
  return { ...checkout, sheet: sheetOn(page) };
}

const visits: [market: MarketCode, code: string, language: 'en' | 'ar', isCustomer: boolean][] = [
  ['are', 'checkout_com_upapi_applepay', 'en', false],
  ['kwt', 'checkout_com_upapi_applepay', 'ar', true],
  ['sau', 'checkout_com_applepay', 'en', true],
  ['sau', 'checkout_com_applepay', 'ar', false],
];

for (const [market, code, language, isCustomer] of visits) {
  const who = isCustomer ? 'a customer' : 'a guest';
  test(`${who} in ${market} closes the sheet of Apple Pay, then pays: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const { t, complete, total, sheet } = await choose(page, sandbox, { market, language, isCustomer });
    await complete.click();
    await expect(sheet.view).toBeVisible();
    await sheet.cancel();
    await expect(complete).toBeEnabled();
    await expect(page.getByRole('alert').filter({ visible: true })).toBeHidden();
    expect(await sandbox.orders()).toEqual([]);

    const shown = amountIn(await total.textContent());
    await pauseBetweenPresses(page);
    await complete.dblclick();
    expect(amountIn(await sheet.view.locator('strong bdi').textContent())).toBe(shown);
    await sheet.pay();
    await expect(page.getByText(t.thanks_shopping)).toBeVisible();
    const email = isCustomer ? layla : noor;
    expect(await sandbox.orders()).toMatchObject([{ email, payment: code, lines: twoUnits, total: shown }]);
  });
}

test("with Apple Pay nothing is ordered if the card or the bank's confirmation is declined", async ({
  page,
  sandbox,
}) => {
  const { t, complete, alertWith, sheet } = await choose(page, sandbox, {});
  const bank = page.frameLocator('iframe[sandbox*=forms]');
  await complete.click();
  await sheet.card.selectOption({ label: '•••• 0002' });
  await sheet.pay();
  await expect(alertWith(t.transaction_declined)).toBeVisible();

  for (const answer of ['Decline', 'Pay']) {
    await expect(complete).toBeEnabled();
    expect(await sandbox.orders()).toEqual([]);
    await complete.click();
    await sheet.card.selectOption({ label: '•••• 3220' });
    await sheet.pay();
    await bank.getByRole('button', { name: answer }).click();
  }
  await expect(page.getByText(t.thanks_shopping)).toBeVisible();
  expect(await sandbox.orders()).toHaveLength(1);
});

for (const [market, language, isCustomer] of [
  ['are', 'en', false],
  ['sau', 'ar', true],
] as const) {
  test(`${isCustomer ? 'a customer' : 'a guest'} has exactly one order when an Apple Pay payment gets no response`, async ({
    page,
    sandbox,
  }) => {
    const { t, complete, sheet } = await choose(page, sandbox, { market, language, isCustomer });
    await complete.click();
    await sheet.card.selectOption({ label: '•••• 0119' });
    await sheet.pay();
    await expect(page.getByText(isCustomer ? t.thanks_shopping : t.order_look_for_email)).toBeVisible();
    expect(await sandbox.orders()).toHaveLength(1);
  });
}

test('an Android phone does not offer Apple Pay', async ({ page, sandbox }) => {
  const { cash, radio } = await openCheckout(page, sandbox);
  await expect(cash).toBeVisible();
  await expect(radio('Apple Pay')).toBeHidden();
});
