import { KorValidatedTextInput } from 'brisalde/components/forms/KorValidatedTextInput';
import { MobileField } from 'brisalde/components/forms/MobileField';
import { t } from 'brisalde/i18n';
import { getAppointment } from 'brisalde/state/appointments';
import { useAppSelector } from 'brisalde/state/hooks';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { BodyText_12 } from 'brisalde/theme/text';
import { StyleSheet } from 'react-native';
import { CompanionList } from './CompanionList';
import { DateOfBirthPicker } from './DateOfBirthPicker';
import { Koryouhavechosen } from './Koryouhavechosen';
import type { StepProps } from './step';
import { Heading, StepPage } from './StepPage';
import { useCustomerDetails } from './useCustomerDetails';

/** The details of the shopper who books the appointment, and of their companions. */
export default function DetailsStep({ book, open, edited }: StepProps) {
  const appointment = useAppSelector(getAppointment);
  const details = useCustomerDetails({ book, edited });
  const { form, mail } = details;
  return (
    <StepPage
      button={{ testID: 'brand_sign_in_button', text: t('book_an_appointment_caps'), ...form.button }}
    >
      <Heading text={t('appointment_booked_by')} />
      <BodyText_12 style={styles.note}>{t('customer_detail_description')}</BodyText_12>
      <KorValidatedTextInput
        testID="register_fullname"
        type="fullname"
        title={t('first_name')}
        mandatory
        {...form.field('fullName')}
      />
      <DateOfBirthPicker label={t('dob')} {...details.birthdayField('userDOB')} />
      <KorValidatedTextInput testID="register_email" type="email" title={t('email')} mandatory {...mail} />
      <MobileField
        title={t('my_details_mobile')}
        mandatory
        placeholder={t('entr_your_mobile_number')}
        {...form.field('mobile', { minErrorLength: 1 })}
      />
      <CompanionList {...details} />
      <Koryouhavechosen
        label={t('you_have_chosen')}
        appointment={appointment}
        onEdit={open}
        isTypeFixed={!!edited}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({ note: { color: theme.subheader } });
