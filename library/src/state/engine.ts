import type { Dispatch, Middleware, PayloadActionCreator, UnknownAction } from '@reduxjs/toolkit';
import { report } from '../platform/failures';
import { abortSession, endsSession } from './session';

/** One run of a worker. */
export interface Task {
  /**
   * Aborts when a newer action supersedes the task, or the shopper's session ends. The worker then runs on, but its
   * dispatches and callbacks do nothing, and requests with this signal are not sent.
   */
  signal: AbortSignal;
  dispatch: Dispatch<UnknownAction>;
}

export type Worker<Payload> = (payload: Payload, task: Task) => void | Promise<void>;

export interface Watcher {
  type: string;
  start(payload: unknown, dispatch: Dispatch<UnknownAction>): void;
}

/**
 * Wraps the payload's callbacks: they do nothing once the task is aborted, and an error thrown by one is
 * reported.
 */
function guardCallbacks(signal: AbortSignal, payload: unknown) {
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

/** The newest task for each key of each watcher, except for tasks that outlive the session. */
const tasks = new Set<AbortController>();

function endTasks() {
  for (const task of tasks) task.abort();
  tasks.clear();
}

/**
 * Runs the worker for each action and aborts the previous task.
 * - `per` returns a key for the payload, such as a product's SKU. Only the previous task with the same key is aborted.
 * - `outlivesSession`: the end of the session doesn't abort the tasks. For data that is the same for all shoppers, on pages
 *   that stay open.
 * - `isShared`: while a task is running, further actions start no new one.
 */
export function watchLatest<Payload>(
  action: PayloadActionCreator<Payload>,
  worker: Worker<Payload>,
  per: (payload: Payload) => unknown = () => undefined,
  { outlivesSession = false, isShared = false } = {},
): Watcher {
  const newest = new Map<unknown, AbortController>();
  const unfinished = new Set<AbortController>();
  return {
    type: action.type,
    start(payload, dispatch) {
      const key = per(payload as Payload);
      const before = newest.get(key);
      if (isShared && before && unfinished.has(before) && !before.signal.aborted) return;
      before?.abort();
      if (before) tasks.delete(before);
      const own = new AbortController();
      const { signal } = own;
      newest.set(key, own);
      if (!outlivesSession) tasks.add(own);
      const task: Task = { signal, dispatch: (step) => (signal.aborted ? step : dispatch(step)) };
      unfinished.add(own);
      void run(worker, guardCallbacks(signal, payload) as Payload, task).then(() => unfinished.delete(own));
    },
  };
}

export type Watchers = Record<string, Watcher>;

/** The running watchers, by the name of the script that contains them. */
const running = new Map<string, Watchers>();
/** Actions dispatched before the last script has loaded; undefined afterwards. */
let waiting: ((watchers: Watchers) => void)[] | undefined = [];

/**
 * Starts the watchers of some features. A second call for the same script replaces its watchers: live reload runs a changed
 * script again. The watchers of the last script also get the actions dispatched before it loaded.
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

/** Passes each action, after the reducers, to the watchers of its type. */
export const workflows: Middleware =
  ({ dispatch }) =>
  (next) =>
  (action) => {
    if (endsSession(action)) {
      abortSession();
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
