import { expect, test } from 'vitest';
import { attributeOf, customerRecord, fullNameOf } from './customer';
import { changedCustomer } from './details';

const home = { id: 1, telephone: 'old' };
const office = { id: 2, telephone: 'old', default_billing: true };

test.each([
  ['no address', [], []],
  ['one address', [home], ['+971501234567']],
  ['two with a default', [home, office], ['old', '+971501234567']],
  ['two without a default', [home, { ...home, id: 3 }], ['old', 'old']],
])(
  'a new mobile number is also stored in the only or the default billing address: %s',
  (_, addresses, telephones) => {
    const customer = customerRecord({ id: 7, email: 'sara@example.com', addresses, group_id: 1 })!;
    const changed = changedCustomer(customer, { name: ' Sara Maryam Amri ', mobile: '501234567' }, '+971');
    expect(changed).toEqual({
      id: 7,
      email: 'sara@example.com',
      firstname: 'Sara Maryam',
      lastname: 'Amri',
      addresses: addresses.map((address, place) => ({ ...address, telephone: telephones[place] })),
      custom_attributes: [
        { attribute_code: 'channel', value: 'mapp', name: 'channel' },
        { attribute_code: 'phone_number', value: '+971501234567', name: 'phone_number' },
      ],
    });
  },
);

test.each([
  [{ name: 'Sara Amri' }, 'Sara Amri', 'old', '+971507654321'],
  [{ mobile: '501234567' }, 'Noura Ali', '+971501234567', '+971501234567'],
])("changing only %o leaves the customer's other details unchanged", (details, name, telephone, number) => {
  const custom_attributes = [{ attribute_code: 'phone_number', value: '+971507654321' }];
  const own = { id: 7, email: 'sara@example.com', firstname: 'Noura', lastname: 'Ali' };
  const record = { ...own, addresses: [home], custom_attributes };
  const changed = changedCustomer(customerRecord(record)!, details, '+971');
  expect(fullNameOf(changed)).toBe(name);
  expect(changed.addresses).toEqual([{ ...home, telephone }]);
  expect(attributeOf(changed, 'phone_number')).toBe(number);
});
