import type { Dispatch, Middleware, PayloadActionCreator, UnknownAction } from '@reduxjs/toolkit';
import { report } from '../platform/failures';
import { endsSession, endSession } from './session';

/** One run of a worker. */
export interface Task {
  /**
   * Aborts when a newer action supersedes the task, or the shopper's session ends. The worker then runs on, but its
   * dispatches and callbacks do nothing, and calls that got the signal are not sent.
   */
  signal: AbortSignal;
  dispatch: Dispatch<UnknownAction>;
}

export type Worker<Payload> = (payload: Payload, task: Task) => void | Promise<void>;

export interface Watcher {
  type: string;
  start(payload: unknown, dispatch: Dispatch<UnknownAction>): void;
}

export const pause = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

/** The payload with its callbacks. One that throws is a fault of its screen, not of the request. */
function heardWhile(signal: AbortSignal, payload: unknown) {
  if (typeof payload !== 'object' || !payload || Array.isArray(payload)) return payload;
  const listener =
    (callback: (...values: unknown[]) => unknown) =>
    (...values: unknown[]) => {
      if (signal.aborted) return;
      try {
        callback(...values);
      } catch (error) {
        report(error);
      }
    };
  const entries = Object.entries(payload).map(([name, value]) => [
    name,
    typeof value === 'function' ? listener(value) : value,
  ]);
  return Object.fromEntries(entries);
}

async function run<Payload>(worker: Worker<Payload>, payload: Payload, task: Task) {
  try {
    await worker(payload, task);
  } catch (error) {
    if (!task.signal.aborted) report(error);
  }
}

/** Those that no newer action has superseded. They end with the session. */
const tasks = new Set<AbortController>();

function endTasks() {
  for (const task of tasks) task.abort();
  tasks.clear();
}

/**
 * Each action starts the worker and supersedes the one before, which may have ended and still expect late answers. With
 * `per` only one for the same thing: the same line, the same product.
 */
export function latest<Payload>(
  action: PayloadActionCreator<Payload>,
  worker: Worker<Payload>,
  per: (payload: Payload) => unknown = () => undefined,
): Watcher {
  const newest = new Map<unknown, AbortController>();
  return {
    type: action.type,
    start(payload, dispatch) {
      const thing = per(payload as Payload);
      const before = newest.get(thing);
      before?.abort();
      if (before) tasks.delete(before);
      const own = new AbortController();
      const { signal } = own;
      newest.set(thing, own);
      tasks.add(own);
      const task: Task = { signal, dispatch: (step) => (signal.aborted ? step : dispatch(step)) };
      void run(worker, heardWhile(signal, payload) as Payload, task);
    },
  };
}

/** Each action starts a worker beside those still running, which also outlives the session. */
export function every<Payload>(action: PayloadActionCreator<Payload>, worker: Worker<Payload>): Watcher {
  const { signal } = new AbortController();
  return {
    type: action.type,
    start: (payload, dispatch) =>
      void run(worker, heardWhile(signal, payload) as Payload, { signal, dispatch }),
  };
}

export type Watchers = Record<string, Watcher>;

/** What runs, by the script that brought it. */
const running = new Map<string, Watchers>();
/** Actions for watchers that have not come yet; none once all have. */
let waiting: ((watchers: Watchers) => void)[] | undefined = [];

/**
 * Starts the watchers of some features, in place of those that the same script brought before: live reload brings
 * new ones. The last script's get what was dispatched meanwhile.
 */
export function startWorkflows(features: Watchers[], script = 'first', isLast = false) {
  const others = [...running].filter(([name]) => name !== script).map(([, watchers]) => watchers);
  const names = [...others, ...features].flatMap(Object.keys);
  const twice = names.find((name, place) => names.indexOf(name) !== place);
  if (twice) throw new Error(`Two workflows are named ${twice}`);
  const watchers: Watchers = Object.assign({}, ...features);
  running.set(script, watchers);
  if (!isLast) return;
  for (const start of waiting ?? []) start(watchers);
  waiting = undefined;
}

/** Hands each action, once the slices know it, to the watchers of its type. */
export const workflows: Middleware =
  ({ dispatch }) =>
  (next) =>
  (action) => {
    if (endsSession(action)) {
      endSession();
      endTasks();
    }
    const result = next(action);
    const { type, payload } = action as { type: string; payload?: unknown };
    const start = (watchers: Watchers) => {
      for (const watcher of Object.values(watchers)) {
        if (watcher.type === type) watcher.start(payload, dispatch);
      }
    };
    for (const watchers of [...running.values()]) start(watchers);
    waiting?.push(start);
    return result;
  };
