import { StyleSheet } from 'react-native';
import type { PaymentType } from '../../domain/payments/methods';
import { Image } from '../../platform/Image';
import { ofWidth } from '../../theme/sizes';

const card: number = require('../../../assets/images/creditcard/card-active.png');
const knet: number = require('../../../assets/images/knet/knet-active.png');
const applePay: number = require('../../../assets/images/applepay/Apple_Pay_Mark.png');

/** The logos of card brands and payment methods. */
const MARKS = {
  visa: require('../../../assets/images/visaCard/VisaCardIcon.png'),
  master: require('../../../assets/images/masterCard/MasterCardIcon.png'),
  amex: require('../../../assets/images/amex-card/amex-card.png'),
  diners: require('../../../assets/images/diners-club/diners-club-card.png'),
  mada: require('../../../assets/images/mada-card/mada-card.png'),
  applepay: applePay,
  applepay_upapi: applePay,
  cards: card,
  cards_upapi: card,
  knet,
  knet_upapi: knet,
  qpay: require('../../../assets/images/qpay/qpay-nps-card.png'),
  benefitpay: require('../../../assets/images/benefitpay/benefitpay-active.png'),
  tabby: require('../../../assets/images/tabby/tabby.png'),
  postpay: require('../../../assets/images/postpay/postpay.png'),
  cod: require('../../../assets/images/cashOnDelivery/cod-active.png'),
} satisfies Partial<Record<PaymentType, number>> & Record<string, number>;

interface Props {
  of: string;
  isFaded?: boolean;
  testID?: string;
}

/** The logo of a card brand or a payment method, if it has one. */
export function Mark({ of: name, isFaded, testID }: Props) {
  const source = (MARKS as Partial<Record<string, number>>)[name];
  return source && <Image source={source} testID={testID} style={[styles.mark, isFaded && styles.faded]} />;
}

const WIDTH = ofWidth(10.6);

const styles = StyleSheet.create({
  mark: { width: WIDTH, height: (WIDTH * 30) / 48 },
  faded: { opacity: 0.35 },
});
