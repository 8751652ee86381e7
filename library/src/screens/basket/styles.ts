import { StyleSheet } from 'react-native';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';

export const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: ofWidth(6), paddingHorizontal: GUTTER, paddingBottom: ofWidth(6) },
  line: { flexDirection: 'row', gap: ofWidth(4) },
  details: { flex: 1, gap: ofWidth(2), alignItems: 'flex-start' },
  empty: { gap: ofWidth(6), paddingTop: ofWidth(6) },
  emptyText: { textAlign: 'center', color: theme.black },
  panel: { backgroundColor: theme.white },
  total: { flexDirection: 'row', justifyContent: 'space-between', padding: GUTTER },
  checkOut: { marginHorizontal: GUTTER, marginBottom: GUTTER },
});
