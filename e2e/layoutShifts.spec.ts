import { showcase } from '../sandbox/catalogue/showcase';
import { openApp, expect, sendLink, layla, holdRequests, test, texts } from './app';

/**
 * Runs in the page. In each frame it compares the vertical positions of the visible links, buttons and headings with
 * those of the frame before, and notes what has moved. Moves that follow a press don't count.
 */
function watch() {
  const moves: string[] = [];
  let previousTops = new Map<Element, number>();
  const note = () => {
    const tops = new Map<Element, number>();
    for (const part of document.querySelectorAll(
      '[role=button], [role=heading], [role=link], [role=radio]',
    )) {
      const { top, bottom } = part.getBoundingClientRect();
      const isSeen = part.checkVisibility({ visibilityProperty: true }) && bottom > 0 && top < innerHeight;
      if (!isSeen) continue;
      const moved = Math.round(top - (previousTops.get(part) ?? top));
      if (Math.abs(moved) > 1) moves.push(`${part.ariaLabel ?? part.textContent}: ${moved}`);
      tops.set(part, top);
    }
    previousTops = tops;
    requestAnimationFrame(note);
  };
  note();
  addEventListener('pointerdown', () => previousTops.clear(), true);
  return moves;
}
declare const moves: ReturnType<typeof watch>;

test.use({ contextOptions: { reducedMotion: 'no-preference' } });

test('on a slow network, buttons, links and headings do not move while the rest of a page loads', async ({
  page,
  sandbox,
}) => {
  const { plain, pair, shades, reduced, withCouponGift } = showcase;
  await sandbox.setOnlyAddress('are');
  await sandbox.fillCart(
    layla,
    [plain, pair, shades, reduced].map(({ sku }) => ({ sku, qty: 2 })),
  );
  // The compiled function calls the helper `__name`, which the page lacks.
  await page.addInitScript('globalThis.__name = (named) => named');
  await page.addInitScript(`if (self === top) globalThis.moves = (${watch})()`);
  const network = await page.context().newCDPSession(page);
  const slow = { offline: false, latency: 400, downloadThroughput: 200_000, uploadThroughput: 100_000 };
  await network.send('Network.emulateNetworkConditions', slow);

  /** Waits until the page has sent no requests for two seconds, and expects that nothing has moved by itself. */
  async function expectStill(name: string) {
    let asked = -1;
    for (let { length } = await sandbox.requests(); length > asked; { length } = await sandbox.requests()) {
      asked = length;
      await page.waitForTimeout(2000);
    }
    expect(await page.evaluate(() => moves.splice(0)), name).toEqual([]);
  }

  const inFront = { visible: true };
  const tab = (name: string) => page.getByRole('tab', { name });
  await openApp(page, { slices: await sandbox.signIn() });
  await tab(texts.en.basket).click();
  await expectStill('the basket, soon after the start');
  await tab(texts.en.discover).click();
  await expectStill('the home page');
  await sendLink(page, 'mirelZove://listing?id=1201');
  await expectStill('a list with categories');
  for (const [index, name] of ['a product with shades', 'a product with fast delivery'].entries()) {
    await page.getByTestId(`brsd_product_title${index}`).filter(inFront).click();
    await expectStill(name);
    await page.goBack();
    await expectStill('the list again');
  }
  await sendLink(page, `mirelZove://product?id=${withCouponGift.sku}`);
  await page.getByTestId('brsd_pdp_korimagebutton_text').filter(inFront).click();
  await expectStill('a product on offer after it was added');
  await page.goBack();
  await sendLink(page, `mirelZove://listing?id=${withCouponGift.categories.at(-1)!.id}`);
  const add = page
    .getByTestId(/^brsd_addtobag_\d+$/)
    .filter(inFront)
    .last();
  await add.scrollIntoViewIfNeeded();
  await page.evaluate(() => moves.splice(0)); // Forgets the moves by the test's own scrolling.
  await add.click();
  await tab(texts.en.basket).click();
  await expectStill('the basket with a product that was just added');
  await page.getByRole('button', { name: texts.en.continue_to_checkout }).filter(inFront).click();
  await expectStill('the checkout');
});

test('a page stays scrolled to the top when offers or shades load late', async ({ page, sandbox }) => {
  const inFront = { visible: true };
  await sandbox.overrideResponse({ path: 'dynamic-label-cart|product-exclude-linked', delay: 2000 });
  await openApp(page, { slices: await sandbox.guestBag() });
  await page.getByRole('tab', { name: texts.en.basket }).click();
  await expect(page.getByRole('button', { name: 'Use the code: GLOW20' })).toBeVisible();
  await expect(page.getByText(texts.en.sorry_one_or_more_basket)).toBeInViewport({ ratio: 1 });

  await sendLink(page, 'mirelZove://listing?id=1201');
  await page.getByTestId('brsd_product_title0').filter(inFront).click();
  await expect(page.getByRole('radiogroup', { name: texts.en.colour })).toBeVisible();
  await expect(page.getByTestId('brsd_pdp_imagecarousel_text')).toBeInViewport({ ratio: 1 });
});

test('the text below the loyalty points of a basket does not move when the points load late', async ({
  page,
  sandbox,
}) => {
  const ratio = /TKR_CASHBACK_ACCRUAL_RATIO/;
  const answer = await holdRequests(page, ratio);
  const slices = await sandbox.guestBag([{ sku: showcase.plain.sku, qty: 1 }]);
  await openApp(page, { slices });
  const asked = page.waitForRequest(ratio); // The points already have their place then.
  await page.getByRole('tab', { name: texts.en.basket }).click();
  const below = page.getByRole('heading', { name: 'Complete your routine' });
  const join = page.getByRole('button', { name: texts.en.join_now }).filter({ visible: true });
  await Promise.all([asked, below.waitFor()]);
  const before = await below.boundingBox();
  answer();
  await expect(join).toBeVisible();
  expect(await below.boundingBox()).toEqual(before);
});
