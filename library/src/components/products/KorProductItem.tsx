import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ListedProduct, Offer } from '../../domain/listing/products';
import { checkIfPurchaseLimitReached } from '../../domain/product/cartLimits';
import { getProductImageURL } from '../../domain/product/productImages';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { priceText } from '../../services/money';
import { getCartItems } from '../../state/basket';
import { useAppSelector } from '../../state/hooks';
import { fontResize } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_11, BodyText_13 } from '../../theme/text';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Picture } from '../Picture';

export interface TileActions {
  openProduct: (product: ListedProduct, index: number) => void;
  openOffer: (offer: Offer) => void;
  addToBag: (product: ListedProduct) => void;
}

interface Props extends TileActions {
  product: ListedProduct;
  index: number;
  /** Alone in its row. */
  isSingle: boolean;
}

function Prices({ product: { final_price, original_price } }: { product: ListedProduct }) {
  const isReduced = final_price < original_price;
  return (
    <BodyText_13 numberOfLines={1} style={[styles.price, isReduced && styles.reduced]}>
      {priceText(final_price)}
      {isReduced && <BodyText_11 style={styles.former}>{`  ${priceText(original_price)}`}</BodyText_11>}
    </BodyText_13>
  );
}

function ActionButton({ product, index, isSingle, openProduct, addToBag }: Omit<Props, 'openOffer'>) {
  const isLimitReached = useAppSelector((root) => checkIfPurchaseLimitReached(product, getCartItems(root)));
  if (isLimitReached || !product.isAvailable) {
    const limit = isSingle ? t('purchase_limit').toUpperCase() : t('purchase_limit_caps');
    return (
      <PrimaryButton
        minHeight
        disable
        text={isLimitReached ? limit : t('out_of_stock_caps')}
        testID={`brsd_addtobag_disable_${index}`}
      />
    );
  }
  if (product.hasVariants)
    return (
      <PrimaryButton
        minHeight
        text={t('view_colors')}
        onPress={() => openProduct(product, index)}
        testID={`brsd_view_colors_${index}`}
      />
    );
  return (
    <PrimaryButton
      minHeight
      isActive
      text={t('add')}
      onPress={() => addToBag(product)}
      testID={`brsd_addtobag_${index}`}
    />
  );
}

/** A product in a list: half as wide as the page, or alone in its row. */
export const KorProductItem = memo(function KorProductItem(props: Props) {
  const { product, index, isSingle, openProduct, openOffer } = props;
  const { title, image, labels, offers } = product;
  return (
    <View style={styles.tile}>
      <Pressable role="link" onPress={() => openProduct(product, index)}>
        <Picture
          fit="contain"
          url={getProductImageURL(image, 'PLP')}
          {...(isSingle ? SINGLE_PICTURE : PICTURE)}
          testID={`brsd_product_image${index}`}
        />
        <View style={styles.labels}>
          {labels.slice(0, 2).map(({ text }, position) => (
            <View key={position} style={[styles.label, position > 0 && styles.secondLabel]}>
              <BodyText_11 numberOfLines={1} style={styles.labelText}>
                {text}
              </BodyText_11>
            </View>
          ))}
        </View>
        <BodyText_13
          numberOfLines={isSingle ? undefined : 2}
          style={[styles.title, !isSingle && styles.twoLines]}
          testID={`brsd_product_title${index}`}
        >
          {title}
        </BodyText_13>
        <Prices product={product} />
      </Pressable>
      {offers.map((offer, position) => (
        <Pressable
          key={position}
          role={offer.deeplink ? 'link' : undefined}
          disabled={!offer.deeplink}
          onPress={() => openOffer(offer)}
        >
          <BodyText_11 numberOfLines={1} style={styles.offer}>
            {offer.deeplink ? offer.text : `(${offer.text})`}
          </BodyText_11>
        </Pressable>
      ))}
      <View style={styles.action}>
        <ActionButton {...props} />
      </View>
    </View>
  );
});

const PICTURE = { width: ofWidth(44), height: ofHeight(22) };
const SINGLE_PICTURE = { width: ofWidth(90), height: ofHeight(46) };
const LINE = fontResize(18);

const styles = StyleSheet.create({
  tile: { flex: 1, paddingBottom: 12, backgroundColor: theme.white },
  labels: { position: 'absolute', top: 8, start: 0, gap: 4 },
  label: { alignSelf: 'flex-start', paddingHorizontal: 8, paddingVertical: 3, backgroundColor: theme.alert },
  secondLabel: { backgroundColor: theme.offer_two },
  labelText: { color: theme.btn_text },
  title: { marginTop: 8, paddingHorizontal: 8, lineHeight: LINE, textAlign: 'center', color: theme.black },
  twoLines: { height: 2 * LINE },
  price: { marginTop: 6, paddingHorizontal: 4, textAlign: 'center', color: theme.black },
  reduced: { color: theme.priceValue },
  former: { textDecorationLine: 'line-through', color: theme.grey_77 },
  offer: { marginTop: 4, paddingHorizontal: 6, textAlign: 'center', color: theme.priceValue },
  action: { marginTop: 'auto', paddingTop: 10, paddingHorizontal: ofWidth(2.5) },
});
