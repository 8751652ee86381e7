import { Hono } from 'hono';
import { dayAndTimeOf } from 'brisalde/domain/appointments/times';
import { MARKET_CONFIG } from 'brisalde/domain/markets';
import { distanceCalculator } from 'brisalde/domain/stores/distance';
import type { Store } from '../delivery/stores';
import { customerByToken, refuseStranger } from '../gateway/customers';
import { storeRecord } from '../gateway/stores';
import { bodyOf, refuse } from '../visit';
import type { SandboxEnv, RequestContext } from '../world';
import {
  clientOf,
  appointmentStateOf,
  bookableStores,
  bookableStoreWith,
  isTaken,
  slotsOf,
  type Booked,
} from './diary';
import { activityIn, programmes } from './programmes';

const languageOf = (c: RequestContext) => (c.req.query('langcode') === 'ar' ? 'ar' : 'en');

/** The id of the signed-in customer. Requests for another customer's records are refused. */
function ownCustomerId(c: RequestContext, id: unknown) {
  const customer = customerByToken(c, c.req.header('ba-authorization'));
  return customer && `${customer.id}` === id ? customer.id : refuseStranger();
}

const KILOMETRES_PER_MILE = 1.609344;

function addressOf(c: RequestContext, store: Store) {
  const { address } = storeRecord(store, { market: store.market, language: languageOf(c), origin: '' });
  return {
    address1: address[0].value,
    address2: '',
    city: store.name[languageOf(c)].replace(/^\S+ /, ''),
    country: MARKET_CONFIG[store.market].country[languageOf(c)],
    countryCode: store.market,
    postalCode: '',
    state: '',
  };
}

function appointmentStore(c: RequestContext, store: Store) {
  const { store_hours } = storeRecord(store, { market: store.market, language: languageOf(c), origin: '' });
  const [lat, lng] = store.point!;
  return {
    locationExternalId: store.code,
    name: store.name[languageOf(c)],
    lat: `${lat}`,
    lng: `${lng}`,
    address: addressOf(c, store),
    storeTiming: store_hours,
  };
}

function appointmentRecord(c: RequestContext, booked: Booked) {
  const { start, duration, program, activity, client } = booked;
  const language = languageOf(c);
  return {
    confirmationNumber: booked.confirmationNumber,
    locationExternalId: booked.location,
    appointmentStartDate: start,
    appointmentDurationMin: duration,
    programExternalId: program,
    programName: programmes.find(({ id }) => id === program)!.name[language],
    activityExternalId: activity,
    activityName: activityIn(program, activity)!.name[language],
    createdDate: booked.createdDate,
    clientFirstname: client.firstName,
    clientLastname: client.lastName,
  };
}

const isDay = (value: unknown) =>
  /^\d{4}-\d{2}-\d{2}$/.test(`${value}`) && !Number.isNaN(Date.parse(`${value}`));

/** A person of a booking. The date of birth must be in Western digits. */
function person(firstName: unknown, lastName: unknown, dob: unknown) {
  if (!lastName || !isDay(dob)) refuse(400, 'Names and dates of birth are required.', 'dob');
  return { firstName: `${firstName}`, lastName: `${lastName}`, dob: `${dob}` };
}

function companionsIn(sent: Record<string, unknown>) {
  const count = Object.keys(sent).length / 3;
  return Array.from({ length: count }, (_, index) => {
    const field = `mirelcompanion${index + 1}`;
    return person(sent[`${field}name`], sent[`${field}lastname`], sent[`${field}dob`]);
  });
}

/** The appointment that a booking replaces; undefined if it replaces none. */
function replacedAppointment(
  c: RequestContext,
  user: number,
  { appointment, originaltime }: Record<string, unknown>,
) {
  if (appointment === undefined) return undefined;
  const found = appointmentStateOf(c).booked.find(
    (each) => each.confirmationNumber === appointment && each.user === user,
  );
  const isMeant = found && (originaltime === '' || originaltime === found.createdDate);
  return isMeant ? found : refuse(404, 'This appointment is no longer booked.', 'appointment');
}

/** The service in which the stores keep their appointments. */
export const appointments = new Hono<SandboxEnv>()
  .get('/get/programs', (c) => c.json(programmes.map(({ id, name }) => ({ id, name: name[languageOf(c)] }))))
  .get('/get/activities', (c) => {
    const { activities } =
      programmes.find(({ id }) => id === c.req.query('program')) ?? refuse(400, 'No such programme.');
    const language = languageOf(c);
    return c.json(
      activities.map(({ id, name, description }) => ({
        id,
        name: name[language],
        description: description?.[language],
      })),
    );
  })
  .get('/get/stores', (c) => {
    const { latitude, longitude, radius, unit } = c.req.query();
    const from = { latitude: Number(latitude), longitude: Number(longitude) };
    const reach = Number(radius) * (unit === 'miles' ? KILOMETRES_PER_MILE : 1);
    const near = bookableStores.filter(
      ({ point }) => Number(distanceCalculator(from, { latitude: point![0], longitude: point![1] })) <= reach,
    );
    return c.json(
      near.slice(0, Number(c.req.query('max-locations'))).map((store) => appointmentStore(c, store)),
    );
  })
  .get('/get/timeslots', (c) => {
    const { selectedDate, program, activity, location } = c.req.query();
    const store = bookableStoreWith(location);
    const chosen = activityIn(program, activity);
    if (!store || !chosen || !isDay(selectedDate)) refuse(400, 'Activity, store and date are required.');
    const free = slotsOf(store, selectedDate).filter((start) => !isTaken(c, store.code, start));
    // An empty record, as the service writes it.
    if (!free.length) return c.json([]);
    return c.json({
      return: free.map((start) => ({
        appointmentSlotTime: start,
        lengthinMin: chosen.minutes,
        resourceExternalIds: [`${store.code}-1`],
        slotStatus: 'Available',
      })),
    });
  })
  .post('/book-appointment', async (c) => {
    const sent = await bodyOf(c, 'location', 'program', 'activity', 'start_date_time', 'user', 'clientData');
    const user = sent.user === 0 ? 0 : ownCustomerId(c, sent.user);
    const store = bookableStoreWith(sent.location);
    const activity = activityIn(sent.program, sent.activity);
    const start = `${sent.start_date_time}`;
    if (!store || !activity) refuse(400, 'This activity is not offered in this store.', 'activity');
    const { firstName, lastName, dob, email, mobile } = sent.clientData as Record<string, string>;
    if (!email || !/^\d+$/.test(mobile)) refuse(400, 'E-mail address and mobile number are required.');
    const client = { ...person(firstName, lastName, dob), email, mobile };
    const companions = companionsIn((sent as Record<string, object>).companionData as Record<string, string>);
    const replaced = replacedAppointment(c, user, sent);
    const isOffered = slotsOf(store, dayAndTimeOf(start)?.day ?? '').includes(start);
    if (!isOffered || isTaken(c, store.code, start, replaced))
      refuse(400, 'This time is no longer free. Please choose another.', 'start_date_time');

    const diary = appointmentStateOf(c);
    diary.booked = diary.booked.filter((each) => each !== replaced);
    diary.count += 1;
    diary.booked.push({
      confirmationNumber: `MRL${diary.count}`,
      user,
      program: `${sent.program}`,
      activity: activity.id,
      location: store.code,
      start,
      duration: activity.minutes,
      createdDate: new Date().toISOString(),
      client,
      companions,
    });
    if (user) diary.clients[user] = client;
    return c.json({ status: 'success' });
  })
  .get('/get/client', (c) => c.json(clientOf(c, ownCustomerId(c, c.req.query('id')))))
  .get('/get/appointments', (c) => {
    const user = ownCustomerId(c, c.req.query('id'));
    const client = clientOf(c, user);
    if (!('clientExternalId' in client) || client.clientExternalId !== c.req.query('client'))
      refuseStranger();
    const theirs = appointmentStateOf(c).booked.filter((booked) => booked.user === user);
    return c.json({ return: { appointments: theirs.map((booked) => appointmentRecord(c, booked)) } });
  })
  .get('/get/companions', (c) => {
    const user = ownCustomerId(c, c.req.query('id'));
    const booked = appointmentStateOf(c).booked.find(
      (each) => each.user === user && each.confirmationNumber === c.req.query('appointment'),
    );
    if (!booked) return refuse(404, 'No such appointment.', 'appointment');
    return c.json(booked.companions.map((companion, index) => ({ customer: `${index + 1}`, ...companion })));
  })
  .get('/get/store/criteria', (c) => {
    const store = bookableStoreWith(c.req.query('location')) ?? refuse(404, 'No such store.', 'location');
    const name = store.name[languageOf(c)];
    return c.json({
      return: {
        locations: {
          locationExternalId: store.code,
          locationName: name,
          firstName: name,
          companyAddress: addressOf(c, store),
          geocoordinates: { latitude: store.point![0], longitude: store.point![1] },
        },
      },
    });
  })
  .post('/cancel/appointment', async (c) => {
    const sent = await bodyOf(c, 'appointment', 'id');
    const user = ownCustomerId(c, sent.id);
    const diary = appointmentStateOf(c);
    const left = diary.booked.filter(
      (each) => each.user !== user || each.confirmationNumber !== sent.appointment,
    );
    if (left.length === diary.booked.length)
      refuse(404, 'This appointment is no longer booked.', 'appointment');
    diary.booked = left;
    return c.json({ status: 'success' });
  });
