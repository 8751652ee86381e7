import { useEffect } from 'react';
import { View } from 'react-native';
import { TextField } from '../../../components/forms/TextField';
import { useForm } from '../../../components/forms/useForm';
import { FormBody } from '../../../components/reviews/FormBody';
import { KorBvReviewPolicyLinks } from '../../../components/reviews/KorBvReviewPolicyLinks';
import { ReviewPhotos } from '../../../components/reviews/ReviewParts';
import { KorRatingRow } from '../../../components/rows/KorRatingRow';
import { Sheet } from '../../../components/Sheet';
import { commentFaults } from '../../../domain/reviews/form';
import type { ReviewRecord } from '../../../domain/reviews/records';
import { i18n, t } from '../../../i18n';
import { loadFingerPrint, postComment } from '../../../services/reviews/writing';
import { getBazaarVoiceDrupalConfigs } from '../../../state/app';
import { useAppSelector } from '../../../state/hooks';
import { getNickname, getSignInUserEmail } from '../../../state/login';
import { lightTheme as theme } from '../../../theme/palettes';
import { styleSet } from '../../../theme/styleSets';
import { BodyText_12, BodyText_13, BodyText_13B } from '../../../theme/text';
import { byline } from './byline';

const Review = ({ review }: { review: ReviewRecord }) => (
  <View style={styles.review}>
    <BodyText_13B role="heading" style={styles.heading}>
      {t('my_comment_for')}
    </BodyText_13B>
    <KorRatingRow avgRating={review.Rating} />
    <BodyText_12 style={styles.quiet}>
      {byline(review.UserNickname, review.SubmissionTime, i18n.locale)}
    </BodyText_12>
    {!!review.Title && <BodyText_13B style={styles.text}>{review.Title}</BodyText_13B>}
    <BodyText_13 style={styles.text}>{review.ReviewText}</BodyText_13>
    <ReviewPhotos review={review} />
  </View>
);

interface Props {
  review: ReviewRecord;
  onClose: () => void;
}

/** The form for a comment on a review. Guests can fill it in, too. */
export function KorBvWriteComment({ review, onClose }: Props) {
  const { comment_box_min_length: min, comment_box_max_length: max } =
    useAppSelector(getBazaarVoiceDrupalConfigs).basic ?? {};
  const email = useAppSelector(getSignInUserEmail) ?? '';
  const nickname = useAppSelector(getNickname);
  const form = useForm({
    isSentByButton: true,
    keepsFailure: true,
    start: { comment: '', nickname, email },
    storedValues: { email },
    check: (values) => commentFaults(values, min || 20),
    async send(values) {
      await postComment(review.Id, values);
      onClose();
    },
  });
  useEffect(() => void loadFingerPrint(), []);
  const whileTyping = { minErrorLength: 1 };
  return (
    <Sheet isTall isForm title={t('post_a_comment')} onClose={onClose}>
      <FormBody form={form} failure={form.failure} submitText={t('post_comment')} onCancel={onClose}>
        <Review review={review} />
        <BodyText_12 style={styles.quiet}>{t('required_fields')}</BodyText_12>
        <TextField
          testID="brsd_comment_text"
          title={t('comment_star')}
          multiline
          maxLength={max || 50}
          autoCapitalize="sentences"
          placeholder={t('example_love_this_product')}
          {...form.field('comment', whileTyping)}
        />
        <TextField
          testID="brsd_comment_nickname"
          title={t('screen_name')}
          maxLength={40}
          placeholder={t('example_user')}
          {...form.field('nickname', whileTyping)}
        />
        <TextField
          testID="brsd_comment_email"
          title={t('emailAddress_star')}
          keyboardType="email-address"
          autoComplete="email"
          editable={!email}
          placeholder={t('example_email')}
          {...form.field('email')}
        />
        <KorBvReviewPolicyLinks />
      </FormBody>
    </Sheet>
  );
}

const styles = styleSet('KorBvWriteCommentStyle', {
  review: { gap: 8 },
  heading: { color: theme.primary },
  text: { color: theme.subheader },
  quiet: { color: theme.light_gray },
});
