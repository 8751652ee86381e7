import type { HttpBindings } from '@hono/node-server';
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
  /** A regular expression for path and query. */
  path: string;
  method?: string;
  /** A regular expression for the request body, such as the name of one campaign or the SKU of one product. */
  sent?: string;
  /** 0 breaks the connection instead of sending a response. */
  status?: number;
  /** Milliseconds to wait before the request is processed or refused. */
  delay?: number;
  body?: unknown;
  /** The number of requests that the fault still applies to; undefined for no limit. */
  times?: number;
  /** Whether the request is processed first, so that only its response is lost. */
  isLate?: boolean;
}

/** The sandbox's mutable state. */
export const createWorld = () => ({
  startedAt: new Date(),
  requests: [] as RequestRecord[],
  /** How requests differed from what the shop expects, and which secrets were sent to outside services. */
  differences: [] as string[],
  events: [] as { service: string; name: string; data: unknown }[],
  faults: [] as Fault[],
  /** The state of each module, by the function that creates it. */
  memories: new Map<unknown, unknown>(),
});

export type World = ReturnType<typeof createWorld>;
export interface SandboxEnv {
  /** Missing in tests that call the sandbox without a network connection. */
  Bindings: Partial<HttpBindings>;
  Variables: { world: World; record: RequestRecord };
}
export type RequestContext = Context<SandboxEnv>;

/** Makes a function that returns a module's state. `begin` creates it on the first call, and again after a reset. */
export const remember =
  <State>(begin: (c: RequestContext) => State) =>
  (c: RequestContext) => {
    const { memories } = c.var.world;
    if (!memories.has(begin)) memories.set(begin, begin(c));
    return memories.get(begin) as State;
  };
