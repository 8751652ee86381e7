import { pageAt } from '../sandbox/content/pages';
import { marketRecord } from '../sandbox/markets';
import { remoteConfig } from '../sandbox/remoteConfig';
import { openApp, expect, test, texts } from './app';

test('null values in responses hide only what they concern, and the next valid responses restore it', async ({
  page,
  sandbox,
  baseURL,
}) => {
  const front = pageAt('front', { market: 'are', language: 'en', origin: baseURL! });
  const blocks = front.map((block) => (block.type === 'slider' ? { ...block, items: null } : block));
  await sandbox.overrideResponse({ path: 'page=front', body: { blocks } });
  await sandbox.overrideResponse({ path: 'bv/configs', body: 'null' });
  const are = { ...marketRecord('are', baseURL!), country: null };
  const values = { ...remoteConfig(baseURL!), marlin_marketconfig_are: JSON.stringify({ are }) };
  await sandbox.overrideResponse({ path: 'remoteConfig/fetch', body: values });

  const heading = page.getByRole('heading', { name: 'Deals of the week' });
  const banners = page.getByTestId('brsd_herobanner_component');
  await openApp(page, {});
  await expect(heading).toBeVisible();
  await expect(banners).toBeHidden();
  await page.reload();
  await expect(heading).toBeVisible();

  await sandbox.clearFaults();
  for (const time of ['with valid responses', 'with the data that was stored from them']) {
    await test.step(time, async () => {
      await page.reload();
      await expect(banners.first()).toBeVisible();
      await expect(heading).toBeVisible();
    });
  }
});

test('the first start can be tried again until the configuration is valid, and works without introduction data', async ({
  page,
  sandbox,
  baseURL,
}) => {
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await sandbox.overrideResponse({ path: 'remoteConfig/fetch', body: {} });
  await page.goto('/');
  await expect(tryAgain).toBeVisible();

  await sandbox.clearFaults();
  const body = { ...remoteConfig(baseURL!), marlin_market_list: 'null' };
  await sandbox.overrideResponse({ path: 'remoteConfig/fetch', body, delay: 500 });
  await tryAgain.click();
  await expect(tryAgain).toBeHidden();
  await expect(tryAgain).toBeVisible();

  await sandbox.clearFaults();
  await sandbox.overrideResponse({ path: 'getonboarding', body: 'null' });
  await tryAgain.click();
  await page.getByRole('radio', { name: 'Kuwait' }).click();
  await page.getByRole('button', { name: texts.en.save }).click();
  await page.getByRole('button', { name: texts.en.skip }).click();
  await expect(page.getByTestId('brsd_herobanner_component').first()).toBeVisible();
});
