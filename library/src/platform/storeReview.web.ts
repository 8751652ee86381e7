import { phoneText } from './phoneSettings.web';
import { standIns } from './standIns';
import { showToast } from './toast';

/** The app store's dialog stays until it is answered; the simulated one closes itself. */
export async function askForStoreReview() {
  if (!standIns.areAllowed) return false;
  showToast(
    phoneText('The app store asks: do you like this app?', 'يسأل متجر التطبيقات: هل يعجبك هذا التطبيق؟'),
  );
  return true;
}
