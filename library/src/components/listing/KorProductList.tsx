import type { FlashListRef } from '@shopify/flash-list';
import type { ReactElement, Ref } from 'react';
import {
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type RefreshControlProps,
  type ScrollViewProps,
} from 'react-native';
import type { ListedProduct } from '../../domain/listing/products';
import { hasListRatings } from '../../state/app';
import { GUTTER } from '../../theme/sizes';
import { views } from '../../views';
import { useReviewSetting } from '../reviews/useReviewSetting';
import { VirtualList } from '../VirtualList';
import { GAP, heightOfNotes, KorProductItem, type TileActions } from './KorProductItem';

export type ProductListRef = FlashListRef<Row>;

interface Props
  extends
    TileActions,
    Pick<ScrollViewProps, 'keyboardShouldPersistTaps' | 'keyboardDismissMode' | 'onPointerCancel'> {
  ref?: Ref<ProductListRef>;
  products: ListedProduct[];
  /** One column in place of two. */
  isSingle: boolean;
  /** Called when the end of the list comes near. */
  onNearEnd?: () => void;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  refreshControl?: ReactElement<RefreshControlProps>;
  header?: ReactElement;
  footer?: ReactElement;
}

interface Row {
  /** The index of its first product. */
  index: number;
  products: ListedProduct[];
}

const rowsOf = (products: ListedProduct[], inRow: number): Row[] =>
  Array.from({ length: Math.ceil(products.length / inRow) }, (_, row) => ({
    index: row * inRow,
    products: products.slice(row * inRow, (row + 1) * inRow),
  }));

interface RowProps extends TileActions {
  row: Row;
  isSingle: boolean;
  hasRatings: boolean;
}

function ProductRow({ row: { index, products }, isSingle, ...tile }: RowProps) {
  const noteRoom = Math.max(...products.map((product) => heightOfNotes(product, isSingle)));
  const Tile = views.KorProductItem ?? KorProductItem;
  return (
    <View testID={`brsd_view_product_${index}`} style={styles.row}>
      {products.map((product, column) => (
        <Tile
          {...tile}
          key={column}
          product={product}
          index={index + column}
          isSingle={isSingle}
          noteRoom={noteRoom}
        />
      ))}
      {!isSingle && products.length < 2 && <View style={styles.gap} />}
    </View>
  );
}

/** A virtual list of products in one or two columns. */
export function KorProductList({
  ref,
  products,
  isSingle,
  onNearEnd,
  header,
  footer,
  screen,
  openProduct,
  openOffer,
  addToBag,
  ...scroller
}: Props) {
  const rows = rowsOf(products, isSingle ? 1 : 2);
  const hasRatings = useReviewSetting(hasListRatings);
  const tile = { isSingle, hasRatings, screen, openProduct, openOffer, addToBag };
  return (
    <VirtualList
      {...scroller}
      ref={ref}
      key={isSingle ? 'v' : 'h'}
      data={rows}
      keyExtractor={({ products: [first] }) => first.sku}
      renderItem={({ item }) => <ProductRow row={item} {...tile} />}
      onEndReached={onNearEnd}
      onEndReachedThreshold={2}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: GAP, paddingHorizontal: GUTTER, paddingBottom: GAP },
  gap: { flex: 1 },
});
