import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { mount } from '../../../../scripts/mount';
import { ScreenProvider } from '../../navigation';
import { pause } from '../../platform/pause';
import { switches } from '../../platform/phoneSettings.web';
import { isGuestUser } from '../../state/login';
import { store } from '../../state/store';
import { SignInForm } from './SignInForm';
import { useSignIn } from './useSignIn';

vi.mock('react-native-safe-area-context', () => ({}));
vi.mock('../forms/FormPage', () => ({ FormContent: () => null }));

test.each(['opens another page', 'goes on to the next step'])(
  'a shopper who %s while the sign-in is running stays a guest',
  async (way) => {
    const sandbox = connectSandbox();
    switches.set({ fingerprint: false });
    await sandbox.overrideResponse({ path: 'get-status', delay: 200 });
    let openPage = () => {};
    const navigation = {
      isFocused: () => true,
      on(event: string, listener: () => void) {
        if (event === 'blur') openPage = listener;
        return () => {};
      },
    };
    let form!: ReturnType<typeof useSignIn>['form'];
    function Page({ isAtSignIn }: { isAtSignIn: boolean }) {
      const signIn = useSignIn({ params: {}, refusesUnknownEmail: false, onSignedIn() {} });
      ({ form } = signIn);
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
    await vi.waitFor(() => form.set({ email: 'layla@example.com', password: 'Sandbox1!' }));
    await vi.waitFor(() => expect(form.isValid).toBe(true));
    const signIn = form.submit();
    if (way === 'opens another page') openPage();
    else render(page(false));
    await signIn; // The form can be used again before the shop has answered.
    expect(await sandbox.received('customer/token')).toEqual([]);
    await vi.waitFor(async () => expect((await sandbox.received('customers/me'))[0]?.status).toBe(200));
    await pause(100);
    expect(isGuestUser()).toBe(true);
  },
);
