import { AppReducer } from '../../state/app';
import { GetBVConfig } from '../../state/reviews/settings';
import { store } from '../../state/store';

/**
 * Requests the display settings of the review service if there are none. Usually they are requested as soon as the remote
 * configuration is loaded.
 */
export function requestReviewSettings() {
  const { bv_config, bv_drupal_config } = AppReducer();
  const isMissing = bv_config.is_bazaarvoice_enabled === 1 && !Object.keys(bv_drupal_config).length;
  if (isMissing) store.dispatch(GetBVConfig());
}
