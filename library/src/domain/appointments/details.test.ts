import { expect, test } from 'vitest';
import { MARKET_CONFIG } from '../markets';
import { companionFields, detailFaults, detailsIn, fieldsOf } from './details';

const booker = {
  fullName: 'Mary Ann Smith',
  userDOB: '1990-03-05',
  mail: 'mary@example.com',
  mobile: '501234567',
};
const noor = { fullName: 'Noor Smith', dateOfBirth: '2015-12-31' };
const omar = { fullName: 'Omar Smith', dateOfBirth: '2018-02-28' };

test("removing a companion keeps the other companions and the shopper's own details", () => {
  const fields = fieldsOf({ customerData: { ...booker, companionDetails: [noor, omar] } });
  expect(detailsIn({ ...fields, ...companionFields(0) } as typeof fields)).toEqual({
    ...booker,
    companionDetails: [omar],
  });
});

const faultsOf = (fields: Parameters<typeof detailFaults>[0], stored?: string[]) =>
  Object.entries(detailFaults(fields, MARKET_CONFIG.are, stored)).flatMap(([name, fault]) =>
    fault ? name : [],
  );

test('every field of the shopper and the companions needs a valid value', () => {
  const empty = { fullName: '', userDOB: '', mail: '', mobile: '' };
  const alone = { ...booker, fullName: 'Mary', mail: 'mary-ann@example.com', mobile: '+44 20 7946 0000' };
  expect(faultsOf({ ...empty, ...companionFields(3, { fullName: 'Noor', dateOfBirth: '' }) })).toEqual([
    'fullName',
    'userDOB',
    'mail',
    'mobile',
    'name3',
    'birthday3',
  ]);
  expect(faultsOf(alone)).toEqual(['fullName', 'mail', 'mobile']);
  expect(faultsOf({ ...booker, userDOB: '2999-12-31' })).toEqual(['userDOB']);
});

test("a companion's name with too many words is valid if the appointment service has stored it", () => {
  const fullName = 'Noor Al Huda Smith';
  const fields = { ...booker, ...companionFields(0, { ...noor, fullName }) };
  expect([faultsOf(fields), faultsOf(fields, [fullName])]).toEqual([['name0'], []]);
});
