import { products } from '../sandbox/catalogue';
import { facets } from '../sandbox/search/facets';
import { sortOrders } from '../sandbox/search/orders';
import { openApp, expect, test, texts, type Page } from './app';

type Language = 'en' | 'ar';

/** The parts of the list and of its filters on the page in front. */
function listPage(page: Page, language: Language) {
  const inFront = { visible: true };
  const say = texts[language];
  const labelOf = (name: string) => facets.find(({ attribute }) => attribute === name)!.label[language];
  return {
    open: async (list: number) => {
      await openApp(page, { language, link: `mirelZove://listing?id=${list}` });
      await page.getByTestId('brsd_TouchableOpacity_testID').filter(inFront).click();
    },
    row: (attribute: string) => page.getByRole('button', { name: labelOf(attribute) }).filter(inFront),
    sorting: page.getByRole('button', { name: say.sort_by_key }).filter(inFront),
    options: page.getByRole('checkbox').filter(inFront),
    show: page.getByTestId('brsd_button_EnglishLanguageButton').filter(inFront),
    clear: page.getByRole('button', { name: say.clear, exact: true }).filter(inFront),
    back: page.getByTestId('brsd_HeaderIcon').filter(inFront),
    total: page.getByTestId('brsd_total_items').filter(inFront),
    chips: page.getByRole('button', { name: new RegExp(`^${say.remove} `) }).filter(inFront),
  };
}

/** The number of products in the text of an option: 12 in "Mirel (12)". */
const countIn = (option: string) =>
  Number(/\((.+)\)$/.exec(option)![1].replace(/[٠-٩]/g, (digit) => `${digit.charCodeAt(0) - 0x660}`));
const arabic = new Intl.NumberFormat('ar-EG');
/** In Arabic one and two are words. */
const arabicCount = (count: number) => ['منتج واحد', 'منتج(ان|ين)'][count - 1] ?? `${arabic.format(count)} `;
const countPattern = (count: number, language: Language) =>
  new RegExp(`(?<!\\S)${language === 'ar' ? arabicCount(count) : `${count} `}`);

for (const language of ['en', 'ar'] as const) {
  test(`a list can be filtered and sorted, and its filters can be removed again: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const { open, row, sorting, options, show, clear, back, total, chips } = listPage(page, language);
    await open(1201);

    await row('attr_brand').click();
    await options.first().waitFor();
    const brands = (await options.allTextContents()).slice(0, 2);
    for (const index of [0, 1]) await options.nth(index).click();
    const found = countIn(brands[0]) + countIn(brands[1]);
    await expect(show).toHaveText(countPattern(found, language));
    await back.click();
    await expect(row('attr_brand')).toContainText(brands[1].split('(')[0]);

    await row('attr_bv_rating').click();
    await options.last().click();
    await back.click();
    await row('final_price').click();
    const range = await options.first().innerText();
    await options.first().click();
    await expect(show).toHaveText(countPattern(countIn(range), language));
    await back.click();

    await sorting.click();
    await page.getByRole('radio', { name: sortOrders.price_desc[language] }).click();
    await show.click();
    await expect(total).toHaveText(countPattern(countIn(range), language));
    const own = new RegExp(`/${language}/.*product-list`);
    const asked = (await sandbox.requests()).findLast(({ path }) => own.test(path))!;
    expect(asked.query).toMatchObject({ sort: 'price_desc', 'f[0]': expect.stringContaining('attr_brand') });

    // The number of chips may stay the same: without this filter, another selected option can have matches again, and
    // with them its chip.
    const removed = (await chips.last().getAttribute('aria-label'))!;
    await chips.last().click();
    await expect(page.getByRole('button', { name: removed, exact: true })).toHaveCount(0);
    await page.getByTestId('brsd_TouchableOpacity_testID').filter({ visible: true }).click();
    await clear.click();
    await expect(chips).toHaveCount(0);
    await page.getByTestId('brsd_TouchableOpacity_testID').filter({ visible: true }).click();
    await expect(sorting).toContainText(sortOrders.price_desc[language]);
    await expect(clear).toBeHidden();
  });
}

test('a filter option is ticked as soon as it is pressed, and unticked again if the request fails', async ({
  page,
  sandbox,
}) => {
  const { open, row, options, show } = listPage(page, 'en');
  await open(1201);
  await row('attr_brand').click();
  const everything = await show.innerText();
  await sandbox.overrideResponse({ path: 'product-list', status: 500, delay: 1500, times: 1 });
  await options.first().click();
  await expect(options.first()).toBeChecked({ timeout: 1000 });
  await expect(options.first()).not.toBeChecked();
  await expect(show).toHaveText(everything);

  await page.getByRole('button', { name: texts.en.try_again }).filter({ visible: true }).click();
  await expect(options.first()).toBeChecked();
  await expect(show).not.toHaveText(everything);
});

test('lists from the search index still offer the other options of a filter that is in use', async ({
  page,
}) => {
  const { open, row, options, show } = listPage(page, 'en');
  await open(1041);
  await row('attr_brand').click();
  await options.first().waitFor();
  const [first, second, third] = await options.allTextContents();
  for (const index of [0, 1]) await options.nth(index).click();
  await expect(show).toHaveText(countPattern(countIn(first) + countIn(second), 'en'));
  await expect(options.nth(2)).toHaveText(third);
});

test('a brand opened from the home page lists its products, and offers no filter for brands', async ({
  page,
}) => {
  const { row, options, show, total, chips } = listPage(page, 'en');
  await openApp(page, {});
  const tile = page.getByRole('link', { name: 'Zahrelle' }).last();
  await page.mouse.move(195, 600);
  while (!(await tile.isVisible())) await page.mouse.wheel(0, 300);
  await tile.click();
  await expect(page.getByRole('heading', { name: 'Zahrelle' })).toBeVisible();
  const { length } = products.filter(({ brand, stock }) => brand.name.en === 'Zahrelle' && stock);
  await expect(total).toHaveText(countPattern(length, 'en'));

  await page.getByTestId('brsd_TouchableOpacity_testID').filter({ visible: true }).click();
  await row('final_price').click();
  const range = await options.first().innerText();
  await options.first().click();
  await expect(show).toHaveText(countPattern(countIn(range), 'en'));
  await page.getByTestId('brsd_HeaderIcon').filter({ visible: true }).click();
  await expect(row('attr_brand')).toHaveCount(0);
  await show.click();
  await expect(total).toHaveText(countPattern(countIn(range), 'en'));
  await expect(chips).toHaveCount(1);
});

test('several categories are applied with one press, and stay ticked if the request fails', async ({
  page,
  sandbox,
}) => {
  const say = texts.en;
  await page.goto('/components');
  const specimen = page.getByText('FilterSheet: with categories', { exact: true }).locator('xpath=..');
  const open = specimen.getByRole('button');
  await open.click();
  const sheet = page.getByRole('dialog');
  const all = sheet.getByText(/^View All/);
  const everything = await all.textContent();
  const boxes = sheet.getByRole('checkbox');
  const [one, other] = [boxes.nth(0), boxes.nth(1)];
  await one.click();
  await other.click();
  const found = countIn(await one.innerText()) + countIn(await other.innerText());
  expect(await all.textContent()).toBe(everything);

  await sandbox.overrideResponse({ path: 'product-list', status: 500, times: 1 });
  const apply = sheet.getByRole('button', { name: say.apply_caps });
  await apply.click();
  await expect(sheet.getByText(say.something_went_wrong)).toBeVisible();
  await expect(other).toBeChecked();
  await apply.click();
  await expect(sheet).toBeHidden();

  await open.click();
  await expect(all).toContainText(`(${found})`);
  await expect(one).toBeChecked();
  await all.click();
  await expect(boxes.last()).toBeChecked();
  await sheet.getByRole('button', { name: say.cancel_caps, exact: true }).click();
  await open.click();
  await expect(boxes.last()).not.toBeChecked();
});

test('selecting a size with a cup, such as 34B, deselects the one before, but not a size such as M', async ({
  page,
}) => {
  await page.goto('/components');
  const size = (name: string) => page.getByRole('checkbox', { name, exact: true });
  await size('M').click();
  await size('34B').click();
  await expect(size('M')).toBeChecked();
  await expect(size('34B')).toBeChecked();
  await expect(size('32B')).not.toBeChecked();
  await size('M').click();
  await expect(size('M')).not.toBeChecked();
});
