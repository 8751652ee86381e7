import { StyleSheet, View } from 'react-native';
import infoIcon from '../../../assets/images/info-large/Info-large.png';
import { leftToRight } from '../../domain/leftToRight';
import { t } from '../../i18n';
import { fontResize } from '../../theme/fonts';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_14, BodyText_15 } from '../../theme/text';
import { Icon } from '../../components/Icon';
import { Tooltip } from '../../components/Tooltip';

interface Props {
  value: number;
  isUsedPoints?: boolean;
}

/** The loyalty points earned by an order or spent on it; nothing if there are none. */
export function KorOrviOrderPoint({ value, isUsedPoints }: Props) {
  if (!value) return null;
  return (
    <View style={styles.row}>
      <BodyText_15 style={styles.title}>
        {t(isUsedPoints ? 'orvi_points_used' : 'orvi_points_earned')}
      </BodyText_15>
      <BodyText_14 style={[styles.points, isUsedPoints && styles.used]}>
        {isUsedPoints ? value : leftToRight(`+ ${value}`)}
      </BodyText_14>
      {!isUsedPoints && (
        <Tooltip aria-label={t('orvi_points_earned')} text={t('orvi_points_earn_tooltip')}>
          <Icon source={infoIcon} color={theme.orviPurpleMedium} style={styles.info} />
        </Tooltip>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: GUTTER,
    borderBottomWidth: 1,
    borderBottomColor: theme.orviBorderLightGray,
    backgroundColor: theme.white,
  },
  title: { flex: 1, fontFamily: fontsOrvi.OrviBold, color: theme.orviPurpleMedium },
  points: {
    fontFamily: fontsOrvi.OrviPTSansBoldNumber,
    fontSize: fontResize(14),
    color: theme.orviGreen,
  },
  used: { color: theme.redDark },
  info: { width: ofWidth(4.27), height: ofWidth(4.27) },
});
