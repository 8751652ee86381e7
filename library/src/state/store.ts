import { configureStore, createAction, Tuple } from '@reduxjs/toolkit';
import { workflows } from './engine';
import { rootReducer, type RootState } from '.';

/** The stored slices are back. What a new version of the app added to a slice keeps its first value. */
export const restored = createAction<Partial<RootState>>('RESTORED');

/** The one central store. Nothing of it is written to a log. */
export const store = configureStore({
  reducer: (state: RootState | undefined, action) => {
    if (!state || !restored.match(action)) return rootReducer(state, action);
    const merged = Object.entries(action.payload).map(([name, slice]) => [
      name,
      { ...state[name as keyof RootState], ...slice },
    ]);
    return { ...state, ...Object.fromEntries(merged) } as RootState;
  },
  middleware: () => new Tuple(workflows),
  devTools: false,
});
