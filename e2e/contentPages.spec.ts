import { openApp, expect, pauseBetweenPresses, test, texts, type Page } from './app';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
/** The text of the information page in front. The app shows it in a frame. */
const content = (page: Page) => page.frameLocator('iframe:visible');

const languages = [
  {
    language: 'en',
    sale: 'Your order',
    privacy: 'What we keep',
    returns: 'Within 14 days',
    recommended: 'Complete your routine',
  },
  {
    language: 'ar',
    sale: 'طلبك',
    privacy: 'ما نحتفظ به',
    returns: 'خلال 14 يوماً',
    recommended: 'أكمل روتينك',
  },
] as const;

for (const { language, sale, privacy, returns, recommended } of languages) {
  const t = texts[language];

  test(`the links in the basket and in the registration form open their information pages, "${language}"`, async ({
    page,
    sandbox,
  }) => {
    await openApp(page, { language, slices: await sandbox.guestBag() });
    const read = async (link: string, text: string, title: string) => {
      await page.getByRole('link', { name: link, exact: true }).click();
      await expect(content(page).getByRole('heading', { name: text })).toBeVisible();
      await expect(heading(page, title)).toBeVisible();
      await page.getByRole('button', { name: t.go_back }).click();
      await pauseBetweenPresses(page);
    };

    await page.getByRole('tab', { name: t.basket }).click();
    await expect(page.getByText(recommended)).toBeVisible(); // Recommendations load late and move the links below them.
    await read(t.privacy_policy, privacy, t.privacy_policy);
    await read(t.terms_of_use, sale, t.terms_conditions_sale);
    await read(t.return_policy, returns, t.refund_return);

    await page.getByRole('tab', { name: t.myMirel }).click();
    await page.getByRole('button', { name: t.create_a_new_account }).click();
    await read(t.terms_conditions, sale, t.terms_conditions_sale);
    await read(t.privacy_policy, privacy, t.privacy_policy);
  });
}

test('links in information pages open other pages, a dialog, screens of the app and the web', async ({
  page,
}) => {
  await openApp(page, { link: 'https://shop.example/en/delivery-information' });
  /** Presses a link of the information page. The page's links work as soon as its spinner has disappeared. */
  async function press(name: string) {
    const link = content(page).getByRole('link', { name });
    await link.waitFor();
    await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(0);
    await link.click();
  }

  await content(page).getByText('Same day').waitFor();
  await expect(content(page).getByText('Click and collect is free')).toBeHidden();
  await press('From a store');
  await expect(content(page).getByText('Click and collect is free')).toBeVisible();
  await expect(content(page).getByText('Same day')).toBeHidden();

  await press('FAQs');
  await expect(heading(page, texts.en.faq)).toBeVisible();
  await press('size guide');
  const guide = page.getByRole('dialog', { name: 'Size guide' });
  await expect(guide.frameLocator('iframe').getByText('2 to 5 kg')).toBeVisible();
  await guide.getByRole('button', { name: texts.en.cancel }).last().click();

  const tab = page.waitForEvent('popup');
  await press('all about gift cards');
  await expect(await tab).toHaveURL(/\/pages\/gift-cards$/);

  await press('send it back');
  await expect(heading(page, texts.en.refund_return)).toBeVisible();
  await page.getByRole('button', { name: texts.en.go_back }).click();
  await pauseBetweenPresses(page);
  await press('My orders');
  await expect(heading(page, texts.en.sign_in)).toBeVisible();
});

test('an information page that fails to load can be loaded again', async ({ page, sandbox }) => {
  await sandbox.overrideResponse({ path: 'url=help', status: 500 });
  await openApp(page, { link: 'https://shop.example/en/help' });
  await expect(heading(page, texts.en.help)).toBeVisible();
  await sandbox.clearFaults();
  await page.getByRole('button', { name: texts.en.try_again }).click();
  // The page contains a video, in a frame of its own.
  await expect(content(page).frameLocator('iframe').getByText('Everyday kohl').first()).toBeVisible();
});

for (const { language } of languages) {
  const t = texts[language];

  test(`the contact form shows invalid and refused values, and can be sent once they are corrected, "${language}"`, async ({
    page,
    sandbox,
  }) => {
    await openApp(page, { language });
    await page.getByRole('tab', { name: t.myMirel }).click();
    await page.getByRole('button', { name: t.customer_service }).click();
    await page.getByRole('button', { name: t.contact_us }).click();

    const field = (name: string) => page.getByRole('textbox', { name, exact: true });
    const choose = async (list: string, option: string) => {
      await page.getByTestId(`brsd_kordropdown_component${list}`).click();
      await page.getByRole('radio', { name: option, exact: true }).click();
      await pauseBetweenPresses(page);
    };
    const [shopping, complaint, inquiry, missing, products] = {
      en: ['Online Shopping', 'Complaint', 'Inquiry', 'Missing items', 'Products'],
      ar: ['التسوق عبر الانترنت', 'شكوى', 'تحقيق', 'عناصر مفقودة', 'منتجات'],
    }[language];
    await field(t.first_name_mydetail).fill('Layla');
    await field(t.last_name).fill('Haddad');
    const mobile = page.getByTestId('brsd_inputbox_done');
    await mobile.fill('12');
    await field(t.email_address1).fill('layla@nowhere.com');
    await field(t.your_message).fill('Where is my soap?');
    await choose('first', shopping);
    await choose('second', complaint);
    await choose('third', missing);

    await expect(page.getByText(t.please_enter_your_mobile_number)).toBeVisible();
    const submit = page.getByRole('button', { name: t.submit, exact: true });
    await submit.click();
    await expect(page.getByText('Please enter your order number.')).toBeVisible();
    await mobile.fill('');
    await choose('second', inquiry);
    await expect(page.getByText('Please enter your order number.')).toBeHidden();
    await expect(submit).toBeDisabled();
    await choose('third', products);

    await submit.click();
    await expect(page.getByText("layla@nowhere.com can't receive e-mails.")).toBeVisible();
    await expect(field(t.email_address1)).toBeFocused();
    await expect(field(t.email_address1)).toBeInViewport({ ratio: 0.99 }); // It may be off by part of a pixel.
    await field(t.email_address1).fill('layla@example.com');
    await sandbox.overrideResponse({
      path: 'webform_rest',
      status: 401,
      body: { status: 401, message: 'We are closed.' },
    });
    await submit.click();
    await expect(page.getByRole('alert').filter({ hasText: 'We are closed.' })).toBeVisible();
    await sandbox.clearFaults();
    await submit.click();
    await expect(page.getByText(t.contact_successMsg_second)).toBeVisible();
    await expect(submit).toBeHidden();

    const sent = (await sandbox.requests()).filter(({ path }) => path.includes('webform_rest'));
    expect(sent.at(-1)?.body).toMatchObject({ type: 'inquiry', reason1: '', reason2: 'products' });
  });
}

test('the links to social networks open, even if they failed to load at first', async ({ page, sandbox }) => {
  await sandbox.overrideResponse({ path: 'social-media-links', status: 500, times: 1 });
  await openApp(page, {});
  await page.getByRole('tab', { name: texts.en.myMirel }).click();
  await page.getByRole('button', { name: texts.en.follow_us }).click();
  for (const network of ['Facebook', 'Instagram']) {
    const tab = page.waitForEvent('popup');
    await page.getByRole('button', { name: network }).click();
    await expect(await tab).toHaveURL(new RegExp(`on=${network}$`));
  }
});
