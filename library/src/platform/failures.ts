import { onUncaught } from './uncaught';

type Listener = (failure: unknown) => void;

const listeners = new Set<Listener>();
/** Failures reported before the first listener was added, such as those of the start-up. */
const unreported: unknown[] = [];
const MAX_UNREPORTED = 20;

function notifyListeners(failure: unknown) {
  if (!listeners.size && unreported.length < MAX_UNREPORTED) unreported.push(failure);
  for (const listener of listeners) listener(failure);
}
onUncaught(notifyListeners);

/** Reports an unexpected failure, such as one of a screen or a workflow. */
export function report(failure: unknown) {
  if (__DEV__) console.error(failure);
  notifyListeners(failure);
}

/** A request that was refused, or got no response that the app can use. The app has to expect this. */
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
  for (const failure of unreported.splice(0)) listener(failure);
}
