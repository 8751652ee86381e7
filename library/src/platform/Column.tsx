import { StyleSheet, View, type ViewProps } from 'react-native';
import { windowWidth } from './device';

/**
 * As wide as the app's styles at most. Android ignores on tablets and unfolded phones that the app wants to stand upright,
 * and can change the size of its window at any time.
 */
export const Column = (props: ViewProps) => <View {...props} style={styles.column} />;

const styles = StyleSheet.create({
  column: { flex: 1, alignSelf: 'center', width: '100%', maxWidth: windowWidth },
});
