import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../../components/buttons/PrimaryButton';
import { Loaded } from '../../../components/Loaded';
import { Notice } from '../../../components/notices/Notice';
import { t } from '../../../i18n';
import { lightTheme as theme } from '../../../theme/palettes';
import { GUTTER } from '../../../theme/sizes';
import { BodyText_13, BodyText_14 } from '../../../theme/text';
import { KorBvImageViewer } from './KorBvImageViewer';
import { KorBvReviewItem } from './KorBvReviewItem';
import { ReviewFilters } from './ReviewFilters';
import { Snapshot } from './Snapshot';
import { useReviewList } from './useReviewList';

/** "1 to 10 of 23 reviews" */
const countLine = (shown: number, total: number) =>
  total === 1
    ? `1 ${t('bv_of')} 1 ${t('review_upper')}`
    : `1 ${t('to')} ${shown} ${t('bv_of')} ${total} ${t('reviews')}`;

/** All reviews of a product, with their statistics and filters. */
export default function KorBvProductReviewPage({ sku }: { sku: string }) {
  const { shown, choice, isLoading, isLoadingMore, failed, hasMore, ...list } = useReviewList(sku);
  const [photo, openPhoto] = useState<string>();
  const statistics = shown?.product.FilteredReviewStatistics;

  if (!shown) return <Loaded isLoading={isLoading} hasFailed={!!failed} load={list.tryAgain} />;

  const header = (
    <View style={styles.header}>
      {statistics && (
        <>
          <Snapshot statistics={statistics} />
          <ReviewFilters statistics={statistics} choice={choice} choose={list.choose} />
        </>
      )}
      {failed && !failed.isMore && (
        <Notice
          message={t('something_went_wrong')}
          clickText={t('try_again')}
          onPressRightText={list.tryAgain}
        />
      )}
      {shown.total > 0 && (
        <BodyText_13 style={styles.count}>{countLine(shown.reviews.length, shown.total)}</BodyText_13>
      )}
    </View>
  );
  const footer = hasMore && (
    <View style={styles.footer}>
      {failed?.isMore && <BodyText_14 role="alert">{t('something_went_wrong')}</BodyText_14>}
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
    <View aria-busy={isLoading} style={[styles.list, isLoading && styles.outdated]}>
      <FlashList
        data={shown.reviews}
        keyExtractor={({ Id }) => Id}
        renderItem={({ item }) => (
          // A recycled row of the list belongs to another review: its text is folded again.
          <KorBvReviewItem
            key={item.Id}
            review={item}
            comments={shown.comments}
            sku={sku}
            openPhoto={openPhoto}
          />
        )}
        maintainVisibleContentPosition={{ disabled: true }}
        showsVerticalScrollIndicator={false}
        ListHeaderComponent={header}
        ListEmptyComponent={<BodyText_14 style={styles.empty}>{t('no_reviews_available')}</BodyText_14>}
        ListFooterComponent={footer || null}
      />
      {photo && <KorBvImageViewer url={photo} onClose={() => openPhoto(undefined)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  outdated: { opacity: 0.5 },
  header: { gap: 24, paddingHorizontal: GUTTER, paddingBottom: 16 },
  count: { fontStyle: 'italic', color: theme.light_gray },
  footer: { alignItems: 'stretch', gap: 8, padding: GUTTER },
  empty: { padding: GUTTER, textAlign: 'center', color: theme.light_gray },
});
