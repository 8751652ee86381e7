import { i18n } from '../../i18n';
import { onPushToken, requestNotifications } from '../../platform/notifications';
import { analytics } from '../../platform/sdk/analytics';
import { attribution } from '../../platform/sdk/attribution';
import { customerData } from '../../platform/sdk/customerData';
import { getBazaarVoiceDrupalConfigs } from '../../state/app';
import { fetchCartData } from '../../state/basket/cart';
import { startWishListSync } from '../../state/favourites';
import { hasUserToken, isGuestUser } from '../../state/login';
import { initPostpayConfig, initTabbyConfig } from '../../state/payments/payLater';
import { GetBVConfig } from '../../state/reviews/settings';
import { getSelectedStoreData } from '../../state/selection';
import { getCustomer } from '../../state/account';
import { getMarketConfig } from '../../state/market';
import { store } from '../../state/store';
import { setupDefaultMarket } from '../analytics/customerData';
import { requestReviewSettings } from '../reviews/settings';
import { checkPushPermission } from './pushPermission';
import { checkForceUpgrade } from './updateCheck';

/** Started in this order when the bottom tabs open. */
export const startLoads = {
  async customer() {
    if (!hasUserToken() || !isGuestUser()) return;
    await (await import('../login/restoredSession')).completeRestoredSession();
  },

  payLaterTerms() {
    store.dispatch(initPostpayConfig());
    store.dispatch(initTabbyConfig());
  },

  /** The settings that an earlier start has stored can be in the other language. */
  reviewSettings() {
    const language = getBazaarVoiceDrupalConfigs().basic?.locale?.toLowerCase().split('_')[0];
    if (language && language !== i18n.locale) store.dispatch(GetBVConfig());
    else requestReviewSettings();
  },

  shopperForAnalytics() {
    const { id } = getCustomer();
    analytics.setUserId(id ? `${id}` : ' ');
    analytics.setUserProperties({
      ...(id ? { user_type: 'Logged in' } : { user_type: 'Guest', customer_type: ' ' }),
      Country: getSelectedStoreData().langStoredata?.marketName.en ?? getMarketConfig()?.country.en ?? '',
      language: i18n.locale,
    });
  },

  marketForCustomerData: setupDefaultMarket,

  async pushMessages() {
    await requestNotifications();
    const isAllowed = await checkPushPermission();
    onPushToken((token) => {
      attribution.setPushToken(token);
      if (isAllowed) customerData.setPushToken(token);
    });
  },

  /** The badge of the tab and the purchase limits on tiles depend on it. */
  basket() {
    store.dispatch(fetchCartData());
  },

  /**
   * Merges guest favourites that an earlier sign-in couldn't merge, and loads those added on other devices.
   */
  favourites() {
    if (!isGuestUser()) store.dispatch(startWishListSync());
  },

  updateCheck: checkForceUpgrade,
};
