import { ask } from './wire';

export const realtimeDatabase = {
  /** Replaces the record at the path. */
  set: (path: string, record: unknown) => ask('realtimeDatabase', 'set', { path, record }),
};
