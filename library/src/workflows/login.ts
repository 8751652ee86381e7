import { CHECK_EMAIL_AVAILABLE } from '../api/account';
import { flag } from '../domain/read';
import { latest } from '../state/engine';
import { fetchEmailValid } from '../state/login';
import { ask } from './ask';

export const loginWatchers = {
  checkEmailWatcher: latest(
    fetchEmailValid,
    ask({
      at: CHECK_EMAIL_AVAILABLE,
      by: ({ email }) => ({ method: 'POST', body: { customerEmail: email } }),
      read: flag,
    }),
  ),
};
