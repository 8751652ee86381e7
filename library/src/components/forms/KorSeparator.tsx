import { StyleSheet, View } from 'react-native';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_12B } from '../../theme/text';

/** A horizontal line with a label in the middle. */
export function KorSeparator({ label }: { label: string }) {
  return (
    <View style={styles.band}>
      <View style={styles.rule} />
      <BodyText_12B style={styles.label}>{label}</BodyText_12B>
      <View style={styles.rule} />
    </View>
  );
}

const styles = StyleSheet.create({
  band: { flexDirection: 'row', alignItems: 'center', height: ofHeight(4.5) },
  rule: { flex: 1, height: ofHeight(0.1), backgroundColor: theme.ortext },
  label: { marginHorizontal: ofWidth(1), color: theme.primary },
});
