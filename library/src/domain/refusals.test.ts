import { expect, test } from 'vitest';
import { messageForShopper } from './refusals';

test.each([
  ['a list', 400, { message: 'At most %1 of %2', parameters: ['3', 'these'] }, 'At most 3 of these'],
  ['a record', 400, { message: 'No %size', parameters: { size: 'XL' } }, 'No XL'],
  ['no parameters', 400, { message: 'Save 5%now' }, 'Save 5%now'],
  ['a reason of a broken service', 500, { message: 'Please type your name' }, 'Please type your name'],
  ['a message for developers', 500, { message: 'Internal Error. Details are in the log.' }, undefined],
  ["a gateway's message", 504, { message: 'The upstream server is timing out' }, undefined],
  ['a web page', 400, '<html>', undefined],
])('the shopper sees the message of a refusal with %s', (_, status, body, shown) => {
  expect(messageForShopper(body, status)).toBe(shown);
});
