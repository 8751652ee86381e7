import { productBySku, products } from '../sandbox/catalogue';
import { showcase } from '../sandbox/catalogue/showcase';
import { locations } from '../sandbox/delivery/areas';
import { openApp, expect, pauseBetweenPresses, sendLink, test, texts, type Page } from './app';

type Language = 'en' | 'ar';

const open = (page: Page, { sku }: { sku: string }, more: Parameters<typeof openApp>[1] = {}) =>
  openApp(page, { ...more, link: `mirelZove://product?id=${sku}` });

/** The parts of the product page in front. Other product pages can be open below it. */
function front(page: Page, language: Language = 'en') {
  const t = texts[language];
  const seen = (id: string) => page.getByTestId(id).filter({ visible: true });
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
  return {
    title: seen('ProductName'),
    price: seen('ProductPrice'),
    count: seen('brsd_korcounter_quantity'),
    badge: seen('brsd_korprimaryheader_quantity_text'),
    add: button(t.add),
    oneMore: button(t.one_more),
    back: button(t.go_back),
    text: (text: string) => page.getByText(text, { exact: true }).filter({ visible: true }),
  };
}
const alert = (page: Page, name: string) => page.getByRole('alertdialog', { name });

const { shades, plain, limited, limitedShades, lastFew, soldOut, discontinued, withGift } = showcase;

for (const language of ['en', 'ar'] as const) {
  test(`a product page shows the data of its tile at once, and back returns from linked products: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const { title, price, badge, add, oneMore, back, text } = front(page, language);
    const hero = page.getByTestId('brsd_herobanner_component').filter({ visible: true });
    await openApp(page, { language });
    await sandbox.overrideResponse({ path: 'product-exclude-linked', delay: 5000, times: 1 });
    const tile = page.getByTestId('brsd_products_component').getByRole('link').first();
    const name = (await tile.innerText()).trim();
    await tile.click();
    // The data of the tile is shown at once, while the shop's response is still delayed.
    await expect(title).toHaveText(name);
    await expect(price).toBeVisible();
    await expect(add).toBeHidden();
    const picture = await page
      .getByTestId('brsd_pdp_imagecarousel_text')
      .locator('img')
      .first()
      .elementHandle();

    await oneMore.click();
    await add.click();
    await expect(badge).toHaveText('2');
    expect(await picture!.evaluate((element) => element.isConnected), 'the picture stays').toBe(true);

    const row = text({ en: 'Complete your routine', ar: 'أكمل روتينك' }[language]);
    await row.scrollIntoViewIfNeeded();
    const linked = page
      .getByRole('link')
      .filter({ visible: true, has: page.locator('img') })
      .last();
    await linked.click();
    await expect(title).not.toHaveText(name);
    await expect(badge).toHaveText('2');
    await back.click();
    await expect(linked).toBeInViewport();
    await pauseBetweenPresses(page);
    await linked.click();
    await expect(title).not.toHaveText(name);
    await pauseBetweenPresses(page);
    await page.goBack(); // The phone's back button closes all linked products at once.
    await expect(hero).toBeVisible();
    await tile.click();
    await expect(title).toHaveText(name);
    await pauseBetweenPresses(page);
    await back.click();
    await expect(hero).toBeVisible();
  });

  test(`a chosen shade shows its own pictures and is added to the basket: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const { add, badge } = front(page, language);
    const shade = shades.variants[2];
    await open(page, shades, { language });
    await page.getByRole('radio', { name: shade.label[language], exact: true }).click();
    await expect(page.locator(`img[src*="${shade.sku}"]`).first()).toBeVisible();
    await expect(page.getByText(shade.sku)).toBeVisible();
    await add.click();
    await expect(badge).toHaveText('1');
    expect(await sandbox.requests()).toContainEqual(
      expect.objectContaining({ body: { cart_item: expect.objectContaining({ sku: shade.sku, qty: 1 }) } }),
    );
  });
}

test('no more units can be added than the purchase limit of a product allows', async ({ page }) => {
  const { count, add, oneMore, badge, text } = front(page);
  const limit = limited.saleLimit;
  await open(page, limited);
  for (let more = 1; more < limit; more++) await oneMore.click();
  await expect(count).toHaveText(`${limit}`);
  await expect(oneMore).toBeDisabled();
  await expect(text(texts.en.purchase_limit)).toBeVisible();
  await add.click();
  await expect(badge).toHaveText(`${limit}`);
  await expect(add).toBeDisabled();
  await expect(count).toHaveText('1');
});

test('a shade that is refused because of a limit for all shades is disabled, and another can be tried', async ({
  page,
}) => {
  const { add, oneMore, badge } = front(page);
  const [, other, third] = limitedShades.variants;
  const refusal = alert(page, texts.en.purchase_limit_cart);
  await open(page, limitedShades);
  await oneMore.click();
  await add.click();
  await expect(badge).toHaveText('2');
  await page.getByRole('radio', { name: other.label.en, exact: true }).click();
  await add.click();
  await refusal.getByRole('button').click();
  await expect(refusal).toBeHidden();
  await expect(add).toBeDisabled();
  await expect(badge).toHaveText('2');
  await page.getByRole('radio', { name: third.label.en, exact: true }).click();
  await expect(add).toBeEnabled();
});

test('a product page says if a product is sold out or discontinued, and limits the units to the stock', async ({
  page,
  sandbox,
}) => {
  const { add, oneMore, text } = front(page);
  await open(page, soldOut);
  await expect(text(texts.en.out_of_stock)).toBeVisible();
  await expect(add).toBeDisabled();
  await expect(oneMore).toBeDisabled();
  await add.dispatchEvent('click');

  // A link opens another product above the open one.
  const show = (sku: string) =>
    page.evaluate(
      (detail) => dispatchEvent(new CustomEvent('applink', { detail })),
      `mirelZove://product?id=${sku}`,
    );
  await show(discontinued.sku);
  await expect(text(texts.en.product_temp_notvaliable)).toBeVisible();
  await expect(add).toBeHidden();
  await show(lastFew.sku);
  await oneMore.click();
  await expect(oneMore).toBeDisabled();
  await expect(add).toBeEnabled();
  expect((await sandbox.requests()).filter(({ path }) => path.includes('guest-carts'))).toEqual([]);
});

test('pressing a free gift opens a sheet that shows it', async ({ page }) => {
  const gift = withGift.promotion?.kind === 'gift' && productBySku(withGift.promotion.gift);
  if (!gift) throw new Error('The gift is gone');
  await open(page, withGift);
  await page.getByRole('button', { name: gift.title.en }).click();
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByTestId('ProductName')).toHaveText(gift.title.en);
  await sheet.getByRole('button', { name: texts.en.cancel, exact: true }).last().click();
  await expect(sheet).toBeHidden();
});

test('the home delivery page of a product disables the methods that do not reach the chosen area', async ({
  page,
  sandbox,
}) => {
  const reem = locations.are.find(({ sameDay, express }) => sameDay && !express)!;
  const area = { location_id: reem.id, parent_id: reem.parent, label: reem.name.en };
  const { text, back } = front(page);
  await sandbox.overrideResponse({ path: 'get-applicable-shipping-methods', status: 500, times: 1 });
  await open(page, plain, { slices: { ProductDetailReducer: { selectedDeliveryArea: area } } });
  await page.getByRole('link', { name: 'Home Delivery' }).click();
  await page.getByRole('button', { name: texts.en.try_again }).click();
  await expect(text('Same-day delivery')).toBeVisible();
  await expect(page.locator('[aria-disabled=true]').filter({ hasText: 'Express delivery' })).toBeVisible();
  await page.getByRole('link', { name: `${texts.en.selected_area}: ${reem.name.en}` }).click();
  await expect(page.getByTestId('brsd_selectarea_flatList_component')).toBeVisible();
  await back.click();
  await pauseBetweenPresses(page);
  await back.click();
  await page.getByRole('link', { name: texts.en.find_stores }).click();
  await sandbox.expectRoute('PdpClickCollectPage');
});

test('sharing a product shares the URL of its page', async ({ page, baseURL }) => {
  await open(page, plain);
  await page.getByRole('button', { name: texts.en.share }).click();
  await expect(alert(page, 'App')).toContainText(`${baseURL}/en/product/${plain.slug}`);
});

test('in a browser on Android, the back button closes a dialog, and one that needs an answer stays on top', async ({
  page,
  baseURL,
}) => {
  await open(page, plain);
  await page.getByRole('button', { name: texts.en.share }).click();
  const dialog = alert(page, 'App');
  await dialog.evaluate((element: HTMLDialogElement) => element.requestClose()); // as that browser does
  await expect(dialog).toBeHidden();

  await sendLink(page, `${baseURL}/mirel_kw/smart-agent-cart?code=agent2`);
  const question = page.locator('dialog:modal');
  await question.evaluate((element: HTMLDialogElement) => element.close()); // as it does at a second press
  await expect(question).toContainText('Change market');
});

test("when a customer's cart is gone, a message says so, and products can be added again", async ({
  page,
  sandbox,
}) => {
  const { add, badge } = front(page);
  await open(page, plain, { slices: await sandbox.signIn() });
  await add.click();
  await expect(badge).toHaveText('1');
  await expect(page.getByRole('progressbar')).toBeHidden();
  await sandbox.expireCarts();
  await add.click();
  await alert(page, texts.en.basket_gone).getByRole('button').click();
  await expect(badge).toHaveText('1');
  await add.click();
  await expect(badge).toHaveText('2');
});

test('if adding to the basket fails, a message gives the reason, and it can be tried again', async ({
  page,
  sandbox,
}) => {
  const { add, badge } = front(page);
  await open(page, plain, { slices: await sandbox.signIn() });
  const answers: [fault: object, message: string][] = [
    [{ status: 500, body: { message: 'The shop is full' } }, 'The shop is full'],
    [{ status: 500, body: '<html>' }, texts.en.something_went_wrong],
    [{ status: 401, body: {} }, texts.en.session_timed_out],
  ];
  for (const [fault, message] of answers) {
    await sandbox.overrideResponse({ path: '/items$', method: 'POST', times: 1, ...fault });
    await add.click();
    await alert(page, message).getByRole('button').click();
    if (message === texts.en.session_timed_out) break;
    await expect(add).toBeEnabled();
    await expect(badge).toBeHidden();
  }
  await sandbox.expectRoute('Myaccount');
});

test('a product that fails to load can be loaded again, and one that does not exist opens the error page', async ({
  page,
  sandbox,
}) => {
  const { title, text } = front(page);
  await sandbox.overrideResponse({ path: 'product-exclude-linked', status: 500, times: 1 });
  await open(page, plain);
  await expect(text(texts.en.something_went_wrong)).toBeVisible();
  await page.getByRole('button', { name: texts.en.try_again }).click();
  await expect(title).toHaveText(plain.title.en);

  // A linked product first shows the data of its tile. The button must be visible below this data, too.
  await sandbox.overrideResponse({ path: 'product-exclude-linked', status: 500, times: 1 });
  await page
    .getByRole('link')
    .filter({ visible: true, has: page.locator('img') })
    .last()
    .click();
  await expect(title).not.toHaveText(plain.title.en);
  await expect(page.getByRole('button', { name: texts.en.try_again })).toBeInViewport({ ratio: 1 });
  await page.evaluate(() =>
    dispatchEvent(new CustomEvent('applink', { detail: 'mirelZove://product?id=0' })),
  );
  await sandbox.expectRoute('ErrorPage');
});

test('a row of many shades scrolls to the last one', async ({ page }) => {
  await open(page, shades);
  const last = page.getByRole('radio').last();
  await expect(last).not.toBeInViewport();
  await page.getByTestId('brsd_korcolorswatches_scrollview').hover();
  await page.mouse.wheel(600, 0);
  await expect(last).toBeInViewport();
});

test('a purchase limit of one unit is only shown after that unit was added', async ({ page }) => {
  const { add, badge, text } = front(page);
  // Without an offer: a free gift would count as a second unit.
  const single = products.find(
    ({ saleLimit, stock, variants, promotion }) => saleLimit === 1 && stock && !variants.length && !promotion,
  );
  await open(page, single!);
  await expect(add).toBeEnabled();
  await expect(text(texts.en.purchase_limit)).toBeHidden();
  await add.click();
  await expect(badge).toHaveText('1');
  await expect(text(texts.en.purchase_limit)).toBeVisible();
});

test('a product page below three others has no pictures until one of those is closed', async ({ page }) => {
  const { title, back } = front(page);
  await open(page, plain);
  /** The places of the first pictures of all open products, the lowest page first. */
  const places = page.getByRole('button', { name: /^Picture 1/, includeHidden: true });
  const pictures = () => places.evaluateAll((all) => all.map((place) => !!place.querySelector('img')));
  await expect(title).toHaveText(plain.title.en);
  for (let open = 2; open < 5; open += 1) {
    const linked = page.getByRole('link').filter({ visible: true, has: page.locator('img') });
    await linked.last().click();
    await expect(places).toHaveCount(open);
    await pauseBetweenPresses(page);
  }
  await expect.poll(pictures).toEqual([false, true, true, true]);
  await back.click();
  await expect.poll(pictures).toEqual([true, true, true]);
});

test('the limit of a shade is reported with the SKU of its product', async ({ page, sandbox }) => {
  const { add, oneMore } = front(page);
  const { sku, saleLimit, variants } = limitedShades;
  const other = variants.find((one) => one.sku !== sku && one.stock)!;
  await open(page, limitedShades);
  await page.getByRole('radio', { name: other.label.en, exact: true }).click();
  for (let qty = 1; qty < saleLimit; qty += 1) await oneMore.click();
  await add.click();
  const codes = async () =>
    (await sandbox.events()).flatMap(({ data }) => {
      const { event, parameters } = data as { event?: string; parameters?: { error_code?: string } };
      return event === 'error_occured' ? parameters?.error_code : [];
    });
  await expect.poll(codes).toEqual([sku]);
});
