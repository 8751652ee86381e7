import { showcase } from '../sandbox/catalogue/showcase';
import { firstOrders } from '../sandbox/gateway/orderHistory';
import { errorMessages } from '../sandbox/reviews/form';
import {
  openApp,
  expect,
  layla,
  pauseBetweenPresses,
  openRoute,
  password,
  test,
  texts,
  type Page,
} from './app';

type Language = 'en' | 'ar';
const { reduced, reviewed, unreviewed } = showcase;
const ordered = firstOrders({ id: 1, email: layla }).findLast(
  ({ market, lines }) => market === 'are' && lines.some(({ sku }) => sku === reduced.sku),
)!;

async function open(page: Page, { sku }: { sku: string }, more: Parameters<typeof openApp>[1] = {}) {
  await openApp(page, { ...more, link: `mirelZove://product?id=${sku}` });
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

/** Opens the sheet of a filter, and chooses an option in it. */
async function choose(page: Page, id: string, option: string | RegExp) {
  await page.getByTestId(`brsd_review_${id}`).click();
  await page.getByRole('radio', { name: option }).click();
}

for (const language of ['en', 'ar'] as const) {
  const t = texts[language];
  test(`a guest can read, filter and translate reviews and mark them as helpful: "${language}"`, async ({
    page,
    sandbox,
  }) => {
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
      await pauseBetweenPresses(page);
      await more.click();
      await expect(count(shown, 23)).toBeAttached();
    }
    await expect(more).toBeHidden();

    await choose(page, 'rating', /^5/);
    await expect(count(9, 9)).toBeVisible();
    await choose(page, 'age_filter', /24/);
    await dialog.getByRole('button', { name: t.clear_all_filters }).click();
    await expect(count(10, 23)).toBeVisible();
    const listRequests = (await sandbox.requests())
      .filter(({ path }) => path.endsWith('/reviews.json'))
      .map(({ path, query }) => `${path}${JSON.stringify(query)}`);
    expect(listRequests).toHaveLength(6);
  });
}

test('after a failed request the reviews stay on the page, and the request can be repeated', async ({
  page,
  sandbox,
}) => {
  await sandbox.overrideResponse({ path: 'reviews.json', status: 500, times: 1 });
  const summary = await open(page, reviewed);
  await summary.getByRole('button').click();
  const { dialog, count, more } = list(page);
  const tryAgain = dialog.getByRole('button', { name: texts.en.try_again });
  await tryAgain.click();
  await expect(count(10, 23)).toBeVisible();

  // The service reports errors with the status 200.
  await sandbox.overrideResponse({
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
  await sandbox.overrideResponse({ path: 'reviews.json', status: 500, times: 1 });
  await more.click();
  await tryAgain.click();
  await expect(count(20, 23)).toBeAttached();

  await sandbox.overrideResponse({ path: 'submitfeedback', status: 500, times: 1 });
  const report = dialog.getByRole('button', { name: texts.en.reportbv, exact: true }).first();
  await report.click();
  await expect(dialog).toContainText(texts.en.something_went_wrong);
  await report.click();
  await expect(dialog.getByRole('button', { name: texts.en.reportedbv }).first()).toBeDisabled();
});

/** Fills in the form for a review, with this number of photos. */
async function fillIn(page: Page, language: Language, photos: number) {
  const t = texts[language];
  const form = page.getByRole('dialog', { name: t.write_a_review_caps });
  const field = (id: string) => form.getByTestId(`brsd_review_${id}`);
  const submit = form.getByRole('button', { name: t.submit });
  await form.getByRole('radio', { name: '4 / 5' }).first().click();
  await field('title').fill(TITLE);
  await field('reviewtext').fill('Softer than I thought, and it lasts.');
  await field('usernickname').fill('Layla_H');
  for (let photo = 1; photo <= photos; photo++) {
    const chooser = page.waitForEvent('filechooser');
    await form.getByTestId('brsd_review_add_photo').click();
    await (await chooser).setFiles('docs/list.jpg');
    await expect(form.getByRole('button', { name: t.remove })).toHaveCount(photo);
  }
  return { form, field, submit };
}
const TITLE = 'Soft & light';

for (const language of ['en', 'ar'] as const) {
  const t = texts[language];
  test(`a guest signs in to write a review, which is published once it is approved: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const summary = await open(page, reduced, { language });
    await summary.getByRole('button').click();
    const { dialog, firstReview } = list(page, language);
    await dialog.getByRole('button', { name: t.write_a_review_caps }).click();
    await page.getByTestId('bsrd_kbml_login_email').fill(layla);
    await page.getByTestId('bsrd_kbml_login_password').fill(password);
    await page.getByRole('button', { name: t.sign_in_button, exact: true }).click();
    await page.getByRole('alertdialog').getByRole('button').last().click();

    const title = page.getByTestId('brsd_review_title');
    await title.fill(TITLE);
    await page.goBack();
    await expect(title).toBeHidden();
    await summary.getByRole('button').click();
    await dialog.getByRole('button', { name: t.write_a_review_caps }).click();
    await expect(title).toHaveValue(TITLE);

    const { field, submit } = await fillIn(page, language, 4);
    // The button for a fifth photo is on the screen, not beside it.
    const { x, width } = (await field('add_photo').boundingBox())!;
    expect(x).toBeGreaterThanOrEqual(0);
    expect(x + width).toBeLessThanOrEqual(page.viewportSize()!.width);
    await pauseBetweenPresses(page);
    await submit.click();
    await expect(firstReview).toContainText(TITLE);
    await expect(firstReview).toContainText(t.thanks_for_submitting);
    // Each photo is a button that opens it.
    await expect(firstReview.getByRole('button')).toHaveCount(4);

    await sandbox.approveReviews();
    await page.getByRole('button', { name: t.cancel }).last().click();
    await summary.getByRole('button').click();
    await expect(firstReview).toContainText(TITLE);
    await expect(firstReview).toContainText(t.verify_purchaser_badge);
    await expect(firstReview).not.toContainText(t.thanks_for_submitting);
    await page.getByRole('button', { name: t.cancel }).last().click();

    await openRoute(page, 'MyReviews');
    await expect(page.getByTestId('brsd_my_review').first()).toContainText(TITLE);
    await page.getByRole('button', { name: t.next_page }).click();
    await expect(page.getByRole('button', { name: t.next_page })).toBeDisabled();

    await openRoute(page, 'MyOrders');
    await page.getByRole('link').filter({ hasText: ordered.number }).click();
    const line = page.getByRole('listitem').filter({ hasText: reduced.sku });
    await line.getByRole('button', { name: t.view_review }).click();
    await expect(page.getByRole('dialog', { name: t.review_bv })).toContainText(TITLE);
  });
}

test('a review is posted only once and the form keeps its texts, even if requests fail', async ({
  page,
  sandbox,
}) => {
  const t = texts.en;
  const { LoginReducer } = await sandbox.signIn();
  const slices = { LoginReducer: { ...LoginReducer, details: { email: layla } } };
  await sandbox.overrideResponse({ path: 'write-review', status: 500, times: 1 });
  await sandbox.overrideResponse({ path: 'user/orders', status: 503 });
  const summary = (await open(page, unreviewed, { slices })).getByRole('button');
  await summary.click();
  await page.getByRole('dialog').getByRole('button', { name: t.try_again }).click();
  const { form, field, submit } = await fillIn(page, 'en', 0);
  await field('usernickname').fill('No');
  await field('title').focus();
  await expect(form).toContainText('at least 4');

  await sandbox.overrideResponse({ path: 'uploadphoto', status: 503, times: 1 });
  const chooser = page.waitForEvent('filechooser');
  await field('add_photo').click();
  await (await chooser).setFiles('docs/list.jpg');
  await expect(form).toContainText(t.something_went_wrong);

  await field('usernickname').fill('Noor');
  await submit.click();
  await expect(form).toContainText(errorMessages.ERROR_FORM_DUPLICATE_NICKNAME.en);
  await expect(field('usernickname')).toBeFocused();
  await field('usernickname').fill('Layla_H');

  // The service accepts the review, but its response is lost.
  await sandbox.overrideResponse({ path: 'submitreview', status: 500, isLate: true, delay: 1000, times: 1 });
  await submit.click();
  await page.goBack();
  await expect(form).toContainText(t.something_went_wrong);
  await expect(field('title')).toHaveValue(TITLE);
  await submit.click();
  const { firstReview } = list(page);
  await expect(firstReview).toContainText(t.thanks_for_submitting);
  await sandbox.approveReviews();
  await page.getByRole('button', { name: t.cancel }).last().click();
  await summary.click();
  await expect(firstReview).toContainText(t.was_this_review_helpful);
  await expect(page.getByTestId('brsd_review')).toHaveCount(1);
});

test('a guest comments on a review', async ({ page, sandbox }) => {
  const t = texts.en;
  await (await open(page, reviewed)).getByRole('button').click();
  const { firstReview } = list(page);
  const comment = firstReview.getByRole('button', { name: t.commnetbv, exact: true });
  await comment.click();
  const form = page.getByRole('dialog', { name: t.post_a_comment });
  await form.getByTestId('brsd_comment_text').fill('Too short');
  await expect(form).toContainText('a minimum of 20 characters');
  await form.getByTestId('brsd_comment_text').fill('I had the same question, thank you.');
  await form.getByTestId('brsd_comment_nickname').fill('Huda');
  await form.getByTestId('brsd_comment_email').fill('huda@example.com');
  const post = form.getByRole('button', { name: t.post_comment });
  await sandbox.overrideResponse({ path: 'submitreviewcomment', body: { HasErrors: true }, times: 1 });
  await post.click();
  await expect(form).toContainText(t.something_went_wrong);
  await post.click();
  await expect(firstReview).toContainText(t.thanks_for_submitting_comment);
  await expect(comment).toBeHidden();
});

test('a product without reviews says so and offers to write one', async ({ page }) => {
  const summary = await open(page, unreviewed);
  await expect(summary).toHaveText(texts.en.write_a_review);
  await expect(page.getByTestId('brsd_pdp_no_review')).toContainText(texts.en.no_review_yet);
});

test('in a market without reviews, none are shown or requested', async ({ page, sandbox }) => {
  const summary = await open(page, reviewed, { market: 'qat', slices: await sandbox.signIn() });
  await expect(page.getByTestId('ProductName')).toBeVisible();
  await expect(summary).toBeHidden();
  await openRoute(page, 'Myaccount');
  await expect(page.getByText(texts.en.my_Orders)).toBeVisible();
  await expect(page.getByText(texts.en.my_reviews)).toBeHidden();
  await openRoute(page, 'MyOrders');
  await page.getByTestId('brsd_myorders_flatlist_component').getByRole('link').first().click();
  await expect(page.getByTestId('brsd_myorderdetails_flatlist').getByRole('link').first()).toBeVisible();
  await expect(page.getByTestId('brsd_ordered_review')).toHaveCount(0);
  expect((await sandbox.requests()).filter(({ path }) => path.startsWith('/reviews'))).toEqual([]);
});
