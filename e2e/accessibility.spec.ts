import { showcase } from '../sandbox/catalogue/showcase';
import type { RouteName } from 'brisalde/domain/routes';
import {
  openApp,
  expect,
  sendLink,
  layla,
  pauseBetweenPresses,
  openRoute,
  test,
  texts,
  type Page,
  type Sandbox,
} from './app';
import { openCheckout } from './openCheckout';

const AXE = require.resolve('axe-core/axe.min.js');

/** What this test uses of axe-core. */
interface Axe {
  run(options: object): Promise<{ violations: { id: string; nodes: { html: string }[] }[] }>;
}

/** Resolves once the page has stayed unchanged for a moment. */
const whenUnchanged = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<void>((resolve) => {
        let timer = setTimeout(resolve, 400);
        new MutationObserver(() => {
          clearTimeout(timer);
          timer = setTimeout(resolve, 400);
        }).observe(document, { childList: true, subtree: true, characterData: true });
      }),
  );

/**
 * Runs in the page. Presses 21 pixels beside the middle of each control, on all four sides. Returns the controls that
 * don't receive these presses, unless another control does.
 */
function findSmallControls() {
  const pressables = 'button:enabled, [tabindex="0"]';
  const presses: (Element | null)[] = [];
  const note = (event: Event) => {
    presses.push((event.target as Element).closest(`${pressables}, input, textarea, [aria-disabled]`));
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  document.addEventListener('click', note, true);
  const faults = [...document.querySelectorAll(pressables)].filter((part) => {
    const { x, y, width, height } = part.getBoundingClientRect();
    const [middle, centre] = [x + width / 2, y + height / 2];
    if (!part.contains(document.elementFromPoint(middle, centre))) return false;
    return [
      [-21, 0],
      [21, 0],
      [0, -21],
      [0, 21],
    ].some(([right, down]) => {
      const [clientX, clientY] = [middle + right, centre + down];
      const hit = document.elementFromPoint(clientX, clientY);
      const isInside = Math.abs(right) < width / 2 && Math.abs(down) < height / 2;
      if (!hit || (isInside && !part.contains(hit))) return false; // something covers it there
      const press = { bubbles: true, cancelable: true, detail: 1, clientX, clientY };
      hit.dispatchEvent(new PointerEvent('pointerdown', press));
      hit.dispatchEvent(new MouseEvent('click', press));
      const pressed = presses.pop();
      return !pressed || (pressed !== part && pressed.contains(part));
    });
  });
  document.removeEventListener('click', note, true);
  return faults.map(({ outerHTML }) => outerHTML.slice(0, 300));
}

/** Collects what axe-core objects to on each screen, and what is hard to press, so that one run shows all of it. */
function examination(page: Page) {
  const faults: string[] = [];
  const examination = {
    faults,
    /** Opens these screens one after the other. */
    async examineRoutes(sandbox: Sandbox, routes: RouteName[]) {
      for (const route of routes) {
        await openRoute(page, route);
        await sandbox.expectRoute(route);
        await examination.examine(route);
        await page.goBack();
      }
    },
    async examine(screen: string) {
      await whenUnchanged(page);
      if (!(await page.evaluate(() => 'axe' in window))) await page.addScriptTag({ path: AXE });
      const { violations } = await page.evaluate(() =>
        (window as unknown as { axe: Axe }).axe.run({
          // The contrast isn't checked, because the design prescribes the colours.
          rules: { 'color-contrast': { enabled: false }, 'target-size': { enabled: true } },
        }),
      );
      for (const { id, nodes } of violations) faults.push(`${screen}: ${id}: ${nodes[0].html}`);
      for (const html of await page.evaluate(findSmallControls)) faults.push(`${screen}: too small: ${html}`);
    },
  };
  return examination;
}

for (const language of ['en', 'ar'] as const) {
  const t = texts[language];
  const inFront = { visible: true };

  test(`the screens from the first start to a product page pass the accessibility checks: "${language}"`, async ({
    page,
  }) => {
    const { faults, examine } = examination(page);
    const button = (name: string) => page.getByRole('button', { name, exact: true }).filter(inFront);
    await page.addInitScript(() => {
      // Frames with foreign HTML have no storage.
      if (self === top) localStorage.phone ??= JSON.stringify({ notifications: false });
    });
    await page.goto('/?phone=ios');
    await page.getByRole('radio', { name: language === 'en' ? 'English' : 'العربية' }).click();
    await examine('SelectionPage');
    await page.getByRole('radio').nth(2).click();
    await button(t.save).click();
    await button(t.skip).waitFor();
    await examine('Onboarding');
    await button(t.skip).click();
    await pauseBetweenPresses(page);
    await page.getByRole('link', { name: t.privacy_policy }).click();
    await examine('AppTracking');
    await page.getByRole('button', { name: t.cancel }).last().click();
    await button(t.continue_button).click();
    await page.getByRole('alertdialog').getByRole('button').first().click();
    await page.getByTestId('brsd_herobanner_component').first().waitFor();
    await examine('Discover');

    await sendLink(page, 'mirelZove://listing?id=1201');
    await page.getByTestId('brsd_product_title0').filter(inFront).waitFor();
    await examine('ProductListPage');
    await page.getByTestId('brsd_TouchableOpacity_testID').filter(inFront).click();
    await page.getByRole('button', { name: t.sort_by_key }).filter(inFront).waitFor();
    await examine('PLPFilter');
    await page.goBack();
    await sendLink(page, `mirelZove://product?id=${showcase.shades.sku}`);
    await page.getByRole('heading').filter(inFront).first().waitFor();
    await examine('ProductDetailsPage');
    expect(faults).toEqual([]);
  });

  test(`the screens for search, reviews, stores and appointments pass the accessibility checks: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    test.slow();
    const { faults, examine, examineRoutes } = examination(page);
    const press = (name: string) => page.getByRole('button', { name }).filter(inFront).first().click();
    const pick = async (name: string) => {
      await press(`${name} ${t.please_select}`);
      await examine(name);
      await page.getByRole('dialog').getByRole('radio').first().click();
    };
    await page.context().grantPermissions(['geolocation']);
    await page.context().setGeolocation({ latitude: 25.2048, longitude: 55.2708 });
    await openApp(page, { language, slices: await sandbox.signIn() });
    type Step = [string, () => Promise<unknown>];
    const searchSteps: Step[] = [
      ['the search', () => press(t.search_products)],
      ['its suggestions', () => page.getByRole('searchbox').fill('mirel')],
      ['SearchListPage', () => page.keyboard.press('Enter')],
      ['a department', () => sendLink(page, 'mirelZove://listing?id=1037')],
      ['a product', () => sendLink(page, `mirelZove://product?id=${showcase.reviewed.sku}`)],
      ['its reviews', () => page.getByTestId('brsd_pdp_reviews').filter(inFront).getByRole('button').click()],
      ['the form for a review', () => press(t.write_a_review)],
      ['the reviews again', () => page.goBack()],
      ['the product again', () => page.goBack()],
      ['the department again', () => page.goBack()],
    ];
    for (const [name, take] of searchSteps) {
      await take();
      await examine(name);
    }
    await examineRoutes(sandbox, [
      'Favorites',
      'FindStorePage',
      'Myaccount', // This page loads the loyalty card that the next ones show.
      'KorOrviMyOrviPage',
      'MyAccountLearnMorePage',
      'ContactUsPage',
      'FaqPage',
      'ReturnsRefunds',
      'ShopByBrands',
    ]);
    const bookingSteps: Step[] = [
      ['the programmes', () => openRoute(page, 'BookAnAppoinment')],
      ['the kinds of appointments', () => page.getByRole('radio').filter(inFront).first().click()],
      ['an appointment', () => pick(t.select_appointment_type)],
      ['for somebody', () => pick(t.appointment_person_count)],
      ['the stores', () => press(t.continue_button)],
    ];
    for (const [name, take] of bookingSteps) {
      await take();
      await examine(name);
    }
    expect(faults).toEqual([]);
  });

  test(`the screens for basket, checkout, account and orders pass the accessibility checks: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    test.slow();
    const { faults, examine, examineRoutes } = examination(page);
    await sandbox.setOnlyAddress('are');
    await sandbox.fillCart(layla);
    await openApp(page, { language, slices: await sandbox.signIn() });
    await page.getByRole('tab', { name: t.basket }).click();
    await page.getByRole('listitem').filter(inFront).first().waitFor();
    await examine('Basket');

    await examineRoutes(sandbox, [
      'SinglePageCheckout',
      'AddAddress',
      'AddrerssBook',
      'CheckAreaAvailabilityPage',
      'ForgotPassword',
      'Register',
      'Login',
      'ChangePassword',
      'MyAppointments',
      'MyDetailsPage',
      'MyOrders',
      'MyReviews',
      'PaymentCards',
      'Settings',
      'ErrorPage',
      'BookAnAppoinment',
    ]);
    expect(faults).toEqual([]);
  });
}

test('Tab leads from a valid e-mail address to the password', async ({ page }) => {
  await openApp(page, {});
  await openRoute(page, 'Login');
  await page.getByTestId('bsrd_kbml_login_email').fill(layla);
  await page.keyboard.press('Tab');
  await expect(page.getByTestId('bsrd_kbml_login_password')).toBeFocused();
});

test('a browser, too, has its screen reader say why a new password is refused', async ({ page }) => {
  await openApp(page, {});
  await openRoute(page, 'Register');
  await page.getByTestId('register_Password').fill('short');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('alert')).toHaveText(texts.en.the_password_is_too_short);
});

test('the Enter key opens a product and focuses its heading, and going back focuses its tile', async ({
  page,
  sandbox,
}) => {
  await openApp(page, { link: 'mirelZove://listing?id=1201' });
  const tile = page.getByRole('link').filter({ has: page.getByTestId('brsd_product_title1') });
  await tile.press('Enter');
  await sandbox.expectRoute('ProductDetailsPage');
  const heading = page.getByRole('heading').filter({ visible: true }).first();
  await expect(heading).toBeFocused();
  await expect(page).toHaveTitle(`${await heading.textContent()} – Mirel`);
  await page.goBack();
  await sandbox.expectRoute('ProductListPage');
  await expect(tile).toBeFocused();
  await expect(page).toHaveTitle('Everything we sell – Mirel');
});

test('after scrolling, the Tab key leads through a long list in the order of its products', async ({
  page,
}) => {
  await openApp(page, { link: 'mirelZove://listing?id=1201' });
  const product = (index: number) =>
    page.getByRole('link').filter({ has: page.getByTestId(`brsd_product_title${index}`) });
  await product(0).waitFor();
  await page.mouse.move(195, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 400);
    await expect(product(30)).toBeInViewport({ timeout: 200 });
  }).toPass({ intervals: [0] });
  await product(30).focus();
  const titles: string[] = [];
  while (titles.length < 20) {
    await page.keyboard.press('Tab');
    const title = page.locator(':focus [data-testid^=brsd_product_title]');
    if (await title.count()) titles.push((await title.getAttribute('data-testid'))!);
  }
  expect(titles).toEqual(titles.map((_, index) => `brsd_product_title${index + 31}`));
});

test("the bar at the bottom of the checkout doesn't cover the payment method that has the focus", async ({
  page,
  sandbox,
}) => {
  const { radio, complete } = await openCheckout(page, sandbox);
  await complete.waitFor();
  const bar = (await page.getByTestId('brsd_korfloatingbuttonbag_total_text').boundingBox())!;
  for (const method of await radio(/./).all()) {
    await method.focus();
    const { y, height } = (await method.boundingBox())!;
    expect(y + height).toBeLessThanOrEqual(bar.y);
  }
});

test('the banners stop turning while one of them has the focus', async ({ page }) => {
  await page.clock.install();
  await openApp(page, {});
  const banners = page.getByTestId('brsd_herobanner_component').first().getByRole('link');
  const banner = banners.first();
  await banner.waitFor();
  await page.keyboard.press('Tab');
  await banner.focus();
  await page.clock.runFor(30_000);
  await expect(banner).toBeFocused();
  await expect(banner).toBeInViewport({ ratio: 0.9 });
});

/** Doubles the size of all text, as the phone's setting does. */
function enlargeText() {
  const { insertRule } = CSSStyleSheet.prototype;
  CSSStyleSheet.prototype.insertRule = function (rule, index) {
    const double = (_: string, name: string, size: string) => `${name}:${Number(size) * 2}px`;
    return insertRule.call(this, rule.replace(/(font-size|line-height):\s*([\d.]+)px/g, double), index);
  };
}

/** The texts that are cut off by a view around them. Views outside the scrolling one don't count. */
function findCutOffTexts() {
  const isInside = (text: Element) => {
    const { top, bottom } = text.getBoundingClientRect();
    for (let view = text.parentElement; view; view = view.parentElement) {
      if (/auto|scroll/.test(getComputedStyle(view).overflowY)) return true;
      const frame = view.getBoundingClientRect();
      if (top < frame.top - 1 || bottom > frame.bottom + 1) return false;
    }
    return true;
  };
  return [...document.querySelectorAll('[dir=auto]')]
    .filter((text) => text.checkVisibility() && !text.closest('[role=tablist]') && !isInside(text))
    .map(({ textContent }) => textContent);
}

for (const language of ['en', 'ar'] as const) {
  test(`text isn't cut off when the phone's font size is doubled: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    await page.addInitScript(enlargeText);
    await openApp(page, { language, link: 'mirelZove://listing?id=1201' });
    await expect(page.getByTestId('brsd_toggle_grid')).toBeInViewport({ ratio: 1 });
    for (const screen of ['Settings', 'Login', 'Onboarding'] as const) {
      await openRoute(page, screen);
      await sandbox.expectRoute(screen);
      await whenUnchanged(page);
      expect(await page.evaluate(findCutOffTexts), screen).toEqual([]);
      if (screen !== 'Onboarding') await page.goBack();
    }
  });
}
