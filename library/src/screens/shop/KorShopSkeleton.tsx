import { StyleSheet } from 'react-native';
import { Shape, Skeleton } from '../../components/Skeleton';
import { ofHeight, ofWidth, PAGE_WIDTH } from '../../theme/sizes';

/** The placeholder of the Shop tab's first page while it loads. */
export const KorShopSkeleton = () => (
  <Skeleton style={styles.shapes}>
    <Shape style={styles.banner} />
    {[0, 1, 2, 3, 4, 5].map((tile) => (
      <Shape key={tile} style={styles.tile} />
    ))}
  </Skeleton>
);

const styles = StyleSheet.create({
  shapes: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    alignSelf: 'center',
    rowGap: 20,
    width: PAGE_WIDTH,
    marginTop: 12,
  },
  banner: { width: '100%', height: 230 },
  tile: { width: ofWidth(43), height: ofHeight(25) },
});
