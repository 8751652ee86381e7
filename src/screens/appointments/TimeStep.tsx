import { Loaded } from 'brisalde/components/Loaded';
import { ScrollRow } from 'brisalde/components/ScrollRow';
import { useLoad } from 'brisalde/components/useLoad';
import type { Appointment } from 'brisalde/domain/appointments/booking';
import type { AppointmentRecord, AppointmentTimeSlot } from 'brisalde/domain/appointments/records';
import { bookableDays, dayAndTimeOf, isSameTime } from 'brisalde/domain/appointments/times';
import { t } from 'brisalde/i18n';
import { IS_BROWSER } from 'brisalde/platform/device';
import { scrolledBy } from 'brisalde/platform/direction';
import { MAX_FONT_SCALE } from 'brisalde/platform/phoneSize';
import { Pressable } from 'brisalde/platform/Pressable';
import { AnalyticsTracker } from 'brisalde/services/analytics/tracker';
import { dateText } from 'brisalde/services/appointments/dates';
import { findTimeSlots } from 'brisalde/services/appointments/service';
import { getAppointment, saveSlectedDatTime } from 'brisalde/state/appointments';
import { useAppDispatch, useAppSelector } from 'brisalde/state/hooks';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { ofHeight, ofWidth, PAGE_WIDTH } from 'brisalde/theme/sizes';
import { BodyText_12, BodyText_13 } from 'brisalde/theme/text';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Calendar } from './Calendar';
import { Koryouhavechosen } from './Koryouhavechosen';
import type { StepProps } from './step';
import { Heading, StepPage } from './StepPage';

interface SlotsProps {
  data: AppointmentTimeSlot[];
  chosen?: AppointmentTimeSlot;
  onPress: (slot: AppointmentTimeSlot) => void;
}

function KorAvailableSlot({ data, chosen, onPress }: SlotsProps) {
  const row = useRef<ScrollView>(null);
  const width = SLOT * Math.min(useWindowDimensions().fontScale, MAX_FONT_SCALE);
  const reach = Math.max(data.length * (width + GAP) - GAP - PAGE_WIDTH, 0);
  function showChosen() {
    const distance = Math.min(data.findIndex((slot) => slot === chosen) * (width + GAP), reach);
    if (distance > 0) row.current?.scrollTo({ x: scrolledBy(distance, reach), animated: false });
  }
  return (
    <ScrollRow
      ref={row}
      showsHorizontalScrollIndicator={IS_BROWSER} // A mouse can't move the row without it.
      role="radiogroup"
      aria-label={t('available_slots')}
      onLayout={showChosen}
      contentContainerStyle={styles.slots}
    >
      {data.map((slot) => {
        const isChosen = slot === chosen;
        return (
          <Pressable
            key={slot.appointmentSlotTime}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onPress(slot)}
            style={[styles.slot, { width }, isChosen && styles.chosen]}
          >
            <BodyText_12
              testID="brsd_koravailableslot_appointmentslottime_text"
              numberOfLines={1}
              style={[styles.time, isChosen && styles.chosenTime]}
            >
              {dateText(slot.appointmentSlotTime, 'hh:mm A')}
            </BodyText_12>
          </Pressable>
        );
      })}
    </ScrollRow>
  );
}

/**
 * The time slot that the edited appointment has already, if the day, the store and the activity are still the same. The
 * service doesn't offer it, since it is taken.
 */
function bookedSlotsOn(
  { appointmentType, storeDetails }: Appointment,
  day: string,
  edited?: AppointmentRecord,
): AppointmentTimeSlot[] {
  const hasSameChoices =
    edited?.activityExternalId === appointmentType?.selectedCategory.id &&
    edited?.locationExternalId === storeDetails?.locationExternalId &&
    dayAndTimeOf(edited?.appointmentStartDate)?.day === day;
  if (!edited || !hasSameChoices) return [];
  return [{ appointmentSlotTime: edited.appointmentStartDate, lengthinMin: edited.appointmentDurationMin }];
}

/** The shopper chooses a day and a time that the store offers for the activity. */
export default function TimeStep({ next, open, edited }: StepProps) {
  const dispatch = useAppDispatch();
  const appointment = useAppSelector(getAppointment);
  const { saveDateTime: saved } = appointment;
  const [{ first, last }] = useState(() => bookableDays(new Date()));
  const [selectedDate, selectDate] = useState(saved?.savedate);
  const [picked, pick] = useState(saved?.savetime);

  const day = selectedDate ?? first;
  const load = useLoad(async () => ({ day, slots: await findTimeSlots(day, appointment) }));
  // Undefined until the slots of the selected day have loaded: those of another day can't be chosen.
  const offered = load.content?.day === day ? load.content.slots : undefined;
  const booked = bookedSlotsOn(appointment, day, edited);
  const isBooked = (slot: AppointmentTimeSlot) =>
    booked.some(({ appointmentSlotTime }) => isSameTime(appointmentSlotTime, slot.appointmentSlotTime));
  const slots = offered && [...offered.filter((slot) => !isBooked(slot)), ...booked];
  const chosen = slots?.find(
    ({ appointmentSlotTime }) => picked && isSameTime(appointmentSlotTime, picked.appointmentSlotTime),
  );

  function proceed() {
    if (!chosen) return;
    if (!edited) AnalyticsTracker.trackAppointmentProcess('Pick a Time Slot', 'Appointment');
    dispatch(saveSlectedDatTime({ savedate: day, savetime: chosen }));
    next();
  }

  return (
    <StepPage
      button={{
        text: t('continue_button'),
        testID: 'EnglishLanguageButton',
        isActive: !!chosen,
        disable: !chosen,
        onPress: proceed,
      }}
    >
      <Heading text={t('select_data')} />
      <BodyText_13 style={styles.text}>
        {t('First_Appointment')} {dateText(first, 'dddd DD MMMM')}
      </BodyText_13>
      <Calendar
        selectedDate={selectedDate}
        first={first}
        last={last}
        onDateChange={(chosenDay) => {
          selectDate(chosenDay);
          load.load();
        }}
      />
      <Heading text={t('available_slots')} />
      <Loaded
        {...load}
        content={slots}
        empty={
          <BodyText_13 style={styles.text}>
            {t('time_slot_error1')}
            {'\n'}
            {t('time_slot_error2')}
          </BodyText_13>
        }
      >
        {(all) => <KorAvailableSlot data={all} chosen={chosen} onPress={pick} />}
      </Loaded>
      <Koryouhavechosen
        label={t('you_have_chosen')}
        appointment={{ ...appointment, saveDateTime: undefined }}
        onEdit={open}
        isTypeFixed={!!edited}
      />
    </StepPage>
  );
}

const SLOT = ofWidth(20);
const GAP = ofWidth(2);

const styles = StyleSheet.create({
  text: { color: theme.subheader },
  slots: { gap: GAP },
  slot: {
    paddingVertical: ofHeight(1.2),
    borderWidth: 1,
    borderColor: theme.btn_border,
    borderRadius: 4,
    backgroundColor: theme.white,
  },
  chosen: { backgroundColor: theme.btn_bg },
  time: { textAlign: 'center', color: theme.primary },
  chosenTime: { color: theme.btn_text },
});
