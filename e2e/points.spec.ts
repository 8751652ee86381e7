import { expect, layla, test } from './app';
import { openCheckout } from './openCheckout';

for (const language of ['en', 'ar'] as const) {
  test(`a member pays a part of an order with points, then all of it: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const { t, button, radio, complete, total } = await openCheckout(page, sandbox, {
      language,
      isCustomer: true,
    });
    await expect(page.getByTestId('orvi_points_expiry')).toContainText('250');
    const input = page.getByTestId('orvi_points_input');
    await expect(input).toHaveValue('5650'); // 113 dirhams with the delivery, at 50 points for each
    await input.fill('6000');
    await expect(page.getByRole('alert')).toContainText(`${t.you_can_use_maximum} 5650`);
    await radio(t.click_and_collect).click();
    await expect(input).toHaveValue('4900');
    await radio(t.home_delivery).click();
    await input.fill(language === 'ar' ? '٥٠٠' : '500');
    await sandbox.overrideResponse({ path: 'redeem-points', status: 500, times: 1 });
    await button(t.use_points).click();
    await expect(page.getByRole('alert')).toContainText(t.something_went_wrong);
    await button(t.use_points).click();
    await expect(page.getByTestId('orvi_points_applied')).toContainText('500');
    await expect(total).toContainText('103.00');
    await expect(radio(language === 'en' ? 'Cash on Delivery' : 'الدفع عند الاستلام')).toBeDisabled();

    await button(t.remove_btn).click();
    await expect(total).toContainText('113.00');
    await button(t.use_points).click();
    await expect(total).toContainText('0.00');
    await complete.click();
    await expect(page.getByText(t.thanks_shopping)).toBeVisible();
    await expect(page.getByText(t.balance_payable).filter({ visible: true })).toBeVisible();
    const orders = await sandbox.orders();
    expect(orders).toMatchObject([{ email: layla, payment: 'orvi_payment', total: 113 }]);
  });
}

test('Tabby is offered only as long as it accepts the amount that points leave to pay', async ({
  page,
  sandbox,
}) => {
  const { t, button, radio } = await openCheckout(page, sandbox, { isCustomer: true });
  const tabby = radio('Tabby');
  await expect(tabby).toBeEnabled();
  await page.getByTestId('orvi_points_input').fill('4000'); // Leaves 33 dirhams, and Tabby takes 50 or more.
  await button(t.use_points).click();
  await expect(tabby).toHaveCount(0);
  await button(t.remove_btn).click();
  await expect(tabby).toBeEnabled();
});

test('the button for using points cannot be focused before the order has an address', async ({
  page,
  sandbox,
}) => {
  const { t } = await openCheckout(page, sandbox, { isCustomer: true, isNew: true });
  const use = page.getByRole('button', { name: t.use_points, includeHidden: true });
  await use.focus();
  await expect(use).not.toBeFocused();
});
