import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../../sandbox/connect';
import { marketRecord } from '../../../../sandbox/markets';
import { mount } from '../../../../scripts/mount';
import { ScreenProvider } from '../../navigation';
import { addToBag } from '../../services/basket/add';
import { addMarketConfig } from '../../state/app';
import { startWorkflows } from '../../state/engine';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { basketWatchers } from '../../workflows/basket/cart';
import { useDiscountCode } from './useDiscountCode';

startWorkflows([basketWatchers]);

test.each([
  ['accepted', 'WELCOME10'],
  ['refused', 'SUMMER24'],
])('a discount code that is typed while another one is being %s stays in the field', async (_, first) => {
  const sandbox = connectSandbox();
  store.dispatch(addMarketConfig({ are: marketRecord('are', '') }));
  store.dispatch(getSelectedStore('are'));
  await addToBag(showcase.expensive.sku);
  await sandbox.overrideResponse({ path: 'coupons', delay: 100 });
  const navigation = { isFocused: () => true, on: () => () => {} };
  let code!: ReturnType<typeof useDiscountCode>;
  const onJudged = vi.fn();
  function Field() {
    code = useDiscountCode(onJudged);
    return null;
  }
  mount(
    <Provider store={store}>
      <ScreenProvider value={{ navigation: navigation as never, route: { name: 'Basket', params: {} } }}>
        <Field />
      </ScreenProvider>
    </Provider>,
  );
  vi.stubGlobal('document', {}); // Where the app looks for the field whose keyboard it closes.
  await vi.waitFor(() => code.apply(first));
  await vi.waitFor(() => expect(code.isBusy).toBe(true));
  code.type('GLOW20');
  await vi.waitFor(() => expect([onJudged.mock.calls.length, code.isBusy]).toEqual([1, false]));
  expect(code.field).toMatchObject({ text: 'GLOW20', verdict: undefined });
});
