import { onUncaught } from './uncaught';

type Listener = (failure: unknown) => void;

const listeners = new Set<Listener>();
/** What happened before anybody listened: the start-up's own failures are among it. */
const unheard: unknown[] = [];
const MOST_UNHEARD = 20;

function tell(failure: unknown) {
  if (!listeners.size && unheard.length < MOST_UNHEARD) unheard.push(failure);
  for (const listener of listeners) listener(failure);
}
onUncaught(tell);

/** Passes on what nobody expected: a screen that broke, a worker that threw. */
export function report(failure: unknown) {
  if (__DEV__) console.error(failure);
  tell(failure);
}

/** Hears of every failure that was reported or that nothing has caught, for as long as the app runs. */
export function onFailure(listener: Listener) {
  listeners.add(listener);
  for (const failure of unheard.splice(0)) listener(failure);
}
