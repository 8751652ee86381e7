import { GET_APPLIED_NEW_RULES, GET_PROMOTION_ALL, GET_PROMOTIONS } from '../../api/basket';
import { SIDE_REQUEST } from '../../api/call';
import { callCart, request } from '../../api/request';
import {
  cartRecord,
  labelQuery,
  promotionLabels,
  promotionSummaries,
  type CartLineItem,
} from '../../domain/basket/cart';
import { keepIfEqual } from '../../domain/keepIfEqual';
import { orElse } from '../../platform/failures';
import { requestTotals } from '../../services/basket/atShop';
import { cartDetailsLoaded, CartReducer } from '../../state/basket/cart';
import type { Task } from '../../state/engine';

/** The basket can be used without any of these. */
const optional = <Answer>(answer: Promise<Answer>) => answer.catch(orElse(undefined));

async function loadOffers(
  items: CartLineItem[],
  subtotal: number | undefined,
  options: typeof SIDE_REQUEST & { signal: AbortSignal },
) {
  const rules = callCart(
    () => GET_APPLIED_NEW_RULES(true),
    () => GET_APPLIED_NEW_RULES(false),
    cartRecord,
    options,
  );
  const appliedRules = await optional(rules);
  const query = labelQuery(items, subtotal, appliedRules?.extension_attributes?.applied_rule_ids);
  const promotionsData = await optional(request(GET_PROMOTIONS(query), promotionLabels, options));
  if (!promotionsData) return { appliedRules };
  // Each line gets an entry, even an empty one: without an entry its offers count as not loaded yet.
  const products_labels = {
    ...Object.fromEntries(items.map(({ itemData }) => [itemData.sku, {}])),
    ...promotionsData.products_labels,
  };
  return { appliedRules, promotionsData: { ...promotionsData, products_labels } };
}

/** Loads what the basket shows beside its lines: offers and the newest totals. */
export async function loadDetails(
  items: CartLineItem[],
  subtotal: number | undefined,
  { signal, dispatch }: Task,
) {
  const { cartTotal: before } = CartReducer();
  const options = { ...SIDE_REQUEST, signal };
  const [offers, cartTotal, promotionsAll] = await Promise.all([
    loadOffers(items, subtotal, options),
    optional(requestTotals(options)),
    optional(request(GET_PROMOTION_ALL(), promotionSummaries, options)),
  ]);
  const known: Record<string, unknown> = CartReducer();
  // The checkout may have loaded newer totals meanwhile.
  const isNewest = known.cartTotal === before;
  const details = Object.entries({ ...offers, ...(isNewest && { cartTotal }), promotionsAll })
    .filter(([, detail]) => detail)
    .map(([name, detail]) => [name, keepIfEqual<unknown>(known[name], detail)]);
  dispatch(cartDetailsLoaded(Object.fromEntries(details)));
}
