import { expect, test } from 'vitest';
import { t } from '../../i18n';
import { areaExample } from './pickers';

const own = { en: 'e.g. Deira', ar: 'مثلا ديرة' };

test.each([
  ['AE', own, own.en],
  ['AE', undefined, t('search_area_ae')],
  ['BH', undefined, t('search_area_eg')],
  ['QA', undefined, undefined],
])(
  "the area search in %s shows the market's own example, or else the app's if there is one",
  (alpha2, search_placeholder, example) =>
    expect(areaExample({ code: { alpha2 }, search_placeholder })).toBe(example),
);
