import type { ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { marketRecord } from '../../../../sandbox/markets';
import { MARKET_CONFIG } from '../../domain/markets';
import { ScreenProvider } from '../../navigation';
import { AppReducer } from '../../state/app';
import { restored, store } from '../../state/store';
import { Legal } from './Legal';

vi.mock('react-native-safe-area-context', () => ({ SafeAreaView: 'main' }));

const navigation = { isFocused: () => true, on: () => () => {} } as never;

function draw(part: ReactNode) {
  const page = renderToStaticMarkup(
    <Provider store={store}>
      <ScreenProvider value={{ navigation, route: { name: 'Basket', params: {} } }}>{part}</ScreenProvider>
    </Provider>,
  );
  const has = { tax: /All prices/, terms: /role="link"/, delivery: /Orders placed before/ };
  return Object.entries(has).flatMap(([name, text]) => (text.test(page) ? name : []));
}

test.each([
  ['are', marketRecord('are', ''), { basket: ['tax', 'terms', 'delivery'], checkout: ['tax', 'terms'] }],
  ['kwt', marketRecord('kwt', ''), { basket: ['terms', 'delivery'], checkout: ['tax', 'terms'] }],
  ['sau', MARKET_CONFIG.sau, { basket: ['terms'], checkout: ['terms'] }],
] as const)('basket and checkout show the legal notes of the market "%s"', (market, record, notes) => {
  const app = { ...AppReducer(), MARKET_CONFIG: { [market]: record } };
  store.dispatch(restored({ AppReducer: app, SelectionReducer: { selectedCountryStore: market } }));
  expect({ basket: draw(<Legal />), checkout: draw(<Legal isCheckout />) }).toEqual(notes);
});
