import type { Appointment } from './booking';
import type { AppointmentCompanion, AppointmentLocation, AppointmentRecord } from './records';
import { dayAndTimeOf, dayOf } from './times';

/** A booked appointment with the data that the service stores in separate records. */
export interface BookedAppointment extends AppointmentRecord {
  /** "1990-03-05", of the customer who has booked it. */
  clientBirthday: string;
  /** Undefined when the request for them has failed. */
  companions?: AppointmentCompanion[];
  location?: AppointmentLocation;
}

export const companionName = ({ firstName, lastName }: AppointmentCompanion) =>
  `${firstName} ${lastName}`.trim();

/**
 * The choices of a booked appointment. The booking pages start with them when the shopper changes the appointment. If its
 * day is over, day and time have to be chosen again.
 */
export function choicesOf(
  {
    companions,
    location,
    ...appointment
  }: Required<Pick<BookedAppointment, 'companions' | 'location'>> & AppointmentRecord,
  now = new Date(),
): Appointment {
  const { appointmentStartDate, appointmentDurationMin } = appointment;
  const clock = dayAndTimeOf(appointmentStartDate);
  const savetime = { appointmentSlotTime: appointmentStartDate, lengthinMin: appointmentDurationMin };
  return {
    appointmentType: {
      selectedProgram: { id: appointment.programExternalId, name: appointment.programName },
      selectedCategory: { id: appointment.activityExternalId, name: appointment.activityName },
      selectedPersonCount: 1,
      isPersonStaus: true,
    },
    storeDetails: {
      locationExternalId: location.locationExternalId,
      name: location.locationName,
      address: location.companyAddress,
    },
    saveDateTime: clock && clock.day >= dayOf(now) ? { savedate: clock.day, savetime } : undefined,
    customerData: {
      fullName: '',
      userDOB: '',
      mail: '',
      mobile: '',
      companionDetails: companions.map((companion) => ({
        fullName: companionName(companion),
        dateOfBirth: companion.dob,
      })),
    },
  };
}
