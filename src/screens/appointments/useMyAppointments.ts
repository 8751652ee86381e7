import { useAction } from 'brisalde/components/useAction';
import { useLoad } from 'brisalde/components/useLoad';
import { choicesOf, type BookedAppointment } from 'brisalde/domain/appointments/booked';
import type { BookingStep } from 'brisalde/domain/appointments/booking';
import { t } from 'brisalde/i18n';
import { useNavigation, useParams } from 'brisalde/navigation';
import { showAlert } from 'brisalde/platform/dialogs';
import { showToast } from 'brisalde/platform/toast';
import { findBookedAppointments, withDetailsForChange } from 'brisalde/services/appointments/booked';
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
  const { isRunning, run } = useAction();
  /** After a change the screen is covered until the appointments have loaded again. */
  const [isOutdated, setOutdated] = useState(false);
  if (isOutdated && !page.isLoading) setOutdated(false);

  function loadAgain() {
    page.load();
    setOutdated(true);
  }

  // When the shopper returns from the booking, the route has new parameters: the appointments may have changed.
  const params = useParams<'MyAppointments'>();
  const [shownWith, setShownWith] = useState(params);
  if (params !== shownWith) {
    setShownWith(params);
    loadAgain();
  }

  function askToCancel({ confirmationNumber, activityName }: BookedAppointment) {
    const cancel = () => void run(() => cancelAppointment(confirmationNumber).finally(loadAgain));
    showAlert(
      'Cancel',
      `Are you sure you want to cancel  appointment for ${activityName}?`,
      [{ text: 'Yes', onPress: cancel }, { text: 'No' }],
      { cancelable: false },
    );
  }

  /** Opens the booking at one of its steps, with the choices of this appointment. */
  const change = (appointment: BookedAppointment, step: BookingStep) =>
    run(async () => {
      const { companions, location } = await withDetailsForChange(appointment);
      if (!companions || !location) return showAlert('', t('something_went_wrong')); // A sheet covers toasts.
      setEdited(undefined);
      const editedData = { ...appointment, companions, location };
      dispatch(editAppointment(choicesOf(editedData)));
      navigation.navigate('BookAnAppoinment', { editedData, navigateTo: step });
    });

  return {
    page,
    isBusy: isRunning || isOutdated,
    edited,
    edit: setEdited,
    closeEdit: () => setEdited(undefined),
    change,
    askToCancel,
    book: () => navigation.navigate('BookAnAppoinment', { fromPage: 'MyAppointments' }),
  };
}
