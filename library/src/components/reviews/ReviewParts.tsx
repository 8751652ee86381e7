import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ReviewRecord } from '../../domain/reviews/records';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { getBazaarVoiceDrupalConfigs } from '../../state/app';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_13, BodyText_13B } from '../../theme/text';
import { Picture } from '../Picture';
import { ScrollRow } from '../ScrollRow';
import { KorRatingRow } from '../rows/KorRatingRow';
import { KorBvImageViewer } from './KorBvImageViewer';
import { KorBvStepIndicator } from './KorBvStepIndicator';

/**
 * What reviewers say about themselves. If the shop has switched off `show_location_filter`, and a reviewer has given a place
 * of residence, other shoppers see none of these facts.
 */
function contextOf({ ContextDataValues }: ReviewRecord, isOwn: boolean) {
  const isHidden = !isOwn && getBazaarVoiceDrupalConfigs().basic?.show_location_filter === false;
  return isHidden && ContextDataValues.some(({ Id }) => Id === 'location_filter') ? [] : ContextDataValues;
}

/** What reviewers say about themselves, and how they rate single aspects of the product. */
export function ReviewFacts({ review, isOwn = false }: { review: ReviewRecord; isOwn?: boolean }) {
  const facts = [
    ...contextOf(review, isOwn).map(({ DimensionLabel, ValueLabel }) => [DimensionLabel, ValueLabel]),
    ...review.AdditionalFields.map(({ Label, Value }) => [Label, Value]),
  ];
  return (
    <>
      {facts.map(([label, value]) => (
        <BodyText_13 key={label} style={styles.text}>
          <BodyText_13B style={styles.text}>{label}:</BodyText_13B> {value}
        </BodyText_13>
      ))}
      {review.SecondaryRatings.map(
        ({ Label, Value, ValueLabel, DisplayType, ValueRange, MinLabel, MaxLabel }) =>
          DisplayType === 'SLIDER' ? (
            <View key={Label} style={styles.slider}>
              <BodyText_13 style={styles.text}>
                <BodyText_13B style={styles.text}>
                  {Label}
                  {ValueLabel && ': '}
                </BodyText_13B>
                <BodyText_13 style={[styles.text, styles.answer]}>{ValueLabel}</BodyText_13>
              </BodyText_13>
              <KorBvStepIndicator value={Value} steps={ValueRange} from={MinLabel} to={MaxLabel} />
            </View>
          ) : (
            <View key={Label} style={styles.row}>
              <BodyText_13B style={[styles.text, styles.wide]}>{Label}</BodyText_13B>
              <KorRatingRow isSmall avgRating={Value} />
            </View>
          ),
      )}
    </>
  );
}

/** The photos of a review. A press shows one as large as the screen. */
export function ReviewPhotos({ review: { Photos } }: { review: ReviewRecord }) {
  const [opened, open] = useState<string>();
  if (!Photos.length) return null;
  return (
    <>
      <ScrollRow contentContainerStyle={styles.photos}>
        {Photos.map((url, place) => (
          <Pressable
            key={url}
            role="button"
            aria-label={t('picture_of', { picture: place + 1, pictures: Photos.length })}
            onPress={() => open(url)}
          >
            <Picture url={url} width={PHOTO} height={PHOTO} />
          </Pressable>
        ))}
      </ScrollRow>
      {opened && <KorBvImageViewer url={opened} onClose={() => open(undefined)} />}
    </>
  );
}

/** Tells the shopper that others will see the review or comment once it is approved. */
export const ModerationNote = ({ isComment }: { isComment?: boolean }) => (
  <BodyText_13 role="status" style={styles.note}>
    {t(isComment ? 'thanks_for_submitting_comment' : 'thanks_for_submitting')}
  </BodyText_13>
);

const PHOTO = 84;

const styles = StyleSheet.create({
  text: { color: theme.subheader },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  wide: { flex: 1 },
  slider: { gap: 8 },
  answer: { fontStyle: 'italic' },
  photos: { gap: 8 },
  note: { padding: 12, borderRadius: 4, color: theme.primary, backgroundColor: theme.tertiary },
});
