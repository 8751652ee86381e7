import { View } from 'react-native';
import { KorRatingRow } from '../../components/rows/KorRatingRow';
import { useLoad } from '../../components/useLoad';
import { starsShown } from '../../domain/reviews/rating';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { loadStatistics } from '../../services/reviews/reading';
import { reportReviews } from '../../services/reviews/reports';
import { useAppSelector } from '../../state/hooks';
import { postedReview } from '../../state/reviews/posts';
import { ratingOf } from '../../state/reviews/statistics';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_14 } from '../../theme/text';
import type { ProductReviews } from './reviews/useProductReviews';

interface Props {
  sku: string;
  /** The rating as the list of products has shown it. */
  preview?: { rating: number; reviews: number };
  reviews: ProductReviews;
}

async function load(sku: string) {
  const product = await loadStatistics(sku);
  reportReviews('page', product);
  return product;
}

/**
 * The product's average rating and number of reviews. A press opens the list of reviews or, if there are none, the form
 * for the first one.
 */
export function KorBvShowReview({ sku, preview, reviews: { isReviewed, write, openList } }: Props) {
  const { hasFailed } = useLoad(() => load(sku));
  const known = useAppSelector(ratingOf(sku));
  const hasPosted = !!useAppSelector(postedReview(sku));
  // In the preview, 0 can also mean that the list lacks the number of reviews.
  const rating =
    known ?? (preview?.reviews ? { average: preview.rating, reviews: preview.reviews } : undefined);
  const isFirst = rating?.reviews === 0 && !hasPosted;
  const figures = rating?.reviews ? `: ${starsShown(rating.average).text} / 5 (${rating.reviews})` : '';
  return (
    <View testID="brsd_pdp_reviews" style={styles.place}>
      {(rating || hasFailed) && (
        <Pressable
          role="button"
          aria-label={isFirst ? undefined : `${t('review_upper')}${figures}`}
          disabled={isFirst && isReviewed}
          hitSlop={10}
          onPress={isFirst ? write : openList}
        >
          {rating?.reviews ? (
            <KorRatingRow isInButton avgRating={rating.average} totalRatings={rating.reviews} />
          ) : (
            // After a failure this link opens the list of reviews, which has a button to try again.
            <BodyText_14 style={[styles.link, isFirst && isReviewed && styles.done]}>
              {t(isFirst ? 'write_a_review' : 'review_upper')}
            </BodyText_14>
          )}
        </Pressable>
      )}
    </View>
  );
}

const styles = styleSet('KorBvShowReviewStyle', {
  place: {
    alignItems: 'center',
    justifyContent: 'center',
    height: ofWidth(15),
    backgroundColor: theme.white,
  },
  link: { color: theme.primary, textDecorationLine: 'underline' },
  done: { opacity: 0.5 },
});
