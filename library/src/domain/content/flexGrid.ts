import type { CmsBlock } from './blocks';

type Pair = [CmsBlock, CmsBlock];
type GridRow = { kind: 'tile'; block: CmsBlock } | { kind: 'pair' | 'films'; blocks: Pair };

const hasPicture = (block?: CmsBlock) => !!block?.field_banner.length;

const tile = (block?: CmsBlock): GridRow[] => (block && hasPicture(block) ? [{ kind: 'tile', block }] : []);

const pair = (...blocks: Pair): GridRow[] => (blocks.every(hasPicture) ? [{ kind: 'pair', blocks }] : []);

const films = (...blocks: Pair): GridRow[] =>
  blocks[0].field_video.length ? [{ kind: 'films', blocks }] : [];

/** One block of the group defines the layout: widths in twelfths, row by row. */
export function gridRows(group: CmsBlock[]): GridRow[] {
  const layout = group.find(({ type }) => type === 'block');
  if (!layout) return group.flatMap(tile);
  const [a, b, c] = group;
  switch (layout.value) {
    case 'col_3_3_6':
      return [...pair(a, b), ...tile(c)];
    case 'col_3_6_3':
      return [a, b, c].flatMap(tile);
    case 'col_6_3_3':
      return [...tile(a), ...(b?.type === 'video' ? films(b, c) : pair(b, c))];
    default:
      return [];
  }
}

/** The height of the titles of a pair, in percent of the window's height. Arabic needs more. */
export function titleHeight(titles: string[], isRTL: boolean) {
  if (titles.every(({ length }) => length < 23)) return 7.6;
  return isRTL ? 14.4 : 11;
}
