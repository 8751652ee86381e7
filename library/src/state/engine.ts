import type { Dispatch, Middleware, PayloadActionCreator, UnknownAction } from '@reduxjs/toolkit';

export interface Task {
  /** Waits for a step. In a worker that a newer action has superseded it never ends, so nothing after it runs. */
  wait<Result>(step: Promise<Result>): Promise<Result>;
  pause(milliseconds: number): Promise<void>;
  dispatch: Dispatch<UnknownAction>;
}

export interface Watcher {
  type: string;
  start(payload: unknown, dispatch: Dispatch<UnknownAction>): void;
}

type Worker<Payload> = (payload: Payload, task: Task) => void | Promise<void>;

const pause = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

function watcher<Payload>(
  action: PayloadActionCreator<Payload>,
  worker: Worker<Payload>,
  newestWins: boolean,
): Watcher {
  let newest = 0;
  return {
    type: action.type,
    start(payload, dispatch) {
      const own = ++newest;
      const wait: Task['wait'] = (step) =>
        new Promise((resolve, reject) => {
          const ifCurrent =
            <Value>(settle: (value: Value) => void) =>
            (value: Value) =>
              newestWins && own !== newest ? undefined : settle(value);
          step.then(ifCurrent(resolve), ifCurrent(reject));
        });
      void worker(payload as Payload, { wait, dispatch, pause: (time) => wait(pause(time)) });
    },
  };
}

/** Each action starts the worker and supersedes the one still running. */
export const latest = <Payload>(action: PayloadActionCreator<Payload>, worker: Worker<Payload>) =>
  watcher(action, worker, true);

/** Each action starts a worker beside those still running. */
export const every = <Payload>(action: PayloadActionCreator<Payload>, worker: Worker<Payload>) =>
  watcher(action, worker, false);

const running: Partial<Record<string, Watcher[]>> = {};

/** Starts watchers for the life of the process. */
export function startWorkflows(watchers: Record<string, Watcher>) {
  for (const row of Object.values(watchers)) (running[row.type] ??= []).push(row);
}

/** Hands each action, once the slices know it, to the watchers of its type. */
export const workflows: Middleware =
  ({ dispatch }) =>
  (next) =>
  (action) => {
    const result = next(action);
    const { type, payload } = action as { type: string; payload?: unknown };
    for (const row of running[type] ?? []) row.start(payload, dispatch);
    return result;
  };
