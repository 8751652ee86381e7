import { Discover } from 'brisalde/screens/home/Discover';
import type { ComponentType } from 'react';
import { KorMainHeader } from 'brisalde/components/headers/KorMainHeader';
import { KorPrimaryHeader } from 'brisalde/components/headers/KorPrimaryHeader';
import { later, laterPage } from 'brisalde/components/later';
import type { RouteName } from 'brisalde/domain/routes';
import { ShopHeader } from 'brisalde/screens/shop/ShopHeader';
import type { StackName } from './routes';

const ProductListPage = laterPage(() => import('brisalde/screens/listing/ProductListPage'), undefined, {
  isNext: true,
});
const PLPFilter = laterPage(() => import('brisalde/screens/listing/PLPFilter'), 'filter_sort_camel', {
  Header: KorPrimaryHeader,
});
const PLPFilterOption = laterPage(() => import('brisalde/screens/listing/PLPFilterOption'));
const PLPSort = laterPage(() => import('brisalde/screens/listing/PLPSort'), 'sort_by');
const DepartmentPage = later(() => import('brisalde/screens/listing/DepartmentPage'));
const SelectPlace = laterPage(() => import('brisalde/screens/addresses/SelectPlace'));

const EmailVerificationPage = laterPage(
  () => import('brisalde/screens/login/EmailVerificationPage'),
  'email_req',
  { Header: KorPrimaryHeader },
);
const loadPaymentPage = () => import('brisalde/screens/payments/PaymentPage');
const PaymentPage = laterPage(loadPaymentPage);
const InformationPage = laterPage(() => import('brisalde/screens/content/InformationPage'));
const loadCheckout = () => import('brisalde/screens/checkout/SinglePageCheckout');
const loadConfirmation = () => import('brisalde/screens/orders/OrderConfirmation');
const loadDepartment = () => import('brisalde/screens/shop/Department');
const StoreDetail = laterPage(() => import('brisalde/screens/stores/StoreDetail'));
const LearnMorePage = laterPage(() => import('brisalde/screens/loyalty/LearnMorePage'), 'orvi_rewards');
const KorOrviMyOrviPage = laterPage(
  () => import('brisalde/screens/loyalty/KorOrviMyOrviPage'),
  'orvi_rewards',
);
const Login = laterPage(() => import('brisalde/screens/login/Login'));

/** All routes but that of the tabs, which have screens of their own. */
export type ScreenRoute = Exclude<RouteName, 'BottomNavigation'>;

/**
 * The screen of each route. Only the home page is part of the first load. A route that has another screen in
 * one stack has a second row for it: `'Basket/SelectCity'`.
 */
export const SCREENS: Record<ScreenRoute, ComponentType> &
  Partial<Record<`${StackName}/${RouteName}`, ComponentType>> = {
  Basket: laterPage(() => import('brisalde/screens/basket/Basket'), 'basket', {
    Header: KorMainHeader,
    isNext: true,
    preload: [loadCheckout, loadPaymentPage, loadConfirmation],
  }),
  AddAddress: laterPage(() => import('brisalde/screens/addresses/AddAddress')),
  AddrerssBook: laterPage(() => import('brisalde/screens/addresses/AddressBook'), 'address_book'),
  AppTracking: later(() => import('../screens/tracking/AppTracking')),
  ChangeCardsList: laterPage(
    () => import('brisalde/screens/payments/ChangeCardsList'),
    'change_payment_card',
  ),
  ChangeAddress: laterPage(() => import('brisalde/screens/addresses/ChangeAddress'), 'change_address'),
  CheckAreaAvailabilityPage: laterPage(
    () => import('brisalde/screens/addresses/CheckAreaAvailabilityPage'),
    'check_area_avalability',
  ),
  CnCCheckout: laterPage(() => import('brisalde/screens/stores/CnCCheckout'), 'find_your_nearest_store'),
  CollectionDetailsPage: laterPage(
    () => import('brisalde/screens/stores/CollectionDetailsPage'),
    'collection_details',
  ),
  Discover,
  FindStorePage: laterPage(() => import('brisalde/screens/stores/FindStorePage'), 'find_a_store'),
  Onboarding: later(() => import('../brand/onboarding')),
  SelectionPage: later(() => import('brisalde/screens/selection/SelectionPage')),
  ProductImageCarousel: later(() => import('brisalde/screens/product/ProductImageCarousel')),
  ProductListPage,
  PLPCategoryPage: ProductListPage,
  PLPCategoryL3Page: ProductListPage,
  Brands: laterPage(() => import('brisalde/screens/listing/Brands')),
  PLPFilter,
  BrandFilter: PLPFilter,
  PLPFilterOption,
  PLPCategory: laterPage(() => import('brisalde/screens/listing/PLPCategory'), 'category', {
    Header: KorPrimaryHeader,
  }),
  BrandFilterOption: PLPFilterOption,
  BrandPriceFilter: PLPFilterOption,
  PLPSort,
  BrandSort: PLPSort,
  BrandSize: PLPFilterOption,
  BrandSizeOption: PLPFilterOption,
  SearchListPage: later(() => import('brisalde/screens/listing/SearchListPage'), { isNext: true }),
  SLPFilter: PLPFilter,
  FilterOptionPage: PLPFilter,
  SlpFilterOption: PLPFilterOption,
  SLPPriceFilter: PLPFilterOption,
  SLPSortPage: PLPSort,
  SLPDepartmentPage: DepartmentPage,
  SLPDepartmentLvl1: DepartmentPage,
  ErrorPage: later(() => import('brisalde/screens/status/ErrorPage')),
  Favorites: laterPage(() => import('brisalde/screens/favourites/Favourites'), 'my_favourite', {
    Header: KorMainHeader,
    isNext: true,
  }),
  HomeDeliveryPage: laterPage(() => import('brisalde/screens/product/HomeDeliveryPage'), 'home_delivery'),
  EmailVerificationPage,
  BookingEmailVerificationPage: EmailVerificationPage,
  KorDiscoverOrviMyOrviPage: KorOrviMyOrviPage,
  KorOrviMyOrviPage,
  LearnMorePage,
  Login,
  ChangePassword: laterPage(() => import('brisalde/screens/login/ChangePassword'), 'change_Password'),
  ForgotPassword: laterPage(() => import('brisalde/screens/login/ForgotPassword'), 'forgot_Password'),
  ResetPassword: laterPage(() => import('brisalde/screens/login/ResetPassword'), 'change_password'),
  Register: laterPage(() => import('brisalde/screens/login/Register'), 'title_register'),
  LoginDeepLink: Login,
  MaintenancePage: later(() => import('brisalde/screens/status/MaintenancePage')),
  MyAppointments: laterPage(() => import('../screens/appointments/MyAppointments'), 'my_appointments'),
  MyOrders: laterPage(() => import('brisalde/screens/orders/MyOrders'), 'my_Orders'),
  MyOrdersDetails: laterPage(() => import('brisalde/screens/orders/MyOrdersDetails'), 'order_details'),
  MyAccountLearnMorePage: LearnMorePage,
  MyReviews: laterPage(() => import('brisalde/screens/reviews/MyReviews'), 'my_reviews'),
  MyDetailsPage: laterPage(() => import('brisalde/screens/account/MyDetailsPage'), 'my_deatils'),
  Myaccount: laterPage(() => import('brisalde/screens/account/Myaccount'), 'myAccount', {
    Header: KorPrimaryHeader,
    isNext: true,
  }),
  OrderConfirmation: laterPage(loadConfirmation, 'order_confirmation', { Header: KorPrimaryHeader }),
  'Root/OrderConfirmation': later(() => import('brisalde/screens/orders/RootOrderConfirmation')),
  ConnectionStatus: later(() => import('brisalde/screens/status/ConnectionStatus')),
  ForceUpdate: later(() => import('brisalde/screens/status/ForceUpdate')),
  KNet: PaymentPage,
  CheckoutWebview: PaymentPage,
  PaymentCards: laterPage(() => import('brisalde/screens/payments/PaymentCards'), 'payment_cards'),
  PdpClickCollectPage: laterPage(
    () => import('brisalde/screens/stores/PdpClickCollectPage'),
    'click_collect',
  ),
  PdpStoreDetails: StoreDetail,
  ProductDetailsPage: laterPage(() => import('brisalde/screens/product/ProductDetailsPage'), undefined, {
    isNext: true,
  }),
  SelectArea: SelectPlace,
  SelectCity: SelectPlace,
  SelectDistrict: SelectPlace,
  StoreDetail,
  SinglePageCheckout: laterPage(loadCheckout, 'secure_checkout', {
    needs: [loadPaymentPage, loadConfirmation],
  }),
  Shop: laterPage(() => import('brisalde/screens/shop/Shop'), undefined, {
    Header: ShopHeader,
    isNext: true,
    preload: [loadDepartment],
  }),
  L2L3Dept: laterPage(loadDepartment),
  Inspiration: laterPage(() => import('brisalde/screens/shop/Inspiration')),
  ShopByBrands: laterPage(() => import('brisalde/screens/shop/ShopByBrands'), 'brands_a_z'),
  Settings: laterPage(() => import('brisalde/screens/settings/Settings'), 'app_settings'),
  SettingPage: laterPage(() => import('brisalde/screens/settings/Settings'), 'app_settings'),
  StaticPages: InformationPage,
  AboutUs: InformationPage,
  DeliveryInformation: InformationPage,
  FaqPage: InformationPage,
  PrivacyPolicy: InformationPage,
  ReturnsRefunds: InformationPage,
  SaleTermsandCondition: InformationPage,
  TermsandConditions: InformationPage,
  USPWeb: InformationPage,
  BookAnAppoinment: laterPage(() => import('../screens/appointments/BookAnAppoinment'), 'appointment'),
  ContactUsPage: laterPage(() => import('brisalde/screens/contact/ContactUsPage'), 'contact_us'),
  CustomerService: laterPage(() => import('brisalde/screens/content/CustomerService'), 'customer_Service'),
  FollowUs: laterPage(() => import('brisalde/screens/content/FollowUs'), 'follow_us'),
  EnvSwitch: laterPage(() => import('brisalde/screens/settings/EnvSwitch')),
  Notifications: laterPage(() => import('brisalde/screens/settings/Notifications'), 'notifications'),
};
