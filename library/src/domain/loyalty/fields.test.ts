import { expect, test } from 'vitest';
import { memberNameFault, typedMemberName } from './fields';

test.each([
  ['john smith', undefined],
  ['sara al amri bint ahmed', undefined],
  ['', 'please_provide_valid_full_name'],
  ['john', 'please_provide_valid_full_name'],
  ['j smith', 'please_provide_valid_full_name'],
  ['john  smith', 'please_provide_valid_full_name'],
  ['john smith 2', 'please_remove_number_character'],
  ['anne-marie smith', 'please_remove_special_character'],
  ['سارة العامري', 'please_remove_special_character'],
  [`${'a'.repeat(100_000)}1`, 'please_remove_number_character'],
])('the name $0 of a loyalty member has the error $1', (text, fault) =>
  expect(memberNameFault(typedMemberName(text))).toBe(fault),
);
