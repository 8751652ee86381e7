import { StyleSheet, View } from 'react-native';
import { alignEnd, isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_11, BodyText_13, BodyText_9B } from '../../theme/text';
import { Icon } from '../Icon';

interface Props {
  label: string;
  /** The colour of the label. */
  colour?: string;
  onPress?: () => void;
  /** An icon before the label. */
  source?: number;
  /** The current value. */
  rightLabel?: string;
  /** Usually an arrow. */
  rightSource?: number;
  /** The number of new items, shown beside the label. */
  notificationCount?: number;
  /** Highlights the row that was pressed last. */
  isActive?: boolean;
  /** Set for a row that opens and closes what follows it. */
  isExpanded?: boolean;
  /** Without a background. */
  transparent?: boolean;
  hideRowSeparator?: boolean;
  /** Underlined, without changing the case of the label. */
  isIA?: boolean;
  testID?: string;
}

/** A row of a menu. */
export function KorRowWithImage({
  label,
  colour = theme.primary,
  onPress,
  source,
  rightLabel,
  rightSource,
  notificationCount,
  isActive,
  isExpanded,
  transparent,
  hideRowSeparator,
  isIA,
  testID = 'bsrd_korrowwithimage_lablel',
}: Props) {
  const letters = isIA ? styles.underlined : label.includes('FAQ') && styles.capitals;
  return (
    <View
      testID={`${testID}view`}
      style={[
        styles.row,
        isActive && styles.active,
        transparent && styles.transparent,
        !hideRowSeparator && styles.gap,
      ]}
    >
      <Pressable
        testID={`${testID}ContentStyle`}
        role={onPress && 'button'}
        aria-expanded={isExpanded}
        disabled={!onPress}
        onPress={onPress}
        style={styles.content}
      >
        <View testID={`${testID}BlockOne`} style={styles.start}>
          {source && <Icon source={source} style={styles.picture} />}
          <BodyText_13
            isCapitalised={!letters}
            testID={testID}
            style={[styles.label, letters, { color: colour }]}
          >
            {label}
          </BodyText_13>
          {notificationCount !== undefined && (
            <View style={styles.badge}>
              <BodyText_9B style={styles.count}>
                {notificationCount > 99 ? '99+' : notificationCount}
              </BodyText_9B>
            </View>
          )}
        </View>
        {!!rightLabel && (
          <BodyText_11 numberOfLines={1} style={styles.value}>
            {rightLabel}
          </BodyText_11>
        )}
        {rightSource && <Icon source={rightSource} isMirrored={isRTL} style={styles.icon} />}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: ofWidth(2), backgroundColor: theme.white },
  active: { backgroundColor: theme.light_blue },
  transparent: { backgroundColor: theme.app_background },
  gap: { marginBottom: ofHeight(0.2) },
  content: { flexDirection: 'row', alignItems: 'center', gap: ofWidth(1), marginHorizontal: GUTTER },
  start: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  label: { maxWidth: ofWidth(80), paddingStart: ofWidth(1.5), lineHeight: 40 },
  underlined: { textDecorationLine: 'underline' },
  capitals: { textTransform: 'uppercase' },
  badge: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    marginStart: ofWidth(2),
    borderRadius: 14,
    backgroundColor: theme.pink,
  },
  count: { color: theme.btn_text },
  value: { maxWidth: ofWidth(50), textAlign: alignEnd, color: theme.gray },
  icon: { width: ofWidth(4), height: ofHeight(4) },
  picture: { width: ofWidth(6), height: ofWidth(6), marginEnd: ofWidth(2) },
});
