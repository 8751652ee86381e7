import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { mount } from '../../../../scripts/mount';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { useSignup } from './useSignup';

test('the country of a mobile number can be chosen until the number is checked', async () => {
  const sandbox = connectSandbox();
  await sandbox.overrideResponse({ path: '', delay: 500 });
  store.dispatch(getSelectedStore('are'));
  let signup!: ReturnType<typeof useSignup>;
  function Form() {
    signup = useSignup(() => {});
    return null;
  }
  mount(
    <Provider store={store}>
      <Form />
    </Provider>,
  );
  await vi.waitFor(() => signup.phoneForm.set({ mobile: '501234999' }));
  await vi.waitFor(() => expect(signup.phoneForm.isValid).toBe(true));
  expect(signup.chooseCountry).toBeDefined();
  void signup.phoneForm.submit();
  await vi.waitFor(() => expect(signup.phoneForm.isSending).toBe(true));
  expect(signup.chooseCountry).toBeUndefined();
});
