import { messageOf, statusOf } from 'brisalde/api/call';
import {
  CUSTOMER_STEPS,
  GUEST_STEPS,
  missingStep,
  type BookingStep,
} from 'brisalde/domain/appointments/booking';
import { t } from 'brisalde/i18n';
import { appNavigation, useBackButton, useNavigation, useParams } from 'brisalde/navigation';
import { showAlert } from 'brisalde/platform/dialogs';
import { untilConfirmed } from 'brisalde/platform/unconfirmed';
import { bookAppointment, BookingUnanswered } from 'brisalde/services/appointments/changes';
import { replaceSignInPage } from 'brisalde/services/login/session';
import { clearAppointmentData, getAppointment } from 'brisalde/state/appointments';
import { useAppDispatch, useAppSelector } from 'brisalde/state/hooks';
import { hasUserToken, isGuestUser } from 'brisalde/state/login';
import { useEffect, useEffectEvent, useState } from 'react';
import type { StepProps } from './step';
import { useBookingExit } from './useBookingExit';
import { useBookingLogin } from './useBookingLogin';
import { useInactivity } from './useInactivity';

/**
 * The message when the booking of an appointment has failed. If it may have been booked all the same, a guest is told to look
 * for an e-mail. Customers can look among their appointments.
 */
function failureText(failure: unknown) {
  const isUnknown = failure instanceof BookingUnanswered && isGuestUser();
  return messageOf(failure) ?? t(isUnknown ? 'appointment_look_for_email' : 'something_went_wrong');
}

/** The wanted step, or an earlier one if something has to be chosen there first. */
function reachableStepOf(wanted: BookingStep) {
  const missing = missingStep(getAppointment());
  return missing && GUEST_STEPS.indexOf(wanted) > GUEST_STEPS.indexOf(missing) ? missing : wanted;
}

/** The steps of a booking, and how the shopper moves between them. */
export function useBooking() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const params = useParams<'BookAnAppoinment'>();
  const { editedData: edited, navigateTo: first = 'type' } = params;
  const { leave, confirmLeaving, hasOtherOwner } = useBookingExit();
  const isSignedIn = useAppSelector(hasUserToken);
  // A guest who signs in during the booking keeps the steps of a guest.
  const [ownSteps] = useState(() => (edited || isSignedIn ? CUSTOMER_STEPS : GUEST_STEPS));
  const [step, setStep] = useState(() => reachableStepOf(first));
  // The steps of a customer have no sign-in, but it is needed when their session has ended.
  const steps = step === 'login' ? GUEST_STEPS : ownSteps;
  const [isFullScreen, setFullScreen] = useState(false);
  const [isBooking, setBooking] = useState(false);
  const [isExpired, setExpired] = useState(false);
  const isBooked = step === 'confirmation';

  const login = useBookingLogin(() => {
    // An appointment can't be changed from another account.
    if (edited && hasOtherOwner()) return leave();
    const following = missingStep(getAppointment()) ?? 'details';
    // The shopper may have left the step before the response arrived.
    setStep((current) => (current === 'login' ? following : current));
  });

  function signIn() {
    login.openForm('signIn');
    if (!isBooked) setStep('login');
  }
  // Links that activate an account or reset its password open the booking with new parameters. It then shows the sign-in,
  // also if the booking was open already.
  const [handledParams, setHandledParams] = useState<typeof params>({});
  if (params !== handledParams) {
    setHandledParams(params);
    if (params.hasNewPassword) login.signIn.form.set({ password: '' });
    const isActivated = !!params.confirmation && params.confirmation !== handledParams.confirmation;
    if ((isActivated || params.hasNewPassword) && !isSignedIn) signIn();
  }

  const signInAgain = useEffectEvent(() => {
    appNavigation.navigate('BookAnAppoinment');
    signIn();
  });
  useEffect(() => (isBooked ? undefined : replaceSignInPage(() => signInAgain())), [isBooked]);

  useEffect(() => () => void dispatch(clearAppointmentData()), [dispatch]);
  useBackButton(() => {});

  function open(wanted: BookingStep) {
    setStep(reachableStepOf(wanted));
    setFullScreen(false);
  }

  function move(by: 1 | -1) {
    const index = steps.indexOf(step) + by;
    open(steps[steps[index] === 'login' && hasUserToken() ? index + by : index]);
  }

  function goBack() {
    if (step === 'type' && !getAppointment().appointmentType) return navigation.goBack();
    // The type of a booked appointment can't be changed.
    const isFirst = step === 'type' || (edited && [first, 'store', 'login'].includes(step));
    if (isFirst) confirmLeaving(t('go_back'), t('appointmentBooking_Cancel_Title2'));
    else move(-1);
  }

  async function book() {
    setBooking(true);
    try {
      await untilConfirmed(() => bookAppointment(edited));
      setStep('confirmation');
    } catch (failure) {
      // When the session of a customer has ended, the app shows an alert of its own.
      if (isGuestUser() || statusOf(failure) !== 401) showAlert('', failureText(failure));
    } finally {
      setBooking(false);
    }
  }

  function startAgain() {
    dispatch(clearAppointmentData());
    login.clear();
    setFullScreen(false);
    setStep('type');
    setExpired(false);
  }

  const touches = useInactivity(!isBooked && !isBooking && !isExpired, step, () => {
    setExpired(true);
    showAlert(
      t('session_expired'),
      t('appointment_session_message'),
      [{ text: t('continue_small'), onPress: startAgain }],
      { cancelable: false },
    );
  });

  const stepProps: StepProps = { next: () => move(1), open, edited, book, login, setFullScreen };
  return {
    steps,
    step,
    stepProps,
    isFullScreen,
    isBooking,
    isExpired,
    isBooked,
    touches,
    goBack,
    cancel: () => confirmLeaving(t('cancel'), t('appointmentBooking_Cancel_Title1')),
    /** Undefined where the breadcrumb can't be pressed. */
    returnTo: edited || isBooked ? undefined : open,
  };
}
