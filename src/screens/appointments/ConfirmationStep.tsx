import { t } from 'brisalde/i18n';
import { useNavigation } from 'brisalde/navigation';
import { Pressable } from 'brisalde/platform/Pressable';
import { AnalyticsTracker } from 'brisalde/services/analytics/tracker';
import { getAppointment } from 'brisalde/state/appointments';
import { useAppSelector } from 'brisalde/state/hooks';
import { isGuestUser } from 'brisalde/state/login';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { BodyText_12, BodyText_13B } from 'brisalde/theme/text';
import { StyleSheet } from 'react-native';
import { AddToCalendarButton } from './AddToCalendarButton';
import { KorCustomerDetails } from './KorCustomerDetails';
import { Koryouhavechosen } from './Koryouhavechosen';
import { Heading, StepPage } from './StepPage';

const reportLeaving = () => AnalyticsTracker.trackAppointmentProcess('Confirmation', 'Appointment');

function ToAppointments() {
  const navigation = useNavigation();
  function open() {
    reportLeaving();
    navigation.navigate('MyAppointments', { fromBookAnMyAppointment: true });
  }
  return (
    <Pressable role="link" hitSlop={12} onPress={open} style={styles.link}>
      <BodyText_13B style={styles.linkText}>{t('View_My_Appointments')}</BodyText_13B>
    </Pressable>
  );
}

/** Shows the booked appointment. */
export default function ConfirmationStep() {
  const navigation = useNavigation();
  const appointment = useAppSelector(getAppointment);
  const isGuest = useAppSelector(isGuestUser);
  const { appointmentType, saveDateTime, customerData } = appointment;
  function continueShopping() {
    reportLeaving();
    navigation.navigate('Discover');
  }
  return (
    <StepPage
      button={{
        testID: 'brand_sign_in_button',
        text: t('continue_shopping'),
        onPress: continueShopping,
        children: !isGuest && <ToAppointments />,
      }}
    >
      <Heading text={t('appointmentBooking_Done')} />
      <BodyText_12 style={styles.note}>{t('Booking_Confirmation').trim()}</BodyText_12>
      {appointmentType && saveDateTime && (
        <AddToCalendarButton
          title={appointmentType.selectedCategory.name}
          time={saveDateTime.savetime.appointmentSlotTime}
        />
      )}
      <Koryouhavechosen appointment={appointment} />
      {customerData && <KorCustomerDetails label={t('Customer_details')} customer={customerData} />}
    </StepPage>
  );
}

const styles = StyleSheet.create({
  note: { color: theme.subheader },
  link: { alignSelf: 'center', marginTop: 16 },
  linkText: { color: theme.primary, textDecorationLine: 'underline' },
});
