import { shownSlides, type OnboardingSlide } from 'brisalde/domain/onboarding';
import { t } from 'brisalde/i18n';
import { isRTL } from 'brisalde/platform/direction';
import { getMarketConfig } from 'brisalde/state/market';

export interface Slide {
  key: string;
  title: string;
  text: string;
  /** One of the app's own, or the address of an editor's. */
  image: number | string;
}

/** The way to the shopper's door, through each market's own capital. */
const deliveries: Record<string, number | undefined> = {
  AE: require('../../../assets/screen-2/onboarding-2.png'),
  BH: require('../../../assets/screen-2/onboarding-bha.png'),
  KW: require('../../../assets/screen-2/onboardingkwtligt.png'),
  QA: require('../../../assets/screen-2/onboarding-qar.png'),
  SA: require('../../../assets/screen-2/onboardingSARligt.png'),
};

const ownSlide = (key: string, texts: 1 | 2 | 3 | 4 | 5, image: number, mirrored = image): Slide => ({
  key,
  title: t(`onboard_title${texts}`),
  text: t(`onboard_text${texts}`),
  image: isRTL ? mirrored : image,
});

const ownSlides = () => [
  ownSlide('1', 1, require('../../../assets/screen-1/onboarding-1.jpg')),
  ownSlide(
    'somethun-dos',
    2,
    deliveries[getMarketConfig()?.code.alpha2 ?? ''] ??
      require('../../../assets/screen-2/onboardingenglight-2.jpg'),
    require('../../../assets/screen-2/onboardingarelight-2.png'),
  ),
  ownSlide(
    'somethun1',
    3,
    require('../../../assets/screen-3/onboarding-3.png'),
    require('../../../assets/screen-3/onboarding-are3.png'),
  ),
  ownSlide(
    '5',
    5,
    require('../../../assets/screen-5/onboardingenglight.jpg'),
    require('../../../assets/screen-5/onboardingarelight.png'),
  ),
];

/** The editors' slides, when they are here in time, else the app's own. */
export function slidesOf(list: readonly (OnboardingSlide | null)[]): Slide[] {
  const edited = shownSlides(list);
  return edited.length
    ? edited.map(({ image_light, ...slide }) => ({ ...slide, image: image_light }))
    : ownSlides();
}
