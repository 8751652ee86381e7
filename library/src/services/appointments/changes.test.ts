import { beforeEach, expect, test } from 'vitest';
import type { Booked } from '../../../../sandbox/appointments/diary';
import { connectSandbox } from '../../../../sandbox/connect';
import { marketRecord } from '../../../../sandbox/markets';
import { messageOf } from '../../api/call';
import { addMarketConfig } from '../../state/app';
import {
  clearAppointmentData,
  getAppointment,
  saveSlectedDatTime,
  updateAppointmentType,
  updateCustomerDetails,
  updateSelectedStore,
} from '../../state/appointments';
import { loginSuccess } from '../../state/login';
import { getSelectedStore } from '../../state/selection';
import { doLogout } from '../../state/session';
import { store } from '../../state/store';
import { bookAppointment, BookingUnanswered, cancelAppointment } from './changes';
import {
  findActivities,
  findAppointments,
  findAppointmentStores,
  findPrograms,
  findTimeSlots,
  marketPosition,
} from './service';

const DAY = '2027-03-03';
/** The request is carried out, but the gateway gives up waiting for the answer. */
const lost = { status: 504, body: { message: 'The upstream server is timing out' }, isLate: true, times: 1 };

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(() => {
  sandbox = connectSandbox();
  store.dispatch(addMarketConfig({ are: marketRecord('are', '') }));
  store.dispatch(getSelectedStore('are'));
  store.dispatch(clearAppointmentData());
});

const booked = async (): Promise<Booked[]> =>
  (await (await fetch('/_sandbox/appointments')).json()).filter(({ start }: Booked) => start.startsWith(DAY));

async function signIn(id = 1) {
  const details = { email: 'layla@example.com' };
  store.dispatch(loginSuccess({ userToken: await sandbox.signIn(), id, details, isSocialSignIn: false }));
}

async function chooseTime(place: number) {
  const savetime = (await findTimeSlots(DAY, getAppointment()))[place];
  store.dispatch(saveSlectedDatTime({ savedate: DAY, savetime }));
  return savetime.appointmentSlotTime;
}

/** Chooses and types all that a booking needs. Returns its time. */
async function choose() {
  const [selectedProgram] = await findPrograms();
  const [selectedCategory] = await findActivities(selectedProgram.id);
  const type = { selectedProgram, selectedCategory, selectedPersonCount: 2, isPersonStaus: true };
  store.dispatch(updateAppointmentType(type));
  const [near] = await findAppointmentStores(marketPosition(), false);
  store.dispatch(updateSelectedStore(near.appointmentStore));
  const time = await chooseTime(0);
  store.dispatch(
    updateCustomerDetails({
      fullName: 'Mary Ann Smith',
      mail: 'mary@example.com',
      mobile: '501234567',
      userDOB: '1990-03-05',
      companionDetails: [{ fullName: 'Noor Smith', dateOfBirth: '2015-12-31' }],
    }),
  );
  return time;
}

test('a guest can book for two persons, and the time is then no longer free', async () => {
  const time = await choose();
  await bookAppointment();
  expect(await booked()).toMatchObject([
    {
      user: 0,
      start: time,
      client: { firstName: 'Mary Ann', lastName: 'Smith', dob: '1990-03-05' },
      companions: [{ firstName: 'Noor', lastName: 'Smith', dob: '2015-12-31' }],
    },
  ]);
  const [sent] = await sandbox.received('book-appointment');
  expect(sent.headers).toMatchObject({ 'ba-authorization': '' });
  expect(sent.headers).not.toHaveProperty('dexkey');
  const left = await findTimeSlots(DAY, getAppointment());
  expect(left.map(({ appointmentSlotTime }) => appointmentSlotTime)).not.toContain(time);

  const refusal = await bookAppointment().catch((failure: unknown) => failure);
  expect(messageOf(refusal)).toContain('no longer free');
  expect(getAppointment().saveDateTime?.savetime.appointmentSlotTime).toBe(time);
});

test("a guest's booking whose response is lost ends as unanswered, not as refused, also at the next try", async () => {
  await choose();
  await sandbox.overrideResponse({ path: 'book-appointment', ...lost });
  await expect(bookAppointment()).rejects.toThrow(BookingUnanswered);
  await expect(bookAppointment()).rejects.toThrow(BookingUnanswered);
  expect(await booked()).toHaveLength(1);

  await chooseTime(1);
  await sandbox.overrideResponse({
    path: 'book-appointment',
    status: 400,
    body: { message: 'Taken' },
    times: 1,
  });
  expect(messageOf(await bookAppointment().catch((failure: unknown) => failure))).toBe('Taken');
});

test("a customer's booking whose response is lost is found among the appointments", async () => {
  await signIn();
  await choose();
  await sandbox.overrideResponse({ path: 'book-appointment', ...lost });
  await bookAppointment();
  expect(await booked()).toHaveLength(1);
});

test('a new try after a lost response never books a second appointment, not even at another time', async () => {
  await signIn();
  await choose();
  await sandbox.overrideResponse({ path: 'book-appointment', ...lost });
  await sandbox.overrideResponse({ path: 'get/client', status: 500, times: 2 });
  await expect(bookAppointment()).rejects.toThrow();
  await expect(bookAppointment()).rejects.toThrow();
  expect(await sandbox.received('book-appointment')).toHaveLength(1);

  const time = await chooseTime(1);
  await bookAppointment();
  expect(await booked()).toMatchObject([{ user: 1, start: time }]);
});

test('an appointment can be rebooked at the same or another time, and cancelled, though responses are lost', async () => {
  await signIn();
  await choose();
  await bookAppointment();
  const find = async () =>
    (await findAppointments()).find(({ appointmentStartDate }) => appointmentStartDate.startsWith(DAY))!;

  const former = await find();
  await sandbox.overrideResponse({ path: 'book-appointment', ...lost });
  await bookAppointment({ ...former, createdDate: '' });
  await sandbox.overrideResponse({ path: 'book-appointment', ...lost });
  const time = await chooseTime(2);
  await bookAppointment(await find());
  expect(await booked()).toMatchObject([{ start: time }]);

  const { confirmationNumber } = await find();
  await sandbox.overrideResponse({ path: 'cancel', status: 504, times: 1 });
  await expect(cancelAppointment(confirmationNumber)).rejects.toThrow();
  await sandbox.overrideResponse({ path: 'cancel', ...lost });
  await cancelAppointment(confirmationNumber);
  expect(await booked()).toEqual([]);
});

test('when the address of the appointment service is not absolute, no request is sent to it', async () => {
  await sandbox.overrideResponse({ path: 'utility/url', body: { url: '/bookings' } });
  await expect(findPrograms()).rejects.toThrow();
  expect(await sandbox.received('get/programs')).toEqual([]);
});

test('another activity or store deletes the chosen time, another number of persons keeps it', async () => {
  await choose();
  const { appointmentType, saveDateTime } = getAppointment();
  store.dispatch(updateAppointmentType({ ...appointmentType!, selectedPersonCount: 3 }));
  expect(getAppointment().saveDateTime).toEqual(saveDateTime);
  const [, selectedCategory] = await findActivities(appointmentType!.selectedProgram.id);
  store.dispatch(updateAppointmentType({ ...appointmentType!, selectedCategory }));
  expect(getAppointment().saveDateTime).toBeUndefined();

  await chooseTime(0);
  const [, other] = await findAppointmentStores(marketPosition(), false);
  store.dispatch(updateSelectedStore(other.appointmentStore));
  expect(getAppointment().saveDateTime).toBeUndefined();
});

test('after a new sign-in a booking keeps its choices, but personal details only for the same customer', async () => {
  await signIn();
  await choose();
  const { customerData, ...choices } = getAppointment();
  store.dispatch(updateCustomerDetails({ ...customerData!, customerId: 1 }));
  store.dispatch(doLogout());
  await signIn();
  expect(getAppointment()).toMatchObject({ ...choices, customerData });
  await signIn(2);
  expect(getAppointment()).toEqual(choices);
});
