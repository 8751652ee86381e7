import { digitsOf } from 'brisalde/domain/validation';
import { twoUnits, noor, openCheckout } from './openCheckout';
import {
  openApp,
  entriesWith,
  expect,
  pauseBetweenPresses,
  openSettings,
  test,
  texts,
  type Page,
  type Sandbox,
} from './app';

const nadia = 'nadia@example.com';
/** A member without an account. */
const salma = { phone: '501234564', email: 'salma@example.com', card: '6299 0100 0000 0004' };
const newPhone = '501234999';

/** Opens the home page, whose banner opens the sheets for joining and for linking a card. */
async function openHome(page: Page, options: Parameters<typeof openApp>[1] = {}) {
  const t = texts[options.language ?? 'en'];
  await openApp(page, options);
  const open = (name: string) => () =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true }).click();
  const sheet = page.getByRole('dialog');
  const field = (name: string) => sheet.getByRole('textbox', { name, exact: true });
  return {
    t,
    openJoining: open(t.join_now),
    openLinking: open(t.link_now_text),
    sheet,
    field,
    otp: field(t.enter_otp),
    press: (name: string) => sheet.getByRole('button', { name, exact: true }).click(),
    says: (text: string) => expect(sheet.getByRole('alert').filter({ hasText: text })).toBeVisible(),
  };
}

const sentCodes = async (sandbox: Sandbox) =>
  (await sandbox.requests()).filter(({ path, status }) => path.includes('sendotp') && status).length;

test('a guest joins the loyalty programme, although requests are slow, refused or fail', async ({
  page,
  sandbox,
}) => {
  await page.clock.install();
  const { t, openJoining, sheet, field, otp, press, says } = await openHome(page);
  const mobile = field(t.mobile_radio);

  await test.step('A response that arrives after the sheet was closed sends no code', async () => {
    await sandbox.overrideResponse({ path: 'tkr-search', delay: 2000, times: 1 });
    await openJoining();
    await mobile.fill(newPhone);
    await press(t.send_one_time_pin);
    await page.keyboard.press('Escape');
    await expect(sheet).toBeHidden();
    const isAnswered = async () =>
      (await sandbox.requests()).some(({ path, status }) => path.includes('tkr-search') && status);
    await expect.poll(isAnswered).toBe(true);
    await openJoining();
    await expect(mobile).toHaveValue('');
  });

  await test.step('The number of a member is refused, and a failed search shows an error', async () => {
    await mobile.fill(salma.phone);
    await press(t.send_one_time_pin);
    await says(t.mobile_already_in_use);
    await sandbox.overrideResponse({ path: 'tkr-search', status: 500, body: {}, times: 1 });
    await mobile.fill(newPhone);
    await press(t.send_one_time_pin);
    await says(t.something_went_wrong);
  });

  await test.step('A code that was not sent can be requested again at once, another after half a minute', async () => {
    await sandbox.overrideResponse({
      path: 'sendotp',
      status: 400,
      body: { message: 'No more messages.' },
      times: 1,
    });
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

  await test.step('The form is kept while the shopper reads the terms', async () => {
    await field(t.full_name_orvi).fill('sara al amri');
    await sheet.getByRole('link', { name: t.orvi_terms_condition }).click();
    const terms = page.frameLocator(`iframe[title="${t.App_terms_condition}"]`);
    await expect(terms.getByRole('heading').first()).toBeVisible();
    await page.goBack();
    await expect(field(t.full_name_orvi)).toHaveValue('Sara Al Amri');
  });

  await field(t.email_address).fill(salma.email);
  await press(t.submit_small);
  await says(t.email_already_in_use);
  await field(t.email_address).fill('sara@example.com');
  await press(t.submit_small);
  await expect(sheet).toBeHidden();
  await expect(page.getByText('6299 0100 0000 0005').filter({ visible: true })).toBeVisible();

  await page.getByRole('button', { name: t.not_you }).filter({ visible: true }).click();
  await expect(page.getByText(t.already_a_member_and_checkout).filter({ visible: true })).toBeVisible();
  await expect(sheet).toBeHidden();
});

test('in Arabic a customer joins the loyalty programme with the name and e-mail address of the account', async ({
  page,
  sandbox,
}) => {
  const slices = await sandbox.signIn(nadia);
  const { t, openJoining, sheet, field, otp, press } = await openHome(page, { language: 'ar', slices });
  await openJoining();
  await field(t.mobile_radio).fill(newPhone);
  await press(t.send_one_time_pin);
  await expect.poll(() => sentCodes(sandbox)).toBe(1);
  await otp.fill(await sandbox.lastCode());
  await press(t.verify);
  await expect(field(t.full_name_orvi)).toHaveValue('Nadia Al-karam');
  await expect(field(t.email_address)).toHaveValue(nadia);
  await press(t.submit_small);
  await expect(sheet).toBeHidden();
  await expect(page.getByText('6299 0100 0000 0005').filter({ visible: true })).toBeVisible();
});

for (const language of ['en', 'ar'] as const) {
  test(`a customer links a loyalty card, which is neither shown nor stored after sign-out (${language})`, async ({
    page,
    sandbox,
  }) => {
    const slices = await sandbox.signIn(nadia);
    const { t, openLinking, sheet, field, otp, press, says } = await openHome(page, { language, slices });
    await openLinking();
    const identifiers = [
      { radio: t.email_radio, title: t.email_address, value: salma.email },
      { radio: t.orvi_number_radio, title: t.orvi_card_number_title, value: salma.card },
      { radio: t.mobile_radio, title: t.mobile_radio, value: salma.phone },
    ];
    for (const [index, { radio, title, value }] of identifiers.entries()) {
      await test.step(`The card is found by "${radio}"`, async () => {
        await sheet.getByRole('radio', { name: radio }).click();
        await field(title).fill(value);
        await press(t.send_one_time_pin);
        await expect(otp).toHaveValue('');
        await expect.poll(() => sentCodes(sandbox)).toBe(index + 1);
      });
    }
    await otp.fill('000000');
    await press(t.link_orvi);
    await says(t.incorrect_otp);
    // The card is linked, although its record can't be read at once.
    await sandbox.overrideResponse({ path: 'tkrCustomerData', status: 500, times: 1 });
    await otp.fill(await sandbox.lastCode());
    await press(t.link_orvi);
    await expect(sheet).toBeHidden();
    const card = page.getByText(salma.card).filter({ visible: true });
    await expect(card).toBeVisible();

    await openSettings(page, language);
    await page.getByRole('button', { name: t.sign_out }).click();
    await page.getByRole('alertdialog').getByRole('button', { name: t.sign_out }).click();
    await page.getByRole('tab').first().click();
    const invitation = page.getByText(t.already_a_member_and_checkout).filter({ visible: true });
    await expect(invitation).toBeVisible();
    await expect(card).toBeHidden();
    await expect.poll(() => entriesWith(page, new RegExp(digitsOf(salma.card)))).toHaveLength(0);
  });
}

test('in the checkout a guest chooses the loyalty card that earns the points, and can change it', async ({
  page,
  sandbox,
}) => {
  // The delivery address has the e-mail address of a member, whose card number must stay secret.
  const member = { tkr_identifier_number: digitsOf(salma.card), tier_code: 'Tier3' };
  await sandbox.overrideResponse({ path: `tkr-search/email/${noor}`, status: 200, body: member });
  const { t, button } = await openCheckout(page, sandbox);
  const field = (name: string) => page.getByRole('textbox', { name, exact: true }).filter({ visible: true });
  const isSet = page.getByText(t.points_credit_account);
  const lastCard = async () => {
    const sent = (await sandbox.requests()).findLast(({ path }) => path.includes('set-loyalty-card'));
    return (sent?.body as { identifier_no: string } | undefined)?.identifier_no;
  };

  await expect(field(t.orvi_checkout_cNo)).toHaveValue('**** **** **** 0004');
  await expect(page.getByText(`${t.member_will_earn} 98`)).toBeVisible();
  await sandbox.overrideResponse({ path: 'tkr/.*/sales', status: 500 });
  await button(t.apply_small).click();
  await expect(isSet).toBeVisible();
  await expect(page.getByText(t.you_will_earn)).toBeVisible();
  expect(await lastCard()).toBe(digitsOf(salma.card));
  await page.getByRole('link', { name: t.not_you }).click();
  await expect(isSet).toBeHidden();
  expect(await lastCard()).toBe('');

  await field(t.mobile_radio).fill('5');
  await field(t.mobile_radio).fill('');
  await field(t.mobile_radio).blur();
  await pauseBetweenPresses(page);
  await expect(page.getByText(t.orvi_mob_no)).toBeHidden();
  await button(t.apply_small).click();
  await expect(page.getByText(t.orvi_mob_no)).toBeVisible();
  await field(t.mobile_radio).fill(newPhone);
  await button(t.apply_small).click();
  await expect(page.getByText(t.phone_error_guest_checkout)).toBeVisible();
  await field(t.mobile_radio).fill(salma.phone);
  await button(t.apply_small).click();
  await expect(isSet).toBeVisible();
  await expect(field(t.mobile_radio)).toHaveValue(salma.phone);
});

test('"Not you?" in the basket makes the loyalty card editable, even if the shop refuses the request', async ({
  page,
  sandbox,
}) => {
  const t = texts.en;
  const omar = 'omar@example.com';
  await sandbox.fillCart(omar, twoUnits);
  await openApp(page, { slices: await sandbox.signIn(omar) });
  await page.getByRole('tab', { name: t.basket }).click();
  const card = page.getByPlaceholder(t.card_placeholder).filter({ visible: true });
  await expect(card).not.toBeEditable();
  await sandbox.overrideResponse({ path: 'status-update', status: 400 });
  await page.getByRole('link', { name: t.not_you }).click();
  await expect(page.getByText(t.loyalty_error_guest_checkout)).toBeVisible();
  await expect(card).toBeEditable();
  await expect(card).toHaveValue('');
});
