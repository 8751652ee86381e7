import { GET_POSTPAY_CONFIG } from '../api/payments';
import { latest } from '../state/engine';
import { initPostpayConfig, loadPostpayConfig, postpayConfig } from '../state/selection';
import { ask } from './ask';

export const selectionWatchers = {
  initPostpayConfigWatcher: latest(
    initPostpayConfig,
    ask({ at: GET_POSTPAY_CONFIG, read: postpayConfig, stored: loadPostpayConfig }),
  ),
};
