import { StyleSheet, View } from 'react-native';
import discountIcon from '../../../assets/images/discount/discount.png';
import vanIcon from '../../../assets/images/home-delivery/home-delivery.png';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { Icon } from '../../components/Icon';

interface Props {
  message: string;
  /** The basket is worth enough for the offer. The banner is then outlined, not filled. */
  isReached: boolean;
}

/** An offer for the whole basket. */
export function KorBagMessageBanner({ message, isReached }: Props) {
  return (
    <View style={[styles.banner, isReached && styles.reached]}>
      <Icon
        source={message.includes('%') ? discountIcon : vanIcon}
        color={theme.filterTagText}
        style={styles.icon}
      />
      <BodyText_13 style={styles.text}>{message}</BodyText_13>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 56,
    padding: 12,
    borderWidth: 2,
    borderColor: theme.free_gift_green,
    backgroundColor: theme.free_gift_green,
  },
  reached: { backgroundColor: theme.white },
  icon: { width: ofWidth(6), height: ofWidth(6) },
  text: { flexShrink: 1, color: theme.filterTagText },
});
