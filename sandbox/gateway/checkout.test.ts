import { expect, test } from 'vitest';
import { showcase } from '../catalogue/showcase';
import { createCaller } from './caller';

const address = {
  firstname: 'Noor',
  telephone: '50012345',
  email: 'noor@example.com',
  country_id: 'KW',
  custom_attributes: [
    { attribute_code: 'governate', value: '1100' },
    { attribute_code: 'area', value: '1101' },
    { attribute_code: 'address_block_segment', value: '4' },
    { attribute_code: 'address_building_segment', value: '5' },
  ],
};
const information = (fields: object = {}) => ({
  addressInformation: {
    shipping_address: address,
    billing_address: null,
    shipping_carrier_code: 'korvanedelivery',
    shipping_method_code: 'armx_s01',
    ...fields,
  },
});
const cashOnDelivery = { method: { method: 'cashondelivery' } };

async function guest() {
  const call = createCaller();
  const bag = { market: 'kwt', lines: [{ sku: showcase.plain.sku, qty: 1 }] };
  const { data } = await call('POST', '/_sandbox/carts', bag);
  const at = (method: string, place: string, body?: unknown) =>
    call(method, `rest/V1/guest-carts/${data.masked_quote_id}/${place}`, body);
  return { call, at };
}

test('an order has the total of its cart, with delivery and surcharge, and closes the cart', async () => {
  const { call, at } = await guest();
  const { data: methods } = await at('POST', 'estimate-shipping-methods', { address });
  expect((await at('POST', 'shipping-information', information())).data.totals.shipping_incl_tax).toBe(
    methods[0].amount,
  );
  await at('PUT', 'selected-payment-method', cashOnDelivery);
  const { data: totals } = await at('GET', 'totals');
  const surcharge = totals.total_segments.find(({ code }: { code: string }) => code === 'surcharge');
  expect(totals.grand_total).toBeCloseTo(
    showcase.plain.prices.kwt.final + totals.shipping_incl_tax + surcharge.value,
    3,
  );

  const { data: id } = await at('PUT', 'order');
  const { data: order } = await call('GET', `rest/V1/orders/${id}/noor@example.com`);
  expect(order).toMatchObject({ grand_total: totals.grand_total, payment: { method: 'cashondelivery' } });
  expect((await at('PUT', 'order')).status).toBe(404);
});

test.each([
  ['without an address', [], 'The shipping address'],
  ['without a payment method', [['POST', 'shipping-information', information()]], 'The payment method'],
  [
    'with an unknown delivery method',
    [['POST', 'shipping-information', information({ shipping_method_code: 'x' })]],
    'The shipping address',
  ],
  [
    'to an address without its block',
    [
      [
        'POST',
        'shipping-information',
        information({ shipping_address: { ...address, custom_attributes: [] } }),
      ],
    ],
    'The shipping address',
  ],
] as [string, [string, string, object][], string][])('an order %s is refused', async (_, steps, why) => {
  const { at } = await guest();
  for (const [method, place, body] of steps) await at(method, place, body);
  expect(await at('PUT', 'order')).toMatchObject({
    status: 400,
    data: { message: expect.stringContaining(why) },
  });
  expect((await at('GET', 'totals')).status).toBe(200);
});
