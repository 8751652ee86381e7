import { arabicDigits } from 'brisalde/domain/texts';
import { products, productsOfPromotion, promotions } from '../sandbox/catalogue';
import { expect, openApp, openRoute, pauseBetweenPresses, sendLink, test, texts, type Page } from './app';

const link = (id: number) => `mirelZove://listing?id=${id}`;

/** Selects only visible elements, because the screens below the one in front stay in the page. */
const seen = { visible: true };
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true }).filter(seen);
const tiles = (page: Page) => page.getByTestId(/^brsd_product_title\d+$/).filter(seen);
const tile = (page: Page, index: number) => page.getByTestId(`brsd_product_title${index}`).filter(seen);
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).filter(seen);
const back = (page: Page) => page.getByTestId('brsd_HeaderIcon').filter(seen).click();

/** Scrolls down until the target is in the window, and waits for products that load late. */
async function scrollTo(page: Page, target: ReturnType<typeof tile>, step = 600) {
  await page.mouse.move(195, 500);
  await expect(async () => {
    if ((await target.count()) === 0 || !(await target.boundingBox())) await page.mouse.wheel(0, step);
    await expect(target).toBeVisible({ timeout: 200 });
    await target.scrollIntoViewIfNeeded({ timeout: 1000 });
  }).toPass({ intervals: [0], timeout: 120_000 });
  // Chromium updates the position of a banner's frame late. An immediate press would go to the banner that was there
  // before.
  await pauseBetweenPresses(page);
}

/** Replaces all texts of the page by elements, as a browser does that translates them. */
const translate = (page: Page) =>
  page.evaluate(() => {
    for (const parent of document.querySelectorAll('#root :not(font)')) {
      for (const text of parent.childNodes) {
        if (text.nodeType !== Node.TEXT_NODE) continue;
        const font = document.createElement('font');
        font.textContent = text.textContent;
        text.replaceWith(font);
      }
    }
  });

const isList = ({ path }: { path: string }) => path.endsWith('product-list');

for (const [language, everything, market] of [
  ['en', 'Everything', 'are'],
  ['ar', 'كل المنتجات', 'kwt'],
] as const) {
  test(`a list of hundreds of products keeps its position behind a product page and scrolls to the end: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    test.slow();
    await openApp(page, { language, market });
    await scrollTo(page, page.getByRole('link', { name: everything, exact: true }).filter(seen), 300);
    await page.getByRole('link', { name: everything, exact: true }).filter(seen).click();
    const total = language === 'ar' ? arabicDigits(`${products.length}`) : `${products.length}`;
    await expect(page.getByTestId('brsd_total_items').filter(seen)).toContainText(total);

    await scrollTo(page, tile(page, 30));
    const box = await tile(page, 30).boundingBox();
    await tile(page, 30).click();
    await sandbox.expectRoute('ProductDetailsPage');
    await back(page);
    await sandbox.expectRoute('ProductListPage');
    expect(await tile(page, 30).boundingBox()).toEqual(box);

    await scrollTo(page, tile(page, products.length - 1), 4000);
    expect(await tiles(page).count()).toBeLessThan(30);
    // No request is repeated. In Arabic the first products are also requested in English, but with another path.
    const asked = (await sandbox.requests()).filter(isList).map(({ path, query }) => path + query.limit);
    expect(new Set(asked).size).toBe(asked.length);

    await button(page, texts[language].back_to_top).click();
    await expect(tile(page, 0)).toBeInViewport();
    const [one, other] = [await tile(page, 0).boundingBox(), await tile(page, 1).boundingBox()];
    expect(one!.x < other!.x).toBe(language === 'en');
  });
}

test('a list shows the right prices, reduced or not, while the browser translates it', async ({ page }) => {
  async function readPrices(isTranslated = false) {
    await openApp(page, { link: link(1203) });
    const prices: (string | null)[] = [];
    for (const index of [4, 17, 22, 32, 43, 54, 59]) {
      await scrollTo(page, tile(page, index));
      prices.push(await page.getByTestId(`brsd_price_${index}`).filter(seen).textContent());
      if (isTranslated) await translate(page);
    }
    return prices;
  }
  const untranslated = await readPrices();
  expect(await readPrices(true)).toEqual(untranslated);
});

test('a link to a brand finds its products without the signs in its name', async ({ page }) => {
  await openApp(page, {});
  await openRoute(page, 'Brands', { title: 'DR NORDESSA' });
  await expect(tile(page, 0)).toContainText('Dr. Nordessa');
});

const gift = promotions.find(({ slug }) => slug === 'lip-wardrobe')!;

test('offers and brands open from tiles and from the home page, and back returns to where they were opened', async ({
  page,
  sandbox,
}) => {
  await openApp(page, { link: link(1041) });
  const offer = page.getByTestId(/^brsd_promotions_/).filter(seen);
  await scrollTo(page, offer.and(page.getByRole('link')).first(), 300);
  const start = await tiles(page).first().textContent();
  await offer.and(page.getByRole('link')).first().click();
  await expect(heading(page, 'Fragrance')).toBeHidden();
  await expect(tiles(page).first()).toBeVisible();
  await back(page);
  await expect(heading(page, 'Fragrance')).toBeVisible();
  expect(await tiles(page).first().textContent()).toBe(start);
  await pauseBetweenPresses(page);
  await back(page);
  await sandbox.expectRoute('Discover');

  const slide = page.getByTestId('brsd_herobanner_component').filter(seen).getByRole('link').nth(2);
  await slide.scrollIntoViewIfNeeded();
  await slide.click();
  await expect(heading(page, gift.label.en)).toBeVisible();
  const sold = productsOfPromotion(gift.slug).filter(({ stock }) => stock);
  await expect(page.getByTestId('brsd_total_items').filter(seen)).toContainText(`${sold.length}`);
  await back(page);
  await sandbox.expectRoute('Discover');

  const brand = page.getByRole('link', { name: 'Zahrelle', exact: true }).filter(seen);
  await scrollTo(page, brand, 300);
  await brand.click();
  await expect(tile(page, 0)).toContainText('Zahrelle');
});

test('a product list that fails to load can be loaded again, at its start and further down', async ({
  page,
  sandbox,
}) => {
  await sandbox.overrideResponse({ path: 'product-list', status: 500 });
  await openApp(page, { link: link(1203) });
  await expect(page.getByText(texts.en.something_went_wrong)).toBeVisible();
  await sandbox.clearFaults();
  await sandbox.overrideResponse({ path: 'limit=24', status: 500 });
  await button(page, 'TRY AGAIN').click();
  await expect(heading(page, 'The 60 most loved')).toBeVisible();
  await scrollTo(page, button(page, 'TRY AGAIN'));
  await expect(tile(page, 23)).toBeVisible();
  await sandbox.clearFaults();
  await button(page, 'TRY AGAIN').click();
  await scrollTo(page, tile(page, 59));
});

test('an empty product list shows a message, and one that does not exist opens the error page', async ({
  page,
  sandbox,
}) => {
  await openApp(page, { link: link(1205) });
  await expect(page.getByText(texts.en.products_not_available)).toBeVisible();
  await sandbox.overrideResponse({ path: 'product-list', status: 404 });
  await openApp(page, { link: link(1203) });
  await sandbox.expectRoute('ErrorPage');
});

test('viewing a list, opening a product and adding one to the basket are each reported once', async ({
  page,
  sandbox,
}) => {
  await openApp(page, { link: link(1203) });
  await scrollTo(
    page,
    page
      .getByTestId(/^brsd_button_brsd_addtobag_\d/)
      .filter(seen)
      .first(),
    200,
  );
  await page
    .getByTestId(/^brsd_button_brsd_addtobag_\d/)
    .filter(seen)
    .first()
    .click();
  await scrollTo(page, tile(page, 40));
  await tile(page, 40).click();
  await sandbox.expectRoute('ProductDetailsPage');
  await back(page);
  await sandbox.expectRoute('ProductListPage');
  const reportedCounts = async () => {
    const names = (await sandbox.events()).map(({ data }) => (data as { event?: string }).event);
    return ['view_item_list', 'view_category', 'select_item', 'cart_update', 'add_to_cart'].map(
      (name) => names.filter((one) => one === name).length,
    );
  };
  await expect.poll(reportedCounts).toEqual([1, 1, 1, 1, 1]);
});

test('a list can be scrolled to its last product although a filter fails while the shopper is at its end', async ({
  page,
  sandbox,
}) => {
  await openApp(page, { link: link(1203) });
  await page.getByTestId('brsd_TouchableOpacity_testID').filter(seen).click();
  await page.getByRole('button', { name: 'Brand' }).filter(seen).click();
  await sandbox.overrideResponse({ path: 'product-list', status: 500, delay: 8000, times: 1 });
  await page.getByRole('checkbox').filter(seen).first().click();
  await button(page, texts.en.go_back).click();
  await page.getByTestId('brsd_button_EnglishLanguageButton').filter(seen).click();
  await scrollTo(page, tile(page, 23));
  await expect(page.getByTestId('brsd_slp_maincontainer').filter(seen)).toHaveAttribute('aria-busy', 'false');
  await scrollTo(page, tile(page, 59));
});

test('a list that was opened by an outside link closes when the shopper leaves the app, but no form below it', async ({
  page,
  sandbox,
}) => {
  const leave = () => page.evaluate(() => dispatchEvent(new Event('pagehide')));
  await openApp(page, { link: link(1203) });
  await expect(tile(page, 0)).toBeVisible();
  await leave();
  await sandbox.expectRoute('Discover');

  await openRoute(page, 'ContactUsPage');
  const email = page.getByLabel(texts.en.email_address).filter(seen);
  await email.fill('sara@example.com');
  await sendLink(page, link(1203));
  await expect(tile(page, 0)).toBeVisible();
  await leave();
  await expect(email).toHaveValue('sara@example.com');
});

test('a sub-category opens with the number of columns that was chosen for its category', async ({ page }) => {
  await openApp(page, { link: link(1028) });
  await page.getByTestId('brsd_toggle_list').filter(seen).click();
  const [category] = await page.getByTestId('brsd_korcategorycarousel_text').filter(seen).all();
  const name = await category.innerText();
  await category.click();
  await expect(heading(page, name)).toBeVisible();
  await expect(page.getByTestId('brsd_toggle_list').filter(seen)).toBeChecked();
});

test('in Arabic the outside services get the English names of a list and its products', async ({
  page,
  sandbox,
}) => {
  await openApp(page, { link: link(1203), language: 'ar' });
  await page.getByTestId('brsd_TouchableOpacity_testID').filter(seen).click();
  await page.getByRole('button', { name: texts.ar.sort_by_key }).filter(seen).click();
  await page.getByTestId('brsd_button_EnglishLanguageButton').filter(seen).click();
  await tile(page, 1).click();
  const items = async (event: string) => {
    const data = (await sandbox.events()).map((sent) => sent.data as { event?: string });
    return JSON.stringify(data.find((one) => one.event === event) ?? '');
  };
  for (const event of ['view_item_list', 'view_category', 'sort', 'select_item']) {
    await expect.poll(() => items(event)).not.toBe('""');
    expect(await items(event)).not.toMatch(/[\u0600-\u06ff]/);
  }
  expect(await items('select_item')).toMatch(/"item_list_name":"PLP-[A-Z]+.*"item_list_id":"\d+"/);
});
