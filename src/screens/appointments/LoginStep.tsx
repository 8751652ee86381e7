import { t } from 'brisalde/i18n';
import { getAppointment } from 'brisalde/state/appointments';
import { useAppSelector } from 'brisalde/state/hooks';
import { Koryouhavechosen } from './Koryouhavechosen';
import type { StepProps } from './step';
import { StepPage } from './StepPage';

export default function LoginStep({ next, open }: StepProps) {
  const appointment = useAppSelector(getAppointment);
  return (
    <StepPage button={{ text: t('continue_as_guest'), testID: 'continue_as_guest', onPress: next }}>
      <Koryouhavechosen label={t('you_have_chosen')} appointment={appointment} onEdit={open} />
    </StepPage>
  );
}
