import { StyleSheet, View } from 'react-native';
import { CardPrompt } from '../../components/loyalty/CardPrompt';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';

/** Asks a customer to link the loyalty card that is registered under their e-mail address. */
export function KorOrviCheckoutLinkByEmail() {
  return (
    <View style={styles.box}>
      <CardPrompt question="not_a_member_yet" />
    </View>
  );
}

const styles = StyleSheet.create({ box: { padding: GUTTER, backgroundColor: theme.white } });
