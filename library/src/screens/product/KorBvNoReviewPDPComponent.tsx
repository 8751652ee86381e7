import { View } from 'react-native';
import { t } from '../../i18n';
import { useAppSelector } from '../../state/hooks';
import { ratingOf } from '../../state/reviews/statistics';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_13, BodyText_14, BodyText_14B } from '../../theme/text';
import type { ProductReviews } from './reviews/useProductReviews';
import { WriteButton } from './reviews/WriteButton';

/** Invites the shopper to review a product that has no reviews. */
export function KorBvNoReviewPDPComponent({ sku, reviews }: { sku: string; reviews: ProductReviews }) {
  const rating = useAppSelector(ratingOf(sku));
  if (rating?.reviews !== 0) return null;
  return (
    <View testID="brsd_pdp_no_review" style={styles.block}>
      <BodyText_14B role="heading" style={styles.heading}>
        {t('ratings_n_reviews')}
      </BodyText_14B>
      <BodyText_14 style={styles.text}>{t('no_review_yet')}</BodyText_14>
      <BodyText_13 style={styles.text}>{t('tell_others_what_youthink')}</BodyText_13>
      <WriteButton {...reviews} />
    </View>
  );
}

const styles = styleSet('KorBvNoReviewPDPComponentStyle', {
  block: { alignItems: 'stretch', gap: 12, padding: GUTTER, backgroundColor: theme.white },
  heading: { textAlign: 'center', color: theme.primary },
  text: { textAlign: 'center', color: theme.subheader },
});
