import { expect, test } from 'vitest';
import { t } from '../../i18n';
import { areaExample } from './pickers';

const own = { en: 'e.g. Deira', ar: 'مثلا ديرة' };

test.each([
  ['AE', own, own.en],
  ['AE', undefined, t('search_area_ae')],
  ['BH', undefined, t('search_area_eg')],
  ['QA', undefined, undefined],
])('in %s the area search gives an example', (alpha2, search_placeholder, example) =>
  expect(areaExample({ code: { alpha2 }, search_placeholder })).toBe(example),
);
