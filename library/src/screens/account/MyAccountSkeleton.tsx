import { StyleSheet, View } from 'react-native';
import { Shape, Skeleton } from '../../components/Skeleton';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';

const Bars = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, index) => <Shape key={index} style={styles.bar} />);

/** The placeholder of the account's first page while it loads. */
export const MyAccountSkeleton = ({ isGuest }: { isGuest?: boolean }) => (
  <Skeleton style={styles.shapes}>
    <Shape style={styles.title} />
    <Shape style={[styles.title, styles.short]} />
    {isGuest && <Bars count={2} />}
    {[0, 1, 2].map((feature) => (
      <View key={feature} style={styles.feature}>
        <Shape style={styles.mark} />
        <View style={styles.texts}>
          <Shape style={styles.text} />
          <Shape style={[styles.text, styles.second]} />
        </View>
      </View>
    ))}
    <Bars count={isGuest ? 5 : 10} />
  </Skeleton>
);

const styles = StyleSheet.create({
  shapes: { gap: 12, paddingHorizontal: GUTTER, paddingVertical: 16 },
  title: { alignSelf: 'center', width: ofWidth(60), height: ofHeight(3) },
  short: { width: ofWidth(40) },
  bar: { height: 50 },
  feature: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  mark: { width: 50, height: 50, borderRadius: 25 },
  texts: { gap: 8 },
  text: { width: 200, height: 20 },
  second: { width: 120 },
});
