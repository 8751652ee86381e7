import { createEventInCalendarAsync, requestCalendarPermissionsAsync } from 'expo-calendar/legacy';
import { Platform } from 'react-native';
import { IS_IOS } from './device';

export interface CalendarEvent {
  title: string;
  start: Date;
  end: Date;
  notes: string;
}

/** Since this version of iOS the editor needs no permission. */
const IOS_17 = 17;

/**
 * Opens the editor of the phone's calendar with a new event. Returns whether the shopper has saved it, which Android
 * doesn't report. Fails without access to a calendar.
 */
export async function editNewEvent({ title, start, end, notes }: CalendarEvent) {
  if (IS_IOS && Number.parseInt(`${Platform.Version}`) < IOS_17) await requestCalendarPermissionsAsync();
  const { action } = await createEventInCalendarAsync({ title, startDate: start, endDate: end, notes });
  return action === 'saved';
}
