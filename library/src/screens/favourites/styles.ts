import { StyleSheet } from 'react-native';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';

const DOT = ofWidth(4.8);

export const styles = StyleSheet.create({
  list: { flex: 1 },
  row: {
    gap: ofWidth(3),
    marginBottom: 8,
    paddingVertical: 16,
    paddingHorizontal: GUTTER,
    backgroundColor: theme.white,
  },
  actions: { flexDirection: 'row', alignItems: 'stretch', gap: ofWidth(3) },
  action: { flex: 1 },
  choice: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ofWidth(1.5),
    minHeight: 44,
    paddingHorizontal: ofWidth(3),
    borderWidth: 1,
    borderRadius: 4,
    borderColor: theme.btn_border,
    backgroundColor: theme.white,
  },
  choiceText: { flexShrink: 1, color: theme.primary },
  arrow: { width: ofWidth(5), height: ofWidth(5), marginStart: 'auto' },
  dot: {
    width: DOT,
    height: DOT,
    overflow: 'hidden',
    borderRadius: DOT / 2,
    boxShadow: 'inset 0 0 0 1px rgba(0, 0, 0, 0.1)',
  },
  variant: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ofWidth(3),
    minHeight: 44,
    paddingHorizontal: GUTTER,
  },
  variantName: { flexShrink: 1, color: theme.black },
  soldOut: { color: theme.light_gray },
  more: { height: ofHeight(10) },
  empty: { gap: 12, paddingHorizontal: GUTTER, paddingVertical: ofHeight(10) },
  emptyText: { textAlign: 'center', color: theme.primary },
  emptyNote: { textAlign: 'center', color: theme.black },
  emptyButton: { marginTop: ofHeight(2) },
});
