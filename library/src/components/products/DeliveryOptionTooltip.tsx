import { StyleSheet } from 'react-native';
import infoIcon from '../../../assets/images/info-large/Info-large.png';
import type { ShippingMethod } from '../../domain/product/delivery';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_11 } from '../../theme/text';
import { Icon } from '../Icon';
import { Tooltip } from '../Tooltip';

/** The minimum height of the chip of a delivery method. */
export const CHIP_HEIGHT = 28;

/** A delivery method, with its delivery time in a tooltip. Grey if it isn't available in the selected area. */
export function DeliveryOptionTooltip({ data }: { data: ShippingMethod }) {
  const { available, carrier_title = '', method_title, cart_page_title } = data;
  return (
    <Tooltip
      title={carrier_title}
      text={method_title}
      disabled={!available}
      style={[styles.chip, !available && styles.away]}
    >
      <BodyText_11 style={[styles.name, !available && styles.awayName]}>
        {cart_page_title || carrier_title}
      </BodyText_11>
      <Icon source={infoIcon} style={[styles.info, !available && styles.awayInfo]} />
    </Tooltip>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: CHIP_HEIGHT,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: theme.primary,
  },
  away: { borderColor: theme.price_border },
  name: { color: theme.primary },
  awayName: { color: theme.price_border },
  info: { width: ofWidth(3.5), height: ofWidth(3.5) },
  awayInfo: { opacity: 0.3 },
});
