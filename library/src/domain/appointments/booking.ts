import type {
  AppointmentActivity,
  AppointmentProgram,
  AppointmentRecord,
  AppointmentStore,
  AppointmentTimeSlot,
} from './records';

/** The steps of a guest's booking, in their order. */
export const GUEST_STEPS = ['type', 'store', 'time', 'login', 'details', 'confirmation'] as const;
export type BookingStep = (typeof GUEST_STEPS)[number];

/** The steps of a customer's booking, and of changing an appointment. */
export const CUSTOMER_STEPS: readonly BookingStep[] = GUEST_STEPS.filter((step) => step !== 'login');

export interface AppointmentType {
  selectedProgram: AppointmentProgram;
  selectedCategory: AppointmentActivity;
  /** From 1 to 10. */
  selectedPersonCount: number;
  /** Whether the shopper who books is one of these people. */
  isPersonStaus: boolean;
}

export interface AppointmentTime {
  /** "2026-01-05" */
  savedate: string;
  savetime: AppointmentTimeSlot;
}

export interface CompanionEntry {
  fullName: string;
  /** "1990-03-05"; empty until chosen. */
  dateOfBirth: string;
}

/** What the shopper has typed about themselves and their companions. */
export interface AppointmentCustomerData {
  fullName: string;
  mail: string;
  /** Without the dialling code. */
  mobile: string;
  /** "1990-03-05"; empty until chosen. */
  userDOB: string;
  companionDetails: CompanionEntry[];
  /** The id of the customer who has typed them; undefined for a guest. */
  customerId?: number;
}

/** The appointment that is being booked or changed, as far as the shopper has chosen it. */
export interface Appointment {
  appointmentType?: AppointmentType;
  storeDetails?: Pick<AppointmentStore, 'locationExternalId' | 'name' | 'address'>;
  saveDateTime?: AppointmentTime;
  /** It may be incomplete until the appointment is booked. */
  customerData?: AppointmentCustomerData;
}

/** The first step at which something is still to be chosen; undefined once type, store and time are chosen. */
export function missingStep({ appointmentType, storeDetails, saveDateTime }: Appointment) {
  if (!appointmentType) return 'type';
  if (!storeDetails) return 'store';
  return saveDateTime ? undefined : 'time';
}

/** How many people come besides the shopper who books. */
export const companionCount = ({ selectedPersonCount, isPersonStaus }: AppointmentType) =>
  selectedPersonCount - (isPersonStaus ? 1 : 0);

/** `count` companions: first those that the shopper has typed, then empty ones. */
export const companionEntries = (count: number, typed: CompanionEntry[] = []): CompanionEntry[] =>
  Array.from({ length: count }, (_, index) => typed[index] ?? { fullName: '', dateOfBirth: '' });

/** The first name is all but the last word. */
function namesIn(fullName: string) {
  const words = fullName.split(' ');
  return { firstName: words.slice(0, -1).join(' '), lastName: words.at(-1)! };
}

const companionFields = ({ fullName, dateOfBirth }: CompanionEntry, index: number) => {
  const { firstName, lastName } = namesIn(fullName);
  const field = `mirelcompanion${index + 1}`;
  return { [`${field}name`]: firstName, [`${field}lastname`]: lastName, [`${field}dob`]: dateOfBirth };
};

/** The body of the request that books an appointment; undefined while something is missing. */
export function bookingBody(
  { appointmentType, storeDetails, saveDateTime, customerData }: Appointment,
  customerId?: number,
) {
  if (!appointmentType || !storeDetails || !saveDateTime || !customerData) return undefined;
  const { appointmentSlotTime, lengthinMin } = saveDateTime.savetime;
  return {
    location: storeDetails.locationExternalId,
    program: appointmentType.selectedProgram.id,
    activity: appointmentType.selectedCategory.id,
    duration: lengthinMin,
    attendees: 1,
    start_date_time: appointmentSlotTime,
    channel: 'mapp',
    user: customerId ? `${customerId}` : 0,
    companionData: Object.assign({}, ...customerData.companionDetails.map(companionFields)) as Record<
      string,
      string
    >,
    clientData: {
      ...namesIn(customerData.fullName),
      dob: customerData.userDOB,
      email: customerData.mail,
      mobile: customerData.mobile,
    },
  };
}
export type AppointmentBookingPayload = NonNullable<ReturnType<typeof bookingBody>>;

/** The body of the request that replaces a booked appointment. */
export const rebookingBody = (
  body: AppointmentBookingPayload,
  { confirmationNumber, createdDate }: AppointmentRecord,
  clientExternalId = '',
) => ({
  ...body,
  clientData: { ...body.clientData, id: body.user, clientExternalId },
  appointment: confirmationNumber,
  originaltime: createdDate,
});
