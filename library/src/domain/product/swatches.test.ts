import { expect, test } from 'vitest';
import { colourOf } from './swatches';

test.each([
  ['a colour', { swatch: '#522c52', type: 1 }, { isShown: true, fill: '#522c52', picture: undefined }],
  [
    'a picture',
    { swatch: 'https://a.ae/b.png', type: 2 },
    { isShown: true, fill: undefined, picture: 'https://a.ae/b.png' },
  ],
  [
    'neither a colour nor a picture for an unknown swatch',
    { swatch: 'plum', type: 1 },
    { isShown: true, fill: undefined, picture: undefined },
  ],
  ['only its name without a swatch', { swatch: '', type: 1 }, { isShown: false }],
])('a shade shows %s', (_, colour, look) => {
  const attributes = [
    { key: 'size', value: '30 ml', type: NaN },
    { key: 'color', value: 'Plum', ...colour },
  ];
  expect(colourOf({ attributes })).toMatchObject({ name: 'Plum', ...look });
});

test('a product without a colour shows no swatch', () => {
  expect(colourOf({ attributes: [] })).toMatchObject({ isShown: false });
});
