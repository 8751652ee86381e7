import { StyleSheet, View } from 'react-native';
import { KorRatingRow } from '../../components/rows/KorRatingRow';
import { useLoad } from '../../components/useLoad';
import { t } from '../../i18n';
import { loadStatistics } from '../../services/reviews/reading';
import { reportReviews } from '../../services/reviews/reports';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';

interface Props {
  sku: string;
  /** As the list of products has shown it. */
  preview?: { rating: number; reviews: number };
}

async function load(sku: string) {
  const product = await loadStatistics(sku);
  reportReviews('page', product);
  return product;
}

/** The product's average rating and number of reviews. */
export function KorBvShowReview({ sku, preview }: Props) {
  const { content } = useLoad(() => load(sku));
  const statistics = content?.FilteredReviewStatistics;
  const rating = statistics?.AverageOverallRating ?? preview?.rating;
  const count = content ? (statistics?.TotalReviewCount ?? 0) : preview?.reviews;
  return (
    <View testID="brsd_pdp_reviews" style={styles.place}>
      {!!count && <KorRatingRow avgRating={rating} totalRatings={count} />}
      {content && !count && <BodyText_14 style={styles.none}>{t('no_review_yet')}</BodyText_14>}
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    alignItems: 'center',
    justifyContent: 'center',
    height: ofWidth(15),
    backgroundColor: theme.white,
  },
  none: { color: theme.light_gray },
});
