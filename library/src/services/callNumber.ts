import { t } from '../i18n';
import { IS_IOS } from '../platform/device';
import { showAlert } from '../platform/dialogs';
import { openLink } from '../platform/links';

/** Opens the phone's dialler. An iPhone asks before it calls, and then returns to the app. */
export async function callNumber(telephone: string) {
  const isOpen = await openLink(`${IS_IOS ? 'telprompt' : 'tel'}:${telephone.replace(/\s/g, '')}`);
  if (!isOpen) showAlert(t('phone_not_available'));
}
