import { call, type Endpoint } from '../api/call';
import { cmsPage, type CmsBlock } from '../domain/content/blocks';
import {
  fieldToFill,
  PATIENCE_FOR_BANNERS,
  PERSONALISED_PAGES,
  type PersonalisedPage,
} from '../domain/content/personalisation';
import { enrichCmsBlock } from '../services/personalisation';
import { pause, type Task } from '../state/engine';

/** What the content service answers; without `blocks` when that is no page. */
export async function contentPage(endpoint: Endpoint, { signal }: Task, quiet?: boolean) {
  const response = await call(endpoint, { signal, quiet });
  return { response, blocks: response.status === 200 ? cmsPage(response.data)?.blocks : undefined };
}

/**
 * Lets the personalisation service fill the blocks of a page. `show` gets them when the page has waited long
 * enough, and again with each answer that comes later.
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
    await Promise.race([Promise.all(banners), pause(PATIENCE_FOR_BANNERS)]);
    await pause(PERSONALISED_PAGES[page].patience);
  }
  isShown = true;
  show(filled);
  return filled;
}
