import { CHECK_EMAIL_AVAILABLE } from '../services/endpoints/commerce';
import { request } from '../services/request';
import { fetchEmailValid } from '../state/login';
import { latest } from './engine';

export const loginWatchers = {
  checkEmailWatcher: latest(fetchEmailValid, async ({ email, onSuccess, onError }, { wait }) => {
    try {
      const { response } = await wait(
        request<boolean>(CHECK_EMAIL_AVAILABLE(), 'POST', { customerEmail: email }),
      );
      onSuccess?.(response.data);
    } catch (failure) {
      onError?.(failure);
    }
  }),
};
