import { StyleSheet, View } from 'react-native';
import logo from '../../../assets/images/orvi/logo.png';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_12, BodyText_13, BodyText_14, BodyText_18, BodyText_24 } from '../../theme/text';
import { Icon } from '../Icon';
import { KorOrviGradientButton } from './KorOrviGradientButton';
import { KorOrviPillButton } from './KorOrviPillButton';
import { PaleCard } from './LoyaltyCard';

interface Props {
  isGuest: boolean;
  onJoin: () => void;
  onLink: () => void;
  onLearnMore: () => void;
}

/** Invites guests and customers to join the loyalty programme, and customers also to link their card. */
export const JoinCard = ({ isGuest, onJoin, onLink, onLearnMore }: Props) => (
  <PaleCard style={styles.card}>
    <View style={styles.greeting}>
      <View style={styles.words}>
        <BodyText_24 role="heading" style={styles.hello}>
          {t('say_hello_to_orvi')}
        </BodyText_24>
        <BodyText_18 style={styles.rewards}>
          {t('bespoke')} {t('rewards')}
        </BodyText_18>
        <BodyText_18 style={styles.personal}>{t('personalised_for_you')}</BodyText_18>
      </View>
      <Icon source={logo} color={theme.orviPurpleLight} style={styles.logo} />
    </View>
    <Pressable role="link" onPress={onLearnMore} style={styles.more}>
      <BodyText_14 style={styles.link}>{t('learn_more_small')}</BodyText_14>
    </Pressable>
    {isGuest ? (
      <>
        <KorOrviGradientButton
          label={t('join_now')}
          colors={[theme.orviPurpleLight, theme.orviPurpleDark]}
          onPress={onJoin}
        />
        <BodyText_13 style={styles.note}>{t('already_a_member_and_checkout')}</BodyText_13>
      </>
    ) : (
      <View style={styles.ways}>
        <View style={styles.way}>
          <BodyText_12 style={styles.caption}>{t('orvi_member')}</BodyText_12>
          <KorOrviPillButton isOutLine={false} label={t('link_now_text')} onPress={onLink} />
        </View>
        <View style={styles.way}>
          <BodyText_12 style={styles.caption}>{t('become_member')}</BodyText_12>
          <KorOrviPillButton isOutLine label={t('join_now')} onPress={onJoin} />
        </View>
      </View>
    )}
  </PaleCard>
);

const styles = StyleSheet.create({
  card: { flexGrow: 1, justifyContent: 'space-between', gap: 8 },
  greeting: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
  hello: { fontFamily: fontsOrvi.OrviPTSansBold, color: theme.orviMyAccountTextPurple },
  rewards: { fontFamily: fontsOrvi.OrviRegular, color: theme.orviDarkBlue },
  personal: { fontFamily: fontsOrvi.OrviRegular, color: theme.orviPink },
  logo: { width: 90, height: 33 },
  more: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 32 },
  link: {
    fontFamily: fontsOrvi.OrviRegular,
    textDecorationLine: 'underline',
    color: theme.orviPromoBlue,
  },
  note: { textAlign: 'center', fontFamily: fontsOrvi.OrviRegular, color: theme.orviBlue },
  ways: { flexDirection: 'row', gap: 12 },
  way: { flex: 1, gap: 4 },
  caption: { textAlign: 'center', fontFamily: fontsOrvi.OrviRegular, color: theme.orviPurpleMedium },
});
