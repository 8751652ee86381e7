import { comeBack, entriesWith, expect, openSettings, test, texts, type Page, type Sandbox } from './app';

const nadia = 'nadia@example.com';
/** A member without an account. */
const salma = { phone: '501234564', email: 'salma@example.com', card: '6299010000000004' };

/** Opens the page with all components, whose buttons open the sheets for joining and for linking a card. */
async function openComponents(
  page: Page,
  { language = 'en', slices = {} }: Pick<Parameters<typeof comeBack>[1], 'language' | 'slices'> = {},
) {
  const t = texts[language];
  await comeBack(page, { language, slices });
  const isStored = async () => (await entriesWith(page, /"firstname"/)).length;
  if (slices.LoginReducer) await expect.poll(isStored).toBeGreaterThan(0);
  await page.goto('/components');
  const open = (name: string) => () => page.getByRole('button', { name, exact: true }).click();
  const sheet = page.getByRole('dialog');
  const field = (name: string) => sheet.getByRole('textbox', { name, exact: true });
  return {
    t,
    openJoining: open(t.become_member),
    openLinking: open(t.link_now_text),
    sheet,
    field,
    otp: field(t.enter_otp),
    press: (name: string) => sheet.getByRole('button', { name, exact: true }).click(),
    says: (text: string) => expect(sheet.getByRole('alert').filter({ hasText: text })).toBeVisible(),
  };
}

const sentCodes = async (sandbox: Sandbox) =>
  (await sandbox.requests()).filter(({ path }) => path.includes('sendotp')).length;

test('a guest joins, through silent, refusing and failing answers', async ({ page, sandbox }) => {
  await page.clock.install();
  const { t, openJoining, sheet, field, otp, press, says } = await openComponents(page);
  const mobile = field(t.mobile_radio);

  await test.step('A search without an answer is left behind with the sheet', async () => {
    await sandbox.fault({ path: 'tkr-search', delay: 2000, times: 1 });
    await openJoining();
    await mobile.fill('501234999');
    await press(t.send_one_time_pin);
    await page.keyboard.press('Escape');
    await expect(sheet).toBeHidden();
    const isAnswered = async () =>
      (await sandbox.requests()).some(({ path, status }) => path.includes('tkr-search') && status);
    await expect.poll(isAnswered).toBe(true);
    await openJoining();
    await expect(mobile).toHaveValue('');
    expect(await sentCodes(sandbox)).toBe(0);
  });

  await test.step('The number of a member is refused, and a failed search is no answer', async () => {
    await mobile.fill(salma.phone);
    await press(t.send_one_time_pin);
    await says(t.mobile_already_in_use);
    await sandbox.fault({ path: 'tkr-search', status: 500, body: {}, times: 1 });
    await mobile.fill('501234999');
    await press(t.send_one_time_pin);
    await says(t.something_went_wrong);
  });

  await test.step('A code that was not sent can be requested again at once, later ones after half a minute', async () => {
    await sandbox.fault({ path: 'sendotp', status: 400, body: { message: 'No more messages.' }, times: 1 });
    await press(t.send_one_time_pin);
    await says('No more messages.');
    const resend = sheet.getByRole('link', { name: t.resend_otp });
    await resend.click();
    await expect(sheet.getByText(t.seconds_left_to_rsend)).toBeVisible();
    await page.clock.fastForward(30_000);
    await resend.click();
    await expect(sheet.getByText(t.seconds_left_to_rsend)).toBeVisible();
    await expect.poll(() => sentCodes(sandbox)).toBe(3);
  });

  await test.step('Only the right code opens the last step', async () => {
    await otp.fill('000000');
    await press(t.verify);
    await says(t.incorrect_otp);
    await otp.fill(await sandbox.lastCode());
    await press(t.verify);
  });

  await field(t.full_name_orvi).fill('sara al amri');
  await field(t.email_address).fill(salma.email);
  await press(t.submit_small);
  await says(t.email_already_in_use);
  await field(t.email_address).fill('sara@example.com');
  await press(t.submit_small);
  await expect(sheet).toBeHidden();
  const joined = (await sandbox.requests()).findLast(({ path }) => path.includes('quick-enrollment'));
  expect(joined?.body).toMatchObject({ customer: { firstname: 'Sara', lastname: 'Al Amri' } });
});

for (const language of ['en', 'ar'] as const) {
  test(`a customer joins, links cards by phone, e-mail and number, and leaves none of them behind (${language})`, async ({
    page,
    sandbox,
  }) => {
    const slices = await sandbox.signIn(nadia);
    const { t, openJoining, openLinking, sheet, field, otp, press, says } = await openComponents(page, {
      language,
      slices,
    });

    await openJoining();
    await field(t.mobile_radio).fill('501234999');
    await press(t.send_one_time_pin);
    await expect.poll(() => sandbox.lastCode()).not.toBe('');
    await otp.fill(await sandbox.lastCode());
    await press(t.verify);
    await expect(field(t.full_name_orvi)).toHaveValue('Nadia Karam');
    await press(t.submit_small);
    await expect(sheet).toBeHidden();

    const identifiers = [
      { radio: t.mobile_radio, title: t.mobile_radio, value: salma.phone },
      { radio: t.email_radio, title: t.email_address, value: salma.email },
      { radio: t.orvi_number_radio, title: t.orvi_card_number_title, value: salma.card },
    ];
    for (const { radio, title, value } of identifiers) {
      await test.step(radio, async () => {
        await openLinking();
        await sheet.getByRole('radio', { name: radio }).click();
        await field(title).fill(value);
        await press(t.send_one_time_pin);
        await otp.fill('000000');
        await press(t.link_orvi);
        await says(t.incorrect_otp);
        // The card is linked although its record can't be read at once.
        await sandbox.fault({ path: 'tkrCustomerData', status: 500, times: 1 });
        await otp.fill(await sandbox.lastCode());
        await press(t.link_orvi);
        await expect(sheet).toBeHidden();
        await expect.poll(() => entriesWith(page, new RegExp(salma.card))).not.toHaveLength(0);
      });
    }

    await page.goto('/');
    await openSettings(page, language);
    await page.getByRole('button', { name: t.sign_out }).click();
    await page.getByRole('alertdialog').getByRole('button', { name: t.sign_out }).click();
    await expect.poll(() => entriesWith(page, new RegExp(salma.card))).toHaveLength(0);
  });
}
