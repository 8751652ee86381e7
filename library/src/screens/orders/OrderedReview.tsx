import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OwnReview } from '../../components/reviews/OwnReview';
import { WriteReviewSheet } from '../../components/reviews/WriteReviewSheet';
import { OneStar } from '../../components/rows/KorRatingRow';
import { Sheet } from '../../components/Sheet';
import type { ReviewRecord } from '../../domain/reviews/records';
import { localDigits, t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { reportWriting } from '../../services/reviews/reports';
import type { ReviewedProduct } from '../../services/reviews/writing';
import { useAppSelector } from '../../state/hooks';
import { hasReviewed } from '../../state/login';
import { postedReview } from '../../state/reviews/posts';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { BodyText_13, BodyText_14 } from '../../theme/text';

const ASPECTS = ['Quality', 'Value', 'Size', 'Length', 'Fit'];

/** An order shows a review with the ratings of these aspects only, without context data and additional fields. */
const shortened = (review: ReviewRecord): ReviewRecord => ({
  ...review,
  ContextDataValues: [],
  AdditionalFields: [],
  SecondaryRatings: ASPECTS.flatMap((aspect) => review.SecondaryRatings.filter(({ Id }) => Id === aspect)),
});

const Rating = ({ value }: { value: number }) => (
  <>
    <BodyText_14 style={styles.rating}>{localDigits(value)}</BodyText_14>
    <OneStar />
  </>
);

interface Props {
  product: ReviewedProduct;
  /** The shopper's review of the product, once it is approved. */
  approved?: ReviewRecord;
}

/** The rating of an ordered product with a link to the shopper's review. Without a review, the link opens the form. */
export function OrderedReview({ product, approved }: Props) {
  const { sku } = product;
  const posted = useAppSelector(postedReview(sku));
  const isReviewed = useAppSelector(hasReviewed(sku));
  const [isOpen, setOpen] = useState(false);
  const own = approved ?? posted;
  const close = () => setOpen(false);

  function open() {
    setOpen(true);
    if (!own) reportWriting(sku);
  }

  return (
    <View testID="brsd_ordered_review">
      <Pressable
        role="button"
        disabled={!own && isReviewed}
        hitSlop={10}
        onPress={open}
        style={[styles.row, !own && isReviewed && styles.done]}
      >
        {own && <Rating value={own.Rating} />}
        <BodyText_13 style={styles.link}>{t(own ? 'view_review' : 'write_a_review')}</BodyText_13>
      </Pressable>
      {isOpen && !own && (
        // Once the review is posted, the sheet below shows it in place of the form.
        <WriteReviewSheet product={product} onClose={close} onPosted={() => undefined} />
      )}
      {isOpen && own && (
        <Sheet isTall title={t('review_bv')} onClose={close}>
          <ScrollView contentContainerStyle={styles.review}>
            <OwnReview review={shortened(own)} />
          </ScrollView>
        </Sheet>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'flex-start', alignItems: 'center', gap: 8 },
  rating: { color: theme.primary },
  done: { opacity: 0.5 },
  link: { color: theme.primary, textDecorationLine: 'underline' },
  review: { padding: GUTTER },
});
