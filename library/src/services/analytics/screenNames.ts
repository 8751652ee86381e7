import { useEffect } from 'react';
import { headerParams } from '../../api/environments';
import { IS_IOS } from '../../platform/device';
import { monitoring } from '../../platform/sdk/monitoring';
import { getIsDataDogEnabled } from '../../state/app';
import { getMarketConfig } from '../../state/market';
import { exponeaTrackEvent } from './customerData';

/** The screen names that the outside services expect, word for word. */
export const ScreenNames = {
  SignInPage: 'SignIn',
  RegistrationPage: 'Registration',
  AboutUsPage: 'About Us',
  CollectionDetailsPage: 'Collection Details',
  HomePage: 'Home Page',
  ProductDetailsPage: 'Product Details',
  ProductListPage: 'Product List',
  SearchListPage: 'Search List',
  CountrySelectionPage: 'Country Selection Page',
  ShopPage: 'Shop',
  AddressBookPage: 'Address Book',
  PrivacyPolicyPage: 'Privacy Policy',
  CartPage: 'Cart Page',
  ChangePasswordPage: 'Change Passowrd',
  ClickCollectPage: 'Click and Collect',
  ContactUsPage: 'Contact Us',
  CustomrServicePage: 'Customer Service',
  FavoritePage: 'Favorite',
  FindStorePage: 'Find Store',
  StoreListPage: 'Store List',
  FollowUsPage: 'Follow Us',
  ForgotPasswordPage: 'Forgot Password',
  InspirationAdvicePage: 'Inspiration and Advice',
  CategoryPage: 'Category',
  MyAccountPage: 'My Account',
  MyOrderDetailsPage: 'My Order Details',
  MyOrdersPage: 'My Orders',
  OrderConfirmationPage: 'Order Confirmation',
  AppTrackingPage: 'App Tracking',
  ReturnRefundsPage: 'Return and Refunds',
  AppSettingPage: 'App Settings',
  CheckoutPage: 'Checkout',
  KNetPaymentPage: 'K-Net Payment',
  StoreDetailPage: 'Store Detail',
  TermsConditionPage: 'Terms and Conditions',
  AddAddressPage: 'AddAddressPage',
  ChangeAddressPage: 'Change Address',
} as const;

export type ScreenName = (typeof ScreenNames)[keyof typeof ScreenNames];

/** Reports a page visit. Most screens use `useScreenReport`, which also opens a monitoring view. */
export const pageVisit = (pageName: ScreenName) =>
  exponeaTrackEvent('page_visit', {
    pageName,
    currency: getMarketConfig()?.currency.en,
    brand: headerParams.dexsBrand,
    os: IS_IOS ? 'ios' : 'android',
  });

export function dataDogStartView(name: string) {
  if (getIsDataDogEnabled()) monitoring.startView(name, name, {}, Date.now());
}

export function dataDogStopView(name: string) {
  if (getIsDataDogEnabled()) monitoring.stopView(name, {}, Date.now());
}

/** Keeps a monitoring view open while the screen is mounted. Information pages are named by their key. */
export function useMonitoringView(name: string) {
  useEffect(() => {
    dataDogStartView(name);
    return () => dataDogStopView(name);
  }, [name]);
}

/** Reports a screen: one page visit, and a monitoring view. */
export function useScreenReport(name: ScreenName) {
  useEffect(() => pageVisit(name), [name]);
  useMonitoringView(name);
}
