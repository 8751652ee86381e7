import { IS_IOS } from './device';
import { offerFile } from './download.web';
import type { CalendarEvent } from './calendar';
import { phoneText, showPhoneDialog } from './phoneSettings.web';

const stamp = (date: Date) => date.toISOString().replace(/[-:]|\.\d+/g, '');
const escaped = (text: string) => text.replace(/[\\;,]/g, '\\$&').replace(/\n/g, '\\n');

const fileOf = ({ title, start, end }: CalendarEvent) =>
  [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Mirel//Appointments//EN',
    'BEGIN:VEVENT',
    `UID:${stamp(start)}@mirel`,
    `DTSTAMP:${stamp(new Date())}`,
    `DTSTART:${stamp(start)}`,
    `DTEND:${stamp(end)}`,
    `SUMMARY:${escaped(title)}`,
    'END:VEVENT',
    'END:VCALENDAR',
    '',
  ].join('\r\n');

/** Simulates the editor with a dialog, which saves the event as a file for the computer's calendar. */
export async function editNewEvent(event: CalendarEvent) {
  const time = event.start.toLocaleString(phoneText('en', 'ar'), { dateStyle: 'full', timeStyle: 'short' });
  const isSaved = await showPhoneDialog(phoneText('New event', 'حدث جديد'), `${event.title}\n${time}`, [
    [phoneText('Cancel', 'إلغاء'), false, 'cancel'],
    [phoneText('Save', 'حفظ'), true],
  ]);
  if (isSaved) offerFile(new Blob([fileOf(event)], { type: 'text/calendar' }), 'appointment.ics');
  return isSaved && IS_IOS;
}
