import { brandTranslationsAr } from '../src/dictionaries/ar';
import { brandTranslationsEn } from '../src/dictionaries/en';
import { openApp, expect, pauseBetweenPresses, openSettings, test, threeUnits, type Page } from './app';

const VISITS = [
  { name: 'English', phone: 'android', texts: brandTranslationsEn, market: 'Kuwait', direction: 'ltr' },
  { name: 'العربية', phone: 'ios', texts: brandTranslationsAr, market: 'مصر', direction: 'rtl' },
];

for (const { name, phone, texts, market, direction } of VISITS) {
  test(`after choosing ${name} and a market, a new shopper reaches the page that the link names: ${phone}`, async ({
    page,
    sandbox,
  }) => {
    const url = 'mirelZove://cart';
    // On Android the link opens the app. On the iPhone it has opened the app store, so the app requests the link. The first
    // request fails, and the one after the restart succeeds.
    if (phone === 'ios') {
      await sandbox.overrideResponse({ path: 'getDeferredLink', status: 503, times: 1 });
      await sandbox.overrideResponse({ path: 'getDeferredLink', body: { url } });
    }
    await page.goto(`/?phone=${phone}${phone === 'ios' ? '' : `&link=${url}`}`);
    await page.getByRole('radio', { name }).click();
    await page.getByRole('radio', { name: market }).click();
    await page.getByRole('button', { name: texts.save }).click();

    for (const slide of [1, 2, 3, 5] as const) {
      const title = texts[`onboard_title${slide}`];
      await page.getByRole('tab', { name: title }).click();
      await expect(page.getByRole('heading', { name: title })).toBeInViewport({ ratio: 1 });
    }
    await page.getByRole('button', { name: texts.lets_go }).click();

    if (phone === 'ios') {
      await pauseBetweenPresses(page);
      await page.getByRole('link', { name: texts.privacy_policy }).click();
      await expect(page.frameLocator('iframe').getByRole('heading', { name: 'ما نحتفظ به' })).toBeVisible();
      await page.getByRole('button', { name: texts.cancel }).last().click();
      await page.getByRole('button', { name: texts.continue_button }).click();
      await page.getByRole('alertdialog').getByRole('button').first().click();
    }
    await expect(page.getByText(texts.your_shopping_bag_is_empty)).toBeVisible();
    await expect(page.locator('html')).toHaveAttribute('dir', direction);
    // The question whether the app may send notifications.
    if (phone === 'ios') await page.getByRole('alertdialog').getByRole('button').first().click();
    await page.getByRole('tab', { name: texts.discover }).click();
    await expect(page.getByTestId('brsd_herobanner_component').first()).toBeVisible();

    await page.reload();
    await expect(page.getByRole('tab', { name: texts.discover })).toBeVisible();
  });
}

test('a double tap on "Skip" presses nothing in the shop that it opens', async ({ page, context }) => {
  await page.addInitScript(() => {
    Object.assign(localStorage, { currencykey: 'are', firstTime: 'true' });
  });
  await page.goto('/');
  const skip = (await page.getByRole('button', { name: 'Skip' }).boundingBox())!;
  const finger = { x: skip.x + skip.width / 2, y: skip.y + skip.height / 2 };
  const phone = await context.newCDPSession(page);
  const began = Date.now() / 1000;
  /** Taps so many seconds after the first tap. The time stamps keep this interval exact, however busy the machine is. */
  async function tap(after: number) {
    const timestamp = began + after;
    await phone.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [finger], timestamp });
    await phone.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp });
  }

  const expectFront = (name: string) =>
    expect(page.getByRole('tab', { name })).toHaveAttribute('aria-selected', 'true');
  await tap(0);
  await expectFront('Discover');
  await tap(0.2);
  await expectFront('Discover');
  await tap(1);
  await expectFront('My Mirel');
});

test("a market that can't be saved at the first start isn't stored, and a message says so", async ({
  page,
  sandbox,
}) => {
  await page.clock.install();
  await sandbox.overrideResponse({ path: 'remoteConfig/fetch', status: 500 });
  await page.goto('/');
  await expect(page.getByRole('alert')).toContainText('Something went wrong');
  await sandbox.clearFaults();
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByRole('radio', { name: 'Bahrain' }).click();

  await page.clock.fastForward('06:00'); // the loaded configuration is too old now
  await sandbox.overrideResponse({ path: 'remoteConfig/fetch', status: 500 });
  await page.getByRole('button', { name: 'Save' }).click();
  const notice = page.getByRole('alertdialog', { name: 'Regional settings' });
  await notice.getByRole('button').click();
  expect(await page.evaluate(() => localStorage.getItem('currencykey'))).toBeNull();

  await sandbox.clearFaults();
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('button', { name: 'Skip' })).toBeVisible();
});

async function openSelection(page: Page) {
  await openSettings(page);
  await page.getByText(brandTranslationsEn.change_region_language).click();
}

test('a language that is selected but not saved applies only to the selection page', async ({
  page,
  context,
  sandbox,
}) => {
  await openApp(page, { phone: 'ios' });
  await openSelection(page);
  const leave = {
    arrow: () => page.getByRole('button', { name: brandTranslationsAr.go_back, exact: true }).click(),
    browser: () => page.goBack(),
  };
  for (const exit of Object.values(leave)) {
    await page.getByRole('radio', { name: 'العربية' }).click();
    await expect(page.getByRole('button', { name: brandTranslationsAr.save })).toBeVisible();
    await context.setOffline(true);
    await context.setOffline(false); // loads the home page anew
    await exit();
    await expect(page.getByRole('tab')).toHaveText(['Discover', 'Shop', 'Basket', 'Favourites', 'My Mirel']);
    await page.getByText(brandTranslationsEn.change_region_language).click();
    await expect(page.getByRole('radio', { name: 'English' })).toBeChecked();
  }
  const languages = (await sandbox.requests()).map(({ headers }) => headers.language);
  expect(languages).not.toContain('ar');
});

test('changing the language keeps the basket and the market', async ({ page, sandbox }) => {
  await openApp(page, { market: 'kwt', slices: await sandbox.guestBag(threeUnits, 'kwt') });
  const market = () => page.evaluate(() => localStorage.getItem('language_information'));
  const before = await market();
  await openSelection(page);
  await page.getByRole('radio', { name: 'العربية' }).click();
  await page.getByRole('button', { name: brandTranslationsAr.save }).click();
  await expect(page.getByRole('tab', { name: brandTranslationsAr.basket })).toContainText('3');
  expect(await market()).toBe(before);
});

test("changing the market empties the basket only if the shopper agrees and the market's configuration loads", async ({
  page,
  sandbox,
}) => {
  await openApp(page, { slices: await sandbox.guestBag(threeUnits) });
  const basket = page.getByRole('tab', { name: 'Basket' });
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const moveToQatar = async () => {
    await page.getByRole('radio', { name: 'Qatar' }).click();
    await button('SAVE').click();
    await expect(page.getByRole('alertdialog')).toContainText('Your shopping bag will be emptied');
  };

  await expect(basket).toContainText('3');
  await openSelection(page);
  await expect(page.getByRole('radio', { name: 'United Arab Emirates' })).toBeChecked();
  await moveToQatar();
  await button('Cancel').click();

  await page.clock.install();
  await page.clock.fastForward('06:00'); // the configuration that was loaded at the start is too old now
  await sandbox.overrideResponse({ path: 'remoteConfig/fetch', status: 500 });
  await moveToQatar();
  await button('OK').click();
  await expect(page.getByRole('alertdialog', { name: 'Regional settings' })).toBeVisible();
  await button('OK').click();
  await button('Go back').click();
  await expect(basket).toContainText('3');

  await sandbox.clearFaults();
  await openSelection(page);
  await moveToQatar();
  await button('OK').click();
  await page.waitForEvent('load');
  await expect(basket).not.toContainText('3');
  await openSelection(page);
  await expect(page.getByRole('radio', { name: 'Qatar' })).toBeChecked();
});
