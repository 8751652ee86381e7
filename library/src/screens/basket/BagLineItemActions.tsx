import { StyleSheet, View } from 'react-native';
import type { CartLineItem } from '../../domain/basket/cart';
import {
  isLimitReached,
  isSoldOut,
  isTooMuch,
  quantitiesOf,
  wheelQuantitiesOf,
} from '../../domain/basket/lines';
import type { ShippingMethod } from '../../domain/product/delivery';
import { t } from '../../i18n';
import { IS_IOS } from '../../platform/device';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_11, BodyText_13, BodyText_14B } from '../../theme/text';
import { KorDropDown } from '../../components/forms/KorDropDown';
import { KorGenericError } from '../../components/notices/KorGenericError';
import { CHIP_HEIGHT, DeliveryOptionTooltip } from '../../components/products/DeliveryOptionTooltip';

interface Props {
  lineData: CartLineItem;
  isFreeItem: boolean;
  hasNoStaffDiscount: boolean;
  /** The delivery methods of the line; undefined until they are known. */
  methods?: ShippingMethod[];
  onPressMoveToFavorites: () => void;
  onChangeQtyValue: (qty: number) => void;
}

function faultOf(line: CartLineItem) {
  if (!isTooMuch(line)) return undefined;
  return isSoldOut(line)
    ? 'this_product_is_out_of_stock_remove'
    : 'this_product_is_not_available_in_the_selected_quantity_please_adjust_the_quantity_to_proceed';
}

/** The quantity of a line, the link that moves it to the favourites, its delivery methods and errors. */
export function BagLineItemActions(props: Props) {
  const { lineData, isFreeItem, hasNoStaffDiscount, methods } = props;
  const { price, qty } = lineData;
  const quantities = (IS_IOS ? wheelQuantitiesOf : quantitiesOf)(lineData);
  const fault = faultOf(lineData);
  const canMove = price !== 0;
  // Leaves room for the delivery methods until they are known. Free products have none.
  const hasMethods = methods ? methods.length > 0 : canMove;
  return (
    <>
      {isLimitReached(lineData) && <KorGenericError ErrorType="toast" message={t('purchase_limit')} />}
      <View style={styles.row}>
        <Pressable
          role="button"
          disabled={!canMove}
          hitSlop={12}
          onPress={props.onPressMoveToFavorites}
          style={styles.half}
        >
          <BodyText_13 style={[styles.link, !canMove && styles.away]}>{t('move_to_fav')}</BodyText_13>
        </Pressable>
        <KorDropDown
          title={t('qty')}
          data={quantities.map((value) => ({ label: `${value}`, value }))}
          hasWheel
          placeholder={`${qty}`}
          onItemSelected={props.onChangeQtyValue}
          disabled={isFreeItem || !quantities.length}
          isHighlighted={isTooMuch(lineData)}
          dropDownStyle={styles.half}
        />
      </View>
      {hasMethods && (
        <View style={styles.methods}>
          {methods?.map((method) => (
            <DeliveryOptionTooltip key={method.carrier_code} data={method} />
          ))}
        </View>
      )}
      {fault && <BodyText_11 style={styles.fault}>{t(fault)}</BodyText_11>}
      {hasNoStaffDiscount && (
        <BodyText_14B style={styles.fault}>{t('product_not_eligible_for_pellora_card')}</BodyText_14B>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  half: { flex: 1 },
  link: { textDecorationLine: 'underline', color: theme.primary },
  away: { color: theme.grey },
  methods: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, minHeight: CHIP_HEIGHT },
  fault: { color: theme.alert },
});
