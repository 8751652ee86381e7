import { Icon } from 'brisalde/components/Icon';
import type { Appointment, BookingStep } from 'brisalde/domain/appointments/booking';
import { t } from 'brisalde/i18n';
import { Pressable } from 'brisalde/platform/Pressable';
import { dateText } from 'brisalde/services/appointments/dates';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { ofHeight, ofWidth } from 'brisalde/theme/sizes';
import { BodyText_10, BodyText_13 } from 'brisalde/theme/text';
import { StyleSheet, View } from 'react-native';
import editIcon from '../../../library/assets/images/edit_chosen/group-9.png';
import storeIcon from '../../../library/assets/images/find-a-stores/ic-mirel-stores.png';
import timeIcon from '../../../library/assets/images/datetime/time.png';
import { iconOf } from './programIcons';
import { Heading } from './StepPage';

interface RowProps {
  icon?: number;
  name: string;
  detail?: string;
  onEdit?: () => void;
}

const Row = ({ icon, name, detail, onEdit }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.icon}>{icon && <Icon source={icon} style={styles.icon} />}</View>
    <View style={styles.texts}>
      <BodyText_13 style={styles.name}>{name}</BodyText_13>
      <BodyText_10 style={styles.detail}>{detail}</BodyText_10>
    </View>
    {onEdit && (
      <Pressable role="button" aria-label={`${t('address_book_edit')} ${name}`} hitSlop={12} onPress={onEdit}>
        <Icon source={editIcon} style={styles.edit} />
      </Pressable>
    )}
  </View>
);

interface Props {
  label?: string;
  appointment: Appointment;
  /** Opens the step where something was chosen. Without it nothing can be changed. */
  onEdit?: (step: BookingStep) => void;
  /** The activity of a booked appointment can't be changed. */
  isTypeFixed?: boolean;
}

/** What the shopper has chosen so far: the activity, the store and the time. */
export function Koryouhavechosen({ label, appointment, onEdit, isTypeFixed }: Props) {
  const { appointmentType: type, storeDetails: store, saveDateTime: time } = appointment;
  const editor = (step: BookingStep) => onEdit && (() => onEdit(step));
  return (
    <View style={styles.rows}>
      {label && <Heading text={label} />}
      {type && (
        <Row
          icon={iconOf(type.selectedProgram.name)}
          name={type.selectedProgram.name}
          detail={type.selectedCategory.name}
          onEdit={isTypeFixed ? undefined : editor('type')}
        />
      )}
      {store && (
        <Row icon={storeIcon} name={store.name} detail={store.address.address1} onEdit={editor('store')} />
      )}
      {time && (
        <Row
          icon={timeIcon}
          name={dateText(time.savedate, 'dddd Do MMMM YYYY')}
          detail={dateText(time.savetime.appointmentSlotTime, 'h:mm A')}
          onEdit={editor('time')}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: ofHeight(1) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ofWidth(3),
    padding: ofWidth(3),
    backgroundColor: theme.chosenbj,
  },
  icon: { width: ofWidth(9.5), height: ofWidth(9.5) },
  texts: { flex: 1, gap: 2 },
  name: { color: theme.text1 },
  detail: { color: theme.text3 },
  edit: { width: ofWidth(5), height: ofWidth(5) },
});
