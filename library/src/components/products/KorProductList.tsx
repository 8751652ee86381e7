import { useMemo, type ReactElement, type Ref } from 'react';
import {
  FlatList,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type RefreshControlProps,
} from 'react-native';
import type { ListedProduct } from '../../domain/listing/products';
import { ofWidth } from '../../theme/sizes';
import { KorProductItem, type TileActions } from './KorProductItem';

export type ProductListRef = FlatList<Row>;

interface Props extends TileActions {
  ref?: Ref<ProductListRef>;
  products: ListedProduct[];
  /** One product a row in place of two. */
  isSingle: boolean;
  /** The shopper comes near the end. */
  onNearEnd: () => void;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  refreshControl?: ReactElement<RefreshControlProps>;
  header?: ReactElement;
  footer?: ReactElement;
}

interface Row {
  /** The place of its first product. */
  index: number;
  products: ListedProduct[];
}

const rowsOf = (products: ListedProduct[], inRow: number): Row[] =>
  Array.from({ length: Math.ceil(products.length / inRow) }, (_, row) => ({
    index: row * inRow,
    products: products.slice(row * inRow, (row + 1) * inRow),
  }));

/** Products two by two, or one by one. Only those near the window are drawn. */
export function KorProductList({
  ref,
  products,
  isSingle,
  onNearEnd,
  header,
  footer,
  openProduct,
  openOffer,
  addToBag,
  ...scroller
}: Props) {
  const rows = useMemo(() => rowsOf(products, isSingle ? 1 : 2), [products, isSingle]);
  return (
    <FlatList
      {...scroller}
      ref={ref}
      key={isSingle ? 'v' : 'h'}
      data={rows}
      keyExtractor={({ products: [first] }) => first.sku}
      renderItem={({ item }) => (
        <View style={styles.row}>
          {item.products.map((product, column) => (
            <KorProductItem
              key={column}
              product={product}
              index={item.index + column}
              isSingle={isSingle}
              openProduct={openProduct}
              openOffer={openOffer}
              addToBag={addToBag}
            />
          ))}
          {!isSingle && item.products.length < 2 && <View style={styles.gap} />}
        </View>
      )}
      onEndReached={onNearEnd}
      onEndReachedThreshold={2}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      showsVerticalScrollIndicator={false}
    />
  );
}

const GAP = ofWidth(3);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: GAP, paddingHorizontal: ofWidth(4.27), paddingBottom: GAP },
  gap: { flex: 1 },
});
