import { MARKET_CODES } from 'brisalde/domain/markets';
import { showcase } from '../sandbox/catalogue/showcase';
import { locations } from '../sandbox/delivery/areas';
import {
  openApp,
  expect,
  layla,
  pauseBetweenPresses,
  password,
  sendLink,
  test,
  texts,
  type Page,
} from './app';
import { twoUnits, securityCode, expectOrder, noor, openCheckout, typeCard, visa } from './openCheckout';

for (const market of MARKET_CODES) {
  for (const isCustomer of [false, true]) {
    test(`${isCustomer ? 'a customer' : 'a guest'} in ${market} places one order with cash on delivery`, async ({
      page,
      sandbox,
    }) => {
      const checkout = await openCheckout(page, sandbox, { market, isCustomer });
      await checkout.cash.click();
      await expect(checkout.complete).toBeEnabled();
      const total = await checkout.total.textContent();
      await checkout.complete.dblclick();
      await expectOrder(sandbox, total, isCustomer ? layla : noor);
      await expect(page.getByText(checkout.t.thanks_shopping)).toBeVisible();
    });
  }
}

test.use({ permissions: ['geolocation'], geolocation: { latitude: 25.2048, longitude: 55.2708 } });

const homes = { en: ['Dubai', 'Jumeirah'], ar: ['دبي', 'جميرا'] };

/** Fills in the open address form. Customers can't change the e-mail address. */
async function typeAddress(
  page: Page,
  { t, button, radio }: Pick<Awaited<ReturnType<typeof openCheckout>>, 't' | 'button' | 'radio'>,
  { language, ...typed }: { language: 'en' | 'ar'; street: string; name?: string; email?: string },
) {
  for (const [place, name] of [
    [t.city, homes[language][0]],
    [t.area, homes[language][1]],
  ]) {
    await page.getByRole('button', { name: new RegExp(`^${place} `) }).click();
    await radio(name).first().click();
    await pauseBetweenPresses(page);
  }
  const values = [
    [t.street, typed.street],
    [t.building, '12'],
    [t.mobile_number, '501234567'],
    [t.full_name, typed.name],
    [t.email, typed.email],
  ];
  for (const [name, text] of values) {
    if (text) await page.getByRole('textbox', { name, exact: true }).fill(text);
  }
  await button(t.save).click();
}

for (const [language, isCustomer] of [
  ['en', false],
  ['ar', true],
] as const) {
  test(`a first order with a new address is placed, and analytics receives each step of it: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const checkout = await openCheckout(page, sandbox, { language, isCustomer, isNew: true });
    const { t, button } = checkout;
    await expect(checkout.complete).toBeDisabled();
    await expect(checkout.cash).toBeDisabled();
    await button(t.COD_Information).click();
    await expect(page.getByRole('alert')).toContainText('AED 10.00');
    // This button fills the screen behind the tooltip, which never covers the corner.
    await button(t.cancel).click({ position: { x: 5, y: 5 } });
    await button(t.add_you_adress).click();
    const guest = isCustomer ? undefined : { name: 'Noor Saleh', email: noor };
    await typeAddress(page, checkout, { language, street: 'Beach Road', ...guest });
    await expect(page.getByText(`${homes[language].join(', ')}, Beach Road, 12`)).toBeVisible();

    await checkout.cash.click();
    await expect(checkout.complete).toBeEnabled();
    const total = await checkout.total.textContent();
    await checkout.complete.click();
    await expectOrder(sandbox, total, isCustomer ? layla : noor);
    await expect(page.getByText(t.thanks_shopping)).toBeVisible();

    const steps = [
      'begin_checkout',
      'add_shipping_info',
      'payment_method_selected',
      'add_payment_info',
      'purchase',
    ];
    const reportedSteps = async () => {
      const events = (await sandbox.events()).map(({ data }) => (data as { event?: string }).event ?? '');
      return [...new Set(events.filter((event) => steps.includes(event)))];
    };
    await expect.poll(reportedSteps).toEqual(steps);
  });

  test(`a refused order leaves the cart unchanged, and can be placed again: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const checkout = await openCheckout(page, sandbox, { language, isCustomer });
    await checkout.cash.click();
    await expect(checkout.complete).toBeEnabled();
    await sandbox.overrideResponse({
      path: 'order$',
      status: 400,
      body: { message: 'Not today.' },
      times: 1,
    });
    await checkout.complete.click();
    await expect(checkout.alertWith('Not today.')).toBeVisible();
    expect(await sandbox.orders()).toEqual([]);
    expect((await checkout.loadCart()).quantities).toEqual([2]);

    await expect(checkout.complete).toBeEnabled();
    const total = await checkout.total.textContent();
    await checkout.complete.click();
    await expectOrder(sandbox, total, isCustomer ? layla : noor);
  });
}

test('a change of the delivery method that fails shows an error, and blocks the order until it is tried again', async ({
  page,
  sandbox,
}) => {
  const checkout = await openCheckout(page, sandbox);
  await checkout.cash.click();
  await expect(checkout.complete).toBeEnabled();
  await sandbox.overrideResponse({ path: 'shipping-information', status: 500, times: 1 });
  await checkout.radio('Express').click();
  await expect(checkout.alertWith(checkout.t.something_went_wrong)).toBeVisible();
  await expect(checkout.complete).toBeDisabled();
  await checkout.button(checkout.t.try_again).click();
  await expect(checkout.complete).toBeEnabled();
  await expect(checkout.total).toContainText('143.00');
});

for (const isCustomer of [true, false]) {
  test(`${isCustomer ? 'a customer' : 'a guest'} who closes the app while placing an order is told about it at the next start`, async ({
    page,
    sandbox,
  }) => {
    const checkout = await openCheckout(page, sandbox, { isCustomer });
    const { t } = checkout;
    await checkout.cash.click();
    await expect(checkout.complete).toBeEnabled();
    await sandbox.overrideResponse({ path: 'order$', method: 'PUT', delay: 3000 });
    await checkout.complete.click();
    const asked = async () => (await sandbox.requests()).filter(({ path }) => path.endsWith('/order'));
    await expect.poll(asked).toHaveLength(1);
    const app = page.url();
    await page.goto('about:blank');
    await expect.poll(() => sandbox.orders()).toHaveLength(1);
    await page.goto(app);
    await expect(page.getByText(isCustomer ? t.thanks_shopping : t.order_look_for_email)).toBeVisible();
    expect(await sandbox.orders()).toHaveLength(1);
  });
}

test('the checkout asks whether to change the address if another delivery area was chosen before', async ({
  page,
  sandbox,
}) => {
  const [, , jumeirah] = locations.are;
  const checkout = await openCheckout(page, sandbox, {
    isCustomer: true,
    selectedDeliveryArea: { location_id: jumeirah.id, parent_id: jumeirah.parent, label: jumeirah.name.en },
  });
  const question = page.getByRole('alertdialog');
  await expect(question).toContainText('Dubai Marina to Jumeirah?');
  await question.getByRole('button', { name: checkout.t.yes }).click();
  await expect(page.getByRole('button', { name: /^Area / })).toContainText('Jumeirah');
});

test('the checkout asks whether to change the address after another area was chosen on a product page', async ({
  page,
  sandbox,
}) => {
  const { t, button } = await openCheckout(page, sandbox, { isCustomer: true });
  const link = (name: string) => page.getByRole('link', { name }).filter({ visible: true });
  const question = page.getByRole('alertdialog');
  await page.getByText(showcase.plain.title.en).filter({ visible: true }).click();
  await link(t.home_delivery).click();
  await link(t.selected_area).or(link(t.check_area_avalability)).click();
  await page.getByRole('radio', { name: 'Jumeirah' }).click();
  await button(t.select_this_area).click();
  await button(t.go_back).click();
  await button(t.go_back).click();
  await expect(question).toContainText('Dubai Marina to Jumeirah?');
  await question.getByRole('button', { name: t.no }).click();
});

for (const [language, isCustomer] of [
  ['en', false],
  ['ar', true],
] as const) {
  test(`an order can have a billing address that differs from the delivery address: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const checkout = await openCheckout(page, sandbox, { language, isCustomer });
    const { t, button, radio } = checkout;
    const answer = (name: string) => page.getByRole('radio', { name, exact: true }).filter({ visible: true });
    await radio({ en: 'Credit Card', ar: 'بطاقة ائتمان' }[language]).click();
    await expect(answer(t.YES_Billing)).toBeChecked();
    await answer(t.NO_Billing).click();
    await button(t.add_you_adress).click();
    const mona = 'mona@example.com';
    const email = isCustomer ? undefined : mona;
    await typeAddress(page, checkout, { language, street: 'Palm Road', name: 'Mona Saleh', email });
    await expect(page.getByText('Mona Saleh')).toBeVisible();
    await expect(answer(t.NO_Billing)).toBeChecked();

    async function choose(name: string) {
      await page.getByRole('listitem').filter({ hasText: name }).getByRole('radio').click();
      await pauseBetweenPresses(page);
    }
    if (isCustomer) {
      await test.step('A customer exchanges the two addresses, which are saved now', async () => {
        await button(t.change).first().click();
        await choose('Mona Saleh');
        await expect(answer(t.YES_Billing)).toBeChecked();
        await answer(t.NO_Billing).click();
        await button(t.add_you_adress).click();
        await choose('Layla Haddad');
        await expect(answer(t.NO_Billing)).toBeChecked();
      });
    }

    await checkout.cash.click();
    await expect(checkout.complete).toBeEnabled();
    await checkout.complete.click();
    const [address, billing] = isCustomer ? ['Mona', 'Layla'] : ['Noor', 'Mona'];
    await expect
      .poll(() => sandbox.orders())
      .toMatchObject([{ address: { firstname: address }, billing: { firstname: billing } }]);
    const confirmed = page.getByText(isCustomer ? layla : mona).filter({ visible: true });
    await expect(confirmed).toBeVisible();
  });
}

for (const [language, isCustomer, name, store, fee] of [
  ['en', false, 'Mirel Jumeirah', 'ARE2002', 0],
  ['ar', true, 'ميريل مدينة خليفة', 'ARE2102', 10],
] as const) {
  test(`an order is collected by the named person, also after a switch to home delivery and back: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const checkout = await openCheckout(page, sandbox, { language, isCustomer });
    const { t, button, radio, complete, cash, total } = checkout;
    const cards = page.getByTestId('brsd_payment_cards_upapi').filter({ visible: true });
    const field = (label: string) => page.getByRole('textbox', { name: label, exact: true });
    async function nameCollector(former: string) {
      await button(t.select_store).click();
      await expect(field(t.full_name)).toHaveValue(former);
      await expect(field(t.email_address)).toHaveValue(isCustomer ? layla : noor);
      await expect(field(t.entr_your_mobile_number)).not.toHaveValue('');
      await field(t.full_name).fill('Huda Saleh');
      await pauseBetweenPresses(page);
      await button(t.continue_button).click();
    }
    await cash.click();
    await expect(complete).toBeEnabled();
    const deliveryTotal = await total.textContent();

    await radio(t.click_and_collect).click();
    await expect(complete).toBeDisabled();
    await button(t.select_your_prefered).click();
    await radio(name).click();
    await sandbox.overrideResponse({ path: 'shipping-information', status: 500, times: 1 });
    await nameCollector(isCustomer ? 'Layla Haddad' : 'Noor Saleh');
    await expect(page.getByText('Huda Saleh')).toBeVisible();
    await expect(checkout.alertWith(t.something_went_wrong)).toBeVisible();
    await expect(total).toContainText('98.00');
    await button(t.try_again).click();
    await expect(cards).toBeVisible();
    await expect(cash).toBeHidden();
    await expect(total).toContainText(`${98 + fee}.00`);

    await test.step('Home delivery has the same total as before', async () => {
      await radio(t.home_delivery).click();
      await cash.click();
      await expect(complete).toBeEnabled();
      await expect(total).toHaveText(deliveryTotal!);
    });

    await test.step('The chosen store is kept when the shopper comes back', async () => {
      await radio(t.click_and_collect).click();
      await button(t.select_your_prefered).click();
      await expect(page.getByRole('radio', { name, checked: true })).toBeVisible();
      await nameCollector('Huda Saleh');
      await expect(cards).toBeVisible();
      await page.reload();
      await page.getByRole('tab', { name: t.basket }).click();
      await button(t.continue_to_checkout).click();
      if (!isCustomer) await button(t.continue_as_guest).click();
      await expect(page.getByText(name)).toBeVisible();
    });

    await cards.click();
    if (isCustomer) await page.getByTestId('brsd_korsavedcard_cvv').fill(securityCode);
    else {
      await typeCard(page, visa);
      await expect(complete).toBeDisabled();
      await button(t.add_billing_address).click();
      await typeAddress(page, checkout, { language, street: 'Palm Road', name: 'Mona Saleh', email: noor });
    }
    await expect(complete).toBeEnabled();
    await expect(total).toContainText(`${98 + fee}.00`);
    await pauseBetweenPresses(page);
    await complete.dblclick();
    await expect(page.getByText(t.thanks_shopping)).toBeVisible();
    expect(await sandbox.orders()).toMatchObject([
      {
        store,
        email: isCustomer ? layla : noor,
        address: { firstname: 'Huda' },
        billing: { firstname: isCustomer ? 'Layla' : 'Mona' },
        lines: twoUnits,
        total: 98 + fee,
      },
    ]);
  });
}

test("the collector's mobile number isn't filled in if the customer's is from another country", async ({
  page,
  sandbox,
}) => {
  await sandbox.setOnlyAddress('are');
  const { t, button, radio } = await openCheckout(page, sandbox, {
    market: 'qat',
    isCustomer: true,
    isNew: true,
  });
  await radio(t.click_and_collect).click();
  await button(t.select_your_prefered).click();
  await radio(/^Mirel/)
    .first()
    .click();
  await button(t.select_store).click();
  const number = page.getByRole('textbox', { name: t.entr_your_mobile_number });
  await expect(number).toHaveValue('');
  await number.fill('33123456');
  await pauseBetweenPresses(page);
  await button(t.continue_button).click();
  await expect(page.getByText('+974 33123456')).toBeVisible();
});

test("a product that can't be collected disables click and collect, and home delivery is selected", async ({
  page,
  sandbox,
}) => {
  const { t, radio } = await openCheckout(page, sandbox, { lines: [{ sku: showcase.oneCity.sku, qty: 1 }] });
  await expect(radio(t.click_and_collect)).toBeDisabled();
  await expect(page.getByText('Something in your bag cannot be collected')).toBeVisible();
  await expect(radio(t.home_delivery).first()).toBeChecked();
});

test('units added on a product page that was opened from the checkout are included in the order', async ({
  page,
  sandbox,
}) => {
  const checkout = await openCheckout(page, sandbox);
  const { t, button, complete } = checkout;
  await checkout.cash.click();
  await expect(complete).toBeEnabled();
  await page.getByRole('link', { name: showcase.plain.title.en }).filter({ visible: true }).click();
  await button(t.add).click();
  await expect.poll(async () => (await checkout.loadCart()).quantities).toEqual([3]);
  await page.goBack();
  await expect(page.getByText(`${t.my_bag} (3 ${t.items_bag_spc})`)).toBeVisible();
  await expect(complete).toBeEnabled();
  await complete.click();
  await expect.poll(() => sandbox.orders()).toMatchObject([{ lines: [{ qty: 3 }] }]);
});

test('if the bag could not be loaded after an addition, the checkout says so until it is, and can then be ordered', async ({
  page,
  sandbox,
}) => {
  const checkout = await openCheckout(page, sandbox);
  const { t, button, complete } = checkout;
  await checkout.cash.click();
  await expect(complete).toBeEnabled();
  await sendLink(page, `mirelZove://product?id=${showcase.plain.sku}`);
  await sandbox.overrideResponse({ path: 'cartagrregator', status: 500 });
  await button(t.add).click();
  await expect.poll(async () => (await checkout.loadCart()).quantities).toEqual([3]);
  await page.goBack();
  const notice = checkout.alertWith(t.something_went_wrong);
  await expect(notice).toBeVisible();
  await checkout.radio('Express').click();
  await expect(checkout.total).toContainText('192.00');
  await expect(notice).toBeVisible();
  await expect(complete).toBeDisabled();
  await sandbox.clearFaults();
  await button(t.try_again).click();
  await complete.click();
  await expect.poll(() => sandbox.orders()).toMatchObject([{ lines: [{ qty: 3 }] }]);
});

test("a guest's checkout waits without an error for delivery areas that take eight seconds to load", async ({
  page,
  sandbox,
}) => {
  await sandbox.overrideResponse({ path: 'address-locations', delay: 8000 });
  const { t, cash, complete } = await openCheckout(page, sandbox);
  const failure = page.getByText(t.something_went_wrong).filter({ visible: true });
  await expect(cash.or(failure)).toBeVisible();
  expect(await failure.count()).toBe(0);
  await cash.click();
  await expect(complete).toBeEnabled();
});

test('a guest can order after a customer has signed out while the delivery areas were loading', async ({
  page,
  sandbox,
}) => {
  await sandbox.overrideResponse({ path: 'address-locations', delay: 8000 });
  await openApp(page, { slices: await sandbox.signIn() });
  const t = texts.en;
  const inFront = { visible: true };
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter(inFront);
  const radio = (name: string | RegExp) => page.getByRole('radio', { name }).filter(inFront);
  await page.getByRole('tab', { name: t.myMirel }).click();
  await button(t.address_book).click();
  const isRequested = async () =>
    (await sandbox.requests()).some(({ path }) => path.includes('address-locations'));
  await expect.poll(isRequested).toBe(true);
  await page.goBack();
  await button(t.app_settings).click();
  await button(t.sign_out).click();
  await page.getByRole('alertdialog').getByRole('button', { name: t.sign_out }).click();

  await sendLink(page, `mirelZove://product?id=${showcase.plain.sku}`);
  await button(t.add).click();
  await page.goBack();
  await page.getByRole('tab', { name: t.basket }).click();
  await button(t.continue_to_checkout).click();
  await button(t.continue_as_guest).click();
  await button(t.add_you_adress).click();
  const guest = { name: 'Noor Saleh', email: noor };
  await typeAddress(page, { t, button, radio }, { language: 'en', street: 'Beach Road', ...guest });
  await radio('Cash on Delivery').click();
  await button(t.complete_purchase).click();
  await expect.poll(() => sandbox.orders()).toMatchObject([{ email: noor }]);
});

for (const [what, path] of [
  ['a checkout whose delivery areas failed to load', 'address-locations'],
  ['a checkout whose delivery methods failed to load', 'estimate-shipping-methods'],
]) {
  test(`${what} loads them again when the network returns`, async ({ page, sandbox, context }) => {
    await sandbox.overrideResponse({ path, status: 500 });
    const checkout = await openCheckout(page, sandbox);
    const failure = page.getByText(checkout.t.something_went_wrong).filter({ visible: true });
    await expect(failure).toBeVisible();
    await sandbox.clearFaults();
    await context.setOffline(true);
    await expect(failure).toBeHidden();
    await context.setOffline(false);
    await checkout.cash.click();
    await expect(checkout.complete).toBeEnabled();
    await expect(failure).toBeHidden();
  });
}

test('a guest who signs in on the way to the checkout reads that an older bag has a sold-out product, and goes back to the basket', async ({
  page,
  sandbox,
}) => {
  await sandbox.setOnlyAddress('are');
  await sandbox.fillCart(layla, [{ sku: showcase.soldOut.sku, qty: 1 }]);
  await openApp(page, { slices: await sandbox.guestBag(twoUnits) });
  const t = texts.en;
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
  await page.getByRole('tab', { name: t.basket }).click();
  await button(t.continue_to_checkout).click();
  await page.getByRole('textbox', { name: t.email, exact: true }).fill(layla);
  await page.getByRole('textbox', { name: t.password, exact: true }).fill(password);
  await page.keyboard.press('Enter');
  await page.getByRole('alertdialog').getByRole('button', { name: t.cancel }).click();
  await expect(button(t.complete_purchase)).toBeVisible();
  const notice = page.getByRole('alert').filter({ hasText: t.sorry_one_or_more_basket });
  await expect(notice.filter({ visible: true })).toBeVisible();
  await page.goBack();
  await expect(button(t.continue_to_checkout)).toBeVisible();
});
