import { StyleSheet } from 'react-native';
import { alignEnd } from '../../platform/direction';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';

export const listStyles = styleSet('OrderItemStyle', {
  search: { gap: ofHeight(2), padding: GUTTER },
  icon: { width: ofWidth(5), height: ofWidth(5) },
  filter: { gap: 8 },
  label: { color: theme.primary },
  menu: { width: '100%' },
  order: {
    gap: 8,
    marginHorizontal: GUTTER,
    marginBottom: ofHeight(1.5),
    padding: GUTTER,
    backgroundColor: theme.white,
  },
  about: { gap: 8 },
  heading: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  wide: { flex: 1, gap: 4 },
  strong: { color: theme.primary },
  quiet: { color: theme.light_gray },
  badge: { maxWidth: '40%', paddingHorizontal: 10, paddingVertical: 5, borderRadius: 3 },
  badgeText: { textAlign: 'center', color: theme.white },
  cancelled: { color: theme.redDark, textDecorationLine: 'underline' },
  // Makes up for the empty margin within the arrow's image.
  arrow: { width: ofWidth(4.5), height: ofWidth(4.5), marginEnd: -ofWidth(1.2) },
  empty: { gap: ofHeight(4), paddingHorizontal: GUTTER, paddingTop: ofHeight(12) },
  emptyText: { textAlign: 'center', color: theme.light_gray },
  more: { height: ofHeight(8) },
});

export const detailStyles = styleSet('MyOrderDetailsPageStyle', {
  page: { gap: 8, paddingBottom: ofHeight(4) },
  notice: {
    margin: GUTTER,
    marginBottom: 0,
    padding: GUTTER,
    borderWidth: 1,
    borderColor: theme.doneButtonBorder,
  },
  noticeText: { textAlign: 'center', color: theme.doneButtonBorder },
  failure: { borderColor: theme.error_border, backgroundColor: theme.failure_bg },
  failureText: { color: theme.error_text },
  lines: { gap: 8 },
  line: { gap: 12, padding: GUTTER, backgroundColor: theme.white },
  counts: { flexDirection: 'row', flexWrap: 'wrap', gap: GUTTER },
  count: { color: theme.light_gray },
  sum: { flex: 1, textAlign: alignEnd, color: theme.secondary },
  struck: { textDecorationLine: 'line-through' },
  heading: { paddingHorizontal: GUTTER, paddingTop: ofHeight(1.5) },
  refund: { flexDirection: 'row', gap: 10, padding: GUTTER, backgroundColor: theme.white },
  refundIcon: { width: ofWidth(5), height: ofWidth(5) },
  refundText: { flex: 1, color: theme.primary },
});

export const confirmationStyles = StyleSheet.create({
  thanks: { gap: 12, paddingVertical: ofHeight(2.5), paddingHorizontal: ofWidth(12) },
  title: { textAlign: 'center', color: theme.primary },
  text: { textAlign: 'center', color: theme.light_gray },
  notice: { marginTop: 0, marginBottom: GUTTER },
  details: { gap: 8 },
  accordion: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: ofHeight(6),
    paddingHorizontal: GUTTER,
    backgroundColor: theme.white,
  },
  chevron: { width: ofWidth(5), height: ofWidth(5) },
  upwards: { transform: [{ rotate: '180deg' }] },
  button: { margin: GUTTER },
});
