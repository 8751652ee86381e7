import { BOOK_AN_APPOINTMENT, CANCEL_APPOINTMENT } from '../../api/appointments';
import { messageOf } from '../../api/call';
import { done } from '../../api/request';
import {
  bookingBody,
  rebookingBody,
  type AppointmentBookingPayload,
} from '../../domain/appointments/booking';
import type { AppointmentRecord } from '../../domain/appointments/records';
import { isSameTime } from '../../domain/appointments/times';
import { AppointmentReducer, bookingUnanswered } from '../../state/appointments';
import { store } from '../../state/store';
import { asShopper, callService, customerId, findAppointments, findClient } from './service';

const isMadeBy =
  ({ location, activity, start_date_time }: AppointmentBookingPayload) =>
  ({ locationExternalId, activityExternalId, appointmentStartDate }: AppointmentRecord) =>
    locationExternalId === location &&
    activityExternalId === activity &&
    isSameTime(appointmentStartDate, start_date_time);

/** The customer's appointment that a request without an answer has made. For guests the service has no list. */
const findBooked = async (body: AppointmentBookingPayload) =>
  customerId() ? (await findAppointments()).find(isMadeBy(body)) : undefined;

/** Whether the last booking may have been made although its answer was lost. */
export const isBookingUnanswered = () => !!AppointmentReducer().unanswered;

/**
 * Books what the shopper has chosen, in place of the `edited` appointment if there is one. When the answer is lost, the
 * customer's appointments show whether it was booked. If they can't, the next call replaces what they hold by then, so
 * that there is never a second one.
 */
export async function bookAppointment(edited?: AppointmentRecord) {
  const { appointment, unanswered } = AppointmentReducer();
  const body = bookingBody(appointment, customerId());
  if (!body) throw new Error('The appointment is incomplete');
  const replaced = (unanswered && (await findBooked(unanswered))) ?? edited;
  const sent = replaced ? rebookingBody(body, replaced, (await findClient()).clientExternalId) : body;
  store.dispatch(bookingUnanswered(body));
  try {
    await callService(BOOK_AN_APPOINTMENT, done, asShopper({ method: 'POST', body: sent }));
  } catch (failure) {
    const isRefused = messageOf(failure) !== undefined;
    if (isRefused) store.dispatch(bookingUnanswered(undefined));
    // An appointment that was there before proves nothing.
    if (isRefused || (replaced && isMadeBy(body)(replaced)) || !(await findBooked(body))) throw failure;
  }
  store.dispatch(bookingUnanswered(undefined));
}

export const cancelAppointment = (confirmationNumber: string) =>
  callService(
    CANCEL_APPOINTMENT,
    done,
    asShopper({ method: 'POST', body: { appointment: confirmationNumber, id: `${customerId()}` } }),
  );
