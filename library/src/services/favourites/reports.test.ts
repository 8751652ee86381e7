import { expect, test, vi } from 'vitest';
import { productDetail } from '../../domain/product/detail';
import { customerData } from '../../platform/sdk/customerData';
import { reportMovedToBag } from './reports';

const told = vi.hoisted(() => vi.fn());
vi.mock('../../platform/sdk/wire', () => ({ sendEvent: told }));

test('each service hears which shade was moved to the bag', async () => {
  await customerData.configure({ defaultProperties: {} });
  told.mockClear();
  const lipstick = productDetail({
    sku: 'blue',
    title: 'Lipstick',
    final_price: 10,
    gtm_attributes: { id: 'lipstick', variant: 'blue' },
    grouped_variants: [{ sku: 'red', final_price: 12 }],
  })!;
  reportMovedToBag(lipstick, lipstick.grouped_variants[0]);
  expect(told.mock.calls.map(([, , data]) => data)).toMatchObject([
    { event: 'cart_update', properties: { variant_id: 'red', title: 'Lipstick', price: 12 } },
    { event: 'add_to_cart', parameters: { items: [{ item_id: 'lipstick', item_variant: 'red' }] } },
    { event: 'Add to Cart', properties: { productId: 'red', cart: [{ productId: 'red' }] } },
  ]);
});
