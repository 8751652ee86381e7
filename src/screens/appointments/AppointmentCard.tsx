import type { BookedAppointment } from 'brisalde/domain/appointments/booked';
import { t } from 'brisalde/i18n';
import { dateText } from 'brisalde/services/appointments/dates';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { GUTTER, ofHeight, ofWidth } from 'brisalde/theme/sizes';
import { BodyText_12, BodyText_13 } from 'brisalde/theme/text';
import { StyleSheet, View } from 'react-native';
import deleteIcon from '../../../library/assets/images/deleteIcon/deleteIcon.png';
import editIcon from '../../../library/assets/images/edit_chosen/group-9.png';
import { Action, People, Programme, Store } from './AppointmentParts';

interface Props {
  appointment: BookedAppointment;
  /** Every second card is white, so that neighbouring cards look different. */
  isWhite: boolean;
  onEdit: () => void;
  onCancel: () => void;
}

/** A booked appointment, on a line that leads from card to card. */
export function AppointmentCard({ appointment, isWhite, onEdit, onCancel }: Props) {
  const { appointmentStartDate: start } = appointment;
  const [date, time] = [dateText(start, 'dddd, DD MMMM YYYY'), dateText(start, 'hh:mm A')];
  return (
    <View role="group" aria-label={`${date} ${time}`} style={styles.card}>
      <View style={styles.head}>
        <BodyText_13 isBold isFitted role="heading" style={styles.date}>
          {date}
        </BodyText_13>
        <Action icon={editIcon} label={t('address_book_edit')} onPress={onEdit} />
        <Action icon={deleteIcon} label={t('cancel')} onPress={onCancel} />
      </View>
      {!!time && (
        <View>
          <View style={styles.dot} />
          <BodyText_12 style={styles.time}>{time}</BodyText_12>
        </View>
      )}
      <View style={[styles.details, isWhite && styles.white]}>
        <Programme appointment={appointment} activity={appointment.activityName} />
        <Store appointment={appointment} />
        <People appointment={appointment} />
      </View>
    </View>
  );
}

const ACCENT = '#b8237b';
const DOT = ofWidth(2.6);

const styles = StyleSheet.create({
  card: {
    gap: ofHeight(1),
    marginStart: GUTTER + DOT / 2,
    paddingStart: ofWidth(4),
    paddingEnd: GUTTER,
    paddingBottom: ofHeight(3),
    borderStartWidth: 1,
    borderStartColor: ACCENT,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: ofWidth(3) },
  date: { flex: 1, minWidth: 0, color: theme.primary },
  dot: {
    position: 'absolute',
    // In the middle of the line.
    start: -ofWidth(4) - DOT / 2 - 0.5,
    top: ofHeight(0.4),
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    backgroundColor: ACCENT,
  },
  time: { color: theme.subheader },
  details: { gap: ofHeight(1.5), padding: ofWidth(3) },
  white: { backgroundColor: theme.white },
});
