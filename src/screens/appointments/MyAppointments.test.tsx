import { ScreenProvider } from 'brisalde/navigation';
import { t } from 'brisalde/i18n';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test, vi } from 'vitest';
import MyAppointments from './MyAppointments';

vi.mock('react-native-safe-area-context', () => ({ SafeAreaView: 'main' }));
vi.mock('./useMyAppointments', () => ({
  useMyAppointments: () => ({ page: { content: [{}], isLoading: false, hasFailed: true, load() {} } }),
}));

test('a notice says that the appointments could not be loaded again, for example after one was cancelled', () => {
  const navigation = { isFocused: () => true, on: () => () => {} } as never;
  const page = renderToStaticMarkup(
    <ScreenProvider value={{ navigation, route: { name: '', params: {} } }}>
      <MyAppointments />
    </ScreenProvider>,
  );
  expect(page).toContain(t('try_again'));
});
