import { ScreenProvider } from 'brisalde/navigation';
import { switches } from 'brisalde/platform/phoneSettings.web';
import { isGuestUser } from 'brisalde/state/login';
import { store } from 'brisalde/state/store';
import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../sandbox/connect';
import { mount } from '../../../scripts/mount';
import LoginStep from './LoginStep';
import { useBookingLogin } from './useBookingLogin';

vi.mock('react-native-safe-area-context', () => ({}));

const buttons = vi.hoisted(() => ({}) as Record<string, () => void>);
vi.mock('brisalde/components/buttons/PrimaryButton', () => ({
  PrimaryButton: ({ testID, onPress }: { testID: string; onPress: () => void }) =>
    void (buttons[testID] = onPress),
}));

test('a shopper who goes on as a guest while the sign-in is running stays a guest', async () => {
  const sandbox = connectSandbox();
  switches.set({ fingerprint: false });
  await sandbox.overrideResponse({ path: 'get-status', delay: 200 });
  const navigation = { isFocused: () => true, on: () => () => {} } as never;
  let login!: ReturnType<typeof useBookingLogin>;
  function Booking() {
    login = useBookingLogin(() => {});
    return null;
  }
  mount(
    <ScreenProvider value={{ navigation, route: { name: '', params: {} } }}>
      <Booking />
    </ScreenProvider>,
  );
  await vi.waitFor(() => login.signIn.form.set({ email: 'layla@example.com', password: 'Sandbox1!' }));
  await vi.waitFor(() => expect(login.signIn.form.isValid).toBe(true));
  const signIn = login.signIn.form.submit();
  const step = { login, next() {}, open() {}, book: async () => {}, setFullScreen() {} };
  renderToStaticMarkup(
    <Provider store={store}>
      <LoginStep {...step} />
    </Provider>,
  );
  buttons.continue_as_guest();
  await signIn;
  expect(isGuestUser()).toBe(true);
});
