import { createEventInCalendarAsync, requestCalendarPermissionsAsync } from 'expo-calendar/legacy';
import { Platform } from 'react-native';
import { IS_IOS } from './device';

export interface CalendarEvent {
  title: string;
  start: Date;
  end: Date;
}

/** Since this version of iOS the editor needs no permission. */
const IOS_17 = 17;

/**
 * Opens the editor of the phone's calendar with a new event. Returns whether the shopper has saved it: always false on
 * Android, which doesn't report it. Without access to a calendar nothing is saved.
 */
export async function editNewEvent({ title, start, end }: CalendarEvent) {
  if (IS_IOS && Number.parseInt(`${Platform.Version}`) < IOS_17) await requestCalendarPermissionsAsync();
  return createEventInCalendarAsync({ title, startDate: start, endDate: end }).then(
    ({ action }) => action === 'saved',
    () => false,
  );
}
