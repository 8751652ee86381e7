import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { mount } from '../../../../scripts/mount';
import { ScreenProvider } from '../../navigation';
import { useRegistration } from './useRegistration';

const email = 'noura@example.com';

/** Fills in the registration form. */
async function fillIn() {
  const sandbox = connectSandbox();
  const page = { isInFront: true, comeBack() {}, told: [] as string[] };
  const navigation = {
    isFocused: () => page.isInFront,
    on(event: string, listener: () => void) {
      if (event === 'focus') page.comeBack = listener;
      return () => {};
    },
  };
  let registration!: ReturnType<typeof useRegistration>;
  function Register() {
    // Only the page in front can open another page.
    const onRegistered = (address: string) => void (page.isInFront && page.told.push(address));
    registration = useRegistration({ from: 'Appointment', onRegistered, onSignedIn() {} });
    return null;
  }
  mount(
    <ScreenProvider value={{ navigation: navigation as never, route: { name: '', params: {} } }}>
      <Register />
    </ScreenProvider>,
  );
  await vi.waitFor(() => registration.form.set({ email, name: 'Noura Ali', password: 'Sandbox1!' }));
  await vi.waitFor(() => expect(registration.form.isValid).toBe(true));
  return { sandbox, page, registration: () => registration };
}

test('a shopper who reads the terms while the account is created is told about it when they return', async () => {
  const { page, registration } = await fillIn();
  const answer = registration().form.submit();
  page.isInFront = false;
  await answer;
  await vi.waitFor(() => expect(registration().form.values.email).toBe(''));
  page.isInFront = true;
  await vi.waitFor(() => {
    page.comeBack();
    expect(page.told).toEqual([email]);
  });
});

test('a registration whose answer was lost can be sent again, although the e-mail address now has an account', async () => {
  const { sandbox, page, registration } = await fillIn();
  await sandbox.overrideResponse({ path: 'customers$', status: 504, isLate: true, times: 1 });
  await sandbox.overrideResponse({ path: 'get-status', status: 500, times: 1 });
  await registration().form.submit();
  await registration().checkEmail();
  await registration().form.submit();
  await vi.waitFor(() => expect(page.told).toEqual([email]));
});
