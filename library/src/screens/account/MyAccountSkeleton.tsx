import { StyleSheet, View } from 'react-native';
import { Pulse } from '../../platform/Pulse';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';

const Bars = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, index) => <View key={index} style={[styles.shape, styles.bar]} />);

/** Has the shape of the account's first page while it loads. */
export function MyAccountSkeleton({ isGuest }: { isGuest?: boolean }) {
  return (
    <View aria-busy style={styles.page}>
      <Pulse style={styles.shapes}>
        <View style={[styles.shape, styles.title]} />
        <View style={[styles.shape, styles.title, styles.short]} />
        {isGuest && <Bars count={2} />}
        {[0, 1, 2].map((feature) => (
          <View key={feature} style={styles.feature}>
            <View style={[styles.shape, styles.mark]} />
            <View style={styles.texts}>
              <View style={[styles.shape, styles.text]} />
              <View style={[styles.shape, styles.text, styles.second]} />
            </View>
          </View>
        ))}
        <Bars count={isGuest ? 5 : 10} />
      </Pulse>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { overflow: 'hidden', maxHeight: ofHeight(100) },
  shapes: { gap: 12, paddingHorizontal: GUTTER, paddingVertical: 16 },
  shape: { borderRadius: 4, backgroundColor: theme.light_blue },
  title: { alignSelf: 'center', width: ofWidth(60), height: ofHeight(3) },
  short: { width: ofWidth(40) },
  bar: { height: 50 },
  feature: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  mark: { width: 50, height: 50, borderRadius: 25 },
  texts: { gap: 8 },
  text: { width: 200, height: 20 },
  second: { width: 120 },
});
