import type { MarketConfig } from '../markets';
import { isMobileNumber } from '../mobileNumbers';
import { isLongFullName, isUsualEmail } from '../validation';
import {
  fieldsOf,
  isPlaceField,
  placeFieldsOf,
  type AddressField,
  type AddressFormValues,
  type PlaceField,
} from './form';
import type { Places } from './places';

const MISSING = {
  district: 'please_select_your_district',
  city: 'please_enter_your_city',
  area: 'please_enter_your_area',
  block: 'please_enter_your_block',
  street: 'please_enter_your_street',
  building: 'please_enter_your_building_name',
  road_number: 'please_enter_your_road_num',
  floor: 'please_enter_your_floor',
  landmark: 'please_enter_your_landmark',
  apartment: undefined,
  postcode: undefined,
} as const satisfies Record<AddressField, string | undefined>;
const UNKNOWN = { district: 'district_not_found', city: 'city_not_found', area: 'area_not_found' } as const;

interface FormContext {
  market?: Pick<MarketConfig, 'code'>;
  places: Places;
  isGuest: boolean;
}

function emailFault(email: string) {
  if (!email.trim()) return 'please_enter_your_email_address';
  return isUsualEmail(email.trim()) ? undefined : 'please_provide_valid_email';
}

/** For each field the key of its error text; undefined for a valid field. */
export function faultsIn(values: AddressFormValues, { market, places, isGuest }: FormContext) {
  const alpha2 = market?.code.alpha2;
  const { last, top } = placeFieldsOf(alpha2);
  const isOffered = (name: PlaceField) => {
    const place = places.byId[values[name]];
    return place && (name !== last || !top || place.parent_id === values[top]);
  };
  const faults = fieldsOf(alpha2).map(({ name, isNeeded }) => {
    if (isNeeded && !values[name].trim()) return [name, MISSING[name]];
    return [name, isPlaceField(name) && !isOffered(name) ? UNKNOWN[name] : undefined];
  });
  return {
    ...(Object.fromEntries(faults) as {
      [Name in AddressField]?: (typeof MISSING)[Name] | (typeof UNKNOWN)[PlaceField];
    }),
    full_name: isLongFullName(values.full_name) ? undefined : 'please_provide_valid_full_name',
    // Customers can't change their e-mail address in this form.
    email: isGuest ? emailFault(values.email) : undefined,
    mobile_number: isMobileNumber(values.mobile_number, market) ? undefined : 'please_provide_valid_mobile',
  } as const;
}
