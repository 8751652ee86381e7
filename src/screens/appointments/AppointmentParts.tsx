import { Icon } from 'brisalde/components/Icon';
import type { BookedAppointment } from 'brisalde/domain/appointments/booked';
import { i18n, localDigits, t } from 'brisalde/i18n';
import { Pressable } from 'brisalde/platform/Pressable';
import { dateText } from 'brisalde/services/appointments/dates';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { ofHeight, ofWidth } from 'brisalde/theme/sizes';
import { BodyText_11, BodyText_12, BodyText_13 } from 'brisalde/theme/text';
import { StyleSheet, View } from 'react-native';
import storeIcon from '../../../library/assets/images/find-a-stores/ic-mirel-stores.png';
import { iconOf } from './programIcons';

interface RowProps {
  icon?: number;
  name: string;
  detail?: string;
  testID?: string;
}

const Row = ({ icon, name, detail, testID }: RowProps) => (
  <View testID={testID} style={styles.row}>
    {icon && <Icon source={icon} style={styles.icon} />}
    <View style={styles.texts}>
      <BodyText_13 style={styles.name}>{name}</BodyText_13>
      <BodyText_11 style={styles.detail}>{detail}</BodyText_11>
    </View>
  </View>
);

interface PartProps {
  appointment: BookedAppointment;
}

export const Programme = ({ appointment, activity }: PartProps & { activity: string }) => (
  <Row icon={iconOf(appointment.programName)} name={appointment.programName} detail={activity} />
);

export const Store = ({ appointment: { location } }: PartProps) =>
  location?.firstName ? (
    <Row
      testID="brsd_myappointment_storedetailsview_component"
      icon={storeIcon}
      name={location.firstName}
      detail={location.companyAddress.address1}
    />
  ) : null;

interface PersonProps {
  /** The number of a companion. The shopper who has booked the appointment has none. */
  number?: string;
  name: string;
  birthday: string;
}

const Person = ({ number = '', name, birthday }: PersonProps) => (
  <View>
    <BodyText_12 testID="brsd_myappointment_customernametext_component" style={styles.name}>
      {`${`${t('Customer').trim()} ${localDigits(number)}`.trim()}: ${name}`}
    </BodyText_12>
    {!!birthday && (
      <BodyText_11 style={styles.detail}>
        {`${i18n.locale === 'ar' ? 'تاريخ الولادة' : 'Date of Birth'}: ${dateText(birthday, 'D MMMM YYYY')}`}
      </BodyText_11>
    )}
  </View>
);

/** Who has booked the appointment, and their companions. */
export const People = ({ appointment }: PartProps) => (
  <View style={styles.people}>
    <BodyText_13 style={styles.name}>{t('Customer_details')}</BodyText_13>
    <Person
      name={`${appointment.clientFirstname} ${appointment.clientLastname}`}
      birthday={appointment.clientBirthday}
    />
    {appointment.companions?.map(({ customer, firstName, lastName, dob }, index) => (
      <Person key={index} number={customer} name={`${firstName} ${lastName}`} birthday={dob} />
    ))}
  </View>
);

interface ActionProps {
  icon: number;
  label: string;
  onPress: () => void;
}

export const Action = ({ icon, label, onPress }: ActionProps) => (
  <Pressable role="button" hitSlop={10} onPress={onPress} style={styles.action}>
    <Icon source={icon} style={styles.actionIcon} />
    <BodyText_12 style={styles.name}>{label}</BodyText_12>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ofWidth(3) },
  icon: { width: ofWidth(11), height: ofWidth(11) },
  texts: { flex: 1, gap: 2 },
  name: { color: theme.text1 },
  detail: { color: theme.text3 },
  people: { gap: ofHeight(1) },
  action: { flexDirection: 'row', alignItems: 'center', gap: ofWidth(1) },
  actionIcon: { width: ofWidth(4.5), height: ofWidth(4.5) },
});
