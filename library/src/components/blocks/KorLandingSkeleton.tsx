import { StyleSheet, View } from 'react-native';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { Shape, Skeleton } from '../Skeleton';

/** The placeholder of a content page. */
export const KorLandingSkeleton = () => (
  <Skeleton style={styles.shapes}>
    <View style={styles.pills}>
      <Shape style={[styles.pill, styles.pillBefore]} />
      <Shape style={[styles.pill, styles.pillInFront]} />
      <Shape style={[styles.pill, styles.pillAfter]} />
    </View>
    <Shape style={styles.banner} />
    <Shape style={styles.bar} />
    <Shape style={[styles.bar, styles.shortBar]} />
    {[0, 1, 2, 3].map((row) => (
      <View key={row} style={styles.row}>
        <Shape style={styles.circle} />
        <View style={styles.lines}>
          <Shape style={styles.line} />
          <Shape style={[styles.line, styles.shortLine]} />
        </View>
      </View>
    ))}
  </Skeleton>
);

const styles = StyleSheet.create({
  shapes: { gap: ofHeight(2) },
  pills: { flexDirection: 'row', justifyContent: 'space-between' },
  pill: { width: ofWidth(20), height: ofHeight(5), borderRadius: 20 },
  pillBefore: { borderTopStartRadius: 0, borderBottomStartRadius: 0 },
  pillInFront: { width: ofWidth(50) },
  pillAfter: { borderTopEndRadius: 0, borderBottomEndRadius: 0 },
  banner: { height: ofHeight(25), borderRadius: 0 },
  bar: { alignSelf: 'center', width: ofWidth(60), height: ofHeight(3) },
  shortBar: { width: ofWidth(40) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ofWidth(4),
    height: ofHeight(8),
    marginHorizontal: GUTTER,
  },
  circle: { width: ofWidth(12), height: ofWidth(12), borderRadius: ofWidth(6) },
  lines: { gap: ofHeight(0.8) },
  line: { width: ofWidth(52), height: ofHeight(2.2) },
  shortLine: { width: ofWidth(32) },
});
