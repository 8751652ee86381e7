import { createAction } from '@reduxjs/toolkit';
import {
  companionCount,
  companionEntries,
  type Appointment,
  type AppointmentBookingPayload,
  type AppointmentCustomerData,
  type AppointmentTime,
  type AppointmentType,
} from '../domain/appointments/booking';
import { loginSuccess } from './login';
import { setEnv } from './session';
import { addSlice } from './store';

interface AppointmentState {
  /** The base URL of the appointment service; empty until the gateway has named it. */
  baseUrl: string;
  appointment: Appointment;
  /** A booking whose request got no response: the appointment may have been booked. */
  unanswered?: AppointmentBookingPayload;
}

export const updateBaseUrl = createAction<string>('GET_BASE_URL_SUCCESS');
export const updateAppointmentType = createAction<AppointmentType>('UPDATE_APPOINTMENT_TYPE');
export const updateSelectedStore = createAction<Appointment['storeDetails']>('UPDATE_SELECTED_STORE');
export const saveSlectedDatTime = createAction<AppointmentTime>('SAVE_TIMESLOT_DATA');
export const updateCustomerDetails = createAction<AppointmentCustomerData>('UPDATE_CUSTOMER_DETAILS');
/** Replaces all choices by those of a booked appointment, to change it. */
export const editAppointment = createAction<Appointment>('EDIT_APPOINTMENT');
export const clearAppointmentData = createAction('CLEAR_APPOINTMENT_DATA');
export const bookingUnanswered = createAction<AppointmentBookingPayload | undefined>('BOOKING_UNANSWERED');

const initial: AppointmentState = { baseUrl: '', appointment: {} };

export const AppointmentReducer = addSlice(
  'AppointmentReducer',
  initial,
  (cases) =>
    cases
      .addCase(setEnv, () => initial)
      // The booking goes on after a sign-in, but a customer must not see the details that another customer has typed.
      .addCase(loginSuccess, (state, { payload: { id } }) => {
        const { customerId = id } = state.appointment.customerData ?? {};
        if (customerId !== id) delete state.appointment.customerData;
        const { user } = state.unanswered ?? {};
        if (user && user !== `${id}`) delete state.unanswered;
      })
      .addCase(updateBaseUrl, (state, { payload }) => void (state.baseUrl = payload))
      // A time belongs to the activity and the store for which it was offered.
      .addCase(updateAppointmentType, ({ appointment }, { payload }) => {
        const { selectedProgram, selectedCategory } = appointment.appointmentType ?? {};
        const isSame =
          selectedProgram?.id === payload.selectedProgram.id &&
          selectedCategory?.id === payload.selectedCategory.id;
        if (!isSame) delete appointment.saveDateTime;
        const { appointmentType: before, customerData: typed } = appointment;
        // The list of companions changes only with their number. Otherwise it stays as it is, because the shopper may have
        // added or removed some on the page for the details.
        if (typed && before && companionCount(before) !== companionCount(payload))
          typed.companionDetails = companionEntries(companionCount(payload), typed.companionDetails);
        appointment.appointmentType = payload;
      })
      .addCase(updateSelectedStore, ({ appointment }, { payload }) => {
        const isSame = appointment.storeDetails?.locationExternalId === payload?.locationExternalId;
        if (!isSame) delete appointment.saveDateTime;
        appointment.storeDetails = payload;
      })
      .addCase(saveSlectedDatTime, ({ appointment }, { payload }) => {
        appointment.saveDateTime = payload;
      })
      .addCase(updateCustomerDetails, ({ appointment }, { payload }) => {
        appointment.customerData = payload;
      })
      .addCase(editAppointment, ({ baseUrl }, { payload }) => ({ baseUrl, appointment: payload }))
      .addCase(clearAppointmentData, ({ baseUrl }) => ({ baseUrl, appointment: {} }))
      .addCase(bookingUnanswered, (state, { payload }) => void (state.unanswered = payload)),
  { outlivesSession: true },
);

export const getAppointment = AppointmentReducer(({ appointment }) => appointment);
