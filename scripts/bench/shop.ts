import type { Page } from '@playwright/test';
import { departments } from '../../sandbox/catalogue';
import type { watch } from './watch';

declare const bench: ReturnType<typeof watch>;

/** Opens the Shop tab for the first time since the start, and a department. */
export async function measureShop(page: Page) {
  await page.goto('/');
  await page.evaluate(() => bench.home);
  const shop = page.evaluate(() => bench.filled('[data-testid=brsd_korflatlistgrid_component]', 1));
  await page.getByRole('tab').nth(1).tap();
  const figures = { shop: [await shop] };
  const tile = page
    .getByRole('link', { name: departments[0].name.en, exact: true })
    .filter({ visible: true });
  await tile.scrollIntoViewIfNeeded();
  const department = page.evaluate(() => bench.filled('[data-testid=brsd_deeplinkrowlist_component]', 1));
  await tile.tap();
  return { ...figures, department: [await department] };
}
