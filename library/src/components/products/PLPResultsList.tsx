import { useEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { chipsOf, NOTHING } from '../../domain/listing/facets';
import { t } from '../../i18n';
import { RefreshControl } from '../../platform/RefreshControl';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_16 } from '../../theme/text';
import { KorBackToTop } from '../buttons/KorBackToTop';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { KorLoader } from '../notices/KorLoader';
import { TryAgain } from '../notices/TryAgain';
import { FilterSortTag } from './FilterSortTag';
import type { TileActions } from './KorProductItem';
import { KorProductList, type ProductListRef } from './KorProductList';
import { KorSLPSkeleton } from './KorSLPSkeleton';
import { KorTextwithImage } from './KorTextwithImage';
import { KorToggleComponent } from './KorToggleComponent';
import type { useListing } from './useListing';

interface Props extends TileActions {
  list: ReturnType<typeof useListing>;
  openFilters: () => void;
  /** What stands above the filters: banners, categories. */
  children?: ReactNode;
}

/** A list of products with its filters, whatever service it comes from. */
export function PLPResultsList({ list, openFilters, children, ...actions }: Props) {
  const { listing, loadMore, tryAgain, refresh, removeFilter } = list;
  const { products = [], total = 0, facets = [], selection = NOTHING, failed, isLoadingMore } = listing ?? {};
  const isLoading = listing?.isLoading ?? true;
  const [isSingle, setSingle] = useState(false);
  const [isAway, setAway] = useState(false);
  const [isPulled, setPulled] = useState(false);
  if (isPulled && !isLoading) setPulled(false);

  const scroller = useRef<ProductListRef>(null);
  useEffect(() => void scroller.current?.scrollToOffset({ offset: 0, animated: false }), [selection]);

  const chips = useMemo(() => chipsOf(facets, selection), [facets, selection]);

  function nothing() {
    if (isLoading) return <KorSLPSkeleton single={isSingle} />;
    return (
      <View style={styles.empty}>
        <BodyText_16 style={styles.message}>{t('products_not_available')}</BodyText_16>
        <PrimaryButton isTransparent text={t('try_again')} onPress={failed ? tryAgain : refresh} />
      </View>
    );
  }

  function footer() {
    if (!products.length) return nothing();
    if (failed) return <TryAgain onPress={tryAgain} />;
    return <View style={styles.footer}>{isLoadingMore && <KorLoader loading />}</View>;
  }

  return (
    <>
      <KorProductList
        {...actions}
        ref={scroller}
        products={products}
        isSingle={isSingle}
        onNearEnd={loadMore}
        onScroll={({ nativeEvent }) => setAway(nativeEvent.contentOffset.y > ofWidth(3.67))}
        refreshControl={
          <RefreshControl
            refreshing={isPulled}
            onRefresh={() => {
              refresh();
              setPulled(true);
            }}
            colors={[theme.primary]}
            tintColor={theme.primary}
          />
        }
        header={
          <View>
            {children}
            <View style={styles.bar}>
              <KorTextwithImage disabled={!products.length} onPress={openFilters} />
              <KorToggleComponent
                label={total}
                isList={isSingle}
                onPress={(view) => setSingle(view === 'list')}
              />
            </View>
            {chips.length > 0 && (
              <View style={styles.chips}>
                {chips.map((chip) => (
                  <FilterSortTag
                    key={`${chip.facet}:${chip.option}`}
                    label={chip.label}
                    onPressCloseTag={() => removeFilter(chip)}
                  />
                ))}
              </View>
            )}
          </View>
        }
        footer={footer()}
      />
      {isAway && (
        <KorBackToTop onPress={() => scroller.current?.scrollToOffset({ offset: 0, animated: true })} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    paddingHorizontal: ofWidth(4.27),
    paddingVertical: 4,
  },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    paddingHorizontal: ofWidth(4.27),
    paddingBottom: 12,
  },
  empty: { alignItems: 'center', gap: 24, marginTop: ofHeight(15), marginHorizontal: ofWidth(7) },
  message: { textAlign: 'center', color: theme.primary },
  footer: { height: ofHeight(8) },
});
