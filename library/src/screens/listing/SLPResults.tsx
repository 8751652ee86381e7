import { KorTitleText } from '../../components/headers/KorTitleText';
import { t } from '../../i18n';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { useState, type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { FilterSheet, type FirstPage } from './FilterSheet';
import { PLPResultsListV1 } from './PLPResultsListV1';

interface Props extends Omit<
  ComponentProps<typeof PLPResultsListV1>,
  'openFilters' | 'openDepartments' | 'searchText' | 'hasClearAll'
> {
  /** The search text; missing for other lists. */
  text?: string;
  /** Shows the button for brands and categories. */
  hasDepartments?: boolean;
  /** The title stays above the list when the list is scrolled. */
  showStickySearchResultTitle?: boolean;
}

/** A list whose filters open in a sheet over it. */
export function SLPResults({
  text,
  hasDepartments = true,
  showStickySearchResultTitle,
  children,
  ...results
}: Props) {
  const [sheet, openSheet] = useState<FirstPage>();
  const title = text !== undefined && <KorTitleText label={t('Search_Results')} style={styles.title} />;
  return (
    <>
      {showStickySearchResultTitle && title}
      <PLPResultsListV1
        {...results}
        hasClearAll
        searchText={text ?? ''}
        openFilters={() => openSheet('PLPFilter')}
        openDepartments={hasDepartments ? () => openSheet('SLPBrandCategoryFilter') : undefined}
      >
        {!showStickySearchResultTitle && title}
        {children}
      </PLPResultsListV1>
      {sheet && <FilterSheet id={results.list.id} first={sheet} onClose={() => openSheet(undefined)} />}
    </>
  );
}

const styles = StyleSheet.create({ title: { paddingHorizontal: GUTTER, paddingTop: ofHeight(1.5) } });
