import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { showFailure } from '../showFailure';

/** The shop sells no more of a product to this shopper. */
export const sayLimitReached = () =>
  showAlert(t('purchase_limit_cart'), t('purchase_limit_msg'), [{ text: t('ok') }], { cancelable: false });

/** Shows why a change of the basket failed. */
export const sayRefused = (failure: unknown) => showFailure(failure, showAlert);
