import type { Product } from '../sandbox/catalogue';
import { showcase } from '../sandbox/catalogue/showcase';
import { openApp, expect, layla, holdRequests, test, texts, type Page } from './app';

type Language = 'en' | 'ar';
type Visit = Omit<Parameters<typeof openApp>[1], 'link'>;

/** The button on the tile of a product. */
const buttonOf = ({ title }: Product, page: Page, language: Language = 'en') =>
  page
    .locator('div')
    .filter({ has: page.getByText(title[language], { exact: true }) })
    .filter({ has: page.getByRole('button') })
    .last()
    .getByRole('button');

/** Opens the smallest category that contains the product. Returns the button on its tile. */
async function findInList(product: Product, page: Page, visit: Visit = {}) {
  await openApp(page, { ...visit, link: `mirelZove://listing?id=${product.categories.at(-1)!.id}` });
  const button = buttonOf(product, page, visit.language);
  await button.waitFor();
  return button;
}

/** Expects the badge of the basket to show this number of units. */
const expectUnits = (page: Page, units: number, language: Language = 'en') =>
  expect(page.getByRole('tab', { name: texts[language].basket })).toHaveText(
    `${units || ''}${texts[language].basket}`,
  );

/** Expects a single notice with these texts, and closes it. */
async function closeNotice(page: Page, ...words: string[]) {
  const notice = page.getByRole('alertdialog');
  for (const text of words) await expect(notice).toContainText(text);
  await notice.getByRole('button').click();
  await expect(notice).toHaveCount(0);
}

const { limited, soldOut, discontinued, lastFew } = showcase;

for (const [shopper, language] of [
  ['a guest', 'en'],
  ['a signed-in shopper', 'ar'],
] as const) {
  const t = texts[language];

  test(`${shopper} adds a product up to its limit, and gets a new cart after the old one has expired: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const slices = shopper === 'a guest' ? {} : await sandbox.signIn();
    const add = await findInList(limited, page, { language, slices });
    const card = page.getByRole('alert', { name: t.added_to_bag });
    for (let units = 1; units <= limited.saleLimit; units++) {
      await expect(add).toHaveText(t.add);
      await Promise.all([card.waitFor(), add.click()]);
      await expectUnits(page, units, language);
      await expect(card).toHaveCount(0);
    }
    await expect(add).toHaveText(t.purchase_limit_caps);
    await expect(buttonOf(soldOut, page, language)).toHaveText(t.out_of_stock_caps);

    await sandbox.expireCarts();
    await page
      .getByRole('button', { name: new RegExp(`^${t.add} `) })
      .first()
      .click();
    await closeNotice(page, shopper === 'a guest' ? t.basket_expired : t.basket_gone);
    await expectUnits(page, 1, language);
  });

  test(`adding a product that is no longer sold shows the shop's message to ${shopper}: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const slices = shopper === 'a guest' ? {} : await sandbox.signIn();
    const add = await findInList(discontinued, page, { language, slices });
    await add.click();
    await closeNotice(
      page,
      { en: 'This product is no longer sold.', ar: 'لم يعد هذا المنتج متوفراً للبيع.' }[language],
    );
    await expectUnits(page, 0, language);
  });
}

test('the basket shows that it is loading until a newly added product and its price have loaded', async ({
  page,
}) => {
  const t = texts.en;
  const inFront = { visible: true };
  const total = page.getByTestId('brsd_bag_total').filter(inFront);
  const busy = page.locator('[aria-busy=true]').filter(inFront);
  for (const units of [1, 2]) {
    const answer = await holdRequests(page, /cartagrregator/);
    await (await findInList(lastFew, page)).click();
    await page.getByRole('tab', { name: t.basket }).click();
    await expect(units === 1 ? busy : busy.filter({ has: total })).toHaveCount(1);
    answer();
    await expect(total).toContainText((units * lastFew.prices.are.final).toFixed(2));
    await page.unroute(/cartagrregator/);
  }
});

test('adding a product whose limit was reached on another device shows a message about the limit', async ({
  page,
  sandbox,
}) => {
  const add = await findInList(limited, page, { slices: await sandbox.signIn() });
  const isCartLoaded = async () =>
    (await sandbox.requests()).some(({ path, status }) => path.includes('cartagrregator') && status);
  await expect.poll(isCartLoaded).toBe(true);
  await sandbox.fillCart(layla, [{ sku: limited.sku, qty: limited.saleLimit }]);
  await add.click();
  await closeNotice(page, texts.en.purchase_limit_cart, texts.en.purchase_limit_msg);
});

test("adding a product that gets no response shows one message, doesn't block the shopper, and can be repeated", async ({
  page,
  sandbox,
}) => {
  const add = await findInList(lastFew, page);
  let giveUp = () => {};
  await page.route(/\/items$/, async (route) => {
    await new Promise<void>((resolve) => (giveUp = resolve));
    await route.abort();
  });
  await add.click();
  await expect(add).toHaveAttribute('aria-busy', 'true');
  await add.click();
  await page.getByText(lastFew.title.en, { exact: true }).click();
  await sandbox.expectRoute('ProductDetailsPage');
  giveUp();
  await closeNotice(page, texts.en.something_went_wrong);
  await page.unroute(/\/items$/);
  await page.goBack();
  await add.click();
  await expectUnits(page, 1);
});

test('the list, the confirmation card and the basket load the same picture file of a product', async ({
  page,
}) => {
  const files = new Set<string>();
  page.on('request', (request) => {
    if (request.url().includes(`/products/${limited.sku}/`)) files.add(new URL(request.url()).pathname);
  });
  const add = await findInList(limited, page);
  await add.click();
  await expectUnits(page, 1);
  await page.getByRole('tab', { name: texts.en.basket }).click();
  await expect(page.getByTestId('brsd_korlineitem_fastimage').filter({ visible: true })).toBeVisible();
  await page.waitForLoadState('networkidle');
  expect([...files]).toEqual([`/pictures/files/products/${limited.sku}/front.svg`]);
});
