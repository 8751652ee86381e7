import { t } from 'brisalde/i18n';
import { useNavigation } from 'brisalde/navigation';
import { getAppointment } from 'brisalde/state/appointments';
import { useAppSelector } from 'brisalde/state/hooks';
import { Koryouhavechosen } from './Koryouhavechosen';
import { Heading, StepPage } from './StepPage';

export default function ConfirmationStep() {
  const navigation = useNavigation();
  const appointment = useAppSelector(getAppointment);
  return (
    <StepPage
      button={{
        text: t('continue_shopping'),
        testID: 'brand_sign_in_button',
        onPress: () => navigation.navigate('Discover'),
      }}
    >
      <Heading text={t('appointmentBooking_Done')} />
      <Koryouhavechosen appointment={appointment} />
    </StepPage>
  );
}
