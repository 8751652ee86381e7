import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CartLineItem, CartPromotionLabels, CartTotals } from '../../domain/basket/cart';
import {
  deliveryOf,
  expectedOffer,
  isFreeGift,
  promotionOf,
  isStaffCardRefused,
} from '../../domain/basket/lines';
import type { ProductDelivery } from '../../domain/product/delivery';
import { invisibleStyle } from '../../platform/outOfSight';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BagLineItemActions } from './BagLineItemActions';
import { KorDynamicProductPromo } from '../../components/products/KorDynamicProductPromo';
import { KorLineItem } from '../../components/products/KorLineItem';
import { KorPromoFreeproduct } from './KorPromoFreeproduct';

interface Actions {
  onPressProduct: (line: CartLineItem) => void;
  onPressRemove: (line: CartLineItem) => void;
  onPressMoveToFavorites: (line: CartLineItem) => void;
  onChangeQtyValue: (line: CartLineItem, qty: number) => void;
  /** Called with the link of a promotion of the product. */
  onPressPromo: (deeplink: string) => void;
  /** Called with the link of the offer shown with the line. */
  onPressDynamicMessage: (link: string) => void;
}

interface LineProps extends Actions {
  line: CartLineItem;
  isFreeItem: boolean;
  hasNoStaffDiscount: boolean;
  expectedOffer?: string;
  promotionsData?: CartPromotionLabels;
  deliveryMethod?: ProductDelivery[];
}

/** Memoised, because a basket may have many lines: when one changes, the others aren't rendered. */
const Line = memo(function Line({ line, isFreeItem, hasNoStaffDiscount, ...props }: LineProps) {
  const { sku, price, itemData, stockmdc } = line;
  const { title = sku } = itemData;
  const features = useAppSelector(getMarketConfig)?.features;
  const offer = isFreeItem ? null : promotionOf(line, props.promotionsData);
  // Until the offer is known, the expected one is rendered invisibly: it takes up about the same space.
  const label = offer === undefined ? props.expectedOffer : offer?.label;
  // Free products are added and removed by the shop.
  const isAddedByShop = price === 0;
  return (
    <View role="listitem" aria-label={title} style={styles.line}>
      <KorLineItem
        lineData={{ final_price: price, ...itemData, title }}
        itemCodeValue={sku}
        isOOS={stockmdc?.qty === 0}
        onPressProduct={isAddedByShop ? undefined : () => props.onPressProduct(line)}
        onPressRemove={isAddedByShop ? undefined : () => props.onPressRemove(line)}
        onPressPromo={props.onPressPromo}
      />
      {isFreeItem && <KorPromoFreeproduct />}
      {label && (
        <View aria-hidden={!offer} style={!offer && invisibleStyle}>
          <KorDynamicProductPromo
            productDPromoObj={{ label, link: offer?.link }}
            goToProductListPage={props.onPressDynamicMessage}
          />
        </View>
      )}
      <BagLineItemActions
        lineData={line}
        isFreeItem={isFreeItem}
        hasNoStaffDiscount={hasNoStaffDiscount}
        methods={deliveryOf(line, props.deliveryMethod, features)}
        onPressMoveToFavorites={() => props.onPressMoveToFavorites(line)}
        onChangeQtyValue={(qty) => props.onChangeQtyValue(line, qty)}
      />
    </View>
  );
});

interface Props extends Actions {
  data: CartLineItem[];
  cartTotal?: CartTotals;
  promotionsData?: CartPromotionLabels;
  /** The delivery methods of all products. Until they are known, each bought product leaves room for them. */
  deliveryMethod?: ProductDelivery[];
}

/** The lines of a cart with their actions and notes. */
export const BagLineItemList = ({ data, cartTotal, ...props }: Props) => (
  <View role="list" style={styles.list}>
    {data.map((line) => (
      <Line
        key={line.item_id}
        {...props}
        line={line}
        isFreeItem={isFreeGift(line, cartTotal)}
        hasNoStaffDiscount={isStaffCardRefused(line, cartTotal)}
        expectedOffer={expectedOffer(line, cartTotal)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: 8 },
  line: { gap: ofWidth(3), paddingVertical: 16, paddingHorizontal: GUTTER, backgroundColor: theme.white },
});
