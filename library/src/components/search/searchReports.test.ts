import { expect, test, vi } from 'vitest';
import { listedProducts } from '../../domain/listing/products';
import { customerData } from '../../platform/sdk/customerData';
import { searchReports } from './searchReports';

const sendEvent = vi.hoisted(() => vi.fn());
vi.mock('../../platform/sdk/wire', () => ({ sendEvent }));

test.each([
  ['Skin', ['Skin', '', '']],
  ['Skin/Face/Creams/Day', ['Skin', 'Face', 'Creams']],
])('adding a product in the category %s reports up to three category levels', async (category, levels) => {
  await customerData.configure({ defaultProperties: {} });
  const hit = { sku: '7', title: 'Soap', final_price: 5, gtm: { 'gtm-category': category } };
  searchReports.reportAdded!(listedProducts('en', 'index')([hit])[0]);
  const { properties } = sendEvent.mock.lastCall![2];
  expect([properties.category_1, properties.category_2, properties.category_3]).toEqual(levels);
});
