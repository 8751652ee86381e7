import expressIcon from '../../../assets/images/expressDeliveryIcon/express_delivery_icon.png';
import sameDayIcon from '../../../assets/images/samedayDeliveryIcon/sameday_delivery_icon.png';
import standardIcon from '../../../assets/images/standardDeliveryIcon/standardDeliveryIcon.png';
/** The icons of the delivery methods, by the carrier's code. */
export const deliveryIcons: Partial<Record<string, number>> = {
  STANDARD: standardIcon,
  SAMEDAY: sameDayIcon,
  EXPRESS: expressIcon,
};
