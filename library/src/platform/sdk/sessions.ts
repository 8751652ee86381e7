import { json, needed, number, record } from '../../domain/read';
import { onAppState } from '../appState';
import { report } from '../failures';
import { storage } from '../storage';
import { customerData } from './customerData';

const ENTRY = 'session';
const stored = json(record({ start: needed(number), end: needed(number) }));

/**
 * Reports the beginning and the end of each session. A session ends when the shopper has left the app for `timeout`
 * seconds, which is reported when they come back. A restart of the app does not end it.
 */
export async function trackSessions(timeout: number) {
  let start = Date.now();
  let isOpen = true;
  const keep = () => storage.set(ENTRY, JSON.stringify({ start, end: Date.now() })).catch(report);

  async function comeBack() {
    const last = stored(await storage.get(ENTRY));
    if (last && Date.now() < last.end + timeout * 1000) {
      start = last.start;
      return;
    }
    if (last) customerData.trackEvent('session_end', { duration: (last.end - last.start) / 1000 });
    start = Date.now();
    customerData.trackEvent('session_start');
    await keep();
  }

  onAppState((state) => {
    isOpen = state === 'active';
    void (isOpen ? comeBack() : keep());
  });
  // The time is also stored every minute: the app gets no event before a crash nor, on phones, before it restarts itself.
  setInterval(() => isOpen && void keep(), 60_000);
  await comeBack();
}
