import { StyleSheet, View } from 'react-native';
import infoIcon from '../../../assets/images/info-large/Info-large.png';
import { Icon } from '../../components/Icon';
import { useLoyaltySheets } from '../../components/loyalty/useLoyaltySheets';
import { usePointsFor } from '../../components/loyalty/usePointsFor';
import { Tooltip } from '../../components/Tooltip';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { getLoyaltyView } from '../../state/loyalty/status';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_16 } from '../../theme/text';

/** The link to join or to link a card. It disappears once the shopper is a member, and an open sheet with it. */
function Invitation() {
  const isGuest = useAppSelector(isGuestUser);
  const { join, link, sheet } = useLoyaltySheets();
  return (
    <>
      <Pressable role="button" onPress={() => (isGuest ? join() : link())}>
        <BodyText_16 style={[styles.text, styles.link]}>
          {t(isGuest ? 'sign_up_to_access' : 'sign_in_to_access')}
        </BodyText_16>
      </Pressable>
      {sheet}
    </>
  );
}

/** The points that a purchase of this amount earns. Shoppers who aren't members also see how to join. */
export default function KorOrviPDPReward({ amount }: { amount: number }) {
  const points = usePointsFor(amount);
  const view = useAppSelector(getLoyaltyView('product'));
  if (points === undefined || (points === null && view === 'plain')) return <View style={styles.row} />;
  return (
    <View style={styles.row}>
      {points !== null && (
        <BodyText_16 style={styles.text}>
          {t('earn')} <BodyText_16 style={styles.points}>{points}</BodyText_16> {t('orvi_points')}
        </BodyText_16>
      )}
      <Tooltip aria-label={t('orvi_points')} text={t('orvi_pdp_tooltip')}>
        <Icon source={infoIcon} color={theme.orviPurpleMedium} style={styles.info} />
      </Tooltip>
      {view === 'joinLink' && <Invitation />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 24,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  text: { fontFamily: fontsOrvi.OrviLight, color: theme.orviPurpleMedium },
  points: { fontFamily: fontsOrvi.OrviBoldNumber, color: theme.orviPurpleMedium },
  link: { textDecorationLine: 'underline' },
  info: { width: ofWidth(4.27), height: ofWidth(4.27) },
});
