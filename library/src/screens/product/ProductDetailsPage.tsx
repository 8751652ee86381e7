import { ScrollView, StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorLoader } from '../../components/notices/KorLoader';
import { TryAgain } from '../../components/notices/TryAgain';
import { Picture } from '../../components/Picture';
import type { ListedProduct } from '../../domain/listing/products';
import type { ProductDetail, ProductVariant } from '../../domain/product/detail';
import { getProductImageURL } from '../../domain/product/productImages';
import { t } from '../../i18n';
import { useParams } from '../../navigation';
import { windowWidth } from '../../platform/device';
import { priceText } from '../../services/money';
import { getCartCount } from '../../state/basket';
import { useAppSelector } from '../../state/hooks';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_14, BodyText_16B, Wrapper } from '../../theme/text';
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
  const { navigation, product, variant, preview, hasFailed, load } = useProductPage(sku, item);
  const shown: ProductVariant | ListedProduct | undefined = variant ?? product ?? preview;
  const image = variant?.teaserImages[0]?.url ?? product?.teaserImages[0]?.url ?? preview?.image;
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
      {!shown && hasFailed && <TryAgain onPress={load} />}
      {shown && (
        <ScrollView>
          <Picture
            fit="contain"
            url={getProductImageURL(image, 'PDPL')}
            width={windowWidth}
            height={ofHeight(58)}
          />
          <BodyText_16B testID="ProductName" role="heading" style={styles.title}>
            {shown.title}
          </BodyText_16B>
          <BodyText_14 testID="ProductPrice" style={styles.title}>
            {priceText(shown.final_price)}
          </BodyText_14>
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
  title: { marginHorizontal: ofWidth(4.27), textAlign: 'center' },
  adding: { padding: ofWidth(4.27) },
});
