import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Button, Modal, Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { dayOf } from '../domain/appointments/times';
import { IS_ANDROID } from './device';

export interface DayInputProps {
  /** "1990-03-05"; empty until a day is chosen. */
  day: string;
  onChange: (day: string) => void;
  'aria-label': string;
  language: string;
  confirmText: string;
  cancelText: string;
  testID?: string;
}

/** Converts a day to a date in the phone's time zone, which the pickers use. An empty day becomes today. */
function dateOf(day: string) {
  const [year, month, date] = day.split('-').map(Number);
  return day ? new Date(year, month - 1, date) : new Date();
}

/** The phone's own date picker, for days up to today. A transparent button, which covers the parent view, opens it. */
export function DayInput({
  day,
  onChange,
  language,
  confirmText,
  cancelText,
  testID,
  'aria-label': label,
}: DayInputProps) {
  const [pickerDate, setPickerDate] = useState<Date>();
  const close = () => setPickerDate(undefined);

  function open() {
    if (!IS_ANDROID) return setPickerDate(dateOf(day));
    DateTimePickerAndroid.open({
      value: dateOf(day),
      maximumDate: new Date(),
      positiveButton: { label: confirmText },
      negativeButton: { label: cancelText },
      onValueChange: (_, date) => onChange(dayOf(date)),
    });
  }

  return (
    <>
      <Pressable
        testID={testID}
        role="button"
        aria-label={`${label} ${day}`}
        onPress={open}
        style={StyleSheet.absoluteFill}
      />
      {pickerDate && (
        <Modal transparent animationType="slide" onRequestClose={close}>
          <Pressable onPress={close} style={styles.beside} />
          <SafeAreaView edges={['bottom']} style={styles.picker}>
            <View style={styles.buttons}>
              <Button title={cancelText} onPress={close} />
              <Button
                title={confirmText}
                onPress={() => {
                  close();
                  onChange(dayOf(pickerDate));
                }}
              />
            </View>
            <DateTimePicker
              mode="date"
              display="spinner"
              locale={language}
              themeVariant="light"
              value={pickerDate}
              maximumDate={new Date()}
              onValueChange={(_, date) => setPickerDate(date)}
            />
          </SafeAreaView>
        </Modal>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  beside: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  picker: { backgroundColor: '#ffffff' },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', padding: 8 },
});
