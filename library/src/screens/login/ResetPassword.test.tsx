import type { ReactElement } from 'react';
import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { mount } from '../../../../scripts/mount';
import type { useForm } from '../../components/forms/useForm';
import { ScreenProvider } from '../../navigation';
import ResetPassword from './ResetPassword';

vi.mock('react-native-safe-area-context', () => ({}));

type Field = ReturnType<ReturnType<typeof useForm<{ password: string }>>['field']>;
const page = vi.hoisted(() => ({}) as { password: Field });
vi.mock('../../components/forms/FormPage', () => ({
  FormPage: ({ children: [password] }: { children: ReactElement<Field>[] }) =>
    void (page.password = password.props),
}));

const opened = (UserIdToken: string) => (
  <ScreenProvider
    value={{ navigation: {} as never, route: { name: 'ResetPassword', params: { UserIdToken } } }}
  >
    <ResetPassword />
  </ScreenProvider>
);

test('the refusal of an old link is not shown for a newer one, which opens on the same page', async () => {
  const sandbox = connectSandbox();
  await sandbox.overrideResponse({ path: 'reset-password', body: { success: false, message: 'Too old' } });
  const open = mount(opened('reset/1/2/old'));
  await vi.waitFor(() => page.password.onChangeText('Another1!'));
  await vi.waitFor(() => expect(page.password.value).toBe('Another1!'));
  page.password.onSubmitEditing();
  await vi.waitFor(() => expect(page.password.error).toBe('Too old'));
  open(opened('reset/1/2/new'));
  await vi.waitFor(() => expect(page.password.error).toBeUndefined());
});
