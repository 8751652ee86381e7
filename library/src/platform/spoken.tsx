import type { ReactNode } from 'react';

/** Props of a text for which the screen reader of a phone says other words. */
export const spokenAs = (words: string): { 'aria-label'?: string } => ({ 'aria-label': words });

/** A part of a text that only the screen readers of browsers read. They ignore the `aria-label` of a plain text. */
export const SpokenPart = (_props: { children: ReactNode }): ReactNode => null;
