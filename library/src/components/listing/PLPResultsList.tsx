import { useEffect, useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { chipsOf, indexChipsOf, EMPTY_SELECTION } from '../../domain/listing/facets';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import type { Listing } from '../../state/listing';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_14, BodyText_16 } from '../../theme/text';
import { KorBackToTop } from '../buttons/KorBackToTop';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Loaded, useRefreshControl } from '../Loaded';
import { KorLoader } from '../notices/KorLoader';
import { NoResults } from '../notices/NoResults';
import { FailureNotice } from '../notices/FailureNotice';
import { TryAgain } from '../notices/TryAgain';
import { FilterButtons, type FilterActions } from './FilterButtons';
import { FilterSortTag } from './FilterSortTag';
import { type TileActions } from './KorProductItem';
import { KorProductList, type ProductListRef } from './KorProductList';
import { KorSLPSkeleton } from './KorSLPSkeleton';
import { KorToggleComponent } from './KorToggleComponent';
import type { useListing } from './useListing';

interface Props extends TileActions, FilterActions {
  list: ReturnType<typeof useListing>;
  /** Set for search results and the products of a brand. If there are none, a message contains this text. */
  searchText?: string;
  /** A link after the chips removes all filters. */
  hasClearAll?: boolean;
  /** Hides the filter bar while there are no products. */
  hideCategoriesWhileEmpty?: boolean;
  onScroll?: (offset: number) => void;
  /** Replaces the loader at the end of the list. */
  footer?: ReactNode;
  /** Banners and categories above the filters. */
  children?: ReactNode;
}

type HeadProps = Omit<Props, keyof TileActions | 'searchText' | 'onScroll' | 'footer'> & { listing: Listing };

/** The part above the products: the page's banners, the filter bar and the chips of the selected filters. */
function Head({ list, listing, hasClearAll, hideCategoriesWhileEmpty, children, ...filters }: HeadProps) {
  const { isSingle, setSingle, tryAgain, refresh, removeFilter } = list;
  const { source, products, total, facets, selection, wanted = selection, failed, isNew } = listing;
  const isFilled = products.length > 0;
  const chips = 'url' in source ? chipsOf(facets, wanted) : indexChipsOf(facets, wanted, t('all'));
  const buttons = <FilterButtons {...filters} disabled={!isFilled} />;
  return (
    <View>
      {children}
      {(isFilled || !hideCategoriesWhileEmpty) && (
        <>
          {filters.openDepartments && <View style={[styles.bar, styles.buttons]}>{buttons}</View>}
          <View style={styles.bar}>
            {!filters.openDepartments && buttons}
            <KorToggleComponent
              label={isNew ? undefined : total}
              isList={isSingle}
              onPress={(view) => setSingle(view === 'list')}
            />
          </View>
        </>
      )}
      {chips.length > 0 && (
        <View style={styles.chips}>
          {chips.map((chip) => (
            <FilterSortTag
              key={`${chip.facet}:${chip.option}`}
              label={chip.label}
              onPressCloseTag={() => removeFilter(chip)}
            />
          ))}
          {hasClearAll && (
            <Pressable role="button" hitSlop={8} onPress={refresh} style={styles.clear}>
              <BodyText_14 style={styles.clearText}>{t('clear_all1')}</BodyText_14>
            </Pressable>
          )}
        </View>
      )}
      {isFilled && failed && !failed.isLoadingMore && <FailureNotice isChoice load={tryAgain} />}
    </View>
  );
}

/** Shown in place of the products while there are none: the placeholder, or the reason why the list is empty. */
function NoProducts({ list, searchText }: Pick<Props, 'list' | 'searchText'>) {
  const { listing, isSingle, tryAgain, refresh } = list;
  const { isLoading = true, failed, selection = EMPTY_SELECTION } = listing ?? {};
  const isSearch = searchText !== undefined;
  const isNarrowed = Object.keys(selection.options).length > 0;
  return (
    <Loaded
      content={[]}
      isLoading={isLoading}
      hasFailed={failed !== undefined}
      load={tryAgain}
      skeleton={<KorSLPSkeleton single={isSingle} />}
      empty={
        <View style={[styles.empty, isSearch && styles.noResults]}>
          {isSearch ? (
            <NoResults ErrorType="nosearchItems" searchText={searchText} />
          ) : (
            <BodyText_16 style={styles.message}>{t('products_not_available')}</BodyText_16>
          )}
          {(isNarrowed || !isSearch) && (
            <PrimaryButton
              isTransparent
              text={t(isNarrowed ? 'clear_all' : 'try_again')}
              onPress={refresh}
              style={styles.wayOn}
            />
          )}
        </View>
      }
    />
  );
}

/** The products of a list with its filter bar, chips and states. */
export function PLPResultsList({
  list,
  searchText,
  onScroll,
  footer,
  screen,
  openProduct,
  openOffer,
  addToBag,
  ...above
}: Props) {
  const { listing, isSingle, loadMore, tryAgain, refresh } = list;
  const {
    products = [],
    selection = EMPTY_SELECTION,
    isLoading = true,
    isLoadingMore,
    failed,
  } = listing ?? {};
  const isFilled = products.length > 0;
  const [isScrolledDown, setScrolledDown] = useState(false);

  const scroller = useRef<ProductListRef>(null);
  const toTop = (animated: boolean) => scroller.current?.scrollToOffset({ offset: 0, animated });
  useEffect(() => void toTop(false), [selection]);

  // The list shows failures itself, without a toast.
  const refreshControl = useRefreshControl({ content: products, isLoading, hasFailed: false, load: refresh });

  // The head appears when the first request has succeeded or failed.
  const head = listing && (!listing.isNew || failed) && <Head {...above} list={list} listing={listing} />;
  const end = failed?.isLoadingMore ? (
    <TryAgain onPress={tryAgain} />
  ) : (
    <View style={styles.footer}>{footer ?? (isLoadingMore && <KorLoader loading />)}</View>
  );

  return (
    <View
      testID="brsd_slp_maincontainer"
      collapsable={false}
      aria-busy={isLoading}
      style={[styles.page, isFilled && isLoading && styles.outdated]}
    >
      <KorProductList
        ref={scroller}
        products={products}
        isSingle={isSingle}
        screen={screen}
        openProduct={openProduct}
        openOffer={openOffer}
        addToBag={addToBag}
        onNearEnd={loadMore}
        onScroll={({ nativeEvent: { contentOffset } }) => {
          setScrolledDown(contentOffset.y > ofWidth(3.67));
          onScroll?.(contentOffset.y);
        }}
        refreshControl={refreshControl}
        header={head || undefined}
        footer={isFilled ? end : <NoProducts list={list} searchText={searchText} />}
      />
      {isScrolledDown && <KorBackToTop onPress={() => toTop(true)} />}
    </View>
  );
}

const styles = styleSet('ListingLayoutStyles', {
  page: { flex: 1 },
  outdated: { opacity: 0.5 },
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap', // for large text
    alignItems: 'center',
    columnGap: 20,
    paddingHorizontal: GUTTER,
    paddingVertical: 4,
  },
  buttons: { justifyContent: 'space-evenly' },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: GUTTER,
    paddingBottom: 12,
  },
  clear: { justifyContent: 'center' },
  clearText: { textDecorationLine: 'underline', color: theme.primary },
  empty: { alignItems: 'center', gap: 24, marginTop: ofHeight(15), marginHorizontal: GUTTER },
  noResults: { marginTop: 0 },
  message: { textAlign: 'center', color: theme.primary },
  wayOn: { width: ofWidth(44) },
  footer: { height: ofHeight(8) },
});
