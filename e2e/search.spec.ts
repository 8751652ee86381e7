import { arabicDigits } from 'brisalde/domain/texts';
import { showcase } from '../sandbox/catalogue/showcase';
import { facets } from '../sandbox/search/facets';
import { sortOrders } from '../sandbox/search/orders';
import { openApp, expect, sendLink, pauseBetweenPresses, test, texts, touch, type Page } from './app';

type Language = 'en' | 'ar';

/** The number of products in the text of an option, with Western or Arabic digits: 12 in "Mirel (12)". */
const countIn = (text: string) =>
  Number(/\(([\d٠-٩]+)\)/.exec(text)![1].replace(/[٠-٩]/g, (digit) => `${digit.charCodeAt(0) - 0x660}`));

/** The beginning of a count in Arabic, where one and two are written as words. */
const inArabic = (count: number) =>
  [texts.ar.one_item, texts.ar.two_items][count - 1] ?? `${arabicDigits(`${count}`)} `;

/** What a shopper uses to search, on the page in front. */
function shopper(page: Page, language: Language = 'en') {
  const t = texts[language];
  const seen = { visible: true };
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter(seen);
  const labelOf = (name: string) => facets.find(({ attribute }) => attribute === name)!.label[language];
  const total = page.getByTestId('brsd_total_items').filter(seen);
  const box = page.getByRole('searchbox');
  return {
    t,
    button,
    total,
    box,
    openSearch: async () => {
      await page.getByTestId('brsd_searchinput_touchable').filter(seen).click();
      await expect(box).toBeFocused();
    },
    suggestions: page.getByTestId(/^brsd_trending_search_\d$/),
    titles: page.getByTestId(/^brsd_product_title\d+$/).filter(seen),
    chips: page.getByRole('button', { name: new RegExp(`^${t.remove} `) }).filter(seen),
    departments: button(t.department),
    filters: page.getByTestId('brsd_TouchableOpacity_testID').filter(seen),
    row: (attribute: string) => page.getByRole('button', { name: labelOf(attribute) }).filter(seen),
    rows: page.getByRole('button', { name: /\([\d٠-٩]+\)$/ }).filter(seen),
    options: page.getByRole('checkbox').filter(seen),
    show: page.getByTestId('brsd_button_EnglishLanguageButton').filter(seen),
    back: page.getByTestId('brsd_HeaderIcon').filter(seen),
    expectTotal: (count: number) =>
      expect(total).toHaveText(new RegExp(`^${language === 'ar' ? inArabic(count) : `${count} `}`)),
  };
}

for (const [language, word, market] of [
  ['en', 'cream', 'are'],
  ['ar', 'كريم', 'kwt'],
] as const) {
  test(`a search can be filtered and sorted, and keeps its results behind a product page: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    test.slow();
    const shop = shopper(page, language);
    const { t, box, button, suggestions, titles, chips, rows, options, show, back, expectTotal } = shop;
    await openApp(page, { language, market });
    await shop.openSearch();
    await expect(page.getByRole('heading', { name: t.trending_searches })).toBeVisible();
    await box.pressSequentially(word);
    await expect(page.getByRole('heading', { name: t.top_suggestion })).toBeVisible();
    await expect(titles).toHaveCount(4);
    const suggested = (await suggestions.first().textContent())!;
    await suggestions.first().click();
    await sandbox.expectRoute('SearchListPage');
    await expect(page.getByTestId('brsd_searchTextinput').filter({ visible: true })).toHaveText(
      new RegExp(suggested, 'i'),
    );

    await shop.openSearch();
    await box.fill(word);
    await box.press('Enter');
    await shop.departments.click();
    await expect(rows.first()).toContainText(t.all);
    const all = countIn(await rows.first().innerText());
    await rows.nth(1).click();
    const inCategory = countIn(await rows.first().innerText());
    await rows.first().click();
    await expect(chips).toHaveCount(1);
    await expectTotal(inCategory);

    await shop.filters.click();
    await shop.row('attr_brand').click();
    await options.nth(1).waitFor();
    const brands = (await options.allInnerTexts()).slice(0, 2).map(countIn);
    for (const index of [0, 1]) await options.nth(index).click();
    await back.click();
    await shop.row('final_price').click();
    const inRange = countIn(await options.first().innerText());
    expect(inRange).toBeLessThanOrEqual(brands[0] + brands[1]);
    await options.first().click();
    await back.click();
    await page.getByRole('button', { name: t.sort_by_key }).click();
    await page.getByRole('radio', { name: sortOrders.price_desc[language] }).click();
    await show.click();
    await expect(chips).toHaveCount(4);
    await expectTotal(inRange);

    const first = await titles.first().textContent();
    await titles.first().click();
    await sandbox.expectRoute('ProductDetailsPage');
    await back.click();
    await sandbox.expectRoute('SearchListPage');
    await expect(titles.first()).toHaveText(first!);
    await expect(chips).toHaveCount(4);

    await shop.filters.click();
    await button(t.clear).click();
    await expect(chips).toHaveCount(0);
    await expectTotal(all);
    await button(t.cancel).click();
    await sandbox.expectRoute('Discover');
  });
}

test('search results stay the same while an offer is open above them, and a new search has no filters', async ({
  page,
  sandbox,
}) => {
  const shop = shopper(page);
  const { t, box, button, titles, chips, rows, options, total, back } = shop;
  const slices = await sandbox.guestBag([{ sku: showcase.buyTwoGetOne.sku, qty: 1 }]);
  await openApp(page, { slices });
  const basket = page.getByRole('tab', { name: t.basket });
  await basket.click();
  await page.getByTestId('brsd_korlineitem_save_text').getByText('Buy 2, get 1 free').click();
  await sandbox.expectRoute('ProductListPage');
  await button(t.search).click();
  await box.pressSequentially('lip gloss');
  await expect(titles).toHaveCount(4);
  await box.press('Enter');
  await sandbox.expectRoute('SearchListPage');

  await shop.departments.click();
  await rows.nth(1).click();
  await rows.first().click();
  await expect(basket).toHaveAttribute('aria-selected', 'true');
  await expect(chips).toHaveCount(1);
  const left = [await total.innerText(), await titles.first().innerText()];

  await page
    .getByTestId(/^brsd_promotions_/)
    .and(page.getByRole('link'))
    .filter({ visible: true })
    .first()
    .click();
  await sandbox.expectRoute('ProductListPage');
  await shop.filters.click();
  await shop.row('attr_brand').click();
  await options.first().click();
  await shop.show.click();
  await expect(chips).toHaveCount(1);
  await back.click();
  await sandbox.expectRoute('SearchListPage');
  expect([await total.innerText(), await titles.first().innerText()]).toEqual(left);

  await page
    .getByTestId(/^brsd_promotions_/)
    .and(page.getByRole('link'))
    .filter({ visible: true })
    .first()
    .click();
  await button(t.search).click();
  await box.fill('soap');
  await box.press('Enter');
  await expect(page.getByTestId('brsd_searchTextinput').filter({ visible: true })).toHaveText('soap');
  await expect(chips).toHaveCount(0);
  await expect(titles.first()).toContainText('Soap');

  await shop.departments.click();
  await rows.nth(1).click();
  await rows.first().click();
  await expect(chips).toHaveCount(1);
  await shop.openSearch();
  await box.fill('soap');
  await box.press('Enter');
  await expect(chips).toHaveCount(0);
  await expect(titles.first()).toContainText('Soap');

  await page.getByRole('switch').filter({ visible: true }).first().click();
  const pageOfHeart = async () =>
    (await sandbox.events())
      .map(({ data }) => data as { event?: string; properties: { screen_name: string } })
      .find(({ event }) => event === 'add_to_wishlist')?.properties.screen_name;
  await expect.poll(pageOfHeart).toBe('Search List');
});

const reported = async (sandbox: { events: () => Promise<{ data: unknown }[]> }, name: string) =>
  (await sandbox.events()).filter(({ data }) => (data as { event?: string }).event === name).length;

for (const [what, fault] of [
  ['the search settings are missing', { path: 'search-settings', status: 404 }],
  ['the search request fails', { path: 'queries', status: 500 }],
  ['the response to a search is invalid', { path: 'queries', body: {} }],
] as const) {
  test(`if ${what}, an error is shown, and the search can be repeated`, async ({ page, sandbox }) => {
    const { t, box, button, titles, suggestions, openSearch } = shopper(page);
    const nothing = page.getByRole('heading', { name: t.no_matching_items });
    await sandbox.overrideResponse(fault);
    await openApp(page, {});
    await openSearch();
    await expect(button(t.try_again)).toBeVisible();
    await box.fill('lip');
    await box.press('Enter');
    await sandbox.expectRoute('SearchListPage');
    await expect(button(t.try_again)).toBeVisible();
    await expect(nothing).toHaveCount(0);
    await sandbox.clearFaults();
    await button(t.try_again).click();
    await expect(titles.first()).toContainText('Lip');

    await openSearch();
    await expect(suggestions.first()).toBeVisible();
    expect(await reported(sandbox, 'Null_Search_Results')).toBe(0);
  });
}

test('a search without results is shown and reported once, even if earlier responses arrive late', async ({
  page,
  sandbox,
}) => {
  const { t, box, openSearch } = shopper(page);
  const nothing = page.getByRole('heading', { name: t.no_matching_items }).filter({ visible: true });
  await openApp(page, {});
  await openSearch();
  await sandbox.overrideResponse({ path: 'queries', delay: 1500, times: 1 });
  await box.pressSequentially('lqx');
  await expect(nothing).toHaveCount(1);
  await expect(page.getByText("'lqx'")).toBeVisible();
  await page.waitForTimeout(1500);
  await expect(page.getByText("'lqx'")).toBeVisible();
  await box.press('Enter');
  await sandbox.expectRoute('SearchListPage');
  await expect(nothing).toHaveCount(1);
  await expect.poll(() => reported(sandbox, 'Null_Search_Results')).toBe(1);
});

test('going back from a suggested product shows the search again, and pressing the tab closes it', async ({
  page,
  sandbox,
}) => {
  const { t, box, titles, openSearch } = shopper(page);
  const tab = page.getByRole('tab', { name: t.shop, exact: true });
  await openApp(page, {});
  await tab.click();
  // On a busy machine the home page stays in front for some seconds, and it has a search bar, too.
  await expect(page.getByRole('link', { name: 'Brands A to Z' })).toBeVisible();
  await openSearch();
  await box.fill('cream');
  await titles.first().click();
  await sandbox.expectRoute('ProductDetailsPage');
  await page.goBack();
  await sandbox.expectRoute('Shop');
  await expect(box).toHaveValue('cream');
  await expect(titles).toHaveCount(4);
  await tab.click();
  await expect(box).toHaveCount(0);
  await openSearch();
  await page.goBack();
  await expect(box).toHaveCount(0);
  await sandbox.expectRoute('Shop');
});

test('the search opens with the Enter key, and closes with Escape or the back button', async ({ page }) => {
  const { box, openSearch } = shopper(page);
  const bar = page.getByTestId('brsd_searchinput_touchable').visible();
  await openApp(page, {});
  await openSearch();
  await box.press('Shift+Tab');
  await expect(page.locator('[data-testid=brsd_searchinput_touchable]:focus')).toHaveCount(0);
  await box.press('Escape');
  await expect(box).toHaveCount(0);
  await expect(bar).toBeFocused();
  await bar.press('Enter');
  await expect(box).toBeFocused();
  await page.goBack();
  await expect(box).toHaveCount(0);
  await expect(bar).toBeVisible();
});

test('the search box gets the focus during the tap, because an iPhone shows no keyboard later', async ({
  page,
}) => {
  const loaded = page.waitForEvent('requestfinished', (request) =>
    request.url().includes('/KorTrendingSearch-'),
  );
  await openApp(page, {});
  await loaded;
  await pauseBetweenPresses(page);
  const bar = page.getByTestId('brsd_searchinput_touchable').visible();
  const focused = await bar.evaluate(async (element: HTMLElement) => {
    element.click();
    await Promise.resolve();
    return document.activeElement?.role;
  });
  expect(focused).toBe('searchbox');
});

test('the search box keeps the focus until a finger moves the list of suggestions', async ({ page }) => {
  const { box, openSearch } = shopper(page);
  await openApp(page, {});
  await openSearch();
  await box.fill('cream');
  const list = page.getByTestId('brsd_trendingsearch_component');
  await expect(list.getByTestId('brsd_view_product_0')).toBeVisible();
  const { x, y, width, height } = (await list.boundingBox())!;
  const middle = { x: x + width / 2, y: y + height / 2 };
  await page.mouse.move(middle.x, middle.y);
  await page.mouse.wheel(0, 300);
  await expect(list.getByTestId('brsd_view_product_0')).not.toBeInViewport({ ratio: 1 });
  await expect(box).toBeFocused();
  await touch(page, [middle], [{ x: middle.x, y: middle.y - 100 }]);
  await expect(box).not.toBeFocused();
});

test('a spoken phrase is searched for once the shopper pauses', async ({ page }) => {
  await page.addInitScript(() => {
    class Recognition {
      onresult?: (event: object) => void;
      onerror?: () => void;
      start() {
        Object.assign(globalThis, { recognition: this });
      }
      abort() {}
    }
    Object.assign(globalThis, { webkitSpeechRecognition: Recognition });
  });
  await page.clock.install();
  await page.goto('/components');
  const dialog = page.getByRole('dialog');
  const speak = (phrase?: string) =>
    page.evaluate((transcript) => {
      const { recognition } = globalThis as unknown as {
        recognition: Record<string, (event?: object) => void>;
      };
      if (transcript) recognition.onresult({ results: [[{ transcript }]] });
      else recognition.onerror();
    }, phrase);

  const { tap_to_speak, listening, did_not_catch } = texts.en;
  await page.getByText(tap_to_speak).click(); // Not by its role: the microphone button has the same name.
  await expect(dialog).toContainText(listening);
  await speak();
  await expect(dialog).toContainText(did_not_catch);
  await dialog.getByRole('button', { name: tap_to_speak }).click();
  await expect(dialog).toContainText(listening);
  // Otherwise the time of a slow test counts as a pause.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await speak('lip');
  await expect(dialog).toContainText('lip');
  await page.clock.runFor(2000);
  await speak('lip balm');
  await expect(dialog).toContainText('lip balm');
  await page.clock.runFor(2000);
  await expect(dialog).toBeVisible();
  await page.clock.runFor(2000);
  await page.clock.resume();
  await expect(dialog).toBeHidden();
  await expect(page.getByText('Searches for "lip balm"')).toBeVisible();
});

test('adding a product from the search is reported with the name of the page below the search', async ({
  page,
  sandbox,
}) => {
  const { openSearch, box, button, t } = shopper(page);
  const addFound = async () => {
    await box.fill('balm');
    await button(new RegExp(`^${t.add} `))
      .first()
      .click();
  };
  const reported = async () =>
    (await sandbox.events()).flatMap(({ data }) => {
      const { event, properties, parameters } = data as {
        event?: string;
        properties?: { location?: string };
        parameters?: { screen_name?: string };
      };
      if (event === 'cart_update') return `${event} ${properties?.location}`;
      if (event === 'button_clicked') return `${event} ${parameters?.screen_name}`;
      return event === 'add_to_cart' ? event : [];
    });
  await openApp(page, {});
  await openSearch();
  await addFound();
  await expect.poll(reported).toEqual(['add_to_cart']);

  await sendLink(page, 'mirelZove://listing?id=1201');
  await sandbox.expectRoute('ProductListPage');
  await page.getByTestId('brsd_HeaderRight').filter({ visible: true }).click();
  await addFound();
  await expect
    .poll(async () => (await reported()).slice(1).sort())
    .toEqual(['add_to_cart', 'button_clicked Product List', 'cart_update PLP Page']);
});
