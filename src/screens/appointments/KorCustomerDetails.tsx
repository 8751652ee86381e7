import { StyleSheet, View } from 'react-native';
import type { AppointmentCustomerData } from 'brisalde/domain/appointments/booking';
import { localDigits, t } from 'brisalde/i18n';
import { dateText } from 'brisalde/services/appointments/dates';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { ofHeight, ofWidth } from 'brisalde/theme/sizes';
import { BodyText_12, BodyText_13 } from 'brisalde/theme/text';

const birthdayOf = (day: string) => `${t('dob')} : ${dateText(day, 'DD MMMM YYYY')}`;

interface Props {
  label: string;
  customer: AppointmentCustomerData;
}

/** The shopper who has booked an appointment, and their companions. */
export const KorCustomerDetails = ({ label, customer }: Props) => (
  <View style={styles.block}>
    <BodyText_13 role="heading" style={styles.title}>
      {label}
    </BodyText_13>
    <View testID="brsd_korcustomerdetails_flatlist" style={styles.people}>
      <View>
        <BodyText_12 testID="brsd_korcustomerdetails_featuredesc_text" style={styles.name}>
          {`${t('Appoinment_Customer')} : ${customer.fullName}`}
        </BodyText_12>
        <BodyText_12 testID="brsd_korcustomerdetails_featuredob_text" style={styles.day}>
          {birthdayOf(customer.userDOB)}
        </BodyText_12>
      </View>
      {customer.companionDetails.map(({ fullName, dateOfBirth }, index) => (
        <View key={index}>
          <BodyText_12 testID="brsd_korcustomerdetails_appoinment_customer_text" style={styles.name}>
            {`${t('Appoinment_Customer')} ${localDigits(index + 1)} : ${fullName}`}
          </BodyText_12>
          <BodyText_12 style={styles.day}>{birthdayOf(dateOfBirth)}</BodyText_12>
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  block: { gap: ofHeight(1) },
  title: { color: theme.primary },
  people: { gap: ofHeight(1.2), padding: ofWidth(3), backgroundColor: theme.white },
  name: { color: theme.text1 },
  day: { color: theme.text3 },
});
