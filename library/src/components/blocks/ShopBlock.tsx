import type { ReactNode } from 'react';
import type { ShopContent } from '../../domain/content/contentWalk';
import type { BlockActions } from './ContentBlock';
import { KorFlatListGrid } from './KorFlatListGrid';
import { KorShopPromoImage } from './KorShopPromoImage';

interface Props {
  view: ShopContent;
  actions: BlockActions;
}

/** The kinds of blocks that only the pages behind the home page have. */
export function ShopBlock({ view, actions: { openLink } }: Props): ReactNode {
  switch (view.kind) {
    case 'picture': {
      const { link, ...picture } = view;
      return <KorShopPromoImage {...picture} onPress={link ? () => openLink(link) : undefined} />;
    }
    case 'tiles':
      return <KorFlatListGrid data={view.blocks} onPress={openLink} isIA={view.isOfMagazine} />;
  }
}
