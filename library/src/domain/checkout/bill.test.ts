import { expect, test } from 'vitest';
import { cartTotals } from '../basket/cart';
import { MARKET_CONFIG } from '../markets';
import { storeList } from '../stores/collection';
import { collectionAt } from './addresses';
import { billOfCart } from './bill';

const address = { country_id: 'KW' };
function collectedAt(services: object) {
  const [storeData] = storeList({ items: [{ id: 1, store_code: '1', ...services }] })!.items;
  const collector = { fullName: 'Huda Saleh', email: '', mobileNo: '', storeData };
  return collectionAt(collector, MARKET_CONFIG.kwt, { byId: {}, within: {}, tops: [], areas: [] });
}

test.each([
  [
    'adds a delivery fee of less than one dinar',
    { delivery: address },
    0.5,
    { label: 'delivery_fee', amount: 0.5 },
    11.5,
  ],
  [
    'shows free delivery with the amount 0',
    { delivery: address },
    0,
    { label: 'delivery_fee', amount: 0 },
    11,
  ],
  [
    'adds the fee of a collection point',
    collectedAt({ pudo_service: 1, rnc_service: 1 }),
    0.5,
    { label: 'collection_Charge', amount: 0.5 },
    11.5,
  ],
  ['has no delivery fee for collection in a store', collectedAt({ rnc_service: 1 }), 0, undefined, 11],
  ['leaves out delivery and surcharge without an address', {}, 0.5, undefined, 10],
])('the bill of an order %s', (_, draft, fee, delivery, total) => {
  const totals = cartTotals({
    ...{ subtotal_incl_tax: 12, discount_amount: -2, shipping_incl_tax: fee, base_grand_total: 11 + fee },
    total_segments: [{ code: 'surcharge', value: 1 }],
  })!;
  expect(billOfCart(totals, draft, [])).toMatchObject({ subtotal: 12, discount: 2, delivery, total });
});
