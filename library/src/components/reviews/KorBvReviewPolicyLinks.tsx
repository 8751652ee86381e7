import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_13 } from '../../theme/text';
import { KorStaticPageModal } from '../blocks/KorStaticPageModal';

const TERMS = {
  text: 'terms_conditions',
  page: 'customer-ratings-and-reviews-and-questions-and-answers-terms-use',
} as const;
const GUIDELINES = { text: 'review_guide', page: 'writing-guidelines' } as const;

/** Links to the terms for posts, and to the guidelines for reviews. They open above the form. */
export function KorBvReviewPolicyLinks({ hasGuidelines }: { hasGuidelines?: boolean }) {
  const [opened, open] = useState<string>();
  return (
    <View style={styles.row}>
      {[TERMS, ...(hasGuidelines ? [GUIDELINES] : [])].map(({ text, page }) => (
        <Pressable key={page} role="link" hitSlop={10} onPress={() => open(page)}>
          <BodyText_13 style={styles.link}>{t(text)}</BodyText_13>
        </Pressable>
      ))}
      {opened && <KorStaticPageModal URI={opened} onClose={() => open(undefined)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 24 },
  link: { color: theme.primary, textDecorationLine: 'underline' },
});
