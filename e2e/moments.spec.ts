import { expect, layla, test } from './app';
import { answer, isOrdered, openCheckout, type Sandbox } from './openCheckout';

const isAsked = async (sandbox: Sandbox, address: string) =>
  (await sandbox.requests()).some(({ path }) => path.includes(address));

for (const isRefused of [false, true]) {
  test(`who goes back while an order is on its way hears that it ${isRefused ? 'is refused' : 'stands'}`, async ({
    page,
    sandbox,
  }) => {
    const { t, button, cash, complete, total } = await openCheckout(page, sandbox, { isCustomer: true });
    await cash.click();
    await expect(complete).toBeEnabled();
    const said = await total.textContent();
    const refusal = { status: 400, body: { message: 'Not today.' } };
    await sandbox.fault({ path: 'order$', method: 'PUT', delay: 3000, ...(isRefused && refusal) });
    await complete.click();
    await expect(page.getByRole('progressbar')).toBeVisible();
    await page.goBack();
    await expect(button(t.continue_to_checkout)).toBeVisible();
    if (isRefused) {
      await expect(page.getByRole('alertdialog')).toContainText('Not today.');
      expect((await sandbox.cart()).held).toEqual([2]);
    } else {
      await expect(page.getByText(t.thanks_shopping)).toBeVisible();
      await isOrdered(sandbox, said, layla);
      await button(t.continue_shopping).click();
      await sandbox.shows('Discover');
    }
  });
}

test('who loses the network with an order on its way sees it once the network is back', async ({
  page,
  context,
  sandbox,
}) => {
  const { t, cash, complete, total } = await openCheckout(page, sandbox, { isCustomer: true });
  await cash.click();
  await expect(complete).toBeEnabled();
  const said = await total.textContent();
  await sandbox.fault({ path: 'order$', method: 'PUT', delay: 2000 });
  await complete.click();
  await expect.poll(() => isAsked(sandbox, '/order')).toBe(true);
  await context.setOffline(true);
  await expect(page.getByText(t.offline_message)).toBeVisible();
  await isOrdered(sandbox, said, layla);
  await context.setOffline(false);
  await expect(page.getByText(t.thanks_shopping)).toBeVisible();
  await isOrdered(sandbox, said, layla);
});

test('what was paid when the app was closed is ordered and shown when it opens', async ({
  page,
  sandbox,
}) => {
  const visit = { phone: 'ios', market: 'kwt', language: 'ar', isCustomer: true } as const;
  const { t, complete, total } = await openCheckout(page, sandbox, visit);
  await page.getByTestId('brsd_payment_knet').click();
  await expect(complete).toBeEnabled();
  const said = await total.textContent();
  await sandbox.fault({ path: 'knet/finalize', delay: 60_000 });
  await complete.click();
  await answer(page, 'Pay');
  await expect.poll(() => isAsked(sandbox, '/knet/finalize/')).toBe(true);
  await page.goto('about:blank');
  await sandbox.mend();
  expect(await sandbox.orders()).toEqual([]);

  await page.goto('/?phone=ios');
  await expect(page.getByText(t.thanks_shopping)).toBeVisible();
  await expect(page.getByText(layla)).toBeVisible();
  await isOrdered(sandbox, said, layla, 'knet');
});
