/** The tabs in their order, each with the first screen of its stack. */
export const TABS = {
  Discover: 'Discover',
  Shop: 'Shop',
  Basket: 'Basket',
  Favorites: 'Favorites',
  MyAccount: 'Myaccount',
} as const;

export type Tab = keyof typeof TABS;
export const TAB_NAMES = Object.keys(TABS) as Tab[];
/** The tab bar's own route for a tab. The tab's name belongs to its first screen. */
export const stackRoute = (tab: Tab) => `${tab}Stack`;

/** The root's screens cover the tab bar. Those of the start-up come before it and never return. */
const STACKS = ['Startup', 'Root', ...TAB_NAMES] as const;
export type StackName = (typeof STACKS)[number];

/**
 * Every route, and how it opens in the stacks that have it: `g` with the phone's back gesture, `s` sliding
 * in, `h` with the tab bar hidden, `.` with none of these.
 */
// prettier-ignore
const TABLE = {
  //                             Startup   Root      Discover  Shop      Basket    Favorites MyAccount
  BottomNavigation:              '-         g         -         -         -         -         -',
  Onboarding:                    '-         g         -         -         -         -         -',
  ForceUpdate:                   '-         s         -         -         -         -         -',
  MaintenancePage:               '-         s         h         sh        sh        sh        sh',
  ErrorPage:                     '-         -         gs        gs        gs        gs        s',
  ConnectionStatus:              '-         gs        h         -         -         -         -',

  Discover:                      '-         -         .         -         -         -         -',
  Shop:                          '-         -         -         s         -         -         -',
  L2L3Dept:                      '-         -         .         .         -         -         s',
  Inspiration:                   '-         -         .         .         -         -         .',
  ShopByBrands:                  '-         -         -         gs        -         -         -',
  StaticPages:                   '-         -         .         -         .         -         .',
  USPWeb:                        '-         -         gs        -         -         -         -',

  ProductListPage:               '-         s         .         .         s         s         gs',
  PLPCategoryPage:               '-         s         s         .         s         s         s',
  PLPCategoryL3Page:             '-         -         s         .         s         s         s',
  PLPFilter:                     '-         -         h         sh        sh        sh        sh',
  PLPCategory:                   '-         -         h         h         sh        sh        sh',
  PLPFilterOption:               '-         -         h         h         sh        sh        sh',
  PLPSort:                       '-         -         h         h         sh        sh        sh',

  Brands:                        '-         -         g         gs        -         -         -',
  BrandFilter:                   '-         -         -         s         -         -         -',
  BrandFilterOption:             '-         -         -         s         -         -         -',
  BrandPriceFilter:              '-         -         -         s         -         -         -',
  BrandSize:                     '-         -         -         s         -         -         -',
  BrandSizeOption:               '-         -         -         s         -         -         -',
  BrandSort:                     '-         -         -         s         -         -         -',

  SearchListPage:                '-         -         g         gs        g         g         -',
  SLPFilter:                     '-         -         h         s         h         .         -',
  FilterOptionPage:              '-         -         h         s         -         -         -',
  SlpFilterOption:               '-         -         h         s         h         .         -',
  SLPPriceFilter:                '-         -         h         s         h         .         -',
  SLPSortPage:                   '-         -         h         s         h         .         -',
  SLPDepartmentPage:             '-         -         h         sh        h         h         -',
  SLPDepartmentLvl1:             '-         -         h         sh        h         h         -',

  ProductDetailsPage:            '-         g         sh        sh        sh        h         h',
  ProductImageCarousel:          '-         g         -         -         -         -         -',
  HomeDeliveryPage:              '-         g         s         s         s         -         -',
  PdpClickCollectPage:           '-         g         -         -         -         -         -',
  PdpStoreDetails:               '-         g         -         -         -         -         -',

  Favorites:                     '-         -         -         -         -         s         -',
  Basket:                        '-         -         -         -         s         -         -',
  SinglePageCheckout:            '-         -         -         -         h         -         -',
  CheckoutWebview:               '-         -         -         -         gs        -         -',
  KNet:                          '-         -         -         -         h         -         -',
  OrderConfirmation:             '-         s         -         -         sh        -         -',
  PaymentCards:                  '-         -         .         -         -         -         s',
  ChangeCardsList:               '-         -         -         -         gsh       -         -',

  AddrerssBook:                  '-         -         -         -         -         -         s',
  AddAddress:                    '-         -         -         -         sh        -         s',
  ChangeAddress:                 '-         -         -         -         sh        -         s',
  CheckAreaAvailabilityPage:     '-         -         h         h         h         -         -',
  SelectCity:                    '-         -         s         s         sh        -         s',
  SelectArea:                    '-         -         s         s         sh        -         s',
  SelectDistrict:                '-         -         sh        sh        sh        -         s',

  FindStorePage:                 '-         -         .         -         -         -         s',
  StoreDetail:                   '-         -         .         -         h         -         s',
  CnCCheckout:                   '-         -         h         -         h         -         -',
  CollectionDetailsPage:         '-         -         .         -         h         -         -',
  BookAnAppoinment:              '-         s         -         -         -         -         -',
  MyAppointments:                '-         -         -         -         -         -         gsh',

  Myaccount:                     '-         -         -         -         -         -         .',
  Login:                         '-         -         h         -         h         -         s',
  LoginDeepLink:                 '-         -         -         -         -         -         .',
  Register:                      '-         -         h         -         h         -         s',
  ForgotPassword:                '-         -         .         -         h         -         s',
  ResetPassword:                 '-         -         -         -         -         -         sh',
  ChangePassword:                '-         -         -         -         -         -         s',
  EmailVerificationPage:         '-         -         -         -         .         -         sh',
  BookingEmailVerificationPage:  '-         -         h         -         -         -         -',
  MyDetailsPage:                 '-         -         -         -         -         -         s',
  MyOrders:                      '-         -         -         -         -         -         s',
  MyOrdersDetails:               '-         -         -         -         -         -         s',
  MyReviews:                     '-         -         -         -         -         -         s',

  LearnMorePage:                 '-         -         sh        -         -         -         -',
  MyAccountLearnMorePage:        '-         -         -         -         -         -         sh',
  KorDiscoverOrviMyOrviPage:     '-         -         sh        -         -         -         -',
  KorOrviMyOrviPage:             '-         -         -         -         -         -         sh',

  Settings:                      '-         -         -         -         -         -         s',
  SettingPage:                   '-         gs        -         -         -         -         -',
  SelectionPage:                 '.         -         -         -         -         -         sh',
  AppTracking:                   '.         -         -         -         -         -         -',
  EnvSwitch:                     '-         -         -         -         -         -         gs',
  Notifications:                 '-         -         -         -         -         -         gs',

  CustomerService:               '-         -         -         -         -         -         g',
  ContactUsPage:                 '-         -         sh        -         -         -         sh',
  FaqPage:                       '-         -         -         -         -         -         s',
  DeliveryInformation:           '-         -         -         -         -         -         s',
  ReturnsRefunds:                '-         -         -         -         .         -         .',
  TermsandConditions:            '-         s         h         -         .         -         s',
  SaleTermsandCondition:         '-         -         -         -         -         -         s',
  PrivacyPolicy:                 '-         -         h         -         .         -         s',
  AboutUs:                       '-         -         -         -         -         -         gs',
  FollowUs:                      '-         -         -         -         -         -         gs',
};

export type RouteName = keyof typeof TABLE;
export const ROUTE_NAMES = Object.keys(TABLE) as RouteName[];

interface Look {
  gesture: boolean;
  slides: boolean;
  hidesTabBar: boolean;
}

/** The table by stack. */
export const ROUTES = Object.fromEntries(
  STACKS.map((stack, column) => {
    const cells = Object.entries(TABLE).map(([route, row]) => [route, row.split(/ +/)[column]] as const);
    const looks = cells
      .filter(([, cell]) => cell !== '-')
      .map(([route, cell]) => [
        route,
        { gesture: cell.includes('g'), slides: cell.includes('s'), hidesTabBar: cell.includes('h') },
      ]);
    return [stack, Object.fromEntries(looks)];
  }),
) as Record<StackName, Partial<Record<string, Look>>>;

/**
 * The stack in which a route opens: the caller's own, else the first tab that has it, else the root. A
 * tab's name stands for its first screen.
 */
export function findRoute(name: string, from: StackName): { stack: StackName; route: string } | undefined {
  const has = (stack: StackName) => name in ROUTES[stack];
  if (has(from)) return { stack: from, route: name };
  if (name in TABS) return { stack: name as Tab, route: TABS[name as Tab] };
  const stack = [...TAB_NAMES, 'Root' as const, 'Startup' as const].find(has);
  return stack && { stack, route: name };
}
