import { ScrollView, StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorLoader } from '../../components/notices/KorLoader';
import { TryAgain } from '../../components/notices/TryAgain';
import { KorColorSwatches } from '../../components/products/detail/KorColorSwatches';
import { KorImageCarousel } from '../../components/products/detail/KorImageCarousel';
import { KorPDPSkeleton } from '../../components/products/detail/KorPDPSkeleton';
import { KorProductDescription } from '../../components/products/detail/KorProductDescription';
import { KorProductInfo } from '../../components/products/detail/KorProductInfo';
import { fastWays } from '../../domain/product/delivery';
import type { ProductDetail, ProductVariant } from '../../domain/product/detail';
import { t } from '../../i18n';
import { useParams } from '../../navigation';
import { getCartCount } from '../../state/basket';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { ofWidth } from '../../theme/sizes';
import { Wrapper } from '../../theme/text';
import { useAdding } from './useAdding';
import { useProductPage } from './useProductPage';
import { reportAdd } from './useReports';

const bag: number = require('../../../assets/images/bagIcon/bagIconDark.png');

interface Params {
  sku: string;
  /** The product as the opener's page shows it. */
  item: { sku?: string };
}

function AddToBag({ product, variant }: { product: ProductDetail; variant: ProductVariant }) {
  const { isOpen, add, isAdding } = useAdding(variant, (qty) => reportAdd(product, qty));
  return (
    <View style={styles.adding}>
      <KorLoader loading={isAdding} isTransparent />
      <PrimaryButton text={t('add')} isActive={isOpen} disable={!isOpen} onPress={add} />
    </View>
  );
}

function Page({ sku, item }: { sku: string; item: unknown }) {
  const { navigation, product, variant, preview, choose, hasFailed, load } = useProductPage(sku, item);
  const features = useAppSelector(getMarketConfig)?.features;
  const sold = variant ?? product;
  const shown = sold ?? preview;
  return (
    <Wrapper>
      <KorPrimaryHeader
        back
        label=""
        rightLabel={t('basket')}
        rightImage={bag}
        quantity={useAppSelector(getCartCount)}
        onRightPress={() => navigation.navigate('Basket')}
      />
      {!shown && (hasFailed ? <TryAgain onPress={load} /> : <KorPDPSkeleton />)}
      {shown && (
        <ScrollView>
          <KorImageCarousel
            key={shown.sku}
            testID="brsd_pdp_imagecarousel_text"
            images={shown.teaserImages}
            labels={shown.labels}
            promotions={shown.promotions}
            onPress={
              sold &&
              ((selectedIndex) =>
                navigation.navigate('ProductImageCarousel', { imageArray: sold.detailImages, selectedIndex }))
            }
            onPressPromo={(url) => navigation.push('ProductListPage', { url })}
          />
          {product && variant && (
            <KorColorSwatches shades={product.grouped_variants} chosen={variant} onChoose={choose} />
          )}
          <KorProductInfo
            product={product ?? shown}
            sold={shown}
            fastWays={product && fastWays(features, product.attributes)}
          />
          {!!product?.attributes.length && <KorProductDescription product={product} />}
        </ScrollView>
      )}
      {product && <AddToBag product={product} variant={variant ?? product} />}
    </Wrapper>
  );
}

/** One product. A link may show another one in the same place. */
export default function ProductDetailsPage() {
  const { sku, item } = useParams<Params>();
  const shown = sku || item?.sku || '';
  return <Page key={shown} sku={shown} item={item} />;
}

const styles = StyleSheet.create({
  adding: { padding: ofWidth(4.27) },
});
