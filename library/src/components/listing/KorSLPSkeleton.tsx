import { StyleSheet, View } from 'react-native';
import { GUTTER, halfOfPage, ofWidth } from '../../theme/sizes';
import { Shape, Skeleton } from '../Skeleton';

/** The placeholder of a product list. */
export const KorSLPSkeleton = ({ single }: { single: boolean }) => (
  <Skeleton style={styles.tiles}>
    {[0, 1, 2, 3].map((tile) => (
      <View key={tile} style={[styles.tile, single && styles.singleTile]}>
        <Shape style={styles.picture} />
        <Shape style={styles.line} />
        <Shape style={[styles.line, styles.shortLine]} />
      </View>
    ))}
  </Skeleton>
);

const GAP = ofWidth(3);

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, paddingHorizontal: GUTTER },
  tile: { width: halfOfPage(GAP), gap: 8, paddingBottom: 24 },
  singleTile: { width: '100%' },
  picture: { aspectRatio: 1 },
  line: { height: 20 },
  shortLine: { width: '50%' },
});
