import { GET_POSTPAY_CONFIG } from '../api/payments';
import { latest } from '../state/engine';
import { initPostpayConfig, loadPostpayConfig, postpayConfig } from '../state/selection';
import { load } from './load';

export const selectionWatchers = {
  initPostpayConfigWatcher: latest(
    initPostpayConfig,
    load({ endpoint: GET_POSTPAY_CONFIG, read: postpayConfig, success: loadPostpayConfig }),
  ),
};
