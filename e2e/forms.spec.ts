import { expect, test, type Page } from './app';

/** One component of the gallery, by its caption. */
const specimen = (page: Page, caption: string) =>
  page.getByText(caption, { exact: true }).locator('xpath=following-sibling::*[1]');

test.beforeEach(({ page }) => page.goto('/components'));

test("an option of a drop-down list can be chosen by keyboard, and the focus returns to the list's button", async ({
  page,
}) => {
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

test('the arrow keys scroll the page if the focus is on a switch outside a group of options', async ({
  page,
}) => {
  const heart = page.getByRole('switch').first();
  await heart.focus();
  const top = async () => (await heart.boundingBox())!.y;
  const before = await top();
  await page.keyboard.press('ArrowDown');
  await expect.poll(top).toBeLessThan(before);
});

test('a form shows errors when a field is left or the form is sent, and a double press sends it once', async ({
  page,
  sandbox,
}) => {
  const form = specimen(page, 'useForm: registration');
  const email = form.getByRole('textbox', { name: 'Email' });
  const name = form.getByRole('textbox', { name: 'Full name' });
  const mobile = form.getByRole('textbox', { name: 'Mobile number' });
  const send = form.getByRole('button', { name: 'Create account' });
  const faults = form.getByRole('alert');

  await test.step('An error appears when the shopper leaves a field, and disappears when it is corrected', async () => {
    const wrong = form.getByText('Please enter a valid email address');
    await email.fill('layla@my-shop.com');
    await expect(wrong).toBeHidden();
    await email.press('Enter');
    await expect(name).toBeFocused();
    await expect(wrong).toBeVisible();
    await email.fill('layla@myshop.com');
    await expect(wrong).toBeHidden();
    await email.fill('layla@myshop');
    await expect(wrong).toBeHidden();
  });

  await test.step('A slow click counts for its button, although the error of the field before moves the button', async () => {
    await email.fill('layla');
    await form.getByRole('button', { name: 'Clear' }).click({ delay: 120, position: { x: 20, y: 5 } });
    await expect(email).toHaveValue('');
  });

  await test.step('Sending shows all errors and focuses the first field with one', async () => {
    await expect(send).toBeDisabled();
    await send.click({ force: true });
    await expect(faults).toHaveCount(3);
    await expect(email).toBeFocused();
  });

  await test.step('A value that the back end refuses shows an error until it is changed', async () => {
    await email.fill('layla@example.com');
    await name.fill('Layla Haddad');
    await mobile.fill('٥٠١٢٣٤٥٦٧');
    await expect(mobile).toHaveValue('501234567');
    await expect(faults).toHaveCount(0);
    await mobile.press('Enter');
    await expect(faults).toHaveText('This email address layla@example.com is already taken');
    await expect(email).toBeFocused();
    await expect(send).toBeDisabled();
    await form.getByRole('button', { name: 'Clear' }).click();
    await expect(email).toBeFocused();
    await email.fill('sara@example.com');
    await expect(faults).toHaveCount(0);
  });

  await test.step('A failed request shows a message, and a second press while it is running sends nothing', async () => {
    await sandbox.overrideResponse({ path: 'isEmailAvailable', status: 500, delay: 300 });
    const sent = async () =>
      (await sandbox.requests()).filter(({ path }) => path.includes('isEmailAvailable'));
    const before = (await sent()).length;
    await send.dblclick();
    await expect(page.locator('[aria-live]', { hasText: /^Something went wrong/ })).toBeVisible();
    expect(await sent()).toHaveLength(before + 1);

    await sandbox.clearFaults();
    await send.click();
    await expect(page.getByText('Sends {"email":"sara@example.com","name":"Layla Haddad"')).toBeVisible();
  });
});

for (const [form, name, fault] of [
  ['KorCardInput: usual', 'Card number', 'Invalid card number'],
  ['useForm: registration', 'Mobile number', 'Please enter a valid Mobile number'],
])
  test(`the fault of a number is spoken when the shopper leaves the field, not at the first digit: ${name}`, async ({
    page,
  }) => {
    const field = specimen(page, form);
    await field.getByRole('textbox', { name }).pressSequentially('42');
    await expect(field.getByText(fault)).toBeVisible();
    await expect(field.getByRole('alert')).toHaveCount(0);
    await page.keyboard.press('Tab');
    await expect(field.getByRole('alert')).toHaveText(fault);
  });

test('the cursor keeps its place when a digit in the middle of a card number is corrected', async ({
  page,
}) => {
  const number = specimen(page, 'KorCardInput: usual').getByTestId('brsd_korcardinput_number');
  await number.pressSequentially('4242434242424242');
  await number.press('Home');
  for (let place = 0; place < 7; place++) await number.press('ArrowRight');
  for (const key of ['Backspace', '2']) await number.press(key);
  await expect(number).toHaveValue('4242 4242 4242 4242');
  for (const key of ['ArrowLeft', 'ArrowLeft', 'Backspace', '3']) await number.press(key);
  await expect(number).toHaveValue('4243 4242 4242 4242');
});
