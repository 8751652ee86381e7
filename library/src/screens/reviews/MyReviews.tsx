import { useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import arrow from '../../../assets/images/arrow-right/arrow-right-blue.png';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Icon } from '../../components/Icon';
import { Loaded, useRefreshControl } from '../../components/Loaded';
import { FailureNotice } from '../../components/notices/FailureNotice';
import { Picture } from '../../components/Picture';
import { OwnReview } from '../../components/reviews/OwnReview';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { atMostLines, GUTTER } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_13B, BodyText_14, Wrapper } from '../../theme/text';
import { KorBvPaginationComponent } from './KorBvPaginationComponent';
import { useMyReviews } from './useMyReviews';

interface ProductProps {
  product: { Name?: string; ImageUrl?: string };
  onPress: () => void;
}

const KorBvProductBanner = ({ product: { Name, ImageUrl }, onPress }: ProductProps) => (
  <Pressable role="link" onPress={onPress} style={styles.product}>
    <Picture fit="contain" url={ImageUrl} width={PICTURE} height={PICTURE} />
    <BodyText_13B numberOfLines={atMostLines(2)} style={styles.name}>
      {Name}
    </BodyText_13B>
    <Icon source={arrow} isMirrored={isRTL} style={styles.arrow} />
  </Pressable>
);

/** With more reviews than this, the page number and its arrows are shown. */
const FEW = 3;

/** The reviews that the shopper has written. */
export default function MyReviews() {
  const { load, turnTo } = useMyReviews();
  const { content, isLoading, hasFailed } = load;
  const navigation = useNavigation();
  const refreshControl = useRefreshControl(load);
  const body = useRef<ScrollView>(null);
  const page = content?.page;
  useEffect(() => body.current?.scrollTo({ y: 0, animated: false }), [page]);
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t('my_reviews')} />
      {content && hasFailed && !isLoading && <FailureNotice load={load.load} />}
      <ScrollView
        ref={body}
        aria-busy={isLoading}
        refreshControl={refreshControl}
        style={content && isLoading && styles.outdated}
        contentContainerStyle={styles.page}
      >
        <Loaded {...load}>
          {({ reviews }) =>
            reviews.length ? (
              reviews.map(({ review, product }) => (
                <View key={review.Id} testID="brsd_my_review" style={styles.review}>
                  {product && (
                    <KorBvProductBanner
                      product={product}
                      onPress={() => navigation.push('ProductDetailsPage', { sku: review.ProductId })}
                    />
                  )}
                  <OwnReview review={review} />
                </View>
              ))
            ) : (
              <BodyText_14 style={styles.empty}>{t('no_reviews_available')}</BodyText_14>
            )
          }
        </Loaded>
      </ScrollView>
      {content && content.total > FEW && (
        <KorBvPaginationComponent
          currentPage={content.page}
          pageCount={content.pages}
          onLeftPress={() => turnTo(content.page - 1)}
          onRightPress={() => turnTo(content.page + 1)}
        />
      )}
    </Wrapper>
  );
}

const PICTURE = 56;

const styles = styleSet('MyReviewsStyle', {
  outdated: { opacity: 0.5 },
  page: { gap: 8, paddingBottom: GUTTER },
  review: { gap: 16, padding: GUTTER, backgroundColor: theme.white },
  product: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderColor: theme.price_border,
  },
  name: { flex: 1, color: theme.primary },
  arrow: { width: 20, height: 20 },
  empty: { padding: GUTTER, textAlign: 'center', color: theme.light_gray },
});
