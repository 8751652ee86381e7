import { addDays, isSameTime } from 'brisalde/domain/appointments/times';
import type { MarketCode } from 'brisalde/domain/markets';
import { stores, type Store } from '../delivery/stores';
import { secretId } from '../visit';
import { remember, type RequestContext } from '../world';
import { programmes } from './programmes';

interface Person {
  firstName: string;
  lastName: string;
  /** "1990-03-05" */
  dob: string;
}

export interface Booked {
  confirmationNumber: string;
  /** The customer's id; 0 for a guest. */
  user: number;
  program: string;
  activity: string;
  location: string;
  start: string;
  duration: number;
  createdDate?: string;
  client: Person & { email: string; mobile: string };
  companions: Person[];
}

/** The stores that have room for appointments. */
export const bookableStores = stores.filter(({ point, isCollectionPoint }) => point && !isCollectionPoint);
export const bookableStoreWith = (code: unknown) => bookableStores.find((store) => store.code === code);

const ZONES: Record<MarketCode, string> = {
  are: '+04:00',
  kwt: '+03:00',
  sau: '+03:00',
  bhr: '+03:00',
  qat: '+03:00',
  egy: '+02:00',
};

const HOURS = ['10:00', '10:30', '11:15', '12:00', '14:00', '15:30', '17:00', '18:45', '20:00'];

/**
 * All slots of a store on a day. Some stores have none on Fridays, and every fourth store gives its times without a time
 * zone.
 */
export function slotsOf({ id, market, isClosedOnFridays }: Store, date: string) {
  const weekday = new Date(date).getUTCDay();
  if (isClosedOnFridays && weekday === 5) return [];
  const zone = id % 4 === 1 ? '' : ZONES[market];
  return HOURS.filter((_, index) => (index + id + weekday) % 3).map((hour) => `${date}T${hour}:00${zone}`);
}

const LAYLA = {
  firstName: 'Layla',
  lastName: 'Haddad',
  dob: '1992-04-17',
  email: 'layla@example.com',
  mobile: '501234567',
};

/** Layla's appointments at the start: one with a companion, and one whose date of creation is unknown. */
function firstBooked(c: RequestContext): Booked[] {
  const today = c.var.world.startedAt.toISOString().slice(0, 10);
  const [skin, pharmacy] = programmes;
  const plans = [
    { programme: skin, days: 6, companions: [{ firstName: 'Noor', lastName: 'Haddad', dob: '2008-11-30' }] },
    { programme: pharmacy, days: 11, companions: [] },
  ];
  return plans.map(({ programme, days, companions }, index) => {
    const store = bookableStores.filter(({ market }) => market === 'are')[index];
    const [activity] = programme.activities;
    const [start] = slotsOf(store, addDays(today, days)).concat(slotsOf(store, addDays(today, days + 1)));
    return {
      confirmationNumber: `MRL${index + 1}`,
      user: 1,
      program: programme.id,
      activity: activity.id,
      location: store.code,
      start,
      duration: activity.minutes,
      createdDate: index ? undefined : `${today}T08:00:00`,
      client: LAYLA,
      companions,
    };
  });
}

/** The state of the service. */
export const appointmentStateOf = remember((c) => ({
  booked: firstBooked(c),
  /** How many appointments have ever been booked. */
  count: 2,
  /** The details that customers gave with their last booking, by customer id. */
  clients: { 1: LAYLA } as Record<number, Booked['client']>,
}));

export const isTaken = (c: RequestContext, location: string, start: string, except?: Booked) =>
  appointmentStateOf(c).booked.some(
    (each) => each !== except && each.location === location && isSameTime(each.start, start),
  );

/** The record of a customer: before the first appointment there is none, or an old one without a date of birth. */
export function clientOf(c: RequestContext, user: number) {
  const client = appointmentStateOf(c).clients[user];
  const clientExternalId = secretId('client', user).slice(0, 8);
  if (client) return { ...client, dob: client.dob.replaceAll('-', '/'), clientExternalId };
  return user % 2 ? {} : { clientExternalId };
}
