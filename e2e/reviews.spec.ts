import { showcase } from '../sandbox/catalogue/showcase';
import { comeBack, expect, look, test, texts, type Page } from './app';

type Language = 'en' | 'ar';
const { reviewed, unreviewed } = showcase;

async function open(page: Page, { sku }: { sku: string }, more: Parameters<typeof comeBack>[1] = {}) {
  await comeBack(page, { ...more, link: `mirelZove://product?id=${sku}` });
  return page.getByTestId('brsd_pdp_reviews');
}

function list(page: Page, language: Language = 'en') {
  const t = texts[language];
  const dialog = page.getByRole('dialog', { name: t.ratings_n_reviews });
  const count = (shown: number, total: number) =>
    dialog.getByText(`1 ${t.to} ${shown} ${t.bv_of} ${total} ${t.reviews}`);
  return {
    dialog,
    count,
    more: dialog.getByTestId('brsd_button_review_more'),
    firstReview: dialog.getByTestId('brsd_review').first(),
  };
}

/** Chooses an option of a filter, which opens a sheet of its own. */
async function choose(page: Page, id: string, option: string | RegExp) {
  await page.getByTestId(`brsd_review_${id}`).click();
  await page.getByRole('radio', { name: option }).click();
}

for (const language of ['en', 'ar'] as const) {
  const t = texts[language];
  test(`a guest reads, filters, translates and judges reviews: "${language}"`, async ({ page, sandbox }) => {
    const summary = await open(page, reviewed, { language });
    await summary.getByRole('button').click();
    const { dialog, count, more, firstReview } = list(page, language);
    await expect(count(10, 23)).toBeVisible();

    const translate = firstReview.getByRole('button', { name: t.Translate_with_Google }).first();
    const original = await firstReview.innerText();
    await translate.click();
    const back = firstReview.getByRole('button', { name: t.Back_Original_Review });
    await expect(back).toBeVisible();
    expect(await firstReview.innerText()).not.toContain('&#39;');
    await back.click();
    await expect.poll(() => firstReview.innerText()).toBe(original);

    const yes = dialog.getByRole('button', { name: `${t.was_this_review_helpful} ${t.yesbv}` }).first();
    const votes = Number(/\d+/.exec(await yes.innerText()));
    await yes.click();
    await expect(yes).toBeDisabled();
    await expect(yes).toContainText(`(${votes + 1})`);

    for (const shown of [20, 23]) {
      await more.scrollIntoViewIfNeeded();
      await look(page);
      await more.click();
      await expect(count(shown, 23)).toBeAttached();
    }
    await expect(more).toBeHidden();

    await choose(page, 'rating', /^5/);
    await expect(count(9, 9)).toBeVisible();
    await choose(page, 'age_filter', /24/);
    await dialog.getByRole('button', { name: t.clear_all_filters }).click();
    await expect(count(10, 23)).toBeVisible();
    const filters = (await sandbox.requests())
      .filter(({ path }) => path.endsWith('/reviews.json'))
      .map(({ path, query }) => `${path}${JSON.stringify(query)}`);
    expect(filters).toHaveLength(6);
  });
}

test('failed requests keep what is shown and can be repeated', async ({ page, sandbox }) => {
  await sandbox.fault({ path: 'reviews.json', status: 500, times: 1 });
  const summary = await open(page, reviewed);
  await summary.getByRole('button').click();
  const { dialog, count, more } = list(page);
  const tryAgain = dialog.getByRole('button', { name: texts.en.try_again });
  await tryAgain.click();
  await expect(count(10, 23)).toBeVisible();

  // The service reports errors with the status 200.
  await sandbox.fault({
    path: 'reviews.json',
    body: { Errors: [{ Code: 'ERROR_X' }], Results: [] },
    times: 1,
  });
  await choose(page, 'rating', /^5/);
  await tryAgain.waitFor();
  await expect(count(10, 23)).toBeVisible();
  await expect(page.getByTestId('brsd_review_rating')).toContainText(texts.en.by_rating);
  await tryAgain.click();
  await expect(count(9, 9)).toBeVisible();
  await dialog.getByRole('button', { name: texts.en.clear_all_filters }).click();

  await expect(count(10, 23)).toBeVisible();
  await sandbox.fault({ path: 'reviews.json', status: 500, times: 1 });
  await more.click();
  await tryAgain.click();
  await expect(count(20, 23)).toBeAttached();

  await sandbox.fault({ path: 'submitfeedback', status: 500, times: 1 });
  const report = dialog.getByRole('button', { name: texts.en.reportbv, exact: true }).first();
  await report.click();
  await expect(page.getByText(texts.en.something_went_wrong)).toBeVisible();
  await report.click();
  await expect(dialog.getByRole('button', { name: texts.en.reportedbv }).first()).toBeDisabled();
});

test('a product without reviews says so', async ({ page }) => {
  await expect(await open(page, unreviewed)).toHaveText(texts.en.no_review_yet);
});

test('a market without reviews shows and requests none', async ({ page, sandbox }) => {
  const summary = await open(page, reviewed, { market: 'qat' });
  await expect(page.getByTestId('ProductName')).toBeVisible();
  await expect(summary).toBeHidden();
  expect((await sandbox.requests()).filter(({ path }) => path.startsWith('/reviews'))).toEqual([]);
});
