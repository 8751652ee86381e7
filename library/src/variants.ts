import type { Bilingual } from './domain/markets';
import { replaceable } from './replaceable';

/** Where the group's brands show something else, not only other colours and texts. */
export const variants = replaceable({
  /** The fields of the address form show an example of what to type. */
  hasAddressExamples: false,
  /** The total of an order says that it is without delivery. */
  isTotalWithoutDelivery: false,
  /** The notice that points rule out cash on delivery is part of its row. */
  hasCashNotice: false,
  /** A press anywhere on the tag of a selected filter removes it, not only one on its cross. */
  isTagPressable: false,
  /** A dialog explains the discount in the totals, not a tooltip. */
  hasDiscountDialog: false,
  /**
   * The order confirmation opens the ordered products and always has a delivery fee, but has no directions to a
   * collection point, no details of BenefitPay and no terms.
   */
  hasShortConfirmation: false,
  /** What the order confirmation says about a home delivery, where all take the same time. */
  deliveryTime: undefined as Bilingual | undefined,
});
