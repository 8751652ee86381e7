import { StyleSheet, View } from 'react-native';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { Shape, Skeleton } from '../Skeleton';

/** The placeholder for the lines of the bag or of the favourites. */
export const KorBagSkeleton = () => (
  <Skeleton style={styles.lines}>
    {[0, 1, 2, 3].map((line) => (
      <View key={line} style={styles.line}>
        <View style={styles.row}>
          <Shape style={styles.picture} />
          <View style={styles.texts}>
            <Shape style={styles.text} />
            <Shape style={styles.text} />
            <Shape style={[styles.text, styles.short]} />
          </View>
        </View>
        <View style={styles.row}>
          <Shape style={styles.action} />
          <Shape style={styles.action} />
        </View>
      </View>
    ))}
  </Skeleton>
);

const styles = StyleSheet.create({
  lines: { gap: 8, overflow: 'hidden', maxHeight: ofHeight(80) },
  line: { gap: 12, paddingVertical: 16, paddingHorizontal: GUTTER, backgroundColor: theme.white },
  row: { flexDirection: 'row', gap: ofWidth(4) },
  texts: { flex: 1, gap: 8 },
  text: { height: 22 },
  picture: { width: ofWidth(28), height: ofWidth(28) },
  short: { width: '50%' },
  action: { flex: 1, height: 44 },
});
