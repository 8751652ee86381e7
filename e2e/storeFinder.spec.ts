import { leftToRight } from 'brisalde/domain/leftToRight';
import { showcase } from '../sandbox/catalogue/showcase';
import { stores } from '../sandbox/delivery/stores';
import { openApp, expect, test, texts, type Page, type Sandbox } from './app';

const dubai = { latitude: 25.2048, longitude: 55.2708 };
const kuwait = { latitude: 29.3759, longitude: 47.9774 };
test.use({ permissions: ['geolocation'], geolocation: dubai });

function finder(page: Page, language: 'en' | 'ar' = 'en') {
  const t = texts[language];
  const inFront = { visible: true };
  const seen = (id: string | RegExp) => page.getByTestId(id).filter(inFront);
  return {
    t,
    names: seen(/^brsd_korrowback_rowtext_/),
    distances: seen(/^brsd_korrowback_subtext_/),
    numbers: seen('brsd_korcallbutton_numbertext'),
    hours: seen(/^brsd_storedetail_operating_hours_weekval_/),
    card: seen('brsd_korstoredetailpopup_component'),
    button: (name: string) => page.getByRole('button', { name, exact: true }).filter(inFront),
    text: (text: string) => page.getByText(text, { exact: true }).filter(inFront),
    search: page.getByRole('searchbox').filter(inFront),
    async open() {
      await page.getByRole('tab', { name: t.myMirel }).click();
      await page.getByText(t.find_store, { exact: true }).click();
    },
  };
}

/** The selected stores that analytics has received, each with the name of the screen. */
const selected = async (sandbox: Sandbox) =>
  (await sandbox.events()).flatMap(({ data }) => {
    const { event, parameters } = data as { event?: string; parameters?: Record<string, string> };
    return event === 'store_selected' ? [[parameters!.store_name, parameters!.screen_name]] : [];
  });

for (const [language, market, here, near, typed, place, there] of [
  ['en', 'are', dubai, 'Mirel Dubai Marina', 'jumei', 'Jumeirah, Dubai', 'Mirel Jumeirah'],
  ['ar', 'kwt', kuwait, 'ميريل مدينة الكويت', 'السال', 'السالمية، حولي', 'ميريل السالمية'],
] as const) {
  test(`a store is found by list and by map, with its hours, phones and directions: "${language}"`, async ({
    page,
    sandbox,
    context,
  }) => {
    await context.setGeolocation(here);
    await context.route('https://maps.google.com/**', (route) => route.fulfill({ body: '' }));
    const { t, names, distances, numbers, hours, card, button, search, open } = finder(page, language);
    await openApp(page, { language, market });
    await open();
    await expect(names.first()).toHaveText(near);
    await search.fill(typed);
    await page.getByRole('link', { name: place }).click();
    await expect(names.first()).toHaveText(there);
    await expect(distances.first()).toContainText(t.km);

    const store = stores.find(({ name }) => name[language] === there)!;
    const phones = store.phone
      .split(/ ?[,/] ?/)
      .filter(Boolean)
      .map(leftToRight);
    await test.step('A press in the list opens the details of the store', async () => {
      await names.first().click();
      await expect(numbers).toHaveText(phones);
      await expect(hours).toHaveCount(7);
      const map = page.waitForEvent('popup');
      await button(t.get_direction).click();
      const [latitude, longitude] = store.point!.map((degrees) => Number(degrees.toFixed(6)));
      expect((await map).url()).toContain(`saddr=&daddr=${latitude},${longitude}`);
      await page.goBack();
    });

    await test.step('The map shows the same store', async () => {
      await page.getByRole('tab', { name: t.map_view }).click();
      await button(there).click();
      await expect(card).toContainText(there);
      await expect(numbers).toHaveText(phones);
      await button(t.navigate_with_close).click();
      await expect(card).toBeHidden();
      await page.getByRole('tab', { name: t.list_view }).click();
      await expect(names.first()).toHaveText(there);
    });
    await expect
      .poll(() => selected(sandbox))
      .toEqual([
        [there, 'Find a Store'],
        [there, 'Find a Store'],
      ]);
  });
}

test("without the shopper's position stores are sorted by name, and failed requests show an error", async ({
  page,
  sandbox,
  context,
}) => {
  await context.clearPermissions();
  const { t, names, distances, button, text, search, open } = finder(page);
  await openApp(page, { market: 'sau' });
  await sandbox.overrideResponse({ path: 'storeLocator', status: 500 });
  await open();
  await button(t.cancel).click();
  await expect(text(t.something_went_wrong)).toBeVisible();
  await sandbox.clearFaults();
  await button(t.try_again).click();
  await expect(names.first()).toHaveText('Mirel Al Hamra');
  await expect(distances).toHaveCount(0);

  await search.fill('nowhere');
  await expect(text(t.no_match_stores)).toBeVisible();
  await expect(names).toHaveCount(0);
  await search.fill('olaya');
  await expect(names.first()).toHaveText('Mirel Al Hamra');

  await sandbox.overrideResponse({ path: 'place/details', body: { status: 'NOT_FOUND' }, times: 1 });
  await page.getByRole('link', { name: 'Al Olaya, Riyadh' }).click();
  await expect(page.getByText(t.place_not_found)).toBeVisible();
  await expect(names.first()).toHaveText('Mirel Al Hamra');
  await search.fill('olay');
  await page.getByRole('link', { name: 'Al Olaya, Riyadh' }).click();
  await expect(names.first()).toHaveText('Mirel Al Olaya');
  await expect(distances.first()).toBeVisible();
});

test('the stores and collection points for a product open from its page', async ({ page, sandbox }) => {
  const { t, names, text, button } = finder(page);
  await openApp(page, { link: `mirelZove://product?id=${showcase.plain.sku}` });
  await page.getByRole('link', { name: t.find_stores }).click();
  await expect(text(showcase.plain.title.en)).toBeVisible();
  await names.filter({ hasText: t.aramex_collection_point }).click();
  await expect(text('Mirel Khalifa City').first()).toBeVisible();
  await expect(button(t.get_direction)).toBeVisible();
  await expect.poll(() => selected(sandbox)).toEqual([['Mirel Khalifa City', 'Click and Collect']]);
});
