import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { mount } from '../../../../scripts/mount';
import { ScreenProvider } from '../../navigation';
import { startWorkflows } from '../../state/engine';
import { store } from '../../state/store';
import { productWatchers } from '../../workflows/product';
import { useProductPage } from './useProductPage';

startWorkflows([productWatchers]);

const { sku } = showcase.unreviewed;

test('a product page opens the maintenance page for a new failure, and only if the shop is closed and there is no product to show', async () => {
  const sandbox = connectSandbox();
  const navigate = vi.fn();
  const navigation = {
    navigate,
    isLeft: false,
    isFocused: () => true,
    on: () => () => void (navigation.isLeft = true),
  };
  let product!: ReturnType<typeof useProductPage>['page'];
  function Page() {
    product = useProductPage(sku, undefined).page;
    return null;
  }
  const page = (
    <Provider store={store}>
      <ScreenProvider value={{ navigation: navigation as never, route: { name: '', params: {} } }}>
        <Page />
      </ScreenProvider>
    </Provider>
  );
  const fail = () => sandbox.overrideResponse({ path: 'product-exclude-linked', status: 503, times: 1 });

  await fail();
  const render = mount(page);
  await vi.waitFor(async () => expect(await sandbox.received('isEmailAvailable')).toHaveLength(1));
  await sandbox.overrideResponse({ path: 'isEmailAvailable', status: 503 });
  await fail();
  product.load();
  await vi.waitFor(() => expect(navigate).toHaveBeenCalledWith('MaintenancePage'));
  render(null);
  await vi.waitFor(() => expect(navigation.isLeft).toBe(true));
  render(page);
  await vi.waitFor(() => expect(product.content?.sku).toBe(sku));
  await fail();
  product.load();
  await vi.waitFor(() => expect(product.hasFailed).toBe(true));
  expect(navigate).toHaveBeenCalledOnce();
});
