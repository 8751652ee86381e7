import type { Place } from '../../domain/addresses/places';
import type { MarketConfig } from '../../domain/markets';
import { i18n, t } from '../../i18n';

/** The route of the picker for each field. */
export const PICKER_ROUTES = { area: 'SelectArea', city: 'SelectCity', district: 'SelectDistrict' } as const;

/** The placeholder of each field, which is also the title of its picker. */
export const PICKER_TITLES = {
  area: 'select_area',
  city: 'select_city',
  district: 'select_district',
} as const;

export interface PickerParams {
  chosen: string;
  /** The `location_id` of the chosen city or district. */
  parentId: string;
  onComplete: (place: Place) => void;
}

const EXAMPLES = {
  KW: 'search_area_kw',
  AE: 'search_area_ae',
  SA: 'search_area_sa',
  EG: 'search_area_eg',
  BH: 'search_area_eg',
} as const;

/** The example in the area search: from the market's configuration, or the app's own. */
export function areaExample(market?: Pick<MarketConfig, 'code' | 'search_placeholder'>) {
  const key = EXAMPLES[market?.code.alpha2 as keyof typeof EXAMPLES];
  return market?.search_placeholder?.[i18n.locale] ?? (key && t(key));
}
