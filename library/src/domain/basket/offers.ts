import { productCarousel } from '../content/blocks';
import { plainText } from '../content/html';
import { list, raw, record, text, type Reader } from '../read';
import type { CartPromotionLabels, CartTotals, PromotionSummary } from './cart';

/** The messages above the lines: about the first offer that applies, and about the next one. */
export function messagesOf({ cart_labels }: CartPromotionLabels) {
  const { qualified = {}, next_eligible } = cart_labels ?? {};
  const [reached] = Object.values(qualified);
  return [
    { label: reached?.label, isReached: true },
    { label: next_eligible?.label, isReached: !!next_eligible?.threshold_reached },
  ].flatMap(({ label, isReached }) => (label ? { message: plainText(label), isReached } : []));
}

/** The code of the next offer, once the cart is worth enough for it. */
export function offeredCode({ cart_labels }: CartPromotionLabels) {
  const { threshold_reached, coupon } = cart_labels?.next_eligible ?? {};
  return threshold_reached && coupon ? coupon : undefined;
}

/** The names of the offers that the discount consists of. */
export function appliedOffers(all: PromotionSummary[], appliedRules = '') {
  const rules = appliedRules.split(',');
  return all.flatMap(({ commerce_id, promo_label }) =>
    promo_label && rules.includes(`${commerce_id}`) ? promo_label : [],
  );
}

/** Whether the staff card in use applies to any line. */
export const hasStaffDiscount = (totals?: CartTotals) =>
  !!totals?.items.some(({ extension_attributes }) => extension_attributes?.plr_card_applicable);

const differingFields = record({ image_url: text, promo: raw });

/** Renames the fields of this service to those of the other services. */
const recommended: Reader<object> = (input) => {
  const { image_url: url, promo: promotions } = differingFields(input) ?? {};
  return (
    differingFields(input) && {
      ...Object(input),
      ...(url && { images: [{ url }] }),
      ...(promotions ? { promotions } : {}),
    }
  );
};

/** The products that the shop recommends with a cart; undefined when there are none. */
export function bagCarousel(title: string, answer: unknown) {
  const carousel = productCarousel({ title, items: list(recommended)(answer) });
  return carousel?.items.length ? carousel : undefined;
}
