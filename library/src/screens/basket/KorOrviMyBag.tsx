import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import infoIcon from '../../../assets/images/info-large/Info-large.png';
import { Icon } from '../../components/Icon';
import { KorOrviAppStoreBanner } from '../../components/loyalty/KorOrviAppStoreBanner';
import { KorOrviCheckoutSpendBanner } from '../../components/loyalty/KorOrviCheckoutSpendBanner';
import { KorOrviGradientButton } from '../../components/loyalty/KorOrviGradientButton';
import { PaleCard } from '../../components/loyalty/LoyaltyCard';
import { useLoyaltySheets } from '../../components/loyalty/useLoyaltySheets';
import { usePointsFor } from '../../components/loyalty/usePointsFor';
import { Tooltip } from '../../components/Tooltip';
import { basketTotal } from '../../domain/basket/totals';
import { basketPoints } from '../../domain/loyalty/earning';
import { t } from '../../i18n';
import { onAppState } from '../../platform/appState';
import { findOwnCardIfStatus, refreshCard } from '../../services/loyalty/membership';
import { getCartTotal } from '../../state/basket/cart';
import { useAppSelector } from '../../state/hooks';
import { getLoyaltyView, isEarning } from '../../state/loyalty/status';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_16, BodyText_18 } from '../../theme/text';
import { KorOrviBagLinkCardForm } from './KorOrviBagLinkCardForm';

/** Searches for a customer's loyalty card if none is linked yet, and reloads its data when they return to the app. */
function useFreshCard() {
  useEffect(() => {
    findOwnCardIfStatus('none', 'found');
    return onAppState((state) => {
      if (state === 'active') refreshCard();
    });
  }, []);
}

function EarnRow({ points }: { points: number }) {
  const text = useAppSelector(isEarning) ? 'on_completion_of_this_purchase' : 'member_will_earn';
  return (
    <View style={styles.row}>
      <BodyText_16 style={styles.earned}>{t(text)}</BodyText_16>
      <BodyText_16 style={styles.points}>
        {points} {t('pts')}
      </BodyText_16>
    </View>
  );
}

function JoinBanner({ points }: { points: number | null }) {
  const { join, sheet } = useLoyaltySheets();
  return (
    <PaleCard style={styles.card}>
      <BodyText_18 style={styles.sentence}>
        {points === null ? (
          t('eperience_orvi')
        ) : (
          <>
            {t('earn')} <BodyText_18 style={styles.figure}>{points}</BodyText_18> {t('points')}{' '}
            {t('with_this_purchase')}
          </>
        )}
      </BodyText_18>
      <View style={styles.way}>
        <View style={styles.button}>
          <KorOrviGradientButton isOutLine label={t('join_now')} onPress={join} />
        </View>
        <Tooltip aria-label={t('eperience_orvi')} text={t('orvi_bag_info')}>
          <Icon source={infoIcon} color={theme.orviPurpleMedium} style={styles.info} />
        </Tooltip>
      </View>
      {sheet}
    </PaleCard>
  );
}

/** The points that the basket earns and, depending on the shopper's card, an invitation or the date when points expire. */
export default function KorOrviMyBag() {
  useFreshCard();
  const view = useAppSelector(getLoyaltyView('basket'));
  // Rounded to two decimals first, so that floating-point errors don't change the number of points.
  const known = usePointsFor(Number(basketTotal(useAppSelector(getCartTotal)).toFixed(2)), basketPoints);
  // Invisible until the points are known, but takes its place, so that the content below doesn't move later.
  const isAwaited = known === undefined;
  const points = isAwaited ? 0 : known;
  return (
    <View
      aria-hidden={isAwaited}
      pointerEvents={isAwaited ? 'none' : 'auto'}
      style={isAwaited && styles.awaited}
    >
      {view === 'join' ? (
        <JoinBanner points={points} />
      ) : (
        <View style={styles.block}>
          {points !== null && <EarnRow points={points} />}
          {view === 'linkCard' && <KorOrviBagLinkCardForm />}
          {view === 'points' && <KorOrviCheckoutSpendBanner />}
          {view === 'app' && <KorOrviAppStoreBanner />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  awaited: { opacity: 0 },
  block: { marginBottom: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginHorizontal: GUTTER,
    paddingVertical: 12,
  },
  earned: { flexShrink: 1, fontFamily: fontsOrvi.OrviLight, color: theme.orviBlackColor },
  points: { flexShrink: 0, fontFamily: fontsOrvi.OrviBold, color: theme.orviPointsColor },
  card: { gap: 12, marginVertical: 12 },
  sentence: { textAlign: 'center', fontFamily: fontsOrvi.OrviLight, color: theme.orviBlack },
  figure: { fontFamily: fontsOrvi.OrviBoldNumber, color: theme.orviPurpleMedium },
  way: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  button: { flex: 1 },
  info: { width: ofWidth(6), height: ofWidth(6) },
});
