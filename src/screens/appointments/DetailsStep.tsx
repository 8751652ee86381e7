import { t } from 'brisalde/i18n';
import { getAppointment } from 'brisalde/state/appointments';
import { useAppSelector } from 'brisalde/state/hooks';
import { Koryouhavechosen } from './Koryouhavechosen';
import type { StepProps } from './step';
import { StepPage } from './StepPage';

export default function DetailsStep({ open, edited, book }: StepProps) {
  const appointment = useAppSelector(getAppointment);
  return (
    <StepPage
      button={{
        text: t('book_an_appointment_caps'),
        testID: 'brand_sign_in_button',
        onPress: () => void book(),
      }}
    >
      <Koryouhavechosen
        label={t('you_have_chosen')}
        appointment={appointment}
        onEdit={open}
        isTypeFixed={!!edited}
      />
    </StepPage>
  );
}
