import { StyleSheet, View } from 'react-native';
import type { Destination } from '../../domain/routes';
import { i18n, t, type TextKey } from '../../i18n';
import { useNavigation } from '../../navigation';
import { isRTL } from '../../platform/direction';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_11, BodyText_12, TextPart } from '../../theme/text';

/**
 * The market's tax note, which Kuwait has only at checkout, and links to the terms that apply to an order. Outside the
 * checkout it also shows the market's `checkoutInfo`, such as when orders are sent.
 */
export function Legal({ hasTerms = true, isCheckout = false }) {
  const { navigate } = useNavigation();
  const market = useAppSelector(getMarketConfig);
  const link = (text: TextKey, { route, params }: Destination) => (
    <TextPart role="link" onPress={() => navigate(route, params)} style={styles.link}>
      {t(text)}
    </TextPart>
  );
  const taxNote = (isCheckout || market?.code.alpha2 !== 'KW') && market?.vatInfo?.[i18n.locale];
  const deliveryNote = hasTerms && !isCheckout && market?.checkoutInfo?.[i18n.locale];
  return (
    <View style={styles.block}>
      {taxNote && <BodyText_12 style={styles.vat}>{taxNote}</BodyText_12>}
      {hasTerms && (
        <BodyText_12 style={styles.terms}>
          {t('by_placing')}{' '}
          {link('privacy_policy', { route: 'StaticPages', params: { URI: 'privacy-policy' } })} {t('and')}
          {/* The Arabic "and" is written as a part of the next word. */}
          {isRTL ? '' : ' '}
          {link('terms_of_use', { route: 'StaticPages', params: { URI: 'terms-conditions-sale' } })}.{' '}
          {t('read_our')} {link('return_policy', { route: 'ReturnsRefunds' })}
        </BodyText_12>
      )}
      {deliveryNote && <BodyText_11 style={styles.checkoutInfo}>{deliveryNote}</BodyText_11>}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 12, paddingHorizontal: ofWidth(9), paddingVertical: ofHeight(4) },
  vat: { maxWidth: ofWidth(70), textAlign: 'center', color: theme.black },
  terms: { textAlign: 'center', color: theme.subheader },
  link: { textDecorationLine: 'underline' },
  checkoutInfo: { textAlign: 'center', color: theme.light_gray },
});
