import { StyleSheet } from 'react-native';
import { lightTheme as theme } from '../../theme/palettes';

export const styles = StyleSheet.create({
  text: { textAlign: 'center', color: theme.subheader },
});
