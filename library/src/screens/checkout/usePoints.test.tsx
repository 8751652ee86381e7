import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { cartTotals } from '../../domain/basket/cart';
import { MARKET_CONFIG } from '../../domain/markets';
import { addMarketConfig } from '../../state/app';
import { setCartTotal } from '../../state/basket/cart';
import { loginSuccess } from '../../state/login';
import { memberFound } from '../../state/loyalty/member';
import { dictionaryLoaded } from '../../state/loyalty/programme';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { usePoints } from './usePoints';

vi.mock('react-native-safe-area-context', () => ({}));

const Points = () => usePoints().text;

test('the fee for cash on delivery is not paid with points, since they exclude each other', () => {
  store.dispatch(addMarketConfig(MARKET_CONFIG));
  store.dispatch(getSelectedStore('are'));
  store.dispatch(loginSuccess({ userToken: '1', id: 1, details: { email: '' }, isSocialSignIn: false }));
  store.dispatch(memberFound({ tkr_points: 12500 }));
  const items = [{ code: 'AED', order: 0, value: 50 }];
  store.dispatch(dictionaryLoaded({ name: 'TKR_CASHBACK_REDEMPTION_RATIO', items }));
  const total_segments = [{ code: 'surcharge', value: 10 }];
  store.dispatch(setCartTotal(cartTotals({ base_grand_total: 74, total_segments })!));
  const shown = renderToStaticMarkup(
    <Provider store={store}>
      <Points />
    </Provider>,
  );
  expect(shown).toBe(`${64 * 50}`);
});
