import { expect, test } from 'vitest';
import { cartLine } from '../basket/cart';
import { canDeliverAll, preselectedMethodOf, homeDeliveryMethods, deliveryMethods } from './shipping';

const line = (status?: unknown, home: unknown = true) =>
  cartLine({
    ...{ item_id: 1, quote_id: 1, sku: '1', qty: 1 },
    itemData: {
      flags: { same_day_delivery: { status } },
      delivery_options: { home_delivery: { status: home } },
    },
  })!;
const methods = deliveryMethods([
  { carrier_code: 'korvanedelivery', method_code: 'armx_s01', carrier_title: 'Home delivery' },
  { carrier_code: 'korvanedelivery', method_code: 'armx_sd1', carrier_title: 'Same Day Delivery' },
  { carrier_code: 'click_and_collect', method_code: 'click_and_collect' },
  { carrier_code: 'korvanedelivery' },
])!;
const [standard, sameDay] = methods;

test.each([
  ['1', [standard, sameDay]],
  [0, [standard, sameDay]],
  ['', [standard, sameDay]],
  ['2', [standard]],
  [undefined, [standard]],
])(
  'same-day delivery is offered only if all products allow it, here with the status %o',
  (status, offered) => {
    expect(homeDeliveryMethods(methods, [line('1'), line(status)])).toEqual(offered);
  },
);

test.each([
  ['the first of several', [standard, sameDay], '', 'armx_s01'],
  ['the one used before', [standard, sameDay], 'korvanedelivery_armx_sd1', 'armx_sd1'],
  ['none if the one used before is gone', [standard, sameDay], 'korvanedelivery_other', undefined],
  ['the only one, whatever was used before', [standard], 'korvanedelivery_other', 'armx_s01'],
  ['the first available one', [{ ...standard, available: false }, sameDay], '', 'armx_sd1'],
])('the preselected delivery method is %s', (_, offered, former, chosen) => {
  expect(preselectedMethodOf(offered, former)).toBe(chosen);
});

test.each([
  [true, true],
  [undefined, true],
  [false, false],
  ['false', false],
])('the cart can be delivered home unless the status of a product is false, here %o', (status, may) => {
  expect(canDeliverAll([line('1'), line('1', status)], 'home_delivery')).toBe(may);
});
