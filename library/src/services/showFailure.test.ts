import { expect, test, vi } from 'vitest';
import { HttpFailure } from '../api/http';
import { events } from '../events';
import { loginSuccess } from '../state/login';
import { doLogout } from '../state/session';
import { store } from '../state/store';
import { showFailure } from './showFailure';

const customer = { userToken: 'token', id: 7, details: { email: '' }, isSocialSignIn: false };

test.each([
  ['a refusal with a message', 400, 'Not now', ['Not now']],
  ['a failure without a message', 500, undefined, ['Something went wrong']],
  ['a service that is out of order', 503, undefined, ['Something went wrong']],
  ['an ended session', 401, "The consumer isn't authorized to access %resources", ['unauthorized']],
  ['an ended session that only the message names', 400, 'Error 401', ['unauthorized']],
  ['a refusal with the number 401 filled in', 400, 'Only %1 are left', ['Only 401 are left']],
])('%s leads to exactly one message or "unauthorized" event', (_, status, message, shown) => {
  const seen: string[] = [];
  const stop = events.on('unauthorized', () => seen.push('unauthorized'));
  store.dispatch(doLogout());
  store.dispatch(loginSuccess(customer));
  const response = { status, data: { message, parameters: ['401'] }, headers: {} };
  showFailure(new HttpFailure('', response), (text) => seen.push(text));
  expect(seen).toEqual(shown);
  stop();
});

test('a guest sees the general error message after a response with the status 401', () => {
  store.dispatch(doLogout());
  const show = vi.fn();
  showFailure(new HttpFailure('', { status: 401, data: { message: '%resources' }, headers: {} }), show);
  expect(show).toHaveBeenCalledWith('Something went wrong');
});
