import { t } from 'brisalde/i18n';
import { useNavigation, useParams } from 'brisalde/navigation';
import { showAlert } from 'brisalde/platform/dialogs';
import { customerId } from 'brisalde/services/appointments/service';
import { useState } from 'react';

/** The pages to which the shopper returns, by the `fromPage` of the booking. For any other value the booking just closes. */
const RETURN_PAGES: Partial<Record<string, 'Discover' | 'Myaccount' | 'MyAppointments'>> = {
  Discover: 'Discover',
  MyMirel: 'Myaccount',
  MyAppointments: 'MyAppointments',
};

/** How the shopper leaves the booking of an appointment. */
export function useBookingExit() {
  const navigation = useNavigation();
  const { editedData: edited, fromPage = '' } = useParams<'BookAnAppoinment'>();
  const [owner] = useState(customerId);
  /** Another customer has signed in since the booking was opened. */
  const hasOtherOwner = () => customerId() !== owner;

  function leave() {
    const opener = edited ? 'Myaccount' : RETURN_PAGES[fromPage];
    if (edited && !hasOtherOwner()) navigation.navigate('MyAppointments', { fromBookAnMyAppointment: true });
    else if (opener) navigation.navigate(opener);
    else navigation.goBack();
  }

  const confirmLeaving = (title: string, message: string) =>
    showAlert(
      title,
      message,
      [
        { text: t('ok'), onPress: leave },
        { text: t('cancel'), style: 'cancel' },
      ],
      { cancelable: false },
    );

  return { leave, confirmLeaving, hasOtherOwner };
}
