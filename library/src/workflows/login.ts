import { CHECK_EMAIL_AVAILABLE } from '../api/account';
import { request } from '../api/request';
import { fetchEmailValid } from '../state/login';
import { latest } from '../state/engine';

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
