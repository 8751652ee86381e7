import { BOOK_AN_APPOINTMENT, CANCEL_APPOINTMENT } from '../../api/appointments';
import { isRefusal, statusOf } from '../../api/call';
import { acceptUnlessStatusFalse, ignoreMissing } from '../../api/request';
import {
  bookingBody,
  rebookingBody,
  type AppointmentBookingPayload,
} from '../../domain/appointments/booking';
import type { AppointmentRecord } from '../../domain/appointments/records';
import { isSameTime } from '../../domain/appointments/times';
import { AppointmentReducer, bookingUnanswered } from '../../state/appointments';
import { currentSession } from '../../state/login';
import { store } from '../../state/store';
import { asShopper, callService, customerId, findAppointments, findClient } from './service';

const isMadeBy =
  ({ location, activity, start_date_time }: AppointmentBookingPayload) =>
  ({ locationExternalId, activityExternalId, appointmentStartDate }: AppointmentRecord) =>
    locationExternalId === location &&
    activityExternalId === activity &&
    isSameTime(appointmentStartDate, start_date_time);

/** The appointment that a request made although its answer was lost. The service lists no appointments for guests. */
const findBooked = async (body: AppointmentBookingPayload) =>
  customerId() ? (await findAppointments()).find(isMadeBy(body)) : undefined;

/** Nobody knows whether the appointment was booked. */
export class BookingUnanswered extends Error {}

/**
 * Books what the shopper has chosen, in place of the `edited` appointment if there is one. When the answer is lost, the
 * customer's appointments show whether it was booked. If they can't be loaded either, the next call looks for the
 * appointment and replaces it, so that there is never a second one.
 */
export async function bookAppointment(edited?: AppointmentRecord) {
  const session = currentSession();
  const { appointment, unanswered } = AppointmentReducer();
  const body = bookingBody(appointment, customerId());
  if (!body) throw new Error('The appointment is incomplete');
  const replaced = (unanswered && (await findBooked(unanswered))) ?? edited;
  const sent = replaced ? rebookingBody(body, replaced, (await findClient()).clientExternalId) : body;
  const findNew = async () => {
    const found = await findBooked(body);
    // This may be the replaced appointment itself, which doesn't prove that the new one was booked.
    const isFormer =
      replaced && isMadeBy(body)(replaced) && replaced.confirmationNumber === found?.confirmationNumber;
    return isFormer ? undefined : found;
  };
  store.dispatch(bookingUnanswered(body));
  try {
    const options = { method: 'POST', body: sent, ifUnanswered: findNew } as const;
    await callService(BOOK_AN_APPOINTMENT, acceptUnlessStatusFalse, { ...asShopper(session), ...options });
  } catch (failure) {
    // The service answers 404 when the replaced appointment has been cancelled.
    const isRefused = isRefusal(failure) || statusOf(failure) === 404;
    // A guest's time may be refused because their own earlier request, which got no answer, has booked it.
    const { location, start_date_time } = unanswered?.user === 0 ? unanswered : {};
    const isOwnTime = location === body.location && start_date_time === body.start_date_time;
    if (!isRefused || isOwnTime) throw new BookingUnanswered();
    store.dispatch(bookingUnanswered(unanswered));
    throw failure;
  }
  store.dispatch(bookingUnanswered(undefined));
}

/** Cancels an appointment. When the answer is lost, the customer's appointments show whether it was cancelled. */
export async function cancelAppointment(confirmationNumber: string) {
  const body = { appointment: confirmationNumber, id: `${customerId()}` };
  async function isCancelled() {
    const left = await findAppointments();
    return left.every((appointment) => appointment.confirmationNumber !== confirmationNumber) || undefined;
  }
  const options = { method: 'POST', body, ifUnanswered: isCancelled } as const;
  await callService(CANCEL_APPOINTMENT, acceptUnlessStatusFalse, { ...asShopper(), ...options }).catch(
    ignoreMissing,
  );
}
