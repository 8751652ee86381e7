import type { Bilingual } from './domain/markets';
import { replaceable } from './replaceable';

/** What differs between the group's brands, besides colours and texts. */
export const variants = replaceable({
  /** The fields of the address form show an example of what to type. */
  hasAddressExamples: false,
  /** The total of an order says that it is without delivery. */
  isTotalWithoutDelivery: false,
  /** When points rule out cash on delivery, the row of this payment method says so. */
  hasCashNotice: false,
  /** A press anywhere on the tag of a selected filter removes it, not only one on its cross. */
  isTagPressable: false,
  /** A dialog explains the discount in the totals, not a tooltip. */
  hasDiscountDialog: false,
  /**
   * On the order confirmation the ordered products can be opened, and there is always a line for the delivery fee. It has no
   * directions to a collection point, no details of BenefitPay and no terms.
   */
  hasShortConfirmation: false,
  /** What the order confirmation says about a home delivery, for a brand whose deliveries all take the same time. */
  deliveryTime: undefined as Bilingual | undefined,
});
