import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Boundary } from '../../components/Boundary';
import { later } from '../../components/later';
import { TryAgain } from '../../components/notices/TryAgain';
import { KorRatingRow } from '../../components/rows/KorRatingRow';
import { Sheet } from '../../components/Sheet';
import { useLoad } from '../../components/useLoad';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { loadStatistics } from '../../services/reviews/reading';
import { reportReviews } from '../../services/reviews/reports';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';

const KorBvProductReviewPage = later(() => import('./reviews/KorBvProductReviewPage'));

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

/** The product's average rating and number of reviews. They open the list of all reviews. */
export function KorBvShowReview({ sku, preview }: Props) {
  const { content, hasFailed } = useLoad(() => load(sku));
  const [isOpen, setOpen] = useState(false);
  const statistics = content?.FilteredReviewStatistics;
  const rating = statistics?.AverageOverallRating ?? preview?.rating;
  // A list can lack the number: 0 means nothing there.
  const count = content ? (statistics?.TotalReviewCount ?? 0) : preview?.reviews || undefined;
  return (
    <View testID="brsd_pdp_reviews" style={styles.place}>
      {count === 0 ? (
        <BodyText_14 style={styles.none}>{t('no_review_yet')}</BodyText_14>
      ) : (
        (count || hasFailed) && (
          <Pressable
            role="button"
            aria-label={`${t('review_upper')}${count ? ` (${count})` : ''}`}
            hitSlop={10}
            onPress={() => setOpen(true)}
          >
            {count ? (
              <KorRatingRow avgRating={rating} totalRatings={count} />
            ) : (
              // The list of reviews has its own way to try again.
              <BodyText_14 style={styles.link}>{t('review_upper')}</BodyText_14>
            )}
          </Pressable>
        )
      )}
      {isOpen && (
        <Sheet isTall title={t('ratings_n_reviews')} onClose={() => setOpen(false)}>
          <Boundary fallback={<TryAgain />}>
            <KorBvProductReviewPage sku={sku} />
          </Boundary>
        </Sheet>
      )}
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
  link: { color: theme.primary, textDecorationLine: 'underline' },
});
