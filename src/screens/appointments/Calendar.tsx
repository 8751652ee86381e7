import { addMonths, firstDayOfMonth, weeksOf } from 'brisalde/domain/appointments/times';
import { localDigits, t, type TextKey } from 'brisalde/i18n';
import { isRTL } from 'brisalde/platform/direction';
import { Pressable } from 'brisalde/platform/Pressable';
import { dateText } from 'brisalde/services/appointments/dates';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { ofHeight, ofWidth } from 'brisalde/theme/sizes';
import { BodyText_10, BodyText_12, BodyText_14B } from 'brisalde/theme/text';
import { useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';

const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
] as const satisfies TextKey[];
const WEEKDAYS = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'] as const satisfies TextKey[];

const monthName = (month: string) => t(MONTHS[Number(month.slice(5, 7)) - 1]);

/** The least horizontal distance, in pixels, of a swipe that changes the month. */
const SWIPE = 40;

interface Props {
  /** The marked day, such as "2026-01-05". */
  selectedDate?: string;
  /** The first and the last day that can be chosen. */
  first: string;
  last: string;
  onDateChange: (day: string) => void;
}

/** A month, whose days can be chosen. */
export function Calendar({ selectedDate, first, last, onDateChange }: Props) {
  const [month, setMonth] = useState(
    firstDayOfMonth(selectedDate && selectedDate > first ? selectedDate : first),
  );
  const canShow = (wanted: string) => wanted >= firstDayOfMonth(first) && wanted <= last;

  function turn(months: 1 | -1) {
    const wanted = addMonths(month, months);
    if (canShow(wanted)) setMonth(wanted);
  }

  const swipe = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) =>
      Math.abs(dx) > SWIPE / 2 && Math.abs(dx) > 2 * Math.abs(dy),
    onPanResponderRelease: (_, { dx }) => {
      if (Math.abs(dx) > SWIPE) turn(dx < 0 === isRTL ? -1 : 1);
    },
  });

  const neighbour = (months: 1 | -1) => {
    const wanted = addMonths(month, months);
    return (
      <Pressable
        role="button"
        testID={`brsd_calendar_${months > 0 ? 'next' : 'previous'}`}
        disabled={!canShow(wanted)}
        hitSlop={8}
        onPress={() => turn(months)}
        style={[styles.neighbour, !canShow(wanted) && styles.hidden]}
      >
        <BodyText_12 numberOfLines={1} style={[styles.quiet, months > 0 && styles.atEnd]}>
          {monthName(wanted)}
        </BodyText_12>
      </Pressable>
    );
  };

  return (
    <View testID="brsd_calendar" {...swipe.panHandlers} style={styles.calendar}>
      <View style={styles.row}>
        {neighbour(-1)}
        <BodyText_14B role="heading" style={styles.title}>
          {`${monthName(month)} ${localDigits(month.slice(0, 4))}`}
        </BodyText_14B>
        {neighbour(1)}
      </View>
      <View style={styles.row}>
        {WEEKDAYS.map((name) => (
          <BodyText_10 key={name} isBold numberOfLines={1} style={[styles.cell, styles.quiet]}>
            {t(name)}
          </BodyText_10>
        ))}
      </View>
      {weeksOf(month).map((week) => (
        <View key={week[0]} style={styles.row}>
          {week.map((day) => {
            const isMarked = day === selectedDate;
            const isOffered = day >= first && day <= last;
            return (
              <Pressable
                key={day}
                testID={`brsd_calendar_${day}`}
                role="button"
                aria-label={dateText(day, 'dddd D MMMM YYYY')}
                aria-pressed={isMarked}
                disabled={!isOffered}
                onPress={() => onDateChange(day)}
                style={styles.day}
              >
                <View style={[styles.mark, isMarked && styles.marked]}>
                  <BodyText_14B
                    style={[
                      styles.number,
                      firstDayOfMonth(day) !== month && styles.quiet,
                      !isOffered && styles.unavailable,
                      isMarked && styles.markedNumber,
                    ]}
                  >
                    {localDigits(Number(day.slice(8)))}
                  </BodyText_14B>
                </View>
              </Pressable>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const MARK = ofWidth(9);

const styles = StyleSheet.create({
  calendar: { gap: ofHeight(0.5), padding: ofWidth(3), backgroundColor: theme.calender_bg },
  row: { flexDirection: 'row', alignItems: 'center' },
  neighbour: { flex: 1, paddingVertical: ofHeight(1) },
  hidden: { opacity: 0 },
  quiet: { color: theme.light_gray },
  atEnd: { alignSelf: 'flex-end' },
  title: { flex: 2, textAlign: 'center', color: theme.primary },
  cell: { flex: 1, textAlign: 'center' },
  day: { flex: 1, alignItems: 'center' },
  mark: { width: MARK, height: MARK, alignItems: 'center', justifyContent: 'center', borderRadius: MARK / 2 },
  marked: { backgroundColor: theme.activeIcon },
  number: { color: theme.primary },
  unavailable: { color: theme.btn_disabled },
  markedNumber: { color: theme.white },
});
