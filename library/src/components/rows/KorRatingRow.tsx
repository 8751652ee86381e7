import { type ImageStyle, View } from 'react-native';
import { starsShown } from '../../domain/reviews/rating';
import { Image } from '../../platform/Image';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_11, BodyText_14 } from '../../theme/text';
import { starImages } from './starImages';

interface Props {
  avgRating?: number;
  /** The number of ratings, in brackets after the stars. */
  totalRatings?: number | string;
  /** Smaller, such as on a product tile. */
  isSmall?: boolean;
  /** Set inside a button or link: screen readers then say the rating as a part of its name. */
  isInButton?: boolean;
}

interface StarsProps {
  rating: number;
  isInButton?: boolean;
  style: ImageStyle;
}

/** Five stars, to a tenth of a star: the filled stars lie over the empty ones, cut off at the rating. */
export function Stars({ rating, isInButton, style }: StarsProps) {
  const { text, share } = starsShown(rating);
  return (
    // Phones leave out a view that draws nothing itself, and its label with it.
    <View collapsable={false} accessible={!isInButton} role="img" aria-label={`${text} / 5`}>
      <Image source={starImages.empty} style={style} />
      <View style={[styles.filled, { width: `${share * 100}%` }]}>
        <Image source={starImages.full} style={style} />
      </View>
    </View>
  );
}

/** A full star, beside the number of a rating: the first of the five in the picture. */
export const OneStar = () => (
  <View aria-hidden style={ONE}>
    <Image source={starImages.full} style={styles.smallStarIcons} />
  </View>
);

/** A rating as five stars. */
export function KorRatingRow({ avgRating = 0, totalRatings, isSmall, isInButton }: Props) {
  const Count = isSmall ? BodyText_11 : BodyText_14;
  return (
    <View style={styles.rating}>
      <Stars
        rating={avgRating}
        isInButton={isInButton}
        style={isSmall ? styles.smallStarIcons : styles.starIcons}
      />
      {totalRatings !== undefined && <Count style={styles.total}>({totalRatings})</Count>}
    </View>
  );
}

const SMALL = 14;
const ONE = { width: SMALL, overflow: 'hidden' } as const;
export const sizeOfStars = (size: number) => ({ width: 5 * size, height: size });

const styles = styleSet('ProductReviewStyles', {
  rating: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  starIcons: sizeOfStars(Math.round(ofWidth(5))),
  smallStarIcons: sizeOfStars(SMALL),
  filled: { position: 'absolute', start: 0, overflow: 'hidden' },
  total: { color: theme.light_gray },
});
