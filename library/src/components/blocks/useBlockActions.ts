import { useMemo } from 'react';
import type { CarouselProduct } from '../../domain/content/blocks';
import { lookUpPathOf, type LinkSource } from '../../domain/links/links';
import { useNavigation, type Navigation } from '../../navigation';
import { personalisation } from '../../platform/sdk/personalisation';
import { handleDeeplinkScreen, openWebAddress } from '../../services/links';
import { openProduct } from '../../services/product';
import type { BlockActions } from './ContentBlock';

interface Options extends Pick<LinkSource, 'isOfMagazine' | 'sideMenuItem'> {
  /** On the page of a department, presses on products that an editor has chosen aren't reported as recommendations. */
  isDepartment?: boolean;
}

function actionsOf(navigation: Navigation, { isDepartment, ...source }: Options): BlockActions {
  const openLink = (link?: string) => void handleDeeplinkScreen(link, navigation, source);
  const openDeal = (product: CarouselProduct) => openProduct(product, navigation);
  function openRecommendation(product: CarouselProduct) {
    openDeal(product);
    personalisation.trackEvent('Product Recommendations Click Event', { productId: product.sku });
  }
  return {
    openLink,
    openDeal,
    openRecommendation,
    openProduct: isDepartment ? openDeal : openRecommendation,
    openMessage(href) {
      const address = lookUpPathOf(href);
      if (address) void openWebAddress(address, navigation);
    },
    openBannerLink: ({ url }) => openLink(url),
  };
}

/** The navigation for taps on the blocks of a page. */
export function useBlockActions({ isDepartment, isOfMagazine, sideMenuItem }: Options = {}) {
  const navigation = useNavigation();
  return useMemo(
    () => actionsOf(navigation, { isDepartment, isOfMagazine, sideMenuItem }),
    [navigation, isDepartment, isOfMagazine, sideMenuItem],
  );
}
