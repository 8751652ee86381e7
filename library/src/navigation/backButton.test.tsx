import { useEffect } from 'react';
import { expect, test, vi } from 'vitest';
import { mount } from '../../../scripts/mount';
import { pressBack } from '../platform/backButton.web';
import ConnectionStatus from '../screens/status/ConnectionStatus';
import { ScreenProvider, useBackButton, type Navigation } from '.';

vi.mock('react-native-safe-area-context', () => ({}));
vi.mock('../platform/network', () => ({
  onNetwork(tell: (isOnline: boolean) => void) {
    tell(false);
    return () => {};
  },
}));

/** A page that the back button closes. */
function createPage() {
  const [isFocused, open, close] = [vi.fn(() => true), vi.fn(), vi.fn()];
  const navigation = { isFocused } as unknown as Navigation;
  function Content() {
    useBackButton(close);
    useEffect(open);
    return null;
  }
  const page = (
    <ScreenProvider value={{ navigation, route: { name: '', params: {} } }}>
      <Content />
    </ScreenProvider>
  );
  return { page, isFocused, close, isOpen: () => vi.waitFor(() => expect(open).toHaveBeenCalled()) };
}

test('the back button closes only the page in front', async () => {
  const { page, isFocused, close, isOpen } = createPage();
  mount(page);
  await isOpen();
  isFocused.mockReturnValueOnce(false);
  expect(pressBack()).toBe(false);
  expect(close).not.toHaveBeenCalled();
  expect(pressBack()).toBe(true);
  expect(close).toHaveBeenCalled();
});

test('without network, the back button leaves the hidden pages as they are, also one that has just opened', async () => {
  const { page, close, isOpen } = createPage();
  const render = mount(<ConnectionStatus />);
  await vi.waitFor(() => expect(pressBack()).toBe(true));
  render(<ConnectionStatus>{page}</ConnectionStatus>);
  await isOpen();
  expect(pressBack()).toBe(true);
  expect(close).not.toHaveBeenCalled();
});
