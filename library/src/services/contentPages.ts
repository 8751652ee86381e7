import type { Endpoint } from '../api/call';
import { request } from '../api/request';
import { cmsPage, type CmsBlock, type CmsPage } from '../domain/content/blocks';
import {
  fieldToFill,
  BANNERS_TIME_OUT,
  PERSONALISED_PAGES,
  type PersonalisedPage,
} from '../domain/content/personalisation';
import { enrichCmsBlock } from './analytics/personalisation';
import { pause } from '../platform/pause';

/** Milliseconds until an open page is loaded again for a shopper who comes back to it. */
export const RELOAD_AFTER = 5 * 60_000;

/** Requests a content page. */
export const requestContentPage = (endpoint: Endpoint, signal?: AbortSignal, quiet?: boolean) =>
  request(endpoint, cmsPage, { signal, quiet, needsStatus200: true });

/**
 * Fills the blocks of a page with content of the personalisation service. Calls `show` when all has loaded or the time is
 * up, and again for every later response.
 */
export async function personalise(
  blocks: CmsBlock[],
  page: PersonalisedPage,
  show: (blocks: CmsBlock[]) => void,
) {
  let filled = blocks;
  let isShown = false;
  const fill = async (block: CmsBlock, place: number) => {
    const enriched = await enrichCmsBlock(block, page);
    if (enriched === block) return;
    filled = filled.map((other, index) => (index === place ? enriched : other));
    if (isShown) show(filled);
  };
  const filling = blocks.map(fill);
  if (blocks.length) {
    const banners = filling.filter((_, index) => fieldToFill(blocks[index], page) === 'json');
    await Promise.race([Promise.all(banners), pause(BANNERS_TIME_OUT)]);
    await Promise.race([Promise.all(filling), pause(PERSONALISED_PAGES[page].recommendationsTimeOut)]);
  }
  isShown = true;
  show(filled);
  return filled;
}

/** Loads a content page and shows it as soon as its campaigns are filled. `prepare` is called before they are requested. */
export async function loadContentPage(
  endpoint: Endpoint,
  kind: PersonalisedPage,
  show: (page: CmsPage) => void,
  prepare?: (page: CmsPage) => void,
) {
  const page = await requestContentPage(endpoint);
  prepare?.(page);
  await personalise(page.blocks, kind, (blocks) => show({ ...page, blocks }));
}
