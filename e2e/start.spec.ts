import { expect, test } from './app';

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
