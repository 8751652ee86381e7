import { StyleSheet, View } from 'react-native';
import { Pulse } from '../../platform/Pulse';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';

const rows = [0, 1, 2, 3];

/** The placeholder of a content page. */
export function KorLandingSkeleton() {
  return (
    <View aria-busy style={styles.page}>
      <Pulse style={styles.shapes}>
        <View style={styles.pills}>
          <View style={[styles.shape, styles.pill, styles.pillBefore]} />
          <View style={[styles.shape, styles.pill, styles.pillInFront]} />
          <View style={[styles.shape, styles.pill, styles.pillAfter]} />
        </View>
        <View style={[styles.shape, styles.banner]} />
        <View style={[styles.shape, styles.bar]} />
        <View style={[styles.shape, styles.bar, styles.shortBar]} />
        {rows.map((row) => (
          <View key={row} style={styles.row}>
            <View style={[styles.shape, styles.circle]} />
            <View style={styles.lines}>
              <View style={[styles.shape, styles.line]} />
              <View style={[styles.shape, styles.line, styles.shortLine]} />
            </View>
          </View>
        ))}
      </Pulse>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { height: ofHeight(100), overflow: 'hidden', backgroundColor: theme.app_background },
  shapes: { gap: ofHeight(2) },
  shape: { backgroundColor: theme.white },
  pills: { flexDirection: 'row', justifyContent: 'space-between' },
  pill: { width: ofWidth(20), height: ofHeight(5) },
  pillBefore: { borderTopEndRadius: 20, borderBottomEndRadius: 20 },
  pillInFront: { width: ofWidth(50), borderRadius: 20 },
  pillAfter: { borderTopStartRadius: 20, borderBottomStartRadius: 20 },
  banner: { height: ofHeight(25) },
  bar: { alignSelf: 'center', width: ofWidth(60), height: ofHeight(3), borderRadius: 5 },
  shortBar: { width: ofWidth(40) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ofWidth(4),
    height: ofHeight(8),
    marginHorizontal: GUTTER,
  },
  circle: { width: ofWidth(12), height: ofHeight(5.6), borderRadius: ofWidth(6) },
  lines: { gap: ofHeight(0.8) },
  line: { width: ofWidth(52), height: ofHeight(2.2), borderRadius: 4 },
  shortLine: { width: ofWidth(32) },
});
