import { addressWatchers } from './addresses';
import { basketWatchers } from './basket/cart';
import { basketPageWatchers } from './basket/page';
import { favouriteWatchers } from './favourites';
import { fitProfileWatchers } from './fitProfile';
import { listingWatchers } from './listing';
import { loyaltyWatchers } from './loyalty';
import { onboardingWatchers } from './onboarding';
import { orderWatchers } from './orders';
import { payLaterWatchers } from './payLater';
import { productWatchers } from './product';
import { reviewWatchers } from './reviews';
import { shopWatchers } from './shop';
import { staticTextWatchers } from './staticTexts';

/** The workflows of all features but the home page's. They run for as long as the store lives. */
export const otherWatchers = [
  addressWatchers,
  basketWatchers,
  basketPageWatchers,
  favouriteWatchers,
  fitProfileWatchers,
  listingWatchers,
  loyaltyWatchers,
  onboardingWatchers,
  orderWatchers,
  payLaterWatchers,
  productWatchers,
  reviewWatchers,
  shopWatchers,
  staticTextWatchers,
];
