import { shownSlides, type OnboardingSlide } from '../../domain/onboarding';
import { t } from '../../i18n';
import { isRTL } from '../../platform/direction';
import { OBImages } from './OBImages';

export interface Slide {
  key: string;
  title: string;
  text: string;
  /** The import of a bundled image, or the URL of one from the back end. */
  image?: number | string;
}

const ownSlide = (key: string, place: 1 | 2 | 3 | 5): Slide => ({
  key,
  title: t(`onboard_title${place}`),
  text: t(`onboard_text${place}`),
  image: OBImages[`screen${place}${isRTL ? 'Are' : 'Eng'}Light`],
});

const ownSlides = () => [
  ownSlide('1', 1),
  ownSlide('somethun-dos', 2),
  ownSlide('somethun1', 3),
  ownSlide('5', 5),
];

/** The slides from the back end, or the bundled ones if one of those to be shown is missing. */
export function slidesOf(list: readonly (OnboardingSlide | null)[]): Slide[] {
  const edited = shownSlides(list);
  return edited.length
    ? edited.map(({ image_light, ...slide }) => ({ ...slide, image: image_light }))
    : ownSlides();
}
