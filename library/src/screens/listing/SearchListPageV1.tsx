import { SearchablePage, useSearch } from '../../components/search/SearchablePage';
import { searchReports } from '../../components/search/searchReports';
import { KorSearchInput } from '../../components/search/KorSearchInput';
import { captilaizeString } from '../../domain/texts';
import { t } from '../../i18n';
import { useParams } from '../../navigation';
import { lightTheme as theme } from '../../theme/palettes';
import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { SLPResults } from './SLPResults';
import { useSearchResults } from './useSearchResults';

interface ResultsProps extends Pick<
  ComponentProps<typeof SLPResults>,
  'showStickySearchResultTitle' | 'hideCategoriesWhileEmpty'
> {
  text: string;
  hideSearchBlock?: boolean;
}

function Results({ text, hideSearchBlock, ...look }: ResultsProps) {
  const sorting = useState<string>();
  const { list, addedAnimation, goBack, ...actions } = useSearchResults(text, sorting);
  const search = useSearch();
  const [isScrolled, setScrolled] = useState(false);
  return (
    <SearchablePage search={search} text={text} reports={searchReports}>
      {!hideSearchBlock && (
        <View style={[styles.bar, isScrolled && styles.above]}>
          <KorSearchInput lable={text || t('search_products')} onPress={search.open} onCancel={goBack} />
        </View>
      )}
      <SLPResults {...actions} {...look} list={list} text={text} onScrolled={setScrolled} />
      {addedAnimation}
    </SearchablePage>
  );
}

interface Props extends Omit<ResultsProps, 'text'> {
  /** Replaces the text of the route. */
  myFitTitle?: string;
}

/**
 * The search results with their filters in sheets. Clearing the filters keeps the department, and another search begins
 * with the usual sort order.
 */
export default function SearchListPageV1({ myFitTitle, ...props }: Props) {
  const { title = '', searchedAt } = useParams<'SearchListPage'>();
  const text = captilaizeString(myFitTitle ?? title);
  return <Results key={`${searchedAt} ${text}`} text={text} {...props} />;
}

const styles = StyleSheet.create({
  bar: { paddingVertical: 8, backgroundColor: theme.app_background },
  above: { zIndex: 1, boxShadow: '0 2px 4px rgba(0, 0, 0, 0.2)' },
});
