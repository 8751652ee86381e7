import { StyleSheet, View } from 'react-native';
import { alignEnd } from '../../platform/direction';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_13, BodyText_20 } from '../../theme/text';

/** The heading of a page, with a note at the end of the line. */
export function KorMainHeader({ label, subLabel }: { label: string; subLabel?: string }) {
  return (
    <View style={styles.row}>
      <BodyText_20 testID="brsd_kormainheader_heading_text" role="heading" style={styles.heading}>
        {label}
      </BodyText_20>
      <BodyText_13 testID="brsd_kormainheader_subheading_text" style={styles.note}>
        {subLabel}
      </BodyText_13>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: ofWidth(3.2) },
  heading: { textAlign: 'center', color: theme.primary },
  note: {
    position: 'absolute',
    top: ofHeight(1.52) + 7,
    end: ofWidth(5.31),
    width: ofWidth(30),
    textAlign: alignEnd,
    color: theme.primary,
  },
});
