import { i18n } from '../../i18n';
import { AppReducer } from '../../state/app';
import { GetBVConfig } from '../../state/reviews/settings';
import { store } from '../../state/store';

/**
 * Requests the display settings of the review service when they are missing or in the other language. Usually the
 * remote configuration brings them.
 */
export function requestReviewSettings() {
  const { bv_config, bv_drupal_config } = AppReducer();
  const isMissing = bv_config.is_bazaarvoice_enabled === 1 && !Object.keys(bv_drupal_config).length;
  const language = bv_drupal_config.basic?.locale?.toLowerCase().split('_')[0];
  if (isMissing || (language && language !== i18n.locale)) store.dispatch(GetBVConfig());
}
