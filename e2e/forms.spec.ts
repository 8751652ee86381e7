import { expect, test, type Page } from './app';

/** One component of the gallery, by its caption. */
const specimen = (page: Page, caption: string) =>
  page.getByText(caption, { exact: true }).locator('xpath=following-sibling::*[1]');

test.beforeEach(({ page }) => page.goto('/components'));

test('a list is chosen from by keyboard, and gives the focus back', async ({ page }) => {
  const box = specimen(page, 'KorDropDown: quantity').getByRole('button');
  await box.press('Enter');
  await expect(page.getByRole('radio', { name: '12', exact: true })).toBeFocused();
  for (const key of ['ArrowDown', 'ArrowDown', 'ArrowUp', 'Space']) await page.keyboard.press(key);
  await expect(box).toHaveText('13');
  await expect(box).toBeFocused();

  await box.press('Enter');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(box).toHaveText('13');
});

test('an e-mail field says what is wrong when the shopper leaves it, and tells its form', async ({
  page,
}) => {
  const field = specimen(page, 'KorValidatedTextInput: e-mail');
  const input = field.getByRole('textbox', { name: 'Email' });
  await input.fill('sara@my-shop.com');
  await expect(field.getByRole('alert')).toBeHidden();
  await input.blur();
  await expect(field.getByRole('alert')).toHaveText('Please enter a valid email address');
  await expect(page.getByText('Checked {"value":"sara@my-shop.com","isValid":false}')).toBeVisible();

  await field.getByRole('button', { name: 'Clear' }).click();
  await expect(input).toBeFocused();
  await expect(field.getByRole('alert')).toBeHidden();
  await input.fill('sara@example.com');
  await input.blur();
  await expect(page.getByText('Checked {"value":"sara@example.com","isValid":true}')).toBeVisible();
  await expect(field.getByRole('button', { name: 'Clear' })).toBeHidden();
});
