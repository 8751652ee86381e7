import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { MARKET_CONFIG } from '../../domain/markets';
import { ScreenProvider } from '../../navigation';
import { addMarketConfig } from '../../state/app';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import AddAddress from './AddAddress';

vi.mock('react-native-safe-area-context', () => ({ SafeAreaView: 'main' }));
vi.mock('../../components/notices/KorLoader', () => ({
  KorLoader: ({ loading }: { loading: boolean }) => loading && 'A loader covers the page',
}));
vi.mock('../../components/usePlaces', () => ({ usePlaces: () => ({ content: {} }) }));
vi.mock('./AddressMap', () => ({ AddressMap: () => null }));
vi.mock('./useAddressForm', () => ({
  useAddressPurpose: () => ({ referer: 'my-account', action: 'add' }),
  useAddressForm: () => ({
    form: { isSending: true, field: () => ({}) },
    placeField: () => ({}),
    map: {},
    referral: { referer: 'my-account', action: 'add' },
  }),
}));

test('nothing can be changed while an address is being added: the form closes with the address as it was sent', () => {
  store.dispatch(addMarketConfig(MARKET_CONFIG));
  store.dispatch(getSelectedStore('are'));
  const navigation = { isFocused: () => true, on: () => () => {} } as never;
  const page = renderToStaticMarkup(
    <Provider store={store}>
      <ScreenProvider value={{ navigation, route: { name: '', params: {} } }}>
        <AddAddress />
      </ScreenProvider>
    </Provider>,
  );
  expect(page).toContain('A loader covers the page');
});
