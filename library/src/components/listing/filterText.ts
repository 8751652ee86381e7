import { starsOf } from '../../domain/listing/facets';
import { t } from '../../i18n';

/** What a chosen option is called where it stands alone: "rating_4" is "4 Star". */
export const filterText = (label: string) => {
  const stars = starsOf(label);
  return stars ? `${stars}${t('starWithSpace')}` : label;
};
