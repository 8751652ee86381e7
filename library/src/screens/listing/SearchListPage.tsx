import { KorSearchInput } from '../../components/search/KorSearchInput';
import { KorTitleText } from '../../components/headers/KorTitleText';
import { PLPResultsList } from '../../components/listing/PLPResultsList';
import { SearchablePage, useSearch } from '../../components/search/SearchablePage';
import { searchReports } from '../../components/search/searchReports';
import { useOutsideLink } from '../../components/useOutsideLink';
import { captilaizeString } from '../../domain/texts';
import { t } from '../../i18n';
import { useParams } from '../../navigation';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { useState } from 'react';
import { View } from 'react-native';
import { useSearchResults, type Sorting } from './useSearchResults';

interface Props {
  text: string;
  sorting: Sorting;
}

function SearchResults({ text, sorting }: Props) {
  const { list, addedAnimation, goBack, ...actions } = useSearchResults(text, sorting, 'results');
  const search = useSearch();
  return (
    <SearchablePage search={search} text={captilaizeString(text)} reports={searchReports}>
      <View style={styles.bar}>
        <KorSearchInput lable={text || t('search_products')} onPress={search.open} onCancel={goBack} />
      </View>
      <KorTitleText label={t('Search_Results')} allowFontScaling={false} style={styles.title} />
      <PLPResultsList {...actions} list={list} />
      {addedAnimation}
    </SearchablePage>
  );
}

/** The search results. */
export default function SearchListPage() {
  const { title = '', searchedAt, isExternalDeepLink } = useParams<'SearchListPage'>();
  useOutsideLink(isExternalDeepLink);
  const sorting = useState<string>();
  // Each search has its own list. Only the sort order stays.
  return <SearchResults key={`${searchedAt} ${title}`} text={title} sorting={sorting} />;
}

const styles = styleSet('SearchListStyles', {
  bar: { paddingTop: 8 },
  title: { paddingHorizontal: GUTTER, paddingTop: ofHeight(1.5), fontSize: 20, textAlign: 'center' },
});
