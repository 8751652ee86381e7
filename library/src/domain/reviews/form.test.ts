import { expect, test } from 'vitest';
import { formSettings } from '../../../../sandbox/reviews/form';
import { malformedCopiesOf } from '../../../../sandbox/spoilt';
import { commentFaults, formatConfig, initialAnswers, reviewFaults, reviewForm } from './form';

const layla = { email: 'layla@example.com', nickname: 'Layla', country: 'AE' };
const fieldsOf = (settings: unknown) => formatConfig(reviewForm(settings)!, layla);
const formOf = (...fields: object[]) => fieldsOf({ write_review_form: fields });

const text = { '#group_type': 'textfield', '#visible': true };
const tag = { '#group_type': 'tags', '#visible': true };

test('each field of the review form has its control, and the known data of the shopper is filled in', () => {
  const fields = fieldsOf(formSettings('en'));
  expect(fields.map(({ id, control }) => `${id} ${control}`)).toEqual([
    'rating stars',
    'title text',
    'reviewtext longText',
    'photos photos',
    'rating_Quality stars',
    'rating_Value stars',
    'rating_Size steps',
    'tagid_Pro/LongLasting tags',
    'contextdatavalue_age_filter choice',
    'contextdatavalue_location_filter hidden',
    'isrecommended yesNo',
    'netpromoterscore steps',
    'usernickname text',
    'useremail text',
    'sendemailalertwhenpublished hidden',
  ]);
  expect(Object.entries(initialAnswers(fields)).filter(([, answer]) => answer)).toEqual([
    ['contextdatavalue_location_filter', 'AE'],
    ['usernickname', 'Layla'],
    ['useremail', 'layla@example.com'],
    ['sendemailalertwhenpublished', 'true'],
  ]);
});

test('consecutive tags form one field, and the sign # stays in the headings', () => {
  const fields = formOf(
    { ...tag, '#id': 'a/1', '#title': 'One', '#placeholder': 'Group #1' },
    { ...tag, '#id': 'a/2', '#title': 'Two' },
    { ...text, '#id': 'title', '#visible': false },
    { ...tag, '#id': 'b/1', '#title': 'Other', '#placeholder': 'Group #2' },
  );
  expect(fields.map(({ title, options }) => [title, ...options.map(({ value }) => value)])).toEqual([
    ['Group #1', 'a/1', 'a/2'],
    ['Group #2', 'b/1'],
  ]);
});

test('form settings without fields are rejected, and malformed settings never throw', () => {
  expect(reviewForm({ write_review_form: [] })).toBeUndefined();
  for (const [, settings] of malformedCopiesOf(formSettings('en'))) {
    const form = reviewForm(settings);
    if (form) initialAnswers(formatConfig(form, layla));
  }
});

test.each([
  ['title', {}, '', 'review_title_error'],
  ['pros', {}, '  ', 'field_is_mandatory'],
  ['reviewtext', { '#minlength': 4 }, 'a    b', ['min_length_is', { count: 4 }]],
  ['reviewtext', { '#minlength': 4 }, 'a  bc', undefined],
  ['pros', { '#required': false, '#minlength': 4 }, 'a', undefined],
])('the field %s with the settings %j and the answer %j has the error %j', (id, more, answer, fault) => {
  const fields = formOf({ ...text, '#id': id, '#required': true, ...more });
  expect(reviewFaults(fields, { [id]: answer })[id]).toEqual(fault);
});

test('a comment that is too short, a nickname that is too short and an invalid e-mail address have errors', () => {
  expect(commentFaults({ comment: 'Short', nickname: 'Ann', email: 'a-b' }, 20)).toEqual({
    comment: ['comment_minimum_error', { count: 20 }],
    nickname: 'screenname_minimum_error',
    email: 'please_enter_a_valid_email',
  });
});
