import type { MarketCode } from 'brisalde/domain/markets';
import { products } from '../sandbox/catalogue';
import { showcase } from '../sandbox/catalogue/showcase';
import { development } from '../src/config/development';
import {
  openApp,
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
type Sandbox = Parameters<Parameters<typeof test>[2]>[0]['sandbox'];
type Titled = { title: Record<Language, string> };

const { plain, pair, limited, lastFew, soldOut, oneCity } = showcase;

interface Visit {
  language?: Language;
  /** The customer's e-mail address. By default the shopper is a guest. */
  customer?: string;
  lines?: { sku: string; qty: number }[];
  market?: MarketCode;
}

/** Opens the basket of a shopper who has filled it before. Returns the parts of the page and functions to use it. */
async function openBag(
  page: Page,
  sandbox: Sandbox,
  { language = 'en', customer, lines, market }: Visit = {},
) {
  const t = texts[language];
  const { masked_quote_id: guest } = await sandbox.fillCart(customer, lines, market);
  const slices = customer
    ? await sandbox.signIn()
    : { ProductDetailReducer: { GuestCartIdData: { data: guest } } };
  await openApp(page, { market, language, slices });

  const inFront = { visible: true };
  const seen = (id: string) => page.getByTestId(id).filter(inFront);
  const bag = {
    t,
    tab: page.getByRole('tab', { name: t.basket }),
    lines: page.getByRole('listitem').filter(inFront),
    lineOf: ({ title }: Titled) =>
      page.getByRole('listitem', { name: title[language], exact: true }).filter(inFront),
    total: seen('brsd_bag_total'),
    /** Present while new sums are loading. */
    oldSums: page.locator('[aria-busy=true]').filter({ has: page.getByTestId('brsd_bag_total') }),
    checkOut: page.getByRole('button', { name: t.continue_to_checkout }).filter(inFront),
    undo: page.getByRole('button', { name: t.undo }).filter(inFront),
    code: seen('brsd_kordiscountinput_textinput'),
    useCode: page.getByRole('button', { name: t.apply, exact: true }).filter(inFront),
    removeCode: page.getByRole('button', { name: t.remove, exact: true }).filter(inFront),
    text: (text: string | RegExp) => page.getByText(text).filter(inFront),
    async choose(product: Titled, qty: number) {
      await bag.lineOf(product).getByTestId('bsrd_dropdown').click();
      await page.getByRole('radio', { name: `${qty}`, exact: true }).click();
    },
    async remove(product: Titled) {
      await pauseBetweenPresses(page); // The next line takes the place of the removed one.
      const name = `${t.remove} ${product.title[language]}`;
      await bag.lineOf(product).getByRole('button', { name }).click();
    },
    loadCart: () => sandbox.cart(customer ? undefined : guest),
    /** Expects the page to show the total, the lines and the units of the shop's cart. */
    async expectShopTotals() {
      await expect(bag.oldSums).toHaveCount(0);
      const { total, quantities } = await bag.loadCart();
      await expect(bag.total).toContainText(total.toFixed(2));
      await expect(bag.lines).toHaveCount(quantities.length);
      const units = quantities.reduce((sum, qty) => sum + qty, 0);
      await expect(bag.tab).toHaveText(`${units}${t.basket}`);
    },
  };
  await bag.tab.click();
  return bag;
}

/** Expects a single notice with these texts, and closes it. */
async function closeNotice(page: Page, ...words: string[]) {
  const notice = page.getByRole('alertdialog');
  for (const text of words) await expect(notice).toContainText(text);
  await notice.getByRole('button').click();
  await expect(notice).toHaveCount(0);
}

const twoLines = [
  { sku: plain.sku, qty: 1 },
  { sku: pair.sku, qty: 1 },
];

for (const [language, customer] of [
  ['en', undefined],
  ['ar', layla],
] as const) {
  test(`the basket shows notes on its lines, and can be ordered once their problems are solved: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const bag = await openBag(page, sandbox, { language, customer });
    const { t, lineOf, text, checkOut } = bag;
    await expect(bag.lines).toHaveCount(10);
    await bag.expectShopTotals();
    await expect(text(t.sorry_one_or_more_basket)).toBeVisible();
    await expect(text(t.free_gift_with_purchase)).toBeVisible();
    await expect(lineOf(limited)).toContainText(t.purchase_limit);
    await expect(lineOf(soldOut)).toContainText(t.this_product_is_out_of_stock_remove);
    await expect(lineOf(oneCity)).toBeVisible();
    const cityNote = text({ en: 'Delivered in Dubai only', ar: 'دبي فقط' }[language]);
    await expect(cityNote).toBeVisible();
    await expect(lineOf(pair)).toContainText({ en: '1 to go', ar: 'ينقصك 1' }[language]);
    await expect(lineOf(plain)).toContainText({ en: 'Same day', ar: 'نفس اليوم' }[language]);
    await expect(checkOut).toBeDisabled();

    await bag.choose(lastFew, lastFew.stock);
    await bag.choose(pair, 2);
    await bag.expectShopTotals();
    await expect(checkOut).toBeDisabled();
    await bag.remove(soldOut);
    await expect(checkOut).toBeEnabled();
    await bag.remove(oneCity);
    await expect(cityNote).toBeHidden();

    // Removed products are not ordered, even while the removal can still be undone.
    await expect(bag.undo).toBeVisible();
    await checkOut.click();
    await sandbox.expectRoute(customer ? 'SinglePageCheckout' : 'Login');
    expect((await bag.loadCart()).quantities).toHaveLength(8);
  });
}

test("after slow, refused or unanswered changes, the basket and the analytics events match the shop's cart", async ({
  page,
  sandbox,
}) => {
  const bag = await openBag(page, sandbox, { lines: twoLines });
  await bag.expectShopTotals();

  await sandbox.overrideResponse({ path: '/items$', delay: 1000, times: 1 });
  await bag.choose(plain, 4);
  await expect(bag.oldSums).toHaveCount(1);
  await bag.choose(plain, 3); // The first change has no response yet.
  await bag.expectShopTotals();
  expect((await bag.loadCart()).quantities).toEqual([3, 1]);

  await sandbox.overrideResponse({
    path: '/items$',
    status: 400,
    body: { message: 'Only three are left.' },
    times: 1,
  });
  await bag.choose(plain, 5);
  await closeNotice(page, 'Only three are left.');
  await bag.expectShopTotals();

  await page.route(/\/items\/\d+$/, (route) => route.abort());
  await bag.remove(plain);
  await bag.checkOut.click();
  await closeNotice(page, texts.en.something_went_wrong);
  await expect(bag.lineOf(plain)).toBeVisible();
  await bag.expectShopTotals();
  await expect(bag.checkOut).toBeEnabled();

  // Analytics receives only the changes that the shop has accepted.
  const unitsTold = async () =>
    (await sandbox.events()).reduce((units, { data }) => {
      const { event, parameters } = data as {
        event?: string;
        parameters?: { items: { quantity: number }[] };
      };
      const sign = { add_to_cart: 1, remove_from_cart: -1 }[event ?? ''] ?? 0;
      return units + (sign && sign * parameters!.items[0].quantity);
    }, 0);
  await expect.poll(unitsTold).toBe(2);
});

test('after a restart the stored basket is shown if loading it fails, and a message is shown if it has expired', async ({
  page,
  sandbox,
}) => {
  const bag = await openBag(page, sandbox, { lines: twoLines });
  await bag.expectShopTotals();
  await sandbox.overrideResponse({ path: 'cartagrregator|tkrDicData', status: 500 });
  await page.reload();
  await bag.tab.click();
  await expect(bag.lines).toHaveCount(2);
  // The loyalty programme is offered even if the number of points can't be loaded.
  await expect(page.getByRole('button', { name: bag.t.join_now }).filter({ visible: true })).toBeVisible();
  await expect(bag.total).toContainText('104.00');

  await sandbox.clearFaults();
  await sandbox.expireCarts();
  await page.getByRole('button', { name: bag.t.try_again }).filter({ visible: true }).click();
  await closeNotice(page, bag.t.basket_expired);
  await expect(bag.text(bag.t.your_shopping_bag_is_empty)).toBeVisible();
  await expect(bag.tab).toHaveText(bag.t.basket);
});

test('a product removed just before the page is reloaded stays removed', async ({ page, sandbox }) => {
  // As in a real shop, the back end has a host of its own. The browser asks this host first whether it may send the removal.
  await page.addInitScript(() => {
    const send = fetch;
    globalThis.fetch = (url, options) => send(String(url).replace('localhost', '127.0.0.1'), options);
  });
  const bag = await openBag(page, sandbox, { lines: twoLines });
  await bag.remove(plain);
  await expect(bag.lines).toHaveCount(1);
  await page.reload();
  await expect.poll(async () => (await bag.loadCart()).quantities).toHaveLength(1);
});

test("a basket that fails to load isn't shown as empty, and can be loaded again", async ({
  page,
  sandbox,
}) => {
  await sandbox.overrideResponse({ path: 'cartagrregator', status: 500 });
  const bag = await openBag(page, sandbox, { lines: twoLines });
  const tryAgain = page.getByRole('button', { name: bag.t.try_again }).filter({ visible: true });
  await expect(tryAgain).toBeVisible();
  await expect(bag.text(bag.t.your_shopping_bag_is_empty)).toHaveCount(0);
  await sandbox.clearFaults();
  await tryAgain.click();
  await bag.expectShopTotals();
});

test('after the session has ended, the basket asks to sign in and then shows products added on another device', async ({
  page,
  sandbox,
}) => {
  const bag = await openBag(page, sandbox, { customer: layla, lines: [] });
  const { t } = bag;
  await expect(bag.text(t.your_shopping_bag_is_empty)).toBeVisible();
  await page.getByRole('tab', { name: t.discover }).click();
  await sandbox.fillCart(layla, twoLines);
  await sandbox.endSessions();
  await bag.tab.dispatchEvent('click'); // A background request may already have opened the notice, which covers the tab.
  await closeNotice(page, t.session_timed_out);

  await page.getByRole('button', { name: t.sign_in_button }).click();
  await page.getByRole('textbox', { name: t.email, exact: true }).fill(layla);
  await page.getByRole('textbox', { name: t.password, exact: true }).fill(password);
  await page.keyboard.press('Enter');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  await bag.tab.click();
  await bag.expectShopTotals();
});

test('the basket mentions postpay only once its settings have loaded, and requests them again at the next visit', async ({
  page,
  sandbox,
}) => {
  await sandbox.overrideResponse({ path: 'postpay/config', status: 500 });
  const bag = await openBag(page, sandbox, { lines: twoLines });
  await bag.expectShopTotals();
  await expect(bag.text(/postpay/)).toHaveCount(0);
  await sandbox.clearFaults();
  await page.getByRole('tab', { name: bag.t.discover }).click();
  await bag.tab.click();
  await expect(page.getByRole('button', { name: /postpay/ })).toBeVisible();
});

test('in a market without pay-later providers, their settings are requested only at the start', async ({
  page,
  sandbox,
}) => {
  await sandbox.overrideResponse({ path: '(tabby|postpay)/config', body: {} });
  const bag = await openBag(page, sandbox, { lines: twoLines, market: 'egy' });
  await bag.expectShopTotals();
  const asked = (await sandbox.requests()).filter(({ path }) => /(tabby|postpay)\/config/.test(path));
  expect(asked).toHaveLength(2);
});

test('a discount code can be refused, removed and applied, and editing an applied code removes its discount', async ({
  page,
  sandbox,
}) => {
  const bag = await openBag(page, sandbox, { lines: [{ sku: showcase.expensive.sku, qty: 1 }] });
  await bag.code.fill('SUMMER24 ');
  await bag.useCode.click();
  await expect(bag.text('This code has expired.')).toBeVisible();
  await bag.removeCode.click();
  await expect(bag.code).toHaveValue('');

  await page.getByRole('button', { name: 'Use the code: GLOW20' }).click();
  await expect(bag.text(bag.t.coupon_code_successfully_applied)).toBeVisible();
  await bag.expectShopTotals();
  const { total } = await bag.loadCart();

  await bag.code.press('End');
  await bag.code.press('Backspace');
  await expect(bag.code).toHaveValue('GLOW2');
  await bag.expectShopTotals();
  expect((await bag.loadCart()).total).toBeCloseTo(total / 0.8);
  await expect(bag.code).toHaveValue('GLOW2');
});

test("the discount code shown is that of the shop's cart, even if responses to its changes fail", async ({
  page,
  sandbox,
}) => {
  const bag = await openBag(page, sandbox, { lines: twoLines });
  const accepted = bag.text(bag.t.coupon_code_successfully_applied);
  await sandbox.overrideResponse({ path: 'coupons', status: 500, isLate: true, times: 2 });
  await bag.code.fill('WELCOME10');
  await bag.useCode.click();
  await expect(accepted).toBeVisible();
  await bag.expectShopTotals();

  await sandbox.overrideResponse({ path: 'coupons', status: 500, times: 2 });
  await bag.removeCode.click();
  await closeNotice(page, bag.t.something_went_wrong);
  await expect(accepted).toBeVisible();

  await sandbox.expireCarts();
  await bag.removeCode.click();
  await closeNotice(page, bag.t.basket_expired);
  await sandbox.expectRoute('Basket');
});

test('the message about a refused discount code stays in view, and is gone at the next visit', async ({
  page,
  sandbox,
}) => {
  const lines = products.slice(0, 8).map(({ sku }) => ({ sku, qty: 1 }));
  const bag = await openBag(page, sandbox, { lines });
  await bag.code.fill('SUMMER24');
  await bag.useCode.click();
  const refusal = bag.text('This code has expired.');
  await expect(refusal).toBeVisible();
  await pauseBetweenPresses(page);
  await expect(refusal).toBeInViewport();
  await page.getByRole('tab', { name: bag.t.discover }).click();
  await bag.tab.click();
  await expect(bag.code).toHaveValue('');
  await expect(refusal).toHaveCount(0);
});

test("the number of a staff card isn't sent to outside services, and a blocked card shows the shop's message", async ({
  page,
  sandbox,
}) => {
  const bag = await openBag(page, sandbox, { customer: layla, lines: twoLines });
  const refusal = bag.text('This staff card has been blocked. Please ask your store manager.');
  await bag.code.fill(`${development.staffCardPrefix}030000003`);
  await bag.useCode.click();
  await expect(refusal).toBeVisible();
  await bag.code.fill(`${development.staffCardPrefix}010000001`);
  await expect(refusal).toHaveCount(0);
  await bag.useCode.click();
  await expect(bag.text(bag.t.coupon_code_successfully_applied)).toBeVisible();
  await bag.expectShopTotals();
  await bag.checkOut.click();
  await sandbox.expectRoute('SinglePageCheckout');
  await expect.poll(async () => JSON.stringify(await sandbox.events())).toContain('Voucher Applied');
  const events = JSON.stringify(await sandbox.events());
  expect(events).toContain('staff card');
  expect(events).not.toContain(development.staffCardPrefix);
});

test("a customer's discount code is cleared at the sign-out, even if the shop refuses it afterwards", async ({
  page,
  sandbox,
}) => {
  const bag = await openBag(page, sandbox, { customer: layla, lines: twoLines });
  await sandbox.overrideResponse({ path: 'coupons', status: 400, delay: 5000 });
  await bag.code.fill(`${development.staffCardPrefix}03`);
  await bag.useCode.click();
  await openSettings(page);
  await page.getByRole('button', { name: bag.t.sign_out }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: bag.t.sign_out }).click();
  await sendLink(page, `mirelZove://product?id=${plain.sku}`);
  await page.getByRole('button', { name: bag.t.add, exact: true }).filter({ visible: true }).click();
  await page.goBack();
  await bag.tab.click();
  await expect(bag.code).toHaveValue('');
  const isRefused = ({ path, status }: { path: string; status?: number }) => /coupons/.test(path) && status;
  await expect.poll(async () => (await sandbox.requests()).some(isRefused)).toBe(true);
  await pauseBetweenPresses(page);
  await expect(bag.code).toHaveValue('');
});

test('in Saudi Arabia a video is shown once when the basket is opened', async ({ page, sandbox }) => {
  const bag = await openBag(page, sandbox, { market: 'sau', lines: twoLines });
  const close = page.getByRole('button', { name: bag.t.cancel }).filter({ visible: true });
  await close.click();
  await expect(bag.lines).toHaveCount(2);
  await page.getByRole('tab', { name: bag.t.discover }).click();
  await pauseBetweenPresses(page);
  await bag.tab.click();
  await expect(bag.lines).toHaveCount(2);
  await expect(close).toHaveCount(0);
});
