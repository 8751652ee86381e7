import { expo } from '../app.json';
import { remoteConfig } from '../sandbox/remoteConfig';
import { openApp, expect, leaveAndReturn, sendLink, openRoute, test, texts, type Page } from './app';

const expectHomeTab = (page: Page) =>
  expect(page.getByRole('tab').first()).toHaveAttribute('aria-selected', 'true');

test('the maintenance page closes by itself once the shop responds again', async ({ page, sandbox }) => {
  await page.clock.install();
  const body = { status: 503 };
  await sandbox.overrideResponse({ path: 'page=front|isEmailAvailable', status: 503, body, delay: 1500 });
  await openApp(page, {});
  const notice = page.getByText('We will be back soon');
  await expect(notice).toBeVisible();
  await sandbox.clearFaults();
  await page.clock.fastForward(30_000);
  await expectHomeTab(page);
  await expect(notice).toBeHidden();
});

for (const language of ['en', 'ar'] as const) {
  const t = texts[language];

  test(`without network a message is shown, and the same tab is open once the network is back: "${language}"`, async ({
    page,
    context,
  }) => {
    await openApp(page, { language });
    await page.getByRole('tab', { name: t.shop, exact: true }).click();
    await context.setOffline(true);
    await expect(page.getByText(t.offline_message, { exact: true })).toBeVisible();
    await expect(page.getByRole('tab')).toHaveCount(0);
    await page.getByRole('button', { name: t.try_again }).click();
    await expect(page.getByText(t.offline_message_toast)).toBeVisible();

    await context.setOffline(false);
    const shop = page.getByRole('tab', { name: t.shop, exact: true });
    await expect(shop).toHaveAttribute('aria-selected', 'true');
  });

  test(`the maintenance page cannot be left until the shop responds again: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    await sandbox.overrideResponse({ path: 'page=front', status: 503, delay: 1500, times: 1 });
    await sandbox.overrideResponse({ path: 'isEmailAvailable', status: 503 });
    await openApp(page, { language });
    const notice = page.getByText('We will be back soon');
    await notice.click();
    await page.goBack();
    await leaveAndReturn(page);
    const probes = async () =>
      (await sandbox.requests()).filter(({ path }) => path.includes('isEmailAvailable'));
    await expect.poll(probes).toHaveLength(2); // The app has sent the first one after the failed request.
    await expect(notice).toBeVisible();

    await sandbox.clearFaults();
    await leaveAndReturn(page);
    await expectHomeTab(page);
    await expect(notice).toBeHidden();
  });

  test(`an outdated app offers or requires an update, depending on its version: "${language}"`, async ({
    page,
    sandbox,
    baseURL,
  }) => {
    const nextVersion = `${expo.version}.${Number(expo.ios.buildNumber) + 1}`;
    const configure = (minSupportedVersion: string) => {
      const values = remoteConfig(baseURL!);
      const limits = { minSupportedVersion, forceUpgradeVersion: nextVersion };
      const updates = { ...JSON.parse(values.updateApp_varev), versions: { iOS: limits, android: limits } };
      const body = { ...values, updateApp_varev: JSON.stringify(updates) };
      return sandbox.overrideResponse({ path: 'remoteConfig/fetch', body });
    };
    const heading = page.getByRole('heading', { name: t.forceupdate_text1 });
    const later = page.getByRole('link', { name: t.forceupdate_text4 });
    const update = page.getByRole('button', { name: t.forceupdate_text3, exact: true });

    await configure(expo.version);
    await openApp(page, { language, phone: 'ios' });
    await later.click();
    await expectHomeTab(page);
    await openRoute(page, 'MaintenancePage');
    await page.getByText('We will be back soon').waitFor();
    await leaveAndReturn(page);
    await expectHomeTab(page);
    await expect(heading).toBeHidden();

    await sandbox.clearFaults();
    await configure(nextVersion);
    await page.evaluate(() => localStorage.removeItem('remoteConfig'));
    await page.reload();
    await expect(heading).toBeVisible();
    await expect(later).toBeHidden();
    const store = page.context().waitForEvent('request', (request) => request.url().includes('appstore'));
    await update.click();
    await store;
    // A shopper who has to update the app is signed out.
    const said = async () => JSON.stringify(await sandbox.events());
    await expect.poll(said).toContain('"setUserId","data":{"id":" "}');
  });
}

test('a link to a missing page opens an error page with recommendations and a button that leads back', async ({
  page,
  sandbox,
  baseURL,
}) => {
  await sandbox.overrideResponse({ path: 'deeplink', body: { deeplink: '/nowhere' } });
  await openApp(page, {});
  await page.getByRole('tab', { name: texts.en.shop, exact: true }).click();
  await sendLink(page, `${baseURL}/en/pages/of-last-year`);
  await expect(page.getByText('While you are here')).toBeVisible();
  await page.getByRole('button', { name: texts.en.backto_previous }).click();
  await expect(page.getByRole('tab', { name: texts.en.shop })).toHaveAttribute('aria-selected', 'true');
  const errors = async () =>
    (await sandbox.events()).filter(({ data }) => JSON.stringify(data).includes('error_occured'));
  await expect.poll(errors).toHaveLength(1);
});

test('an error is shown if the app store cannot be opened for an update', async ({
  page,
  sandbox,
  baseURL,
}) => {
  const values = remoteConfig(baseURL!);
  const body = { ...values, updateApp_varev: values.updateApp_varev.replaceAll('"1.0.0"', '"999.0"') };
  await sandbox.overrideResponse({ path: 'remoteConfig/fetch', body });
  await openApp(page, {});
  await page.getByRole('button', { name: texts.en.forceupdate_text3, exact: true }).click();
  await expect(page.getByText(texts.en.something_went_wrong)).toBeVisible();
});
