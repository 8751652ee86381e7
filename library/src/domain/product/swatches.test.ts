import { expect, test } from 'vitest';
import { colourOf } from './swatches';

test.each([
  ['a colour', { swatch: '#522c52', type: 1 }, { isShown: true, fill: '#522c52', picture: undefined }],
  [
    'a picture',
    { swatch: 'https://a.ae/b.png', type: 2 },
    { isShown: true, fill: undefined, picture: 'https://a.ae/b.png' },
  ],
  ['neither', { swatch: 'plum', type: 1 }, { isShown: true, fill: undefined, picture: undefined }],
  ['a name only', { swatch: '', type: 1 }, { isShown: false }],
])('a shade shows %s', (_, colour, look) => {
  const attributes = [
    { key: 'size', value: '30 ml', type: NaN },
    { key: 'color', value: 'Plum', ...colour },
  ];
  expect(colourOf({ attributes })).toMatchObject({ name: 'Plum', ...look });
});

test('what has no colour is no shade', () => {
  expect(colourOf({ attributes: [] })).toMatchObject({ isShown: false });
});
