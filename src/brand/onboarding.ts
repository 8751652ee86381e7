import { OBImages } from 'brisalde/screens/onboarding/OBImages';
import { getMarketConfig } from 'brisalde/state/market';
import welcome from '../../assets/screen-1/onboarding-1.jpg';
import deliveryAE from '../../assets/screen-2/onboarding-2.png';
import deliveryBH from '../../assets/screen-2/onboarding-bha.png';
import deliveryQA from '../../assets/screen-2/onboarding-qar.png';
import deliveryArabic from '../../assets/screen-2/onboardingarelight-2.png';
import delivery from '../../assets/screen-2/onboardingenglight-2.jpg';
import deliveryKW from '../../assets/screen-2/onboardingkwtligt.png';
import deliverySA from '../../assets/screen-2/onboardingSARligt.png';
import favourites from '../../assets/screen-3/onboarding-3.png';
import favouritesArabic from '../../assets/screen-3/onboarding-are3.png';
import readyArabic from '../../assets/screen-5/onboardingarelight.png';
import ready from '../../assets/screen-5/onboardingenglight.jpg';

/** The image of the delivery slide, with the capital of each market. */
const deliveries: Record<string, number | undefined> = {
  AE: deliveryAE,
  BH: deliveryBH,
  KW: deliveryKW,
  QA: deliveryQA,
  SA: deliverySA,
};

// Here and not at the start, because only the first run needs these images.
OBImages.replace({
  screen1EngLight: welcome,
  screen1AreLight: welcome,
  screen2EngLight: deliveries[getMarketConfig()?.code.alpha2 ?? ''] ?? delivery,
  screen2AreLight: deliveryArabic,
  screen3EngLight: favourites,
  screen3AreLight: favouritesArabic,
  screen5EngLight: ready,
  screen5AreLight: readyArabic,
});

export { default } from 'brisalde/screens/onboarding/Onboarding';
