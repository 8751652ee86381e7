import type { CDPSession, Page } from '@playwright/test';
import { products } from '../../sandbox/catalogue';
import type { watch } from './watch';

declare const bench: ReturnType<typeof watch>;

/** The stored state of a shopper with 200 favourites, which is the most that the shop allows. */
export const fullList = {
  FavouriteReducer: { favouriteList: products.slice(0, 200).map(({ sku }) => ({ sku })) },
};

type Scrolled = (page: Page, phone: CDPSession) => Promise<{ frames: number[] }>;

/** Opens the Favourites tab of a shopper with 200 favourites, and scrolls through them. */
export async function measureFavourites(page: Page, phone: CDPSession, scrolled: Scrolled) {
  await page.evaluate(() => bench.home);
  const opened = page.evaluate(() => bench.filled('[data-testid=brsd_korlineitem_name_text]', 3));
  await page.getByRole('tab').nth(3).tap();
  const figures = { favourites: [await opened] };
  const { frames } = await scrolled(page, phone);
  return { ...figures, favouriteFrames: frames };
}
