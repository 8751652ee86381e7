import { useLoad } from 'brisalde/components/useLoad';
import { choicesOf, type BookedAppointment } from 'brisalde/domain/appointments/booked';
import type { BookingStep } from 'brisalde/domain/appointments/booking';
import { t } from 'brisalde/i18n';
import { useNavigation, useParams } from 'brisalde/navigation';
import { showAlert } from 'brisalde/platform/dialogs';
import { showToast } from 'brisalde/platform/toast';
import { showFailure } from 'brisalde/services/app/showFailure';
import { findBookedAppointments, withDetails } from 'brisalde/services/appointments/booked';
import { cancelAppointment } from 'brisalde/services/appointments/changes';
import { editAppointment } from 'brisalde/state/appointments';
import { useAppDispatch } from 'brisalde/state/hooks';
import { useState } from 'react';

export function useMyAppointments() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const page = useLoad(async () => {
    const appointments = await findBookedAppointments();
    if (appointments.some(({ companions }) => !companions)) showToast(t('something_went_wrong'));
    return appointments;
  });
  const [edited, setEdited] = useState<BookedAppointment>();
  /** While the screen is covered: a change is sent, or the list read again after it. */
  const [busy, setBusy] = useState<'sending' | 'loading'>();
  if (busy === 'loading' && !page.isLoading) setBusy(undefined);

  function loadAgain() {
    page.load();
    setBusy('loading');
  }

  // The booking leads back with new parameters.
  const params = useParams<'MyAppointments'>();
  const [shownWith, setShownWith] = useState(params);
  if (params !== shownWith) {
    setShownWith(params);
    loadAgain();
  }

  async function cancel({ confirmationNumber }: BookedAppointment) {
    setBusy('sending');
    await cancelAppointment(confirmationNumber).catch(showFailure);
    loadAgain();
  }

  const askToCancel = (appointment: BookedAppointment) =>
    showAlert(
      'Cancel',
      `Are you sure you want to cancel  appointment for ${appointment.activityName}?`,
      [{ text: 'Yes', onPress: () => void cancel(appointment) }, { text: 'No' }],
      { cancelable: false },
    );

  /** Opens the booking at one of its steps, with the choices of this appointment. */
  async function change(appointment: BookedAppointment, step: BookingStep) {
    setBusy('sending');
    const isWhole = appointment.companions && appointment.location;
    const { companions, location } = isWhole ? appointment : await withDetails(appointment);
    setBusy(undefined);
    if (!companions || !location) return showToast(t('something_went_wrong'));
    setEdited(undefined);
    dispatch(editAppointment(choicesOf({ ...appointment, companions, location })));
    navigation.navigate('BookAnAppoinment', { editedData: appointment, navigateTo: step });
  }

  return {
    page,
    isBusy: !!busy,
    edited,
    edit: setEdited,
    closeEdit: () => setEdited(undefined),
    change,
    askToCancel,
    book: () => navigation.navigate('BookAnAppoinment', { fromPage: 'MyAppointments' }),
  };
}
