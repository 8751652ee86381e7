import { StyleSheet } from 'react-native';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';

/** Shared by the search field and the button that looks like it. */
export const fieldStyles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginHorizontal: GUTTER },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 44,
    paddingVertical: 4,
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: theme.white,
  },
  icon: { width: 18, height: 18 },
  text: { flexShrink: 1, color: theme.primary },
});
