import type { BookedAppointment } from '../../domain/appointments/booked';
import type { AppointmentRecord } from '../../domain/appointments/records';
import { orElse } from '../../platform/failures';
import { findAppointments, findClient, findCompanions, findLocation } from './service';

const unlessFailed = <Answer>(answer: Promise<Answer>) => answer.catch(orElse(undefined));

/** An appointment with its companions and its store, as far as the service names them. */
export async function withDetails(
  appointment: AppointmentRecord,
  clientBirthday = '',
): Promise<BookedAppointment> {
  const { confirmationNumber, locationExternalId } = appointment;
  const [companions, location] = await Promise.all([
    confirmationNumber ? unlessFailed(findCompanions(confirmationNumber)) : [],
    locationExternalId ? unlessFailed(findLocation(locationExternalId)) : undefined,
  ]);
  return { ...appointment, clientBirthday, companions, location };
}

/** The signed-in customer's appointments, in the order of the service. */
export async function findBookedAppointments() {
  const client = await findClient();
  const appointments = await findAppointments(client);
  return Promise.all(appointments.map((appointment) => withDetails(appointment, client.dob)));
}
