import type { ComponentType } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../sandbox/connect';
import { ScreenProvider, type Navigation } from '../navigation';
import { pressBack } from '../platform/backButton.web';
import { store } from '../state/store';
import SelectionPage from './selection/SelectionPage';
import MaintenancePage from './status/MaintenancePage';

vi.mock('react-native-safe-area-context', () => ({ SafeAreaView: 'main' }));
// The server's renderer runs no effects.
vi.mock('react', async (original) => ({
  ...(await original<object>()),
  useEffect: (effect: () => void) => void effect(),
}));

/** Draws a page behind another one, and returns its `reset` and a function that brings it to the front. */
function drawBehind(Page: ComponentType) {
  connectSandbox();
  const listeners: (() => void)[] = [];
  const on = (event: string, listener: () => void) => {
    if (event === 'focus') listeners.push(listener);
    return () => {};
  };
  const reset = vi.fn();
  const navigation = { isFocused: () => false, on, reset } as unknown as Navigation;
  renderToStaticMarkup(
    <Provider store={store}>
      <ScreenProvider value={{ navigation, route: { name: '', params: {} } }}>
        <Page />
      </ScreenProvider>
    </Provider>,
  );
  return { reset, bringToFront: () => listeners.forEach((listener) => listener()) };
}

test.each([
  ['the choice of the market', SelectionPage],
  ['the maintenance page', MaintenancePage],
])('%s leaves the back button to a page that a link has opened above it', (_, Page) => {
  drawBehind(Page);
  expect(pressBack()).toBe(false);
});

test('the maintenance page ignores the back button, and closes when the shopper returns to it from a link', async () => {
  vi.useFakeTimers();
  const { reset, bringToFront } = drawBehind(MaintenancePage);
  bringToFront();
  expect(pressBack()).toBe(true);
  await vi.waitFor(() => expect(reset).toHaveBeenCalledWith('BottomNavigation'));
});
