import { StyleSheet, View } from 'react-native';
import { Pulse } from '../../platform/Pulse';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';

/** Has the shape of the lines of the bag or of the favourites while they load. */
export function KorBagSkeleton() {
  return (
    <View aria-busy>
      <Pulse style={styles.lines}>
        {[0, 1, 2].map((line) => (
          <View key={line} style={styles.line}>
            <View style={styles.row}>
              <View style={[styles.shape, styles.picture]} />
              <View style={styles.texts}>
                <View style={styles.shape} />
                <View style={styles.shape} />
                <View style={[styles.shape, styles.short]} />
              </View>
            </View>
            <View style={styles.row}>
              <View style={[styles.shape, styles.action]} />
              <View style={[styles.shape, styles.action]} />
            </View>
          </View>
        ))}
      </Pulse>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 8, overflow: 'hidden', maxHeight: ofHeight(80) },
  line: { gap: 12, paddingVertical: 16, paddingHorizontal: GUTTER, backgroundColor: theme.white },
  row: { flexDirection: 'row', gap: ofWidth(4) },
  texts: { flex: 1, gap: 8 },
  shape: { height: 22, borderRadius: 4, backgroundColor: theme.light_blue },
  picture: { width: ofWidth(28), height: ofWidth(28) },
  short: { width: '50%' },
  action: { flex: 1, height: 44 },
});
