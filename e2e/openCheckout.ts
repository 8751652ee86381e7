import { valuesAt } from 'brisalde/domain/addresses/form';
import { MARKET_CONFIG, type MarketCode } from 'brisalde/domain/markets';
import { showcase } from '../sandbox/catalogue/showcase';
import { locations } from '../sandbox/delivery/areas';
import { openApp, expect, layla, texts, type Page, type test } from './app';

export type Sandbox = Parameters<Parameters<typeof test>[2]>[0]['sandbox'];

export const noor = 'noor@example.com';
export const visa = '4242424242424242';
/** The bank of this card asks the shopper to confirm the payment on its own page. */
export const cardWithConfirmation = '4000000000003220';
export const securityCode = '737';
export const twoUnits = [{ sku: showcase.plain.sku, qty: 2 }];

/** What a guest of this market has typed on an earlier visit. */
function guestAddressIn(market: MarketCode) {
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
  phone?: 'android' | 'ios';
  /** Signed in as Layla. By default the shopper is a guest. */
  isCustomer?: boolean;
  /** The shopper has given no address yet. */
  isNew?: boolean;
  lines?: typeof twoUnits;
  /** The delivery area for which the customer has looked at products. */
  selectedDeliveryArea?: { location_id: number; parent_id: number; label: string };
}

/** Opens the app with a filled cart, and goes to the checkout. Returns the parts of the page. */
export async function openCheckout(
  page: Page,
  sandbox: Sandbox,
  {
    language = 'en',
    market = 'are',
    phone,
    isCustomer = false,
    isNew = false,
    lines = twoUnits,
    selectedDeliveryArea,
  }: Visit = {},
) {
  const t = texts[language];
  if (isCustomer && !isNew) await sandbox.setOnlyAddress(market);
  const { masked_quote_id: guest } = await sandbox.fillCart(isCustomer ? layla : undefined, lines, market);
  const slices = isCustomer
    ? { ...(await sandbox.signIn()), ProductDetailReducer: { selectedDeliveryArea } }
    : {
        ProductDetailReducer: { GuestCartIdData: { data: guest } },
        MyAccountReducer: { customerData: isNew ? {} : guestAddressIn(market) },
      };
  await openApp(page, { market, language, phone, slices });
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
    alertWith: (text: string) => page.getByRole('alert').filter({ hasText: text }).filter(inFront),
    loadCart: () => sandbox.cart(isCustomer ? undefined : guest),
  };
}

export async function typeCard(page: Page, number: string) {
  const inFront = { visible: true };
  await page.getByTestId('brsd_korcardinput_number').filter(inFront).fill(number);
  await page.getByTestId('brsd_korcardinput_expiry').filter(inFront).pressSequentially('1240');
  await page.getByTestId('brsd_korcardinput_cvv').filter(inFront).fill(securityCode);
}

/** Expects exactly one order, with the total that the page has shown. */
export async function expectOrder(
  sandbox: Sandbox,
  total: string | null,
  email: string,
  payment = 'cashondelivery',
) {
  await expect.poll(() => sandbox.orders()).toHaveLength(1);
  const [order] = await sandbox.orders();
  expect(order).toMatchObject({ email, payment, lines: twoUnits });
  const [said = ''] = total?.match(/\d[\d,]*\.?\d*/) ?? [];
  expect(Number(said.replaceAll(',', ''))).toBeCloseTo(order.total, 3);
}

const buttonNames = { Pay: /^(Pay|ادفع)$/, Decline: /^(Decline|ارفض)$/ };

/** The payment page in front. Pages that the shopper has left stay loaded, but are hidden. */
export const paymentPage = (page: Page) =>
  page.locator('iframe[sandbox*=forms]').filter({ visible: true }).contentFrame();
export const pressOnPaymentPage = (page: Page, name: keyof typeof buttonNames) =>
  paymentPage(page).getByRole('button', { name: buttonNames[name] }).click();
