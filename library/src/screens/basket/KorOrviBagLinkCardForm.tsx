import { StyleSheet, View } from 'react-native';
import { CardPrompt } from '../../components/loyalty/CardPrompt';
import { gradient } from '../../components/loyalty/gradient';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';

/** Asks a customer to link the loyalty card that is registered under their e-mail address. */
export const KorOrviBagLinkCardForm = () => (
  <View style={styles.card}>
    <CardPrompt question="dont_have_one" />
  </View>
);

/** The programme's colours under a white veil. */
const VEIL = 'rgba(255, 255, 255, 0.9)';
const COLOURS = [theme.orviPointExpireColor, theme.orviPurpleMedium, theme.orviPurpleLight];

const styles = StyleSheet.create({
  card: {
    marginHorizontal: ofWidth(5),
    padding: ofWidth(5),
    borderRadius: ofWidth(3),
    ...gradient(`linear-gradient(${VEIL}, ${VEIL}), linear-gradient(225deg, ${COLOURS.join(', ')})`),
  },
});
