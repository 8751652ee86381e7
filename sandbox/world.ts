import type { Context } from 'hono';

export interface RequestRecord {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
  status?: number;
}

export interface Fault {
  /** A regular expression, looked for in path and query. */
  path: string;
  method?: string;
  status?: number;
  /** Milliseconds before the answer. */
  delay?: number;
  body?: unknown;
  /** How often it strikes; without it, always. */
  times?: number;
}

/** All that changes while the sandbox runs. */
export function createWorld() {
  return {
    requests: [] as RequestRecord[],
    events: [] as { service: string; name: string; data: unknown }[],
    faults: [] as Fault[],
  };
}

export type World = ReturnType<typeof createWorld>;
export interface Room {
  Variables: { world: World };
}
export type Visit = Context<Room>;
