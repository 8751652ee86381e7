import type { ComponentType } from 'react';

type Screen = Promise<{ default: ComponentType<never> }>;

const productList = async () => ({ default: (await import('./screens/listing/PLPResults')).PLPResults });

/**
 * Screens of the library, by the names that all brand apps use. A screen is loaded when its function is called: a brand app
 * passes this function to `lazyPage` in its table of screens.
 * `KorBvShowReview` and `KorBvProductReviewPage` are parts of the product page: they take its SKU and what
 * `useProductReviews` returns for it. `SLPResults` and `SLPResultsV2` are parts of list pages: they take a list of
 * `useListing`.
 */
export const pages = {
  AboutUs: () => import('./screens/content/InformationPage'),
  AddAddress: () => import('./screens/addresses/AddAddress'),
  AddressBook: () => import('./screens/addresses/AddressBook'),
  Basket: () => import('./screens/basket/Basket'),
  ChangePassword: () => import('./screens/login/ChangePassword'),
  ContactUsPage: () => import('./screens/contact/ContactUsPage'),
  Discover: async () => ({ default: (await import('./screens/home/Discover')).Discover }),
  EnvSwitch: () => import('./screens/settings/EnvSwitch'),
  Favorites: () => import('./screens/favourites/Favourites'),
  FindStorePage: () => import('./screens/stores/FindStorePage'),
  FollowUs: () => import('./screens/content/FollowUs'),
  KNet: () => import('./screens/payments/PaymentPage'),
  KorBvProductReviewPage: () => import('./screens/product/reviews/KorBvProductReviewPage'),
  KorBvShowReview: async () => ({
    default: (await import('./screens/product/KorBvShowReview')).KorBvShowReview,
  }),
  Login: () => import('./screens/login/Login'),
  Myaccount: () => import('./screens/account/Myaccount'),
  MyDetailsPage: () => import('./screens/account/MyDetailsPage'),
  MyOrders: () => import('./screens/orders/MyOrders'),
  MyOrdersDetails: () => import('./screens/orders/MyOrdersDetails'),
  Onboarding: () => import('./screens/onboarding/Onboarding'),
  PdpClickCollectPage: () => import('./screens/stores/PdpClickCollectPage'),
  PdpStoreDetail: () => import('./screens/stores/StoreDetail'),
  PLPResults: productList,
  ProductDetailsPage: () => import('./screens/product/ProductDetailsPage'),
  ProductListPage: productList,
  Register: () => import('./screens/login/Register'),
  SelectionPage: () => import('./screens/selection/SelectionPage'),
  Settings: () => import('./screens/settings/Settings'),
  Shop: () => import('./screens/shop/Shop'),
  ShopPage: async () => ({ default: (await import('./screens/home/ShopPage')).ShopPage }),
  ShopV3: async () => ({ default: (await import('./screens/home/ShopPage')).ShopV3 }),
  SLPDepartment: () => import('./screens/listing/SLPDepartment'),
  SLPResults: async () => ({ default: (await import('./screens/listing/SLPResults')).SLPResults }),
  SLPResultsV2: async () => ({ default: (await import('./screens/listing/SLPResultsV2')).SLPResultsV2 }),
  SearchListPage: () => import('./screens/listing/SearchListPageV1'),
  StaticPages: () => import('./screens/content/InformationPage'),
} satisfies Record<string, () => Screen>;
