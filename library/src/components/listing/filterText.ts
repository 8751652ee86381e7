import { starsOf } from '../../domain/listing/facets';
import { t } from '../../i18n';

/** The text of a selected option outside its filter: "4 Star" for "rating_4". */
export function filterText(label: string) {
  if (label === 'same_day_delivery_available') return t('sameday_delivery_available');
  if (label === 'express_day_delivery_available') return t('express_delivery_available');
  const stars = starsOf(label);
  return stars ? `${stars}${t('starWithSpace')}` : label;
}
