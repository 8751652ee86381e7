import { StyleSheet, View } from 'react-native';
import type { CartLineItem, CartPromotionLabels, CartTotals } from '../../domain/basket/cart';
import { deliveryOf, isFreeGift, promotionOf, refusesStaffCard } from '../../domain/basket/lines';
import type { ProductDelivery } from '../../domain/product/delivery';
import { getMarketConfig } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BagLineItemActions } from './BagLineItemActions';
import { KorDynamicProductPromo } from './KorDynamicProductPromo';
import { KorLineItem } from './KorLineItem';
import { KorPromoFreeproduct } from './KorPromoFreeproduct';

interface Props {
  data: CartLineItem[];
  cartTotal?: CartTotals;
  promotionsData?: CartPromotionLabels;
  /** How all that lies in the cart can be delivered. */
  deliveryMethod?: ProductDelivery[];
  onPressProduct: (line: CartLineItem) => void;
  onPressRemove: (line: CartLineItem) => void;
  onPressMoveToFavorites: (line: CartLineItem) => void;
  onChangeQtyValue: (line: CartLineItem, qty: number) => void;
  /** Told the link of a promotion of the product. */
  onPressPromo: (deeplink: string) => void;
  /** Told the link of what an offer says of the line. */
  onPressDynamicMessage: (link: string) => void;
}

/** The lines of a cart, with all that can be done with them and all that there is to say of them. */
export function BagLineItemList({ data, ...props }: Props) {
  const { cartTotal, promotionsData, deliveryMethod = [] } = props;
  const features = getMarketConfig()?.features;
  return (
    <View role="list" style={styles.list}>
      {data.map((line) => {
        const { item_id, sku, price, itemData, stockmdc } = line;
        const isFreeItem = isFreeGift(line, cartTotal);
        const promotion = isFreeItem ? undefined : promotionOf(line, promotionsData);
        // What costs nothing comes and goes with what it belongs to.
        const isBound = price === 0;
        return (
          <View key={item_id} role="listitem" aria-label={itemData.title} style={styles.line}>
            <KorLineItem
              lineData={itemData}
              itemCodeValue={sku}
              isOOS={stockmdc?.qty === 0}
              onPressProduct={isBound ? undefined : () => props.onPressProduct(line)}
              onPressRemove={isBound ? undefined : () => props.onPressRemove(line)}
              onPressPromo={props.onPressPromo}
            />
            {isFreeItem && <KorPromoFreeproduct />}
            {promotion && (
              <KorDynamicProductPromo
                productDPromoObj={promotion}
                goToProductListPage={props.onPressDynamicMessage}
              />
            )}
            <BagLineItemActions
              lineData={line}
              isFreeItem={isFreeItem}
              isRefusedByStaffCard={refusesStaffCard(line, cartTotal)}
              methods={deliveryOf(line, deliveryMethod, features)}
              onPressMoveToFavorites={() => props.onPressMoveToFavorites(line)}
              onChangeQtyValue={(qty) => props.onChangeQtyValue(line, qty)}
            />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 8 },
  line: { gap: ofWidth(3), paddingVertical: 16, paddingHorizontal: GUTTER, backgroundColor: theme.white },
});
