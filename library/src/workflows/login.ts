import { CHECK_EMAIL_AVAILABLE } from '../api/account';
import { flag } from '../domain/read';
import { latest } from '../state/engine';
import { fetchEmailValid } from '../state/login';
import { load } from './load';

export const loginWatchers = {
  checkEmailWatcher: latest(
    fetchEmailValid,
    load({
      endpoint: CHECK_EMAIL_AVAILABLE,
      options: ({ email }) => ({ method: 'POST', body: { customerEmail: email } }),
      read: flag,
    }),
  ),
};
