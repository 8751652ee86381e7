import { valuesAt } from 'brisalde/domain/addresses/form';
import { MARKET_CODES, MARKET_CONFIG, type MarketCode } from 'brisalde/domain/markets';
import { showcase } from '../sandbox/catalogue/showcase';
import { locations } from '../sandbox/delivery/areas';
import { comeBack, expect, layla, look, test, texts, type Page } from './app';

type Sandbox = Parameters<Parameters<typeof test>[2]>[0]['sandbox'];

const noor = 'noor@example.com';
const bag = [{ sku: showcase.plain.sku, qty: 2 }];

/** What a guest of this market has typed on an earlier visit. */
function typedIn(market: MarketCode) {
  const { alpha2 } = MARKET_CONFIG[market].code;
  const area = locations[market].find(({ parent, sameDay, isActive }) => parent && sameDay && isActive)!;
  return {
    ...{ street: '5', block: '5', building: '5', floor: '5', landmark: 'Park', road_number: '5' },
    ...valuesAt({ location_id: `${area.id}`, parent_id: `${area.parent}` }, alpha2),
    full_name: 'Noor Saleh',
    email: noor,
    mobile_number: '501234567890'.slice(0, MARKET_CONFIG[market].mobileNumLength),
  };
}

interface Visit {
  language?: 'en' | 'ar';
  market?: MarketCode;
  /** Else a guest. */
  isCustomer?: boolean;
  /** Has given no address yet. */
  isNew?: boolean;
}

/** Goes from the bag to the checkout. */
async function openCheckout(
  page: Page,
  sandbox: Sandbox,
  { language = 'en', market = 'are', isCustomer = false, isNew = false }: Visit = {},
) {
  const t = texts[language];
  if (isCustomer && !isNew) await sandbox.moveIn(market);
  const { masked_quote_id: guest } = await sandbox.fillCart(isCustomer ? layla : undefined, bag, market);
  const slices = isCustomer
    ? await sandbox.signIn()
    : {
        ProductDetailReducer: { GuestCartIdData: { data: guest } },
        MyAccountReducer: { customerData: isNew ? {} : typedIn(market) },
      };
  await comeBack(page, { market, language, slices });
  const inFront = { visible: true };
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter(inFront);
  const radio = (name: string | RegExp) => page.getByRole('radio', { name }).filter(inFront);
  await page.getByRole('tab', { name: t.basket }).click();
  await button(t.continue_to_checkout).click();
  if (!isCustomer) await button(t.continue_as_guest).click();
  return {
    t,
    button,
    radio,
    complete: button(t.complete_purchase),
    cash: radio(language === 'en' ? 'Cash on Delivery' : 'الدفع عند الاستلام'),
    total: page.getByTestId('brsd_korfloatingbuttonbag_totalvalue_text').filter(inFront),
    says: (text: string) => page.getByRole('alert').filter({ hasText: text }).filter(inFront),
    atShop: () => sandbox.cart(isCustomer ? undefined : guest),
  };
}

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
      await checkout.complete.click();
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
