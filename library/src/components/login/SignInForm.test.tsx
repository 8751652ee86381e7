import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { mount } from '../../../../scripts/mount';
import { ScreenProvider } from '../../navigation';
import { pause } from '../../platform/pause';
import { switches } from '../../platform/phoneSettings.web';
import { isGuestUser } from '../../state/login';
import { store } from '../../state/store';
import type { FormContent } from '../forms/FormPage';
import { SignInForm } from './SignInForm';
import { useSignIn } from './useSignIn';

vi.mock('react-native-safe-area-context', () => ({}));
const cover = vi.hoisted(() => ({ isWaiting: false, onBack() {} }));
vi.mock('../forms/FormPage', () => ({
  FormContent({ isWaiting, onBack }: ComponentProps<typeof FormContent>) {
    Object.assign(cover, { isWaiting, onBack });
    return null;
  },
}));

test.each([
  ['opens another page', 'while the password is checked', { path: 'customer/token' }],
  ['presses the back button', 'while the password is checked', { path: 'customer/token' }],
  ['goes on to the next step', 'while the password is checked', { path: 'customer/token' }],
  [
    'opens another page',
    'before the shop refuses the account',
    { path: 'get-status', body: { status: false } },
  ],
])('a shopper who %s %s stays a guest, and can use the form again at once', async (way, _, fault) => {
  const sandbox = connectSandbox();
  switches.set({ fingerprint: false });
  await sandbox.overrideResponse({ ...fault, delay: 200 });
  let openPage = () => {};
  const navigation = {
    isFocused: () => true,
    on(event: string, listener: () => void) {
      if (event === 'blur') openPage = listener;
      return () => {};
    },
  };
  const params = {};
  let signIn!: ReturnType<typeof useSignIn>;
  function Page({ isAtSignIn }: { isAtSignIn: boolean }) {
    signIn = useSignIn({ params, refusesUnknownEmail: false, onSignedIn() {} });
    return isAtSignIn && <SignInForm {...signIn} onRegister={() => {}} />;
  }
  const page = (isAtSignIn: boolean) => (
    <Provider store={store}>
      <ScreenProvider value={{ navigation: navigation as never, route: { name: '', params: {} } }}>
        <Page isAtSignIn={isAtSignIn} />
      </ScreenProvider>
    </Provider>
  );
  const render = mount(page(true));
  await vi.waitFor(() => signIn.form.set({ email: 'layla@example.com', password: 'Sandbox1!' }));
  await vi.waitFor(() => expect(signIn.form.isValid).toBe(true));
  const attempt = signIn.form.submit();
  const answerStatus = async () => (await sandbox.received(fault.path))[0]?.status;
  await vi.waitFor(async () => expect(await sandbox.received(fault.path)).toHaveLength(1));
  await vi.waitFor(() => expect(cover.isWaiting).toBe(true));
  if (way === 'opens another page') openPage();
  else if (way === 'presses the back button') cover.onBack();
  else render(page(false));
  await attempt;
  expect(await answerStatus()).toBeUndefined();
  await vi.waitFor(async () => expect(await answerStatus()).toBe(200));
  await pause(100);
  expect([isGuestUser(), signIn.notice]).toEqual([true, undefined]);
});
