import { StyleSheet, View } from 'react-native';
import { Pulse } from '../../platform/Pulse';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth, PAGE_WIDTH } from '../../theme/sizes';

/** The placeholder of a product list. */
export function KorSLPSkeleton({ single }: { single: boolean }) {
  return (
    <Pulse style={styles.tiles}>
      {[0, 1, 2, 3].map((tile) => (
        <View key={tile} aria-busy style={[styles.tile, single && styles.singleTile]}>
          <View style={[styles.shape, single ? styles.singlePicture : styles.picture]} />
          <View style={[styles.shape, styles.line]} />
          <View style={[styles.shape, styles.line, styles.shortLine]} />
        </View>
      ))}
    </Pulse>
  );
}

const GAP = ofWidth(3);

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, paddingHorizontal: GUTTER },
  tile: { width: (PAGE_WIDTH - GAP) / 2, gap: 8, paddingBottom: 24 },
  singleTile: { width: '100%' },
  shape: { borderRadius: 4, backgroundColor: theme.white },
  picture: { height: ofHeight(22) },
  singlePicture: { height: ofHeight(46) },
  line: { height: 20 },
  shortLine: { width: '50%' },
});
