import { ask } from './wire';

export const realtimeDatabase = {
  /** Replaces what stands at the path. */
  set: (path: string, record: unknown) => ask('realtimeDatabase', 'set', { path, record }),
};
