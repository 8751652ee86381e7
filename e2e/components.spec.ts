import { expect, test, texts } from './app';

const PRESSABLE = 'button, a, [role="link"], [role="switch"], [role="radio"], [tabindex="0"]';

/** The faults of the components in the gallery. */
function faultsOf(specimens: Element[], { pressable, isArabic }: { pressable: string; isArabic: boolean }) {
  const names = /Mirel|Apple( Pay)?|Q-PAY|Aramex|wifi/g;
  return specimens.flatMap((specimen) => {
    const component = specimen.previousElementSibling?.textContent;
    const isBilingual = component === 'KorGenericError: maintenance';
    const text = (specimen as HTMLElement).innerText.replace(names, '');
    const elements = [...specimen.querySelectorAll('*')];
    const carousels = elements.filter((element) => getComputedStyle(element).overflowX === 'auto');
    const parts = elements
      .filter((element) => !carousels.some((row) => row !== element && row.contains(element)))
      .map((element) => element.getBoundingClientRect());
    const controls = [...specimen.querySelectorAll<HTMLElement>(pressable)];
    const faults = {
      'a value instead of a text': /undefined|null|NaN|\[object|%\{/.test(text),
      'no translation': isArabic && !isBilingual && /[a-z]{3}/i.test(text),
      'a part outside the page': parts.some(({ left, right }) => left < -1 || right > innerWidth + 1),
      'a control without a name': controls.some(
        (control) => !(control.ariaLabel ?? control.innerText).trim(),
      ),
    };
    return Object.entries(faults).flatMap(([fault, isThere]) => (isThere ? `${component} has ${fault}` : []));
  });
}

/** Four tests share the controls in each language: on a busy machine, pressing all of them takes longer than a test may. */
const shares = ['en', 'ar'].flatMap((language) => [1, 2, 3, 4].map((share) => ({ language, share })));

for (const { language, share } of shares) {
  test(`in "${language}" no component has missing texts, parts outside the page, unnamed controls or errors when pressed (${share} of 4)`, async ({
    page,
  }) => {
    test.slow(); // There are many of them.
    const errors: string[] = [];
    page.on(
      'console',
      (message) => message.type() === 'error' && errors.push(`${message.text()} ${message.location().url}`),
    );
    page.on('pageerror', (error) => errors.push(error.message));
    await page.addInitScript((stored) => {
      if (self === top) localStorage.setItem('language', stored); // Frames with foreign HTML have no storage.
    }, language);
    await page.goto('/components');

    const specimens = page.getByTestId('specimen');
    await expect(specimens.first()).toBeVisible();
    const isArabic = language === 'ar';
    expect(await specimens.evaluateAll(faultsOf, { pressable: PRESSABLE, isArabic })).toEqual([]);

    const controls = await specimens.locator(PRESSABLE).all();
    // From the last to the first, because some disappear when they are pressed.
    for (const control of controls.filter((_, place) => place % 4 === share - 1).reverse()) {
      await control.press('Enter');
      // Some sheets load their code first, and open after the key was pressed.
      await expect(async () => {
        await page.keyboard.press('Escape');
        await expect(page.getByRole('dialog')).toBeHidden({ timeout: 500 });
      }).toPass();
    }
    expect(errors).toEqual([]);
  });
}

for (const language of ['en', 'ar']) {
  test(`without the brand's settings no component shows the brand's name in "${language}"`, async ({
    page,
  }) => {
    await page.addInitScript((stored) => {
      if (self === top) localStorage.setItem('language', stored);
    }, language);
    await page.goto('/components?brand=none');
    const specimens = page.getByTestId('specimen');
    await expect(specimens.first()).toBeVisible();
    await expect(specimens.filter({ hasText: /Mirel|ميريل/i })).toHaveCount(0);
  });
}

test('a long text is cut off until "Show More" is pressed, and again after "Show Less"', async ({ page }) => {
  await page.goto('/components');
  const text = page.getByTestId('brsd_korexpandtext_title_text').first();
  const isCut = async () => {
    const [whole, shown] = await Promise.all([text.boundingBox(), text.locator('..').boundingBox()]);
    return whole!.height > shown!.height + 1;
  };
  expect(await isCut()).toBe(true);
  await page.getByText('Show More').click();
  expect(await isCut()).toBe(false);
  await page.getByText('Show Less').click();
  expect(await isCut()).toBe(true);
});

test("the shopper's saved size is preselected in a list, and stays deselected once it was removed", async ({
  page,
}) => {
  await page.goto('/components?page=SLPResultsV2 with sizes');
  const size = page.getByRole('checkbox', { name: '50 ml' });
  await expect(size).toBeChecked();
  await size.click();
  await expect(size).not.toBeChecked();
  await page.getByTestId('brsd_toggle_list').click(); // The sizes are drawn anew.
  await expect(size).not.toBeChecked();
});

test('the categories above a list disappear when it is scrolled down, and return when it is scrolled up', async ({
  page,
}) => {
  await page.goto('/components?page=SLPResultsV2');
  const lips = page.getByRole('radio', { name: 'Lips' });
  await expect(lips).toBeInViewport();
  await page.mouse.move(195, 600);
  await page.mouse.wheel(0, 1800);
  await expect(lips).not.toBeInViewport();
  await page.mouse.wheel(0, -300);
  await lips.last().click();
  await expect(lips).toBeChecked();
});

test("a switch changes when it is pressed, but one for a phone's permission shows what the phone allows", async ({
  page,
}) => {
  await page.goto('/components');
  const switchNamed = (name: string) => page.getByRole('switch', { name, exact: true }).first();
  const own = switchNamed(texts.en.is_appointment_for_you);
  const ofThePhone = switchNamed(texts.en.news_update);
  await own.click();
  await ofThePhone.click();
  await expect(page.getByText('Toggled true')).toBeVisible();
  await expect(own).toBeChecked();
  await expect(ofThePhone).not.toBeChecked();
});

test('a grey button is marked as disabled for screen readers, and still reports a press', async ({
  page,
}) => {
  await page.goto('/components');
  const button = page.getByRole('button', { name: 'Update password', disabled: true }).first();
  await button.click({ force: true });
  await expect(page.getByText('Pressed')).toBeVisible();
});
