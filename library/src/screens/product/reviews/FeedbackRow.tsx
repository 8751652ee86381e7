import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertText } from '../../../components/notices/AlertText';
import { t } from '../../../i18n';
import { Pressable } from '../../../platform/Pressable';
import { reportFault } from '../../../platform/failures';
import { reportContent, vote } from '../../../services/reviews/feedback';
import { getBazaarVoiceConfigs } from '../../../state/app';
import { useAppSelector } from '../../../state/hooks';
import { isGuestUser } from '../../../state/login';
import { isReported, voteOf, type Content } from '../../../state/reviews/feedback';
import { lightTheme as theme } from '../../../theme/palettes';
import { BodyText_12 } from '../../../theme/text';

interface LinkProps {
  label: string;
  /** What it refers to, for screen readers. */
  about?: string;
  count?: number;
  /** Without this function the link can't be pressed. */
  onPress?: () => void;
}

function Link({ label, about = '', count, onPress }: LinkProps) {
  return (
    <Pressable
      role="button"
      aria-label={`${about} ${label}`.trim()}
      disabled={!onPress}
      hitSlop={10}
      onPress={onPress}
      style={styles.link}
    >
      <BodyText_12 style={onPress ? styles.active : styles.inactive}>{label}</BodyText_12>
      {count !== undefined && <BodyText_12 style={styles.count}>({count})</BodyText_12>}
    </Pressable>
  );
}

interface Props {
  content: Content;
  /** The SKU of the reviewed product. */
  sku: string;
  record: { TotalPositiveFeedbackCount: number; TotalNegativeFeedbackCount: number };
}

/** Asks whether a review or comment was helpful, and lets the shopper report it. */
export function FeedbackRow({ content, sku, record }: Props) {
  const given = useAppSelector(voteOf(content));
  const hasReported = useAppSelector(isReported(content));
  const isGuest = useAppSelector(isGuestUser);
  const { is_allow_anonymous_feedback } = useAppSelector(getBazaarVoiceConfigs);
  const isAllowed = !isGuest || is_allow_anonymous_feedback;
  const isReview = content.kind === 'review';
  const [hasFailed, setFailed] = useState(false);
  if (given && !isReview) return null;

  const send = (feedback: () => Promise<void>) => () => {
    setFailed(false);
    void feedback().catch((failure) => {
      reportFault(failure);
      setFailed(true);
    });
  };

  const question = t(isReview ? 'was_this_review_helpful' : 'was_this_comment_helpful');
  const choice = (isHelpful: boolean, total: number) => ({
    label: t(isHelpful ? 'yesbv' : 'nobv'),
    about: question,
    count: given?.isHelpful === isHelpful ? Math.max(given.count, total) : total,
    onPress: isAllowed && !given ? send(() => vote(content, { isHelpful, count: total, sku })) : undefined,
  });
  return (
    <View>
      <BodyText_12 style={styles.question}>{question}</BodyText_12>
      <View style={styles.row}>
        <Link {...choice(true, record.TotalPositiveFeedbackCount)} />
        <Link {...choice(false, record.TotalNegativeFeedbackCount)} />
        <Link
          label={t(hasReported ? 'reportedbv' : 'reportbv')}
          onPress={isAllowed && !hasReported ? send(() => reportContent(content)) : undefined}
        />
      </View>
      <AlertText text={hasFailed ? t('something_went_wrong') : undefined} style={styles.failure} />
    </View>
  );
}

const styles = StyleSheet.create({
  question: { color: theme.subheader },
  row: { flexDirection: 'row', gap: 24, marginTop: 8 },
  link: { flexDirection: 'row', gap: 4 },
  active: { color: theme.primary, textDecorationLine: 'underline' },
  inactive: { color: theme.light_gray },
  count: { color: theme.light_gray },
  failure: { marginTop: 8, color: theme.alert },
});
