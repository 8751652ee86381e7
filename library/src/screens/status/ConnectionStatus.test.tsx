import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test, vi } from 'vitest';
import { pressBack } from '../../platform/backButton.web';
import { onNetwork } from '../../platform/network';
import ConnectionStatus from './ConnectionStatus';

vi.mock('react-native-safe-area-context', () => ({}));
vi.mock('../../platform/network', () => ({ onNetwork: vi.fn() }));
// The server's renderer runs no effects.
vi.mock('react', async (original) => ({
  ...(await original<object>()),
  useEffect: (effect: () => void) => void effect(),
}));

test('without network, the back button leaves the hidden page as it is', () => {
  renderToStaticMarkup(<ConnectionStatus />);
  expect(pressBack()).toBe(false);
  vi.mocked(onNetwork).mockImplementationOnce((tell) => {
    tell(false);
    return () => {};
  });
  renderToStaticMarkup(<ConnectionStatus />);
  expect(pressBack()).toBe(true);
});
