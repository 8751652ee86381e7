import { StyleSheet, View, type ViewProps } from 'react-native';

/** `public/index.html` holds its width in a window wider than a phone. */
export const Column = (props: ViewProps) => <View {...props} style={styles.column} />;

const styles = StyleSheet.create({ column: { flex: 1 } });
