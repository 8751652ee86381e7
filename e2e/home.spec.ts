import { pageAt } from '../sandbox/content/pages';
import type { RouteName } from 'brisalde/domain/routes';
import { openApp, expect, sendLink, test, texts, threeUnits, type Page, type Sandbox } from './app';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const expectFront = (page: Page, name: string) =>
  expect(tab(page, name)).toHaveAttribute('aria-selected', 'true');
const block = (page: Page, kind: string) =>
  page.getByTestId(`brsd_${kind}_component`).filter({ visible: true });

/** What a tap opens on a page with a block of every kind, from the top to the bottom. */
const TAPS: [name: string, tapped: (page: Page) => ReturnType<Page['locator']>, route: RouteName][] = [
  ['a line of the strip', (page) => block(page, 'textcarousel').getByRole('link'), 'StaticPages'],
  ['a large banner', (page) => block(page, 'herobanner').getByRole('link'), 'SearchListPage'],
  ['a promotion', (page) => block(page, 'promoimage').getByRole('link'), 'ProductListPage'],
  ['a recommended product', (page) => block(page, 'products').getByRole('link'), 'ProductDetailsPage'],
  [
    'a personalised banner',
    (page) => page.locator('iframe[sandbox]').contentFrame().getByRole('link'),
    'StaticPages',
  ],
  ['a story', (page) => block(page, 'magazine').getByRole('link'), 'ProductListPage'],
  ['a category', (page) => block(page, 'topcategory').getByRole('link'), 'FindStorePage'],
  ['a tile', (page) => block(page, 'korflexgrid').getByRole('link'), 'ProductListPage'],
];

for (const language of ['en', 'ar'] as const) {
  test(`the home page loads all blocks as it is scrolled, and each kind opens the right page: "${language}"`, async ({
    page,
    sandbox,
    baseURL,
    context,
  }) => {
    await context.grantPermissions(['geolocation']); // Otherwise the page of the stores opens a dialog.
    const blocks = pageAt('all-blocks', { market: 'egy', language, origin: baseURL! });
    await sandbox.overrideResponse({ path: 'page=front', body: { blocks } });
    await openApp(page, { market: 'egy', language });
    const searchText = { en: 'Search 100+ beauty brands', ar: 'ابحث في أكثر من 100 علامة' };
    await expect(page.getByRole('button', { name: searchText[language] })).toBeVisible();
    for (const [name, tapped, route] of TAPS) {
      await test.step(name, async () => {
        const link = tapped(page).first();
        await page.mouse.move(195, 600);
        while (!(await link.isVisible())) await page.mouse.wheel(0, 300);
        await link.hover(); // After a scroll, frames move a moment late and can catch the click.
        await link.click();
        await sandbox.expectRoute(route);
        await page.goBack();
        await sandbox.expectRoute('Discover');
      });
    }
    await page.getByRole('button', { name: texts[language].back_to_top }).click();
    await expect(block(page, 'herobanner')).toBeInViewport();
  });
}

/** The number of requests for the home page. */
const loads = async (sandbox: Sandbox) =>
  (await sandbox.requests()).filter(({ query }) => query.page === 'front').length;

test('a home page that fails to load can be loaded again, and late recommendations are added to it', async ({
  page,
  sandbox,
}) => {
  await sandbox.overrideResponse({ path: 'page=front', status: 500 });
  await openApp(page, {});
  const tryAgain = page.getByRole('button', { name: 'TRY AGAIN' });
  await expect(tryAgain).toBeVisible();
  await page.waitForLoadState('networkidle'); // The app may repeat the request itself during its start.
  await sandbox.clearFaults();
  await sandbox.overrideResponse({ path: 'sendRecommendationRequest', delay: 4000 });
  await tryAgain.click();
  await expect(block(page, 'herobanner')).toBeVisible();
  const deals = page.getByRole('heading', { name: 'Deals of the week' });
  await expect(deals).toBeHidden();
  await expect(deals).toBeVisible();
});

test("the top of the home page doesn't wait for personalised campaigns, and the rest is added below", async ({
  page,
  sandbox,
}) => {
  await sandbox.overrideResponse({ path: 'personalisation', delay: 60_000 });
  // Only the test moves the clock, and by less than the home page waits for its campaigns.
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 60_000);
  await openApp(page, {});
  await expect(async () => {
    await page.clock.runFor(10);
    expect(await block(page, 'herobanner').isVisible()).toBe(true);
  }).toPass({ intervals: [100] });
  const heading = page.getByRole('heading', { name: 'Shop by department' });
  await expect(heading).toBeHidden();
  await page.clock.resume();
  await expect(heading).toBeAttached();
});

test('while the home page scrolls, blocks are drawn with low priority, and a row draws more cards when it is scrolled', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const post = scheduler.postTask.bind(scheduler);
    const priorities = new Set<string | undefined>();
    scheduler.postTask = (task, options) => {
      priorities.add(options?.priority);
      return post(task, options);
    };
    Object.assign(globalThis, { priorities });
    setInterval(() => dispatchEvent(new Event('scroll')), 50);
  });
  await openApp(page, {});
  const row = block(page, 'products').first();
  await page.mouse.move(195, 600);
  while (!(await row.isVisible())) await page.mouse.wheel(0, 300);
  expect(await page.evaluate('[...priorities]')).toContain('background');
  await row.scrollIntoViewIfNeeded();
  const cards = row.locator('img');
  const first = await cards.count();
  await row.getByRole('link').last().hover();
  await page.mouse.wheel(200, 0);
  await expect.poll(() => cards.count()).toBeGreaterThan(first);
});

test("a home page that isn't found opens the error page only once, and then offers to try again", async ({
  page,
  sandbox,
}) => {
  await sandbox.overrideResponse({ path: 'page=front', status: 404, body: { status: 404 } });
  await openApp(page, {});
  const before = await loads(sandbox);
  await page.getByRole('button', { name: 'BACK TO PREVIOUS' }).click();
  await expect.poll(() => loads(sandbox)).toBeGreaterThan(before);
  await expect(page.getByRole('button', { name: 'TRY AGAIN' })).toBeVisible();
  await sandbox.expectRoute('Discover');
});

test("the home page is refreshed by pulling it down or by keyboard, and unchanged blocks aren't drawn anew", async ({
  page,
  sandbox,
}) => {
  await openApp(page, {});
  const hero = block(page, 'herobanner');
  // The page can't be refreshed while it is still loading.
  await expect(page.getByRole('heading', { name: 'Shop by department' })).toBeAttached();
  await hero.evaluate((element) => element.setAttribute('data-mark', 'same'));
  const before = await loads(sandbox);
  await sandbox.overrideResponse({ path: 'page/advanced', delay: 2000 });

  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints });
  const sign = page.getByRole('progressbar', { name: 'Refreshing' });
  await touch('touchStart', { x: 200, y: 250 });
  for (const y of [270, 330, 400]) await touch('touchMove', { x: 200, y });
  await touch('touchEnd');
  await expect(sign).toBeVisible();
  await expect(sign).toBeHidden();
  expect(await loads(sandbox)).toBe(before + 1);

  await page.getByRole('button', { name: 'Refresh' }).press('Enter');
  await expect(sign).toBeVisible();
  await expect(sign).toBeHidden();
  expect(await loads(sandbox)).toBe(before + 2);

  await sandbox.clearFaults();
  await sandbox.overrideResponse({ path: 'page/advanced', status: 500 });
  await page.getByRole('button', { name: 'Refresh' }).press('Enter');
  await expect(page.getByText(/^Something went wrong/)).toBeVisible();
  await expect(hero).toHaveAttribute('data-mark', 'same');
});

test('links open the right screens, both the one that starts the app and later ones', async ({
  page,
  sandbox,
  baseURL,
}) => {
  await openApp(page, { link: `${baseURL}/ar/brand/velunara` });
  await sandbox.expectRoute('Brands');

  const links: [string, RouteName][] = [
    [`${baseURL}/en/contact`, 'ContactUsPage'],
    ['mirelZove://listing?id=1201', 'ProductListPage'],
    ['mirelZove%3A%2F%2Fproduct%3Fid%3D1007080', 'ProductDetailsPage'],
  ];
  for (const [link, screen] of links) {
    await sendLink(page, link);
    await sandbox.expectRoute(screen);
  }
});

test("the link to a store agent's cart opens the basket once, and is no longer valid the second time", async ({
  page,
  sandbox,
  baseURL,
}) => {
  const link = `${baseURL}/mirel_ae/smart-agent-cart?code=agent1`;
  await openApp(page, { link });
  await expectFront(page, 'Basket');
  await tab(page, 'Shop').click();
  await sendLink(page, link);
  await page.getByRole('alertdialog').filter({ hasText: 'no longer valid' }).getByRole('button').click();
  await expectFront(page, 'Discover');
  expect(await sandbox.requests()).toContainEqual(
    expect.objectContaining({ path: expect.stringContaining('smart-agent'), body: { code: 'agent1' } }),
  );
});

test('the link to a shared cart of another market works only after the shopper agrees to change the market', async ({
  page,
  sandbox,
  baseURL,
}) => {
  await openApp(page, { slices: await sandbox.guestBag(threeUnits) });
  const alert = page.getByRole('alertdialog', { name: 'Change market' });
  const button = (name: string) => alert.getByRole('button', { name, exact: true });
  await expect(tab(page, 'Basket')).toContainText('3');
  await sendLink(page, `${baseURL}/mirel_kw/smart-agent-cart?code=agent2`);
  await button('Cancel').click();
  await expect(tab(page, 'Basket')).toContainText('3');

  await sendLink(page, `${baseURL}/mirel_kw/smart-agent-cart?code=agent2`);
  await button('OK').click();
  await page.waitForEvent('load');
  await expect(tab(page, 'Basket')).not.toContainText('3');
  await sandbox.expectRoute('Basket');
  const [call] = (await sandbox.requests()).filter(({ path }) => path.includes('smart-agent'));
  expect(call.headers.market).toBe('kwt');
});
