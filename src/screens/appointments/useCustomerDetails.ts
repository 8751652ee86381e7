import { useForm } from 'brisalde/components/forms/useForm';
import { useLoad } from 'brisalde/components/useLoad';
import { companionName } from 'brisalde/domain/appointments/booked';
import {
  companionFields,
  companionNumbersIn,
  detailFaults,
  detailsIn,
  fieldsOf,
} from 'brisalde/domain/appointments/details';
import { isEmail } from 'brisalde/domain/validation';
import { t } from 'brisalde/i18n';
import { orElse } from 'brisalde/platform/failures';
import { AnalyticsTracker } from 'brisalde/services/analytics/tracker';
import { findBooker } from 'brisalde/services/appointments/booker';
import { hasAccount } from 'brisalde/services/login/emailAddresses';
import { getAppointment, updateCustomerDetails } from 'brisalde/state/appointments';
import { useAppDispatch, useAppSelector } from 'brisalde/state/hooks';
import { getCustomerId, isGuestUser } from 'brisalde/state/login';
import { getMarketConfig } from 'brisalde/state/market';
import { useEffect, useState } from 'react';
import type { StepProps } from './step';

const MOST_COMPANIONS = 10;

/** The details of the shopper and their companions. They are kept until the booking ends. */
export function useCustomerDetails({ book, edited }: Pick<StepProps, 'book' | 'edited'>) {
  const dispatch = useAppDispatch();
  const market = useAppSelector(getMarketConfig);
  const isGuest = useAppSelector(isGuestUser);
  const bookerDetails = useLoad(async () => (isGuest ? undefined : findBooker()));

  const [start] = useState(() => {
    const fields = fieldsOf(getAppointment());
    // For a customer, `storedValues` then fills in the e-mail address that the service or the account has.
    return isGuest ? fields : { ...fields, mail: '' };
  });
  const form = useForm({
    isSentByButton: true,
    start,
    storedValues: bookerDetails.content,
    check: (fields) => detailFaults(fields, market, edited?.companions?.map(companionName)),
    async send() {
      AnalyticsTracker.trackAppointmentProcess('Customer Details', 'Appointment');
      await book();
    },
  });
  const { values, set } = form;
  useEffect(() => {
    dispatch(updateCustomerDetails({ ...detailsIn(values), customerId: getCustomerId() }));
  }, [dispatch, values]);

  const [takenMail, setTakenMail] = useState<string>();
  async function checkMail() {
    const { mail } = values;
    if (isEmail(mail) && (await hasAccount(mail).catch(orElse(false)))) setTakenMail(mail);
  }
  const mail = form.field('mail', { onLeave: checkMail });
  const isTaken = !!mail.value && mail.value === takenMail;

  /** The props of a `DateOfBirthPicker`. */
  function birthdayField(name: 'userDOB' | `birthday${number}`) {
    const { value, onChangeText, error, ref } = form.field(name, { minErrorLength: 1 });
    return { date: value, onDateChange: onChangeText, error, ref };
  }

  const companions = companionNumbersIn(values);
  const addCompanion = () =>
    set(companionFields(Math.max(-1, ...companions) + 1, { fullName: '', dateOfBirth: '' }));
  return {
    form,
    mail: {
      ...mail,
      editable: isGuest || bookerDetails.hasFailed,
      // Shown as an error, but the form can still be sent.
      ...(isTaken && {
        isValid: false,
        error: t('the_email_address_email_is_not_valid', { email: mail.value }),
      }),
    },
    birthdayField,
    companions,
    addCompanion: companions.length < MOST_COMPANIONS ? addCompanion : undefined,
    removeCompanion: (number: number) => set(companionFields(number)),
  };
}
