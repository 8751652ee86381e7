import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { CartLineItem } from '../../domain/basket/cart';
import { t } from '../../i18n';
import { itemCount } from '../../i18n/itemCount';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_14 } from '../../theme/text';
import { KorLineItem } from '../products/KorLineItem';
import { ScrollRow } from '../ScrollRow';

type Line = Pick<CartLineItem, 'item_id' | 'sku' | 'qty' | 'itemData'>;

interface Props {
  data: Line[];
  /** Called for a press on the picture or name of a product. */
  onPressProduct?: (line: Line) => void;
  /** Called for a press elsewhere on a product. */
  onPress?: (line: Line) => void;
  /** Each product has a cross that calls `onPressRemove`. */
  isCrossIconVisible?: boolean;
  onPressRemove?: (line: Line) => void;
  onPressPromo: (deeplink: string) => void;
  bagTitle?: string;
  isScroll?: boolean;
}

/** A product of the list. With `accessible={false}`, screen readers still reach the buttons and links inside it. */
const Cell = ({ onPress, children }: { onPress?: () => void; children: ReactNode }) =>
  onPress ? (
    <Pressable accessible={false} onPress={onPress} style={styles.cell}>
      {children}
    </Pressable>
  ) : (
    <View style={styles.cell}>{children}</View>
  );

/** The products of a cart or an order in a horizontal list. */
export function KorBagFlatList({
  data,
  onPressProduct,
  onPress,
  isCrossIconVisible,
  onPressRemove,
  onPressPromo,
  bagTitle = t('my_bag'),
  isScroll = true,
}: Props) {
  const units = data.reduce((sum, { qty }) => sum + qty, 0);
  return (
    <View testID="brsd_orderconf_kormybag_component" style={styles.block}>
      <BodyText_14 role="heading" style={styles.title}>
        {`${bagTitle} (${itemCount(units)})`}
      </BodyText_14>
      <ScrollRow scrollEnabled={isScroll} contentContainerStyle={styles.row}>
        {data.map((line) => (
          <Cell key={line.item_id} onPress={onPress && (() => onPress(line))}>
            <KorLineItem
              lineData={line.itemData}
              itemCodeValue={line.sku}
              onPressProduct={onPressProduct && (() => onPressProduct(line))}
              onPressRemove={isCrossIconVisible ? () => onPressRemove?.(line) : undefined}
              onPressPromo={onPressPromo}
            />
          </Cell>
        ))}
      </ScrollRow>
    </View>
  );
}

const styles = styleSet('KorBagFlatListStyle', {
  block: { gap: 12, paddingVertical: GUTTER, backgroundColor: theme.white },
  title: { paddingHorizontal: GUTTER, color: theme.secondary },
  row: { gap: GUTTER, paddingHorizontal: GUTTER },
  cell: { width: ofWidth(78) },
});
