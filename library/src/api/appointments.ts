import { i18n, type Language } from '../i18n';
import type { Endpoint } from './call';
import { gateway, query, type Id, type Query } from './gateway';

/** Answers the address of the appointment service, which the other builders take as their first argument. */
export const FETCH_BASE_URL = (language: Language) => gateway`${language}/rest/v1/utility/url`;

const call = (base: string, path: string): Endpoint => ({ url: `${base}/appointment/public/${path}` });

const get = (base: string, subject: string, keys: Query) =>
  call(base, `get/${subject}?${query({ langcode: i18n.locale, ...keys }).text}`);

export const FETCH_APPOINTMENT_PROGRAMS = (base: string, langcode: Language) =>
  get(base, 'programs', { langcode });
export const FETCH_APPOINTMENT_CATEGORIES = (base: string, langcode: Language, program: Id) =>
  get(base, 'activities', { program, langcode });

interface StoreSearch {
  latitude: Id;
  longitude: Id;
  radius: number;
  unit: string;
  maxLocation: number;
  /** Whether the shopper chose the position. */
  geo?: boolean;
}

export const FETCH_STORE_LIST = (base: string, langcode: Language, search: StoreSearch) =>
  get(base, 'stores', {
    radius: search.radius,
    unit: search.unit,
    'max-locations': search.maxLocation,
    latitude: search.latitude,
    longitude: search.longitude,
    geo: search.geo ? 'true' : undefined,
    langcode,
  });

type TimeSlotSearch = Record<'selectedDate' | 'program' | 'activity' | 'location' | 'langcode', Id>;

export const FETCH_TIME_SLOT = (base: string, search: TimeSlotSearch) => get(base, 'timeslots', search);
export const USER_STORE_DETAILS = (base: string, location: Id) => get(base, 'store/criteria', { location });

// These know the shopper: they are sent in the appointment service's own mode

export const BOOK_AN_APPOINTMENT = (base: string) => call(base, 'book-appointment');
export const REBOOK_AN_APPOINTMENT = BOOK_AN_APPOINTMENT;
export const CANCEL_APPOINTMENT = (base: string) => call(base, 'cancel/appointment');
export const CLIENT_EXTERNAL_ID = (base: string, customerId: Id) => get(base, 'client', { id: customerId });
export const CUSTOMER_DETAILS = (base: string, customerId: Id, appointment: Id) =>
  get(base, 'companions', { appointment, id: customerId });
export const USER_APPOINTMENT_DETAILS = (base: string, customerId: Id, client: Id) =>
  get(base, 'appointments', { id: customerId, client });
