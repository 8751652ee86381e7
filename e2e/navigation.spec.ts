import { brandTranslationsAr } from '../src/dictionaries/ar';
import { brandTranslationsEn } from '../src/dictionaries/en';
import { departments } from '../sandbox/catalogue';
import { openApp, expect, sendLink, openRoute, openSettings, test, type Page, type Sandbox } from './app';

type Label = 'discover' | 'shop' | 'myMirel';
const texts = { en: brandTranslationsEn, ar: brandTranslationsAr };

for (const language of ['en', 'ar'] as const) {
  test(`tabs, links and back buttons open the right pages in "${language}"`, async ({ page }) => {
    await openApp(page, { language });

    const tabs = page.getByRole('tab');
    const tab = (key: Label) => page.getByRole('tab', { name: texts[language][key], exact: true });
    const expectFront = (key: Label) => expect(tab(key)).toHaveAttribute('aria-selected', 'true');
    const pageNamed = (name: string) => page.getByRole('heading', { name, exact: true });

    await expectFront('discover');
    const places = await tabs.evaluateAll((all) => all.map((each) => each.getBoundingClientRect().x));
    expect(places).toEqual(places.toSorted((a, b) => (language === 'ar' ? b - a : a - b)));

    await tab('shop').press('Enter');
    await expectFront('shop');
    const department = departments[0].name[language];
    await page.getByRole('link', { name: department, exact: true }).click();
    await expect(pageNamed(department)).toBeVisible();
    await tab('shop').click();
    await expect(pageNamed(department)).toHaveCount(0);

    await openSettings(page, language);
    await expectFront('myMirel');
    await page.getByText(texts[language].change_region_language).click();
    await expect(pageNamed(texts[language].regional_settings)).toBeVisible();
    await expect(tabs).toHaveCount(0);

    // New shoppers begin on this page, so the browser's back button doesn't leave it. The button in its header does.
    await page.goBack();
    await page.getByTestId('brsd_HeaderIcon').filter({ visible: true }).click();
    await expect(pageNamed(texts[language].app_settings)).toBeVisible();
    await page.goBack();
    await expect(pageNamed(texts[language].myAccount)).toBeVisible();
    await page.goBack();
    await expectFront('discover');
  });
}

test('pages slide in, but not for shoppers who prefer reduced motion', async ({ page }) => {
  /** How many pages have begun to slide in. Only pages have both an animation and an absolute position. */
  const slid = () => page.evaluate(() => Number(document.documentElement.dataset.slid ?? 0));
  await page.addInitScript(() =>
    addEventListener('animationstart', ({ target }) => {
      const { dataset } = document.documentElement;
      const isPage = getComputedStyle(target as Element).position === 'absolute';
      if (isPage) dataset.slid = `${Number(dataset.slid ?? 0) + 1}`;
    }),
  );
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await openApp(page, {});
  await openSettings(page);
  await expect.poll(slid).toBe(1);

  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.reload();
  await openSettings(page);
  await expect(page.getByRole('heading', { name: texts.en.app_settings, exact: true })).toBeVisible();
  expect(await slid()).toBe(0);
});

const LINKS: [string, (page: Page, origin: string) => Promise<unknown>][] = [
  [
    'a link of the page',
    (page) => page.getByTestId('brsd_textcarousel_component').getByRole('link').first().click(),
  ],
  ['a link from outside', (page, origin) => sendLink(page, `${origin}/en/brand/velunara`)],
];

for (const [what, openLink] of LINKS) {
  test(`${what} opens nothing if the shopper has opened another tab before the response arrives`, async ({
    page,
    sandbox,
    baseURL,
  }) => {
    await openApp(page, {});
    const basket = page.getByRole('tab', { name: 'Basket' });
    await expect(page.getByTestId('brsd_textcarousel_component')).toBeVisible();
    await sandbox.overrideResponse({ path: 'deeplink', delay: 1500 });
    const answer = page.waitForResponse(/deeplink/);
    await openLink(page, baseURL!);
    await basket.click();
    await (await answer).finished();
    await page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 2000))); // by the page's timers, which can lag
    await expect(basket).toHaveAttribute('aria-selected', 'true');
    await expect(page.getByRole('heading', { name: 'Basket' })).toBeVisible();
  });
}

/** The reported page visits, and the requests that belong to other pages than the home page. */
async function visitsAndRequests(sandbox: Sandbox) {
  const visits = (await sandbox.events()).flatMap(({ name, data }) => {
    const { event, properties } = data as { event?: string; properties?: { pageName?: string } };
    return name === 'trackEvent' && event === 'page_visit' ? [properties?.pageName] : [];
  });
  const requests = (await sandbox.requests()).map(({ path, query }) => `${path}?${query.url ?? ''}`);
  return { visits, requests: requests.filter((one) => /url=shop|\?shop|customers\/me/.test(one)) };
}

test('a page that is mounted but not shown yet sends no requests and reports no visit', async ({
  page,
  sandbox,
}) => {
  const slices = await sandbox.signIn();
  const before = (await visitsAndRequests(sandbox)).requests;
  const loaded = page.waitForEvent('requestfinished', (request) => /\/Myaccount-/.test(request.url()));
  await openApp(page, { slices });
  await loaded; // the code of the other tabs, which loads after the home page
  await page.waitForTimeout(2000);
  expect(await visitsAndRequests(sandbox)).toEqual({ visits: ['Home Page'], requests: before });

  await openRoute(page, 'MyOrders'); // The account page is mounted below it, but nobody has seen it yet.
  await expect
    .poll(async () => (await visitsAndRequests(sandbox)).visits)
    .toEqual(['Home Page', 'My Orders']);
  await page.getByRole('button', { name: texts.en.go_back, exact: true }).visible().click();
  await expect
    .poll(async () => (await visitsAndRequests(sandbox)).visits)
    .toEqual(['Home Page', 'My Orders', 'My Account']);
  await page.getByRole('tab', { name: texts.en.shop }).click();
  await expect.poll(async () => (await visitsAndRequests(sandbox)).visits.at(-1)).toBe('Shop');
});
