import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import infoIcon from '../../../assets/images/info-large/Info-large.png';
import { t } from '../../i18n';
import { fontResize } from '../../theme/fonts';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_14, BodyText_16 } from '../../theme/text';
import { Icon } from '../Icon';
import { Tooltip } from '../Tooltip';

interface Props {
  label: string;
  /** Explains the figure. */
  explanation?: string;
  children: ReactNode;
}

/** A labelled value on a loyalty card. */
export const Figure = ({ label, explanation, children }: Props) => (
  <View style={styles.figure}>
    <View style={styles.heading}>
      <BodyText_14 style={styles.label}>{label}</BodyText_14>
      {explanation && (
        <Tooltip aria-label={label} text={explanation}>
          <Icon source={infoIcon} color={theme.white} style={styles.info} />
        </Tooltip>
      )}
    </View>
    <View style={styles.pill}>
      <BodyText_16 isFitted style={styles.value}>
        {children}
      </BodyText_16>
    </View>
  </View>
);

export const Points = ({ label, explanation, points = 0 }: Omit<Props, 'children'> & { points?: number }) => (
  <Figure label={label} explanation={explanation}>
    <BodyText_16 style={styles.number}>{points}</BodyText_16> {t('pts')}
  </Figure>
);

const styles = StyleSheet.create({
  figure: { flex: 1, gap: 4 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 24 },
  label: { fontFamily: fontsOrvi.OrviRegular, color: theme.white },
  info: { width: ofWidth(4.27), height: ofWidth(4.27) },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    height: ofWidth(10.26),
    paddingHorizontal: 8,
    borderRadius: fontResize(28),
    backgroundColor: theme.orviBannerBtnGred1,
  },
  value: { textAlign: 'center', fontFamily: fontsOrvi.OrviPTSansBold, color: theme.white },
  number: { fontFamily: fontsOrvi.OrviPTSansBoldNumber, color: theme.white },
});
