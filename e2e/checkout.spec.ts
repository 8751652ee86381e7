import { MARKET_CODES } from 'brisalde/domain/markets';
import { locations } from '../sandbox/delivery/areas';
import { expect, layla, look, test } from './app';
import { bag, noor, openCheckout, type Sandbox } from './openCheckout';

/** Exactly one order, for what the page has said. */
async function isOrdered(sandbox: Sandbox, total: string | null, email: string) {
  await expect.poll(() => sandbox.orders()).toHaveLength(1);
  const [order] = await sandbox.orders();
  expect(order).toMatchObject({ email, payment: 'cashondelivery', lines: [bag[0]] });
  expect(Number(total?.replace(/[^\d.]/g, ''))).toBeCloseTo(order.total, 3);
}

for (const market of MARKET_CODES) {
  for (const isCustomer of [false, true]) {
    test(`${isCustomer ? 'a customer' : 'a guest'} in ${market} pays at the door`, async ({
      page,
      sandbox,
    }) => {
      const checkout = await openCheckout(page, sandbox, { market, isCustomer });
      await checkout.cash.click();
      await expect(checkout.complete).toBeEnabled();
      const total = await checkout.total.textContent();
      await checkout.complete.dblclick();
      await isOrdered(sandbox, total, isCustomer ? layla : noor);
      await expect(page.getByText(checkout.t.thanks_shopping)).toBeVisible();
    });
  }
}

const homes = { en: ['Dubai', 'Jumeirah'], ar: ['دبي', 'جميرا'] };

for (const [language, isCustomer] of [
  ['en', false],
  ['ar', true],
] as const) {
  test(`a first order, from the bag to its confirmation: "${language}"`, async ({ page, sandbox }) => {
    const checkout = await openCheckout(page, sandbox, { language, isCustomer, isNew: true });
    const { t, button } = checkout;
    await expect(checkout.complete).toBeDisabled();
    await button(t.add_you_adress).click();
    for (const [place, name] of [
      [t.city, homes[language][0]],
      [t.area, homes[language][1]],
    ]) {
      await page.getByRole('button', { name: new RegExp(`^${place} `) }).click();
      await checkout.radio(name).first().click();
      await look(page);
    }
    const typed = {
      ...{ [t.street]: 'Beach Road', [t.building]: '12', [t.mobile_number]: '501234567' },
      ...(!isCustomer && { [t.full_name]: 'Noor Saleh', [t.email]: noor }),
    };
    for (const [name, text] of Object.entries(typed)) {
      await page.getByRole('textbox', { name, exact: true }).fill(text);
    }
    await button(t.save).click();
    await expect(page.getByText(`${homes[language].join(', ')}, Beach Road, 12`)).toBeVisible();

    await checkout.cash.click();
    await expect(checkout.complete).toBeEnabled();
    const total = await checkout.total.textContent();
    await checkout.complete.click();
    await isOrdered(sandbox, total, isCustomer ? layla : noor);
    await expect(page.getByText(t.thanks_shopping)).toBeVisible();

    const steps = [
      'begin_checkout',
      'add_shipping_info',
      'payment_method_selected',
      'add_payment_info',
      'purchase',
    ];
    const told = async () => {
      const events = (await sandbox.events()).map(({ data }) => (data as { event?: string }).event ?? '');
      return [...new Set(events.filter((event) => steps.includes(event)))];
    };
    await expect.poll(told).toEqual(steps);
  });

  test(`a refused order leaves the whole bag, and can be tried again: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const checkout = await openCheckout(page, sandbox, { language, isCustomer });
    await checkout.cash.click();
    await expect(checkout.complete).toBeEnabled();
    await sandbox.fault({ path: 'order$', status: 400, body: { message: 'Not today.' }, times: 1 });
    await checkout.complete.click();
    await expect(checkout.says('Not today.')).toBeVisible();
    expect(await sandbox.orders()).toEqual([]);
    expect((await checkout.atShop()).held).toEqual([2]);

    await expect(checkout.complete).toBeEnabled();
    const total = await checkout.total.textContent();
    await checkout.complete.click();
    await isOrdered(sandbox, total, isCustomer ? layla : noor);
  });
}

test('what the shop has not accepted is said, and not ordered', async ({ page, sandbox }) => {
  const checkout = await openCheckout(page, sandbox);
  await checkout.cash.click();
  await expect(checkout.complete).toBeEnabled();
  await sandbox.fault({ path: 'shipping-information', status: 500, times: 1 });
  await checkout.radio('Express').click();
  await expect(checkout.says(checkout.t.something_went_wrong)).toBeVisible();
  await expect(checkout.complete).toBeDisabled();
  await checkout.button(checkout.t.try_again).click();
  await expect(checkout.complete).toBeEnabled();
  await expect(checkout.total).toContainText('143.00');
});

for (const isCustomer of [true, false]) {
  test(`${isCustomer ? 'a customer' : 'a guest'} who leaves while the order is on its way finds it in place of the bag`, async ({
    page,
    sandbox,
  }) => {
    const checkout = await openCheckout(page, sandbox, { isCustomer });
    const { t } = checkout;
    await checkout.cash.click();
    await expect(checkout.complete).toBeEnabled();
    await sandbox.fault({ path: 'order$', method: 'PUT', delay: 3000 });
    await checkout.complete.click();
    const asked = async () => (await sandbox.requests()).filter(({ path }) => path.endsWith('/order'));
    await expect.poll(asked).toHaveLength(1);
    await page.reload();
    await expect.poll(() => sandbox.orders()).toHaveLength(1);
    await page.getByRole('tab', { name: t.basket }).click();
    await expect(page.getByText(isCustomer ? t.thanks_shopping : t.order_look_for_email)).toBeVisible();
    expect(await sandbox.orders()).toHaveLength(1);
  });
}

test('who has looked at products for another area is asked which one is meant', async ({ page, sandbox }) => {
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

for (const [language, isCustomer] of [
  ['en', false],
  ['ar', true],
] as const) {
  test(`the bill goes to an address of its own: "${language}"`, async ({ page, sandbox }) => {
    const checkout = await openCheckout(page, sandbox, { language, isCustomer });
    const { t, button, radio } = checkout;
    const answer = (name: string) => page.getByRole('radio', { name, exact: true }).filter({ visible: true });
    await radio({ en: 'Credit Card', ar: 'بطاقة ائتمان' }[language]).click();
    await expect(answer(t.YES_Billing)).toBeChecked();
    await answer(t.NO_Billing).click();
    await button(t.add_you_adress).click();
    for (const [place, name] of [
      [t.city, homes[language][0]],
      [t.area, homes[language][1]],
    ]) {
      await page.getByRole('button', { name: new RegExp(`^${place} `) }).click();
      await radio(name).first().click();
      await look(page);
    }
    const typed = {
      ...{ [t.street]: 'Palm Road', [t.building]: '7', [t.mobile_number]: '501234567' },
      ...{ [t.full_name]: 'Mona Saleh', ...(!isCustomer && { [t.email]: noor }) },
    };
    for (const [name, text] of Object.entries(typed)) {
      await page.getByRole('textbox', { name, exact: true }).fill(text);
    }
    await button(t.save).click();
    await expect(page.getByText('Mona Saleh')).toBeVisible();
    await expect(answer(t.NO_Billing)).toBeChecked();

    await checkout.cash.click();
    await expect(checkout.complete).toBeEnabled();
    await checkout.complete.click();
    await expect
      .poll(() => sandbox.orders())
      .toMatchObject([
        { address: { firstname: isCustomer ? 'Layla' : 'Noor' }, billing: { firstname: 'Mona' } },
      ]);
  });
}
