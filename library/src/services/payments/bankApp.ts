import { ownLinks } from '../../api/environments';
import { appLink } from '../../domain/payments/pages';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { openLink } from '../../platform/links';

/** Opens the app in which the shopper's bank wants a payment to be confirmed. */
export async function openBankApp(link: string) {
  const address = appLink(link, ownLinks.schemes);
  if (address && !(await openLink(address))) showAlert(t('bank_app_missing'));
}
