import { View } from 'react-native';
import { ModerationNote } from '../../../components/reviews/ReviewParts';
import { ageText } from '../../../domain/dates';
import { isSamePost, type ReviewCommentRecord, type ReviewRecord } from '../../../domain/reviews/records';
import { i18n, t } from '../../../i18n';
import { useAppSelector } from '../../../state/hooks';
import { translationOf, type Content } from '../../../state/reviews/feedback';
import { postedComment } from '../../../state/reviews/posts';
import { lightTheme as theme } from '../../../theme/palettes';
import { styleSet } from '../../../theme/styleSets';
import { BodyText_13, BodyText_13B } from '../../../theme/text';
import { byline } from './byline';
import { FeedbackRow } from './FeedbackRow';
import { KorBvTranslateView } from './KorBvTranslateView';

function Comment({ comment, sku }: { comment: ReviewCommentRecord; sku: string }) {
  const { Id, UserNickname, SubmissionTime, CommentText, ContentLocale, IsSyndicated } = comment;
  const content: Content = { kind: 'review_comment', id: Id };
  const translation = useAppSelector(translationOf(content));
  const shown = translation?.isShown ? translation : undefined;
  return (
    <View style={styles.comment}>
      <BodyText_13 style={styles.head}>
        {byline(UserNickname, SubmissionTime, shown?.language ?? i18n.locale)}
      </BodyText_13>
      <BodyText_13 style={styles.text}>{shown?.text ?? CommentText}</BodyText_13>
      <KorBvTranslateView content={content} original={{ Title: '', text: CommentText, ContentLocale }} />
      {!IsSyndicated && <FeedbackRow content={content} sku={sku} record={comment} />}
    </View>
  );
}

interface Props {
  review: ReviewRecord;
  /** By their ids. */
  comments: Partial<Record<string, ReviewCommentRecord>>;
  sku: string;
}

/** The comment that the shopper has just posted. */
const OwnComment = ({ comment: { SubmissionTime, CommentText } }: { comment: ReviewCommentRecord }) => (
  <View style={styles.comment}>
    <BodyText_13 style={styles.head}>
      {t('you')}
      {ageText(SubmissionTime, new Date(), i18n.locale)}
    </BodyText_13>
    <BodyText_13 style={styles.text}>{CommentText}</BodyText_13>
    <ModerationNote isComment />
  </View>
);

/** The shop's responses to a review, and the comments of shoppers. */
export function KorBvCommentView({ review, comments, sku }: Props) {
  const own = useAppSelector(postedComment(review.Id));
  const listed = review.CommentIds.flatMap((id) => comments[id] ?? []);
  return (
    <>
      {own && !listed.some((comment) => isSamePost(comment, own)) && <OwnComment comment={own} />}
      {review.ClientResponses.map(({ Name, Date: date, Response }, place) => (
        <View key={place} style={styles.comment}>
          <BodyText_13B style={styles.head}>{byline(Name, date, i18n.locale)}</BodyText_13B>
          <BodyText_13 style={styles.text}>{Response}</BodyText_13>
        </View>
      ))}
      {listed.map((comment) => (
        <Comment key={comment.Id} comment={comment} sku={sku} />
      ))}
    </>
  );
}

const styles = styleSet('KorBvCommentViewStyle', {
  comment: { gap: 8, padding: 12, borderRadius: 4, backgroundColor: theme.app_background },
  head: { color: theme.primary },
  text: { color: theme.subheader },
});
