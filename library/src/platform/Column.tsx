import { StyleSheet, View, type ViewProps } from 'react-native';
import { windowWidth } from './device';

/**
 * Limits its content to `windowWidth`, for which the styles are computed. The window can be wider: on tablets and
 * unfolded phones Android ignores the app's portrait orientation, and can resize the window at any time.
 */
export const Column = (props: ViewProps) => <View {...props} style={styles.column} />;

const styles = StyleSheet.create({
  column: { flex: 1, alignSelf: 'center', width: '100%', maxWidth: windowWidth },
});
