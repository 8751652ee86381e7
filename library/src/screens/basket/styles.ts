import { StyleSheet } from 'react-native';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';

export const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingBottom: ofWidth(6) },
  merging: { opacity: 0.5, pointerEvents: 'none' },
  text: { color: theme.black },
  area: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 4,
  },
  notes: { gap: 12, paddingHorizontal: GUTTER, paddingBottom: 12 },
  onlyIn: { marginBottom: 12 },
  tabbyLimit: { padding: 12, borderWidth: 1, borderColor: theme.price_border, backgroundColor: theme.white },
  offeredCode: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 12,
    backgroundColor: theme.message_background,
  },
  offeredText: { flexShrink: 1, color: theme.filterTagText },
  payLater: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  code: { marginTop: 8 },
  areaName: { flexShrink: 1, color: theme.black },
  arrow: { width: 16, height: 16 },
  empty: { gap: ofWidth(6), padding: GUTTER, paddingTop: ofWidth(6) },
  emptyText: { textAlign: 'center', color: theme.black },
});
