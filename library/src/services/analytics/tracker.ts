import {
  addToCartEvent,
  addToWishlistEvent,
  analyticValueLimiter,
  categorySelected,
  checkoutStep,
  purchase,
  removeFromCartEvent,
  selectItemEvent,
  share,
  sizeSelected,
  viewCartEvent,
  viewItemEvent,
  viewItemListEvent,
  type PlacedOrder,
  type Totals,
} from '../../domain/analytics';
import type { SoldLine } from '../../domain/product/products';
import { i18n } from '../../i18n';
import { report } from '../../platform/failures';
import { analytics } from '../../platform/sdk/analytics';
import { paymentLabel } from '../paymentLabel';

type ValuesOf<Names extends string[]> = { [Index in keyof Names]: number | string | undefined };

const named = (names: string[], values: unknown[]) =>
  Object.fromEntries(names.map((name, index) => [name, values[index]]));

/** An event whose parameters are the arguments, in the order of these names. */
const event =
  <Names extends string[]>(name: string, ...names: Names) =>
  (...values: ValuesOf<Names>) =>
    analytics.logEvent(name, named(names, values));

/** An event about records of the shop. Nothing is sent when a record lacks what the event needs. */
const recordEvent =
  <Given extends unknown[]>(name: string, parametersOf: (...given: Given) => object | undefined) =>
  (...given: Given) => {
    try {
      const parameters = parametersOf(...given);
      if (parameters) analytics.logEvent(name, { ...parameters });
    } catch (fault) {
      report(fault); // A fault in a report must not stop what the shopper does.
    }
  };

/** A checkout step, with the names of its additional parameters. */
const checkoutEvent = <Names extends string[]>(name: string, ...names: Names) =>
  recordEvent(
    name,
    (
      lines: SoldLine[],
      currency: string,
      coupon: string | undefined,
      totals: Totals,
      ...more: ValuesOf<Names>
    ) => checkoutStep(lines, currency, coupon, totals, named(names, more)),
  );

/** Sends the app's events to the analytics service. Nothing waits for them. */
export const AnalyticsTracker = {
  trackScreenView: (name = '') =>
    analytics.logEvent('screen_view', {
      screen_name: analyticValueLimiter(`${i18n.locale.toUpperCase()}-${name}`),
      screen_class: name.replaceAll(' ', ''),
    }),
  trackStoreSelected: (
    store: { store_name?: string; id?: number | string },
    address: string,
    screen: string,
  ) =>
    analytics.logEvent('store_selected', {
      store_name: store.store_name,
      store_id: store.id,
      store_address: analyticValueLimiter(address),
      screen_name: screen,
    }),
  trackNullSearchResults(term: string, screen: string) {
    if (term && screen) analytics.logEvent('Null_Search_Results', { search_term: term, screen_name: screen });
  },

  trackButtonClicked: event(
    'button_clicked',
    'screen_name',
    'button_copy',
    'button_type',
    'button_id',
    'ab_variant',
  ),
  trackErrorOccured: event('error_occured', 'message', 'error_code', 'screen_name', 'error_category'),
  trackSort: event('sort', 'category', 'condition', 'screen_name'),
  trackFilter: event('filter', 'filter_category', 'filter_value', 'screen_name'),
  trackViewSearchResults: event('view_search_results', 'search_term', 'screen_name'),
  trackCouponAdded: event('coupon_added', 'coupon_status', 'coupon_code', 'screen_name'),
  trackPaymentMethodSelected: event('payment_method_selected', 'payment_option', 'screen_name'),
  trackLogin: event('login', 'category', 'login_type', 'screen_name'),
  trackSignup: event('sign_up', 'method', 'screen_name'),
  trackRegistration: event('registration', 'method', 'screen_name'),
  trackNewsLetterSignup: event('newsletter_signup', 'category', 'screen_name'),
  trackMyOrders: event('my_orders', 'category', 'screen_name'),
  trackAppointmentProcess: event('appointment_process', 'step', 'screen_name'),
  trackCountrySelected: event('country_selected', 'country_selected', 'screen_name'),
  trackLanguageSelected: event('language_selected', 'language'),
  trackHomePageView: event('home_page_view', 'screen_name'),
  trackShopView: event('shop_view', 'screen_name'),
  trackAccountPreview: event('account_preview', 'screen_name'),
  trackAppleCustomView: event('apple_custom_view', 'screen_name'),
  trackAppleCustomContinue: event('apple_custom_continue', 'screen_name'),
  trackAppleOptIn: event('apple_opt_in', 'screen_name'),
  trackAppleOptOut: event('apple_opt_out', 'screen_name'),

  trackViewItemList: recordEvent('view_item_list', viewItemListEvent),
  trackSelectItem: recordEvent('select_item', selectItemEvent),
  trackCategorySelected: recordEvent('category_selected', categorySelected),
  trackViewItem: recordEvent('view_item', viewItemEvent),
  trackSizeSelected: recordEvent('size_selected', sizeSelected),
  trackShare: recordEvent('share', share),
  trackAddToWishlist: recordEvent('add_to_wishlist', addToWishlistEvent),
  trackAddToCart: recordEvent('add_to_cart', addToCartEvent),
  trackRemoveFromCart: recordEvent('remove_from_cart', removeFromCartEvent),
  trackViewCart: recordEvent('view_cart', viewCartEvent),
  trackBeginCheckout: checkoutEvent('begin_checkout', 'screen_name'),
  trackAddShippingInfo: checkoutEvent('add_shipping_info', 'delivery_type', 'shipping_tier', 'screen_name'),
  trackAddPaymentInfo: checkoutEvent('add_payment_info', 'payment_type', 'delivery_type', 'screen_name'),
  trackPurchase: recordEvent(
    'purchase',
    (
      lines: SoldLine[],
      order: PlacedOrder,
      currency: string,
      deliveryType = '',
      deliveryArea = '',
      firstTimeTransaction = 'false',
      screen: string,
    ) =>
      purchase(lines, order, currency, paymentLabel(order.payment?.method, 'en'), {
        delivery_type: deliveryType,
        delivery_area: deliveryArea,
        first_time_transaction: firstTimeTransaction,
        screen_name: screen,
      }),
  ),
};
