import { Discover } from 'brisalde/screens/home/Discover';
import type { ComponentType } from 'react';
import { later } from 'brisalde/components/later';
import type { RouteName } from 'brisalde/domain/routes';
import type { StackName } from './routes';

const ProductListPage = later(() => import('brisalde/screens/listing/ProductListPage'), { isNext: true });
const PLPFilter = later(() => import('brisalde/screens/listing/PLPFilter'));
const PLPFilterOption = later(() => import('brisalde/screens/listing/PLPFilterOption'));
const PLPSort = later(() => import('brisalde/screens/listing/PLPSort'));
const DepartmentPage = later(() => import('brisalde/screens/listing/DepartmentPage'));
const SelectPlace = later(() => import('brisalde/screens/addresses/SelectPlace'));

const EmailVerificationPage = later(() => import('brisalde/screens/login/EmailVerificationPage'));
const PaymentPage = later(() => import('brisalde/screens/payments/PaymentPage'));
const InformationPage = later(() => import('brisalde/screens/content/InformationPage'));
const loadCheckout = () => import('brisalde/screens/checkout/SinglePageCheckout');
const loadConfirmation = () => import('brisalde/screens/orders/OrderConfirmation');
const loadDepartment = () => import('brisalde/screens/shop/Department');
const StoreDetail = later(() => import('brisalde/screens/stores/StoreDetail'));
const LearnMorePage = later(() => import('brisalde/screens/loyalty/LearnMorePage'));
const KorOrviMyOrviPage = later(() => import('brisalde/screens/loyalty/KorOrviMyOrviPage'));
const Login = later(() => import('brisalde/screens/login/Login'));

/** All routes but that of the tabs, which have screens of their own. */
export type ScreenRoute = Exclude<RouteName, 'BottomNavigation'>;

/**
 * The screen of each route. Only the home page is part of the first load. A route that has another screen in
 * one stack has a second row for it: `'Basket/SelectCity'`.
 */
export const SCREENS: Record<ScreenRoute, ComponentType> &
  Partial<Record<`${StackName}/${RouteName}`, ComponentType>> = {
  Basket: later(() => import('brisalde/screens/basket/Basket'), { preload: loadCheckout }),
  AddAddress: later(() => import('brisalde/screens/addresses/AddAddress')),
  AddrerssBook: later(() => import('brisalde/screens/addresses/AddressBook')),
  AppTracking: later(() => import('../screens/tracking/AppTracking')),
  ChangeCardsList: later(() => import('brisalde/screens/payments/ChangeCardsList')),
  ChangeAddress: later(() => import('brisalde/screens/addresses/ChangeAddress')),
  CheckAreaAvailabilityPage: later(() => import('brisalde/screens/addresses/CheckAreaAvailabilityPage')),
  CnCCheckout: later(() => import('brisalde/screens/stores/CnCCheckout')),
  CollectionDetailsPage: later(() => import('brisalde/screens/stores/CollectionDetailsPage')),
  Discover,
  FindStorePage: later(() => import('brisalde/screens/stores/FindStorePage')),
  Onboarding: later(() => import('../screens/onboarding/Onboarding')),
  SelectionPage: later(() => import('../screens/selection/SelectionPage')),
  ProductImageCarousel: later(() => import('brisalde/screens/product/ProductImageCarousel')),
  ProductListPage,
  PLPCategoryPage: ProductListPage,
  PLPCategoryL3Page: ProductListPage,
  Brands: later(() => import('brisalde/screens/listing/Brands')),
  PLPFilter,
  BrandFilter: PLPFilter,
  PLPFilterOption,
  PLPCategory: later(() => import('brisalde/screens/listing/PLPCategory')),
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
  Favorites: later(() => import('brisalde/screens/favourites/Favourites')),
  HomeDeliveryPage: later(() => import('brisalde/screens/product/HomeDeliveryPage')),
  EmailVerificationPage,
  BookingEmailVerificationPage: EmailVerificationPage,
  KorDiscoverOrviMyOrviPage: KorOrviMyOrviPage,
  KorOrviMyOrviPage,
  LearnMorePage,
  Login,
  ChangePassword: later(() => import('brisalde/screens/login/ChangePassword')),
  ForgotPassword: later(() => import('brisalde/screens/login/ForgotPassword')),
  ResetPassword: later(() => import('brisalde/screens/login/ResetPassword')),
  Register: later(() => import('brisalde/screens/login/Register')),
  LoginDeepLink: Login,
  MaintenancePage: later(() => import('brisalde/screens/status/MaintenancePage')),
  MyAppointments: later(() => import('../screens/appointments/MyAppointments')),
  MyOrders: later(() => import('brisalde/screens/orders/MyOrders')),
  MyOrdersDetails: later(() => import('brisalde/screens/orders/MyOrdersDetails')),
  MyAccountLearnMorePage: LearnMorePage,
  MyReviews: later(() => import('brisalde/screens/reviews/MyReviews')),
  MyDetailsPage: later(() => import('brisalde/screens/account/MyDetailsPage')),
  Myaccount: later(() => import('brisalde/screens/account/Myaccount')),
  OrderConfirmation: later(loadConfirmation),
  'Root/OrderConfirmation': later(() => import('brisalde/screens/orders/RootOrderConfirmation')),
  ConnectionStatus: later(() => import('brisalde/screens/status/ConnectionStatus')),
  ForceUpdate: later(() => import('brisalde/screens/status/ForceUpdate')),
  KNet: PaymentPage,
  CheckoutWebview: PaymentPage,
  PaymentCards: later(() => import('brisalde/screens/payments/PaymentCards')),
  PdpClickCollectPage: later(() => import('brisalde/screens/stores/PdpClickCollectPage')),
  PdpStoreDetails: StoreDetail,
  ProductDetailsPage: later(() => import('brisalde/screens/product/ProductDetailsPage'), { isNext: true }),
  SelectArea: SelectPlace,
  SelectCity: SelectPlace,
  SelectDistrict: SelectPlace,
  StoreDetail,
  SinglePageCheckout: later(loadCheckout, { preload: loadConfirmation }),
  Shop: later(() => import('brisalde/screens/shop/Shop'), { isNext: true, preload: loadDepartment }),
  L2L3Dept: later(loadDepartment),
  Inspiration: later(() => import('brisalde/screens/shop/Inspiration')),
  ShopByBrands: later(() => import('brisalde/screens/shop/ShopByBrands')),
  Settings: later(() => import('brisalde/screens/settings/Settings')),
  SettingPage: later(() => import('brisalde/screens/settings/Settings')),
  StaticPages: InformationPage,
  AboutUs: InformationPage,
  DeliveryInformation: InformationPage,
  FaqPage: InformationPage,
  PrivacyPolicy: InformationPage,
  ReturnsRefunds: InformationPage,
  SaleTermsandCondition: InformationPage,
  TermsandConditions: InformationPage,
  USPWeb: InformationPage,
  BookAnAppoinment: later(() => import('../screens/appointments/BookAnAppoinment')),
  ContactUsPage: later(() => import('brisalde/screens/contact/ContactUsPage')),
  CustomerService: later(() => import('brisalde/screens/content/CustomerService')),
  FollowUs: later(() => import('brisalde/screens/content/FollowUs')),
  EnvSwitch: later(() => import('brisalde/screens/settings/EnvSwitch')),
  Notifications: later(() => import('brisalde/screens/settings/Notifications')),
};
