import { onUncaught } from './uncaught';

type Listener = (failure: unknown) => void;

const listeners = new Set<Listener>();
/** Failures reported before the first listener was added, such as those of the start-up. */
const unheard: unknown[] = [];
const MOST_UNHEARD = 20;

function tell(failure: unknown) {
  if (!listeners.size && unheard.length < MOST_UNHEARD) unheard.push(failure);
  for (const listener of listeners) listener(failure);
}
onUncaught(tell);

/** Reports an unexpected failure, such as one of a screen or a workflow. */
export function report(failure: unknown) {
  if (__DEV__) console.error(failure);
  tell(failure);
}

/** A request that was refused or got no response. The app has to expect this, so it is no fault of the app. */
export class RequestFailure extends Error {}

/** Reports a failure, unless it is a failed request. */
export function reportFault(failure: unknown) {
  if (!(failure instanceof RequestFailure)) report(failure);
}

/**
 * For data that the shopper can do without: `request(…).catch(orElse([]))` resolves with an empty list if the request
 * fails. Faults of the app are reported.
 */
export const orElse =
  <Value>(value: Value) =>
  (failure: unknown) => {
    reportFault(failure);
    return value;
  };

/** Calls the listener with every failure that was reported or not caught. */
export function onFailure(listener: Listener) {
  listeners.add(listener);
  for (const failure of unheard.splice(0)) listener(failure);
}
