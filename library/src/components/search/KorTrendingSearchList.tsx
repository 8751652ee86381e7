import { View } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import { suggestionLabel } from '../../domain/search/suggestions';
import { KorRowWithImage } from '../rows/KorRowWithImage';

interface Props {
  suggestions: string[];
  hasArrows: boolean;
  onPress: (query: string) => void;
}

/** The suggested searches. */
export function KorTrendingSearchList({ suggestions, hasArrows, onPress }: Props) {
  return (
    <View testID="brsd_TrendingListView_">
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
