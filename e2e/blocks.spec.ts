import { expect, test, type Page } from './app';

async function openBlocks(page: Page) {
  await page.goto('/components?blocks');
  await expect(page.getByTestId('brsd_korcarousel')).toBeVisible();
}

test('banners change every six seconds, pause while touched, and begin again after the last one', async ({
  page,
}) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  // Only the test moves the clock. Otherwise the banners could change between two steps of the test on a busy machine.
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 60_000);
  await page.goto('/components?blocks');
  const banners = page.getByTestId('brsd_korcarousel');
  await expect(async () => {
    await page.clock.runFor(50);
    expect(await banners.isVisible()).toBe(true);
  }).toPass({ intervals: [50] });

  const isInFront = (title: string) =>
    expect(page.getByRole('link', { name: title })).toBeInViewport({ ratio: 0.6 });
  await isInFront('Departments');
  await page.clock.runFor(6100);
  await isInFront('My orders');

  await banners.dispatchEvent('touchstart');
  await page.clock.runFor(12_000);
  await isInFront('My orders');
  await banners.dispatchEvent('touchend');
  await page.clock.runFor(6100);
  await page.clock.resume();
  await isInFront('Search'); // after the last comes the first
});

test('blocks have the same height with and without their pictures', async ({ page, sandbox }) => {
  const heights = () =>
    page
      .locator('[data-testid^=brsd_][data-testid$=_component]')
      .evaluateAll((blocks) => blocks.map((block) => block.clientHeight));
  await sandbox.overrideResponse({ path: '/pictures/', status: 500 });
  await openBlocks(page);
  await expect(page.getByTestId('brsd_korherobanner_image').first()).toBeAttached();
  const without = await heights();
  await sandbox.clearFaults();
  await openBlocks(page);
  expect(await heights()).toEqual(without);
});

test('a personalised banner runs in an isolated frame, and only taps in it open pages', async ({ page }) => {
  await openBlocks(page);
  const banner = page.getByTestId('brsd_korbannerwebview_AutoHeightWeb_View').frameLocator('iframe');
  const link = banner.getByRole('link');
  await expect(link).toBeVisible();
  expect(await link.evaluate(() => self.origin)).toBe('null');

  // The app ignores messages that don't come from the banner.
  await page.evaluate(async () => {
    const message = new Promise((heard) => addEventListener('message', heard));
    postMessage('link https://banner.internal/rest/v1/product/1', '*');
    await message;
    await new Promise(requestAnimationFrame);
  });
  await expect(page.getByText(/^Opens /)).toHaveCount(0);
  await link.click();
  await expect(page.getByText('Opens "StaticPages" {"URI":"faqs"')).toBeVisible();
});

test('a page that a personalised banner opens by script is opened in the app', async ({ page, sandbox }) => {
  const scripts = [
    `location.href = '/rest/v1/search?q=1&location=2'`,
    `location='/rest/v1/search?q=2'`,
    `if (top.location !== '') window.top.location = '/rest/v1/search?q=3'`,
    `document.location.assign('/rest/v1/search?q=4')`,
    `window.open('/rest/v1/search?q=5', '_blank')`,
    `go(6)`,
  ];
  const buttons = scripts.map((script) => `<a href="javascript:void(0)" onclick="${script}">Open</a>`);
  const selectedVar = `<script>function go(page) {
    var location = '/rest/v1/search?q=' + page;
    window.location.replace(location);
  }</script>${buttons.join('')}`;
  await sandbox.overrideResponse({ path: 'loadBanner', body: { selectedVar } });
  await openBlocks(page);
  const banner = page.getByTestId('brsd_korbannerwebview_AutoHeightWeb_View').frameLocator('iframe');
  for (const index of scripts.keys()) {
    await banner.getByText('Open').nth(index).click();
    await expect(page.getByText(`"url":"/rest/v1/search?q=${index + 1}`)).toBeVisible();
  }
});
