import { ScrollView, StyleSheet } from 'react-native';
import { fastDeliveryMethods } from '../../domain/product/delivery';
import type { ProductDetail } from '../../domain/product/detail';
import { t } from '../../i18n';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { ofHeight } from '../../theme/sizes';
import { Loaded, type Load } from '../../components/Loaded';
import { Sheet } from '../../components/Sheet';
import { KorImageCarousel } from './KorImageCarousel';
import { KorProductDescription } from './KorProductDescription';
import { KorProductInfo } from './KorProductInfo';
import { KorShareButton } from './KorShareButton';

interface Props {
  gift: Load<ProductDetail>;
  onShare: (gift: ProductDetail) => void;
  onClose: () => void;
}

/** Shows a free gift like a product, with its pictures, price and description. */
export function KorFreeGiftModal({ gift, onShare, onClose }: Props) {
  const features = useAppSelector(getMarketConfig)?.features;
  return (
    <Sheet isTall title={t('free_gift')} onClose={onClose}>
      <Loaded {...gift}>
        {(product) => (
          <ScrollView contentContainerStyle={styles.gift}>
            {product.teaserImages.length > 0 && (
              <KorImageCarousel
                images={product.teaserImages}
                labels={product.labels}
                promotions={product.promotions}
              />
            )}
            <KorProductInfo
              isGift
              product={product}
              variant={product}
              fastDeliveryMethods={fastDeliveryMethods(features, product.attributes)}
            />
            {product.teaserImages.length > 0 && (
              <KorShareButton testID="brsd_korfreegiftmodel_sharebutton" onPress={() => onShare(product)} />
            )}
            {product.attributes.length > 0 && <KorProductDescription product={product} />}
          </ScrollView>
        )}
      </Loaded>
    </Sheet>
  );
}

const styles = StyleSheet.create({ gift: { paddingBottom: ofHeight(4) } });
