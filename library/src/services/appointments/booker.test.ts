import { expect, test } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { marketRecord } from '../../../../sandbox/markets';
import { addMarketConfig } from '../../state/app';
import { loginSuccess } from '../../state/login';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { findBooker } from './booker';

const account = {
  id: 1,
  email: 'layla@example.com',
  firstname: 'Layla',
  lastname: 'Haddad',
  custom_attributes: [{ attribute_code: 'phone_number', value: '+971 559876543' }],
};
const ofAccount = { fullName: 'Layla Haddad', userDOB: '', mail: 'layla@example.com', mobile: '559876543' };

test.each([
  [
    'the appointment service',
    {
      body: {
        firstName: 'Leila',
        lastName: 'Haddad',
        dob: '1992/4/17',
        email: 'leila@example.com',
        mobile: '501234567',
      },
    },
    { fullName: 'Leila Haddad', userDOB: '1992-04-17', mail: 'leila@example.com', mobile: '501234567' },
  ],
  ['the account, when the service has none', { body: [] }, ofAccount],
  ['the account, when the service has only an id', { body: { clientExternalId: 'C1' } }, ofAccount],
  [
    'the account, when the service has the number of another market',
    { body: { mobile: '50123456' } },
    ofAccount,
  ],
  ['the account, when the service fails', { status: 500 }, ofAccount],
])("a customer's details come from %s", async (_, client, details) => {
  const sandbox = connectSandbox();
  store.dispatch(addMarketConfig({ are: marketRecord('are', '') }));
  store.dispatch(getSelectedStore('are'));
  const userToken = await sandbox.signIn();
  store.dispatch(loginSuccess({ userToken, id: 1, details: account, isSocialSignIn: false }));
  await sandbox.overrideResponse({ path: 'customers/me', body: account });
  await sandbox.overrideResponse({ path: 'get/client', ...client });
  expect(await findBooker()).toEqual(details);
});
