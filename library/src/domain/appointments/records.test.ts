import { expect, test } from 'vitest';
import { appointmentsIn, clientIn, slotsIn } from './records';

test.each([
  ['a day without free appointments', slotsIn, [], []],
  ['a customer without a record', clientIn, [], {}],
  ['a customer without appointments', appointmentsIn, { return: [] }, []],
])('%s is not an error, though the service writes an empty record as a list', (_, read, answer, result) =>
  expect(read(answer)).toEqual(result),
);
