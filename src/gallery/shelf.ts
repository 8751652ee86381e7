import { showToast } from 'brisalde/platform/toast';
import type { ReactNode } from 'react';

/** Components by name, and what each looks like in its states. */
export type Shelf = Record<string, () => Record<string, ReactNode>>;

/** Answers a press by showing what it was told. */
export const say =
  (what: string) =>
  (...told: unknown[]) =>
    showToast([what, ...told.map((value) => JSON.stringify(value))].join(' '));
