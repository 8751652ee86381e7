import type { Place } from '../../domain/addresses/places';

/** The route that chooses what stands in a field. */
export const PICKER_ROUTES = { area: 'SelectArea', city: 'SelectCity', district: 'SelectDistrict' } as const;

/** What the field says while it is empty; the title of its picker, too. */
export const CHOOSE = { area: 'select_area', city: 'select_city', district: 'select_district' } as const;

export interface PickerParams {
  chosen: string;
  /** The city or district that is chosen already. */
  around: string;
  onComplete: (place: Place) => void;
}
