import {
  numberOrText,
  entries,
  list,
  needed,
  nothingAsRecord,
  number,
  or,
  record,
  text,
  type Read,
  type Reader,
} from '../read';
import type { BrowsedStore } from '../stores/collection';
import { dayAndTimeOf, day } from './times';

/** The base URL of the appointment service: the first value in the response, whatever its key is. */
export const serviceAddress: Reader<string> = (answer) => {
  const [first = ''] = Object.values(entries(text)(answer) ?? {});
  // A relative URL would send the shopper's token to the app's own host.
  return first && /^https?:\/\//i.test(first) ? first : undefined;
};

const program = record({ id: needed(text), name: or(text, '') });
export type AppointmentProgram = Read<typeof program>;
export const programList = list(program);

const activity = record({ id: needed(text), name: or(text, ''), description: text });
export type AppointmentActivity = Read<typeof activity>;
export const activityList = list(activity);

const address = record({ address1: text, address2: text, city: text, country: text });

/** A store in which appointments take place. */
const store = record({
  locationExternalId: needed(text),
  name: or(text, ''),
  lat: number,
  lng: number,
  address: or(address, {}),
  storeTiming: or(list(record({ label: or(text, ''), value: or(text, '') })), []),
});
export type AppointmentStore = Read<typeof store>;
export const storeList = list(store);

/** A store as the store browser shows it. */
export const browsedStoreOf = (
  appointmentStore: AppointmentStore,
): BrowsedStore & { appointmentStore: AppointmentStore } => {
  const { locationExternalId, name, lat, lng, address, storeTiming } = appointmentStore;
  const { address1, address2, city, country } = address;
  return {
    store_code: locationExternalId,
    store_name: name,
    latitude: lat,
    longitude: lng,
    address: [{ code: 'street', value: [address1, address2, city, country].filter(Boolean).join(' ') }],
    store_hours: storeTiming,
    pudo_service: 0,
    appointmentStore,
  };
};

const time: Reader<string> = (input) => (dayAndTimeOf(text(input)) ? text(input) : undefined);

const timeSlot = record({
  /** The start. */
  appointmentSlotTime: needed(time),
  lengthinMin: numberOrText,
});
export type AppointmentTimeSlot = Read<typeof timeSlot>;

const slotAnswer = nothingAsRecord(record({ return: or(list(timeSlot), []) }));
export const slotsIn = (answer: unknown) => slotAnswer(answer)?.return;

const client = record({
  clientExternalId: text,
  firstName: text,
  lastName: text,
  email: text,
  mobile: text,
  dob: day,
});
/** The service's record of a customer; empty until the first appointment. */
export type AppointmentClient = Read<typeof client>;
export const clientIn = nothingAsRecord(client);

const appointment = record({
  confirmationNumber: or(text, ''),
  locationExternalId: or(text, ''),
  appointmentStartDate: or(text, ''),
  appointmentDurationMin: numberOrText,
  programExternalId: or(text, ''),
  programName: or(text, ''),
  activityExternalId: or(text, ''),
  activityName: or(text, ''),
  createdDate: or(text, ''),
  clientFirstname: or(text, ''),
  clientLastname: or(text, ''),
});
/** A booked appointment. */
export type AppointmentRecord = Read<typeof appointment>;

const appointmentAnswer = record({
  return: needed(nothingAsRecord(record({ appointments: or(list(appointment), []) }))),
});
export const appointmentsIn = (answer: unknown) => appointmentAnswer(answer)?.return.appointments;

const companion = record({
  /** The companion's number, from 1. */
  customer: or(text, ''),
  firstName: or(text, ''),
  lastName: or(text, ''),
  dob: or(day, ''),
});
export type AppointmentCompanion = Read<typeof companion>;
export const companionList = list(companion);

const location = record({
  locationExternalId: needed(text),
  /** The name that the booking shows. */
  locationName: or(text, ''),
  /** The name that the list of appointments shows. */
  firstName: or(text, ''),
  companyAddress: or(address, {}),
});
/** The store of a booked appointment. */
export type AppointmentLocation = Read<typeof location>;

const locationAnswer = record({ return: needed(record({ locations: needed(location) })) });
export const locationIn = (answer: unknown) => locationAnswer(answer)?.return.locations;
