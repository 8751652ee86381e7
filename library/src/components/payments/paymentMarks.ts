import amexMark from '../../../assets/images/amex-card/amex-card.png';
import applePayMark from '../../../assets/images/applepay/Apple_Pay_Mark.png';
import benefitMark from '../../../assets/images/benefitpay/benefitpay-active.png';
import cashMark from '../../../assets/images/cashOnDelivery/cod-active.png';
import cardMark from '../../../assets/images/creditcard/card-active.png';
import dinersMark from '../../../assets/images/diners-club/diners-club-card.png';
import knetMark from '../../../assets/images/knet/knet-active.png';
import madaMark from '../../../assets/images/mada-card/mada-card.png';
import masterMark from '../../../assets/images/masterCard/MasterCardIcon.png';
import postpayMark from '../../../assets/images/postpay/postpay.png';
import qpayMark from '../../../assets/images/qpay/qpay-nps-card.png';
import tabbyMark from '../../../assets/images/tabby/tabby.png';
import visaMark from '../../../assets/images/visaCard/VisaCardIcon.png';
import type { PaymentLogo } from '../../domain/payments/methods';
import { replaceable } from '../../replaceable';

/** The logos of card brands and payment methods. */
export const paymentMarks = replaceable({
  visa: visaMark,
  master: masterMark,
  amex: amexMark,
  diners: dinersMark,
  mada: madaMark,
  applepay: applePayMark,
  cards: cardMark,
  knet: knetMark,
  qpay: qpayMark,
  benefitpay: benefitMark,
  tabby: tabbyMark,
  postpay: postpayMark,
  cod: cashMark,
} satisfies Record<PaymentLogo, number> & Record<string, number>);
