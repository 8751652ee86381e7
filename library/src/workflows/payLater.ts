import { GET_POSTPAY_CONFIG, GET_TABBY_CONFIG } from '../api/payments';
import { watchLatest } from '../state/engine';
import {
  initPostpayConfig,
  initTabbyConfig,
  loadPostpayConfig,
  loadTabbyConfig,
  postpayConfig,
  tabbyConfig,
} from '../state/payments/payLater';
import { inBackground, load } from './load';

const options = () => ({ ...inBackground(), measured: true });

export const payLaterWatchers = {
  initTabbyConfigWatcher: watchLatest(
    initTabbyConfig,
    load({ endpoint: GET_TABBY_CONFIG, options, read: tabbyConfig, success: loadTabbyConfig }),
    undefined,
    { outlivesSession: true },
  ),
  initPostpayConfigWatcher: watchLatest(
    initPostpayConfig,
    load({
      endpoint: GET_POSTPAY_CONFIG,
      options,
      read: postpayConfig,
      success: loadPostpayConfig,
    }),
    undefined,
    { outlivesSession: true },
  ),
};
