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
  /** A regular expression too, looked for in what the request says: one campaign, one product. */
  sent?: string;
  status?: number;
  /** Milliseconds before the answer. */
  delay?: number;
  body?: unknown;
  /** How often it strikes; without it, always. */
  times?: number;
  /** It strikes when the work is done: only the answer is lost. */
  isLate?: boolean;
}

/** All that changes while the sandbox runs. */
export const createWorld = () => ({
  startedAt: new Date(),
  requests: [] as RequestRecord[],
  events: [] as { service: string; name: string; data: unknown }[],
  faults: [] as Fault[],
  /** What the rooms remember, by how it begins. */
  memories: new Map<unknown, unknown>(),
});

export type World = ReturnType<typeof createWorld>;
export interface Room {
  Variables: { world: World };
}
export type Visit = Context<Room>;

/** What a room remembers from visit to visit. It begins when somebody first asks for it. */
export const remember =
  <State>(begin: (c: Visit) => State) =>
  (c: Visit) => {
    const { memories } = c.var.world;
    if (!memories.has(begin)) memories.set(begin, begin(c));
    return memories.get(begin) as State;
  };
