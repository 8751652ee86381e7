import { useMemo } from 'react';
import type { CarouselProduct } from '../../domain/content/blocks';
import { addressInMessage } from '../../domain/links/links';
import { useNavigation, type Navigation } from '../../navigation';
import { personalisation } from '../../platform/sdk/personalisation';
import { handleDeeplinkScreen, openWebAddress } from '../../services/links';
import { openProduct } from '../../services/product';
import type { BlockActions } from './ContentBlock';

function actionsOf(navigation: Navigation): BlockActions {
  const openLink = (link?: string) => void handleDeeplinkScreen(link, navigation);
  const openDeal = (product: CarouselProduct) => openProduct(product, navigation);
  return {
    openLink,
    openDeal,
    openProduct(product) {
      openDeal(product);
      personalisation.trackEvent('Product Recommendations Click Event', { productId: product.sku });
    },
    openMessage(href) {
      const address = addressInMessage(href);
      if (address) void openWebAddress(address, navigation);
    },
    openBannerLink: ({ url }) => openLink(url),
  };
}

/** The navigation for taps on the blocks of a page. */
export function useBlockActions() {
  const navigation = useNavigation();
  return useMemo(() => actionsOf(navigation), [navigation]);
}
