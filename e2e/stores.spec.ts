import type { MarketCode } from 'brisalde/domain/markets';
import { marketRecord } from '../sandbox/markets';
import { expect, test, type Page } from './app';
import { openCheckout, type Sandbox } from './openCheckout';

type Language = 'en' | 'ar';

const dubai = { latitude: 25.2048, longitude: 55.2708 };
const kuwait = { latitude: 29.3759, longitude: 47.9774 };
test.use({ permissions: ['geolocation'], geolocation: dubai });

/** Opens the checkout for a guest who wants to collect the order. */
async function openAsGuest(
  page: Page,
  sandbox: Sandbox,
  { language = 'en' as Language, market = 'are' as MarketCode } = {},
) {
  const { t, button, radio } = await openCheckout(page, sandbox, { market, language, isNew: true });
  const inFront = { visible: true };
  await radio(t.click_and_collect).click();
  return {
    t,
    button,
    stores: page.getByRole('radio').filter(inFront),
    field: (name: string) => page.getByRole('textbox', { name, exact: true }).filter(inFront),
    chosen: page.getByRole('radio', { checked: true }).filter(inFront),
    open: () => button(t.select_your_prefered).click(),
    async searchPlace(typed: string, place: string) {
      await page.getByRole('searchbox').fill(typed);
      await page.getByRole('link', { name: place }).click();
    },
  };
}

const searches = {
  en: {
    market: 'are',
    here: dubai,
    near: 'Mirel Dubai Marina',
    typed: 'nahda',
    place: 'Al Nahda, Dubai',
    there: 'Mirel Al Nahda',
    other: 'Mirel Deira',
    terms: 'Collect in 2 hours for Free',
    mobile: '501234567',
  },
  ar: {
    market: 'kwt',
    here: kuwait,
    near: 'ميريل مدينة الكويت',
    typed: 'السال',
    place: 'السالمية، حولي',
    there: 'ميريل السالمية',
    other: 'ميريل بيان',
    terms: 'الاستلام خلال ساعتين مجانًا',
    mobile: '50012345',
  },
} as const;

for (const language of ['en', 'ar'] as const) {
  const { market, here, near, typed, place, there, other, terms, mobile } = searches[language];

  test(`a store is found, chosen on the map and changed in the list: "${language}"`, async ({
    page,
    sandbox,
    context,
  }) => {
    await context.setGeolocation(here);
    const { t, button, stores, field, chosen, open, searchPlace } = await openAsGuest(page, sandbox, {
      language,
      market,
    });
    await open();
    await expect(stores.first()).toContainText(near);
    await searchPlace(typed, place);
    await expect(stores.first()).toContainText(there);

    await page.getByRole('tab', { name: t.map_view }).click();
    await button(other).click();
    await expect(page.getByText(terms)).toBeVisible();
    await page.goBack();
    await expect(page.getByText(terms)).toBeHidden();
    await page.getByRole('button', { name: t.map_view, expanded: false }).click();
    await expect(page.getByText(terms)).toBeVisible();
    await button(t.select_store).click();

    await button(t.continue_button).click();
    await expect(page.getByRole('alert').filter({ visible: true })).toHaveCount(3);
    await field(t.full_name).fill('Noor Saleh');
    await field(t.email_address).fill('noor@example.com');
    await field(t.entr_your_mobile_number).fill(mobile);
    await button(t.continue_button).click();
    await sandbox.expectRoute('SinglePageCheckout');

    await test.step('The former store stays selected until the shopper chooses another', async () => {
      await button(t.change).first().click();
      await expect(chosen).toContainText(other);
      await stores.filter({ hasText: near }).click();
      await searchPlace(typed, place);
      await expect(stores.first()).toContainText(there);
      await expect(chosen).toHaveCount(0);
      await stores.filter({ hasText: there }).click();
      await button(t.select_my_location).click();
      await expect(stores.first()).toContainText(near);
      await expect(chosen).toContainText(there);
      await button(t.select_store).click();
      await expect(field(t.full_name)).toHaveValue('Noor Saleh');
    });

    // The first store is reported twice, since its card on the map was opened twice.
    const selected = async () =>
      (await sandbox.events()).flatMap(({ data }) => {
        const { event, parameters } = data as { event?: string; parameters?: { store_name: string } };
        return event === 'store_selected' ? parameters!.store_name : [];
      });
    await expect.poll(selected).toEqual([other, other, there]);
  });
}

test('in Arabic the note about where the shop delivers appears only for a position in another country', async ({
  page,
  sandbox,
  context,
}) => {
  const { t, button, stores, open } = await openAsGuest(page, sandbox, { language: 'ar' });
  const prompt = page.getByText(marketRecord('are', '').delivery_prompt!.ar);
  const expectPosition = expect(page.getByRole('button', { name: t.select_my_location, pressed: true }));
  await open();
  await expectPosition.toBeVisible();
  await expect(prompt).toBeHidden();
  await context.setGeolocation(kuwait);
  await button(t.select_my_location).click();
  await expect(prompt).toBeVisible();
  await expect(stores.first()).toBeVisible();

  await test.step('The note stays if the map service finds no country', async () => {
    await sandbox.overrideResponse({ path: 'geocode', body: { status: 'ZERO_RESULTS', results: [] } });
    await context.setGeolocation(dubai);
    await button(t.select_my_location).click();
    await expect(stores.first()).toContainText('ميريل دبي مارينا');
    await expect(prompt).toBeVisible();
  });
});

test('stores that fail to load can be loaded again, and a message says if there are none', async ({
  page,
  sandbox,
}) => {
  const { t, button, stores, open } = await openAsGuest(page, sandbox);
  await sandbox.overrideResponse({ path: 'click-and-collect', status: 500 });
  await open();
  await expect(page.getByText(t.something_went_wrong)).toBeVisible();
  await expect(page.getByText(t.no_store_found)).toBeHidden();
  await expect(stores).toHaveCount(0);
  // The stores are requested again once the shopper's position is known.
  const refused = async () =>
    (await sandbox.requests()).filter(
      ({ path, status }) => path.includes('click-and-collect') && status === 500,
    );
  await expect.poll(async () => (await refused()).length).toBe(2);
  await sandbox.clearFaults();
  await sandbox.overrideResponse({ path: 'click-and-collect', body: [] });
  await button(t.try_again).click();
  await expect(page.getByText(t.no_store_found)).toBeVisible();
});

test('the map no longer fills the page when there are no stores around the position that was found meanwhile', async ({
  page,
  sandbox,
}) => {
  const { t, button, stores, open } = await openAsGuest(page, sandbox);
  await open();
  await expect(page.getByRole('button', { name: t.select_my_location, pressed: true })).toBeVisible();
  await expect(stores.first()).toBeVisible();
  await page.getByRole('tab', { name: t.map_view }).click();
  await sandbox.overrideResponse({ path: 'click-and-collect', body: [], delay: 2000 });
  await button(t.select_my_location).click();
  await page.getByRole('button', { name: t.map_view, expanded: false }).click();
  await expect(page.getByRole('searchbox')).toBeHidden();
  await expect(page.getByText(t.no_store_found)).toBeVisible();
  await expect(page.getByRole('searchbox')).toBeVisible();
});

test('for a shopper in another country, stores are requested for the market and not for their position', async ({
  page,
  sandbox,
  context,
}) => {
  await context.setGeolocation(kuwait);
  const { t, button, stores, field, chosen, open } = await openAsGuest(page, sandbox);
  await open();
  await expect(page.getByText(marketRecord('are', '').delivery_prompt!.en)).toBeVisible();
  await stores.first().click();
  await button(t.select_store).click();
  await field(t.full_name).fill('Noor Saleh');
  await field(t.email_address).fill('noor@example.com');
  await field(t.entr_your_mobile_number).fill('501234567');
  await button(t.continue_button).click();
  await button(t.change).first().click();
  await expect(chosen).toBeVisible();
  const asked = (await sandbox.requests()).filter(({ path }) => path.includes('click-and-collect'));
  for (const { path } of asked) expect(path).not.toContain(`/lat/${kuwait.latitude}`);
});
