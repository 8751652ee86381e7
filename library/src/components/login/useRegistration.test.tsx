import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { mount } from '../../../../scripts/mount';
import { ScreenProvider } from '../../navigation';
import { useRegistration } from './useRegistration';

test('a shopper who reads the terms while the account is created is told about it when they return', async () => {
  connectSandbox();
  let isInFront = true;
  let comeBack = () => {};
  const navigation = {
    isFocused: () => isInFront,
    on(event: string, listener: () => void) {
      if (event === 'focus') comeBack = listener;
      return () => {};
    },
  };
  const told: string[] = [];
  let form!: ReturnType<typeof useRegistration>['form'];
  function Register() {
    // Only the page in front can open another page.
    const onRegistered = (email: string) => void (isInFront && told.push(email));
    ({ form } = useRegistration({ from: 'Appointment', onRegistered, onSignedIn() {} }));
    return null;
  }
  mount(
    <ScreenProvider value={{ navigation: navigation as never, route: { name: '', params: {} } }}>
      <Register />
    </ScreenProvider>,
  );
  const email = 'noura@example.com';
  await vi.waitFor(() => form.set({ email, name: 'Noura Ali', password: 'Sandbox1!' }));
  await vi.waitFor(() => expect(form.isValid).toBe(true));
  const registration = form.submit();
  isInFront = false;
  await registration;
  await vi.waitFor(() => expect(form.values.email).toBe(''));
  isInFront = true;
  await vi.waitFor(() => {
    comeBack();
    expect(told).toEqual([email]);
  });
});
