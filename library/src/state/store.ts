import {
  configureStore,
  createAction,
  createReducer,
  Tuple,
  type ActionReducerMapBuilder,
  type Reducer,
  type UnknownAction,
} from '@reduxjs/toolkit';
import type { Sure } from '../domain/read';
import { workflows } from './engine';
import { endsSession } from './session';

/** All slices by name. Each is read through the selectors defined beside its reducer. */
export type RootState = Readonly<Record<string, object | undefined>>;

/** The stored slices have been loaded from the device. */
export const restored = createAction<Record<string, object>>('RESTORED');

interface Row {
  initial: object;
  read?: Sure<object>;
  reducer: Reducer;
  outlivesSession: boolean;
}
const rows = new Map<string, Row>();

export function rootReducer(state: RootState = {}, action: UnknownAction): RootState {
  const anew = endsSession(action);
  const stored = restored.match(action) ? action.payload : {};
  const changes: Record<string, object> = {};
  for (const [name, { initial, read, reducer, outlivesSession }] of rows) {
    const before = (anew && !outlivesSession ? undefined : state[name]) ?? initial;
    const after = reducer(read && stored[name] ? read(stored[name]) : before, action);
    if (after !== state[name]) changes[name] = after;
  }
  return Object.keys(changes).length ? { ...state, ...changes } : state;
}

export const store = configureStore({
  reducer: rootReducer,
  middleware: () => new Tuple(workflows),
  devTools: false,
});

/**
 * Called with a function it makes a selector, for `useAppSelector` or to call directly; called without one it
 * returns the slice's current state.
 */
export interface Slice<State extends object> {
  (): State;
  <Value>(read: (slice: State) => Value): (root?: RootState) => Value;
  sliceName: string;
}

/**
 * Adds a slice to the store when its module is loaded, so that a feature costs nothing until it is used. Its
 * initial state is a record or, for a slice that the device keeps, a reader, which also validates the stored
 * state. With `outlivesSession` it isn't reset when the session ends.
 */
export function addSlice<State extends object>(
  name: string,
  begin: State | Sure<State>,
  cases: (builder: ActionReducerMapBuilder<State>) => void,
  { outlivesSession = false } = {},
) {
  const read = typeof begin === 'function' ? begin : undefined;
  const initial = read ? read(undefined) : (begin as State);
  rows.set(name, { initial, read, reducer: createReducer(initial, cases) as Reducer, outlivesSession });
  const valueIn = (root: RootState) => (root[name] as State | undefined) ?? initial;
  const ask = <Value>(read?: (slice: State) => Value) =>
    read ? (root = store.getState()) => read(valueIn(root)) : valueIn(store.getState());
  return Object.assign(ask, { sliceName: name }) as Slice<State>;
}

/** Resolves as soon as `holds` returns true. It is called after each action. */
export const until = (holds: () => boolean) =>
  new Promise<void>((resolve) => {
    const look = () => {
      if (!holds()) return;
      stop();
      resolve();
    };
    const stop = store.subscribe(look);
    look();
  });
