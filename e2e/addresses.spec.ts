import type { MarketCode } from 'brisalde/domain/markets';
import { showcase } from '../sandbox/catalogue/showcase';
import { openApp, openRoute, expect, layla, pauseBetweenPresses, test, texts, type Page } from './app';

type Language = 'en' | 'ar';

/** Opens the address book for a shopper who is signed in. */
async function openBook(
  page: Page,
  sandbox: { signIn: () => Promise<object> },
  market: MarketCode,
  language: Language,
) {
  const phone = language === 'ar' ? 'ios' : 'android';
  await openApp(page, { market, language, phone, slices: await sandbox.signIn() });
  await page.getByRole('tab').last().click();
  await page.getByText(texts[language].address_book, { exact: true }).click();
  return shopperAt(page, language);
}

/** What the shopper sees and does in the address book and the form. */
function shopperAt(page: Page, language: Language) {
  const t = texts[language];
  const shown = page.locator(':visible');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  const chosen = (name: string) => page.getByRole('button', { name: new RegExp(`^${name} `) });
  return {
    t,
    button,
    field,
    cards: page.getByRole('listitem').and(shown),
    chosen,
    async add() {
      await button(t.addNewAddress).click();
      // The first form also loads the numbering plans of all countries.
      await expect(button(t.map_touch_intro)).toBeVisible({ timeout: 60_000 });
    },
    async choose(name: string, place: string | RegExp) {
      await chosen(name).click();
      await page.getByRole('radio', { name: place }).and(shown).first().click();
      await expect(chosen(name)).toBeVisible();
      await pauseBetweenPresses(page);
    },
    async write(values: Record<string, string>) {
      for (const [name, text] of Object.entries(values)) await field(name).fill(text);
    },
    save: (name = t.add_address) => button(name).click(),
  };
}

const places = {
  en: {
    city: 'Dubai',
    area: 'Jumeirah',
    search: 'nahda',
    found: 'Al Nahda, Sharjah',
    line: 'Sharjah, Al Nahda',
  },
  ar: { city: 'دبي', area: 'جميرا', search: 'النهدة', found: 'النهدة، الشارقة', line: 'الشارقة, النهدة' },
};

for (const language of ['en', 'ar'] as const) {
  const { city, area, search, found, line } = places[language];

  test(`addresses are added, edited, made the default and deleted: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const shopper = await openBook(page, sandbox, 'are', language);
    const { t, button, field, cards } = shopper;
    const [first, second] = [cards.first(), cards.nth(1)];
    await expect(page.getByText(t.noSavedAddress)).toBeVisible();

    await test.step('Adding by form keeps what was typed when an area is chosen', async () => {
      await shopper.add();
      await shopper.choose(t.city, city);
      await shopper.write({ [t.street]: 'Beach Road', [t.building]: '12', [t.mobile_number]: '501234567' });
      await shopper.choose(t.area, area);
      await expect(field(t.building)).toHaveValue('12');
      await shopper.save();
      await expect(page.getByText(t.address_added_successfully)).toBeVisible();
      await expect(first).toContainText(`${city}, ${area}, Beach Road, 12`);
      await expect(first.getByRole('radio')).toBeChecked();
    });

    await test.step('Adding by map and place search', async () => {
      await shopper.add();
      await shopper.write({ [t.apartment]: '7', [t.mobile_number]: '501234567' });
      await button(t.map_touch_intro).click();
      await page.getByRole('searchbox').fill(search);
      await page.getByRole('link', { name: found }).click();
      await button(t.select_this_location).click();
      await expect(shopper.chosen(t.area)).toContainText(found.split(/[,،]/)[0]);
      await expect(field(t.building)).not.toHaveValue('');
      await shopper.save();
      await expect(first).toContainText(line);
      await expect(second.getByRole('radio')).not.toBeChecked();
    });

    await test.step('The older address becomes the default and is edited, and the other one is deleted', async () => {
      await second.getByRole('radio').click();
      await expect(first).toContainText('Beach Road');
      await first.getByRole('button', { name: t.address_book_edit }).click();
      await expect(field(t.street)).toHaveValue('Beach Road');
      await expect(shopper.chosen(t.area)).toContainText(area);
      await field(t.street).fill('Palm Road');
      await shopper.save(t.save);
      await expect(page.getByText(t.address_updated_successfully)).toBeVisible();
      await expect(first).toContainText(`${city}, ${area}, Palm Road, 12`);
      await expect(first.getByRole('radio')).toBeChecked();

      await expect(first.getByRole('button', { name: t.delete_address })).toBeHidden();
      await second.getByRole('button', { name: t.delete_address }).click();
      await button(t.delete_this_address).click();
      await expect(page.getByText(t.address_del_success)).toBeVisible();
      await expect(cards).toHaveCount(1);
    });
  });
}

const { en: t } = texts;
const markets = {
  kwt: {
    places: { [t.area]: 'Salmiya' },
    typed: [t.block, t.street, t.building],
    mobile: '50012345',
    line: 'Salmiya, 5, 5, 5',
  },
  are: {
    places: { [t.city]: 'Sharjah', [t.area]: 'Al Majaz' },
    typed: [t.street, t.building],
    mobile: '501234567',
    line: 'Sharjah, Al Majaz, 5, 5',
  },
  sau: {
    places: { [t.city]: 'Jeddah', [t.area]: 'Al Hamra' },
    typed: [t.street, t.building],
    mobile: '501234567',
    line: 'Jeddah, Al Hamra, 5, 5',
  },
  egy: {
    places: { [t.city]: 'Giza', [t.area]: 'Dokki' },
    typed: [t.street, t.building, t.floor, t.landmark],
    mobile: '1001234567',
    line: 'Giza, Dokki, 5, 5',
  },
  bhr: {
    places: { [t.district]: 'Capital Governorate', [t.city]: 'Seef' },
    typed: [t.block, t.road_number, t.building],
    mobile: '36001234',
    line: 'Capital Governorate, Seef, 5, 5, 5',
  },
  qat: {
    places: { [t.city]: 'Doha', [t.area]: 'West Bay' },
    typed: [t.street, t.building],
    mobile: '33123456',
    line: 'Doha, West Bay, 5, 5',
  },
};

for (const [market, { places, typed, mobile, line }] of Object.entries(markets)) {
  test(`the address form of ${market} requires the fields of this market, and saves them`, async ({
    page,
    sandbox,
  }) => {
    const shopper = await openBook(page, sandbox, market as MarketCode, 'en');
    await shopper.add();
    await shopper.save();
    await expect(page.getByRole('alert')).toHaveCount(Object.keys(places).length + typed.length + 1);
    for (const [name, place] of Object.entries(places)) await shopper.choose(name, place);
    await shopper.write({
      ...Object.fromEntries(typed.map((name) => [name, '5'])),
      [t.mobile_number]: mobile,
    });
    await shopper.save();
    await expect(shopper.cards).toContainText(line);
  });
}

test('choosing an address of another country at checkout opens a form for a local one, and both are kept', async ({
  page,
  sandbox,
}) => {
  await sandbox.setOnlyAddress('are');
  await sandbox.fillCart(layla, [{ sku: showcase.plain.sku, qty: 1 }], 'qat');
  await openApp(page, { market: 'qat', slices: await sandbox.signIn() });
  const shopper = shopperAt(page, 'en');
  await page.getByRole('tab', { name: t.basket }).click();
  await shopper.button(t.continue_to_checkout).click();
  await shopper.button(t.change).click();
  await shopper.cards.getByRole('radio').click();
  await shopper.choose(t.city, 'Doha');
  await shopper.choose(t.area, 'West Bay');
  await shopper.write({ [t.street]: '2', [t.building]: '3', [t.mobile_number]: '33123456' });
  await shopper.save(t.save);
  await expect(page.getByText('Doha, West Bay, 2, 3')).toBeVisible();
  await shopper.button(t.change).click();
  await expect(shopper.cards).toContainText(['West Bay', 'Jasmine Street']);
});

test('a failed place search shows an error and can be repeated, and a tap on the map closes the results', async ({
  page,
  sandbox,
}) => {
  const shopper = await openBook(page, sandbox, 'are', 'en');
  await shopper.add();
  await shopper.button(t.map_touch_intro).click();
  await sandbox.overrideResponse({
    path: 'autocomplete',
    body: { status: 'OVER_QUERY_LIMIT', predictions: [] },
  });
  await page.getByRole('searchbox').fill('nahda');
  await expect(page.getByText(t.something_went_wrong)).toBeVisible();
  await sandbox.clearFaults();
  await shopper.button(t.try_again).click();
  const found = page.getByRole('link', { name: 'Al Nahda, Sharjah' });
  await expect(found).toBeVisible();
  await page.mouse.click(195, 600);
  await expect(found).toBeHidden();
  await page.getByRole('searchbox').click();
  await expect(found).toBeVisible();
});

test('areas that fail to load can be loaded again, and a refused address stays in its form', async ({
  page,
  sandbox,
}) => {
  await sandbox.overrideResponse({ path: 'address-structure', status: 500 });
  const shopper = await openBook(page, sandbox, 'kwt', 'en');
  await shopper.button(t.addNewAddress).click();
  await expect(shopper.button(t.try_again)).toBeVisible();
  await sandbox.clearFaults();
  await shopper.button(t.try_again).click();
  await shopper.choose(t.area, 'Salmiya');
  await shopper.write({ [t.block]: '1', [t.street]: '2', [t.building]: '3', [t.mobile_number]: '50012345' });
  await sandbox.overrideResponse({
    path: 'customers/me',
    method: 'PUT',
    status: 400,
    body: { message: 'Not now' },
  });
  await shopper.save();
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(page.getByText(t.address_added_successfully)).toBeHidden();
  await sandbox.clearFaults();
  await shopper.save();
  await expect(shopper.cards).toContainText('Salmiya, 1, 2, 3');
});

test("the phone's position fills in the address, unless it is abroad or the shopper has chosen a place since", async ({
  page,
  sandbox,
  context,
}) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 29.3759, longitude: 47.9774 });
  const shopper = await openBook(page, sandbox, 'are', 'en');
  await shopper.add();
  await shopper.button(t.select_my_location).click();
  await expect(page.getByText('We deliver everywhere in United Arab Emirates.')).toBeVisible();
  await expect(shopper.chosen(t.city)).toContainText(t.select_city);

  await context.setGeolocation({ latitude: 25.2048, longitude: 55.2708 });
  await shopper.button(t.select_my_location).click();
  await expect(shopper.chosen(t.area)).toContainText('Dubai Marina');
  await expect(page.getByText('We deliver everywhere in United Arab Emirates.')).toBeHidden();

  // The new position has no building, so the building of the former position is removed.
  await expect(shopper.field(t.building)).not.toHaveValue('');
  const country = { long_name: 'United Arab Emirates', short_name: 'AE', types: ['country'] };
  const road = { long_name: 'Desert Road', types: ['route'] };
  const results = [road, country].map((part) => ({ types: part.types, address_components: [part] }));
  await sandbox.overrideResponse({ path: 'latlng', body: { status: 'OK', results } });
  await shopper.button(t.select_my_location).click();
  await expect(shopper.field(t.street)).toHaveValue('Desert Road');
  await expect(shopper.field(t.building)).toHaveValue('');
  await sandbox.clearFaults();

  // A late response doesn't replace what the shopper has chosen in the meantime.
  await sandbox.overrideResponse({ path: 'latlng', delay: 5000 });
  const answers = async () =>
    (await sandbox.requests()).filter(({ query, status }) => query.latlng && status).length;
  const before = await answers();
  await shopper.button(t.select_my_location).click();
  await shopper.choose(t.city, 'Sharjah');
  await expect.poll(answers).toBe(before + 1);
  await expect(shopper.chosen(t.city)).toContainText('Sharjah');
});

test("adding or choosing an address at checkout leads back there, but a refused choice doesn't", async ({
  page,
  sandbox,
}) => {
  await sandbox.setOnlyAddress('are');
  await sandbox.fillCart(layla, [{ sku: showcase.plain.sku, qty: 1 }]);
  await openApp(page, { slices: await sandbox.signIn() });
  const shopper = shopperAt(page, 'en');
  const goesTo = (line: string) => page.getByText(line).locator('visible=true');
  await page.getByRole('tab', { name: t.basket }).click();
  await shopper.button(t.continue_to_checkout).click();

  await shopper.button(t.change).click();
  await shopper.add();
  await shopper.button(t.map_touch_intro).click();
  await shopper.button(t.select_this_location).click();
  await expect(shopper.chosen(t.area)).toContainText('Dubai Marina');
  await shopper.choose(t.city, 'Sharjah');
  await shopper.choose(t.area, 'Al Majaz');
  await shopper.write({ [t.street]: '2', [t.building]: '3', [t.mobile_number]: '501234567' });
  await shopper.save(t.save);
  await expect(shopper.button(t.change)).toBeVisible();
  await expect(goesTo('Sharjah, Al Majaz, 2, 3')).toBeVisible();

  await sandbox.overrideResponse({
    path: 'customers/me$',
    method: 'PUT',
    status: 400,
    body: { message: 'Not today.' },
  });
  await shopper.button(t.change).click();
  const other = shopper.cards.nth(1).getByRole('radio');
  await other.click();
  const refusal = page.getByRole('alertdialog');
  await expect(refusal).toContainText('Not today.');
  await refusal.getByRole('button').click();
  await page.goBack();
  await expect(goesTo('Sharjah, Al Majaz, 2, 3')).toBeVisible();

  await sandbox.clearFaults();
  await shopper.button(t.change).click();
  await other.click();
  await expect(shopper.button(t.change)).toBeVisible();
  await expect(goesTo('Sharjah, Al Majaz, 2, 3')).toBeHidden();
});

test('the delivery area for products is chosen after its city, and both are selected at the next visit', async ({
  page,
}) => {
  await openApp(page, {});
  // As after a restart on this page: the page of the product isn't open.
  await openRoute(page, 'HomeDeliveryPage', { sku: showcase.plain.sku });
  const { button, chosen, choose } = shopperAt(page, 'en');
  await page.getByRole('link', { name: t.check_area_avalability }).click();
  await expect(button(t.select_this_area)).toBeDisabled();
  await choose(t.city, 'Sharjah');
  await expect(page.getByRole('radio').locator('visible=true')).toHaveText(['Al Majaz', 'Al Nahda']);
  await page.getByRole('radio', { name: 'Al Nahda' }).click();
  await button(t.select_this_area).click();
  await page.getByRole('link', { name: `${t.selected_area}: Al Nahda` }).click();
  await expect(chosen(t.city)).toContainText('Sharjah');
  await expect(page.getByRole('radio', { name: 'Al Nahda' })).toBeChecked();
});
