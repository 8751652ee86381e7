import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { mount } from '../../../../scripts/mount';
import { ScreenProvider, type Navigation } from '../../navigation';
import { store } from '../../state/store';
import MaintenancePage from './MaintenancePage';

vi.mock('react-native-safe-area-context', () => ({ SafeAreaView: 'main' }));

test('the maintenance page closes when the shopper returns to it from a link and the shop is open again', async () => {
  connectSandbox();
  const on = vi.fn((_event: string, _listener: () => void) => () => {});
  const reset = vi.fn();
  const navigation = { on, reset } as unknown as Navigation;
  mount(
    <Provider store={store}>
      <ScreenProvider value={{ navigation, route: { name: 'MaintenancePage', params: {} } }}>
        <MaintenancePage />
      </ScreenProvider>
    </Provider>,
  );
  await vi.waitFor(() => expect(on).toHaveBeenCalledWith('focus', expect.any(Function)));
  on.mock.calls[0][1]();
  await vi.waitFor(() => expect(reset).toHaveBeenCalledWith('BottomNavigation'));
});
