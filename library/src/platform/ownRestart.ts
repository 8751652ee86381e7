import { storage } from './storage';

const ENTRY = 'isOwnRestart';

/** Whether the app has restarted itself. */
export const isOwnRestart = storage.get(ENTRY).then((entry) => {
  if (entry) void storage.remove(ENTRY);
  return !!entry;
});

export const markOwnRestart = () => storage.set(ENTRY, 'true');
