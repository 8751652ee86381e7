import { ScrollView, View } from 'react-native';
import type { CartLineItem } from '../../domain/basket/cart';
import { t } from '../../i18n';
import { itemCount } from '../../i18n/itemCount';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_14 } from '../../theme/text';
import { KorLineItem } from '../products/KorLineItem';

interface Props {
  data: Pick<CartLineItem, 'item_id' | 'sku' | 'qty' | 'itemData'>[];
  onPressProduct?: (line: Props['data'][number]) => void;
  onPressPromo: (deeplink: string) => void;
  bagTitle?: string;
  isScroll?: boolean;
}

/** The products of a cart or an order in a horizontal list. */
export function KorBagFlatList({
  data,
  onPressProduct,
  onPressPromo,
  bagTitle = t('my_bag'),
  isScroll = true,
}: Props) {
  const units = data.reduce((sum, { qty }) => sum + qty, 0);
  return (
    <View style={styles.block}>
      <BodyText_14 role="heading" style={styles.title}>
        {`${bagTitle} (${itemCount(units)})`}
      </BodyText_14>
      <ScrollView
        horizontal
        scrollEnabled={isScroll}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {data.map((line) => (
          <View key={line.item_id} style={styles.cell}>
            <KorLineItem
              lineData={line.itemData}
              itemCodeValue={line.sku}
              onPressProduct={onPressProduct && (() => onPressProduct(line))}
              onPressPromo={onPressPromo}
            />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = styleSet('KorBagFlatListStyle', {
  block: { gap: 12, paddingVertical: GUTTER, backgroundColor: theme.white },
  title: { paddingHorizontal: GUTTER, color: theme.secondary },
  row: { gap: GUTTER, paddingHorizontal: GUTTER },
  cell: { width: ofWidth(78) },
});
