import { productBySku } from '../sandbox/catalogue';
import { showcase } from '../sandbox/catalogue/showcase';
import { openApp, expect, test, texts, touch, type Page } from './app';

async function open(page: Page, { sku }: { sku: string }, language: 'en' | 'ar' = 'en') {
  await openApp(page, { language, link: `mirelZove://product?id=${sku}` });
  await expect(page.getByTestId('ProductDescriptionText')).toBeVisible();
}

for (const language of ['en', 'ar'] as const) {
  test(`product pictures can be swiped with one finger and enlarged with two: "${language}"`, async ({
    page,
  }) => {
    const inFront = () =>
      page.getByRole('tab', { selected: true }).filter({ visible: true }).getAttribute('aria-label');
    const name = (picture: number) =>
      texts[language].picture_of.replace('%{picture}', `${picture}`).replace('%{pictures}', '3');
    const [start, end] = language === 'en' ? [40, 350] : [350, 40];
    const turn = () => touch(page, [{ x: end, y: 300 }], [{ x: start, y: 300 }]);

    await open(page, showcase.shades, language);
    await expect.poll(inFront).toBe(name(1));
    await turn();
    await expect.poll(inFront).toBe(name(2));

    await page.getByRole('button', { name: name(2) }).click();
    const picture = page.getByTestId('brsd_korimgcarouselwithimg_image').nth(1);
    await expect(picture).toBeVisible();
    const width = async () => (await picture.boundingBox())!.width;
    expect(await width()).toBe(390);
    await touch(page, [{ x: 150, y: 400 }, { x: 240, y: 400 }], [{ x: 60, y: 400 }, { x: 330, y: 400 }]); // prettier-ignore
    expect(await width()).toBeCloseTo(1170, -1);
    await turn();
    expect(await inFront()).toBe(name(2)); // this drag only moved the enlarged picture
    await turn();
    await turn();
    await expect.poll(inFront).toBe(name(3));

    await page.getByRole('button', { name: texts[language].cancel }).click();
    await expect.poll(inFront).toBe(name(2));
  });
}

test('"Read more" shows the whole description of a product', async ({ page }) => {
  await open(page, showcase.plain);
  await expect(page.getByTestId('ProductDescriptionText')).toContainText(
    showcase.plain.description.en.slice(0, 40),
  );
  await expect(page.getByText('How to use')).toBeHidden();
  await page.getByRole('button', { name: 'Read more' }).click();
  await expect(page.getByText(showcase.plain.howToUse.en)).toBeVisible();
});

test('a free gift that fails to load can be loaded again', async ({ page, sandbox }) => {
  const { promotion } = showcase.withGift;
  const gift = productBySku(promotion?.kind === 'gift' ? promotion.gift : '')!;
  await sandbox.overrideResponse({ path: gift.sku, status: 500 });
  await open(page, showcase.withGift);
  await page.getByTestId('brsd_korfreegiftlineitem_sku_title_text').click();
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByTestId('ProductName')).toBeHidden(); // It doesn't show the page's product instead.
  await sandbox.clearFaults();
  await sheet.getByRole('button', { name: texts.en.try_again }).click();
  await expect(sheet.getByTestId('ProductName')).toHaveText(gift.title.en);
});
