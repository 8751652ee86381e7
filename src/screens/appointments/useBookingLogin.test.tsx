import { ScreenProvider } from 'brisalde/navigation';
import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../sandbox/connect';
import { mount } from '../../../scripts/mount';
import { useBookingLogin } from './useBookingLogin';

test('the sign-in no longer says that an e-mail address has no account after it was registered during the booking', async () => {
  connectSandbox();
  const navigate = vi.fn();
  const navigation = { navigate, isFocused: () => true, on: () => () => {} } as never;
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
  const email = 'noura@example.com';
  await vi.waitFor(() => login.signIn.form.set({ email }));
  login.registration.form.set({ email, name: 'Noura Ali', password: 'Sandbox1!' });
  await vi.waitFor(() => expect(login.registration.form.isValid).toBe(true));
  await login.signIn.checkEmail();
  await vi.waitFor(() => expect(login.signIn.form.errorOf('email')).toBeDefined());

  await login.registration.form.submit();
  await vi.waitFor(() => expect(navigate).toHaveBeenCalledWith('BookingEmailVerificationPage', { email }));
  await vi.waitFor(() => expect(login.signIn.form.errorOf('email')).toBeUndefined());
});
