import { useState } from 'react';
import { View } from 'react-native';
import verified from '../../../../assets/images/reviews/verified.png';
import award from '../../../../assets/images/reviews/badge.png';
import recommended from '../../../../assets/images/reviews/recommended.png';
import { PrimaryButton } from '../../../components/buttons/PrimaryButton';
import { Icon } from '../../../components/Icon';
import { Picture } from '../../../components/Picture';
import { ModerationNote, ReviewFacts, ReviewPhotos } from '../../../components/reviews/ReviewParts';
import { KorRatingRow } from '../../../components/rows/KorRatingRow';
import type { ReviewCommentRecord, ReviewRecord } from '../../../domain/reviews/records';
import { i18n, t, type TextKey } from '../../../i18n';
import { Pressable } from '../../../platform/Pressable';
import { getBazaarVoiceConfigs, getBazaarVoiceDrupalConfigs } from '../../../state/app';
import { useAppSelector } from '../../../state/hooks';
import type { RootState } from '../../../state/store';
import { translationOf, type Content } from '../../../state/reviews/feedback';
import { postedComment } from '../../../state/reviews/posts';
import { lightTheme as theme } from '../../../theme/palettes';
import { GUTTER } from '../../../theme/sizes';
import { styleSet } from '../../../theme/styleSets';
import { BodyText_12, BodyText_13, BodyText_13B, BodyText_14, BodyText_14B } from '../../../theme/text';
import { byline } from './byline';
import { FeedbackRow } from './FeedbackRow';
import { KorBvCommentView } from './KorBvCommentView';
import { KorBvTranslateView } from './KorBvTranslateView';

const reviewBadges: Record<string, Partial<Record<string, TextKey>>> = {
  Merit: {
    top1: 'top_contributor_badge',
    top10: 'top_10_contributor_badge',
    top25: 'top_25_contributor_badge',
    top50: 'top_50_contributor_badge',
    top100: 'top_100_contributor_badge',
    top250: 'top_250_contributor_badge',
    top500: 'top_500_contributor_badge',
    top1000: 'top_1000_contributor_badge',
  },
  Affiliation: { Staff: 'staff_badge' },
  Rank: { Expert: 'expert_badge' },
  Custom: { featured: 'featured_badge', verifiedPurchaser: 'verify_purchaser_badge' },
};

function Badges({ badges }: { badges: ReviewRecord['Badges'] }) {
  if (!useAppSelector(getBazaarVoiceConfigs).is_bv_user_badges_enabled) return null;
  return badges.map(({ Id, BadgeType }) => {
    const key = reviewBadges[BadgeType]?.[Id];
    const isVerified = Id === 'verifiedPurchaser';
    return (
      key && (
        <View key={Id} style={styles.row}>
          <Icon
            source={isVerified ? verified : award}
            color={isVerified ? theme.validGreen : theme.primary}
            style={styles.icon}
          />
          <BodyText_12 style={isVerified ? styles.verified : styles.text}>{t(key)}</BodyText_12>
        </View>
      )
    );
  });
}

/** Whether reviews can be commented on. While the settings are missing, they can. */
function areCommentsEnabled(root: RootState) {
  const { basic } = getBazaarVoiceDrupalConfigs(root);
  return !basic || !!basic.comment_submission;
}

/** Texts with more characters are folded to two lines. */
const MAX_UNFOLDED_LENGTH = 80;

function ReviewText({ text }: { text: string }) {
  const [isOpen, open] = useState(false);
  const isLong = text.length > MAX_UNFOLDED_LENGTH;
  return (
    <>
      <BodyText_14 numberOfLines={isLong && !isOpen ? 2 : undefined} style={styles.text}>
        {text}
      </BodyText_14>
      {isLong && (
        <Pressable role="button" aria-expanded={isOpen} hitSlop={10} onPress={() => open(!isOpen)}>
          <BodyText_13 style={styles.link}>{t(isOpen ? 'show_less' : 'show_more')}</BodyText_13>
        </Pressable>
      )}
    </>
  );
}

interface Props {
  review: ReviewRecord;
  comments: Partial<Record<string, ReviewCommentRecord>>;
  /** The SKU of the reviewed product. */
  sku: string;
  /** Opens the form for a comment. */
  onComment: () => void;
}

/** A review in the list of a product's reviews. */
export function KorBvReviewItem({ review, comments, sku, onComment }: Props) {
  const { Id, Title, ContentLocale, IsRecommended, SyndicationSource } = review;
  const content: Content = { kind: 'review', id: Id };
  const translation = useAppSelector(translationOf(content));
  const shown = translation?.isShown ? translation : undefined;
  const isApproved = review.ModerationStatus === 'APPROVED';
  const ownComment = useAppSelector(postedComment(Id));
  const canBeCommented = useAppSelector(areCommentsEnabled);
  const canComment = isApproved && !review.IsSyndicated && !ownComment && canBeCommented;
  return (
    <View testID="brsd_review" style={styles.card}>
      <KorRatingRow avgRating={review.Rating} />
      {!!Title && <BodyText_14B style={styles.title}>{shown?.Title || Title}</BodyText_14B>}
      <BodyText_12 style={styles.quiet}>
        {byline(review.UserNickname, review.SubmissionTime, shown?.language ?? i18n.locale)}
      </BodyText_12>
      <Badges badges={review.Badges} />
      <ReviewFacts review={review} />
      <ReviewText text={shown?.text ?? review.ReviewText} />
      {isApproved && (
        <KorBvTranslateView content={content} original={{ Title, text: review.ReviewText, ContentLocale }} />
      )}
      <ReviewPhotos review={review} />
      {IsRecommended !== undefined && (
        <View style={styles.row}>
          <Icon source={recommended} color={IsRecommended ? theme.primary : theme.grey} style={styles.icon} />
          <BodyText_13 style={styles.text}>
            <BodyText_13B style={styles.answer}>{t(IsRecommended ? 'yes' : 'no')}.</BodyText_13B>{' '}
            {t('would_recommend_this_product')}
          </BodyText_13>
        </View>
      )}
      {isApproved && !review.IsSyndicated ? (
        <FeedbackRow content={content} sku={sku} record={review} />
      ) : (
        SyndicationSource && (
          <View style={styles.row}>
            {SyndicationSource.LogoImageUrl && (
              <Picture fit="contain" url={SyndicationSource.LogoImageUrl} width={40} height={20} />
            )}
            <BodyText_12 style={styles.quiet}>
              {t('original_posted_on_bv')} {SyndicationSource.Name}
            </BodyText_12>
          </View>
        )
      )}
      {canComment && <PrimaryButton isTransparent minHeight text={t('commnetbv')} onPress={onComment} />}
      <KorBvCommentView review={review} comments={canBeCommented ? comments : {}} sku={sku} />
      {!isApproved && <ModerationNote />}
    </View>
  );
}

const styles = styleSet('KorBvReviewItemStyle', {
  card: {
    alignItems: 'stretch',
    gap: 10,
    paddingVertical: 20,
    marginHorizontal: GUTTER,
    borderTopWidth: 1,
    borderColor: theme.price_border,
  },
  title: { color: theme.secondary },
  text: { color: theme.subheader },
  answer: { color: theme.subheader },
  quiet: { color: theme.light_gray },
  link: { color: theme.primary, textDecorationLine: 'underline' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 18, height: 18 },
  verified: { color: theme.validGreen },
});
