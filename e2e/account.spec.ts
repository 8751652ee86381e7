import type { Request } from '@playwright/test';
import { products } from '../sandbox/catalogue';
import { showcase } from '../sandbox/catalogue/showcase';
import {
  openApp,
  entriesWith,
  expect,
  sendLink,
  layla,
  pauseBetweenPresses,
  openSettings,
  password,
  test,
  texts,
  type Page,
} from './app';

type Language = 'en' | 'ar';

const sold = products.filter(
  ({ stock, saleLimit, variants }) => stock > 20 && !saleLimit && !variants.length,
);
/** Six units. */
const bag = sold.slice(0, 3).map(({ sku }, place) => ({ sku, qty: place + 1 }));
const favourites = sold.slice(0, 12).map(({ sku }) => sku);
const noura = 'noura@example.com';
/** A customer who isn't a member of the loyalty programme. */
const nadia = 'nadia@example.com';

/** Fills a form from its first field on, by keyboard alone. */
async function fill(page: Page, first: string, ...values: string[]) {
  await page.getByRole('textbox', { name: first, exact: true }).focus();
  for (const value of values) {
    await page.keyboard.type(value);
    await page.keyboard.press('Enter');
  }
}

async function signIn(page: Page, language: Language, email = layla, secret = password) {
  const t = texts[language];
  await page.getByRole('tab', { name: t.myMirel }).click();
  await page.getByRole('button', { name: t.sign_in_button }).click();
  await fill(page, t.email, email, secret);
}

/**
 * Answers the fingerprint dialog. After a sign-in by password, it offers to use the fingerprint from then on. Later it
 * asks for the fingerprint.
 */
const answerFingerprint = (page: Page, answer: RegExp) =>
  page
    .getByRole('alertdialog', { name: /Fingerprint|بصمة الإصبع/ })
    .getByRole('button', { name: answer })
    .click();
const itsMe = /It’s me|هذا أنا/;
const cancel = /Cancel|إلغاء/;

async function signOut(page: Page, language: Language = 'en') {
  const t = texts[language];
  await openSettings(page, language);
  await page.getByRole('button', { name: t.sign_out }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: t.sign_out }).click();
  await expect(page.getByRole('button', { name: t.sign_in_button })).toBeVisible();
}

/** Holds back the request that contains this text. Returns a function that releases it and waits for its response. */
async function holdBack(page: Page, address: RegExp, text: string) {
  const isMeant = (request: Request) => !!request.postData()?.includes(text);
  let letGo = () => {};
  const free = new Promise<void>((resolve) => (letGo = resolve));
  await page.route(address, async (route, request) => {
    if (isMeant(request)) await free;
    await route.continue();
  });
  return async () => {
    const answer = page.waitForResponse((response) => isMeant(response.request()));
    letGo();
    await answer;
    await pauseBetweenPresses(page);
  };
}

/** Opens the app by the link of the newest e-mail. */
async function openMail(page: Page) {
  await page.goto('/_sandbox/outbox');
  await page.getByRole('link').first().click();
}

for (const language of ['en', 'ar'] as const) {
  const t = texts[language];
  test(`a guest who registers keeps basket and favourites, even if merging them fails at the first sign-in: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    await openApp(page, {
      language,
      slices: {
        ...(await sandbox.guestBag(bag)),
        FavouriteReducer: { favouriteList: favourites.map((sku) => ({ sku })) },
      },
    });
    const basket = page.getByRole('tab', { name: t.basket });
    const name = page.getByRole('heading', { name: 'Noura Ali' });

    await page.getByRole('tab', { name: t.myMirel }).click();
    await page.getByRole('button', { name: t.create_a_new_account }).click();
    await sandbox.overrideResponse({
      path: 'V1/customers$',
      status: 400,
      body: { message: 'The shop rests' },
      times: 1,
    });
    await fill(page, t.email, noura, 'Noura Ali', password);
    await expect(page.getByText('The shop rests')).toBeVisible();
    await page.keyboard.press('Enter');
    await expect(page.getByText(noura)).toBeVisible();
    await page.getByRole('button', { name: t.sign_in_button }).click();
    await fill(page, t.email, noura, password);
    await expect(page.getByText(t.your_account_has_not_been_activated_or_is_blocked)).toBeVisible();
    const reportedEvents = async () => {
      const events = (await sandbox.events()).filter(({ service }) => service === 'analytics');
      return events.map(({ data }) => JSON.stringify(data)).join();
    };
    await expect.poll(reportedEvents).toContain('loginfail');
    expect(await reportedEvents()).not.toContain(noura);

    await openMail(page);
    await expect(page.getByText(t.email_successfully_verified)).toBeVisible();
    await sandbox.overrideResponse({ path: 'cart/sync', status: 400, times: 1 });
    await sandbox.overrideResponse({ path: 'item/add', status: 500, times: 6 }); // Three groups, each sent twice.
    await fill(page, t.email, noura, password);
    const notice = page.getByRole('alertdialog', { name: t.guest_bag_not_merged });
    await notice.getByRole('button').click();
    await answerFingerprint(page, cancel);
    await expect(name).toBeVisible();
    const hers = /noura|"userToken":"\w/i;
    expect(await entriesWith(page, hers)).toContain('root.LoginReducer');
    expect(await entriesWith(page, /Sandbox1!/)).toEqual([]);
    await signOut(page, language);
    await expect(basket).toContainText('6');
    expect(await entriesWith(page, hers)).toEqual([]);

    await signIn(page, language, noura);
    await answerFingerprint(page, cancel);
    await expect(name).toBeVisible();
    await expect(basket).toContainText('6');
    await expect.poll(() => sandbox.favourites(noura)).toEqual(favourites);
  });
}

test('after a password reset by e-mail, the sign-in by fingerprint first asks for the new password', async ({
  page,
}) => {
  const t = texts.en;
  await openApp(page, {});
  await signIn(page, 'en');
  await answerFingerprint(page, itsMe);
  await signOut(page);
  await page.getByRole('button', { name: t.sign_in_button }).click();
  const byTouch = page.getByRole('button', { name: t.sign_in_with_finger_print });
  await byTouch.click();
  await answerFingerprint(page, itsMe);
  const name = page.getByRole('heading', { name: 'Layla Haddad' });
  await expect(name).toBeVisible();
  await signOut(page);

  await page.getByRole('button', { name: t.sign_in_button }).click();
  await page.getByRole('link', { name: t.forgotten_password }).click();
  await fill(page, t.email, layla);
  await expect(page.getByText(t.forgot_Password_msg)).toBeVisible();
  await openMail(page);
  await fill(page, t.new_password_forget, password);
  await expect(page.getByText(t.same_password)).toBeVisible();
  await page.getByRole('textbox', { name: t.new_password_forget }).fill('');
  await fill(page, t.new_password_forget, 'Another1!');
  await expect(page.getByText(t.password_changed)).toBeVisible();

  await byTouch.click();
  await page.getByRole('alertdialog', { name: t.password_change_message }).getByRole('button').click();
  await fill(page, t.email, layla, 'Another1!');
  await answerFingerprint(page, itsMe);
  await expect(name).toBeVisible();
});

for (const [service, page] of [
  ['facebook_signup', 'create_a_new_account'],
  ['google_signin', 'sign_in_button'],
  ['apple_signin', 'sign_in_button'],
] as const) {
  test(`a guest signs in with an account of another service, and keeps the basket: "${service}"`, async ({
    page: app,
    sandbox,
  }) => {
    const t = texts.en;
    const button = (name: string) => app.getByRole('button', { name, exact: true });
    await openApp(app, { phone: 'ios', slices: await sandbox.guestBag(bag) });
    await app.getByRole('tab', { name: t.myMirel }).click();
    await button(t[page]).click();
    await button(t[service]).click();
    await button('Sara Al Amri').click();
    await app.getByRole('alertdialog', { name: 'Face ID' }).getByRole('button', { name: cancel }).click();
    await expect(app.getByRole('heading', { name: 'Sara Al Amri' })).toBeVisible();
    await expect(app.getByRole('tab', { name: t.basket })).toContainText('6');
    await expect(app.getByRole('button', { name: t.change_password })).toBeHidden();
  });
}

test("after a sign-in the app searches for a loyalty card once, and reports the customer's number of orders", async ({
  page,
  sandbox,
}) => {
  await openApp(page, {});
  await signIn(page, 'en', nadia);
  await answerFingerprint(page, cancel);
  await expect(page.getByRole('heading', { name: 'Nadia Al-Karam' })).toBeVisible();
  await expect.poll(async () => JSON.stringify(await sandbox.events())).toContain('total_purchases');
  const sent = (await sandbox.requests()).map(({ path }) => path);
  expect(sent.filter((path) => path.includes(`tkr-search/email/${nadia}`))).toHaveLength(1);
});

test("the fingerprint doesn't restore a session that the shop has ended, and a message says why", async ({
  page,
  sandbox,
}) => {
  const t = texts.en;
  await openApp(page, {});
  await signIn(page, 'en');
  await answerFingerprint(page, itsMe);
  await signOut(page);
  await sandbox.endSessions();
  await page.getByRole('button', { name: t.sign_in_button }).click();
  const byTouch = page.getByRole('button', { name: t.sign_in_with_finger_print });
  await byTouch.click();
  await answerFingerprint(page, itsMe);
  await expect(page.getByText(t.session_timed_out)).toBeVisible();
  await expect(byTouch).toBeHidden();
});

test('a customer can change name and mobile number after loading or saving them has failed', async ({
  page,
  sandbox,
}) => {
  const t = texts.en;
  await openApp(page, { slices: await sandbox.signIn() });
  await sandbox.overrideResponse({ path: 'customers/me', status: 500, times: 2 });
  await page.getByRole('tab', { name: t.myMirel }).click();
  await page.getByRole('button', { name: t.my_details }).click();
  await page.getByRole('button', { name: t.try_again }).click();
  await page.getByRole('textbox', { name: t.full_name }).fill('');
  const refusal = { status: 400, body: { message: 'Not now' }, times: 1 };
  await sandbox.overrideResponse({ path: 'customers/me', method: 'PUT', ...refusal });
  await fill(page, t.full_name, 'Layla Maryam Haddad ', '0501234567');
  await expect(page.getByText('Not now')).toBeVisible();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alert').getByText(t.my_details_success)).toBeVisible();
  expect(await page.getByText('Not now').isVisible()).toBe(false);
  await page.getByRole('button', { name: t.go_back }).click();
  await expect(page.getByRole('heading', { name: 'Layla Maryam Haddad' })).toBeVisible();
});

for (const language of ['en', 'ar'] as const) {
  test(`a name and an e-mail address that the shop has stored are valid in all forms: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const t = texts[language];
    const email = 'la-yla@example.com';
    await sandbox.changeRecord({ email, firstname: 'Layla José Al', lastname: 'Haddad' });
    await openApp(page, { language });
    const button = (name: string) =>
      page.getByRole('button', { name, exact: true }).filter({ visible: true });

    await signIn(page, language, email);
    await answerFingerprint(page, cancel);
    await button(t.my_details).click();
    await page.getByRole('textbox', { name: t.entr_your_mobile_number }).fill('501234567');
    await button(t.save_changes).click();
    await expect(page.getByRole('alert').getByText(t.my_details_success)).toBeVisible();
    await button(t.save_changes).dispatchEvent('click'); // The button is grey, because nothing has changed since.
    await pauseBetweenPresses(page);
    const saved = (await sandbox.requests()).filter(({ method, path }) =>
      `${method} ${path}`.match(/PUT .*V1\/customers\/me$/),
    );
    expect(saved).toHaveLength(1);
    await button(t.go_back).click();

    await button(t.address_book).click();
    await button(t.addNewAddress).click();
    await button(t.map_touch_intro).waitFor();
    for (const place of [t.city, t.area]) {
      await page.getByRole('button', { name: new RegExp(`^${place} `) }).click();
      await page.getByRole('radio').filter({ visible: true }).first().click();
    }
    for (const name of [t.street, t.building])
      await page.getByRole('textbox', { name, exact: true }).fill('5');
    await button(t.add_address).click();
    await expect(page.getByText(t.address_added_successfully)).toBeVisible();

    await sendLink(page, `mirelZove://product?id=${showcase.reviewed.sku}`);
    await page.getByTestId('brsd_pdp_reviews').getByRole('button').first().click();
    await button(t.commnetbv).first().click();
    await page.getByTestId('brsd_comment_text').fill('I had the same question, thank you.');
    await page.getByTestId('brsd_comment_nickname').fill('Layla ');
    await button(t.post_comment).click();
    await expect(page.getByText(t.thanks_for_submitting_comment)).toBeVisible();
  });
}

test("a late response to an abandoned sign-in doesn't replace the customer who has signed in since", async ({
  page,
}) => {
  const t = texts.en;
  const name = page.getByRole('heading', { name: 'Nadia Al-Karam' });
  await openApp(page, {});
  const release = await holdBack(page, /customer\/token/, layla);
  await signIn(page, 'en');
  await page.getByRole('dialog', { name: t.loading }).waitFor();
  await page.goBack();
  await signIn(page, 'en', nadia);
  await answerFingerprint(page, cancel);
  await expect(name).toBeVisible();
  await release();
  await expect(name).toBeVisible();
});

test("a customer's delayed change of name isn't applied to the customer who has signed in since", async ({
  page,
  sandbox,
}) => {
  const t = texts.en;
  const name = page.getByRole('heading', { name: 'Nadia Al-Karam' });
  await openApp(page, { slices: await sandbox.signIn() });
  await page.getByRole('tab', { name: t.myMirel }).click();
  const answer = await holdBack(page, /customers\/me/, 'Saleh');
  for (const changed of ['Layla Saleh', 'Layla Nasser']) {
    await page.getByRole('button', { name: t.my_details }).click();
    await page.getByRole('textbox', { name: t.full_name }).fill('');
    await fill(page, t.full_name, changed, '0501234567');
    await page.getByRole('button', { name: t.go_back }).click();
  }
  await signOut(page);
  await signIn(page, 'en', nadia);
  await answerFingerprint(page, cancel);
  await expect(name).toBeVisible();
  await answer();
  await expect(name).toBeVisible();
});

test('leaving the password empty shows no error, but signing in to an unknown account does', async ({
  page,
  sandbox,
}) => {
  const t = texts.en;
  await openApp(page, {});
  await page.getByRole('tab', { name: t.myMirel }).click();
  await page.getByRole('button', { name: t.sign_in_button }).click();
  const secret = page.getByRole('textbox', { name: t.password, exact: true });
  await secret.focus();
  await secret.blur();
  await pauseBetweenPresses(page);
  await expect(page.getByRole('alert')).toHaveCount(0);
  await sandbox.overrideResponse({ path: 'get-status', status: 404 });
  await fill(page, t.email, layla, password);
  await expect(page.getByText(t.your_account_has_not_been_activated_or_is_blocked)).toBeVisible();
});

test('an invalid confirmation link shows a message, and is removed from the address bar', async ({
  page,
  baseURL,
}) => {
  await openApp(page, { link: `${baseURL}/en/user/registrationpassword/9/9/nothing` });
  const refused = texts.en.your_account_has_not_been_activated_or_is_blocked;
  await expect(page.getByText(refused)).toBeVisible();
  expect(page.url()).not.toContain('registrationpassword');
});

test('a password reset by a link that reaches the running app is confirmed on the open sign-in page', async ({
  page,
  request,
}) => {
  const t = texts.en;
  await openApp(page, {});
  await page.getByRole('tab', { name: t.myMirel }).click();
  await page.getByRole('button', { name: t.sign_in_button }).click();
  await page.getByRole('link', { name: t.forgotten_password }).click();
  await fill(page, t.email, layla);
  await expect(page.getByText(t.forgot_Password_msg)).toBeVisible();
  await page.getByRole('button', { name: t.go_back }).click();
  const outbox = await (await request.get('/_sandbox/outbox')).text();
  await sendLink(page, decodeURIComponent(/link=([^"]+)/.exec(outbox)![1]));
  await fill(page, t.new_password_forget, 'Another1!');
  await expect(page.getByText(t.password_changed)).toBeVisible();
});

test('on a sign-in page that a link has opened, an unknown e-mail address disables only the sign-in, not the password reset', async ({
  page,
  baseURL,
}) => {
  const t = texts.en;
  await openApp(page, { link: `${baseURL}/en/user/login` });
  const email = page.getByRole('textbox', { name: t.email, exact: true });
  await email.fill(`${noura} `);
  await page.getByRole('textbox', { name: t.password, exact: true }).fill(password);
  await expect(page.getByText(t.user_not_register)).toBeVisible();
  await expect(page.getByRole('button', { name: t.sign_in_button })).toBeDisabled();
  await page.getByRole('link', { name: t.forgotten_password }).click();
  await expect(page.getByText(t.user_not_register).locator('visible=true')).toBeVisible();
  await expect(page.getByRole('button', { name: t.submit })).toBeEnabled();
});

test('sending a form after the session has ended shows only the message that it has timed out', async ({
  page,
  sandbox,
}) => {
  const t = texts.en;
  await openApp(page, { slices: await sandbox.signIn() });
  await page.getByRole('tab', { name: t.myMirel }).click();
  await page.getByRole('button', { name: t.my_details }).click();
  await page.getByRole('textbox', { name: t.full_name }).fill('Layla Maryam Haddad ');
  await page.waitForLoadState('networkidle'); // Another refused request would show the message before the form is sent.
  await sandbox.endSessions();
  await page.getByRole('textbox', { name: t.entr_your_mobile_number }).fill('0501234567');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alertdialog')).toContainText(t.session_timed_out);
  await expect(page.getByText(/consumer/)).toBeHidden();
});

test('a damaged encryption key on the device is replaced, and the sign-in by fingerprint works', async ({
  page,
}) => {
  const t = texts.en;
  await openApp(page, {});
  await page.evaluate(
    () =>
      new Promise((stored) => {
        const opening = indexedDB.open('protected');
        opening.onupgradeneeded = () => opening.result.createObjectStore('keys').put('spoilt', 'key');
        opening.onsuccess = stored;
      }),
  );
  await signIn(page, 'en');
  await answerFingerprint(page, itsMe);
  await signOut(page);
  await page.getByRole('button', { name: t.sign_in_button }).click();
  await page.getByRole('button', { name: t.sign_in_with_finger_print }).click();
  await answerFingerprint(page, itsMe);
  await expect(page.getByRole('heading', { name: 'Layla Haddad' })).toBeVisible();
});
