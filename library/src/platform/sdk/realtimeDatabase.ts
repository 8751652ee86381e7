import { sendRequest } from './wire';

export const realtimeDatabase = {
  /** Replaces the record at the path. */
  set: (path: string, record: unknown) => sendRequest('realtimeDatabase', 'set', { path, record }),
};
