import { StyleSheet, View } from 'react-native';
import { alignEnd } from '../../platform/direction';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_13, BodyText_20 } from '../../theme/text';

/** The heading of a page, with a note at the end of the line. If the text is large, the note gets a line of its own. */
export function KorMainHeader({ label, subLabel }: { label: string; subLabel?: string }) {
  return (
    <View style={styles.row}>
      <View style={styles.side} />
      <BodyText_20 testID="brsd_kormainheader_heading_text" role="heading" style={styles.heading}>
        {label}
      </BodyText_20>
      <BodyText_13 testID="brsd_kormainheader_subheading_text" style={[styles.side, styles.note]}>
        {subLabel}
      </BodyText_13>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'flex-end',
    paddingVertical: ofWidth(3.2),
    paddingHorizontal: ofWidth(5.31),
  },
  heading: { flexGrow: 1, textAlign: 'center', color: theme.primary },
  // Both sides have the same width, which centres the heading.
  side: { minWidth: ofWidth(17) },
  note: { textAlign: alignEnd, color: theme.primary },
});
