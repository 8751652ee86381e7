import { StyleSheet } from 'react-native';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';
import { BodyText_24B } from '../../theme/text';

/** A heading on the page of a department. */
export const DepartmentHeading = ({ text }: { text: string }) => (
  <BodyText_24B role="heading" style={styles.heading}>
    {text}
  </BodyText_24B>
);

const styles = StyleSheet.create({
  heading: { marginHorizontal: GUTTER, textAlign: 'center', color: theme.primary },
});
