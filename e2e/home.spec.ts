import { comeBack, expect, test, type Page } from './app';

/** A link that the phone hands to the app while it runs. */
async function hand(page: Page, link: string) {
  await page.getByRole('tab').first().waitFor();
  await page.evaluate((detail) => dispatchEvent(new CustomEvent('applink', { detail })), link);
}

const basket = (page: Page) => page.getByRole('tab', { name: 'Basket' });
const isFront = (page: Page, name: string) =>
  expect(page.getByRole('tab', { name, exact: true })).toHaveAttribute('aria-selected', 'true');

test('links lead into the app, the one that started it and later ones', async ({
  page,
  sandbox,
  baseURL,
}) => {
  await comeBack(page, { link: 'mirelZove://listing?id=7' });
  await expect.poll(() => sandbox.shown()).toBe('ProductListPage');

  const links = [
    [`${baseURL}/en/shop-hair/treat`, 'ProductListPage'],
    [`${baseURL}/en/contact`, 'ContactUsPage'],
    [`${baseURL}/ar/brand/velunara`, 'Brands'],
    ['mirelZove%3A%2F%2Fproduct%3Fid%3D100100', 'ProductDetailsPage'],
  ];
  for (const [link, screen] of links) {
    await hand(page, link);
    await expect.poll(() => sandbox.shown()).toBe(screen);
  }
});

test("a store agent's cart becomes the shopper's once", async ({ page, sandbox, baseURL }) => {
  const link = `${baseURL}/mirel_ae/smart-agent-cart?code=agent1`;
  await comeBack(page, { link });
  await isFront(page, 'Basket');
  await page.getByRole('tab', { name: 'Shop' }).click();
  await hand(page, link);
  const notice = page.getByRole('alertdialog').filter({ hasText: 'no longer valid' });
  await notice.getByRole('button').click();
  await isFront(page, 'Discover');
  expect(await sandbox.requests()).toContainEqual(
    expect.objectContaining({ path: expect.stringContaining('smart-agent'), body: { code: 'agent1' } }),
  );
});

test('a shared cart of another market waits until the shopper has moved there', async ({
  page,
  sandbox,
  baseURL,
}) => {
  const line = { sku: '100100', qty: 3, price: 40, itemData: {} };
  await comeBack(page, { slices: { CartReducer: { items: [line] } } });
  const alert = page.getByRole('alertdialog', { name: 'Change market' });
  const button = (name: string) => alert.getByRole('button', { name, exact: true });
  await hand(page, `${baseURL}/mirel_kw/smart-agent-cart?code=agent2`);
  await button('Cancel').click();
  await expect(basket(page)).toContainText('3');

  await hand(page, `${baseURL}/mirel_kw/smart-agent-cart?code=agent2`);
  await button('OK').click();
  await page.waitForEvent('load');
  await expect(basket(page)).not.toContainText('3');
  await isFront(page, 'Basket');
  const [call] = (await sandbox.requests()).filter(({ path }) => path.includes('smart-agent'));
  expect(call.headers.market).toBe('kwt');
});
