import { SIDE_REQUEST, type ReadOptions } from '../../api/call';
import type { BookedAppointment } from '../../domain/appointments/booked';
import { orElse } from '../../platform/failures';
import { findAppointments, findClient, findCompanions, findLocation } from './service';

const unlessFailed = <Answer>(answer: Promise<Answer>) => answer.catch(orElse(undefined));

/** An appointment with its companions and its store, as far as the service names them. */
async function withDetails(appointment: BookedAppointment, options: ReadOptions): Promise<BookedAppointment> {
  const { confirmationNumber, locationExternalId } = appointment;
  const [companions, location] = await Promise.all([
    confirmationNumber ? unlessFailed(findCompanions(confirmationNumber, options)) : [],
    locationExternalId ? unlessFailed(findLocation(locationExternalId, options)) : undefined,
  ]);
  return { ...appointment, companions, location };
}

/** The signed-in customer's appointments, in the order of the service. */
export async function findBookedAppointments() {
  const client = await findClient();
  const appointments = await findAppointments(client);
  const clientBirthday = client.dob ?? '';
  return Promise.all(appointments.map((record) => withDetails({ ...record, clientBirthday }, SIDE_REQUEST)));
}

/** Adds the companions and the store if they are missing: a change needs both. The requests have the usual time-out. */
export const withDetailsForChange = async (appointment: BookedAppointment) =>
  appointment.companions && appointment.location ? appointment : withDetails(appointment, { quiet: true });
