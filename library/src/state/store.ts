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

/** All slices by name. Each is read through the selectors that stand beside its reducer. */
export type RootState = Readonly<Record<string, object | undefined>>;

/** The stored slices are back, and are read like anything that comes from outside. */
export const restored = createAction<Record<string, object>>('RESTORED');

interface Row {
  initial: object;
  read?: Sure<object>;
  reducer: Reducer;
  lasting: boolean;
}
const rows = new Map<string, Row>();

export function rootReducer(state: RootState = {}, action: UnknownAction): RootState {
  const anew = endsSession(action);
  const stored = restored.match(action) ? action.payload : {};
  const changes: Record<string, object> = {};
  for (const [name, { initial, read, reducer, lasting }] of rows) {
    const before = (anew && !lasting ? undefined : state[name]) ?? initial;
    const after = reducer(read && stored[name] ? read(stored[name]) : before, action);
    if (after !== state[name]) changes[name] = after;
  }
  return Object.keys(changes).length ? { ...state, ...changes } : state;
}

/** The one central store. Nothing of it is written to a log. */
export const store = configureStore({
  reducer: rootReducer,
  middleware: () => new Tuple(workflows),
  devTools: false,
});

/**
 * A slice, for those who ask. With a question it makes a selector, which a screen follows and other code calls
 * when it wants to know; without one it answers the slice as it is now.
 */
export interface Slice<State extends object> {
  (): State;
  <Value>(read: (slice: State) => Value): (root?: RootState) => Value;
  sliceName: string;
}

/**
 * Adds a slice to the store when the module is loaded that speaks of it: a feature costs nothing until it is
 * used. Stored entries know the slice by its name. It begins with a record or, if the device keeps it, with a
 * reader, which makes the first record of nothing and the later ones of what was stored.
 */
export function slice<State extends object>(
  name: string,
  begin: State | Sure<State>,
  cases: (builder: ActionReducerMapBuilder<State>) => void,
  { lasting = false } = {},
) {
  const read = typeof begin === 'function' ? begin : undefined;
  const initial = read ? read(undefined) : (begin as State);
  rows.set(name, { initial, read, reducer: createReducer(initial, cases) as Reducer, lasting });
  const valueIn = (root: RootState) => (root[name] as State | undefined) ?? initial;
  const ask = <Value>(read?: (slice: State) => Value) =>
    read ? (root = store.getState()) => read(valueIn(root)) : valueIn(store.getState());
  return Object.assign(ask, { sliceName: name }) as Slice<State>;
}

/** Waits until something holds of what the app knows. */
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
