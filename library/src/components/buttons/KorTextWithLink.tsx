import { StyleSheet, View } from 'react-native';
import { t, type TextKey } from '../../i18n';
import { useNavigation } from '../../navigation';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';

interface LinkProps {
  page: string;
  label: TextKey;
  testID: string;
}

function Link({ page, label, testID }: LinkProps) {
  const { push } = useNavigation(); // `navigate` closes the form if an information page is open below it.
  return (
    <Pressable role="link" hitSlop={12} onPress={() => push('StaticPages', { URI: page })}>
      <BodyText_13 testID={testID} style={styles.link}>
        {t(label)}
      </BodyText_13>
    </Pressable>
  );
}

/** The terms and the privacy policy, to which a shopper agrees by registering. */
export const KorTextWithLink = () => (
  <View testID="brsd_terms_conditions_policy" style={styles.block}>
    <BodyText_13 testID="brsd_by_registering_you_agree_to_our">
      {t('by_registering_you_agree_to_our')}
    </BodyText_13>
    <View style={styles.links}>
      <Link page="terms-conditions-sale" label="terms_conditions" testID="brsd_terms_conditions" />
      <BodyText_13 style={isRTL && styles.joined}>{t('and')}</BodyText_13>
      <Link page="privacy-policy" label="privacy_policy" testID="brsd_privacy_policy" />
    </View>
  </View>
);

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: ofHeight(0.5) },
  links: { flexDirection: 'row', gap: ofWidth(1) },
  /** The Arabic "and" is written as a part of the next word. */
  joined: { marginEnd: -ofWidth(1) },
  link: { color: theme.primary, textDecorationLine: 'underline' },
});
