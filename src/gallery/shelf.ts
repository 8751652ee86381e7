import { showToast } from 'brisalde/platform/toast';
import type { ReactNode } from 'react';

type States = () => Record<string, ReactNode>;

/** The states of each component, by its name. */
export type Shelf = Record<string, States & { isWide?: true }>;

/** For components that are as wide as the screen. */
export const withFullWidth = (states: States) => Object.assign(states, { isWide: true as const });

/** Returns a callback that shows its arguments in a toast. */
export const toastCallbackOf =
  (what: string) =>
  (...values: unknown[]) =>
    showToast([what, ...values.map((value) => JSON.stringify(value))].join(' '));
