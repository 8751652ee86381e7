/*
 * Supplies the onboarding slides in one shape, whichever source they come from. Slides from the
 * back end are used if `shownSlides` leaves at least one; otherwise the bundled ones are built
 * from translated texts and local images. The two sources are never mixed.
 */
import { shownSlides, type OnboardingSlide } from 'brisalde/domain/onboarding';
import { t } from 'brisalde/i18n';
import { isRTL } from 'brisalde/platform/direction';
import { getMarketConfig } from 'brisalde/state/market';
import welcome from '../../../assets/screen-1/onboarding-1.jpg';
import deliveryAE from '../../../assets/screen-2/onboarding-2.png';
import deliveryBH from '../../../assets/screen-2/onboarding-bha.png';
import deliveryQA from '../../../assets/screen-2/onboarding-qar.png';
import deliveryArabic from '../../../assets/screen-2/onboardingarelight-2.png';
import delivery from '../../../assets/screen-2/onboardingenglight-2.jpg';
import deliveryKW from '../../../assets/screen-2/onboardingkwtligt.png';
import deliverySA from '../../../assets/screen-2/onboardingSARligt.png';
import favourites from '../../../assets/screen-3/onboarding-3.png';
import favouritesArabic from '../../../assets/screen-3/onboarding-are3.png';
import readyArabic from '../../../assets/screen-5/onboardingarelight.png';
import ready from '../../../assets/screen-5/onboardingenglight.jpg';

export interface Slide {
  /**
   * Names the slide within its list; the bundled slides each have a different one.
   */
  key: string;
  title: string;
  text: string;
  /** The import of a bundled image, or the URL of one from the back end. */
  image: number | string;
}

/** The image of the delivery slide, with the capital of each market. */
const deliveries: Record<string, number | undefined> = {
  AE: deliveryAE,
  BH: deliveryBH,
  KW: deliveryKW,
  QA: deliveryQA,
  SA: deliverySA,
};

/**
 * `texts` picks the pair of translations: 3 reads `onboard_title3` and `onboard_text3`. `mirrored`
 * is the image for right-to-left layouts and defaults to the normal one, as for the welcome slide.
 */
const ownSlide = (key: string, texts: 1 | 2 | 3 | 4 | 5, image: number, mirrored = image): Slide => ({
  key,
  title: t(`onboard_title${texts}`),
  text: t(`onboard_text${texts}`),
  image: isRTL ? mirrored : image,
});

/**
 * A function, so the texts and the market are read when the slides are asked for, not at import.
 * For the delivery slide, market 'KW' gives `deliveryKW`, while a market without an entry, or none
 * at all, gives `delivery`. In a right-to-left layout `deliveryArabic` takes the place of either.
 */
const ownSlides = () => [
  ownSlide('1', 1, welcome),
  ownSlide('somethun-dos', 2, deliveries[getMarketConfig()?.code.alpha2 ?? ''] ?? delivery, deliveryArabic),
  ownSlide('somethun1', 3, favourites, favouritesArabic),
  ownSlide('5', 5, ready, readyArabic),
];

/** The slides from the back end, or the bundled ones if those haven't loaded. */
export function slidesOf(list: readonly (OnboardingSlide | null)[]): Slide[] {
  const edited = shownSlides(list);
  // Moves `image_light` to `image` and carries the other fields over unchanged, so both branches
  // give a `Slide`.
  return edited.length
    ? edited.map(({ image_light, ...slide }) => ({ ...slide, image: image_light }))
    : ownSlides();
}
