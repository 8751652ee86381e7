import { useState } from 'react';
import { View } from 'react-native';
import { isAccepted } from '../../domain/search/suggestions';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { hideKeyboard, hidesKeyboardWhenDragged } from '../../platform/keyboard';
import { personalisation } from '../../platform/sdk/personalisation';
import { fontResize } from '../../theme/fonts';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { KorTitleText } from '../headers/KorTitleText';
import { useRefreshControl } from '../Loaded';
import { KorProductList } from '../listing/KorProductList';
import { useTileActions, type TileReports } from '../listing/useTileActions';
import { KorGenericError } from '../notices/KorGenericError';
import { KorLoader } from '../notices/KorLoader';
import { TryAgain } from '../notices/TryAgain';
import { useHasRendered } from '../useHasRendered';
import { KorSearchBox } from './KorSearchBox';
import { KorTrendingSearchList } from './KorTrendingSearchList';
import { useSuggestions } from './useSuggestions';

interface Props {
  text?: string;
  isLanding?: boolean;
  reports?: TileReports;
  close: () => void;
}

/** The analytics of the product tiles, if the page itself has none. */
const QUIET: TileReports = { screen: 'Search List', skipsPressReport: true };

/** The search box with suggested searches and products, which change with each letter. */
export default function KorTrendingSearch({
  text: first = '',
  isLanding = false,
  reports = QUIET,
  close,
}: Props) {
  const navigation = useNavigation();
  const [text, setText] = useState(first);
  const hasRendered = useHasRendered();
  const found = useSuggestions(text);
  const { suggestions, products, isLoading, hasFailed, load } = found;
  const refreshControl = useRefreshControl({ ...found, content: products });
  const { addedAnimation, ...tiles } = useTileActions(reports);

  function search(title: string) {
    hideKeyboard();
    close();
    navigation.navigate('SearchListPage', { title, searchedAt: Date.now() });
  }
  const report = (keywords: string) =>
    personalisation.trackEvent('Keyword Search', { dyType: 'keyword-search-v1', keywords });

  const isEmpty = !suggestions.length && !products.length;
  const header = (
    <View>
      {!text && suggestions.length > 0 && (
        <KorTitleText testID="trending_searches" label={t('trending_searches')} style={styles.title} />
      )}
      <KorTrendingSearchList
        suggestions={suggestions}
        hasArrows={isLanding}
        onPress={(query) => {
          search(query);
          if (isLanding) report(query);
        }}
      />
      {products.length > 0 && (
        <KorTitleText
          testID="brsd_top_suggestions"
          label={t('top_suggestion')}
          style={[styles.title, styles.products]}
        />
      )}
    </View>
  );

  function footer() {
    if (isLoading || hasFailed) {
      if (!isEmpty) return undefined;
      return hasFailed ? <TryAgain onPress={load} /> : <KorLoader loading />;
    }
    if (text && !products.length) return <KorGenericError ErrorType="nosearchItems" searchText={text} />;
    return undefined;
  }

  return (
    <View testID="brsd_trendingsearch_component" style={styles.overlay}>
      <KorSearchBox
        text={text}
        onChange={(changed) => isAccepted(changed, text) && setText(changed)}
        onCancel={close}
        onSubmit={() => {
          if (!text) return;
          search(text);
          report(text);
        }}
      />
      {hasRendered && (
        <KorProductList
          {...tiles}
          products={products}
          isSingle={false}
          keyboardShouldPersistTaps="handled"
          {...hidesKeyboardWhenDragged}
          refreshControl={refreshControl}
          header={header}
          footer={<View style={styles.footer}>{footer()}</View>}
        />
      )}
      {addedAnimation}
    </View>
  );
}

const styles = styleSet('KorTSStyle', {
  overlay: { flex: 1 },
  title: { paddingHorizontal: GUTTER, paddingTop: ofHeight(2), paddingBottom: ofHeight(1) },
  products: { fontSize: fontResize(16) },
  footer: { minHeight: ofHeight(20) },
});
