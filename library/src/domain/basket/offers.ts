import { productCarousel } from '../content/blocks';
import { filled, list, raw, record, type Reader } from '../read';
import type { CartPromotionLabels, CartRecord, CartTotals, PromotionSummary } from './cart';

const withoutTags = (html: string) => html.replace(/<[^>]*>/g, '');

/** What the offers say of a whole cart: what it has reached, and what it can reach next. */
export function messagesOf({ cart_labels }: CartPromotionLabels) {
  const { qualified = {}, next_eligible } = cart_labels ?? {};
  const [reached] = Object.values(qualified);
  return [
    { label: reached?.label, isReached: true },
    { label: next_eligible?.label, isReached: !!next_eligible?.threshold_reached },
  ].flatMap(({ label, isReached }) => (label ? { message: withoutTags(label), isReached } : []));
}

/** The code by which a cart gets the next offer, once it is worth enough. */
export function offeredCode({ cart_labels }: CartPromotionLabels) {
  const { threshold_reached, coupon } = cart_labels?.next_eligible ?? {};
  return threshold_reached && coupon ? coupon : undefined;
}

/** The names of the offers that make the discount of a cart. */
export function appliedOffers(all: PromotionSummary[], cart?: CartRecord) {
  const rules = cart?.extension_attributes?.applied_rule_ids?.split(',') ?? [];
  return all.flatMap(({ commerce_id, promo_label }) =>
    promo_label && rules.includes(`${commerce_id}`) ? promo_label : [],
  );
}

/** Whether the staff card in use counts for some line. */
export const hasStaffDiscount = (totals?: CartTotals) =>
  !!totals?.items.some(({ extension_attributes }) => extension_attributes?.plr_card_applicable);

const itsOwn = record({ image_url: filled, promo: raw });

/** A product as this service describes it, under the names that all others use. */
const recommended: Reader<object> = (input) => {
  const { image_url: url, promo: promotions } = itsOwn(input) ?? {};
  return (
    itsOwn(input) && {
      ...Object(input),
      ...(url && { images: [{ url }] }),
      ...(promotions ? { promotions } : {}),
    }
  );
};

/** The products that the shop recommends beside a cart; nothing when there are none. */
export function bagCarousel(title: string, answer: unknown) {
  const carousel = productCarousel({ title, items: list(recommended)(answer) });
  return carousel?.items.length ? carousel : undefined;
}
