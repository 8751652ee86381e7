import {
  openApp,
  expect,
  layla,
  openSettings,
  holdRequests,
  test,
  texts,
  threeUnits,
  type Page,
} from './app';

const tab = (page: Page, name: keyof typeof texts.en) => page.getByRole('tab', { name: texts.en[name] });
const tryAgain = (page: Page) => page.getByRole('button', { name: 'Try again' });

test('the first requests contain brand, market and language, and a guest sees no message after a 401', async ({
  page,
  sandbox,
}) => {
  await sandbox.overrideResponse({ path: 'bv/configs', status: 401 });
  await page.goto('/');
  const calls = async () => (await sandbox.requests()).filter(({ path }) => path.includes('/gateway/'));
  await expect.poll(async () => (await calls()).some(({ path }) => path.includes('bv/configs'))).toBe(true);
  const [call] = await calls();
  expect(call.path).toContain('/gateway/prod/en/rest/v1/');
  expect(call.headers).toMatchObject({ brand: 'mirel', market: 'are', language: 'en' });
  expect(call.headers.dexkey).toMatch(/^prod_/);
  await page.getByRole('radio', { name: 'Kuwait' }).click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('if the shop refuses the session, one message says so, and the shopper is signed out', async ({
  page,
  sandbox,
}) => {
  await sandbox.fillCart(layla, threeUnits);
  await openApp(page, { slices: await sandbox.signIn() });
  await expect(tab(page, 'basket')).toContainText('3');
  await sandbox.overrideResponse({ path: 'carts/mine', status: 401 });
  await page.reload();
  const alert = page.getByRole('alertdialog', { name: 'Your session has timed out.' });
  await expect(alert).toContainText('Please login');
  await page.keyboard.press('Escape');
  await alert.getByRole('button', { name: 'Ok' }).click();
  await expect(alert).toBeHidden();
  await expect(tab(page, 'myMirel')).toHaveAttribute('aria-selected', 'true');
  await expect(tab(page, 'basket')).not.toContainText('3');
});

test('the texts of the chosen language are requested before the code has loaded', async ({ page }) => {
  await page.route(/\/index-\w+\.js/, () => undefined);
  const requested = page.waitForRequest(/\/ar-\w+\.js/);
  openApp(page, { language: 'ar' }).catch(() => undefined); // The page never finishes loading.
  await requested;
});

test('the app starts with the same market and cart, even if stored entries are damaged', async ({
  page,
  sandbox,
}) => {
  await openApp(page, { market: 'kwt', slices: await sandbox.guestBag(threeUnits, 'kwt') });
  await expect(tab(page, 'basket')).toContainText('3');
  await page.evaluate(() => {
    const damaged = ['language', 'language_information', 'phone', 'root.AppReducer', 'root.SelectionReducer'];
    for (const entry of damaged) localStorage.setItem(entry, '{"');
  });
  await page.reload();
  await expect(tab(page, 'basket')).toContainText('3');
  const markets = (await sandbox.requests()).map(({ headers }) => headers.market).filter(Boolean);
  expect(new Set(markets)).toEqual(new Set(['kwt']));
});

test('in a browser without storage the first page is shown, and saving the market shows an error', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('Denied', 'SecurityError');
    };
    Object.defineProperty(window, 'localStorage', { get: refuse });
  });
  await page.goto('/');
  await page.getByRole('radio', { name: 'Kuwait' }).click();
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('alertdialog')).toContainText('Something went wrong');
});

for (const [what, script] of Object.entries({ app: /\/index-\w+\.js$/, dictionary: /\/en-\w+\.js$/ })) {
  test(`if the ${what} fails to load, the start can be tried again`, async ({ page }) => {
    await page.route(script, (route) => route.abort());
    await openApp(page, {});
    await expect(tryAgain(page)).toBeVisible();
    await page.unrouteAll();
    await tryAgain(page).click();
    await expect(tab(page, 'discover')).toBeVisible();
  });
}

test('a start that takes ten seconds shows "Try again", and still opens the app when it completes', async ({
  page,
}) => {
  await page.clock.install();
  const answer = await holdRequests(page, /\/ar-\w+\.js$/);
  const asked = page.waitForRequest(/\/ar-\w+\.js$/);
  const loaded = openApp(page, { language: 'ar' });
  await asked;
  await page.clock.fastForward(10_000);
  await expect(page.getByRole('button', { name: texts.ar.try_again })).toBeVisible();
  answer();
  await loaded;
  await expect(page.getByRole('tab', { name: texts.ar.discover })).toBeVisible();
});

test('a sign-out is saved even if the browser tab is closed at once', async ({ page, context, sandbox }) => {
  await sandbox.fillCart(layla, threeUnits);
  await openApp(page, { slices: await sandbox.signIn() });
  await expect(tab(page, 'basket')).toContainText('3');
  await openSettings(page);
  await page.getByRole('button', { name: texts.en.sign_out }).click();
  const leave = page.getByRole('alertdialog').getByRole('button', { name: texts.en.sign_out });
  await leave.click({ noWaitAfter: true });
  await page.close();

  const next = await context.newPage();
  await next.goto('/');
  await expect(tab(next, 'basket')).not.toContainText('3');
  await openSettings(next);
  await expect(next.getByRole('heading', { name: texts.en.version })).toBeVisible();
  await expect(next.getByRole('button', { name: texts.en.sign_out })).toBeHidden();
});

test('a sign-out or a new market in one browser tab also applies to the others', async ({
  page: older,
  context,
  sandbox,
}) => {
  await sandbox.fillCart(layla, threeUnits);
  await openApp(older, { slices: await sandbox.signIn() });
  await expect(tab(older, 'basket')).toContainText('3');
  const newer = await context.newPage();
  await newer.goto('/');
  await openSettings(newer);
  await newer.getByRole('button', { name: texts.en.sign_out }).click();
  const restarted = older.waitForEvent('load'); // Without a restart, this tab could show Layla's orders to the next customer.
  await newer.getByRole('alertdialog').getByRole('button', { name: texts.en.sign_out }).click();
  await restarted;
  await expect(tab(older, 'basket')).toBeVisible();
  await expect(tab(older, 'basket')).not.toContainText('3');

  await openSettings(newer);
  await newer.getByText(texts.en.change_region_language).click();
  await newer.getByRole('radio', { name: 'Qatar' }).click();
  await newer.getByRole('button', { name: texts.en.save }).click();
  const restart = older.waitForEvent('load');
  await newer.getByRole('button', { name: texts.en.ok, exact: true }).click();
  await restart;
  await openSettings(older);
  await older.getByText(texts.en.change_region_language).click();
  await expect(older.getByRole('radio', { name: 'Qatar' })).toBeChecked();
});

test('the code in a link that resets a password is not sent to outside services', async ({
  page,
  sandbox,
  baseURL,
}) => {
  await openApp(page, { link: `${baseURL}/en/user/reset/12/s3cr3t` });
  await sandbox.expectRoute('ResetPassword');
  const opened = async () => (await sandbox.events()).filter(({ name }) => name === 'appWillOpenUrl');
  await expect.poll(opened).toMatchObject([{ data: { url: baseURL } }]);
  expect(JSON.stringify(await sandbox.events())).not.toContain('s3cr3t');
});
