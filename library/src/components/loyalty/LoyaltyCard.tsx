import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import rings from '../../../assets/images/orvi/rings.png';
import { isRTL } from '../../platform/direction';
import { Image } from '../../platform/Image';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { gradient } from './gradient';

interface Props {
  /** The colours of its gradient; by default those of the programme. */
  colours?: readonly string[];
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const PROGRAMME = [theme.orviPurpleMedium, theme.orviPurpleLight, theme.orviPointExpireColor];

/** A coloured card of the loyalty programme, with white content. */
export const LoyaltyCard = ({ colours = PROGRAMME, style, children }: Props) => (
  <View style={[styles.card, gradient(`linear-gradient(135deg, ${colours.join(', ')})`), style]}>
    <Image aria-hidden source={rings} style={styles.rings} />
    {children}
  </View>
);

/** A pale card of the loyalty programme, with dark content. */
export const PaleCard = ({ style, children }: Omit<Props, 'colours'>) => (
  <View style={[styles.card, styles.pale, style]}>{children}</View>
);

const RINGS = ofWidth(48);

const styles = StyleSheet.create({
  card: { marginHorizontal: GUTTER, padding: GUTTER, borderRadius: 15, overflow: 'hidden' },
  pale: gradient(`linear-gradient(108deg, ${theme.orviBgGradiantStart}, ${theme.orviBgGradiantEnd})`),
  rings: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: RINGS,
    height: RINGS,
    // The rings are cut off at the right edge of the picture. In Arabic the picture is at the card's left edge, so it is
    // mirrored.
    transform: [{ scaleX: isRTL ? -1 : 1 }],
  },
});
