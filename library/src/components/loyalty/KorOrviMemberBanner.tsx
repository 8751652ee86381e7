import { StyleSheet, View } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import logo from '../../../assets/images/orvi/logo.png';
import { amountToSpend } from '../../domain/loyalty/earning';
import { leftToRight } from '../../domain/leftToRight';
import { groupedNumber } from '../../domain/validation';
import { t, textOf } from '../../i18n';
import { isRTL } from '../../platform/direction';
import { Image } from '../../platform/Image';
import { invisibleStyle } from '../../platform/outOfSight';
import { Pressable } from '../../platform/Pressable';
import { withCurrency } from '../../services/money';
import { useAppSelector } from '../../state/hooks';
import { getRecognitionRatio, getTierRatio } from '../../state/loyalty/ratios';
import { fontResize } from '../../theme/fonts';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { BodyText_14, BodyText_18 } from '../../theme/text';
import { Icon } from '../Icon';
import { Points } from './Figure';
import { LoyaltyCard } from './LoyaltyCard';
import { NotYou } from './NotYou';
import { cardColours, tierColoursOf } from './tierColours';
import { useDictionary } from './useDictionary';
import { useMembership, type Membership } from './useMembership';

interface ProgressProps extends Pick<Membership, 'tier' | 'progress'> {
  next: string;
}

/** The progress towards the next tier. Space is reserved for the sentence until its amount is known. */
function Progress({ tier, next, progress }: ProgressProps) {
  const { percent = 0, pointsNeeded } = progress ?? {};
  useDictionary('RECOGNITION_ACCRUAL_RATIO');
  const amount = amountToSpend(
    pointsNeeded,
    useAppSelector(getRecognitionRatio),
    useAppSelector(getTierRatio),
  );
  const strong = (text: string) => <BodyText_14 style={styles.strong}>{text}</BodyText_14>;
  return (
    <View style={styles.progress}>
      <View
        role="progressbar"
        aria-label={textOf(next)}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(percent)}
        style={styles.track}
      >
        <View style={[styles.fill, { width: `${percent}%`, backgroundColor: tierColoursOf(tier).bar }]} />
      </View>
      <BodyText_14
        aria-hidden={amount === undefined}
        style={[styles.text, amount === undefined && invisibleStyle]}
      >
        {t('orvi_spend')} {strong(withCurrency(`${amount ?? 1000}`))} {t('orvi_to_reach')}{' '}
        {strong(`${textOf(next)} ${t('orvi_status_small')}`)}
      </BodyText_14>
    </View>
  );
}

/** A member's card with its points, and the progress towards the next tier. */
export function KorOrviMemberBanner({ openRewards }: { openRewards: () => void }) {
  const { isGuest, member, tier, next, progress } = useMembership();
  const { tkr_identifier_number: card = '', tkr_points, tkr_on_hold_points } = member;
  return (
    <>
      {(isGuest || member.tier_code) && (
        <LoyaltyCard colours={cardColours(tier)} style={styles.card}>
          <View style={styles.head}>
            <Image aria-hidden source={logo} style={styles.logo} />
            <BodyText_18 style={styles.number}>{leftToRight(groupedNumber(card))}</BodyText_18>
          </View>
          <View style={styles.points}>
            <Points label={t('point_balance')} points={tkr_points} />
            <Points
              label={t('orviPointHold')}
              explanation={t('orvi_user_banner_tooltip')}
              points={tkr_on_hold_points}
            />
          </View>
          {isGuest ? <NotYou /> : next && <Progress tier={tier} next={next} progress={progress} />}
        </LoyaltyCard>
      )}
      {!isGuest && (
        <Pressable role="link" onPress={openRewards} style={styles.link}>
          <BodyText_14 style={styles.linkText}>{t('orvi_dashboard')}</BodyText_14>
          <Icon source={arrowRightIcon} color={theme.select_time} isMirrored={isRTL} style={styles.arrow} />
        </Pressable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, justifyContent: 'space-between', gap: 16 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  logo: { width: 90, height: 33 },
  number: {
    fontFamily: fontsOrvi.OrviPTSansBoldNumber,
    color: theme.white,
  },
  points: { flexDirection: 'row', gap: 12 },
  progress: { gap: 8 },
  track: { height: 7, padding: 1, borderRadius: 4, backgroundColor: theme.orviProgressBarGray },
  fill: { height: '100%', borderRadius: 4 },
  text: { fontFamily: fontsOrvi.OrviRegular, color: theme.white },
  strong: { fontFamily: fontsOrvi.OrviPTSansBold, fontSize: fontResize(15), color: theme.white },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 4,
    minHeight: 44,
    marginHorizontal: GUTTER,
  },
  linkText: { fontFamily: fontsOrvi.OrviBold, color: theme.select_time },
  arrow: { width: 16, height: 16 },
});
