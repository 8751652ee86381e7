import { expect, test } from 'vitest';
import { showcase } from '../catalogue/showcase';
import { locations } from '../delivery/areas';
import { createCaller } from './caller';

const call = createCaller();

test('the catalogue has a product for each entry of the showcase', () => {
  expect(Object.entries(showcase).filter(([, product]) => !product)).toEqual([]);
});

test("a shade has the same data in the product page's record, among its variants and in a list by SKU", async () => {
  const { sku } = showcase.shades;
  const { data: page } = await call('GET', `en/rest/v1/product-exclude-linked/${sku}?context=mapp`);
  const shade = page.grouped_variants.find((one: { sku: string }) => one.sku === sku);
  const { data: listed } = await call('GET', `en/rest/v1/skus/product-list?skus=${sku}`);
  expect(listed).toEqual([shade]);
  expect(page).toMatchObject({ stock: shade.stock, flags: shade.flags, attributes: shade.attributes });
  expect(Number(page.final_price)).toBe(shade.final_price);
});

const [dubai, marina] = locations.are;
const island = locations.are.find(({ standard }) => !standard)!;
const reem = locations.are.find(({ sameDay, express }) => sameDay && !express)!;
const [capital, manama] = locations.bhr;

const all = ['STANDARD', 'SAMEDAY', 'EXPRESS'];
const { plain, oneCity, soldOut } = showcase;
test.each([
  ['to an unknown address', 'are', plain, undefined, all],
  ['to the first city', 'are', plain, [marina.id, dubai.id], all],
  ['to the second city', 'are', plain, [reem.id, reem.parent], ['STANDARD', 'SAMEDAY']],
  ['that is delivered only in the first city, to the second', 'are', oneCity, [reem.id, reem.parent], []],
  ['to an area without delivery', 'are', plain, [island.id, island.parent], undefined],
  ['that is sold out', 'are', soldOut, undefined, []],
  [
    "to Bahrain, with the area in the city's field",
    'bhr',
    plain,
    [capital.id, manama.id],
    ['STANDARD', 'EXPRESS'],
  ],
])('lists the methods that can deliver a product %s', async (_, market, { sku }, place, expected) => {
  const segments = ['area', 'address_city_segment'];
  const address = {
    custom_attributes: place?.map((value, index) => ({ attribute_code: segments[index], value })) ?? [],
  };
  const question = { productAndAddressInformation: { cart_id: null, product_sku: sku, address } };
  const path = '/rest/V1/deliverymatrix/get-applicable-shipping-methods';
  const { data } = await call('POST', path, question, { market });
  const methods: { carrier_code: string; available: boolean }[] | undefined =
    data[0]?.applicable_shipping_methods;
  expect(methods?.filter(({ available }) => available).map((method) => method.carrier_code)).toEqual(
    expected,
  );
});
