import { View } from 'react-native';
import type { ReviewRecord } from '../../domain/reviews/records';
import { lightTheme as theme } from '../../theme/palettes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_14, BodyText_14B } from '../../theme/text';
import { KorRatingRow } from '../rows/KorRatingRow';
import { ModerationNote, ReviewFacts, ReviewPhotos } from './ReviewParts';

/** A review that the shopper has written. */
export const OwnReview = ({ review }: { review: ReviewRecord }) => (
  <View style={styles.review}>
    <KorRatingRow avgRating={review.Rating} />
    {!!review.Title && <BodyText_14B style={styles.title}>{review.Title}</BodyText_14B>}
    <ReviewFacts isOwn review={review} />
    {!!review.ReviewText && <BodyText_14 style={styles.text}>{review.ReviewText}</BodyText_14>}
    <ReviewPhotos review={review} />
    {review.ModerationStatus !== 'APPROVED' && <ModerationNote />}
  </View>
);

const styles = styleSet('KorBvViewReviewComponentStyle', {
  review: { alignItems: 'stretch', gap: 10 },
  title: { color: theme.secondary },
  text: { color: theme.subheader },
});
