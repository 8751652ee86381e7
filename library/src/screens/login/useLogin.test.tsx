import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { mount } from '../../../../scripts/mount';
import { ScreenProvider } from '../../navigation';
import { switches } from '../../platform/phoneSettings.web';
import { isGuestUser } from '../../state/login';
import { store } from '../../state/store';
import { useLogin } from './useLogin';

test('a shopper who goes on as a guest while the sign-in is running stays a guest', async () => {
  const sandbox = connectSandbox();
  switches.set({ fingerprint: false });
  await sandbox.overrideResponse({ path: 'get-status', delay: 200 });
  const navigation = { isFocused: () => true, on: () => () => {}, navigate() {} };
  let page!: ReturnType<typeof useLogin>;
  function Login() {
    page = useLogin();
    return null;
  }
  mount(
    <Provider store={store}>
      <ScreenProvider
        value={{ navigation: navigation as never, route: { name: 'Login', params: { from: 'Checkout' } } }}
      >
        <Login />
      </ScreenProvider>
    </Provider>,
  );
  await vi.waitFor(() => page.signIn.form.set({ email: 'layla@example.com', password: 'Sandbox1!' }));
  await vi.waitFor(() => expect(page.signIn.form.isValid).toBe(true));
  const signIn = page.signIn.form.submit();
  page.goOnAsGuest();
  await signIn;
  expect(isGuestUser()).toBe(true);
});
