import type { ReactNode } from 'react';
import type { TextProps } from 'react-native';

/** Props of a text for which the screen reader of a phone says other words. */
export const spokenAs = (words: string): { 'aria-label'?: string } => ({ 'aria-label': words });

/** A text, or a part of one, that only the screen readers of browsers read. They ignore the `aria-label` of a plain text. */
export const SpokenPart = (_props: Pick<TextProps, 'role' | 'children'>): ReactNode => null;
