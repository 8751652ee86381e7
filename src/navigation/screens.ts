import { Discover } from 'brisalde/screens/home/Discover';
import type { ComponentType } from 'react';
import { KorMainHeader } from 'brisalde/components/headers/KorMainHeader';
import { KorPrimaryHeader } from 'brisalde/components/headers/KorPrimaryHeader';
import { lazyComponent, lazyPage } from 'brisalde/components/lazyComponent';
import type { RouteName } from 'brisalde/domain/routes';
import { ShopHeader } from 'brisalde/screens/shop/ShopHeader';
import type { StackName } from './routes';

const ProductListPage = lazyPage(() => import('brisalde/screens/listing/ProductListPage'), undefined, {
  isNext: true,
});
const PLPFilter = lazyPage(() => import('brisalde/screens/listing/PLPFilter'), 'filter_sort_camel', {
  Header: KorPrimaryHeader,
});
const PLPFilterOption = lazyPage(() => import('brisalde/screens/listing/PLPFilterOption'));
const PLPSort = lazyPage(() => import('brisalde/screens/listing/PLPSort'), 'sort_by');
const DepartmentPage = lazyComponent(() => import('brisalde/screens/listing/DepartmentPage'));
const SelectPlace = lazyPage(() => import('brisalde/screens/addresses/SelectPlace'));

const EmailVerificationPage = lazyPage(
  () => import('brisalde/screens/login/EmailVerificationPage'),
  'email_req',
  { Header: KorPrimaryHeader },
);
const loadPaymentPage = () => import('brisalde/screens/payments/PaymentPage');
const PaymentPage = lazyPage(loadPaymentPage);
const InformationPage = lazyPage(() => import('brisalde/screens/content/InformationPage'));
const loadCheckout = () => import('brisalde/screens/checkout/SinglePageCheckout');
const loadConfirmation = () => import('brisalde/screens/orders/OrderConfirmation');
const loadDepartment = () => import('brisalde/screens/shop/Department');
const StoreDetail = lazyPage(() => import('brisalde/screens/stores/StoreDetail'));
const LearnMorePage = lazyPage(() => import('brisalde/screens/loyalty/LearnMorePage'), 'orvi_rewards');
const KorOrviMyOrviPage = lazyPage(
  () => import('brisalde/screens/loyalty/KorOrviMyOrviPage'),
  'orvi_rewards',
);
const Login = lazyPage(() => import('brisalde/screens/login/Login'));

/** All routes but `BottomNavigation`, which shows the tab navigator instead of a screen. */
export type ScreenRoute = Exclude<RouteName, 'BottomNavigation'>;

/**
 * The screen of each route. Only the home page is part of the first load. A route that has another screen in
 * one stack has a second row for it: `'Root/OrderConfirmation'`.
 */
export const SCREENS: Record<ScreenRoute, ComponentType> &
  Partial<Record<`${StackName}/${RouteName}`, ComponentType>> = {
  Basket: lazyPage(() => import('brisalde/screens/basket/Basket'), 'basket', {
    Header: KorMainHeader,
    isNext: true,
    preload: [loadCheckout, loadPaymentPage, loadConfirmation],
  }),
  AddAddress: lazyPage(() => import('brisalde/screens/addresses/AddAddress')),
  AddrerssBook: lazyPage(() => import('brisalde/screens/addresses/AddressBook'), 'address_book'),
  AppTracking: lazyComponent(() => import('../screens/tracking/AppTracking')),
  ChangeCardsList: lazyPage(() => import('brisalde/screens/payments/ChangeCardsList'), 'change_payment_card'),
  ChangeAddress: lazyPage(() => import('brisalde/screens/addresses/ChangeAddress'), 'change_address'),
  CheckAreaAvailabilityPage: lazyPage(
    () => import('brisalde/screens/addresses/CheckAreaAvailabilityPage'),
    'check_area_avalability',
  ),
  CnCCheckout: lazyPage(() => import('brisalde/screens/stores/CnCCheckout'), 'find_your_nearest_store'),
  CollectionDetailsPage: lazyPage(
    () => import('brisalde/screens/stores/CollectionDetailsPage'),
    'collection_details',
  ),
  Discover,
  FindStorePage: lazyPage(() => import('brisalde/screens/stores/FindStorePage'), 'find_a_store'),
  Onboarding: lazyComponent(() => import('../brand/onboarding')),
  SelectionPage: lazyComponent(() => import('brisalde/screens/selection/SelectionPage')),
  ProductImageCarousel: lazyComponent(() => import('brisalde/screens/product/ProductImageCarousel')),
  ProductListPage,
  PLPCategoryPage: ProductListPage,
  PLPCategoryL3Page: ProductListPage,
  Brands: lazyPage(() => import('brisalde/screens/listing/Brands')),
  PLPFilter,
  BrandFilter: PLPFilter,
  PLPFilterOption,
  PLPCategory: lazyPage(() => import('brisalde/screens/listing/PLPCategory'), 'category', {
    Header: KorPrimaryHeader,
  }),
  BrandFilterOption: PLPFilterOption,
  BrandPriceFilter: PLPFilterOption,
  PLPSort,
  BrandSort: PLPSort,
  BrandSize: PLPFilterOption,
  BrandSizeOption: PLPFilterOption,
  SearchListPage: lazyComponent(() => import('brisalde/screens/listing/SearchListPage'), { isNext: true }),
  SLPFilter: PLPFilter,
  FilterOptionPage: PLPFilter,
  SlpFilterOption: PLPFilterOption,
  SLPPriceFilter: PLPFilterOption,
  SLPSortPage: PLPSort,
  SLPDepartmentPage: DepartmentPage,
  SLPDepartmentLvl1: DepartmentPage,
  ErrorPage: lazyComponent(() => import('brisalde/screens/status/ErrorPage')),
  Favorites: lazyPage(() => import('brisalde/screens/favourites/Favourites'), 'my_favourite', {
    Header: KorMainHeader,
    isNext: true,
  }),
  HomeDeliveryPage: lazyPage(() => import('brisalde/screens/product/HomeDeliveryPage'), 'home_delivery'),
  EmailVerificationPage,
  BookingEmailVerificationPage: EmailVerificationPage,
  KorDiscoverOrviMyOrviPage: KorOrviMyOrviPage,
  KorOrviMyOrviPage,
  LearnMorePage,
  Login,
  ChangePassword: lazyPage(() => import('brisalde/screens/login/ChangePassword'), 'change_Password'),
  ForgotPassword: lazyPage(() => import('brisalde/screens/login/ForgotPassword'), 'forgot_Password'),
  ResetPassword: lazyPage(() => import('brisalde/screens/login/ResetPassword'), 'change_password'),
  Register: lazyPage(() => import('brisalde/screens/login/Register'), 'title_register'),
  LoginDeepLink: Login,
  MaintenancePage: lazyComponent(() => import('brisalde/screens/status/MaintenancePage')),
  MyAppointments: lazyPage(() => import('../screens/appointments/MyAppointments'), 'my_appointments'),
  MyOrders: lazyPage(() => import('brisalde/screens/orders/MyOrders'), 'my_Orders'),
  MyOrdersDetails: lazyPage(() => import('brisalde/screens/orders/MyOrdersDetails'), 'order_details'),
  MyAccountLearnMorePage: LearnMorePage,
  MyReviews: lazyPage(() => import('brisalde/screens/reviews/MyReviews'), 'my_reviews'),
  MyDetailsPage: lazyPage(() => import('brisalde/screens/account/MyDetailsPage'), 'my_deatils'),
  Myaccount: lazyPage(() => import('brisalde/screens/account/Myaccount'), 'myAccount', {
    Header: KorPrimaryHeader,
    isNext: true,
  }),
  OrderConfirmation: lazyPage(loadConfirmation, 'order_confirmation', { Header: KorPrimaryHeader }),
  'Root/OrderConfirmation': lazyComponent(() => import('brisalde/screens/orders/RootOrderConfirmation')),
  ConnectionStatus: lazyComponent(() => import('brisalde/screens/status/ConnectionStatus')),
  ForceUpdate: lazyComponent(() => import('brisalde/screens/status/ForceUpdate')),
  KNet: PaymentPage,
  CheckoutWebview: PaymentPage,
  PaymentCards: lazyPage(() => import('brisalde/screens/payments/PaymentCards'), 'payment_cards'),
  PdpClickCollectPage: lazyPage(() => import('brisalde/screens/stores/PdpClickCollectPage'), 'click_collect'),
  PdpStoreDetails: StoreDetail,
  ProductDetailsPage: lazyPage(() => import('brisalde/screens/product/ProductDetailsPage'), undefined, {
    isNext: true,
  }),
  SelectArea: SelectPlace,
  SelectCity: SelectPlace,
  SelectDistrict: SelectPlace,
  StoreDetail,
  SinglePageCheckout: lazyPage(loadCheckout, 'secure_checkout', {
    needs: [loadPaymentPage, loadConfirmation],
  }),
  Shop: lazyPage(() => import('brisalde/screens/shop/Shop'), undefined, {
    Header: ShopHeader,
    isNext: true,
    preload: [loadDepartment],
  }),
  L2L3Dept: lazyPage(loadDepartment),
  Inspiration: lazyPage(() => import('brisalde/screens/shop/Inspiration')),
  ShopByBrands: lazyPage(() => import('brisalde/screens/shop/ShopByBrands'), 'brands_a_z'),
  Settings: lazyPage(() => import('brisalde/screens/settings/Settings'), 'app_settings'),
  SettingPage: lazyPage(() => import('brisalde/screens/settings/Settings'), 'app_settings'),
  StaticPages: InformationPage,
  AboutUs: InformationPage,
  DeliveryInformation: InformationPage,
  FaqPage: InformationPage,
  PrivacyPolicy: InformationPage,
  ReturnsRefunds: InformationPage,
  SaleTermsandCondition: InformationPage,
  TermsandConditions: InformationPage,
  USPWeb: InformationPage,
  BookAnAppoinment: lazyPage(() => import('../screens/appointments/BookAnAppoinment'), 'appointment'),
  ContactUsPage: lazyPage(() => import('brisalde/screens/contact/ContactUsPage'), 'contact_us'),
  CustomerService: lazyPage(() => import('brisalde/screens/content/CustomerService'), 'customer_Service'),
  FollowUs: lazyPage(() => import('brisalde/screens/content/FollowUs'), 'follow_us'),
  EnvSwitch: lazyPage(() => import('brisalde/screens/settings/EnvSwitch')),
  Notifications: lazyPage(() => import('brisalde/screens/settings/Notifications'), 'notifications'),
};
