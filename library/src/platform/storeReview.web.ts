import { phoneText } from './phoneSettings.web';
import { showToast } from './toast';

/** The app store's dialog stays until it is answered; the simulated one closes itself. */
export async function askForStoreReview() {
  showToast(
    phoneText('The app store asks: do you like this app?', 'يسأل متجر التطبيقات: هل يعجبك هذا التطبيق؟'),
  );
  return true;
}
