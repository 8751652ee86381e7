import { onUncaught } from './uncaught';

const listeners = new Set<(failure: unknown) => void>();

/** Passes on what nobody expected: a screen that broke, a worker that threw. */
export function report(failure: unknown) {
  if (__DEV__) console.error(failure);
  for (const listener of listeners) listener(failure);
}

/** Hears of every failure that was reported or that nothing has caught, for as long as the app runs. */
export function onFailure(listener: (failure: unknown) => void) {
  if (!listeners.size) onUncaught((failure) => listeners.forEach((each) => each(failure)));
  listeners.add(listener);
}
