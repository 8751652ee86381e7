import { brands, categories, stories } from '../sandbox/catalogue';
import { openApp, expect, test, texts, type Page } from './app';

type Language = 'en' | 'ar';

const nameOf = (path: string, language: Language) =>
  categories.find((category) => category.path === path)!.name[language];

/** What a shopper uses to browse, on the page in front. */
function shopper(page: Page, language: Language = 'en') {
  const say = texts[language];
  const seen = { visible: true };
  const heading = (name: string) => page.getByRole('heading', { name, exact: true }).filter(seen).first();
  /** Scrolls down to an element and presses it. Elements are only rendered when they are near the window. */
  async function open(role: 'link' | 'button', name: string | RegExp) {
    const target = page.getByRole(role, { name, exact: true }).filter(seen).first();
    await page.mouse.move(195, 600);
    await expect(async () => {
      if (!(await target.isVisible())) await page.mouse.wheel(0, 300);
      await expect(target).toBeVisible({ timeout: 300 });
    }).toPass();
    await target.click();
  }
  return {
    say,
    heading,
    open,
    openShop: () => page.getByRole('tab', { name: say.shop, exact: true }).click(),
    back: page.getByTestId('brsd_HeaderIcon').filter(seen),
    products: page.getByTestId(/^brsd_product_title\d+$/).filter(seen),
    tryAgain: page.getByRole('button', { name: say.try_again, exact: true }).filter(seen),
  };
}

for (const [language, market] of [
  ['en', 'are'],
  ['ar', 'kwt'],
] as const) {
  test(`departments and categories lead to a product, and back returns through the same pages: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    test.slow();
    const { say, heading, open, openShop, back, products } = shopper(page, language);
    const department = nameOf('shop-skincare', language);
    const category = nameOf('shop-skincare/cleanse', language);
    await openApp(page, { language, market });
    await openShop();
    await open('link', department);
    await expect(heading(department)).toBeVisible();
    await expect(heading(say.shop_by_category)).toBeVisible();
    await open('button', category);
    await expect(heading(category)).toBeVisible();
    await open('button', nameOf('shop-skincare/cleanse/toners', language));
    await sandbox.expectRoute('ProductListPage');
    await products.first().click();
    await sandbox.expectRoute('ProductDetailsPage');

    await back.click();
    await expect(products.first()).toBeVisible();
    await back.click();
    await expect(heading(category)).toBeVisible();
    await page.goBack();
    await expect(heading(department)).toBeVisible();
    await page.goBack();
    await sandbox.expectRoute('Shop');
  });

  test(`advice pages open from one another, and back returns through them: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    test.slow();
    const { say, heading, open, openShop, back } = shopper(page, language);
    const [first, second, third] = stories.map(({ title }) => title[language]);
    await openApp(page, { language, market });
    await openShop();
    await open('link', language === 'en' ? 'Advice' : 'النصائح');
    await expect(heading(say.inspriration_advance_header.trim())).toBeVisible();
    await open('link', new RegExp(`^${first}`));
    await expect(heading(first)).toBeVisible();
    await open('link', second);
    await expect(heading(second)).toBeVisible();
    await open('link', third);
    await expect(heading(third)).toBeVisible();
    const shopTheStory = new RegExp(language === 'en' ? 'Shop the story' : 'تسوق القصة');
    await open('link', shopTheStory);
    await expect(heading(say.shop_by_category)).toBeVisible();
    await back.click();
    await expect(heading(third)).toBeVisible();

    await back.click();
    await expect(heading(second)).toBeVisible();
    await page.goBack();
    await expect(heading(first)).toBeVisible();
    await open('link', shopTheStory);
    await sandbox.expectRoute('ProductListPage');
  });

  test(`brands can be opened from the list and from the brand search: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const { say, open, openShop, back, products } = shopper(page, language);
    await openApp(page, { language, market });
    await openShop();
    await open('link', language === 'en' ? 'Brands A to Z' : 'كل العلامات');
    await page.getByRole('link', { name: brands.find(({ name }) => /^\d/.test(name.en))!.name.en }).click();
    await sandbox.expectRoute('Brands');
    await expect(products.first()).toBeVisible();
    await back.click();

    await page.getByRole('button', { name: say.search, exact: true }).filter({ visible: true }).click();
    await expect(page.getByRole('heading', { name: say.popular_brands })).toBeVisible();
    const box = page.getByRole('searchbox');
    await box.fill('no such brand');
    await expect(page.getByRole('heading', { name: say.no_matching_items })).toBeVisible();
    await box.fill('MIREL');
    await page.getByRole('link', { name: 'Mirel', exact: true }).click();
    await sandbox.expectRoute('Inspiration');
    await expect(page.getByRole('button', { name: nameOf('shop-makeup', language) })).toBeVisible();
  });
}

test('departments that fail to load can be loaded again, and are shown before their categories arrive', async ({
  page,
  context,
  sandbox,
}) => {
  test.slow();
  const { say, heading, open, openShop, back, tryAgain } = shopper(page);
  await sandbox.overrideResponse({ path: 'url=shop$', status: 500 });
  await sandbox.overrideResponse({ path: 'url=shop-hair', status: 500 });
  await sandbox.overrideResponse({ path: 'category/all', status: 500 });
  await openApp(page, {});
  await openShop();
  await expect(tryAgain).toBeVisible();
  await sandbox.clearFaults();
  await sandbox.overrideResponse({ path: 'url=shop-hair', status: 500 });
  await sandbox.overrideResponse({ path: 'category/all', delay: 6000 });
  await tryAgain.click();
  await open('link', 'Hair');
  await expect(tryAgain).toBeVisible();
  await expect(back).toBeVisible();
  await sandbox.clearFaults();
  await sandbox.overrideResponse({ path: 'category/all', status: 500 });
  await tryAgain.click();
  await expect(heading('Hair')).toBeVisible();
  await sandbox.clearFaults();
  await sandbox.overrideResponse({ path: 'category/all', delay: 6000 });
  await context.setOffline(true);
  await context.setOffline(false);
  await expect(heading('Hair')).toBeVisible();
  await expect(heading(say.shop_by_category)).toBeVisible();

  await sandbox.overrideResponse({ path: 'url=shop-hair', status: 500 });
  await page.getByRole('button', { name: 'Refresh' }).filter({ visible: true }).press('Enter');
  await expect(page.getByText(/^Something went wrong/)).toBeVisible();
  await expect(heading('Hair')).toBeVisible();
  await back.click();

  await sandbox.overrideResponse({ path: 'url=shop-baby', status: 404 });
  await open('link', 'Mother & baby');
  await sandbox.expectRoute('ErrorPage');
});

test('the brand search can load the brands again, and a brand without products shows a message', async ({
  page,
  sandbox,
}) => {
  const { say, open, openShop, tryAgain } = shopper(page);
  await sandbox.overrideResponse({ path: 'shop-by-brand', status: 500 });
  await openApp(page, {});
  await openShop();
  await open('link', 'Brands A to Z');
  await page.getByRole('button', { name: say.search, exact: true }).filter({ visible: true }).click();
  await page.getByRole('searchbox').fill('zahr');
  await expect(tryAgain).toBeVisible();
  await sandbox.clearFaults();
  await sandbox.overrideResponse({ path: 'queries', body: { results: [{ nbHits: 0, hits: [] }] } });
  await tryAgain.click();
  await page.getByRole('link', { name: 'Zahrelle', exact: true }).filter({ visible: true }).click();
  await expect(page.getByRole('heading', { name: say.no_matching_items })).toBeVisible();
  await expect(page.getByText(/'Zahrelle'/)).toBeVisible();
});
