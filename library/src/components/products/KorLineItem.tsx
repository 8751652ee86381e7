import { View } from 'react-native';
import closeIcon from '../../../assets/images/close/close.png';
import type { CartLineItem } from '../../domain/basket/cart';
import { colourNameOf } from '../../domain/basket/lines';
import { parseInput } from '../../domain/money';
import { sortPromotions } from '../../domain/product/products';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { atMostLines, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_10, BodyText_11, BodyText_13 } from '../../theme/text';
import { Icon } from '../Icon';
import { OptionalPressable } from '../OptionalPressable';
import { Picture } from '../Picture';
import { Price } from './Price';

interface Props {
  /** A product of the basket, the favourites or an order. If it is no longer sold, title and price can be missing. */
  lineData: Pick<
    CartLineItem['itemData'],
    | 'title'
    | 'images'
    | 'final_price'
    | 'original_price'
    | 'promotions'
    | 'promo'
    | 'configurable_values'
    | 'attributes'
  >;
  /** The label of the item code. */
  itemCode?: string;
  itemCodeValue: string;
  isOOS?: boolean;
  isCancelled?: boolean;
  /** Without it the product isn't a link. */
  onPressProduct?: () => void;
  /** Without it the product can't be removed. */
  onPressRemove?: () => void;
  /** The icon that removes the product. */
  crossSource?: number;
  /** Needed where promotions have links. */
  onPressPromo?: (deeplink: string) => void;
}

/** The back end sends this price for free products. */
const FREE_PRICE = 0.01;

/** A row with a product's picture, title and price. */
export function KorLineItem({
  lineData,
  itemCode = t('item_code'),
  itemCodeValue,
  isOOS,
  isCancelled,
  onPressProduct,
  onPressRemove,
  crossSource = closeIcon,
  onPressPromo,
}: Props) {
  const { title = '', images = [], final_price, original_price = 0 } = lineData;
  const { promotions = lineData.promo ?? [] } = lineData;
  const colour = colourNameOf(lineData);
  return (
    <View style={styles.row}>
      {/* Hidden from screen readers: the title beside it is the same link. */}
      <OptionalPressable onPress={onPressProduct} tabIndex={-1} aria-hidden>
        <Picture
          fit="contain"
          url={images[0]?.url}
          width={PICTURE}
          height={PICTURE}
          testID="brsd_korlineitem_fastimage"
          style={isCancelled && styles.faded}
        />
        {isCancelled && <BodyText_10 style={styles.cancelled}>{t('cancelled_state')}</BodyText_10>}
      </OptionalPressable>
      <View style={styles.details}>
        <View style={styles.heading}>
          <OptionalPressable role={onPressProduct && 'link'} onPress={onPressProduct} style={styles.name}>
            <BodyText_13
              numberOfLines={atMostLines(3)}
              testID="brsd_korlineitem_name_text"
              style={styles.text}
            >
              {title}
            </BodyText_13>
          </OptionalPressable>
          {onPressRemove && (
            <Pressable
              role="button"
              aria-label={`${t('remove')} ${title || itemCodeValue}`}
              hitSlop={12}
              onPress={onPressRemove}
            >
              <Icon source={crossSource} color={isOOS ? theme.alert : theme.primary} style={styles.cross} />
            </Pressable>
          )}
        </View>
        {parseInput(original_price) === FREE_PRICE ? (
          <BodyText_13 testID="brsd_korlineitem_productprice_text" style={styles.text}>
            {t('free')}
          </BodyText_13>
        ) : (
          final_price !== undefined && (
            <Price amount={final_price} former={original_price} testID="brsd_korlineitem_productprice_text" />
          )
        )}
        {sortPromotions(promotions).map(({ text, deeplink }, index) => {
          const promotion = text && (
            <BodyText_11
              key={index}
              testID="brsd_korlineitem_save_text"
              style={[styles.promotion, !!deeplink && styles.linked]}
            >
              {deeplink ? text : `(${text})`}
            </BodyText_11>
          );
          if (!promotion || !deeplink) return promotion;
          return (
            <Pressable key={index} role="link" onPress={() => onPressPromo?.(deeplink)}>
              {promotion}
            </Pressable>
          );
        })}
        <BodyText_10 style={styles.detail}>
          {itemCode}: {itemCodeValue}
        </BodyText_10>
        {colour && (
          <BodyText_10 style={styles.detail}>
            {t('color')}: {colour}
          </BodyText_10>
        )}
      </View>
    </View>
  );
}

const PICTURE = ofWidth(28);

const styles = styleSet('KorLineItemStyles', {
  row: { flexDirection: 'row', gap: ofWidth(4) },
  faded: { opacity: 0.4 },
  cancelled: {
    position: 'absolute',
    top: 0,
    start: 0,
    paddingHorizontal: 6,
    paddingVertical: 3,
    color: theme.white,
    backgroundColor: theme.redDark,
  },
  details: { flex: 1, gap: 6 },
  heading: { flexDirection: 'row', gap: ofWidth(3) },
  name: { flex: 1 },
  text: { color: theme.secondary },
  cross: { width: ofWidth(5.27), height: ofWidth(5.27) },
  promotion: { color: theme.priceValue },
  linked: { textDecorationLine: 'underline' },
  detail: { color: theme.light_gray },
});
