import { StyleSheet } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { Icon } from '../Icon';

interface Props {
  source: number;
  label: string;
  onPress: () => void;
  testID?: string;
}

/** A tile of a menu, for two in a row. */
export function KorImageWithText({ source, label, onPress, testID = '' }: Props) {
  return (
    <Pressable testID={`${testID}DrawerLinksWrapper`} role="button" onPress={onPress} style={styles.tile}>
      <Icon testID={testID} source={source} style={styles.picture} />
      <BodyText_13 isCapitalised testID={`${testID}label`} style={styles.label}>
        {label}
      </BodyText_13>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    width: ofWidth(43),
    minHeight: ofHeight(15),
    backgroundColor: theme.white,
  },
  picture: { width: ofWidth(10.67), height: ofWidth(8.53) },
  label: { textAlign: 'center', color: theme.primary },
});
