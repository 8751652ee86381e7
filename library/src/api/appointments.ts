import { i18n, type Language } from '../i18n';
import type { Endpoint } from './call';
import { gateway, query, type Id, type Query } from './gateway';

/** Its response is the base URL of the appointment service. The other endpoints take it as their first argument. */
export const FETCH_BASE_URL = (language: Language) => gateway`${language}/rest/v1/utility/url`;

const call = (base: string, path: string): Endpoint => ({ url: `${base}/appointment/public/${path}` });

const get = (base: string, subject: string, keys: Query = {}) =>
  call(base, `get/${subject}?${query({ ...keys, langcode: i18n.locale }).text}`);

export const FETCH_APPOINTMENT_PROGRAMS = (base: string) => get(base, 'programs');
export const FETCH_APPOINTMENT_CATEGORIES = (base: string, program: Id) =>
  get(base, 'activities', { program });

interface StoreSearch {
  latitude: Id;
  longitude: Id;
  radius: number;
  unit: string;
  maxLocation: number;
  /** Whether it is the position of the shopper or of a place, and not the market's own. */
  geo?: boolean;
}

export const FETCH_STORE_LIST = (base: string, search: StoreSearch) =>
  get(base, 'stores', {
    radius: search.radius,
    unit: search.unit,
    'max-locations': search.maxLocation,
    latitude: search.latitude,
    longitude: search.longitude,
    geo: search.geo ? 'true' : undefined,
  });

type TimeSlotSearch = Record<'selectedDate' | 'program' | 'activity' | 'location', Id>;

export const FETCH_TIME_SLOT = (
  base: string,
  { selectedDate, program, activity, location }: TimeSlotSearch,
) => get(base, 'timeslots', { selectedDate, program, activity, location });
export const USER_STORE_DETAILS = (base: string, location: Id) => get(base, 'store/criteria', { location });

// These are about one shopper: their requests need the option `isForAppointments`, which sends the session's token.

/** Books an appointment. If the body names one that is booked already, the new one replaces it. */
export const BOOK_AN_APPOINTMENT = (base: string) => call(base, 'book-appointment');
export const CANCEL_APPOINTMENT = (base: string) => call(base, 'cancel/appointment');
export const CLIENT_EXTERNAL_ID = (base: string, customerId: Id) => get(base, 'client', { id: customerId });
export const CUSTOMER_DETAILS = (base: string, customerId: Id, appointment: Id) =>
  get(base, 'companions', { appointment, id: customerId });
export const USER_APPOINTMENT_DETAILS = (base: string, customerId: Id, client: Id) =>
  get(base, 'appointments', { id: customerId, client });
