import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { productDetail } from '../../domain/product/detail';
import { customerData } from '../../platform/sdk/customerData';
import { reportFavouriteAdded, reportFavouriteRemoved, reportMovedToBag } from './reports';

const sendEvent = vi.hoisted(() => vi.fn());
vi.mock('../../platform/sdk/wire', () => ({ sendEvent }));

test('moving a favourite to the basket is reported to three services with the chosen shade', async () => {
  await customerData.configure({ defaultProperties: {} });
  sendEvent.mockClear();
  const lipstick = productDetail({
    sku: 'blue',
    title: 'Lipstick',
    final_price: 10,
    gtm_attributes: { id: 'lipstick', variant: 'blue' },
    grouped_variants: [{ sku: 'red', final_price: 12 }],
  })!;
  reportMovedToBag(lipstick, lipstick.grouped_variants[0]);
  expect(sendEvent.mock.calls.map(([, , data]) => data)).toMatchObject([
    { event: 'cart_update', properties: { variant_id: 'red', title: 'Lipstick', price: 12 } },
    { event: 'add_to_cart', parameters: { items: [{ item_id: 'lipstick', item_variant: 'red' }] } },
    { event: 'Add to Cart', properties: { productId: 'red', cart: [{ productId: 'red' }] } },
  ]);
});

const tagged = { gtm_attributes: { name: 'Soap', brand: 'Suds' } };

test.each([
  ['without tags and categories', {}, []],
  ['with tags', tagged, ['add_to_wishlist']],
  ['with categories', { categorisations: [] }, ['remove_from_wishlist']],
])(
  'additions are reported only with tags, and removals only with categories: a product %s',
  async (_, more, events) => {
    await customerData.configure({ defaultProperties: {} });
    const sandbox = connectSandbox();
    const body = { sku: '7', title: 'Soap', final_price: 5, ...more };
    await sandbox.overrideResponse({ path: 'product-exclude-linked', body });
    sendEvent.mockClear();
    reportFavouriteAdded('7', 'Product List');
    reportFavouriteRemoved('7', 'Product List');
    await vi.waitFor(async () => expect(await sandbox.received('product-exclude-linked')).toHaveLength(2));
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect(sendEvent.mock.calls.map(([, , { event }]) => event as string)).toEqual(events);
  },
);
