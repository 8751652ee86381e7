import type { CDPSession, Page } from '@playwright/test';
import type { watch } from './watch';

declare const bench: ReturnType<typeof watch>;

interface Gestures {
  scroll: (phone: CDPSession, strokes: number) => Promise<void>;
  measureScrolling: (page: Page, phone: CDPSession) => Promise<{ frames: number[] }>;
  /** Waits until the app has finished the work that follows the opening of a page. */
  pause: () => Promise<unknown>;
}

/** Opens the longest list from the home page, and scrolls on through it. */
export async function measureLists(
  page: Page,
  phone: CDPSession,
  { scroll, measureScrolling, pause }: Gestures,
) {
  const link = page.getByRole('link', { name: 'Everything', exact: true });
  while (!(await link.isVisible())) await scroll(phone, 1);
  await link.scrollIntoViewIfNeeded();
  await page.waitForTimeout(1500); // While the page still scrolls, a tap only stops it.
  const listed = page.evaluate(() => bench.changed('[data-testid=brsd_product_title0]'));
  await link.tap();
  const figures = { listed: [await listed] };

  const nodes = () => page.locator('#root *').count();
  await scroll(phone, 1);
  const before = await nodes();
  const { frames } = await measureScrolling(page, phone);
  await scroll(phone, 20);
  const listNodes = [(await nodes()) - before];
  await pause();
  const later = await measureScrolling(page, phone);
  return { ...figures, listFrames: frames, listNodes, listFramesLater: later.frames };
}
