import { StyleSheet, View, type ViewProps } from 'react-native';

/** In a window wider than a phone, `public/index.html` limits the width of the app. */
export const Column = (props: ViewProps) => <View {...props} style={styles.column} />;

const styles = StyleSheet.create({ column: { flex: 1 } });
