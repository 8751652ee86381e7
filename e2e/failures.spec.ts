import { showcase } from '../sandbox/catalogue/showcase';
import { pageAt } from '../sandbox/content/pages';
import { firstOrders } from '../sandbox/gateway/orderHistory';
import type { Route } from '@playwright/test';
import {
  openApp,
  expect,
  layla,
  openSettings,
  password,
  holdRequests,
  leaveAndReturn,
  test,
  texts,
  threeUnits,
  type Page,
} from './app';
import { openCheckout } from './openCheckout';

const hero = (page: Page) => page.getByTestId('brsd_herobanner_component');
const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name, exact: true });

const SECOND_TRIES: Record<string, (page: Page) => Promise<void>> = {
  'the network is back': async (page) => {
    await page.context().setOffline(true);
    await expect(page.getByText(texts.en.offline_message, { exact: true })).toBeVisible();
    await page.context().setOffline(false);
  },
  'the page is refreshed': (page) => page.getByRole('button', { name: 'Refresh' }).press('Enter'),
  'the shopper returns to the app': leaveAndReturn,
};

for (const [when, happen] of Object.entries(SECOND_TRIES)) {
  test(`pictures that failed to load are loaded again when ${when}`, async ({ page, sandbox }) => {
    // Not a picture of the carousel: it draws its pictures anew when the campaigns have loaded.
    const picture = page.locator('img[src*="big-sale"]');
    await sandbox.overrideResponse({ path: '^/pictures/', status: 503 });
    const failure = page.waitForResponse(/big-sale/);
    await openApp(page, {});
    await failure;
    await expect(picture).toHaveCount(0);
    await sandbox.clearFaults();
    await happen(page);
    await expect(picture).toBeVisible();
  });
}

for (const [name, path, content] of [
  ['basket', 'cartagrregator', 'listitem'],
  ['favourite', 'RetrieveFavorites', 'button'],
  ['my_Orders', 'pageSize', 'article'],
] as const) {
  test(`a page that failed to load is loaded again when the network is back: ${name}`, async ({
    page,
    sandbox,
  }) => {
    const t = texts.en;
    await sandbox.fillCart(layla, threeUnits);
    await sandbox.overrideResponse({ path, status: 500 });
    await openApp(page, { slices: await sandbox.signIn() });
    await tab(page, name === 'my_Orders' ? t.myMirel : t[name]).click();
    if (name === 'my_Orders') await page.getByRole('button', { name: t.my_Orders, exact: true }).click();
    const again = page.getByRole('button', { name: t.try_again }).filter({ visible: true });
    await expect(again).toBeVisible();
    await sandbox.clearFaults();
    await SECOND_TRIES['the network is back'](page);
    await expect(again).toHaveCount(0);
    await expect(page.getByRole(content).filter({ visible: true }).first()).toBeVisible();
  });
}

/** Makes the requests for a script fail. `others` has the workflows of all pages but the home page. */
const cutOff = (page: Page, script: 'Settings' | 'others') =>
  page.route(new RegExp(`/${script}-\\w+\\.js$`), (route) => route.abort());

for (const language of ['en', 'ar'] as const) {
  test(`a page whose script fails to load shows an error, and opens when it is tried again: "${language}"`, async ({
    page,
  }) => {
    const t = texts[language];
    const again = page.getByRole('button', { name: t.try_again, exact: true });
    await cutOff(page, 'Settings');
    await openApp(page, { language });
    await openSettings(page, language);
    await again.click();
    await expect(again).toBeVisible();
    await page.getByRole('button', { name: t.go_back, exact: true }).click();

    await openSettings(page, language);
    await expect(again).toBeVisible();
    await page.unrouteAll();
    await again.click();
    await expect(page.getByRole('switch', { name: t.news_update })).toBeVisible();
  });
}

test('scripts that failed to load are loaded again when the network is back, even if no page needs them yet', async ({
  page,
}) => {
  const scripts: string[] = [];
  page.on('requestfinished', (request) => scripts.push(request.url()));
  const others = () => scripts.filter((url) => url.includes('/others-')).length;
  await cutOff(page, 'others');
  const failed = page.waitForEvent('requestfailed', (request) => request.url().includes('/others-'));
  await openApp(page, {});
  await failed;
  // Waits until the app has preloaded its main pages. Otherwise a preload could fail at the moment when the network
  // returns, and the test with it.
  await expect.poll(() => scripts.join()).toContain('/ProductDetailsPage-');
  await page.unrouteAll();
  await SECOND_TRIES['the network is back'](page);
  await expect.poll(others).toBe(1);

  await cutOff(page, 'Settings');
  await openSettings(page);
  await expect(page.getByRole('button', { name: texts.en.try_again, exact: true })).toBeVisible();
  await page.unrouteAll();
  await SECOND_TRIES['the network is back'](page);
  await expect(page.getByRole('switch', { name: texts.en.news_update })).toBeVisible();
});

test('an interrupted order is confirmed when the network is back, if its scripts failed to load at the start', async ({
  page,
  sandbox,
}) => {
  const { id: orderId, number } = firstOrders({ id: 1, email: layla }).find(
    ({ market }) => market === 'are',
  )!;
  await openApp(page, { slices: await sandbox.signIn() });
  await page.evaluate(
    (orders) => void localStorage.setItem('requestedOrders', orders),
    JSON.stringify([{ owner: 'guest', market: 'are', cart: 'ordered', orderId }]),
  );
  await cutOff(page, 'others');
  // The app preloads its main pages last.
  const preloaded = page.waitForEvent('requestfinished', (request) =>
    request.url().includes('/ProductDetailsPage-'),
  );
  await page.reload();
  await preloaded;
  await page.unrouteAll();
  await SECOND_TRIES['the network is back'](page);
  await expect(page.getByText(number, { exact: true })).toBeVisible();
});

/**
 * Simulates a new release that has removed some scripts: requests for them get `answer` until `end` is called. `starts`
 * lists the later starts of the app.
 */
async function release(page: Page, missing: string, answer: Parameters<Route['fulfill']>[0]) {
  const starts: string[] = [];
  const isPage = (url: URL) => url.pathname === '/';
  await page.route(isPage, async (route) => {
    if (route.request().isNavigationRequest()) starts.push(route.request().url());
    const response = await route.fetch();
    const body = (await response.text()).replace(/(index-\w+\.js)/, '$1?new');
    await route.fulfill({ response, body });
  });
  const scripts = new RegExp(`/${missing}-\\w+\\.js$`);
  await page.route(scripts, (route) => route.fulfill(answer));
  return { starts, end: () => page.unroute(scripts) };
}

for (const [named, answer] of [
  ['nothing', { status: 404 }],
  ["the app's page", { contentType: 'text/html', body: '<!doctype html>' }],
] as const) {
  test(`the checkout opens after a new release, even if the server has ${named} in place of its old script`, async ({
    page,
    sandbox,
  }) => {
    await sandbox.setOnlyAddress('are');
    await sandbox.fillCart(layla, threeUnits);
    await openApp(page, { slices: await sandbox.signIn() });
    await tab(page, texts.en.discover).waitFor();
    const { starts, end } = await release(page, 'SinglePageCheckout', answer);
    page.once('load', () => void end());
    await tab(page, /basket/i).click();
    await page.getByRole('button', { name: texts.en.continue_to_checkout }).click();
    await page.getByRole('button', { name: texts.en.complete_purchase }).waitFor();
    expect(starts).toHaveLength(1);
    await page.getByRole('button', { name: texts.en.go_back }).filter({ visible: true }).click();
    await expect(page.getByRole('button', { name: texts.en.continue_to_checkout })).toBeVisible();
  });
}

test('a script that is missing in the new release, too, restarts the app only once', async ({ page }) => {
  const again = page.getByRole('button', { name: texts.en.try_again, exact: true });
  await openApp(page, {});
  await tab(page, texts.en.discover).waitFor();
  const { starts } = await release(page, 'Settings', { status: 404 });
  await openSettings(page);
  await again.click();
  await expect(again).toBeVisible();
  expect(starts).toHaveLength(1);
});

/**
 * Leaves an unfinished order on the device, and removes the script that looks for such orders by a new release.
 */
async function removeOrderSearch(page: Page) {
  await page.evaluate(
    (orders) => void localStorage.setItem('requestedOrders', orders),
    JSON.stringify([{ owner: '7', market: 'are', cart: 'another' }]),
  );
  const { end } = await release(page, '__shared-\\w+', { status: 404 });
  page.once('load', () => void end());
  return { restart: page.waitForEvent('load') };
}

test('a product can be added after a new release has removed the script that looks for unfinished orders', async ({
  page,
}) => {
  await openApp(page, { link: `mirelZove://product?id=${showcase.plain.sku}` });
  const add = page.getByRole('button', { name: texts.en.add, exact: true });
  await add.waitFor();
  const { restart } = await removeOrderSearch(page);
  await add.click();
  await restart;
  await add.click();
  // On a busy machine the app may load the script by itself, and restart, before the first press. Then this press also adds a unit.
  await expect(page.getByRole('button', { name: /^Basket [12]$/ })).toBeVisible();
});

test('a customer can sign in after a new release has removed the script that looks for unfinished orders', async ({
  page,
}) => {
  const signIn = page.getByRole('button', { name: texts.en.sign_in_button, exact: true });
  async function fillAndSend() {
    await page.getByTestId('bsrd_kbml_login_email').fill(layla);
    await page.getByTestId('bsrd_kbml_login_password').fill(password);
    await signIn.click();
  }
  await openApp(page, {});
  await tab(page, texts.en.myMirel).click();
  await signIn.click();
  await page.getByTestId('bsrd_kbml_login_email').waitFor();
  const { restart } = await removeOrderSearch(page);
  await fillAndSend();
  await restart;
  await fillAndSend();
  await page
    .getByRole('alertdialog', { name: 'Fingerprint' })
    .getByRole('button', { name: 'Cancel' })
    .click();
  await expect(page.getByRole('button', { name: texts.en.my_Orders, exact: true })).toBeVisible();
});

test("a missing script doesn't restart the app while an order is being placed", async ({ page, sandbox }) => {
  const { button, cash, complete, t } = await openCheckout(page, sandbox, { isCustomer: true });
  await cash.click();
  await expect(complete).toBeEnabled();
  const { starts } = await release(page, 'Settings|OrderConfirmation', { status: 404 });
  const sendOrder = await holdRequests(page, /\/order$/);
  await complete.click();
  await page.goBack();
  await openSettings(page);
  await expect(button(t.try_again)).toBeVisible();
  sendOrder();
  await expect(page.getByText(t.order_confirmation).filter({ visible: true })).toBeVisible();
  expect(starts).toEqual([]);
});

/** Breaks a part of the page: creating this element, or setting this role, throws an error `times` times. */
const refuse = (page: Page, part: { element?: string; role?: string; times: number }) =>
  page.addInitScript(({ element, role, times }) => {
    let left = times;
    const allow = (isMeant: boolean) => {
      if (isMeant && left-- > 0) throw new Error(`Refused: ${element ?? role}`);
    };
    const { createElement } = document;
    document.createElement = function (this: Document, name: string) {
      allow(name === element);
      return createElement.call(this, name);
    } as typeof createElement;
    const { setAttribute } = Element.prototype;
    Element.prototype.setAttribute = function (name, value) {
      allow(name === 'role' && value === role);
      setAttribute.call(this, name, value);
    };
  }, part);

test('a block that throws an error is left out of the page, and the monitoring service receives the error', async ({
  page,
  sandbox,
  baseURL,
}) => {
  const blocks = pageAt('all-blocks', { market: 'egy', language: 'en', origin: baseURL! });
  await sandbox.overrideResponse({ path: 'page=front', body: { blocks } });
  await refuse(page, { element: 'iframe', times: 100 });
  await openApp(page, { market: 'egy' });
  await expect(hero(page)).toBeVisible();
  const last = page.getByTestId('brsd_korflexgrid_component').last();
  await page.mouse.move(195, 600);
  while (!(await last.isVisible())) await page.mouse.wheel(0, 300);
  await expect(page.getByTestId('brsd_magazine_component').first()).toBeVisible();
  await expect.poll(async () => JSON.stringify(await sandbox.events())).toContain('Refused: iframe');
});

test('if drawing the tab bar throws an error, the app can be drawn again', async ({ page }) => {
  await refuse(page, { role: 'tablist', times: 2 });
  await openApp(page, {});
  await page.getByRole('button', { name: texts.en.try_again, exact: true }).click();
  await tab(page, texts.en.shop).click();
  await expect(tab(page, texts.en.shop)).toHaveAttribute('aria-selected', 'true');
});
