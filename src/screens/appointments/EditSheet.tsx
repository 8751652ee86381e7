import { PrimaryButton } from 'brisalde/components/buttons/PrimaryButton';
import { Icon } from 'brisalde/components/Icon';
import { Sheet } from 'brisalde/components/Sheet';
import type { BookedAppointment } from 'brisalde/domain/appointments/booked';
import type { BookingStep } from 'brisalde/domain/appointments/booking';
import { t } from 'brisalde/i18n';
import { dateText } from 'brisalde/services/appointments/dates';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { GUTTER, ofHeight, ofWidth } from 'brisalde/theme/sizes';
import { BodyText_11, BodyText_13 } from 'brisalde/theme/text';
import { ScrollView, StyleSheet, View } from 'react-native';
import calendarIcon from '../../../library/assets/images/calander/calender.png';
import editIcon from '../../../library/assets/images/edit_chosen/group-9.png';
import { People, Programme, Store } from './AppointmentParts';

interface Props {
  appointment: BookedAppointment;
  /** Shows a spinner in the buttons while the booking opens. An iPhone needs that: it shows no loader beside a sheet. */
  isBusy: boolean;
  /** Opens the booking at this step. */
  onChange: (step: BookingStep) => void;
  onClose: () => void;
}

/** The shopper chooses what to change about a booked appointment. */
export function EditSheet({ appointment, isBusy, onChange, onClose }: Props) {
  const { appointmentStartDate: start, activityExternalId } = appointment;
  return (
    <Sheet isTall title={t('edit_appointment')} onClose={onClose}>
      <ScrollView contentContainerStyle={styles.page}>
        <Programme appointment={appointment} activity={activityExternalId} />
        <View style={styles.block}>
          <Store appointment={appointment} />
          <View style={styles.time}>
            <Icon source={calendarIcon} style={styles.icon} />
            <View>
              <BodyText_13 style={styles.date}>{dateText(start, 'dddd, DD MMMM YYYY')}</BodyText_13>
              <BodyText_11 style={styles.hour}>{dateText(start, 'hh:mm A')}</BodyText_11>
            </View>
          </View>
          <PrimaryButton
            icon={editIcon}
            text={t('edit_store_time')}
            isBusy={isBusy}
            onPress={() => onChange('store')}
          />
        </View>
        <View style={styles.block}>
          <People appointment={appointment} />
          <PrimaryButton
            icon={editIcon}
            text={t('edit_customer_details')}
            isBusy={isBusy}
            onPress={() => onChange('details')}
          />
        </View>
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  page: { gap: ofHeight(2.5), paddingHorizontal: GUTTER, paddingBottom: ofHeight(4) },
  block: {
    gap: ofHeight(2),
    paddingTop: ofHeight(2.5),
    borderTopWidth: 1,
    borderTopColor: theme.price_border,
  },
  time: { flexDirection: 'row', alignItems: 'center', gap: ofWidth(3) },
  icon: { width: ofWidth(11), height: ofWidth(11) },
  date: { color: theme.text1 },
  hour: { color: theme.text3 },
});
