import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import infoIcon from '../../../assets/images/info-large/Info-large.png';
import { Icon } from '../../components/Icon';
import { Tooltip } from '../../components/Tooltip';
import { t, type TextKey } from '../../i18n';
import { useAppSelector } from '../../state/hooks';
import { getMember } from '../../state/loyalty/member';
import { isEarning } from '../../state/loyalty/status';
import { fontResize } from '../../theme/fonts';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';
import { useEarnings } from './useEarnings';

interface SentenceProps {
  /** The words before the number. */
  start: TextKey;
  points: number;
  children?: ReactNode;
}

const Sentence = ({ start, points, children }: SentenceProps) => (
  <BodyText_14 style={styles.text}>
    {t(start)} <BodyText_14 style={styles.number}>{points}</BodyText_14>{' '}
    <BodyText_14 style={styles.bold}>{t('points')}</BodyText_14> {children}
  </BodyText_14>
);

const Info = ({ text }: { text: TextKey }) => (
  <Tooltip aria-label={t('orvi_points_earned')} text={t(text)}>
    <Icon source={infoIcon} color={theme.orviPurpleMedium} style={styles.info} />
  </Tooltip>
);

/**
 * The points that the order earns for this shopper, or would earn for a member. A sentence is left out while its
 * number is unknown.
 */
export function KorOrviCartReward() {
  const isMember = useAppSelector(isEarning);
  const { tkr_points: balance } = useAppSelector(getMember);
  const earned = useEarnings();
  const earning = earned !== undefined && (
    <Sentence start={isMember ? 'you_will_earn' : 'member_will_earn'} points={earned}>
      {t('with_this_purchase')}
    </Sentence>
  );
  return (
    <LinearGradient
      colors={[theme.orviBgGradiantStart, theme.orviBgGradiantEnd]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={styles.banner}
    >
      {isMember ? (
        balance !== undefined && <Sentence start="you_have" points={balance} />
      ) : (
        <View style={styles.row}>
          <BodyText_14 style={[styles.text, styles.bold]}>{t('earn_redeem_as_shop').trim()}</BodyText_14>
          <Info text="orvi_bag_info" />
        </View>
      )}
      {earning && (
        <View style={styles.row}>
          {earning}
          {isMember && <Info text="orvi_shop_tooltip" />}
        </View>
      )}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  banner: {
    gap: 8,
    justifyContent: 'center',
    minHeight: ofWidth(21),
    paddingHorizontal: GUTTER,
    paddingVertical: ofWidth(4),
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1, fontFamily: fontsOrvi.OrviLight, color: theme.orviTextBlack },
  bold: { fontFamily: fontsOrvi.OrviBold, color: theme.orviPurpleMedium },
  number: {
    fontFamily: fontsOrvi.OrviBoldNumber,
    fontSize: fontResize(15),
    color: theme.orviPurpleMedium,
  },
  info: { width: ofWidth(4.27), height: ofWidth(4.27) },
});
