import { StyleSheet, View } from 'react-native';
import { Shape, Skeleton } from '../../components/Skeleton';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';

/** The placeholder of a product page, or of what stands below its picture. */
export const KorPDPSkeleton = ({ hasPicture }: { hasPicture: boolean }) => (
  <Skeleton style={styles.shapes}>
    {hasPicture && <Shape style={styles.picture} />}
    <Shape style={[styles.line, { width: ofWidth(60) }]} />
    <Shape style={[styles.line, { width: ofWidth(70) }]} />
    <Shape style={[styles.line, { width: ofWidth(50) }]} />
    <View style={styles.ways}>
      <Shape style={styles.way} />
      <Shape style={styles.way} />
    </View>
  </Skeleton>
);

const styles = StyleSheet.create({
  shapes: { alignItems: 'center', gap: ofHeight(2) },
  picture: { width: '100%', height: ofHeight(60), borderRadius: 0 },
  line: { height: ofHeight(2) },
  ways: { flexDirection: 'row', gap: GUTTER, marginTop: ofHeight(4) },
  way: { width: ofWidth(42), height: ofHeight(14) },
});
