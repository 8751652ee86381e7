import type { CartLineItem } from '../../domain/basket/cart';
import { isTooMuch } from '../../domain/basket/lines';
import {
  describeCheckoutStart,
  describePersonalisedRemoval,
  describePersonalisedWish,
  describeCartRemoval,
  describeCartContents,
  describeCartUpdate,
  describeCartView,
} from '../../domain/basket/reports';
import { basketTotal, segmentOf } from '../../domain/basket/totals';
import { describeFavouriteAddition } from '../../domain/favourites/reports';
import type { ProductDetail } from '../../domain/product/detail';
import { analytics } from '../../platform/sdk/analytics';
import { personalisation } from '../../platform/sdk/personalisation';
import { getCartItems, getCartTotal, getVoucherCode } from '../../state/basket/cart';
import { AnalyticsTracker } from '../analytics/tracker';
import { withEnglishProduct } from '../analytics/englishProduct';
import {
  addToWishEvent,
  cartUpdateEvent,
  exponeaTrackEvent,
  marketProperties,
} from '../analytics/customerData';
import { mathAbsolute } from '../money';
import { codeForReports } from './staffCard';

// Reports to the outside services about the basket, sent once something has happened.

function personaliseRemoval({ item_id }: CartLineItem, product: ProductDetail, quantity: number) {
  const rest = getCartItems().filter((other) => other.item_id !== item_id);
  const { currency } = marketProperties();
  personalisation.trackEvent(
    'Remove from Cart',
    describePersonalisedRemoval(product, quantity, rest, currency),
  );
}

/** Reports added units of a line, or removed ones for a negative difference. */
export function reportQuantity(line: CartLineItem, difference: number) {
  const place = getCartItems().findIndex(({ item_id }) => item_id === line.item_id);
  withEnglishProduct(line.sku, (product) => {
    const market = marketProperties();
    const { currency = '' } = market;
    const quantity = Math.abs(difference);
    const isMore = difference > 0;
    cartUpdateEvent(describeCartUpdate(isMore ? 'add' : 'remove', product, quantity, market));
    if (isMore) return AnalyticsTracker.trackAddToCart(product, quantity, currency);
    analytics.logEvent('remove_from_cart', describeCartRemoval(product, quantity, place, currency));
    personaliseRemoval(line, product, quantity);
  });
}

/** Reports a line that was moved to the favourites. Only the personalisation service counts it as removed, too. */
export const reportMove = (line: CartLineItem) =>
  withEnglishProduct(line.sku, (product) => {
    const around = marketProperties();
    const { currency = '' } = around;
    AnalyticsTracker.trackAddToWishlist(product, currency, 'Basket', 1);
    personalisation.trackEvent('Add to wishlist', describePersonalisedWish(product, currency));
    addToWishEvent(describeFavouriteAddition(product, around, 'Basket'));
    personaliseRemoval(line, product, line.qty);
  });

let hasCheckedLines = false;

/** Reports faulty lines. Only the first cart that loads in a run of the app is checked, even if it is empty. */
function reportErrors(lines: CartLineItem[]) {
  if (hasCheckedLines) return;
  hasCheckedLines = true;
  const tell = (faulty: CartLineItem[], message: string, category: string) => {
    const skus = JSON.stringify(faulty.map(({ sku }) => sku));
    if (faulty.length)
      AnalyticsTracker.trackErrorOccured(message, skus, 'Basket', `${category} Error - Basket`);
  };
  const soldOut = lines.filter(({ stockmdc }) => stockmdc?.qty === 0);
  tell(soldOut, 'Sorry, one or more products in your basket are OOS.', 'Out Of Stock');
  tell(lines.filter(isTooMuch), 'Purchase limit has been reached', 'Purchase Limit');
}

/** Reports the loaded cart. */
export function reportBasket() {
  const lines = getCartItems();
  const totals = getCartTotal();
  const { currency = '' } = marketProperties();
  reportErrors(lines);
  if (!lines.length) return;
  personalisation.trackEvent('Sync cart', describeCartContents(lines, mathAbsolute, currency));
  const view = totals && describeCartView(lines, totals, codeForReports(getVoucherCode()), currency);
  if (view) analytics.logEvent('view_cart', view);
}

export function reportCheckout() {
  const totals = getCartTotal();
  if (!totals) return;
  const coupon = codeForReports(getVoucherCode());
  const deliveryFee = segmentOf(totals, 'shipping');
  const basket = { lines: getCartItems(), totals, total: basketTotal(totals), coupon, deliveryFee };
  exponeaTrackEvent('checkout', describeCheckoutStart(basket, marketProperties()));
}
