import { say } from './phoneSettings';
import { showToast } from './toast';

/** A store's question lies over the app until it is answered; the one that is played goes by itself. */
export async function askForStoreReview() {
  showToast(say('The app store asks: do you like this app?', 'يسأل متجر التطبيقات: هل يعجبك هذا التطبيق؟'));
  return true;
}
