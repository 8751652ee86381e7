import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import { MyAccountReducer } from './account';
import { AppReducer, setEnv } from './app';
import { CartReducer } from './basket';
import { SecureCheckoutReducer } from './checkout';
import { FavouriteReducer } from './favourites';
import { DiscoverReducer, DYComponentReducer, type HomeState } from './home';
import { doLogout, LoginReducer } from './login';
import { OnboardingReducer } from './onboarding';
import { ProductDetailReducer } from './product';
import { SelectionReducer } from './selection';

/**
 * Every slice of the store, under the name by which screens, workflows and stored entries know it.
 * Persisted ones are kept on the device over a restart, whole or the named fields. A sign-out or a change of environment starts
 * a slice anew, unless it is lasting: that one's reducer decides itself.
 */
export const slices = {
  AppReducer: { reducer: AppReducer, persisted: true, lasting: true },
  LoginReducer: { reducer: LoginReducer, persisted: true, lasting: true },
  FavouriteReducer: { reducer: FavouriteReducer, persisted: true },
  ProductDetailReducer: { reducer: ProductDetailReducer, persisted: true },
  CartReducer: { reducer: CartReducer, persisted: true },
  MyAccountReducer: { reducer: MyAccountReducer, persisted: true },
  OnboardingReducer: { reducer: OnboardingReducer },
  SelectionReducer: { reducer: SelectionReducer, persisted: true, lasting: true },
  DiscoverReducer: {
    reducer: DiscoverReducer,
    persisted: ['discoverdata', 'trendingSearchData'] satisfies (keyof HomeState)[],
    lasting: true,
  },
  DYComponentReducer: { reducer: DYComponentReducer },
  SecureCheckoutReducer: { reducer: SecureCheckoutReducer },
};

export type SliceName = keyof typeof slices;
export type RootState = { [Name in SliceName]: ReturnType<(typeof slices)[Name]['reducer']> };

interface Row {
  reducer: Reducer;
  persisted?: boolean | string[];
  lasting?: boolean;
}
const table: Record<SliceName, Row> = slices;
const rows = Object.entries(table);

export const persistedSlices = rows.filter(([, row]) => row.persisted).map(([name]) => name as SliceName);

/** What the next start needs of a slice. */
export function keptOf(name: SliceName, state: RootState): object {
  const { persisted } = table[name];
  if (!Array.isArray(persisted)) return state[name];
  return Object.fromEntries(Object.entries(state[name]).filter(([field]) => persisted.includes(field)));
}

export function rootReducer(state: Partial<RootState> = {}, action: UnknownAction): RootState {
  const anew = doLogout.match(action) || setEnv.match(action);
  let changed = false;
  const after = Object.fromEntries(
    rows.map(([name, { reducer, lasting }]) => {
      const before = state[name as SliceName];
      const value: unknown = reducer(anew && !lasting ? undefined : before, action);
      changed ||= value !== before;
      return [name, value];
    }),
  );
  return (changed ? after : state) as RootState;
}
