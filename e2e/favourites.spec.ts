import { products } from '../sandbox/catalogue';
import { showcase } from '../sandbox/catalogue/showcase';
import { openApp, expect, sendLink, layla, pauseBetweenPresses, test, texts, type Page } from './app';

const inFront = { visible: true };

function favouritesOf(page: Page, language: 'en' | 'ar') {
  const t = texts[language];
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter(inFront);
  return {
    t,
    tab: page.getByRole('tab', { name: t.favourite }),
    basket: page.getByRole('tab', { name: t.basket }),
    heart: page.getByRole('switch').filter(inFront),
    names: page.getByTestId('brsd_korlineitem_name_text').filter(inFront),
    nameOf: ({ title }: { title: Record<'en' | 'ar', string> }) =>
      page.getByTestId('brsd_korlineitem_name_text').filter({ ...inFront, hasText: title[language] }),
    moveToBag: page.getByRole('button', { name: new RegExp(`^${t.move_to_bag} `) }).filter(inFront),
    remove: ({ title }: { title: Record<'en' | 'ar', string> }) => button(`${t.remove} ${title[language]}`),
    button,
    text: (text: string) => page.getByText(text, { exact: true }).filter(inFront),
  };
}

const listOf = ({ categories }: (typeof showcase)['plain']) =>
  `mirelZove://listing?id=${categories.at(-1)!.id}`;

for (const language of ['en', 'ar'] as const) {
  test(`a guest adds a product to the favourites by its heart, and moves it to the basket: "${language}"`, async ({
    page,
  }) => {
    const { plain } = showcase;
    const { t, ...shown } = favouritesOf(page, language);
    await openApp(page, { language, link: listOf(plain) });
    const tile = page.getByRole('switch', { name: plain.title[language] }).filter(inFront);
    await tile.click();
    await expect(tile).toBeChecked();
    await page
      .getByTestId(/^brsd_product_title/)
      .filter({ ...inFront, hasText: plain.title[language] })
      .click();
    await expect(shown.heart.first()).toBeChecked();

    await page.goBack();
    await shown.tab.click();
    await expect(shown.names).toHaveText([plain.title[language]]);
    await shown.moveToBag.click();
    await expect(shown.text(t.not_saved)).toBeVisible();
    await expect(shown.basket).toHaveText(`1${t.basket}`);
  });
}

test('a favourite with shades or sizes moves to the basket only after one is chosen, and the other favourites stay', async ({
  page,
  sandbox,
}) => {
  const { shades, sizes, soldOut } = showcase;
  const { t, ...shown } = favouritesOf(page, 'ar');
  await openApp(page, { language: 'ar', slices: await sandbox.signIn() });
  await shown.tab.click();
  await expect(shown.nameOf(soldOut)).toBeVisible();
  const before = await sandbox.favourites(layla);

  // Closing the sheet cancels the move: the size that is chosen afterwards doesn't go into the basket.
  await shown.moveToBag.nth(1).click();
  await expect(page.getByRole('heading', { name: t.selectcolor })).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: t.select_size }).filter(inFront).click();
  const size = sizes.variants.find(({ sku, stock }) => stock && sku !== sizes.sku)!;
  await shown.button(size.label.ar).click();
  await expect(shown.nameOf(size)).toBeVisible();
  await pauseBetweenPresses(page);
  await expect(shown.basket).toHaveText(t.basket);

  const titles = await shown.names.allTextContents();
  await shown.moveToBag.nth(2).press('Enter');
  await expect(shown.nameOf(size)).toHaveCount(0);
  await expect(page.locator(':focus')).toHaveText(titles[titles.indexOf(size.title.ar) + 1]);
  await expect(shown.basket).toHaveText(`2${t.basket}`); // with its gift
  await expect(shown.nameOf(shades)).toBeVisible();
  await expect.poll(() => sandbox.favourites(layla)).toEqual(before.filter((sku) => sku !== sizes.sku));
});

for (const language of ['en', 'ar'] as const) {
  test(`favourites that are no longer sold are listed, and can be removed: "${language}"`, async ({
    page,
  }) => {
    const { t, ...shown } = favouritesOf(page, language);
    const { discontinued } = showcase;
    const favouriteList = [{ sku: '9990001' }, { sku: discontinued.sku }];
    await openApp(page, { language, slices: { FavouriteReducer: { favouriteList } } });
    await shown.tab.click();
    for (const { sku } of favouriteList) await expect(shown.text(`${t.item_code}: ${sku}`)).toBeVisible();
    await expect(shown.moveToBag).toHaveCount(0);
    await shown.remove(discontinued).click();
    await shown.button(`${t.remove} 9990001`).click();
    await expect(shown.text(t.not_saved)).toBeVisible();
  });
}

test('all favourites load while the list is scrolled, even if many are shades of one product', async ({
  page,
}) => {
  const { shades } = showcase;
  const others = products.filter(({ sku, stock }) => sku !== shades.sku && stock).slice(0, 12);
  const skus = [...shades.variants.slice(0, 7), ...others].map(({ sku }) => sku);
  const favouriteList = skus.map((sku, index) => ({ sku, date: 1000 - index }));
  const { tab, nameOf } = favouritesOf(page, 'en');
  await openApp(page, { slices: { FavouriteReducer: { favouriteList } } });
  await tab.click();
  await expect(nameOf(others[0])).toBeVisible();
  await page.mouse.move(195, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(nameOf(others.at(-1)!)).toBeInViewport({ timeout: 500 });
  }).toPass();
});

test('opening the favourites after the session has ended shows a message about it', async ({
  page,
  sandbox,
}) => {
  const { t, tab } = favouritesOf(page, 'en');
  await openApp(page, { slices: await sandbox.signIn() });
  await page.getByTestId('brsd_herobanner_component').waitFor();
  await sandbox.overrideResponse({ path: 'wishlist', status: 401 });
  await tab.click();
  await expect(page.getByRole('alertdialog')).toContainText(t.session_timed_out);
});

test('favourites that fail to load can be loaded again, and a refused removal shows its row again', async ({
  page,
  sandbox,
}) => {
  const { t, ...shown } = favouritesOf(page, 'en');
  await sandbox.overrideResponse({ path: 'RetrieveFavorites', status: 500 });
  await openApp(page, { slices: await sandbox.signIn() });
  await shown.tab.click();
  await expect(shown.button(t.try_again)).toBeVisible();
  await sandbox.clearFaults();
  await shown.button(t.try_again).click();
  const { plain } = showcase;
  await expect(shown.nameOf(plain)).toBeVisible();

  await sandbox.overrideResponse({ path: 'item/.*/delete', status: 400, times: 1 });
  await shown.remove(plain).click();
  await expect(page.getByRole('alertdialog')).toContainText(t.favourite_not_removed);
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(shown.nameOf(plain)).toBeVisible();
});

test('a full list of favourites says so briefly, and requests only the products in view when it is opened again', async ({
  page,
  sandbox,
}) => {
  const { plain } = showcase;
  const { t, ...shown } = favouritesOf(page, 'en');
  const others = products.filter(({ stock, ...one }) => one.sku !== plain.sku && stock).slice(0, 200);
  const favouriteList = others.map(({ sku }, index) => ({ sku, date: 1000 - index }));
  const requested = async () =>
    (await sandbox.requests()).filter(({ path }) => path.endsWith('RetrieveFavoritesGuests')).length;
  await openApp(page, { slices: { FavouriteReducer: { favouriteList } } });
  await shown.tab.click();
  await expect(shown.names).not.toHaveCount(0);
  expect(await requested()).toBe(1);
  await page.mouse.move(195, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    expect(await requested()).toBeGreaterThan(3);
  }).toPass();

  await sendLink(page, listOf(plain));
  await page.getByRole('switch', { name: plain.title.en }).filter(inFront).click();
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.waitForTimeout(3500); // The notice's three seconds only count while its page is in front.
  const before = await requested();
  await shown.tab.click();
  await expect(shown.text(t.favourite_limit_exceeded)).toBeVisible();
  await expect(shown.text(t.favourite_limit_exceeded)).toHaveCount(0);
  expect((await requested()) - before).toBeLessThanOrEqual(2);
});
