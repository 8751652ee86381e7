import { expect, test } from 'vitest';
import {
  contactAnswer,
  contactFaults,
  contactForm,
  neededFor,
  reasonsFor,
  type ContactRequest,
} from './contact';

const request: ContactRequest = {
  channel: 'Email',
  firstName: 'Layla',
  lastName: 'Al Haddad',
  mobile: '',
  email: 'layla@example.com',
  feedback: 'online_shopping',
  type: 'inquiry',
  reason: 'others',
  orderNumber: '',
  missingItems: '',
  message: 'Hello',
};

const isMobile = (number: string) => number === '501234567';
const faultsOf = (changes: Partial<ContactRequest>) =>
  JSON.parse(JSON.stringify(contactFaults({ ...request, ...changes }, isMobile)));

test.each<[Partial<ContactRequest>, object]>([
  [{}, {}],
  [{ firstName: '' }, { firstName: 'please_enter_your_first_name' }],
  [{ firstName: 'Layla Maria' }, { firstName: 'please_enter_valid_first_name' }],
  [{ firstName: 'ليلى' }, { firstName: 'please_enter_valid_first_name' }],
  [{ lastName: '3rd of 2' }, {}],
  [{ email: '' }, { email: 'please_enter_your_email_address' }],
  [{ email: 'la.y-la+1_@mail.co.uk' }, {}],
  [{ email: 'layla@example.info' }, { email: 'please_enter_a_valid_email' }],
  [{ email: 'layla..h@example.com' }, { email: 'please_enter_a_valid_email' }],
  [{ channel: 'Mobile', email: '', mobile: '501234567' }, {}],
  [{ channel: 'Mobile', mobile: '5012' }, { mobile: 'please_enter_your_mobile_number' }],
  [
    { type: '', reason: '' },
    { type: 'please_enter_your_type', reason: 'please_enter_your_reason' },
  ],
])('a contact request with %o has the errors %o', (changes, faults) =>
  expect(faultsOf(changes)).toEqual(faults),
);

test('checking a very long e-mail address without "@" takes less than half a second', () => {
  const start = performance.now();
  expect(faultsOf({ email: 'a'.repeat(5000) })).toHaveProperty('email');
  expect(performance.now() - start).toBeLessThan(500);
});

test.each([
  ['online_shopping', 'complaint', 'others', 'reason1'],
  ['online_shopping', 'inquiry', 'others', 'reason2'],
  ['feeback_inquiry', 'complaint', 'other', 'reason3'],
  ['feeback_inquiry', 'inquiry', 'others', 'reason4'],
] as const)('for %s and %s the reason "%s" is sent in the field %s', (feedback, type, reason, field) => {
  const chosen = { ...request, feedback, type, reason };
  expect(Object.keys(reasonsFor(chosen)!.reasons)).toContain(reason);
  const { reason1, reason2, reason3, reason4 } = contactForm(chosen, '+971');
  expect({ reason1, reason2, reason3, reason4 }).toEqual({
    reason1: '',
    reason2: '',
    reason3: '',
    reason4: '',
    [field]: reason,
  });
});

test.each([
  ['', ''],
  ['501234567', '+971501234567'],
])('the mobile number "%s" is sent as "%s"', (mobile, sent) =>
  expect(contactForm({ ...request, mobile }, '+971')).toMatchObject({
    mobile_number: sent,
    mobile_number_full: sent,
    order_number: '',
    missing_items: '',
  }),
);

test('only some reasons need an order number, and only some of these the missing items', () => {
  const needs = ['order_related', 'missing_items', 'wrong_delivery'].map((reason) =>
    Object.values(neededFor(reason)),
  );
  expect(needs).toEqual([
    [true, false],
    [true, true],
    [false, false],
  ]);
});

test.each<[unknown, object | undefined]>([
  [{ sid: 12 }, {}],
  [
    { error: { mobile_number: 'The number <em>+97150</em> is not valid.', webform: 'Closed' } },
    { refusals: { mobile: 'The number 50 is not valid.' } },
  ],
  [{ sid: null, error: { webform: 'Closed' } }, undefined],
  [{ sid: '' }, undefined],
  ['<html>', undefined],
])('the response %o to a contact request is read as %o', (answer, meaning) =>
  expect(contactAnswer('+971')(answer)).toEqual(meaning),
);
