import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { showFailure } from '../showFailure';

/** Tells the shopper that the purchase limit of a product is reached. */
export const sayLimitReached = () =>
  showAlert(t('purchase_limit_cart'), t('purchase_limit_msg'), [{ text: t('ok') }], { cancelable: false });

/** Shows why a change of the basket failed. */
export const showChangeFailure = (failure: unknown) => showFailure(failure, showAlert);
