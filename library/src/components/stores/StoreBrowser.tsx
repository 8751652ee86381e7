import { Fragment, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n, t } from '../../i18n';
import type { BrowsedStore } from '../../domain/stores/collection';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { BodyText_14, Wrapper } from '../../theme/text';
import { KorSegmentView } from '../buttons/KorSegmentView';
import { Loaded } from '../Loaded';
import { NoResults } from '../notices/NoResults';
import { FailureNotice } from '../notices/FailureNotice';
import { usePlaces } from '../usePlaces';
import { KorLocationSearch, SEARCH_HEIGHT } from './KorLocationSearch';
import { KorStoreMapView } from './KorStoreMapView';
import type { StoreSearch } from './useStoreSearch';

interface Props<Store extends BrowsedStore> {
  search: StoreSearch<Store>;
  /** Shown above the search box. Without a header, the component is a part of a page instead of a whole page. */
  header?: ReactNode;
  /** Called when the map begins or ceases to fill the page. */
  onResize?: (isWhole: boolean) => void;
  searchTitle: string;
  /**
   * The shopper chooses a store here for an order or an appointment. It stays chosen when its card is closed, and the stores
   * stay on the page when a search has no match.
   */
  isChoice?: boolean;
  renderList: (stores: (Store & { distance?: string })[]) => ReactNode;
  /** The card of a store on the map. Without it the page has no map. */
  renderCard?: (store: Store & { distance?: string }, close: () => void) => ReactNode;
}

/** Finds stores around the shopper or a place, in a list and on a map. */
export function StoreBrowser<Store extends BrowsedStore>({
  search,
  header,
  onResize,
  searchTitle,
  isChoice = false,
  renderList,
  renderCard,
}: Props<Store>) {
  // The addresses of stores need the names of areas.
  usePlaces();
  const example = useAppSelector(getMarketConfig)?.search_placeholder?.[i18n.locale];
  const { stores, chosen, choose } = search;
  const [view, setView] = useState<0 | 1>(0);
  const [isWhole, setWhole] = useState(false);
  const [unmatched, setUnmatched] = useState<string>();

  function resize(toWhole: boolean) {
    setWhole(toWhole);
    onResize?.(toWhole);
  }

  function changeView(index: 0 | 1) {
    setView(index);
    resize(index === 1 && !!chosen);
  }

  function resizeMap(toWhole: boolean) {
    resize(toWhole);
    if (!toWhole && !isChoice) choose(undefined);
  }

  const Page = header ? Wrapper : Fragment;
  return (
    <Page>
      {!isWhole && header}
      <View style={styles.page}>
        {!isWhole && (
          <View testID="brsd_korsegmentview_component" style={styles.top}>
            {renderCard && (
              <KorSegmentView
                tab1title={t('list_view')}
                tab2title={t('map_view')}
                selectedIndex={view}
                onPressTab={changeView}
              />
            )}
          </View>
        )}
        {stores.hasFailed && !stores.isLoading && !!stores.content?.length && (
          <FailureNotice load={stores.load} />
        )}
        <View collapsable={false} style={[styles.page, stores.isLoading && styles.old]}>
          {unmatched ? (
            <View style={styles.unmatched}>
              <NoResults
                ErrorType="noresults"
                searchHeadingText={t('no_match_stores')}
                searchText={unmatched}
              />
            </View>
          ) : (
            <Loaded {...stores} empty={<BodyText_14 style={styles.none}>{t('no_store_found')}</BodyText_14>}>
              {(content) =>
                renderCard && view ? (
                  <KorStoreMapView
                    {...search}
                    stores={content}
                    isWhole={isWhole}
                    onResize={resizeMap}
                    renderCard={renderCard}
                  />
                ) : (
                  <Fragment key={search.searches}>{renderList(content)}</Fragment>
                )
              }
            </Loaded>
          )}
        </View>
        <KorLocationSearch
          title={searchTitle}
          placeholder={example || t('location_place_holder')}
          onChoose={(id) => void search.choosePlace(id)}
          onUnmatched={isChoice ? undefined : setUnmatched}
          isNearShopper={search.isNearShopper}
          isLocating={search.isLocating}
          onLocate={search.locate}
          style={isWhole && styles.away}
        />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  top: { paddingTop: SEARCH_HEIGHT + ofHeight(1.5), paddingHorizontal: GUTTER, paddingBottom: ofHeight(1.5) },
  old: { opacity: 0.5 },
  none: { padding: GUTTER, textAlign: 'center', color: theme.subheader },
  unmatched: { flex: 1, justifyContent: 'center' },
  away: { display: 'none' },
});
