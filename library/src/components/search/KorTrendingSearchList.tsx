import { View } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import { suggestionLabel } from '../../domain/search/suggestions';
import { styleSet } from '../../theme/styleSets';
import { KorRowWithImage } from '../rows/KorRowWithImage';

interface Props {
  suggestions: string[];
  hasArrows: boolean;
  onPress: (query: string) => void;
}

/** The suggested searches. */
export function KorTrendingSearchList({ suggestions, hasArrows, onPress }: Props) {
  if (!suggestions.length) return null;
  return (
    <View testID="brsd_TrendingListView_" style={styles.list}>
      {suggestions.map((query, index) => (
        <KorRowWithImage
          key={query}
          testID={`brsd_trending_search_${index}`}
          label={suggestionLabel(query)}
          rightSource={hasArrows ? arrowRightIcon : undefined}
          hideRowSeparator={index === suggestions.length - 1}
          onPress={() => onPress(query)}
        />
      ))}
    </View>
  );
}

const styles = styleSet('KorTSStyle', { list: { boxShadow: '0 5px 5px rgba(51, 51, 51, 0.07)' } });
