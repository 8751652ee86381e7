import { StyleSheet, View } from 'react-native';
import logo from '../../../assets/images/orvi/logo.png';
import { leftToRight } from '../../domain/leftToRight';
import { groupedNumber } from '../../domain/validation';
import { t } from '../../i18n';
import { Image } from '../../platform/Image';
import { Pressable } from '../../platform/Pressable';
import { fontResize } from '../../theme/fonts';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_16, BodyText_20 } from '../../theme/text';
import { AlertText } from '../notices/AlertText';
import { KorOrviGradientButton } from './KorOrviGradientButton';
import { LoyaltyCard } from './LoyaltyCard';
import { useKnownCard } from './useKnownCard';
import { useLoyaltySheets } from './useLoyaltySheets';

/** Asks a customer whether to link the loyalty card that is registered under their e-mail address. */
export function KorOrviLinkCardPrompt() {
  const { card, isBusy, failure, link, decline } = useKnownCard();
  const sheets = useLoyaltySheets();
  return (
    <LoyaltyCard style={styles.card}>
      <Image aria-hidden source={logo} style={styles.logo} />
      <BodyText_16 style={styles.text}>{t('orvi_card_associates_and_takes_one_click')}</BodyText_16>
      <BodyText_20 style={[styles.text, styles.question]}>{t('do_you_want_to_link')}</BodyText_20>
      <View style={styles.column}>
        {card && <BodyText_16 style={styles.number}>{leftToRight(groupedNumber(card))}</BodyText_16>}
        <KorOrviGradientButton
          label={t('link_your_card')}
          colors={[theme.orviBannerBtnGred2Guest, theme.orviBannerBtnGred1Guest]}
          isBusy={isBusy}
          onPress={() => (card ? void link() : sheets.link())}
        />
      </View>
      <AlertText text={failure} style={styles.text} />
      {card && (
        <Pressable role="button" hitSlop={12} disabled={isBusy} onPress={() => void decline()}>
          <BodyText_16 style={[styles.text, styles.link]}>{t('not_you')}</BodyText_16>
        </Pressable>
      )}
      {sheets.sheet}
    </LoyaltyCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: ofWidth(4) },
  logo: { width: 90, height: 33 },
  text: { textAlign: 'center', fontFamily: fontsOrvi.OrviRegular, color: theme.white },
  question: { fontFamily: fontsOrvi.OrviBold },
  column: { width: ofWidth(68), gap: ofWidth(4) },
  number: {
    borderRadius: fontResize(24),
    lineHeight: ofWidth(12.27),
    textAlign: 'center',
    fontFamily: fontsOrvi.OrviRegularNumber,
    color: theme.orviGray,
    backgroundColor: theme.white,
  },
  link: { textDecorationLine: 'underline' },
});
