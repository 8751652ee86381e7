import { showToast } from 'brisalde/platform/toast';
import type { ReactNode } from 'react';

type States = () => Record<string, ReactNode>;

/** Components by name, and what each looks like in its states. */
export type Shelf = Record<string, States & { isWide?: true }>;

/** For what reaches from one edge of the screen to the other. */
export const wide = (states: States) => Object.assign(states, { isWide: true as const });

/** Answers a press by showing what it was told. */
export const say =
  (what: string) =>
  (...told: unknown[]) =>
    showToast([what, ...told.map((value) => JSON.stringify(value))].join(' '));
