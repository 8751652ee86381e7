import { StyleSheet, View } from 'react-native';
import { Image } from '../../platform/Image';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';

const full: number = require('../../../assets/images/starIcon/rating-star-full.png');
const outline: number = require('../../../assets/images/starIcon/rating-star-outline.png');

interface Props {
  avgRating?: number;
  totalRatings?: number | string;
}

/** Five stars and how many ratings they stand for. */
export function KorRatingRow({ avgRating, totalRatings = 0 }: Props) {
  const rating = avgRating || 2.5;
  return (
    <View style={styles.row}>
      <View role="img" aria-label={`${rating.toFixed(1)} / 5`} style={styles.stars}>
        {[1, 2, 3, 4, 5].map((star) => (
          <Image key={star} source={star <= Math.round(rating) ? full : outline} style={styles.star} />
        ))}
      </View>
      <BodyText_14 style={styles.total}>({totalRatings})</BodyText_14>
    </View>
  );
}

const STAR = Math.round(ofWidth(4));

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  stars: { flexDirection: 'row', gap: 4 },
  star: { width: STAR, height: STAR },
  total: { color: theme.grey_77 },
});
