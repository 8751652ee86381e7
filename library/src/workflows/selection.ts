import { GET_POSTPAY_CONFIG } from '../api/payments';
import { request } from '../api/request';
import { initPostpayConfig, loadPostpayConfig, type SelectionState } from '../state/selection';
import { latest } from '../state/engine';

export const selectionWatchers = {
  initPostpayConfigWatcher: latest(initPostpayConfig, async (_, { wait, dispatch }) => {
    try {
      const { response } = await wait(request<SelectionState['postpayConfig']>(GET_POSTPAY_CONFIG(), 'GET'));
      dispatch(loadPostpayConfig(response.data));
    } catch {
      // What was known before holds.
    }
  }),
};
