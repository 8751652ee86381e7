import { starsOf } from '../../domain/listing/facets';
import { t } from '../../i18n';

/** The text of a selected option outside its filter: "4 Star" for "rating_4". */
export const filterText = (label: string) => {
  const stars = starsOf(label);
  return stars ? `${stars}${t('starWithSpace')}` : label;
};
