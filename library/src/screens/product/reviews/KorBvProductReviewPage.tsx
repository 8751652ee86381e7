import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { PrimaryButton } from '../../../components/buttons/PrimaryButton';
import { Loaded } from '../../../components/Loaded';
import { AlertText } from '../../../components/notices/AlertText';
import { FailureNotice } from '../../../components/notices/FailureNotice';
import { VirtualList } from '../../../components/VirtualList';
import { isChanged } from '../../../domain/reviews/filters';
import { withPosted, type ReviewRecord } from '../../../domain/reviews/records';
import { t } from '../../../i18n';
import { useAppSelector } from '../../../state/hooks';
import { postedReview } from '../../../state/reviews/posts';
import { lightTheme as theme } from '../../../theme/palettes';
import { GUTTER } from '../../../theme/sizes';
import { styleSet } from '../../../theme/styleSets';
import { BodyText_13, BodyText_14 } from '../../../theme/text';
import { views } from '../../../views';
import { KorBvReviewItem } from './KorBvReviewItem';
import { KorBvWriteComment } from './KorBvWriteComment';
import { ReviewFilters } from './ReviewFilters';
import { Snapshot } from './Snapshot';
import { WriteButton } from './WriteButton';
import type { ProductReviews } from './useProductReviews';
import { useReviewList } from './useReviewList';

/** "1 to 10 of 23 reviews" */
const countLine = (shown: number, total: number) =>
  total === 1
    ? `1 ${t('bv_of')} 1 ${t('review_upper')}`
    : `1 ${t('to')} ${shown} ${t('bv_of')} ${total} ${t('reviews')}`;

interface Props {
  sku: string;
  writing: Pick<ProductReviews, 'write' | 'isReviewed'>;
}

/** All reviews of a product, with their statistics and filters. */
export default function KorBvProductReviewPage({ sku, writing }: Props) {
  const { shown, choice, isLoading, isLoadingMore, failed, hasMore, ...list } = useReviewList(sku);
  const posted = useAppSelector(postedReview(sku));
  const [commented, setCommented] = useState<ReviewRecord>();
  const { FilteredReviewStatistics: statistics } = shown?.product ?? {};
  const hasStatistics = !!statistics?.TotalReviewCount || isChanged(choice);
  const reviews = withPosted(shown?.reviews ?? [], isChanged(choice) ? undefined : posted);

  const Review = views.KorBvReviewItem ?? KorBvReviewItem;
  const renderReview = (review: ReviewRecord) => (
    // The list reuses its rows for other reviews. The key resets their state, so that an unfolded text is folded again.
    <Review
      key={review.Id}
      review={review}
      comments={shown?.comments ?? {}}
      sku={sku}
      onComment={() => setCommented(review)}
    />
  );

  if (!shown) {
    return (
      <ScrollView>
        {reviews.map(renderReview)}
        <Loaded isLoading={isLoading} hasFailed={!!failed} load={list.tryAgain} />
      </ScrollView>
    );
  }

  const header = (
    <View style={styles.header}>
      <WriteButton {...writing} />
      {statistics && hasStatistics && (
        <>
          <Snapshot statistics={statistics} />
          <ReviewFilters statistics={statistics} choice={choice} choose={list.choose} />
        </>
      )}
      {failed && !failed.isMore && <FailureNotice isChoice load={list.tryAgain} />}
      {shown.total > 0 && (
        <BodyText_13 style={styles.count}>{countLine(shown.reviews.length, shown.total)}</BodyText_13>
      )}
    </View>
  );
  const footer = hasMore && (
    <View style={styles.footer}>
      {failed?.isMore && <AlertText Size={BodyText_14} text={t('something_went_wrong')} />}
      <PrimaryButton
        isTransparent
        testID="review_more"
        isBusy={isLoadingMore}
        text={t(failed?.isMore ? 'try_again' : 'load_more')}
        onPress={list.loadMore}
      />
    </View>
  );
  return (
    <View collapsable={false} aria-busy={isLoading} style={[styles.list, isLoading && styles.outdated]}>
      <VirtualList
        data={reviews}
        keyExtractor={({ Id }) => Id}
        renderItem={({ item }) => renderReview(item)}
        ListHeaderComponent={header}
        ListEmptyComponent={<BodyText_14 style={styles.empty}>{t('no_reviews_available')}</BodyText_14>}
        ListFooterComponent={footer || null}
      />
      {commented && <KorBvWriteComment review={commented} onClose={() => setCommented(undefined)} />}
    </View>
  );
}

const styles = styleSet('KorBvListShowReviewStyle', {
  list: { flex: 1 },
  outdated: { opacity: 0.5 },
  header: { gap: 24, paddingHorizontal: GUTTER, paddingBottom: 16 },
  count: { fontStyle: 'italic', color: theme.light_gray },
  footer: { alignItems: 'stretch', gap: 8, padding: GUTTER },
  empty: { padding: GUTTER, textAlign: 'center', color: theme.light_gray },
});
