import { StyleSheet, View } from 'react-native';
import arrow from '../../../assets/images/arrow-right/arrow-right-blue.png';
import { Icon } from '../../components/Icon';
import { t } from '../../i18n';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_14 } from '../../theme/text';

interface Props {
  /** The first page is 1. */
  currentPage: number;
  pageCount: number;
  onLeftPress: () => void;
  onRightPress: () => void;
}

/** The page number, between the arrows to the previous and the next page. */
export function KorBvPaginationComponent({ currentPage, pageCount, onLeftPress, onRightPress }: Props) {
  const arrows = [
    { label: t('previous_page'), isEnd: currentPage <= 1, isMirrored: !isRTL, onPress: onLeftPress },
    { label: t('next_page'), isEnd: currentPage >= pageCount, isMirrored: isRTL, onPress: onRightPress },
  ];
  const [previous, next] = arrows.map(({ label, isEnd, isMirrored, onPress }) => (
    <Pressable
      key={label}
      role="button"
      aria-label={label}
      disabled={isEnd}
      onPress={onPress}
      style={[styles.press, isEnd && styles.end]}
    >
      <Icon source={arrow} isMirrored={isMirrored} style={styles.arrow} />
    </Pressable>
  ));
  return (
    <View style={styles.row}>
      {previous}
      <BodyText_14 style={styles.text}>
        {isRTL ? `${pageCount} / ${currentPage}` : `${currentPage} / ${pageCount}`}
      </BodyText_14>
      {next}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: theme.white,
  },
  press: { padding: 14 },
  end: { opacity: 0.4 },
  arrow: { width: 20, height: 20 },
  text: { color: theme.primary },
});
