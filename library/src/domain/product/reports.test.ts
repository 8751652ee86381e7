import { expect, test } from 'vitest';
import { describeBasketAddition, describePersonalisedAddition, describeProductView } from './reports';

const uae = { language: 'ar', currency: 'AED', country: 'United Arab Emirates' };
const product = (category: string) => ({
  sku: '1',
  original_price: 15,
  final_price: 12.5,
  gtm_attributes: { name: 'Soap', brand: 'Mirel', category, variant: 'Rose', price: '12.50' },
  categorisations: [
    [
      { label: 'Skin', id: 5 },
      { label: 'Face', id: 6 },
    ],
  ],
});

test.each([
  ['Skin/Face/Soap/Bar', ['Skin', 'Face', 'Soap'], 'Skin>Face/Soap/Bar'],
  ['Skin', ['', '', ''], 'Skin'],
])(
  'the event for viewing %s names its categories',
  (category, [category_1, category_2, category_3], path) => {
    expect(describeProductView(product(category), uae)).toMatchObject({
      category_1,
      category_2,
      category_3,
      categories_path: path,
      category_id: 6,
      price: 12.5,
      original_price: 15,
      local_currency: 'AED',
    });
  },
);

test('the events for a product added to the basket have the price of all units', () => {
  const soap = product('Skin');
  expect(describeBasketAddition(soap, 3, uae)).toMatchObject({
    total_quantity: 3,
    total_price: 37.5,
    variant_id: 'Rose',
  });
  expect(describePersonalisedAddition(soap, 3, 'AED')).toMatchObject({
    value: 37.5,
    cart: [{ productId: '1', itemPrice: 12.5, quantity: 3 }],
  });
});
