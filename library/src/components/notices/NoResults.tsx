import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_14, BodyText_20 } from '../../theme/text';

export type Search = { searchText: string } & (
  { ErrorType: 'noresults'; searchHeadingText: string } | { ErrorType: 'nosearchItems' | 'noresults_message' }
);

function textsOf(search: Search) {
  const { searchText } = search;
  switch (search.ErrorType) {
    case 'noresults':
      return [search.searchHeadingText, `${t('your_search_store')}"${searchText}"`, t('did_you_match')];
    case 'nosearchItems':
      return [t('no_matching_items'), t('slp_your_search', { searchText })];
    case 'noresults_message':
      return [t('noresults_message'), t('order_empty'), `"${searchText}"`];
  }
}

/** Shown when a search has no results. */
export function NoResults(search: Search) {
  const [heading, ...lines] = textsOf(search);
  const isInList = search.ErrorType === 'noresults';
  return (
    <View style={[styles.block, !isInList && styles.low]}>
      <BodyText_20 isBold role="heading" style={styles.heading}>
        {heading}
      </BodyText_20>
      <BodyText_14 isBold={isInList} style={styles.text}>
        {lines.join('\n')}
      </BodyText_14>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8, paddingHorizontal: GUTTER },
  low: { marginTop: ofWidth(60) },
  heading: { textAlign: 'center', color: theme.primary },
  text: { textAlign: 'center', color: theme.subheader },
});
