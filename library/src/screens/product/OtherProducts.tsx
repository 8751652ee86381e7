import { KorProductCarousel } from '../../components/products/KorProductCarousel';
import { useLoad } from '../../components/useLoad';
import { useStaticTexts } from '../../components/useStaticTexts';
import { carouselsOf } from '../../domain/product/others';
import { personalisation } from '../../platform/sdk/personalisation';
import { fetchOthers } from './fetchOthers';

function useCarousels(sku: string) {
  const { content: others } = useLoad(() => fetchOthers(sku));
  const texts = useStaticTexts();
  return others ? carouselsOf(others, texts ?? {}) : [];
}

interface Props {
  sku: string;
  openOther: (product: { sku: string }) => void;
  openOffer: (url: string) => void;
}

/** The products that the shop links with this one, and personal recommendations. */
export function OtherProducts({ sku, openOther, openOffer }: Props) {
  return useCarousels(sku).map(({ kind, ...carousel }) => (
    <KorProductCarousel
      key={kind}
      data={carousel}
      onPress={(product) => {
        openOther(product);
        if (kind === 'recommended')
          personalisation.trackEvent('Product Recommendations Click Event', { productId: product.sku });
      }}
      onPressPromo={openOffer}
    />
  ));
}
