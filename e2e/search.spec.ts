import { facets } from '../sandbox/search/facets';
import { orders } from '../sandbox/search/orders';
import { comeBack, expect, test, texts, type Page } from './app';

type Language = 'en' | 'ar';

/** "Mirel (12)" has 12 products, in either kind of digits. */
const countIn = (text: string) =>
  Number(/\(([\d٠-٩]+)\)/.exec(text)![1].replace(/[٠-٩]/g, (digit) => `${digit.charCodeAt(0) - 0x660}`));

/** What a shopper uses to search, on the page in front. */
function shopper(page: Page, language: Language = 'en') {
  const say = texts[language];
  const seen = { visible: true };
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter(seen);
  const labelOf = (name: string) => facets.find(({ attribute }) => attribute === name)!.label[language];
  const total = page.getByTestId('brsd_total_items').filter(seen);
  const box = page.getByRole('searchbox');
  return {
    say,
    button,
    total,
    box,
    openSearch: async () => {
      await page.getByTestId('brsd_searchinput_touchable').filter(seen).click();
      await expect(box).toBeFocused();
    },
    suggestions: page.getByTestId(/^brsd_trending_search_\d$/),
    titles: page.getByTestId(/^brsd_product_title\d+$/).filter(seen),
    chips: page.getByRole('button', { name: `${say.remove} ` }).filter(seen),
    departments: button(say.department),
    filters: page.getByTestId('brsd_TouchableOpacity_testID').filter(seen),
    row: (attribute: string) => page.getByRole('button', { name: labelOf(attribute) }).filter(seen),
    rows: page.getByRole('button', { name: /\([\d٠-٩]+\)$/ }).filter(seen),
    options: page.getByRole('checkbox').filter(seen),
    show: page.getByTestId('brsd_button_EnglishLanguageButton').filter(seen),
    back: page.getByTestId('brsd_HeaderIcon').filter(seen),
    /** The last queries that the hosted search was sent for the products of a list. */
    holds: (count: number) => expect(total).toHaveText(new RegExp(`^${count} `)),
  };
}

for (const [language, word, market] of [
  ['en', 'cream', 'are'],
  ['ar', 'كريم', 'kwt'],
] as const) {
  test(`from a word to a product and back: "${language}"`, async ({ page, sandbox }) => {
    test.slow();
    const shop = shopper(page, language);
    const { say, box, button, suggestions, titles, chips, rows, options, show, back, holds } = shop;
    await comeBack(page, { language, market });
    await shop.openSearch();
    await expect(page.getByRole('heading', { name: say.trending_searches })).toBeVisible();
    await box.pressSequentially(word);
    await expect(page.getByRole('heading', { name: say.top_suggestion })).toBeVisible();
    await expect(titles).toHaveCount(4);
    const suggested = (await suggestions.first().textContent())!;
    await suggestions.first().click();
    await sandbox.shows('SearchListPage');
    await expect(page.getByTestId('brsd_searchTextinput').filter({ visible: true })).toHaveText(
      new RegExp(suggested, 'i'),
    );

    await shop.openSearch();
    await box.fill(word);
    await box.press('Enter');
    await shop.departments.click();
    await expect(rows.first()).toContainText(say.all);
    const all = countIn(await rows.first().innerText());
    await rows.nth(1).click();
    const inCategory = countIn(await rows.first().innerText());
    await rows.first().click();
    await expect(chips).toHaveCount(1);
    await holds(inCategory);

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
    await page.getByRole('button', { name: say.sort_by_key }).click();
    await page.getByRole('radio', { name: orders.price_desc[language] }).click();
    await show.click();
    await expect(chips).toHaveCount(4);
    await holds(inRange);

    const first = await titles.first().textContent();
    await titles.first().click();
    await sandbox.shows('ProductDetailsPage');
    await back.click();
    await sandbox.shows('SearchListPage');
    await expect(titles.first()).toHaveText(first!);
    await expect(chips).toHaveCount(4);

    await shop.filters.click();
    await button(say.clear).click();
    await show.click();
    await expect(chips).toHaveCount(0);
    await holds(all);
    await button(say.cancel).click();
    await sandbox.shows('Discover');
  });
}
