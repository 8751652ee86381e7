import { comeBack, expect, test } from './app';

test('a new app speaks to the shop in its own name, and a refused session asks to sign in again', async ({
  page,
  sandbox,
}) => {
  await sandbox.fault({ path: 'bv/configs', status: 401 });
  await page.goto('/');
  const alert = page.getByRole('alertdialog', { name: 'Your session has timed out.' });
  await expect(alert).toContainText('Please login');
  await page.keyboard.press('Escape');
  await alert.getByRole('button', { name: 'Ok' }).click();
  await expect(alert).toBeHidden();

  const [call] = (await sandbox.requests()).filter(({ path }) => path.includes('/gateway/'));
  expect(call.path).toContain('/gateway/prod/en/rest/v1/');
  expect(call.headers).toMatchObject({ brand: 'mirel', market: 'are', language: 'en' });
  expect(call.headers.dexkey).toMatch(/^prod_/);
});

test('whoever agrees to sign in again is a guest from then on', async ({ page, sandbox }) => {
  await sandbox.fault({ path: 'tabby/config', status: 401, times: 1 });
  const line = { sku: '100100', qty: 3, price: 40, itemData: {}, item_id: 1, quote_id: 1 };
  const session = { userToken: 'token', logedInUserData: { id: 7 } };
  await comeBack(page, { slices: { LoginReducer: session, CartReducer: { items: [line] } } });
  await page.getByRole('alertdialog').getByRole('button', { name: 'Ok' }).click();
  await expect(page.getByRole('tab', { name: 'My Mirel' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('tab', { name: 'Basket' })).not.toContainText('3');
});
