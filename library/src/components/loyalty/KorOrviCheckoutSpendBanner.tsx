import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import expireIcon from '../../../assets/images/orvi/icon-expire/icon-expire.png';
import { i18n, t } from '../../i18n';
import { shortDay } from '../../services/dates';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { getMember } from '../../state/loyalty/member';
import { OrviGetUserPointsAction } from '../../state/loyalty/programme';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';
import { Icon } from '../Icon';

const Bold = ({ children }: { children: string | number }) => (
  <BodyText_14 style={[styles.text, styles.bold]}>{children}</BodyText_14>
);
const Figure = ({ children }: { children: string | number }) => (
  <BodyText_14 style={[styles.text, styles.figure]}>{children}</BodyText_14>
);

/** How many points will expire, and when. Reloads the member's points each time it is shown. */
export function KorOrviCheckoutSpendBanner() {
  const dispatch = useAppDispatch();
  useEffect(() => void dispatch(OrviGetUserPointsAction()), [dispatch]);
  const { tkr_points_to_expire: points, tkr_points_expiry_date: date = '' } = useAppSelector(getMember);
  const day = shortDay(date);
  if (points === undefined || !day) return null;
  return (
    <View testID="orvi_points_expiry" style={styles.badge}>
      <Icon source={expireIcon} color={theme.white} style={styles.icon} />
      {i18n.locale === 'ar' ? (
        <BodyText_14 style={styles.text}>
          {t('will_expire_by')} <Figure>{points}</Figure> <Bold>{t('points')}</Bold> {t('point_pre')}{' '}
          <Figure>{day}</Figure>
        </BodyText_14>
      ) : (
        <BodyText_14 style={styles.text}>
          <Figure>{points}</Figure> <Bold>{t('points')}</Bold> {t('will_expire_by')} <Figure>{day}</Figure>
        </BodyText_14>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: GUTTER,
    padding: ofWidth(3),
    borderRadius: ofWidth(3),
    backgroundColor: theme.orviPointExpireColor,
  },
  icon: { width: ofWidth(6), height: ofWidth(6) },
  text: { flexShrink: 1, fontFamily: fontsOrvi.OrviLight, color: theme.white },
  bold: { fontFamily: fontsOrvi.OrviBold },
  figure: { fontFamily: fontsOrvi.OrviBoldNumber },
});
