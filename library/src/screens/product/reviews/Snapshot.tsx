import { View } from 'react-native';
import { KorBvStepIndicator } from '../../../components/reviews/KorBvStepIndicator';
import { KorRatingRow } from '../../../components/rows/KorRatingRow';
import { distributionOf, recommendedPercent } from '../../../domain/reviews/filters';
import { ratingText } from '../../../domain/reviews/rating';
import type { ReviewStatistics } from '../../../domain/reviews/records';
import { t } from '../../../i18n';
import { fontScale } from '../../../platform/device';
import { shopTextOf } from '../../../services/reviews/reading';
import { lightThemeCompact as colours, lightTheme as theme } from '../../../theme/palettes';
import { styleSet } from '../../../theme/styleSets';
import { BodyText_13, BodyText_14, BodyText_14B, BodyText_16B } from '../../../theme/text';

/** Statistics of the reviews that match the filters: average, share of recommendations, and number of each rating. */
export function Snapshot({ statistics }: { statistics: ReviewStatistics }) {
  const { AverageOverallRating: average, RecommendedCount, SecondaryRatingsAverages } = statistics;
  const sliders = SecondaryRatingsAverages.filter(({ DisplayType }) => DisplayType === 'SLIDER');
  return (
    <View style={styles.block}>
      <BodyText_16B role="heading" testID="brsd_productreview_headingtext" style={styles.heading}>
        {t('review_snapshot')}
      </BodyText_16B>
      <View style={styles.row}>
        <BodyText_14B testID="brsd_productreview_overall_rating" style={styles.text}>
          {t('overall_rating_heading')}
        </BodyText_14B>
        <KorRatingRow avgRating={average} />
        {average > 0 && <BodyText_14 style={styles.text}>{ratingText(average)}</BodyText_14>}
      </View>
      {RecommendedCount > 0 && (
        <BodyText_14 style={styles.text}>
          {recommendedPercent(statistics)}%{t('customer_recommended')}
        </BodyText_14>
      )}
      {distributionOf(statistics).map(({ rating, count, percent }) => (
        <View key={rating} style={styles.row}>
          <BodyText_13 style={[styles.text, styles.stars]}>
            {rating} {t('bvstar')}
          </BodyText_13>
          <View style={styles.track}>
            <View style={[styles.bar, { width: `${percent}%` }]} />
          </View>
          <BodyText_13 style={[styles.text, styles.count]}>{count}</BodyText_13>
        </View>
      ))}
      {sliders.map(({ Id, ValueLabel, AverageRating, ValueRange, MinLabel, MaxLabel }) => (
        <View key={Id} style={styles.slider}>
          <BodyText_14B style={styles.text}>
            {shopTextOf(Id)}
            {ValueLabel && `: ${ValueLabel}`}
          </BodyText_14B>
          <KorBvStepIndicator value={AverageRating} steps={ValueRange} from={MinLabel} to={MaxLabel} />
        </View>
      ))}
    </View>
  );
}

const styles = styleSet('ProductReviewStyles', {
  block: { gap: 12 },
  heading: { color: theme.primary },
  text: { color: theme.subheader },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  stars: { width: 56 * fontScale },
  count: { width: 32 * fontScale },
  track: { flex: 1, height: 10, borderRadius: 5, overflow: 'hidden', backgroundColor: theme.light_blue },
  bar: { height: 10, backgroundColor: colours.star_color },
  slider: { gap: 8, marginTop: 4 },
});
