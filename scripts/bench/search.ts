import type { Page } from '@playwright/test';
import { texts } from '../../e2e/app';
import type { watch } from './watch';

declare const bench: ReturnType<typeof watch>;

/** Types a letter into the search box of the home page, clears it, and opens a suggested search. */
export async function measureSearch(page: Page) {
  await page.goto('/');
  await page.evaluate(() => bench.home);
  await page.getByTestId('brsd_searchinput_touchable').tap();
  const suggestion = page.getByTestId('brsd_trending_search_0');
  await suggestion.waitFor();
  const suggested = page.evaluate(() => bench.changed('[data-testid=brsd_trending_search_0]', 'keydown'));
  await page.getByTestId('brsd_search_input').press('m');
  const figures = { suggested: [await suggested] };
  await page.getByRole('button', { name: texts.en.clear, exact: true }).tap();
  await page.getByTestId('brsd_product_title0').waitFor({ state: 'detached' });
  const found = page.evaluate(() => bench.filled('[data-testid=brsd_product_title0]', 1));
  await suggestion.tap();
  return { ...figures, found: [await found] };
}
