import { StyleSheet, View } from 'react-native';
import { Pulse } from '../../platform/Pulse';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';

/** The placeholder of a product page. */
export function KorPDPSkeleton() {
  return (
    <View aria-busy style={styles.page}>
      <Pulse style={styles.shapes}>
        <View style={[styles.shape, styles.picture]} />
        <View style={[styles.shape, { width: ofWidth(60) }]} />
        <View style={[styles.shape, { width: ofWidth(70) }]} />
        <View style={[styles.shape, { width: ofWidth(50) }]} />
        <View style={styles.ways}>
          <View style={[styles.shape, styles.way]} />
          <View style={[styles.shape, styles.way]} />
        </View>
      </Pulse>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { height: ofHeight(100), overflow: 'hidden', backgroundColor: theme.app_background },
  shapes: { alignItems: 'center', gap: ofHeight(2) },
  shape: { height: ofHeight(2), borderRadius: 4, backgroundColor: theme.white },
  picture: { width: '100%', height: ofHeight(60), borderRadius: 0 },
  ways: { flexDirection: 'row', gap: GUTTER, marginTop: ofHeight(4) },
  way: { width: ofWidth(42), height: ofHeight(14) },
});
