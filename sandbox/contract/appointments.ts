import { request, type Requests } from './requests';
import { either, recordWith, matching, number, text } from './shapes';

const customerId = matching(/^\d+$/, 'the id of a customer as a text');
const user = either(customerId, 0);
const client = { firstName: text, lastName: text, dob: text, email: text, mobile: text } as const;
const booking = {
  location: text,
  program: text,
  activity: text,
  duration: number,
  attendees: 1,
  start_date_time: text,
  channel: 'mapp',
  user,
  companionData: recordWith({}),
  clientData: client,
} as const;

/** Both requests send the token of the session without "Bearer" before it. For guests it is empty. */
export const appointments: Requests = {
  'POST /bookings/appointment/public/book-appointment': request(
    text,
    either(booking, {
      ...booking,
      clientData: { ...client, id: user, clientExternalId: text },
      appointment: text,
      originaltime: text,
    }),
  ),
  'POST /bookings/appointment/public/cancel/appointment': request(text, {
    appointment: text,
    id: customerId,
  }),
};
