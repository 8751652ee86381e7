import {
  CLIENT_EXTERNAL_ID,
  CUSTOMER_DETAILS,
  FETCH_APPOINTMENT_CATEGORIES,
  FETCH_APPOINTMENT_PROGRAMS,
  FETCH_BASE_URL,
  FETCH_STORE_LIST,
  FETCH_TIME_SLOT,
  USER_APPOINTMENT_DETAILS,
  USER_STORE_DETAILS,
} from '../../api/appointments';
import type { CallOptions, Endpoint, ReadOptions } from '../../api/call';
import { request, unlessStatusFalse } from '../../api/request';
import type { Appointment } from '../../domain/appointments/booking';
import {
  activityList,
  type AppointmentClient,
  appointmentsIn,
  clientIn,
  companionList,
  locationIn,
  programList,
  serviceAddress,
  slotsIn,
  storeList,
  browsedStoreOf,
} from '../../domain/appointments/records';
import type { Position } from '../../domain/markets';
import type { Reader } from '../../domain/read';
import { i18n } from '../../i18n';
import { AppointmentReducer, updateBaseUrl } from '../../state/appointments';
import { currentSession, getCustomerId } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { store } from '../../state/store';

/** For requests without a token. A 401 then says nothing about the session, so the shopper isn't asked to sign in again. */
const anonymous: CallOptions = { quiet: true };

async function findServiceUrl() {
  const known = AppointmentReducer().baseUrl;
  if (known) return known;
  const address = await request(FETCH_BASE_URL(i18n.locale), serviceAddress, anonymous);
  store.dispatch(updateBaseUrl(address));
  return address;
}

/** Calls the appointment service, whose base URL the gateway names. */
export const callService = async <Answer>(
  endpoint: (base: string) => Endpoint,
  read: Reader<Answer>,
  options: CallOptions = anonymous,
) => request(endpoint(await findServiceUrl()), unlessStatusFalse(read), options);

/** The options of a call that the service answers for this shopper only. */
export const asShopper = (session = currentSession()) => ({
  session,
  isForAppointments: true,
  quiet: session.isGuest,
});

/** The id of the signed-in customer; 0 for a guest. */
export const customerId = () => getCustomerId() ?? 0;

export const findPrograms = () => callService(FETCH_APPOINTMENT_PROGRAMS, programList);

export const findActivities = (program: string) =>
  callService((base) => FETCH_APPOINTMENT_CATEGORIES(base, program), activityList);

/** The position around which stores are searched until the shopper is located or chooses a place. */
export function marketPosition(): Position {
  const { latitude, longitude } = getMarketConfig()!;
  return { latitude, longitude };
}

/** The stores around a position. `isChosen` is false only for the market's own position. */
export async function findAppointmentStores(around: Position, isChosen: boolean) {
  const { radius, unit, maxLocation } = getMarketConfig()!;
  const search = { radius, unit, maxLocation, ...around, geo: isChosen };
  return (await callService((base) => FETCH_STORE_LIST(base, search), storeList)).map(browsedStoreOf);
}

/** The free times of a day for the chosen activity and store. */
export const findTimeSlots = (selectedDate: string, { appointmentType, storeDetails }: Appointment) =>
  callService(
    (base) =>
      FETCH_TIME_SLOT(base, {
        selectedDate,
        program: appointmentType?.selectedProgram.id ?? '',
        activity: appointmentType?.selectedCategory.id ?? '',
        location: storeDetails?.locationExternalId ?? '',
      }),
    slotsIn,
  );

/** The service's record of the signed-in customer. */
export const findClient = () =>
  callService((base) => CLIENT_EXTERNAL_ID(base, customerId()), clientIn, asShopper());

/** The booked appointments of the signed-in customer. */
export async function findAppointments(client?: AppointmentClient) {
  const { clientExternalId } = client ?? (await findClient());
  if (!clientExternalId) return [];
  return callService(
    (base) => USER_APPOINTMENT_DETAILS(base, customerId(), clientExternalId),
    appointmentsIn,
    asShopper(),
  );
}

export const findCompanions = (confirmationNumber: string, options: ReadOptions) =>
  callService((base) => CUSTOMER_DETAILS(base, customerId(), confirmationNumber), companionList, {
    ...asShopper(),
    ...options,
  });

/** The store of a booked appointment. */
export const findLocation = (locationExternalId: string, options: ReadOptions) =>
  callService((base) => USER_STORE_DETAILS(base, locationExternalId), locationIn, options);
