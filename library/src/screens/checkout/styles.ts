import { StyleSheet } from 'react-native';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';

export const styles = styleSet('SinglePageCheckoutStyle', {
  page: { gap: 1 },
  below: { gap: 1 },
  title: { paddingHorizontal: GUTTER, paddingTop: ofHeight(3), paddingBottom: ofHeight(1.5) },
  // Leaves room for the link in the corner.
  store: { flexDirection: 'row', marginEnd: ofWidth(16) },
  methods: { gap: ofHeight(1) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GUTTER,
    minHeight: ofHeight(7),
    paddingHorizontal: GUTTER,
    backgroundColor: theme.white,
  },
  rowText: { flex: 1, color: theme.primary },
  arrow: { width: ofWidth(5), height: ofWidth(5) },
  awaited: { height: ofHeight(26), backgroundColor: theme.white },
  old: { opacity: 0.4 },
  deliveryMethods: {
    marginTop: ofHeight(1),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: theme.separatorColor,
  },
  // As high as the delivery methods of most addresses, so that the content below doesn't move when they have loaded.
  awaitedMethods: { height: ofHeight(16) },
  deliveryMethod: { flexDirection: 'row', gap: ofWidth(3), paddingTop: ofHeight(1.5) },
  methodTexts: { flex: 1, gap: 2 },
  methodTitle: { color: theme.primary },
  methodNote: { color: theme.light_gray },
  methodRefusal: { color: theme.invalid },
  closed: { opacity: 0.4 },
  radio: { width: ofWidth(6), height: ofWidth(6) },
});
