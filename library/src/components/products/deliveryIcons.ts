/** By the carrier's code. */
export const deliveryIcons: Partial<Record<string, number>> = {
  STANDARD: require('../../../assets/images/standardDeliveryIcon/standardDeliveryIcon.png'),
  SAMEDAY: require('../../../assets/images/samedayDeliveryIcon/sameday_delivery_icon.png'),
  EXPRESS: require('../../../assets/images/expressDeliveryIcon/express_delivery_icon.png'),
};
