import { StyleSheet } from 'react-native';
import logo from '../../../assets/images/orvi/logo.png';
import { t } from '../../i18n';
import { Image } from '../../platform/Image';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_16, BodyText_20 } from '../../theme/text';
import { KorOrviGradientButton } from './KorOrviGradientButton';
import { LoyaltyCard } from './LoyaltyCard';

interface Props {
  onJoin: () => void;
  onLink: () => void;
}

const FILL = [theme.orviPurpleMedium, theme.orviPurpleNew];

/** Invites a signed-in customer to link their loyalty card or to join. */
export const AccountJoinCard = ({ onJoin, onLink }: Props) => (
  <LoyaltyCard style={styles.card}>
    <Image aria-hidden source={logo} style={styles.logo} />
    <BodyText_20 role="heading" style={[styles.text, styles.strong]}>
      {t('signup_join_orvi_to_earn')}
    </BodyText_20>
    <BodyText_16 style={styles.text}>{t('signup_already_member')}</BodyText_16>
    <KorOrviGradientButton label={t('signup_link_account')} colors={FILL} onPress={onLink} />
    <BodyText_16 style={styles.text}>{t('signup_ready_to_be_rewarded')}</BodyText_16>
    <KorOrviGradientButton isOutLine label={t('signup_join_now')} onPress={onJoin} />
  </LoyaltyCard>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12 },
  logo: { width: 90, height: 33 },
  text: { textAlign: 'center', fontFamily: fontsOrvi.OrviRegular, color: theme.white },
  strong: { fontFamily: fontsOrvi.OrviBold },
});
