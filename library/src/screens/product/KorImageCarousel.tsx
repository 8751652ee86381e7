import { ScrollView, StyleSheet, View } from 'react-native';
import type { ProductPicture, ProductVariant } from '../../domain/product/detail';
import { getProductImageURL } from '../../domain/product/productImages';
import { t } from '../../i18n';
import { windowWidth } from '../../platform/device';
import { snapping } from '../../platform/snapping';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { OptionalPressable } from '../../components/OptionalPressable';
import { Picture } from '../../components/Picture';
import { usePager } from '../../components/usePager';
import { KorDotsPagination } from './KorDotsPagination';

interface Props extends Pick<ProductVariant, 'labels' | 'promotions'> {
  images: ProductPicture[];
  /** Without this function the pictures can't be pressed. */
  onPress?: (place: number) => void;
  /** Without this function the promotions can't be pressed. */
  onPressPromo?: (deeplink: string) => void;
  testID?: string;
}

/**
 * The pictures of a product, one at a time, with its labels and its promotions. Promotions without a link are left out.
 */
export function KorImageCarousel({ images, labels, promotions, onPress, onPressPromo, testID }: Props) {
  const { row, active, turnTo } = usePager(images.length);
  return (
    <View testID={testID} style={styles.carousel}>
      <View>
        <ScrollView {...row}>
          {images.length === 0 && <Picture width={windowWidth} height={HEIGHT} />}
          {images.map(({ url }, place) => (
            <OptionalPressable
              key={place}
              role={onPress ? 'button' : 'img'}
              aria-label={t('picture_of', { picture: place + 1, pictures: images.length })}
              onPress={onPress && (() => onPress(place))}
              style={[styles.page, snapping.page]}
            >
              {Math.abs(place - active) < 2 && (
                <Picture
                  fit="contain"
                  url={getProductImageURL(url, 'PDPL')}
                  width={windowWidth}
                  height={HEIGHT}
                />
              )}
            </OptionalPressable>
          ))}
        </ScrollView>
        <View style={styles.labels}>
          {labels.map(
            ({ image, text }) =>
              !!image && (
                <View key={image} accessible role="img" aria-label={text}>
                  <Picture fit="contain" url={image} width={LABEL} height={LABEL} />
                </View>
              ),
          )}
        </View>
        <View style={styles.promotions}>
          {promotions.map(
            ({ text, deeplink }, place) =>
              !!deeplink && (
                <OptionalPressable
                  key={place}
                  role={onPressPromo && 'link'}
                  onPress={onPressPromo && (() => onPressPromo(deeplink))}
                >
                  <BodyText_13 style={[styles.promotion, (place + labels.length) % 2 > 0 && styles.other]}>
                    {text}
                  </BodyText_13>
                </OptionalPressable>
              ),
          )}
        </View>
      </View>
      {images.length > 1 && (
        <KorDotsPagination
          length={images.length}
          active={active}
          onPress={turnTo}
          activeDotWidth={10}
          passiveColor={theme.white}
          passiveBorderColor={theme.primary}
          dotSpaceLeft={7}
          dotSpaceRight={7}
        />
      )}
    </View>
  );
}

/** Pictures of products are square. */
const HEIGHT = Math.min(windowWidth, ofHeight(56));
const LABEL = ofWidth(15.12);
/** The height of the dots. It is kept free, because a second picture, and with it the dots, may load later. */
const DOTS = 30;

const styles = StyleSheet.create({
  carousel: { minHeight: HEIGHT + DOTS, backgroundColor: theme.white },
  page: { width: windowWidth, height: HEIGHT },
  // Below the page's header, which lies over the picture.
  labels: { position: 'absolute', top: ofHeight(6), start: ofWidth(2), gap: 4, pointerEvents: 'none' },
  promotions: {
    position: 'absolute',
    bottom: ofHeight(2),
    start: GUTTER,
    alignItems: 'flex-start',
    gap: ofHeight(1),
    maxWidth: ofWidth(91),
    pointerEvents: 'box-none',
  },
  promotion: { padding: 8, color: theme.btn_text, backgroundColor: theme.promotion_bg },
  other: { backgroundColor: theme.other_promotion_bg },
});
