import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { marketRecord } from '../../../../sandbox/markets';
import { mount } from '../../../../scripts/mount';
import { ScreenProvider } from '../../navigation';
import { addMarketConfig, addOrviPhCodeConfig, orviConfig } from '../../state/app';
import { loginSuccess } from '../../state/login';
import { getMember } from '../../state/loyalty/member';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { useAccount } from './useAccount';

test('pulling down "My account" also loads the loyalty points again', async () => {
  const sandbox = connectSandbox();
  store.dispatch(addMarketConfig({ are: marketRecord('are', '') }));
  store.dispatch(addOrviPhCodeConfig(orviConfig({ isOrviEnabled: true })!));
  store.dispatch(getSelectedStore('are'));
  const email = 'layla@example.com';
  const userToken = await sandbox.signIn(email);
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email }, isSocialSignIn: false }));
  let account: ReturnType<typeof useAccount>;
  function Page() {
    account = useAccount();
    return null;
  }
  const navigation = { isFocused: () => true, on: () => () => {} } as never;
  mount(
    <Provider store={store}>
      <ScreenProvider value={{ navigation, route: { name: 'Myaccount', params: {} } }}>
        <Page />
      </ScreenProvider>
    </Provider>,
  );
  await vi.waitFor(() => expect(getMember().tkr_points).toBe(12500));
  const body = { ...getMember(), tkr_points: 12 };
  await sandbox.overrideResponse({ path: '/tkrCustomerData/', body });
  account!.page.load();
  await vi.waitFor(() => expect(getMember().tkr_points).toBe(12));
});
