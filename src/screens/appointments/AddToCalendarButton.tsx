import { StyleSheet } from 'react-native';
import calendarIcon from '../../../library/assets/images/calander/calender.png';
import { Icon } from 'brisalde/components/Icon';
import { momentOf } from 'brisalde/domain/appointments/times';
import { t } from 'brisalde/i18n';
import { editNewEvent } from 'brisalde/platform/calendar';
import { showAlert } from 'brisalde/platform/dialogs';
import { Pressable } from 'brisalde/platform/Pressable';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { ofWidth } from 'brisalde/theme/sizes';
import { BodyText_13 } from 'brisalde/theme/text';

/** The length of every calendar entry in milliseconds, however long the appointment takes. */
const ENTRY_DURATION = 30 * 60_000;

interface Props {
  /** The name of the activity. */
  title: string;
  /** The start, in the format of the appointment service. */
  time: string;
}

async function addToCalendar({ title, time }: Props) {
  const start = momentOf(time);
  const end = new Date(start.getTime() + ENTRY_DURATION);
  if (await editNewEvent({ title, start, end })) showAlert('Your Event Added to Calendar ');
}

export const AddToCalendarButton = (props: Props) => (
  <Pressable role="button" hitSlop={12} onPress={() => void addToCalendar(props)} style={styles.row}>
    <Icon testID="brsd_koraddtomycalendar_Calendar_image" source={calendarIcon} style={styles.icon} />
    <BodyText_13 style={styles.label}>{t('add_to_my_calendar')}</BodyText_13>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: ofWidth(2) },
  icon: { width: ofWidth(6), height: ofWidth(6) },
  label: { color: theme.primary },
});
