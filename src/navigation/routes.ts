import type { BookingStep } from 'brisalde/domain/appointments/booking';
import type { BookedAppointment } from 'brisalde/domain/appointments/booked';
import type { AddressFormParams } from 'brisalde/domain/addresses/book';
import type { Place } from 'brisalde/domain/addresses/places';
import type { Confirmation } from 'brisalde/domain/links/outsideLinks';
import type { OrderConfirmationParams } from 'brisalde/domain/orders/confirmation';
import type { CardType } from 'brisalde/domain/payments/cards';
import type { ProductPicture, ProductVariant } from 'brisalde/domain/product/detail';
import type { RouteName } from 'brisalde/domain/routes';
import type { PickerParams } from 'brisalde/screens/addresses/pickers';
import type { ErrorPageType } from 'brisalde/screens/status/ErrorPage';
import type { UpdateParams } from 'brisalde/services/app/updateCheck';
import type { Origin } from 'brisalde/services/login/signIn';
import type { ChosenStore } from 'brisalde/state/stores';
import type { ListParams } from 'brisalde/screens/listing/useProductList';

/** The tabs in their order, with the first route of each. */
export const TABS = {
  Discover: 'Discover',
  Shop: 'Shop',
  Basket: 'Basket',
  Favorites: 'Favorites',
  MyAccount: 'Myaccount',
} as const;

export type Tab = keyof typeof TABS;
export const TAB_NAMES = Object.keys(TABS) as Tab[];
/** The route of a tab in the tab navigator. The suffix is needed because the tab's first screen can have its name. */
export const stackRoute = (tab: Tab) => `${tab}Stack`;

/** The stacks. Screens of the root stack cover the tab bar. Those of the start-up are only shown before the tabs open. */
const STACKS = ['Startup', 'Root', ...TAB_NAMES] as const;
export type StackName = (typeof STACKS)[number];

/** Declares the parameters that the screen of a route reads. */
type Reads<Params> = string & { params: Params };

/** A page of the content service. */
interface ContentPage {
  endpoint: { path: string; query: string };
}

interface TermsParams {
  /** The key of the page, or the URL of the loyalty programme's own page. */
  url: string;
  fromPage: 'OrviSignup';
}

interface BookingParams {
  fromPage: string;
  /** Activates the shopper's account. */
  confirmation: Confirmation;
  /** The shopper has reset their password. */
  hasNewPassword: boolean;
  /** The booked appointment that the shopper changes, and the step where they begin. */
  editedData: BookedAppointment;
  navigateTo: BookingStep;
}

/**
 * Every route, with its options in each stack that has it: `g` enables the back gesture, `s` slides the screen in,
 * `h` hides the tab bar, `.` sets none of these. A page in only one tab opens there, and this tab comes to the front.
 * A page in two tabs or more opens in the stack of the page before, so that the shopper can return to it. This can be any
 * stack but that of the start-up: where the row has `-`, the options of the first of its tabs apply.
 */
// prettier-ignore
const TABLE = {
  //                             Startup   Root      Discover  Shop      Basket    Favorites MyAccount
  BottomNavigation:              '-         g         -         -         -         -         -',
  Onboarding:                    '-         g         -         -         -         -         -',
  ForceUpdate:                   '-         s         -         -         -         -         -' as Reads<UpdateParams>,
  MaintenancePage:               '-         s         h         sh        sh        sh        sh',
  ErrorPage:                     '-         gs        gs        gs        gs        gs        s' as Reads<{ type: ErrorPageType }>,
  ConnectionStatus:              '-         gs        h         -         -         -         -',

  Discover:                      '-         -         .         -         -         -         -',
  Shop:                          '-         -         -         s         -         -         -',
  L2L3Dept:                      '-         -         .         .         -         -         s' as Reads<ContentPage>,
  Inspiration:                   '-         -         .         .         -         -         .' as Reads<ContentPage & { lhnParam: { lhn_status?: boolean } }>,
  ShopByBrands:                  '-         -         -         gs        -         -         -',
  StaticPages:                   '-         .         .         -         .         -         .' as Reads<{ URI: string }>,
  USPWeb:                        '-         -         gs        -         -         -         -' as Reads<{ URI: string }>,

  ProductListPage:               '-         s         .         .         s         s         gs' as Reads<ListParams>,
  PLPCategoryPage:               '-         s         s         .         s         s         s',
  PLPCategoryL3Page:             '-         -         s         .         s         s         s',
  PLPFilter:                     '-         s         h         sh        sh        sh        sh' as Reads<{ id: string }>,
  PLPCategory:                   '-         -         h         h         sh        sh        sh' as Reads<{ id: string }>,
  PLPFilterOption:               '-         s         h         h         sh        sh        sh' as Reads<{ id: string; facet: string }>,
  PLPSort:                       '-         s         h         h         sh        sh        sh' as Reads<{ id: string }>,

  Brands:                        '-         -         g         gs        -         -         -' as Reads<{ title: string; isExternalDeepLink: boolean }>,
  BrandFilter:                   '-         -         -         s         -         -         -',
  BrandFilterOption:             '-         -         -         s         -         -         -',
  BrandPriceFilter:              '-         -         -         s         -         -         -',
  BrandSize:                     '-         -         -         s         -         -         -',
  BrandSizeOption:               '-         -         -         s         -         -         -',
  BrandSort:                     '-         -         -         s         -         -         -',

  SearchListPage:                '-         .         .         s         .         .         .' as Reads<{ title: string; searchedAt: number; isExternalDeepLink: boolean }>,
  SLPFilter:                     '-         -         h         s         h         .         -',
  FilterOptionPage:              '-         -         h         s         -         -         -',
  SlpFilterOption:               '-         -         h         s         h         .         -',
  SLPPriceFilter:                '-         -         h         s         h         .         -',
  SLPSortPage:                   '-         -         h         s         h         .         -',
  SLPDepartmentPage:             '-         s         h         sh        h         h         sh' as Reads<{ id: string }>,
  SLPDepartmentLvl1:             '-         s         h         sh        h         h         sh' as Reads<{ id: string; department: string }>,

  ProductDetailsPage:            '-         g         sh        sh        sh        h         h' as Reads<{ sku: string; item: { sku?: string }; linkedFrom: number }>,
  ProductImageCarousel:          '-         g         -         -         -         -         -' as Reads<{ imageArray: ProductPicture[]; selectedIndex: number }>,
  HomeDeliveryPage:              '-         g         s         s         s         -         -' as Reads<{ sku: string }>,
  PdpClickCollectPage:           '-         g         -         -         -         -         -' as Reads<{ fullImageURL: string; pdpData: ProductVariant }>,
  PdpStoreDetails:               '-         g         -         -         -         -         -' as Reads<{ storeData: ChosenStore }>,

  Favorites:                     '-         -         -         -         -         s         -',
  Basket:                        '-         -         -         -         s         -         -',
  SinglePageCheckout:            '-         -         -         -         h         -         -',
  CheckoutWebview:               '-         -         -         -         gs        -         -',
  KNet:                          '-         -         -         -         h         -         -',
  OrderConfirmation:             '-         gs        -         -         gsh       -         -' as Reads<OrderConfirmationParams>,
  PaymentCards:                  '-         -         .         -         -         -         s',
  ChangeCardsList:               '-         -         -         -         gsh       -         -' as Reads<{ methodType: CardType }>,

  AddrerssBook:                  '-         -         -         -         -         -         s',
  AddAddress:                    '-         -         -         -         sh        -         s' as Reads<AddressFormParams>,
  ChangeAddress:                 '-         -         -         -         sh        -         s' as Reads<{ isChangeBillingAddress: boolean }>,
  CheckAreaAvailabilityPage:     '-         -         h         h         h         -         -' as Reads<{ onComplete: (area: Place) => void }>,
  SelectCity:                    '-         -         s         s         sh        -         s' as Reads<PickerParams>,
  SelectArea:                    '-         -         s         s         sh        -         s' as Reads<PickerParams>,
  SelectDistrict:                '-         -         sh        sh        sh        -         s' as Reads<PickerParams>,

  FindStorePage:                 '-         -         .         -         -         -         s',
  StoreDetail:                   '-         -         .         -         h         -         s' as Reads<{ storeData: ChosenStore }>,
  CnCCheckout:                   '-         -         h         -         h         -         -',
  CollectionDetailsPage:         '-         -         .         -         h         -         -' as Reads<{ storeData: ChosenStore; from: string }>,
  BookAnAppoinment:              '-         s         -         -         -         -         -' as Reads<BookingParams>,
  MyAppointments:                '-         -         -         -         -         -         gsh' as Reads<{ fromBookAnMyAppointment: boolean }>,

  Myaccount:                     '-         -         -         -         -         -         .',
  Login:                         '-         -         h         -         h         -         s' as Reads<Origin & { confirmation: Confirmation }>,
  LoginDeepLink:                 '-         -         -         -         -         -         .' as Reads<Origin & { confirmation: Confirmation }>,
  Register:                      '-         -         h         -         h         -         s' as Reads<Origin>,
  ForgotPassword:                '-         s         .         -         h         -         s' as Reads<{ paramName: string }>,
  ResetPassword:                 '-         s         -         -         -         -         sh' as Reads<{ UserIdToken: string }>,
  ChangePassword:                '-         -         -         -         -         -         s',
  EmailVerificationPage:         '-         s         -         -         .         -         sh' as Reads<Origin & { email: string }>,
  BookingEmailVerificationPage:  '-         s         h         -         -         -         -' as Reads<{ email: string }>,
  MyDetailsPage:                 '-         -         -         -         -         -         s',
  MyOrders:                      '-         -         -         -         -         -         s',
  MyOrdersDetails:               '-         -         -         -         -         -         s' as Reads<{ orderID: number; isFromCancelClick: boolean }>,
  MyReviews:                     '-         -         -         -         -         -         s',

  LearnMorePage:                 '-         -         sh        sh        -         -         -',
  MyAccountLearnMorePage:        '-         -         -         -         -         -         sh',
  KorDiscoverOrviMyOrviPage:     '-         -         sh        sh        -         -         -',
  KorOrviMyOrviPage:             '-         -         -         -         -         -         sh',

  Settings:                      '-         -         -         -         -         -         s',
  SettingPage:                   '-         gs        -         -         -         -         -',
  SelectionPage:                 '.         -         -         -         -         -         sh' as Reads<{ isSelectionPage: boolean }>,
  AppTracking:                   '.         -         -         -         -         -         -',
  EnvSwitch:                     '-         -         -         -         -         -         gs',
  Notifications:                 '-         -         -         -         -         -         gs',

  CustomerService:               '-         -         -         -         -         -         g',
  ContactUsPage:                 '-         -         sh        -         -         -         sh',
  FaqPage:                       '-         -         -         -         -         -         s',
  DeliveryInformation:           '-         -         -         -         -         -         s',
  ReturnsRefunds:                '-         .         .         -         .         -         .',
  TermsandConditions:            '-         s         h         -         .         -         s' as Reads<TermsParams>,
  SaleTermsandCondition:         '-         -         -         -         -         -         s',
  PrivacyPolicy:                 '-         s         h         -         .         -         s',
  AboutUs:                       '-         -         -         -         -         -         gs',
  FollowUs:                      '-         -         -         -         -         -         gs',
};

type RouteTable = {
  [Name in keyof typeof TABLE]: (typeof TABLE)[Name] extends Reads<infer Params> ? Params : never;
};

declare module 'brisalde/domain/routes' {
  interface Routes extends RouteTable {}
}

export const ROUTE_NAMES = Object.keys(TABLE) as RouteName[];

interface Look {
  gesture: boolean;
  slides: boolean;
  hidesTabBar: boolean;
}

/** The options by the text of their cell: routes with the same text share one object. */
const looks: Record<string, Look> = {};
const lookOf = (cell: string) =>
  (looks[cell] ??= {
    gesture: cell.includes('g'),
    slides: cell.includes('s'),
    hidesTabBar: cell.includes('h'),
  });

/** The options of each route, by stack. Filled by plain loops, which are fast: the first screen waits for this code. */
export const ROUTES = Object.fromEntries(STACKS.map((stack) => [stack, {}])) as Record<
  StackName,
  Partial<Record<string, Look>>
>;
for (const route in TABLE) {
  const cells = TABLE[route as keyof typeof TABLE].split(/ +/);
  const tabs = cells.filter((cell, index) => index > 1 && cell !== '-');
  for (let index = 0; index < STACKS.length; index++) {
    const own = cells[index];
    const cell = own === '-' && index > 0 && tabs.length > 1 ? tabs[0] : own;
    if (cell !== '-') ROUTES[STACKS[index]][route] = lookOf(cell);
  }
}

/**
 * The stack in which a route opens: that of the caller if it has the route, else the tab that has it, else the
 * root stack.
 */
export const stackOf = (route: RouteName, from: StackName): StackName =>
  [from, ...TAB_NAMES, 'Startup' as const].find((stack) => route in ROUTES[stack]) ?? 'Root';
